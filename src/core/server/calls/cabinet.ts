import { get, getPatiently, patch, post } from '../request';
import type { ServerAnswer, ServerResult } from '../types';

export const getProfile = () => getPatiently('/api/json/v2/profile');

export const saveProfile = (changes: object) => patch('/api/json/v2/profile', changes);

/** The server spells the path this way. */
export const cabinetLogout = (thirdPartyError = false) => getPatiently('/ajax/loguot', { thirdPartyError });

export const deleteAccount = (deleteReason = 'mobile app delete user') =>
  post('/api/json/user/deleteAccount', { deleteReason });

export const getPoints = () => get('/api/json/v2/points');

export const getRanks = () => get('/api/json/ranks');

export const getClientRank = () => get('/api/json/client-rank');

/** The code that a waiter scans to know the guest. */
export const requestZuvaDuzozaCode = () => get('/api/json/qrAuthorizationCode');

export const getOrderHistory = (take?: number, skip?: number) =>
  get('/api/json/user/orders', { take: take || 3, skip: skip || 0 });

export const getOrderDetail = (orderId: string) => get('/api/json/user/order/details', { orderId });

export const getPresents = () => getPatiently('/api/json/presents');

export const fetchBirthdayPresents = () => get('/api/json/birthday-presents').catch(() => undefined);

export const getSelectedBirthdayPresent = () => getPatiently('/api/json/birthday-selected-present');

const bodyOrNothing = (request: Promise<ServerResult>): Promise<ServerAnswer | undefined> =>
  request.then(
    ({ data }) => data,
    () => undefined,
  );

/** A chain without referral codes refuses these two calls, which is no failure. */
export const getReferralCode = () => bodyOrNothing(get('/api/json/referral-code'));

export const postReferralCode = (code: string) => bodyOrNothing(post('/api/json/referral-code', { code }));
