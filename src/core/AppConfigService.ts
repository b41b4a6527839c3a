import { AppIdentity, ClientSettings } from '../../client/settings';
import { alert } from '../platform/alert';
import { openLink } from '../platform/links';
import { AppStateTaskManager, Task } from './AppStateTaskManager';
import { type ConfigFields, configFields } from './appConfig/configFields';
import { customDeliveryScreenInfo } from './appConfig/deliveryScreen';
import { defaultImageSizes, type ImageSizes, mergeImageSizes, readImageSizes } from './appConfig/imageSizes';
import { checkMapsApiKeyValid } from './appConfig/mapsKey';
import { setting } from './appConfig/setting';
import { findStoreLink, isStoreVersionNewer } from './appConfig/storePage';
import { updateNeed } from './appConfig/updateNeed';
import { ConfigWords } from './appConfig/words';
import { CacheService } from './CacheService';
import { globals } from './globals';
import { Injector } from './Injector';
import { preloadImages } from './imageCache';
import { setLanguage, words } from './language';
import { logError, onError, serverLog } from './logging';
import { isRecord, messageOf, ownField, type UnknownRecord } from './outsideData';
import type { ImageType } from './pictures';
import { answerInTime, LONGEST_WAIT } from './server/answerInTime';
import { ConfigurationProvider } from './server/ConfigurationProvider';
import { RequestError } from './server/http';
import { get } from './server/request';
import type { ServerResult } from './server/types';
import { getCurrentVersion } from './version';

/** Promotions with narrower pictures, in pixels, have a layout of their own. */
const MIN_ACTION_IMAGE_WIDTH = 290;

/** The task that waits for the guest's return from the store. */
const START_AGAIN = 'fullInitApp';

/** Asks once more when the answer fails or is long in coming. The first good one counts, however late it is. */
function firstAnswer<T>(ask: () => Promise<T>): Promise<T> {
  const first = ask();
  const second = answerInTime(first).catch(ask);
  return Promise.race([first.catch(() => second), second.catch(() => first)]);
}

/** Gives the service the fields of the configuration, which `updateConfig` fills. */
const ConfigRecord = class extends ConfigWords {} as new () => ConfigWords & ConfigFields;

/**
 * What the restaurant's server says about this application: its settings, and whether it may run in this version.
 * Settings are read where they are used, since each answer replaces them all.
 */
export class AppConfigService extends ConfigRecord {
  static instance: AppConfigService | undefined;

  /** Number of the configuration itself, for support staff. */
  appVersion = AppIdentity.appVersion;
  /** Versions below this one may not run. */
  versionMinimal: number | undefined;
  /** The newest version. */
  versionActual: number | undefined;
  appStoreLink: string | undefined;
  googlePlayLink: string | undefined;
  /** When the last answer came, in ms. */
  lastUpdate: number | undefined;
  imageSizes: ImageSizes = defaultImageSizes;

  updateFixedProductItemSizes: ((titleRows?: number, descriptionRows?: number) => void) | undefined;
  /** Takes the stories that come with the configuration. */
  validateStories: ((stories: unknown) => void) | undefined;

  static getInstance(): AppConfigService {
    AppConfigService.instance ??= new AppConfigService();
    return AppConfigService.instance;
  }

  private constructor() {
    super();
    this.updateConfig({ ...AppIdentity });
    this.switchToItsLanguage();
  }

  // The configuration's answer

  getSettingsPromise(): Promise<ServerResult> {
    const { applicationId } = ConfigurationProvider.getInstance().serverConfig;
    // A late answer still counts, but several that hang would leave a browser no connection for the cart.
    return get('/api/json/appconfig', { id: applicationId }, 2 * LONGEST_WAIT);
  }

