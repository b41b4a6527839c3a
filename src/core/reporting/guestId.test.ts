/*
 * Checks `guestId` against Node's own SHA-256, with non-ASCII text and without a session.
 */
import { createHash } from 'node:crypto';
import { guestId } from './guestId';

test('a guest is named by the digest of the session', () => {
  const session = 'Ключ гостя';
  expect(guestId(session)).toBe(createHash('sha256').update(session).digest('hex'));
  expect(guestId(undefined)).toBe('');
});
