import { get } from '../request';

/** The older way to sign in by code. It works without the access key, and for one country only. */
const LOG_IN = '/api/json/logIn';
const country = 'RU';

/** Asks for a code to be sent to the phone. */
export const getAuthCode = (phone: string) => get(LOG_IN, { phone, country }, true);

export const postAuthCode = (phone: string, code: string) => get(LOG_IN, { phone, code, country }, true);
