import { alert } from '../platform/alert';
import { canOpenLink, openLink } from '../platform/links';
import { lookUpStoreVersion } from '../platform/storeVersion';
import { dictionary } from '../theme/dictionary/dictionary';
import { Theme } from '../theme/Theme';
import { AppConfigService } from './AppConfigService';
import type { AppStateTaskManager, Task } from './AppStateTaskManager';
import { CacheService } from './CacheService';
import { globals } from './globals';
import { Injector } from './Injector';
import { LONGEST_WAIT } from './server/answerInTime';
import { ConfigurationProvider } from './server/ConfigurationProvider';
import { fakeServer } from './server/fakeServer';
import type { ServerResult } from './server/types';

jest.mock('../platform/links', () => ({ canOpenLink: jest.fn(), openLink: jest.fn() }));
jest.mock('../platform/storeVersion', () => ({ lookUpStoreVersion: jest.fn() }));
jest.mock('./logging');
jest.mock('./imageCache');

const service = AppConfigService.getInstance();
const { applicationId } = ConfigurationProvider.getInstance().serverConfig;

const apply = (answer: unknown, status = 200) =>
  service.updateConfigFromServer({ status, data: { answer } } as ServerResult);

/** The texts of the last dialog, and its buttons by their texts. */
const dialog = () => {
  const [title, message, buttons = []] = jest.mocked(alert).mock.lastCall ?? [];
  return { title, message, press: (text: string) => buttons.find((b) => b.text === text)?.onPress?.() };
};

beforeEach(async () => {
  jest.clearAllMocks();
  globals.api = {};
  await CacheService.getInstance().removeRestaurant();
  jest.mocked(lookUpStoreVersion).mockResolvedValue({ isNeeded: false, storeUrl: '' });
  await apply({ config: {} });
  service.setDefaultImageSizes();
});

describe('the answer', () => {
  test.each([
    ['of this application', { [applicationId]: { config: { hideEmail: true } }, config: {} }],
    ['of the whole client', { config: { hideEmail: true } }],
  ])('%s replaces every setting', async (_, answer) => {
    await apply(answer);
    expect(service.hideEmail).toBe(true);
    await apply({ config: {} });
    expect(service.hideEmail).toBe(false);
  });

  test('changes nothing where it is missing, refused or without settings', async () => {
    await apply({ config: { hideEmail: true }, versionActual: '60300' });
    await apply(undefined);
    await apply({ config: {} }, 204);
    expect(alert).not.toHaveBeenCalled();
    await apply({});
    expect(dialog().title).toBe('Не удалось получить ответ от сервера');
    expect(service).toMatchObject({ hideEmail: true, versionActual: 60300 });
  });

  test.each([
    ['fails', () => new Response('', { status: 500 })],
    ['refuses', () => Response.json({ error: { code: 7, message: '' } })],
    ['keeps silent', () => new Promise(() => {})],
  ])('is asked for once more when the server %s', async (_, failure) => {
    jest.useFakeTimers();
    const answers = [failure(), Response.json({ answer: { config: { hideEmail: true } } })];
    fakeServer({ '/api/json/appconfig': () => answers.shift() });
    service.updateConfigFromServer();
    await jest.advanceTimersByTimeAsync(LONGEST_WAIT);
    jest.useRealTimers();
    expect(service.hideEmail).toBe(true);
  });

  test.each([
    ['keeps silent', new Promise(() => {})],
    ['fails', new Response('', { status: 500 })],
  ])('counts when it comes late, though the server %s when it is asked once more', async (_, second) => {
    jest.useFakeTimers();
    const late = new Promise((resolve) => {
      const answer = Response.json({ answer: { config: { hideEmail: true } } });
      setTimeout(() => resolve(answer), LONGEST_WAIT + 5000);
    });
    const answers = [late, second];
    fakeServer({ '/api/json/appconfig': () => answers.shift() });
    service.updateConfigFromServer();
    await jest.advanceTimersByTimeAsync(LONGEST_WAIT + 5000);
    jest.useRealTimers();
    expect(service.hideEmail).toBe(true);
  });

  test('leaves languages and its number as they are when it lacks them', async () => {
    await apply({ config: { usedLanguage: { R1: 'UA' }, appVersion: 20 } });
    await apply({ config: { appVersion: 0 } });
    expect(service.appVersion).toBe(20);

    service.switchLanguage('R1');
    expect(Theme.activeLanguage).toBe('UA');
    service.switchLanguage('constructor');
    expect(Theme.activeLanguage).toBe('RU');
  });

  test("speaks the last restaurant's language until one is selected", async () => {
    await CacheService.getInstance().cacheRestaurant('Київ', 'R1');
    const config = { usedLanguage: { R1: 'UA' }, serviceFeeName: 'Упаковка' };
    await apply({ config });
    const { callback } = dictionary.UA;
    expect(service).toMatchObject({
      customCallback: { positive: callback.needed, negative: callback.notNeeded },
      serviceFeeName: 'Упаковка',
    });

    globals.api = { restaurant: 'R2' };
    service.switchLanguage('R2');
    await apply({ config });
    expect(Theme.activeLanguage).toBe('RU');
    expect(service.customCallback.positive).toBe(dictionary.RU.callback.needed);
  });

  test('may be late, and still tells what the selected restaurant speaks and is paid in', async () => {
    globals.api = { restaurant: 'R1' };
    service.switchLanguage('R1');
    for (const language of ['UA', 'RU'] as const) {
      await apply({ config: { usedLanguage: { R1: language } } });
      expect([Theme.activeLanguage, globals.currency]).toEqual([language, dictionary[language].currency]);
    }
  });

  test('hands on stories and the rows of product cards', async () => {
    service.validateStories = jest.fn();
    const sizes = jest.fn(() => service.productDescriptionRowsFixedCount);
    service.setUpdateFixProductItemSizeCallback(sizes);
    await apply({ config: { stories: { version: 1 }, productDescriptionRowsFixedCount: 2 } });
    expect(service.validateStories).toHaveBeenCalledWith({ version: 1 });
    expect(sizes.mock.calls).toEqual([[undefined, 2]]);
    expect(sizes).toHaveReturnedWith(2);
  });
});

