import { lookUpStoreVersion } from './storeVersion';

jest.mock('expo-application', () => ({ applicationId: 'app.demo', nativeApplicationVersion: '602.6.0' }));

const storeUrl = 'https://apps.apple.com/app/1';
const request = jest.spyOn(globalThis, 'fetch');

function answer(body: unknown, status = 200) {
  request.mockResolvedValue(new Response(JSON.stringify(body), { status }));
}

test.each([
  ['602.7.0', true],
  ['602.10', true],
  ['602.6', false],
  ['602.6.0', false],
  ['602.5.9', false],
])('with version %s in the store, an update is needed: %s', async (version, isNeeded) => {
  answer({ results: [{ version, trackViewUrl: storeUrl }] });
  expect(await lookUpStoreVersion('ru')).toEqual({ isNeeded, storeUrl });
});

it('needs no update when the store does not know the application, and fails when it does not answer', async () => {
  answer({ results: [] });
  expect(await lookUpStoreVersion('ru')).toEqual({ isNeeded: false, storeUrl: '' });
  answer({}, 503);
  await expect(lookUpStoreVersion('ru')).rejects.toThrow('503');
});
