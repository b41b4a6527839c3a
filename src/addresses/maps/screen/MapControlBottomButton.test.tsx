import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../../app/storeWith';
import { Injector } from '../../../core/Injector';
import { alert } from '../../../platform/alert';
import { places } from '../../../restaurants/placesForTest';
import { ViewSettingsService, ZelvosettingsService } from '../../../restaurants/viewSettings';
import { flashMessages } from '../../../theme/flashMessages';
import { GeocoderService } from '../../geocoder/GeocoderService';
import type { MapAddressForm, MapPoint } from '../../types';
import { changeAddress, resetMapAddress } from '../actions';
import type { MapStreetForm } from '../mapStreetForm';
import { MapControlBottomButton } from './MapControlBottomButton';

beforeAll(() => Injector.getInstance().inject(ViewSettingsService, new ZelvosettingsService()));
afterEach(() => {
  for (const { id } of flashMessages.current()) flashMessages.dismiss(id);
  jest.clearAllMocks();
  jest.restoreAllMocks();
});

const coords: MapPoint = [55.41, 40.22];
const form = { house: '5', corpus: '2', apartment: '12', orderDeliveryType: 1 } as MapAddressForm;

/** @param answer of the geocoder, when it is asked for the house */
function show(answer: () => Promise<unknown>, mapDistrict = 'D1') {
  const ask = jest.spyOn(GeocoderService.prototype, 'getAddressSuggests').mockImplementation(answer as never);
  const address = { coords, street: null, thoroughfare: 'Липовая', localities: ['Тихоречье'] };
  const store = storeWith({ ...places(), maps: { mapDistrict, mapCity: 'C1', address } });
  // The map knows no more of the place where the marker goes.
  const moveMarker = (point: MapPoint) => store.dispatch(changeAddress({ ...address, coords: point }));
  const hears = { saveForm: jest.fn(), onClose: jest.fn(), onSuggestAddressPress: jest.fn(moveMarker) };
  const navigate = jest.fn();
  const drawn = render(
    <Provider store={store}>
      <MapControlBottomButton navigation={{ navigate } as never} {...hears} />
    </Provider>,
  );
  const openForm = () => {
    fireEvent.press(screen.getByText('ДАЛЕЕ'));
    jest.mocked(alert).mock.lastCall?.[2]?.[0]?.onPress?.();
    return navigate.mock.lastCall?.[1] as {
      address: MapStreetForm;
      saveForm: (form: MapAddressForm) => void;
    };
  };
  return { ...hears, ask, store, drawn, openForm };
}

const house = (pos: string, precision = 'exact') => ({
  Point: { pos },
  metaDataProperty: { GeocoderMetaData: { kind: 'house', precision } },
});

test.each([
  ['the geocoder knows none', async () => [], true, true],
  ['it knows another one', async () => [house('40.3 55.5', 'number')], true, true],
  ['it stands under the marker', async () => [house('40.22 55.41')], true, true],
  ['it stands elsewhere', async () => [house('40.3 55.5')], false, false],
  ['the geocoder fails', () => Promise.reject(new Error('500')), false, false],
])('a house typed by hand: %s', async (_case, answer, isSaved, isClosed) => {
  const { ask, saveForm, onClose, onSuggestAddressPress, openForm } = show(answer);
  await act(async () => openForm().saveForm(form));
  expect(ask).toHaveBeenCalledWith('Липовая, 5к2');
  expect([saveForm.mock.calls.length, onClose.mock.calls.length]).toEqual([
    Number(isSaved),
    Number(isClosed),
  ]);
  if (isSaved) {
    const [saved] = saveForm.mock.lastCall;
    expect(saved.toObject()).toMatchObject({ coords, house: '5', districtId: 'D1', terminalId: 'T1' });
    return;
  }
  // What he has said is kept for the next press.
  expect(openForm()).toMatchObject({ address: { apartment: '12', orderDeliveryType: 1 }, typedHouse: '5' });
  const failures = flashMessages.current().map(({ message }) => message);
  if (onSuggestAddressPress.mock.calls.length > 0) {
    expect(onSuggestAddressPress).toHaveBeenCalledWith([55.5, 40.3]);
    expect(failures).toEqual([]);
  } else expect(failures).toEqual(['Произошла ошибка при сохранении адреса']);
});

test.each<[string, (shown: ReturnType<typeof show>) => void]>([
  ['has closed the map', ({ drawn }) => drawn.unmount()],
  ['has moved the marker', ({ store }) => store.dispatch(resetMapAddress([50, 30]))],
])('an answer about the house comes to nothing when the guest %s', async (_case, goOn) => {
  let answer = (_places: object[]) => {};
  const shown = show(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  await act(async () => shown.openForm().saveForm(form));
  await act(async () => goOn(shown));
  await act(async () => answer([]));
  expect(shown.saveForm).not.toHaveBeenCalled();
  expect(shown.onClose).not.toHaveBeenCalled();
});

test('a district that is no longer served is told, and the map closes', async () => {
  const { saveForm, onClose, openForm } = show(async () => [], 'GONE');
  await act(async () => openForm().saveForm(form));
  expect(saveForm).not.toHaveBeenCalled();
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(flashMessages.current()).toHaveLength(1);
});
