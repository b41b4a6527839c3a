import { type OrderDeliveryAddress, orderAddressText, readOrderInformation } from './orderInformation';

const sent = {
  OrderType: '0',
  Items: [
    {
      ProductID: 'soup',
      HasModifiers: true,
      Modifiers: { cream: 2, onion: 1 },
      ModifiersNames: { cream: 'Cream', onion: 'Onion' },
      RemovableIngredients: [{ ModifierId: 'onion' }],
    },
    { ProductID: 'tea', HasModifiers: false, Modifiers: { sugar: 1 }, ModifiersNames: { sugar: 'Sugar' } },
  ],
  Address: { Street: 'Lime', House: 5, Intercome: '12K' },
  DeliveryTime: { RightNow: false, UTCTime: '1800000000' },
};

test('a dish comes with what was added to it and what was left out', () => {
  const [soup, tea] = readOrderInformation(sent).items;
  expect(soup).toMatchObject({ modifiers: [{ name: 'Cream', count: 2 }], removedModifiers: ['Onion'] });
  expect(tea).toMatchObject({ modifiers: [], removedModifiers: [] });
});

test('only a delivery has an address, and a record without lists is still one', () => {
  const { address, deliveryTime } = readOrderInformation(sent);
  expect(address).toMatchObject({ street: 'Lime', house: '5', intercom: '12K', floor: '' });
  expect(deliveryTime).toEqual({ rightNow: false, time: 1_800_000_000 });
  expect(readOrderInformation({ ...sent, OrderType: 1 }).address).toBeUndefined();
  expect(readOrderInformation({})).toMatchObject({ items: [], points: [], deliveryTime: undefined });
});

test.each<[Partial<OrderDeliveryAddress>, string]>([
  [
    { cityName: 'Тихоречье', areaName: 'Центр', street: 'Липовая', house: '5' },
    'г. Тихоречье, р-н Центр, ул Липовая, д. 5',
  ],
  [{ corpus: '2' }, 'к/с 2'],
  [{ building: '3' }, 'стр. 3'],
  [{ corpus: '2', building: '3' }, 'к. 2, стр. 3'],
  [{ office: '12', intercom: '12K' }, 'кв./оф. 12, код. 12K'],
  [{ apartment: '7', office: '12', doorway: '1', floor: '4' }, 'под. 1, эт. 4, кв./оф. 7'],
])('the address %j is written as %s', (address, line) => {
  expect(orderAddressText(address as OrderDeliveryAddress)).toBe(line);
});
