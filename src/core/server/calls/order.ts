import { LONGEST_WAIT } from '../answerInTime';
import { get, getSoon, patch, patchJson, post } from '../request';

/** Where the order goes, or where the guest fetches it. */
export const setOrderTerminal = (change: object) => get('/cart/addressChange', change);

export const setClientStateOrderData = (update: object) => get('/cart/setOrderData', update);

export const changeServiceFeeActive = (active: boolean) => post('/cart/addServiceFee', undefined, { active });

export const changePriorityService = (active: boolean) =>
  post('/cart/priorityService', undefined, { active });

/** The points that the order will earn. */
export const getPointsAccrual = () => get('/cart/v1/accrual');

/** Whether and how far the guest may pay with points. */
export const getPartialPayState = () => get('/cart/partialpay/state');

export const changePartialState = (usedPoints: number) => patch('/cart/partialpay/state', { usedPoints });

/** Orders what the server holds as the session's cart and order form. */
export const sendOrder = () => post('/ajax/sendOrderV3');

export const getProcessing = (id: string) => getSoon('/api/json/processing', LONGEST_WAIT, { id });

export const getOrderStatus = (orderID: string) => getSoon('/ajax/checkOrder', LONGEST_WAIT, { orderID });

export const getOrderInfo = (id: string) => getSoon('/api/json/order', LONGEST_WAIT, { id });

export const getOrdersForCancel = () => getSoon('/api/json/getOrdersForCancel', LONGEST_WAIT);

export const cancelOrder = (orderId: string) => patchJson('/api/orderCancel', undefined, { orderId });
