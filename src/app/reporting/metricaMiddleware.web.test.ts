import type { UserProfile } from '../../cabinet/types';
import { globals } from '../../core/globals';
import { recordedEvents } from '../../platform/recorder';
import { configurationStore } from '../store';

const profile: UserProfile = {
  userId: 'U1',
  name: 'Анна',
  surname: '',
  patronymic: '',
  email: 'anna@one.example',
  phone: '999 123-45-67',
  gender: null,
  bdayChanged: true,
  birthdayMills: new Date(1990, 1, 28).getTime(),
  receive_email: false,
  receive_sms: false,
};

test('a profile that was read or saved is reported, without the key to the guest’s cart', async () => {
  globals.api = { session: 'SESSION', restaurantName: 'Центр' };
  const store = configurationStore();
  await store.dispatch({ type: 'GET_PROFILE_SUCCESS', payload: profile });
  await store.dispatch({
    type: 'SAVE_PROFILE_SUCCESS',
    payload: { ...profile, gender: 0, bdayChanged: false },
  });

  const sent = {
    session: expect.stringMatching(/^[0-9a-f]{64}$/),
    selectedRestaurant: 'Центр',
    auth: true,
    userId: 'U1',
    name: 'Анна',
    phone: '999 123-45-67',
    isMale: false,
    surname: '',
    email: 'anna@one.example',
    bdayChanged: true,
    bdayDay: 28,
    bdayMonth: 2,
    bdayYear: 1990,
  };
  const noBirthday = { bdayChanged: false, bdayDay: 0, bdayMonth: 0, bdayYear: 0 };
  expect(recordedEvents.map(({ data }) => data)).toEqual([sent, { ...sent, isMale: true, ...noBirthday }]);
});
