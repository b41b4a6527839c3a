import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { Injector } from '../../core/Injector';
import { ViewSettingsService, ZelvosettingsService } from '../viewSettings';
import { AverageDeliveryTimeV2, ScreensForAverageDelivery } from './AverageDeliveryTime';

const { inMainScreen, inOrderComplete } = ScreensForAverageDelivery;
const excuse = 'Извините, но в данный момент мы задерживаемся';

test.each([
  ['delivery', 0, 1500, 0, true, inMainScreen, 'Время доставки ~ 25 минут'],
  ['pick-up', 1, 1500, 0, true, inMainScreen, 'Время приготовления ~ 25 минут'],
  ['a finished order', 0, 1500, 0, true, inOrderComplete, 'Время приготовления ~ 25 минут'],
  ['a late kitchen', 0, 1500, 600, true, inMainScreen, 'Время доставки ≈ 35 минут'],
  ['a late kitchen that keeps silent', 0, 1500, 600, false, inMainScreen, 'Время доставки ~ 35 минут'],
  ['less than a minute', 0, 30, 0, true, inMainScreen, ''],
])('%s', async (_, OrderType, AverageTimeSec, DelayTimeSec, isTold, place, expected) => {
  const settings = new ZelvosettingsService();
  await settings.setSettings({ AverageTimeWarningWhenThereIsDelay: isTold });
  Injector.getInstance().inject(ViewSettingsService, settings);
  render(
    <Provider store={storeWith({ clientState: { OrderType, AverageTimeSec, DelayTimeSec } })}>
      <AverageDeliveryTimeV2 screen={place} />
    </Provider>,
  );
  if (expected) expect(screen.getByText(expected)).toBeTruthy();
  else expect(screen.toJSON()).toBeNull();
  expect(screen.queryAllByText(excuse)).toHaveLength(expected.includes('≈') ? 1 : 0);
});
