import { act, createRef } from 'react';
import { Text } from 'react-native';
import { drawForTest } from '../../platform/drawForTest';
import { SwipeRow, type SwipeRowHandle } from './SwipeRow';

const WIDTH = 110;

const row = createRef<SwipeRowHandle>();
let told: string[] = [];
beforeEach(() => {
  told = [];
});

const draw = (enabled = true) =>
  drawForTest(
    <SwipeRow
      ref={row}
      enabled={enabled}
      openWidth={WIDTH}
      onSwipeBegin={() => told.push('begins')}
      onSwipeEnd={() => told.push('ends')}
      renderBack={() => <Text>Удалить</Text>}
    >
      <Text onPress={() => told.push('tap')}>Борщ</Text>
    </SwipeRow>,
  );

const dish = () =>
  [...document.querySelectorAll('*')].filter(({ textContent }) => textContent === 'Борщ').at(-1);
const fire = (clientX: number, ...types: string[]) =>
  act(async () => {
    for (const type of types) {
      const buttons = type === 'mousedown' || type === 'mousemove' ? 1 : 0;
      const event = new MouseEvent(type, { bubbles: true, clientX, buttons });
      // The test's browser doesn't know these.
      Object.assign(event, { pageX: clientX, pageY: 0 });
      dish()?.dispatchEvent(event);
    }
  });
const pause = (time: number) => act(() => new Promise((resolve) => setTimeout(resolve, time)));

/** So slowly that only the distance counts. */
async function drag(distance: number, letGo = true): Promise<void> {
  await fire(300, 'mousedown');
  for (const moved of [10 * Math.sign(distance), distance, distance]) {
    await pause(60);
    await fire(300 + moved, 'mousemove');
  }
  if (letGo) await fire(300 + distance, 'mouseup', 'click');
}
const backIsThere = () => document.body.textContent?.includes('Удалить');

test('opens when pulled far enough, and closes by a small push or from outside', async () => {
  await draw();
  await drag(-40);
  expect([row.current?.isOpen(), backIsThere()]).toEqual([false, false]);
  await drag(-90);
  expect([row.current?.isOpen(), backIsThere()]).toEqual([true, true]);
  await drag(35);
  expect([row.current?.isOpen(), backIsThere()]).toEqual([false, false]);
  await drag(-90);
  await act(async () => row.current?.close());
  expect(backIsThere()).toBe(false);
  expect(told).toEqual(Array(4).fill(['begins', 'ends']).flat());
});

test('stays closed to the right, and while it is off', async () => {
  await draw();
  await drag(90);
  await draw(false);
  await drag(-90);
  expect([backIsThere(), told.includes('begins')]).toEqual([false, false]);
});

test('a row that goes away under the hand ends its swipe', async () => {
  await draw();
  await drag(-60, false);
  expect(told).toEqual(['begins']);
  await drawForTest(null);
  expect(told).toEqual(['begins', 'ends']);
});
