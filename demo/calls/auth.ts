import { BonusSystems } from '../../src/auth/types';
import { type Ask, type Calls, isTrue, Refusal, signedIn, text } from '../call';
import { checkCaptcha } from '../captcha';
import { inLanguage, type Text } from '../data/languages';
import { settingsOf } from '../data/restaurants';
import { authVariants } from '../enums';
import { CODE_LENGTH, digits, type Guest } from '../guests';

/** Result codes that the application tells apart. */
const codes = {
  wrongCode: 2,
  alreadyRegistered: 3,
  notRegistered: 5,
  wrongPassword: 9,
} as const;

function refuse({ restaurant }: Ask, code: keyof typeof codes, why: Text): never {
  throw new Refusal(codes[code], inLanguage(restaurant.language, why));
}

function accountOf(ask: Ask, phone: string): Guest {
  const guest = ask.demo.guests.find(phone);
  return (
    guest ?? refuse(ask, 'notRegistered', ['Этот номер не зарегистрирован', 'Цей номер не зареєстровано'])
  );
}

/** Where guests have passwords, a code is for a number that is known, or for one that isn't. The older call doesn't say. */
function checkNumber(ask: Ask, phone: string): void {
  const { AuthType = BonusSystems.CODE } = settingsOf(ask.restaurant.ID);
  const { ignorephonecheck } = ask.body;
  if (AuthType === BonusSystems.CODE || ignorephonecheck === undefined) return;
  if (!isTrue(ignorephonecheck)) {
    accountOf(ask, phone);
  } else if (ask.demo.guests.find(phone)) {
    refuse(ask, 'alreadyRegistered', ['Этот номер уже зарегистрирован', 'Цей номер уже зареєстровано']);
  }
}

function sendCode(ask: Ask, phone: string) {
  const { demo } = ask;
  checkNumber(ask, phone);
  const code = demo.guests.sendCode(phone);
  const sent = { CodeLength: CODE_LENGTH };
  switch (Number(text(ask.body.authVariant))) {
    case authVariants.telegram: {
      const TelegramBotRedirectionUri = `${ask.origin}${demo.bot.chatWith(phone)}`;
      demo.log(`The bot has a login code for ${phone}: ${TelegramBotRedirectionUri}`);
      return { ...sent, TelegramBotRedirectionUri };
    }
    case authVariants.call:
      demo.log(`Call to ${phone}. The number that calls ends with the login code: ${code}`);
      return sent;
    default:
      demo.log(`SMS to ${phone}. Login code: ${code}`);
      return sent;
  }
}

function checkCode(ask: Ask, phone: string, code: string): void {
  if (!ask.demo.guests.checkCode(phone, code)) refuse(ask, 'wrongCode', ['Неверный код', 'Невірний код']);
}

/** Signs in with the code that was sent; a phone seen for the first time gets an account. */
function signInByCode(ask: Ask, phone: string, code: string): true {
  checkCode(ask, phone, code);
  // Under the password schemes the code is the first password.
  const guest = ask.demo.guests.find(phone) ?? ask.demo.guests.create(phone, code);
  return enter(ask, guest);
}

function enter({ session }: Ask, guest: Guest): true {
  // The application brings them along.
  session.strangersFavorites.clear();
  session.guest = guest;
  session.balanceAsked = undefined;
  return true;
}

export const authCalls: Calls = {
  'POST /api/json/user/verifyMainContactV3': (ask) => {
    checkCaptcha(ask, false);
    return sendCode(ask, text(ask.body.phone));
  },
  'POST /api/json/user/register': (ask) => signInByCode(ask, text(ask.body.phone), text(ask.body.code)),
  /** The code is the new password. */
  'POST /api/json/user/resetPassword': (ask) => {
    const code = text(ask.body.code);
    const guest = accountOf(ask, text(ask.body.phone));
    checkCode(ask, guest.phone, code);
    ask.demo.guests.setPassword(guest, code);
    return enter(ask, guest);
  },
  'POST /api/json/user/logInV3': (ask) => {
    checkCaptcha(ask);
    const guest = accountOf(ask, text(ask.body.phone));
    if (!ask.demo.guests.isPassword(guest, text(ask.body.password))) {
      refuse(ask, 'wrongPassword', ['Неверный пароль', 'Невірний пароль']);
    }
    return enter(ask, guest);
  },
  /** The older way, which the application takes when the calls above aren't there: first asks for a code, then brings it. */
  'GET /api/json/logIn': (ask) => {
    const { phone = '', code } = ask.query;
    return code === undefined ? sendCode(ask, phone) : signInByCode(ask, phone, code);
  },
  'POST /api/json/user/changeMainContact': (ask) => {
    const guest = signedIn(ask);
    const phone = text(ask.body.phone);
    checkCode(ask, phone, text(ask.body.code));
    const owner = ask.demo.guests.find(phone);
    if (owner && owner !== guest) {
      refuse(ask, 'alreadyRegistered', ['Этот номер уже зарегистрирован', 'Цей номер уже зареєстровано']);
    }
    guest.phone = digits(phone);
    return true;
  },
  'POST /api/json/user/changePassword': (ask) => {
    const guest = signedIn(ask);
    const { newPassword, newPasswordRepeat } = ask.body;
    if (text(newPassword).length < 6 || newPassword !== newPasswordRepeat) {
      refuse(ask, 'wrongPassword', ['Пароль не подходит', 'Пароль не підходить']);
    }
    ask.demo.guests.setPassword(guest, text(newPassword));
    return true;
  },
  'GET /ajax/loguot': ({ demo, query, session }) => {
    session.guest = undefined;
    // The guest goes on without the loyalty system: its failure, where a switch plays one, ends here.
    if (isTrue(query.thirdPartyError)) demo.switches.clear('/api/json/v2/profile');
    return true;
  },
};
