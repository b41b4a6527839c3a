import { globals } from '../core/globals';
import { Injector } from '../core/Injector';
import { dictionary } from '../theme/dictionary/dictionary';
import { Theme } from '../theme/Theme';
import { ViewSettingsService, ZelvosettingsService } from './viewSettings';

test('settings are found under the abstract service, which has no instances of its own', () => {
  const service = new ZelvosettingsService();
  Injector.getInstance().inject(ViewSettingsService, service);
  expect(Injector.get(ViewSettingsService)).toBe(service);
  expect(() => Reflect.construct(ViewSettingsService, [])).toThrow(
    new TypeError('Cannot construct View Settings Service directly'),
  );
});

test('an answer replaces every setting', async () => {
  const service = new ZelvosettingsService();
  await service.setSettings({
    PromocodeHidden: true,
    HeaderEnableSearch: true,
    CartExtraPriceStrikethrough: true,
    AverageTimeDisplayWarningThreshold: 15,
    Theme: 'dark',
    SnowSpeed: 5,
  });
  expect(service).toMatchObject({
    promocodeHidden: true,
    showMenuSearch: true,
    CartExtraPriceStrikethrough: true,
    averageTimeDisplayWarningThreshold: 15,
    feedbackShowDepartments: false,
    theme: undefined,
    sent: { SnowSpeed: 5 },
  });

  await service.setSettings({ AverageTimeDisplayWarningThreshold: null });
  expect(service.promocodeHidden).toBeUndefined();
  expect(service).toMatchObject({ showMenuSearch: false, averageTimeDisplayWarningThreshold: 0 });
});

test('guests are asked for the kind of an address where there is one to choose', async () => {
  const service = new ZelvosettingsService();
  await service.setSettings({ OrderDeliveryTypeEnable: true });
  expect(service.orderDeliveryTypeEnable).toBe(false);
  await service.setSettings({ OrderDeliveryTypeEnable: true, OrderDeliveryTypeShowOrg: 1 });
  expect(service.orderDeliveryTypeEnable).toBe(true);
});

test('the currency changes with an answer, not with the language alone', async () => {
  const service = new ZelvosettingsService();
  expect(globals.currency.main.sign).toBe('₽');
  await service.setSettings({ Currency: 'tenge' });
  expect(globals.currency).toMatchObject({ main: { sign: '₸' }, points: { sign: 'Б' } });

  Theme.setActiveLanguage('UA');
  expect(globals.currency.main.sign).toBe('₸');
  await service.setSettings({ Currency: 'Tenge' });
  expect(globals.currency).toBe(dictionary.UA.currency);
});
