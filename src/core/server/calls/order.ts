import { get, patch, patchJson, post } from '../request';
import { change, changeByAddress } from './cart';

/** Where the order goes, or where the guest fetches it. */
export const setOrderTerminal = (place: object) => changeByAddress('/cart/addressChange', place);

export const setClientStateOrderData = (update: object) => changeByAddress('/cart/setOrderData', update);

export const changeServiceFeeActive = (active: boolean) =>
  change('/cart/addServiceFee', undefined, { active });

export const changePriorityService = (active: boolean) =>
  change('/cart/priorityService', undefined, { active });

/** The points that the order will earn. */
export const getPointsAccrual = () => get('/cart/v1/accrual');

/** Whether and how far the guest may pay with points. */
export const getPartialPayState = () => get('/cart/partialpay/state');

export const changePartialState = (usedPoints: number) => patch('/cart/partialpay/state', { usedPoints });

/** Orders what the server holds as the session's cart and order form. */
export const sendOrder = () => post('/ajax/sendOrderV3');

export const getProcessing = (id: string) => get('/api/json/processing', { id });

export const getOrderStatus = (orderID: string) => get('/ajax/checkOrder', { orderID });

export const getOrderInfo = (id: string) => get('/api/json/order', { id });

export const getOrdersForCancel = () => get('/api/json/getOrdersForCancel');

export const cancelOrder = (orderId: string) => patchJson('/api/orderCancel', undefined, { orderId });
