import { LONGEST_WAIT } from '../answerInTime';
import { get, getSoon, patch, post } from '../request';
import type { ServerAnswer, ServerResult } from '../types';

export const getProfile = () => get('/api/json/v2/profile');

export const saveProfile = (changes: object) => patch('/api/json/v2/profile', changes);

/** The server spells the path this way. */
export const cabinetLogout = (thirdPartyError = false) => get('/ajax/loguot', { thirdPartyError });

export const deleteAccount = (deleteReason = 'mobile app delete user') =>
  post('/api/json/user/deleteAccount', { deleteReason });

export const getPoints = () => getSoon('/api/json/v2/points', LONGEST_WAIT);

export const getRanks = () => get('/api/json/ranks');

export const getClientRank = () => get('/api/json/client-rank');

/** The code that a waiter scans to know the guest. */
export const requestZuvaDuzozaCode = () => getSoon('/api/json/qrAuthorizationCode', LONGEST_WAIT);

export const getOrderHistory = (take?: number, skip?: number) =>
  getSoon('/api/json/user/orders', LONGEST_WAIT, { take: take || 3, skip: skip || 0 });

export const getOrderDetail = (orderId: string) =>
  getSoon('/api/json/user/order/details', LONGEST_WAIT, { orderId });

export const getPresents = () => get('/api/json/presents');

export const fetchBirthdayPresents = () => get('/api/json/birthday-presents').catch(() => undefined);

export const getSelectedBirthdayPresent = () => get('/api/json/birthday-selected-present');

const bodyOrNothing = (request: Promise<ServerResult>): Promise<ServerAnswer | undefined> =>
  request.then(
    ({ data }) => data,
    () => undefined,
  );

/** A chain without referral codes refuses these two calls, which is no failure. */
export const getReferralCode = () => bodyOrNothing(getSoon('/api/json/referral-code', LONGEST_WAIT));

export const postReferralCode = (code: string) => bodyOrNothing(post('/api/json/referral-code', { code }));