  /** Fetches and applies the configuration. Never fails: without a good answer the settings stay as they are. */
  async updateConfigFromServer(response?: ServerResult): Promise<void> {
    try {
      // Asked once more: without it a whole run lacks the links, stories and switches of the restaurant.
      const ask = async () => {
        const answer = await this.getSettingsPromise();
        if (!isRecord(answer.data.answer)) throw new Error('no configuration in the answer');
        return answer;
      };
      const { status, data } = response ?? (await firstAnswer(ask));
      if (status !== 200) throw new Error(`response is not 200, ${status}`);
      if (!isRecord(data.answer)) return;
      this.applyAnswer(data.answer);
      await this.switchToItsLanguage();
    } catch (error) {
      const refused = error instanceof RequestError && error.status;
      const message = refused ? `response is not 200, ${refused}` : messageOf(error);
      logError('error on updateConfigFromServer method', message);
    }
  }

  private applyAnswer(answer: UnknownRecord): void {
    this.lastUpdate = Date.now();
    const { applicationId } = ConfigurationProvider.getInstance().serverConfig;
    const config = ownField(ownField(answer, applicationId), 'config') ?? answer.config;
    if (!isRecord(config)) {
      logError('error on updateConfigFromServer method', 'Config not found');
      alert(words().warnings.networkRequestError);
      return;
    }
    this.updateConfig(config);
    this.versionMinimal = setting.number(answer.versionMinimal);
    this.versionActual = setting.number(answer.versionActual);
    this.appStoreLink = setting.text(answer.appStoreLink);
    this.googlePlayLink = setting.text(answer.googlePlayLink);
  }

  updateConfig(sent: UnknownRecord): void {
    this.sent = sent;
    this.imageSizes = mergeImageSizes(this.imageSizes, sent.imageSizes);
    const fields = configFields(sent);
    Object.assign(this, fields, {
      usedLanguage: fields.usedLanguage ?? this.usedLanguage ?? null,
      appVersion: setting.number(sent.appVersion) || this.appVersion,
    });
    if (this.productTitleRowsFixedCount || this.productDescriptionRowsFixedCount) {
      this.updateFixedProductItemSizes?.(
        this.productTitleRowsFixedCount,
        this.productDescriptionRowsFixedCount,
      );
    }
    if (this.addressSelectBanner) preloadImages([this.addressSelectBanner.data.url]);
    if (sent.stories) this.validateStories?.(sent.stories);
  }

  /** The product list learns how many rows its cards leave for titles and descriptions. */
  setUpdateFixProductItemSizeCallback(callback: AppConfigService['updateFixedProductItemSizes']): void {
    this.updateFixedProductItemSizes = callback;
  }

  // Updates of the application

  /**
   * Whether the start must stop because an update is offered or demanded.
   * @param onCancel the guest goes on with this version
   * @param onResume the guest comes back from the store
   */
  async shouldAppUpdate(onCancel: () => void, onResume: () => void): Promise<boolean | undefined> {
    try {
      const need = updateNeed(getCurrentVersion(), this.versionMinimal, this.versionActual);
      if (need === 'forced') {
        this.showInvalidAppVersionDialog();
        return true;
      }
      if (need === 'optional' || (this.checkStoreVersion && (await isStoreVersionNewer()))) {
        this.showUpdateAlert(onCancel, onResume);
        return true;
      }
      return false;
    } catch (error) {
      logError('shouldAppUpdate error', messageOf(error));
    }
  }

  showInvalidAppVersionDialog(): void {
    const { required, newVersionAvailable, update } = words().updating;
    alert(required, newVersionAvailable, [{ text: update, onPress: () => this.updateRedirect() }]);
  }

  showUpdateAlert(onCancel: () => void = () => undefined, onResume?: () => void): void {
    const { basic, updating } = words();
    alert(basic.alert, updating.alert, [
      { text: updating.update, onPress: () => this.updateRedirect(onResume) },
      { text: basic.cancel, onPress: onCancel, style: 'cancel' },
    ]);
  }

