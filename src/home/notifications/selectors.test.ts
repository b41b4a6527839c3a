import { storeWith } from '../../app/storeWith';
import { notificationsCountSelector, notificationsSelector } from './selectors';
import { type ApiNotification, notificationFilterType } from './types';

const notification = (ID: string, rest: Partial<ApiNotification>) => ({ ID, ...rest }) as ApiNotification;
const apiNotifications = [
  notification('NEW', { Public: true, Created: 20 }),
  notification('SEEN', { Public: true, Created: 10 }),
  notification('MINE', { Public: false, Created: 5, Viewed: false }),
];

test.each([
  [notificationFilterType.ALL, 'NEW SEEN MINE'],
  [notificationFilterType.PUBLIC, 'NEW SEEN'],
  [notificationFilterType.PERSONAL, 'MINE'],
])('the list by filter %d, and how many are new in any case', (apiNotificationsFilter, expected) => {
  const appNotification = { apiNotifications, apiNotificationsFilter, apiNotificationsViewed: 10 };
  const state = storeWith({ appNotification }).getState();
  expect(
    notificationsSelector(state)
      .map(({ ID }) => ID)
      .join(' '),
  ).toBe(expected);
  expect(notificationsCountSelector(state)).toBe(2);
});
