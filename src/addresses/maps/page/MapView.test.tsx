/*
 * Checks MapView from both of its sides, with the web view mocked: the scripts that it sends into
 * the page, and what it does with the messages that come back. Each test calls `open` first, which
 * renders the map and so fills `mockPage`; `say` then speaks as the page would. Time is fake, so
 * timers and promises move on only through `wait`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Provider } from 'react-redux';
import { storeWith } from '../../../app/storeWith';
import { alert } from '../../../platform/alert';
import type { WebViewProps } from '../../../platform/webView';
import { MapService } from '../MapService';
import type { PricedMapPolygon } from '../types';
import { MapView, type MapViewHandle } from './MapView';
import { MapViewEvents } from './messages';

/**
 * The prefix `mock` is needed: Jest lifts `jest.mock` above the imports and lets its factory use
 * only outer variables named so.
 */
const mockInject = jest.fn();
let mockPage: WebViewProps;
jest.mock('../../../platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    const { useImperativeHandle } = jest.requireActual('react');
    // MapView sends its scripts through this ref. Without a handle here they would be dropped
    // silently.
    useImperativeHandle(props.ref, () => ({ injectJavaScript: mockInject }));
    // Taken anew at each render, so that `say` reaches the handler that knows the current
    // districts.
    mockPage = props;
    return null;
  },
}));

const center = { districtId: 'D1', cityId: 'C1', isValidForOrder: true } as PricedMapPolygon;
const hears = {
  onMapReady: jest.fn(),
  onBoundingBoxReady: jest.fn(),
  onEmptyPolygons: jest.fn(),
  onDistrictChange: jest.fn(),
  onAddressChange: jest.fn(),
  resetAddress: jest.fn(),
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'error');
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/**
 * Goes through `act`, so that state set by a timer or promise is rendered before the test looks.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const say = (event: keyof typeof MapViewEvents, data?: unknown) =>
  act(() => mockPage.onMessage?.({ data: JSON.stringify({ mapEvent: MapViewEvents[event], data }) }));

/** @param delay in ms, until the districts are known */
async function open(polygons: readonly PricedMapPolygon[] | undefined, delay = 0) {
  // Replaced on the prototype, because MapView makes a service of its own.
  jest.spyOn(MapService.prototype, 'getPolygonsV2').mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, delay));
    return polygons;
  });
  const ref = createRef<MapViewHandle>();
  render(
    <Provider store={storeWith({ maps: { apiKey: 'KEY' } })}>
      <MapView ref={ref} totalPrice={700} {...hears} />
    </Provider>,
  );
  // The page gets its HTML only at the first layout; without this event no web view would be
  // rendered.
  fireEvent(screen.root, 'layout');
  await wait(0);
  return ref;
}

// With a delay of 5000 the page is ready at 0 and the districts come at 5000, so nothing may go in
// at 5999 and all of it at 6000.
test.each([
  ['before', 0],
  ['after', 5000],
])('the districts go in 1 s after both are there, also when they are known %s the page', async (_, delay) => {
  await open([center], delay);
  await say('MAP_INIT');
  await wait(delay + 999);
  expect(mockInject).not.toHaveBeenCalled();
  await wait(1);
  // Long enough to show that the districts aren't sent a second time.
  await wait(10_000);
  expect(mockInject.mock.calls).toEqual([[expect.stringContaining('addPolygons([{"districtId":"D1"')]]);

  await say('DISTRICTS_LOADED');
  expect(hears.onMapReady).toHaveBeenCalledTimes(1);
});

test.each([[undefined], [[]]])('without districts the screen is told: %j', async (polygons) => {
  await open(polygons);
  await say('MAP_INIT');
  await wait(1000);
  expect(hears.onEmptyPolygons).toHaveBeenCalledTimes(1);
  expect(mockInject).not.toHaveBeenCalled();
});

test('a map that the guest has left tells nothing any more', async () => {
  await open([], 100);
  // Leaves while the districts are still being read; the list that comes at 100 ms must be
  // ignored.
  screen.unmount();
  await wait(100);
  expect(hears.onEmptyPolygons).not.toHaveBeenCalled();
});

test('what the page says is read before it counts', async () => {
  await open([center]);
  await say('CHANGE_DISTRICT', { districtId: 'D1', deliveryPrice: 'free' });
  // Matches no district, so the screen hears nothing.
  await say('CHANGE_DISTRICT', { districtId: 'constructor' });
  expect(hears.onDistrictChange.mock.calls).toEqual([[center]]);

  // The house is a number instead of text and becomes null, the null component is left out, and
  // the missing localities become an empty list.
  await say('GET_ADDRESS_BY_POINT', {
    coords: [55, 37],
    street: 'Липовая',
    house: 5,
    addressComponents: [null],
  });
  // Half a point makes the whole address useless, so it is dropped and the count stays at one.
  await say('GET_ADDRESS_BY_POINT', { coords: [55], street: 'Липовая' });
  expect(hears.onAddressChange.mock.calls).toEqual([
    [{ coords: [55, 37], street: 'Липовая', house: null, localities: [], addressComponents: [] }],
  ]);
  await say('POINT_OUT_OF_BOUNDS', [50, 30]);
  expect(hears.resetAddress).toHaveBeenCalledWith([50, 30]);
  act(() => mockPage.onMessage?.({ data: 'hello' }));
  expect(console.error).toHaveBeenCalledTimes(1);
});

// The least sum is told once for the life of the map: 500 is shown, 800 is not. Other messages
// wait by kind, so a hundred script errors make one dialog, and the next error is shown only after
// OK.
test('the guest is told of the least sum once, and of each failure and closed district one by one', async () => {
  await open([center]);
  await say('ON_MIN_SUM_ERROR', 500);
  await say('ON_MIN_SUM_ERROR', 800);
  await say('GEOCODER_ERROR', '');
  for (let times = 0; times < 100; times += 1) await say('GEOCODER_ERROR', 'scriptError');
  // Presses OK in the latest dialog; the buttons are the third argument of `alert`.
  jest.mocked(alert).mock.lastCall?.[2]?.[0]?.onPress?.();
  await say('GEOCODER_ERROR', 'timeout');
  await say('ON_INACTIVE_POLYGON_SELECTED');
  expect(jest.mocked(alert).mock.calls.map(([, message]) => message)).toEqual([
    'Минимальная сумма заказа на доставку 500 ₽',
    'Ошибка Яндекс.Карт: scriptError',
    'Ошибка Яндекс.Карт: timeout',
    'К сожалению, доставка в этот район временно не осуществляется',
  ]);
});

test('the map goes to a point that is known', async () => {
  const ref = await open([center]);
  // A zero coordinate stands for a point that isn't known, so this call sends nothing.
  ref.current?.panTo([55.4, 0]);
  ref.current?.panTo([55.4, 40.2]);
  expect(mockInject.mock.calls).toEqual([
    ['moveCameraByPoint([55.4,40.2], 19);\ngetAddressByPoint([55.4,40.2]);\ntrue;'],
  ]);
});
