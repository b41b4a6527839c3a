import { AppTab, getTabs } from './tabs';

test.each([
  [true, 5, false, 'home menu cart cabinet webim'],
  [true, 1, false, 'webim home menu cart cabinet'],
  [true, 3, true, 'home menu webim cart cabinet debug'],
  [true, 9, false, 'home menu cart cabinet webim'],
  [true, 0, false, 'home menu cart cabinet'],
  [true, undefined, false, 'home menu cart cabinet'],
  [false, 2, false, 'home menu cart cabinet'],
])('chat %s at %s, debug mode %s: %s', (isChatEnabled, position, isDebugMode, tabs) => {
  expect(getTabs(isChatEnabled, position, isDebugMode).map((tab) => AppTab[tab])).toEqual(tabs.split(' '));
});
