import { createHash } from 'node:crypto';
import { guestId } from './guestId';

test('a guest is named by the SHA-256 digest of the session', () => {
  const lengths = [1, 55, 56, 63, 64, 119, 120, 1000];
  for (const session of ['Ключ гостя', ...lengths.map((length) => 'x'.repeat(length))]) {
    expect(guestId(session)).toBe(createHash('sha256').update(session).digest('hex'));
  }
  expect(guestId(undefined)).toBe('');
});
