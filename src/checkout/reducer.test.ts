import type { AppAction } from '../store/types';
import { order } from './reducer';

const settings = (CallbackNeeded: number, AllowDisableCallback = true) =>
  ({
    type: 'GET_RESTAURANT_SETTINGS_SUCCESS',
    settings: { CallbackNeeded, AllowDisableCallback },
  }) as AppAction;
const reading = (UserOrderedCallback?: boolean): AppAction => ({
  type: 'FETCH_CLIENT_STATE_SUCCESS',
  payload: { UserOrderedCallback },
});
const changing: AppAction = { type: 'CHANGE_CALLBACK_STATE_START', payload: true };
const taken: AppAction = { type: 'CHANGE_CALLBACK_STATE_SUCCESS', payload: true };
const refused: AppAction = { type: 'CHANGE_CALLBACK_STATE_ERROR', payload: 'closed' };

test.each<[string, AppAction[], boolean | null]>([
  ['open until the guest answers', [settings(0)], null],
  ['yes by the restaurant’s habit', [settings(1)], true],
  ['no by the restaurant’s habit', [settings(2)], false],
  ['the guest’s own, as the server holds it', [settings(0), reading(false)], false],
  ['open where the server holds none', [settings(1), reading()], null],
  ['the restaurant’s where guests aren’t asked', [settings(1, false), reading(false)], true],
  ['the guest’s newest, while the server learns of it', [settings(0), changing, reading(false)], true],
  [
    'the guest’s newest, though the server refuses it',
    [settings(0), changing, refused, reading(false)],
    true,
  ],
  [
    'as the server holds it, once it has taken an answer',
    [settings(0), changing, refused, changing, taken, reading(false)],
    false,
  ],
])('whether the restaurant calls is %s', (_, actions, expected) => {
  expect(actions.reduce(order, undefined)?.callbackState).toBe(expected);
});
