import { act } from 'react';
import { drawForTest } from './drawForTest';
import { IsLeaving, Pressable } from './Pressable';

test('the space bar presses a tab and a choice, unless they are off or on their way out', async () => {
  const pressed: string[] = [];
  const press = (name: string) => () => pressed.push(name);
  await drawForTest(
    <>
      <Pressable role="tab" onPress={press('tab')} />
      <Pressable role="radio" onPress={press('choice')} />
      <Pressable role="radio" disabled onPress={press('off')} />
      <IsLeaving value={true}>
        <Pressable role="checkbox" onPress={press('leaving')} />
      </IsLeaving>
    </>,
  );
  act(() => {
    for (const control of document.querySelectorAll('[role]')) {
      for (const repeat of [false, true]) {
        control.dispatchEvent(new KeyboardEvent('keydown', { key: ' ', bubbles: true, repeat }));
      }
    }
  });
  expect(pressed).toEqual(['tab', 'choice']);
});
