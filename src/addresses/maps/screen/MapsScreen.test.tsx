import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { storeWith } from '../../../app/storeWith';
import { AppConfigService } from '../../../core/AppConfigService';
import type { ScreenProps } from '../../../navigation/routeParams';
import { getPosition, requestLocationPermission } from '../../../platform/location';
import type { MapPoint } from '../../types';
import { resetMapAddress } from '../actions';
import type { MapView } from '../page/MapView';
import { MapsScreen } from './MapsScreen';

const mockPanTo = jest.fn();
let mockMap: ComponentProps<typeof MapView>;
jest.mock('../../../platform/location', () => ({
  getPosition: jest.fn(),
  requestLocationPermission: jest.fn(),
}));
jest.mock('../page/MapView', () => ({
  MapView: (props: ComponentProps<typeof MapView>) => {
    const { useImperativeHandle } = jest.requireActual('react');
    useImperativeHandle(props.ref, () => ({ panTo: mockPanTo }));
    mockMap = props;
    return null;
  },
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
jest.mock('./MapControls', () => ({ MapControls: () => null }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(requestLocationPermission).mockResolvedValue(true);
  jest.mocked(getPosition).mockResolvedValue([55.5, 40.3]);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (time = 0) => act(() => jest.advanceTimersByTimeAsync(time));

async function open(defaultCoords?: MapPoint) {
  const findKey = jest.spyOn(AppConfigService.getInstance(), 'getValidMapsApiKey').mockResolvedValue('KEY');
  const store = storeWith({});
  const props = { navigation: { goBack: jest.fn() }, route: { params: { defaultCoords } } };
  render(
    <Provider store={store}>
      <MapsScreen {...(props as unknown as ScreenProps<'Maps'>)} />
    </Provider>,
  );
  await pass();
  return { store, findKey, ...props.navigation };
}

test('a map that is long in coming is told of, and still opens when it comes', async () => {
  await open();
  await pass(14_999);
  expect(screen.queryByText('Ошибка Яндекс.Карт')).toBeNull();
  await pass(1);
  expect(screen.getByText('Ошибка Яндекс.Карт')).toBeTruthy();

  fireEvent.press(screen.getByText('ЕЩЕ РАЗ'));
  expect(screen.queryByText('Ошибка Яндекс.Карт')).toBeNull();
  await pass(20_000);
  act(() => mockMap.onMapReady());
  await pass(1000);
  expect(screen.queryByText('Ошибка Яндекс.Карт')).toBeNull();
  expect(mockPanTo.mock.calls).toEqual([[[55.5, 40.3]]]);
});

test('a restaurant without districts is closed, and the guest goes back', async () => {
  const { goBack } = await open();
  act(() => mockMap.onEmptyPolygons());
  expect(screen.getByText('В данный момент ресторан не работает')).toBeTruthy();
  fireEvent.press(screen.getByText('НАЗАД'));
  expect(goBack).toHaveBeenCalled();
});

test('the map begins at the saved address, or else where the guest is, unless he has picked a place by then', async () => {
  await open([55.4, 40.2]);
  act(() => mockMap.onMapReady());
  await pass();
  expect(mockPanTo.mock.calls.splice(0)).toEqual([[[55.4, 40.2]]]);
  expect(getPosition).not.toHaveBeenCalled();
  screen.unmount();

  jest
    .mocked(getPosition)
    .mockImplementation(() => new Promise((resolve) => setTimeout(() => resolve([55.5, 40.3]), 5000)));
  const { store } = await open();
  act(() => mockMap.onMapReady());
  await pass(1000);
  act(() => void store.dispatch(resetMapAddress([50, 30])));
  await pass(5000);
  expect(mockPanTo).not.toHaveBeenCalled();
});

test('each visit checks the key anew and leaves nothing behind', async () => {
  const { store } = await open();
  act(() => void store.dispatch(resetMapAddress([50, 30])));
  screen.unmount();
  expect(store.getState().maps).toMatchObject({ address: null, apiKey: null });
  const { findKey } = await open();
  expect(findKey).toHaveBeenCalledTimes(2);
});
