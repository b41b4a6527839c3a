import { readClientState } from './readClientState';

test('a cart line has all that the application relies on, whatever the server leaves out', () => {
  const state = readClientState({ Cart: { Content: [{ ID: 'L', ProductID: 'P', Name: 'Soup', Count: 2 }] } });
  expect(state.Cart?.Content[0]).toMatchObject({
    Product: { ID: 'P', Name: 'Soup' },
    RealCount: 2,
    Price: { Amount: 0, WithDiscount: 0 },
    Modifiers: [],
  });
});

test.each([
  ['nothing at all', undefined],
  ['null', null],
])('a cart without lines may have %s in their place', (_, Content) => {
  expect(readClientState({ Cart: { Content } }).Cart?.Content).toEqual([]);
});

test('a cart whose lines are no list is not taken for an empty one', () => {
  expect(() => readClientState({ Cart: { Content: 'broken' } })).toThrow('cart lines');
});

test('odd fields are left out, unknown ones are kept', () => {
  const sent = { Messages: 'x', MessagesV2: [null], OrderType: null, Hash: 7, Extra: { kept: true } };
  expect(readClientState({ ...sent, StateOrderData: { Change: 500, Extra: 1 } })).toMatchObject({
    Messages: [],
    MessagesV2: [],
    OrderType: undefined,
    Hash: undefined,
    Extra: { kept: true },
    StateOrderData: { Change: '500', Extra: 1 },
  });
});
