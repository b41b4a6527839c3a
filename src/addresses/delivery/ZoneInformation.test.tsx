/*
 * Renders ZoneInformation with the store and config of each case and compares the lines of text
 * that it shows. The table goes through nothing chosen, an address or zone, outside, closed, and a
 * two-stage restaurant.
 */
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { AppConfigService } from '../../core/AppConfigService';
import type { MapPolygon } from '../maps/types';
import type { MapDeliveryState } from './types';
import { ZoneInformation } from './ZoneInformation';

/**
 * Nothing here draws the zone, so its coordinates can stay empty. The cases turn on its title,
 * price text and isActiveNow.
 */
const zone: MapPolygon = {
  coordinates: [],
  districtId: 'D1',
  terminalId: 'T1',
  cityId: 'C1',
  isActiveNow: true,
  priceString: [{ text: 'любой заказ за 199 ₽', sumFrom: 0, deliveryPrice: 199, selected: true }],
  polygonTitle: 'Центр',
  fillColor: '',
  strokeColor: '',
  weight: 1,
};
const home = { name: 'Липовая улица, 5', description: 'Тихоречье', isLocation: false };
const question = 'Укажите адрес, чтобы узнать условия доставки';
const terms = 'любой заказ за 199 ₽';
const inactive = 'К сожалению, доставка в этот район временно не осуществляется';

/**
 * A row without the last value stands for a one-stage restaurant.
 */
type Case = [
  string,
  Partial<MapDeliveryState>,
  Readonly<Record<string, unknown>>,
  readonly string[],
  isTwoStage?: boolean,
];

// A tap outside expects the same lines as nothing chosen: being outside counts only together with
// an address. The general heading stays even where zone names are hidden, as it names no zone.
test.each<Case>([
  ['nothing chosen', {}, {}, ['Зоны доставки', question]],
  ['nothing chosen, zones without names', {}, { hideDistrictName: true }, ['Зоны доставки', question]],
  ['an address', { selectedPolygon: zone, selectedSuggest: home }, {}, ['Центр', 'Липовая улица, 5', terms]],
  ['a zone that may not be named', { selectedPolygon: zone }, { hideDistrictName: true }, [terms]],
  ['a zone without a name', { selectedPolygon: { ...zone, polygonTitle: '' } }, {}, ['Зоны доставки', terms]],
  [
    'an address outside',
    { outOfPolygon: true, selectedSuggest: home },
    {},
    ['Вне зоны доставки', 'Липовая улица, 5'],
  ],
  ['a tap outside', { outOfPolygon: true }, {}, ['Зоны доставки', question]],
  [
    'outside, zones without names',
    { outOfPolygon: true, selectedSuggest: home },
    { hideDistrictName: true },
    ['Липовая улица, 5'],
  ],
  ['a closed zone', { selectedPolygon: { ...zone, isActiveNow: false } }, {}, [inactive]],
  [
    'a closed zone, in the words of the restaurant',
    { selectedPolygon: { ...zone, isActiveNow: false }, selectedSuggest: home },
    { deliveryInactivePolygonError: 'Спим до 10:00' },
    ['Липовая улица, 5', 'Спим до 10:00'],
  ],
  ['a two-stage restaurant', {}, {}, [question], true],
  ['an address there', { selectedSuggest: home }, {}, ['Липовая улица, 5'], true],
])('%s', (_, mapDelivery, config, lines, isTwoStage = false) => {
  // A row with an empty config follows one that hides the names and expects a name again, so
  // settings must not carry over.
  AppConfigService.getInstance().updateConfig(config);
  const store = storeWith({ mapDelivery, restaurants: { settings: { OneStageCart: !isTwoStage } } });
  render(
    <Provider store={store}>
      <ZoneInformation />
    </Provider>,
  );
  // The pattern matches each text of at least one character, so an extra line or another order
  // fails too.
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(lines);
});