  /** Opens the application's page in the store. Where there is none to open, the guest gets back to the offer. */
  async updateRedirect(onResume?: () => void): Promise<void> {
    const tasks = Injector.get(AppStateTaskManager);
    try {
      const link = await findStoreLink(this.appStoreLink, this.googlePlayLink, 'Linking.canOpenURL ');
      if (link) {
        if (onResume) tasks.addResumeTask(new Task(START_AGAIN, onResume));
        await openLink(link);
        return;
      }
    } catch (error) {
      // The guest hasn't left, and a later return must not start the application anew under an order.
      tasks.removeResumeTask(START_AGAIN);
      logError('updateRedirect error', messageOf(error));
    }
    const { basic, updating } = words();
    alert(basic.error, updating.cantOpenLink, [{ text: basic.ok, onPress: onResume }]);
  }

  async getStoreLink(): Promise<string | undefined> {
    try {
      return await findStoreLink(this.appStoreLink, this.googlePlayLink, 'update link support failed: ');
    } catch (error) {
      logError('getStoreLink error', messageOf(error));
    }
  }

  // Maps

  isUseMaps(): boolean {
    return Boolean(this.mapsApiKey);
  }

  checkIsMapsApiKeyValid(key: string): Promise<boolean> {
    return checkMapsApiKeyValid(key);
  }

  /** The maps key that works. A spare one holds until the next answer of the server. */
  async getValidMapsApiKey(): Promise<string | null | undefined> {
    const { mapsApiKey, spareMapsApiKeys } = this;
    if (!mapsApiKey) return undefined;
    if (await this.checkIsMapsApiKeyValid(mapsApiKey)) return mapsApiKey;
    onError('', 'MapsApiKey not valid');
    if (!spareMapsApiKeys) {
      onError('MapsApiKey ERROR', 'spareMapsApiKeys отсутствуют!');
      return null;
    }
    for (const key of spareMapsApiKeys) {
      if (key !== mapsApiKey && (await this.checkIsMapsApiKeyValid(key))) {
        serverLog('valid SpareMapsApiKey found');
        this.mapsApiKey = key;
        return key;
      }
    }
    return null;
  }

  // Pictures

  setDefaultImageSizes(): void {
    this.imageSizes = defaultImageSizes;
  }

  /** @param answer the server's sizes for the pictures of the selected restaurant */
  setImageSizes(answer?: unknown): void {
    this.imageSizes = readImageSizes(answer, this.imageSizes, Boolean(this.useSmallImageForProduct));
  }

  /** How high a picture of this kind is when it is that wide. */
  getImageHeightByType(kind: ImageType, width: number): number | undefined {
    const height = Math.round(width * (this.imageSizes[kind]?.ratio ?? Number.NaN));
    if (!Number.isNaN(height)) return height;
    console.error('Image ratio is undefined');
  }

  isSmallActionImage(): boolean {
    const { width } = this.imageSizes.actionImage ?? defaultImageSizes.actionImage;
    return width < MIN_ACTION_IMAGE_WIDTH;
  }

  // The selected restaurant

  switchLanguage(restaurantId: string): void {
    setLanguage(this.usedLanguage?.[restaurantId] || ClientSettings.settings.country);
  }

  /** A configuration that is late finds a restaurant selected. Until then the start speaks as the one of the last run did. */
  private async switchToItsLanguage(): Promise<void> {
    const restaurant = globals.api.restaurant ?? (await new CacheService().loadRestaurant())?.id;
    if (restaurant) this.switchLanguage(restaurant);
  }

  getClientDomain(): string {
    return ConfigurationProvider.getInstance().serverConfig.domain;
  }

  getCustomDeliveryScreenInfo() {
    return customDeliveryScreenInfo(this.customDeliveryScreen);
  }

  /** A script that gives the restaurant's web pages the application's margins, in points. */
  injectWebViewAppColor(padding: number): string {
    const margins = `document.body.style.setProperty('padding', '${padding}px', 'important');`;
    return [margins, this.privacyInjectScript].filter(Boolean).join('\n');
  }
}
