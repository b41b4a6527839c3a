const serverWith = (env: Record<string, string>) => {
  const before = process.env;
  process.env = { ...before, ...env };
  let server: { protocol: string; domain: string } | undefined;
  jest.isolateModules(() => {
    server = jest.requireActual('./settings').ClientSettings.server;
  });
  process.env = before;
  return server;
};

test('the browser talks to the page it came from, unless the build names a server', () => {
  expect(serverWith({})).toMatchObject({ protocol: 'http', domain: window.location.host });
  expect(serverWith({ EXPO_PUBLIC_SERVER_DOMAIN: 'shop.example' })).toMatchObject({
    protocol: 'https',
    domain: 'shop.example',
  });
});
