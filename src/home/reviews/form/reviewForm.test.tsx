/*
 * Runs the review form inside the real form screen with a store of its own, and checks what
 * reaches `saveForm` or which alert stops it. Each test opens the form with the cities and profile
 * it needs, picks and types as a guest would, and ends with the save button where the result
 * matters. Time is faked, so the helpers move it on themselves.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../../app/storeWith';
import type { UserProfile } from '../../../cabinet/types';
import { AppConfigService } from '../../../core/AppConfigService';
import { Injector } from '../../../core/Injector';
import type { ScreenProps } from '../../../navigation/routeParams';
import { alert } from '../../../platform/alert';
import type { CityInfo, Department } from '../../../restaurants/types';
import { ViewSettingsService, ZelvosettingsService } from '../../../restaurants/viewSettings';
import { FormScreen } from '../../../ui/forms/FormScreen';
import { navigationForTest } from '../../../ui/screens/navigationForTest';
import { getReviewForm } from './reviewForm';

const department = (ID: string, Active = true) => ({ ID, Name: `Отдел ${ID}`, Active }) as Department;
/**
 * Each further argument is the list of departments of one district.
 */
const city = (id: string, weight: number, ...districts: Department[][]) =>
  ({
    id,
    title: id,
    weight,
    districts: districts.map((Departments) => ({ Departments })),
  }) as unknown as CityInfo;

/**
 * The three cities differ in what can be picked: here A stands in two districts beside B, the next
 * has C as its only active department, and the last has none active.
 */
const kazan = city('Казань', 2, [department('A'), department('B')], [department('A')]);
const innopolis = city('Иннополис', 1, [department('C')], [department('D', false)]);
const elabuga = city('Елабуга', 3, [department('E', false)]);

const saveForm = jest.fn();
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/**
 * The settings must be injected before `getReviewForm` runs below, since it reads them while it
 * builds the form. The given profile goes over the default one, so a test names only what it
 * needs.
 */
async function open(cities: readonly CityInfo[], profile: Partial<UserProfile> = {}) {
  const settings = new ZelvosettingsService();
  settings.feedbackShowDepartments = true;
  Injector.getInstance().inject(ViewSettingsService, settings);
  const store = storeWith({
    restaurants: { citiesInfo: Object.fromEntries(cities.map((each) => [each.id, each])) },
    reviews: { reviewSubjects: { S: 'Доставка' } },
    cabinet: { profile: { ...storeWith({}).getState().cabinet.profile, ...profile } },
  });
  render(
    <Provider store={store}>
      <FormScreen
        navigation={navigationForTest() as unknown as ScreenProps<'Form'>['navigation']}
        route={{ key: 'Form', name: 'Form', params: { form: getReviewForm(), saveForm } }}
      />
    </Provider>,
  );
  // Lets promises and effects begun by the first render settle before a test looks at the screen.
  await act(async () => {});
}

/**
 * Opens the field, presses the choice and lets the faked time pass, without which timers begun by
 * the press would never fire.
 */
function pick(field: RegExp, label: string) {
  fireEvent.press(screen.getByLabelText(field));
  fireEvent.press(screen.getByText(label));
  pass(420);
}

/**
 * Fills in what comes after the city and presses save. The contact fields and the city are up to
 * the test.
 */
function fillInTheRest() {
  pick(/тему/, 'Доставка');
  fireEvent.changeText(screen.getByLabelText('Заголовок отзыва'), 'Спасибо');
  fireEvent.changeText(screen.getByLabelText('Текст отзыва'), 'Вкусно');
  pick(/оценка/, 'Отлично');
  fireEvent.press(screen.getByText('СОХРАНИТЬ'));
}

const guest = { name: 'Яна', phone: '912 345-67-89', email: 'yana@example.com' };

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.restoreAllMocks());

test('the departments follow the city', async () => {
  await open([kazan, innopolis, elabuga], guest);
  expect(screen.queryByLabelText(/^Отдел/)).toBeNull();

  pick(/город/, 'Казань');
  pick(/^Отдел/, 'Отдел B');
  expect(screen.getByLabelText('Отдел: Отдел B')).toBeTruthy();

  // An only department is picked without a field for it.
  pick(/город/, 'Иннополис');
  // Only C is active here, so B must give way to it although no department field is shown.
  expect(screen.queryByLabelText(/^Отдел/)).toBeNull();
  fillInTheRest();
  expect(saveForm.mock.lastCall[0]).toEqual({
    ...guest,
    city: { id: 'Иннополис', value: 'Иннополис' },
    department: { id: 'C', value: 'Отдел C' },
    subject: { id: 'S', value: 'Доставка' },
    title: 'Спасибо',
    text: 'Вкусно',
    rating: { id: '5', value: 'Отлично' },
  });
});

test('a city without departments takes those of another city away, and needs none', async () => {
  await open([kazan, innopolis, elabuga], guest);
  pick(/город/, 'Иннополис');
  pick(/город/, 'Елабуга');
  fillInTheRest();
  expect(alert).not.toHaveBeenCalled();
  // The department of the city before has been taken back, and its being empty raises no alert.
  expect(saveForm.mock.lastCall[0].department).toEqual({ id: null, value: undefined });
});

test('where e-mails are hidden a review needs none', async () => {
  // Must come before `open`, as the form reads the flag while it is built. `restoreAllMocks` puts
  // the old value back.
  jest.replaceProperty(AppConfigService.getInstance(), 'hideEmail', true);
  await open([innopolis], { ...guest, email: '' });
  fillInTheRest();
  expect(alert).not.toHaveBeenCalled();
  expect(saveForm.mock.lastCall[0]).not.toHaveProperty('email');
});

test('an only city is picked for good; what the profile says may be cleared', async () => {
  await open([innopolis], guest);
  fireEvent.press(screen.getByLabelText('Выберите город: Иннополис'));
  // No list has opened over the form, so there is no way back to press.
  expect(screen.queryByLabelText('Назад')).toBeNull();

  fireEvent.changeText(screen.getByLabelText('Имя'), '');
  // An empty string isn't null, so the input's `??` keeps it rather than showing the profile's
  // name again.
  expect(screen.getByLabelText('Имя').props.value).toBe('');
  fillInTheRest();
  expect(jest.mocked(alert).mock.lastCall?.[1]).toBe('Поле Имя является обязательным');
});
