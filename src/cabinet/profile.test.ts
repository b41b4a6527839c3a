import { convertProfile, profileChanges } from './profile';

/** Midday on 4 March 1990, which is the same day nearly everywhere. */
const BIRTHDAY = Date.UTC(1990, 2, 4, 12) / 1000;

test.each([
  [{ Male: true, Male_is_null: false }, 0, { male: true, male_is_null: 0 }],
  [{ Male: false, Male_is_null: false }, 1, { male: false, male_is_null: 0 }],
  [{ Male: false, Male_is_null: true }, null, { male: false, male_is_null: 1 }],
])('a gender sent as %j is saved as it was', (sent, gender, saved) => {
  const profile = convertProfile(sent);
  expect(profile.gender).toBe(gender);
  expect(profileChanges(profile)).toMatchObject(saved);
});

test('a birthday is sent until the server holds it for good', () => {
  const unset = convertProfile({ Birthday: BIRTHDAY, BirthDayHasBeenChanged: false });
  expect(unset).toMatchObject({ birthday: null, bdayFromServer: false });
  expect(profileChanges(unset)).not.toHaveProperty('bday');
  expect(profileChanges({ ...unset, birthday: '04.03.1990' })).toMatchObject({ bday: '1990-03-04 00:00:00' });

  const set = convertProfile({ Birthday: BIRTHDAY, BirthDayHasBeenChanged: true });
  expect(set).toMatchObject({ birthday: '04.03.1990', bdayFromServer: true });
  expect(profileChanges(set)).not.toHaveProperty('bday');
});

test.each([
  ['79001234567', '900 123-45-67'],
  ['8 (916) 123-45-67', '916 123-45-67'],
  ['+7 916 12', '916 12'],
  [undefined, ''],
])('the phone %s reads "%s"', (Phone, shown) => {
  expect(convertProfile({ Phone }).phone).toBe(shown);
});
