import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { storeWith } from '../../app/storeWith';
import { fakeServer } from '../../core/server/fakeServer';
import { flashMessages } from '../../theme/flashMessages';
import { StickerService } from './StickerService';
import { getStickers } from './thunks';

beforeEach(() => {
  jest.spyOn(console, 'error');
  fakeServer({});
});
afterEach(() => jest.restoreAllMocks());

const sent = (Name: string, Weight?: number, rest = {}) => ({
  Title: `Title of ${Name}`,
  Weight,
  ShowPic: true,
  Active: true,
  Image: { Path: '/upload/s.png' },
  Tag: { Name },
  ...rest,
});
const response = (answer: unknown, status = 200) => ({
  status,
  statusText: '',
  data: { error: { code: 0, message: '' }, answer },
});
const store = storeWith({});
const loaded = () => store.getState().stickers.stickers;

test('stickers in use are kept by their tag, and a failed answer leaves them', () => {
  const titles = { Title: 'Last' };
  const answer = [sent('A'), sent('A', 0, titles), sent('B', 0, { Active: 1 })];
  store.dispatch(getStickers(response(answer)));
  expect(Object.entries(loaded() ?? {}).map(([tag, one]) => [tag, one.getTitle()])).toEqual([['A', 'Last']]);

  store.dispatch(getStickers(response([], 204)));
  expect(loaded()).toHaveProperty('A');
  expect(console.error).toHaveBeenCalledWith('getStickers error: Error: Response status not equals 200');
  store.dispatch(getStickers(response([sent('NEW'), { Active: true, Title: 'Hot', Image: {} }])));
  expect(Object.keys(loaded() ?? {})).toEqual(['A']);
  expect(console.error).toHaveBeenCalledWith('getStickers error: Error: Tag of Hot is missing');
  store.dispatch(getStickers(response(undefined)));
  expect(loaded()).toBeNull();
});

test('a dish shows the stickers of its tags by weight, and each tells what it means', () => {
  store.dispatch(
    getStickers(
      response([sent('A', 5), sent('B', 1), sent('C', 1), sent('HIDDEN', 0, { ShowPic: false }), sent('D')]),
    ),
  );
  const service = new StickerService(loaded());
  const tags = { A: '', B: '', C: '', HIDDEN: '', a: '', constructor: '', D: '' } as Record<string, string>;
  expect(service._getStickersByTags(tags)?.map((sticker) => sticker.getTagId())).toEqual([
    'D',
    'B',
    'C',
    'A',
  ]);
  expect([service.getStickersRowByTags({ HIDDEN: '' }), service.getStickersRowByTags()]).toEqual([
    null,
    null,
  ]);

  render(<View>{service.getStickersRowByTags({ A: '' })}</View>);
  fireEvent.press(screen.getByLabelText('Title of A'));
  expect(flashMessages.current()).toMatchObject([{ message: 'Title of A', duration: 1500 }]);
});
