import { act } from 'react';
import { FlatList, ScrollView, Text } from 'react-native';
import { drawForTest } from './drawForTest';
import { RefreshControl } from './refreshControl';
import { completeScrollViews } from './scrollEvents.web';

const list = () => document.querySelector('[data-testid="list"]') as HTMLElement;
const fire = (type: string, more: MouseEventInit = {}) =>
  act(async () => list().dispatchEvent(new MouseEvent(type, { bubbles: true, ...more })));
const scrollTo = (offset: number) => {
  list().scrollTop = offset;
  return fire('scroll');
};
const pause = (time: number) => act(() => new Promise((resolve) => setTimeout(resolve, time)));

test('lists hear of drags and of the movement after them, but not of what the application scrolls', async () => {
  completeScrollViews();
  const heard: string[] = [];
  await drawForTest(
    <FlatList
      testID="list"
      data={['a']}
      renderItem={({ item }) => <Text>{item}</Text>}
      onScrollBeginDrag={() => heard.push('drag')}
      onScrollEndDrag={() => heard.push('let go')}
      onMomentumScrollBegin={() => heard.push('glides')}
      onMomentumScrollEnd={({ nativeEvent }) => heard.push(`rests at ${nativeEvent.contentOffset.y}`)}
    />,
  );

  await scrollTo(10);
  await pause(150);
  expect(heard.splice(0)).toEqual([]);

  await fire('wheel');
  await scrollTo(20);
  await scrollTo(30);
  expect(heard.splice(0)).toEqual(['drag', 'let go', 'glides']);
  await pause(150);
  expect(heard.splice(0)).toEqual(['rests at 30']);

  // The scroll bar, held for as long as it takes.
  await fire('mousedown', { buttons: 1 });
  await scrollTo(40);
  await pause(150);
  expect(heard.splice(0)).toEqual(['drag']);
  await fire('mousemove');
  await scrollTo(50);
  await pause(150);
  expect(heard.splice(0)).toEqual(['let go', 'glides', 'rests at 50']);
});

test.each([
  ['far enough', { y: 160 }, {}, 1],
  ['a little', { y: 60 }, {}, 0],
  ['aside', { x: 100, y: 160 }, {}, 0],
  ['while it reloads', { y: 160 }, { refreshing: true }, 0],
  ['while it may not', { y: 160 }, { enabled: false }, 0],
  ['in the middle of the list', { y: 160 }, { offset: 10 }, 0],
])('a list pulled down %s', async (_name, { x = 0, y }: { x?: number; y: number }, state, times) => {
  const { offset = 0, ...props } = { refreshing: false, ...state } as {
    refreshing: boolean;
    offset?: number;
  };
  const onRefresh = jest.fn();
  await drawForTest(
    <ScrollView
      testID="list"
      refreshControl={<RefreshControl color="red" onRefresh={onRefresh} {...props} />}
    />,
  );
  list().scrollTop = offset;
  await fire('mousedown', { buttons: 1 });
  await fire('mousemove', { clientX: x / 5, clientY: y / 5, buttons: 1 });
  await fire('mousemove', { clientX: x, clientY: y, buttons: 1 });
  await fire('mouseup');
  expect(onRefresh).toHaveBeenCalledTimes(times);
});
