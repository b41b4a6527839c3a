/*
 * Checks how getMapStreetForm joins the place found on the map with what the guest has said
 * before. The function takes its view settings from the injector, so they are put there before the
 * first test.
 */
import { Injector } from '../../core/Injector';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import { DeliveryAddressType } from '../types';
import { getMapStreetForm } from './mapStreetForm';

/**
 * Shared by all tests here. The last one hides the building on it, so it must stay after the
 * table, where a case expects the building to be kept.
 */
const settings = new ZelvosettingsService();
Injector.getInstance().inject(ViewSettingsService, settings);

const localities = ['Казань', 'Старая слобода'];
const nothingKnown = { corpus: '', apartment: '', office: '', doorway: '', floor: '', intercom: '' };

test.each([
  [
    { street: 'Баумана', thoroughfare: 'Проезд', localities, house: '5' },
    {},
    { street: 'Баумана', house: '5' },
  ],
  [
    { street: '', thoroughfare: 'Проезд', house: '', premiseNumber: '7' },
    {},
    { street: 'Проезд', house: '7' },
  ],
  [{ localities }, {}, { street: 'Казань, Старая слобода', house: undefined }],
  [{}, {}, { street: '', house: undefined }],
  [
    { street: 'Баумана' },
    { apartment: '12', corpus: 'Б', orderDeliveryType: DeliveryAddressType.Org },
    { street: 'Баумана', office: '12', corpus: 'Б', orderDeliveryType: DeliveryAddressType.Org },
  ],
])('the place %j with %j', (place, known, expected) => {
  // toEqual takes an undefined field for a missing one, so `orderDeliveryType` needs no mention
  // where it isn't known.
  expect(getMapStreetForm(place, known)).toEqual({ ...nothingKnown, ...expected });
});

test('a restaurant may not ask for the building', () => {
  settings.corpusHidden = true;
  expect(getMapStreetForm({}, { corpus: 'Б' }).corpus).toBe('');
});
