import { collectValues, findComplaint } from './examination';
import type { Form, FormField } from './FormField';

const form = (...fields: Partial<FormField>[]): Form =>
  Object.fromEntries(fields.map((field, at) => [`f${at}`, { name: `f${at}`, index: at, ...field }]));

const required = true;
const select = true;
const refusesAll = () => 'refused';
const refusesText = (value: unknown) => (value ? 'refused' : null);

test.each<[string, Form, [string, string?] | undefined]>([
  ['a text', form({ required, value: 'Яна' }), undefined],
  ['blanks alone', form({ required, value: '  ' }), ['f0']],
  ['two missing fields', form({ required }, { required }), ['f0']],
  ['the order of the guest, not of the record', form({ required, index: 3 }, { required, index: 2 }), ['f1']],
  ['a refused text', form({ required, value: 'Я', validator: refusesAll }), ['f0', 'refused']],
  ['a missing text is not checked any further', form({ required, validator: refusesAll }), ['f0']],
  ['an optional text', form({ value: 'Я', validator: refusesAll }), ['f0', 'refused']],
  [
    'an empty optional text, which the check decides on',
    form({ value: '', validator: refusesText }),
    undefined,
  ],
  ['the choice with the key 0', form({ required, select, id: 0 }), undefined],
  ['no choice', form({ required, select, id: null, value: 'Казань' }), ['f0']],
  ['the text of a locked choice', form({ required, select, value: 'Казань', editable: false }), undefined],
  ['a choice, which needs no check', form({ required, select, id: 1, validator: refusesAll }), undefined],
])('what keeps a form from being saved: %s', (_, data, expected) => {
  const complaint = findComplaint(data);
  expect(complaint && [complaint.field.name, complaint.message]).toEqual(
    expected && [expected[0], expected[1]],
  );
});

test('a saved form holds every field: texts as they are, choices with their keys', () => {
  const data = form({ value: ' Яна ' }, {}, { select, id: 0, value: ' Мужской ' }, { select, id: null });
  expect(collectValues(data)).toEqual({
    f0: ' Яна ',
    f1: undefined,
    f2: { id: 0, value: 'Мужской' },
    f3: { id: null, value: undefined },
  });
});
