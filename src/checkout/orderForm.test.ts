import { storeWith } from '../app/storeWith';
import { AppConfigService } from '../core/AppConfigService';
import { Injector } from '../core/Injector';
import { ViewSettingsService, ZelvosettingsService } from '../restaurants/viewSettings';
import { commentLabelSelector, orderCommentMessageSelector } from './commentSettings';
import { getOrderForm } from './orderForm';

const settings = new ZelvosettingsService();
Injector.getInstance().inject(ViewSettingsService, settings);

const comment = { label: 'Комментарий', placeholder: '' };
const focused = (...[index, phoneLocked = false]: [number?, boolean?]) =>
  Object.values(getOrderForm(undefined, index, phoneLocked, comment))
    .filter(({ autoFocus }) => autoFocus)
    .map(({ name }) => name);

test('the field that the guest has pressed has the focus, and a locked phone never', () => {
  expect([focused(0), focused(3), focused(4), focused()]).toEqual([['phone'], ['comment'], [], []]);
  expect(focused(0, true)).toEqual(['name']);
});

test('the return key leads past a hidden e-mail field', () => {
  settings.personalInfoEmailFieldHidden = true;
  const form = getOrderForm(undefined, 2, false, comment);
  expect(Object.values(form).map(({ name, index, nextInput }) => [name, index, nextInput])).toEqual([
    ['phone', 0, 'name'],
    ['name', 1, 'comment'],
    ['comment', 2, undefined],
  ]);
  expect(form.comment?.autoFocus).toBe(true);
});

test('a restaurant words the comment by how the order reaches the guest', () => {
  const config = AppConfigService.getInstance();
  config.orderFormCustomComment = {
    inHall: { label: 'Столик', placeholder: undefined },
    all: { label: 'Пожелания', placeholder: undefined },
  };
  config.orderCommentMessage = { pickup: { text: 'Позвоните нам', phone: '123' } };
  const states = [0, 1, 2, 3].map((OrderType) => storeWith({ clientState: { OrderType } }).getState());
  expect(states.map(commentLabelSelector)).toEqual(['Пожелания', 'Пожелания', 'Столик', 'Комментарий']);
  expect(states.map((state) => orderCommentMessageSelector(state)?.text)).toEqual([
    undefined,
    'Позвоните нам',
    undefined,
    undefined,
  ]);
});
