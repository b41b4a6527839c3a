/** The names of the profile's rows that lead to a screen of their own. */
export const CHANGE_PASSWORD = 'passwordChange';
export const PHONE = 'phone';
