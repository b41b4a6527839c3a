import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { BonusSystems } from '../../auth/types';
import { AppConfigService } from '../../core/AppConfigService';
import { CacheService } from '../../core/CacheService';
import { Injector } from '../../core/Injector';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import type { RouteParams } from '../../navigation/routeParams';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import { collectValues, findComplaint } from '../../ui/forms/examination';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { convertProfile } from '../profile';
import { ProfileScreen } from './ProfileScreen';

const ivan = {
  UserID: 'IVAN',
  Name: 'Иван',
  Email: 'ivan@example.com',
  Phone: '79001234567',
  Male: true,
  Birthday: Date.UTC(1990, 2, 4, 12) / 1000,
  BirthDayHasBeenChanged: true,
  RecieveNewsEmail: true,
};
const NEWS = 'Получать письма по E-Mail о новинках и спецпредложениях';

afterEach(() => jest.restoreAllMocks());

async function open(sent: object, bonusSystem: number = BonusSystems.CODE) {
  const settings = new ZelvosettingsService();
  await settings.setSettings({ CabinetShowNotifyEmail: true });
  Injector.getInstance().inject(ViewSettingsService, settings);
  await CacheService.getInstance().cacheIsSignedIn(ivan.UserID);
  const navigation = navigationForTest();
  const store = storeWith({
    cabinet: { auth: true, profile: convertProfile({ ...ivan, ...sent }) },
    auth: { bonusSystem },
  });
  render(
    <Provider store={store}>
      <ProfileScreen navigation={navigation} />
    </Provider>,
  );
  await act(async () => {});

  /** Presses a row, changes fields of the form that it opens, and saves the form. */
  const edit = (row: string, changes: Readonly<Record<string, string>>) => {
    fireEvent.press(screen.getByText(row));
    const { form, saveForm } = (navigation.navigate.mock.lastCall ?? [])[1] as RouteParams['Form'];
    const filled = Object.fromEntries(
      Object.entries(form).map(([name, field]) => [
        name,
        name in changes ? { ...field, value: changes[name] } : field,
      ]),
    );
    expect(findComplaint(filled)).toBeUndefined();
    act(() => saveForm?.(collectValues(filled)));
  };
  const canSave = () =>
    screen.getByRole('button', { name: 'СОХРАНИТЬ' }).props.accessibilityState?.disabled !== true;
  return { navigation, store, edit, canSave };
}

test('only what differs from the held profile can be saved', async () => {
  const { canSave, edit, navigation } = await open({});
  expect(canSave()).toBe(false);
  edit('Иван', { name: 'Пётр' });
  expect(canSave()).toBe(true);
  edit('Пётр', { name: 'Иван' });
  expect(canSave()).toBe(false);

  fireEvent(screen.getByLabelText(NEWS), 'valueChange', false);
  expect(canSave()).toBe(true);
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 1000);
  fireEvent(screen.getByLabelText(NEWS), 'valueChange', true);
  expect(canSave()).toBe(false);

  navigation.navigate.mockClear();
  for (const locked of ['04.03.1990', '+7 900 123-45-67']) fireEvent.press(screen.getByText(locked));
  expect(navigation.navigate).not.toHaveBeenCalled();
});

const PROFILE = '/api/json/v2/profile';
const save = () => act(async () => fireEvent.press(screen.getByText('СОХРАНИТЬ')));

test.each<[string, object, Readonly<Record<string, string>>, string | null]>([
  [
    'told now is sent, whatever else stays as it was',
    { Birthday: 0, BirthDayHasBeenChanged: false },
    { birthday: '04.03.1990' },
    '1990-03-04 00:00:00',
  ],
  ['that is held is sent no more', {}, { name: 'Пётр' }, null],
  ['that is locked and not told keeps nothing from being saved', { Birthday: 0 }, { name: 'Пётр' }, null],
])('a birthday %s', async (_, sent, changes, bday) => {
  const { canSave, edit } = await open(sent);
  const bodies: string[] = [];
  const keep = (_url: URL, request: RequestInit) => {
    bodies.push(String(request.body));
    return new Response('');
  };
  fakeServer({ [PROFILE]: keep });
  edit('Иван', changes);
  expect(canSave()).toBe(true);
  await save();
  const body = new URLSearchParams(bodies[0]);
  expect([body.get('email'), body.get('bday')]).toEqual(['ivan@example.com', bday]);
});

test.each<[string, object, boolean, string]>([
  ['who has no phone there', { Phone: undefined }, false, 'ivan@example.com'],
  ['who is asked for no e-mail', { Email: '' }, true, ''],
  ['whose e-mail is hidden', {}, true, 'ivan@example.com'],
])('a guest %s can change his name, and nothing else changes', async (_, sent, hideEmail, email) => {
  jest.replaceProperty(AppConfigService.getInstance(), 'hideEmail', hideEmail);
  const { edit } = await open(sent);
  edit('Иван', { name: 'Пётр' });
  let body = new URLSearchParams();
  fakeServer({
    [PROFILE]: (_url: URL, request: RequestInit) => {
      body = new URLSearchParams(String(request.body));
      return new Response('');
    },
  });
  await save();
  expect([body.get('name'), body.get('email')]).toEqual(['Пётр', email]);
});

test('what could not be saved stays, what was saved is as the server holds it', async () => {
  const { canSave, edit } = await open({});
  fakeServer({ [PROFILE]: new Failing(503) });
  edit('Иван', { name: 'пётр' });
  await save();
  expect(screen.getByText('пётр')).toBeTruthy();
  expect(canSave()).toBe(true);

  fakeServer({ [PROFILE]: { ...ivan, Name: 'Пётр' } });
  await save();
  expect(screen.getByText('Пётр')).toBeTruthy();
  expect(canSave()).toBe(false);
});

test.each([
  [BonusSystems.PASSWORD, 1],
  [BonusSystems.CODE, 0],
])('who signs in by scheme %i finds %i ways to another password', async (scheme, ways) => {
  const { navigation } = await open({}, scheme);
  const rows = screen.queryAllByText('Сменить пароль');
  expect(rows).toHaveLength(ways);
  for (const row of rows) fireEvent.press(row);
  expect(navigation.navigate.mock.calls.map(([name]) => name)).toEqual(rows.map(() => 'ChangePassword'));
});
