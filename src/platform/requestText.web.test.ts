/** @jest-environment node */
import { onArrival } from './arrivals';
import { requestText } from './requestText';

test('a large answer tells of itself while it is on its way', async () => {
  const bytes = new TextEncoder().encode('"Борщ"');
  // The first ends in the middle of a letter.
  const pieces = [bytes.slice(0, 4), bytes.slice(4)];
  const body = new ReadableStream({
    pull(controller) {
      const piece = pieces.shift();
      if (piece) controller.enqueue(piece);
      else controller.close();
    },
  });
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body));
  const arrived = jest.fn();
  const stop = onArrival(arrived);
  expect((await requestText('GET', '/api/json/lightnomenclature')).text).toBe('"Борщ"');
  stop();
  expect(arrived.mock.calls.length).toBeGreaterThan(1);
});