test.each([
  [
    'what is empty has the default',
    { hideEmail: 0, useMenuFirst: 0, constructorModifierNameRows: 0 },
    { hideEmail: false, useMenuFirst: false, constructorModifierNameRows: 2 },
  ],
  ['a ground that is no colour is none', { backgroundColor: 'fff3e0' }, { backgroundColor: undefined }],
  [
    'what only absence replaces stays',
    { hideLastOrderStatusChangeAlert: 0, stickerSize: 0, averageTimeDelayWarning: '' },
    { hideLastOrderStatusChangeAlert: 0, stickerSize: 0, averageTimeDelayWarning: '' },
  ],
  [
    'what no server may change stays',
    { singlePageMenu: true, hideMacrosPerWeight: false },
    { singlePageMenu: false, hideMacrosPerWeight: true },
  ],
  [
    'own tags follow the built-in ones',
    { serviceTags: ['own'] },
    { serviceTags: ['hide_from_mobile_app', 'min_version', 'own'] },
  ],
  [
    'a text is no list of tags',
    { serviceTags: 'own' },
    { serviceTags: ['hide_from_mobile_app', 'min_version'] },
  ],
  [
    'a card without a text is none',
    { authDescription: { text: '', theme: 'dark' } },
    { authDescription: undefined },
  ],
  [
    'a card is light unless told',
    { authDescription: { text: 'Hi' } },
    { authDescription: { text: 'Hi', theme: 'light' } },
  ],
  [
    'a banner needs its height',
    { addressSelectBanner: { type: 'image', data: { url: 'u', width: 300 } } },
    { addressSelectBanner: undefined },
  ],
  ["the city's name loses one word", { customCityName: 'Ваш город' }, { customCityName: ' город' }],
  [
    'a text where a record belongs is none',
    { blockOldApp: '', orderCommentMessage: 'call us', deliveryTimeWarning: {} },
    { blockOldApp: undefined, orderCommentMessage: undefined, deliveryTimeWarning: false },
  ],
])('%s', (_, sent, settings) => {
  service.updateConfig(sent);
  expect(service).toMatchObject(settings);
});

test('single settings of the chat replace their defaults one by one', () => {
  service.updateConfig({ webimConfig: { tabPosition: 2 } });
  expect(service.webimConfig).toMatchObject({ tabPosition: 2, minVersion: 1, tabText: 'Чат' });
});

