import { orderInfo } from './reducer';

test.each([
  [500, '0', null, 'Идет получение номера заказа'],
  [500, '1234', '1234', null],
  [160, '0', null, null],
  [undefined, undefined, null, null],
])('an order with the status %s and the number %s', (status, orderNumber, shown, statusMessage) => {
  const { orderStatus } = orderInfo(undefined, { type: 'GET_ORDER_STATUS_SUCCESS', status, orderNumber });
  expect(orderStatus).toMatchObject({ orderNumber: shown, statusMessage });
});
