import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { ConfigurationProvider } from '../core/server/ConfigurationProvider';
import { Failing, fakeServer } from '../core/server/fakeServer';
import { readCopiedText } from '../platform/clipboard';
import { Theme } from '../theme/Theme';
import { DebugConfigurationScreen } from './DebugConfigurationScreen';

jest.mock('../platform/clipboard', () => ({ readCopiedText: jest.fn() }));

const KEY = 'aaaaaaaa-0000-4000-8000-000000000001';
const APP = 'aaaaaaaa-0000-4000-8000-000000000002';

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const fill = () => {
  type('Домен', 'other.example');
  type('SSID', KEY);
  type('ID МП для конфига', APP);
};
const press = (label: string) => fireEvent.press(screen.getByText(label));
const isGood = (label: string) =>
  expect(screen.getByText(label)).toHaveStyle({ color: Theme.colors.success });
const isBad = (label: string) => expect(screen.getByText(label)).toHaveStyle({ color: Theme.colors.error });

jest.useFakeTimers();
afterEach(() => jest.restoreAllMocks());

test('a profile is taken once its server has confirmed it, and asked again for what has changed', async () => {
  const changeClient = jest.spyOn(ConfigurationProvider.getInstance(), 'changeClient').mockResolvedValue();
  const requests = fakeServer({ '/api/json/restaurant': { ID: '1' }, '/api/json/appconfig': {} });
  render(<DebugConfigurationScreen />);
  fill();
  press('Проверить');
  await screen.findByText('Установить');
  expect(requests.map(String)).toEqual([
    `https://other.example/api/json/restaurant?ssid=${KEY}`,
    `https://other.example/api/json/appconfig?ssid=${KEY}&id=${APP}`,
  ]);

  requests.length = 0;
  type('ID МП для конфига', KEY);
  isGood('Соединение');
  isBad('Конфиг');
  press('Проверить');
  await screen.findByText('Установить');
  expect(requests.map(({ pathname }) => pathname)).toEqual(['/api/json/appconfig']);

  type('Домен', 'third.example');
  isBad('Соединение');
  press('Проверить');
  await screen.findByText('Установить');
  press('Установить');
  expect(changeClient).toHaveBeenCalledWith({
    protocol: 'https',
    domain: 'third.example',
    ssid: KEY,
    applicationId: KEY,
  });
});

test.each([
  ['refuses the key', () => new Response('{"error":{"code":5,"message":""},"answer":{}}')],
  ['has no answer', () => new Response('{"error":{"code":0,"message":""}}')],
  ['sends a page', () => new Response('<html></html>')],
  ['is broken', new Failing(500)],
  ['is away', () => Promise.reject(new TypeError())],
])('a server that %s confirms nothing and can be asked again', async (_, answer) => {
  const requests = fakeServer({ '/api/json/restaurant': answer });
  render(<DebugConfigurationScreen />);
  fill();
  for (const count of [1, 2]) {
    press('Проверить');
    await waitFor(() => expect(requests).toHaveLength(count));
    await act(async () => undefined);
    isBad('Соединение');
  }
});

test('an answer about a profile that has been changed meanwhile confirms nothing', async () => {
  let answer = (_response: Response) => {};
  fakeServer({ '/api/json/restaurant': () => new Promise<Response>((resolve) => (answer = resolve)) });
  render(<DebugConfigurationScreen />);
  fill();
  press('Проверить');
  type('Домен', 'wrong.example');
  await act(async () => answer(new Response('{"error":{"code":0,"message":""},"answer":{}}')));
  isBad('Соединение');
});

test.each([
  ['SSID', ` ${KEY}\n`, KEY],
  ['SSID', `${KEY}1`, ''],
  ['SSID', '', ''],
  ['Домен', 'a-very-long-name-of-a-restaurant.example', 'a-very-long-name-of-a-restaurant.example'],
])('%s takes from the clipboard what fits: %j', async (label, copied, value) => {
  jest.mocked(readCopiedText).mockResolvedValue(copied);
  render(<DebugConfigurationScreen />);
  await act(async () => fireEvent.press(screen.getByLabelText(`Вставить: ${label}`)));
  expect(screen.getByLabelText(label)).toHaveDisplayValue(value);
});
