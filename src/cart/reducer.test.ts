import { createRootReducer } from '../app/rootReducer';
import type { AppAction } from '../store/types';
import { hideCartMessage, showAllCartMessages } from './actions';

const reducer = createRootReducer();

const hidden = (...actions: AppAction[]) =>
  actions.reduce(reducer, reducer(undefined, { type: 'FULL_RESET' })).cart.hiddenMessages;

test('a message that the guest has put away comes back when the server puts it first', () => {
  const away = [hideCartMessage('a'), hideCartMessage('b'), hideCartMessage('a')];
  const answer = (...Messages: string[]): AppAction => ({
    type: 'FETCH_CLIENT_STATE_SUCCESS',
    payload: { Messages, MessagesV2: [{ Type: 0, Text: 'a' }] },
  });
  expect(hidden(...away)).toEqual(['a', 'b', 'a']);
  expect(hidden(...away, answer())).toEqual(['a', 'b', 'a']);
  expect(hidden(...away, answer('c', 'a'))).toEqual(['a', 'b', 'a']);
  expect(hidden(...away, answer('a', 'b'))).toEqual(['b']);
  expect(hidden(...away, showAllCartMessages())).toEqual([]);
});
