import { appMetrica } from '../../platform/appMetrica';
import { globals } from '../globals';
import { logError } from '../logging';
import { messageOf } from '../outsideData';
import { birthdayOf, type ReportedProfile } from './guest';
import { guestId } from './guestId';

/** Events and the guest's profile for AppMetrica. Builds without that service report nothing. */
export class Metrica {
  static _getName(): string {
    return 'appMetrica';
  }

  postEvent(name: string): void {
    report(() => appMetrica?.reportEvent(name));
  }

  postEventWithParams(name: string, params: Readonly<Record<string, unknown>>): void {
    report(() => appMetrica?.reportEventWithParams(name, params));
  }

  async setUserProfile(auth: boolean, profile: ReportedProfile): Promise<void> {
    const birthday = auth ? birthdayOf(profile) : undefined;
    report(() =>
      appMetrica?.setUserProfile({
        session: guestId(globals.api.session),
        selectedRestaurant: globals.api.restaurantName ?? '',
        auth,
        userId: profile.userId ?? '',
        name: profile.name,
        phone: profile.phone,
        isMale: profile.gender === 0,
        surname: profile.surname,
        email: profile.email,
        bdayChanged: profile.bdayChanged ?? false,
        bdayDay: birthday?.day ?? 0,
        bdayMonth: birthday?.month ?? 0,
        bdayYear: birthday?.year ?? 0,
      }),
    );
  }
}

/** Callers are in the middle of placing an order or signing a guest in, which goes on without the report. */
function report(call: () => void): void {
  try {
    call();
  } catch (error) {
    logError('appMetrica error', messageOf(error));
  }
}
