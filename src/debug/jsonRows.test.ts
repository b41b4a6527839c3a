import { jsonRows } from './jsonRows';

class Cart {
  lines = 2;
  owner: unknown = this;
  empty = () => undefined;
  total() {
    return this.lines;
  }
}

test('shows a record of any kind field by field, one level at a time', () => {
  const cart = new Cart();
  const messages = [{ action: 'send' }, { action: '' }, { action: () => undefined }];
  const record = {
    name: 'Том Ям',
    price: 0,
    active: false,
    photo: null,
    weight: undefined,
    tags: [],
    options: {},
    onPress: () => undefined,
    cart,
    messages,
  };
  expect(jsonRows(record)).toEqual([
    { key: 'name', text: 'Том Ям' },
    { key: 'price', text: '0' },
    { key: 'active', text: 'false' },
    { key: 'photo', text: 'null' },
    { key: 'weight', text: 'null' },
    { key: 'tags', text: '[]' },
    { key: 'options', text: '{}' },
    { key: 'cart', label: 'cart', json: cart },
    { key: 'messages', label: 'messages', json: messages },
  ]);
  expect(jsonRows(cart)).toEqual([
    { key: 'lines', text: '2' },
    { key: 'owner', label: 'owner', json: cart },
  ]);
  expect(jsonRows(messages).map((row) => 'label' in row && row.label)).toEqual(['0 / send', '1', '2']);
});

test('hides keys wherever they lie, also behind a row that is opened', () => {
  const [settings] = jsonRows({ settings: { YandexMapKey: 'abcdef', spareMapsApiKeys: ['abcdef'] } });
  const [key, spareKeys] = jsonRows(settings && 'json' in settings && settings.json);
  expect(key).toEqual({ key: 'YandexMapKey', text: '**cdef' });
  expect(spareKeys).toMatchObject({ json: ['**cdef'] });
});
