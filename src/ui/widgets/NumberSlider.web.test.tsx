import { act, useState } from 'react';
import { drawForTest } from '../../platform/drawForTest';
import { NumberSlider } from './NumberSlider';

interface Range {
  value: number;
  max: number;
  step?: number;
  disabled?: boolean;
}

function Points({ value, ...range }: Range) {
  const [points, setPoints] = useState(value);
  return <NumberSlider {...range} name="Баллы" value={points} onChange={setPoints} />;
}

const slider = () => document.querySelector('[role=slider]');
const press = (key: string) =>
  act(async () => {
    slider()?.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
  });

test.each<[string, Range, string[], number]>([
  ['one step on', { value: 5, max: 250 }, ['ArrowRight', 'ArrowUp'], 7],
  ['and back', { value: 5, max: 250 }, ['ArrowLeft', 'ArrowDown'], 3],
  ['not beyond the ends', { value: 249, max: 250 }, ['PageUp', 'ArrowRight'], 250],
  ['to the ends', { value: 5, max: 250 }, ['End', 'Home'], 0],
  ['in larger steps', { value: 10, max: 50, step: 5 }, ['ArrowRight'], 15],
  ['from a value that is no longer possible', { value: 90, max: 50 }, ['ArrowLeft'], 49],
  ['nowhere, where there is one position', { value: 0, max: 0 }, ['ArrowRight', 'End'], 0],
  ['nowhere, while it is off', { value: 5, max: 50, disabled: true }, ['ArrowRight'], 5],
])('keys lead %s, and the slider tells its number', async (_, range, keys, expected) => {
  await drawForTest(<Points {...range} />);
  for (const key of keys) await press(key);
  expect(slider()?.getAttribute('aria-valuenow')).toBe(String(expected));
});