describe('an update', () => {
  const onCancel = jest.fn();
  const onResume = jest.fn();
  const check = () => service.shouldAppUpdate(onCancel, onResume);

  test.each([
    ['demanded', { versionMinimal: '60206.02', versionActual: 60300 }, 'Требуется обновление'],
    ['offered', { versionActual: 60300 }, 'Внимание'],
    [
      'not called for by the same version',
      { versionMinimal: 60206.01, versionActual: '60206.01' },
      undefined,
    ],
  ])('is %s', async (_, versions, title) => {
    await apply({ config: {}, ...versions });
    expect(await check()).toBe(title !== undefined);
    expect(dialog().title).toBe(title);
    expect(lookUpStoreVersion).not.toHaveBeenCalled();
  });

  test('is looked for in the store only when the configuration asks', async () => {
    jest.mocked(lookUpStoreVersion).mockResolvedValue({ isNeeded: true, storeUrl: '' });
    expect(await check()).toBe(false);
    service.updateConfig({ checkStoreVersion: true });
    expect(await check()).toBe(true);
    jest.mocked(lookUpStoreVersion).mockRejectedValue(new Error('no answer'));
    expect(await check()).toBe(false);
  });

  test('opens the first store page that can be opened, and the start runs again on return', async () => {
    const tasks = { addResumeTask: jest.fn() };
    jest.spyOn(Injector, 'get').mockReturnValue(tasks as unknown as AppStateTaskManager);
    jest.mocked(lookUpStoreVersion).mockResolvedValue({ isNeeded: true, storeUrl: 'itms-apps://store/1' });
    jest.mocked(canOpenLink).mockImplementation(async (link) => link.startsWith('https://store'));
    await apply({ config: {}, versionActual: 60300, appStoreLink: 'broken' });
    await check();
    await dialog().press('Обновить');
    expect(openLink).toHaveBeenCalledWith('https://store/1');
    tasks.addResumeTask.mock.lastCall[0].exec();
    expect(onResume).toHaveBeenCalledTimes(1);

    dialog().press('Отмена');
    expect(onCancel).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['can not be opened', false],
    ['fails to open', true],
  ])('whose store page %s leads back to the offer, once', async (_, canOpen) => {
    const tasks = new Map<string, Task>();
    const manager = {
      addResumeTask: (task: Task) => tasks.set(task.key, task),
      removeResumeTask: (key: string) => tasks.delete(key),
    };
    jest.spyOn(Injector, 'get').mockReturnValue(manager as unknown as AppStateTaskManager);
    jest.mocked(canOpenLink).mockResolvedValue(canOpen);
    jest.mocked(openLink).mockRejectedValue(new Error('blocked'));
    await apply({ config: {}, appStoreLink: 'https://store/1' });
    await service.updateRedirect(onResume);
    expect(dialog().message).toBe('Не удается открыть ссылку на приложение');
    dialog().press(Theme.dictionary.basic.ok);
    expect(onResume).toHaveBeenCalledTimes(1);
    expect(tasks.size).toBe(0);
  });
});

describe('the maps key', () => {
  const valid = (...keys: string[]) =>
    jest.spyOn(service, 'checkIsMapsApiKeyValid').mockImplementation(async (key) => keys.includes(key));

  test('is replaced by the first spare one that works, until the next answer', async () => {
    const checked = valid('spare', 'late');
    service.updateConfig({ mapsApiKey: 'key', spareMapsApiKeys: ['key', 'bad', 'spare', 'late'] });
    expect(await service.getValidMapsApiKey()).toBe('spare');
    expect(checked.mock.calls.flat()).toEqual(['key', 'bad', 'spare']);
    expect(service.mapsApiKey).toBe('spare');
  });

  test('is missing where none works', async () => {
    valid();
    expect(await service.getValidMapsApiKey()).toBeUndefined();
    service.updateConfig({ mapsApiKey: 'key' });
    expect(await service.getValidMapsApiKey()).toBeNull();
  });
});

describe('picture sizes', () => {
  test("come from the restaurant's server, kind by kind", () => {
    service.setImageSizes({
      Group: { Width: 200, Height: 100 },
      ProductNormal: null,
      EventSmall: { Width: 280, Height: 100, RAspectRatio: 0.66666 },
      EventBannerMobile: {},
    });
    expect(service.imageSizes).toEqual({
      categoryImage: { width: 200, height: 100, ratio: 0.5 },
      productImage: { width: 450, height: 348, ratio: 0.773 },
      actionImage: { width: 280, height: 100, ratio: 0.667 },
      mobileBanner: { width: 0, height: 0, ratio: 0.8 },
      offerImage: { width: 600, height: 400, ratio: 0.667 },
    });
    expect(service.getImageHeightByType('productImage', 300)).toBe(232);
    expect(service.isSmallActionImage()).toBe(true);
  });

  test('of the configuration are laid over them, and can be used at once', () => {
    service.updateConfig({ imageSizes: { productImage: { width: 100, height: 50 } } });
    expect(service.getImageHeightByType('productImage', 300)).toBe(150);
    expect(service.imageSizes.categoryImage).toEqual({ width: 168, height: 150 });
  });
});

test('the own delivery page shows the rows that it has', () => {
  service.updateConfig({
    customDeliveryScreen: { terms: ['Условия', ['Бесплатно', 'от 500'], ['Часы', '10-22']] },
  });
  const { deliveryCondition, payment, workingTime } = service.getCustomDeliveryScreenInfo();
  expect(deliveryCondition).toMatchObject({
    title: 'Условия',
    data: [{ title: 'Бесплатно', description: 'от 500' }, { title: 'Часы' }],
  });
  expect(payment.data).toEqual([]);
  expect(workingTime).toBeUndefined();
});
