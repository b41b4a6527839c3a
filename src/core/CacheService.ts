import { loadEntry, loadGroup, MissingEntry, removeEntry, removeGroup, saveEntry } from './deviceStore';
import { asRecord, asText } from './outsideData';
import type { ServerConfig } from './server/ConfigurationProvider';

/** In ms. Debug mode, a debug server profile and an order without an answer lapse by themselves. */
const ONE_DAY = 86_400_000;

/** The names of records on the phone. Renaming one loses what guests have saved. */
const CacheKey = {
  restaurant: 'restaurant',
  userSession: 'userSession',
  isDebugMode: 'isDebugMode',
  debugServerConfig: 'debugServerConfig',
  isSignedIn: 'isSignedIn',
  isLeaving: 'isLeaving',
  qrAuthCode: 'qrAuthCode',
  favorites: 'favorites',
  accountFavorites: 'accountFavorites',
  address: 'address',
  mapStreets: 'mapStreets',
  selectedDeliveryAddress: 'selectedDeliveryAddress',
  appRateAction: 'appRateAction',
  viewedNotificationsDate: 'viewedNotificationsDate',
  viewedStories: 'viewedStories',
  orderAnalyticsData: 'orderAnalyticsData',
  sentOrder: 'sentOrder',
  writtenWishes: 'writtenWishes',
  leftForms: 'leftForms',
} as const;
type CacheKey = (typeof CacheKey)[keyof typeof CacheKey];

/** What the guest answered when asked to rate the application. */
export const appRateActions = { RATE_APP: 0, REMEMBER_ME_LATER: 1, NO_THANKS: 2 } as const;

/** What the cache needs of an address to keep it. */
export interface CacheableAddress {
  getAppId(): string;
  toObject(): object;
}

type Saved = true | undefined;

/**
 * Everything that outlives a run. All objects of this class work on the same records. No operation but
 * `getCachedMapsStreets` rejects: a failure goes to the developer console and the answer is empty.
 * Records that belong to a feature come back as they were stored; the feature reads them.
 */
export class CacheService {
  private static instance: CacheService | undefined;

  static getInstance(): CacheService {
    CacheService.instance ??= new CacheService();
    return CacheService.instance;
  }

  // The restaurant and the session

  cacheRestaurant(name: string, id: string): Promise<Saved> {
    return this._save(CacheKey.restaurant, { id, name });
  }

  async loadRestaurant(): Promise<{ id: string; name: string } | null> {
    const restaurant = asRecord(await this._load(CacheKey.restaurant));
    const id = asText(restaurant.id);
    return id ? { id, name: asText(restaurant.name) ?? '' } : null;
  }

  removeRestaurant(): Promise<Saved> {
    return this._remove(CacheKey.restaurant);
  }

  /** @param server the one that gave the session, unless it is the build's own */
  cacheSession(session: string, server?: string): Promise<Saved> {
    return this._save(CacheKey.userSession, session, server);
  }

  async getSession(server?: string): Promise<string | undefined> {
    return asText(await this._load(CacheKey.userSession, server));
  }

  clearSession(server?: string): Promise<Saved> {
    return this._remove(CacheKey.userSession, server);
  }

  /** Whether the guest was signed in when the server last told about him: his id, where it has one. */
  cacheIsSignedIn(isSignedIn: boolean | string): Promise<Saved> {
    return isSignedIn ? this._save(CacheKey.isSignedIn, isSignedIn) : this._remove(CacheKey.isSignedIn);
  }

  /** Undefined when it can't be read. */
  async getIsSignedIn(): Promise<boolean | string | undefined> {
    const isSignedIn = await this._load(CacheKey.isSignedIn);
    return isSignedIn === undefined ? undefined : (asText(isSignedIn) ?? isSignedIn === true);
  }

  /**
   * The guest, by his id where he has one, has asked to be signed out. It is noted until the server holds nothing of him
   * for the next order.
   */
  cacheIsLeaving(isLeaving: boolean | string): Promise<Saved> {
    return isLeaving ? this._save(CacheKey.isLeaving, isLeaving) : this._remove(CacheKey.isLeaving);
  }

  async getIsLeaving(): Promise<boolean | string> {
    const isLeaving = await this._load(CacheKey.isLeaving);
    return asText(isLeaving) ?? isLeaving === true;
  }

  // Debug mode

  cacheIsDebugMode(isOn: boolean): Promise<Saved> {
    return isOn
      ? this._save(CacheKey.isDebugMode, true, undefined, ONE_DAY)
      : this._remove(CacheKey.isDebugMode);
  }

  async getIsDebugMode(): Promise<boolean> {
    return (await this._load(CacheKey.isDebugMode)) === true;
  }

  cacheDebugServerConfig(profile?: ServerConfig): Promise<Saved> {
    return profile
      ? this._save(CacheKey.debugServerConfig, profile, undefined, ONE_DAY)
      : this._remove(CacheKey.debugServerConfig);
  }

  async getDebugServerConfig(): Promise<ServerConfig | undefined> {
    const profile = asRecord(await this._load(CacheKey.debugServerConfig));
    const protocol = asText(profile.protocol);
    const domain = asText(profile.domain);
    const ssid = asText(profile.ssid);
    const applicationId = asText(profile.applicationId);
    return protocol && domain && ssid && applicationId
      ? { protocol, domain, ssid, applicationId }
      : undefined;
  }

  // Favourites

  /** The name's spelling is the one that callers use. */
  addProductToFavorits(productId: string): Promise<Saved> {
    return this._save(CacheKey.favorites, productId, productId);
  }

  async getFavoriteProducts(): Promise<string[] | undefined> {
    const ids = await this._getAllByKey(CacheKey.favorites);
    return ids?.filter((id) => typeof id === 'string');
  }

  removeProductFromFavorites(productId: string): Promise<Saved> {
    return this._remove(CacheKey.favorites, productId);
  }

  resetFavorites(): Promise<Saved> {
    return this._removeGroup(CacheKey.favorites);
  }

  /** Those of them that are on a guest's account too. */
  cacheAccountFavorites(userId: string, ids: readonly string[]): Promise<Saved> {
    return this._save(CacheKey.accountFavorites, { userId, ids });
  }

  getAccountFavorites(): Promise<unknown> {
    return this._load(CacheKey.accountFavorites);
  }

  removeAccountFavorites(): Promise<Saved> {
    return this._remove(CacheKey.accountFavorites);
  }

  // Addresses

  /** @param removeStreet also drops the street record of an earlier version that the address was made from */
  async addAddress(address: CacheableAddress, removeStreet = false): Promise<Saved> {
    const id = address.getAppId();
    if (removeStreet) await this._remove(CacheKey.mapStreets, id);
    return this._save(CacheKey.address, address.toObject(), id);
  }

  updateAddress(address: CacheableAddress): Promise<Saved> {
    return this.addAddress(address);
  }

  deleteAddressById(appId: string): Promise<Saved> {
    return this._remove(CacheKey.address, appId);
  }

  getAddresses(): Promise<unknown[] | undefined> {
    return this._getAllByKey(CacheKey.address);
  }

  /** Street records of an earlier version, the newest first. Rejects when they can't be had. */
  async getCachedMapsStreets(): Promise<unknown[]> {
    const created = (street: unknown) => Number(asRecord(street).created) || 0;
    return (await loadGroup(CacheKey.mapStreets)).sort((a, b) => created(b) - created(a));
  }

  async cacheSelectedDeliveryAddress(address?: CacheableAddress | null): Promise<Saved> {
    if (address) return this._save(CacheKey.selectedDeliveryAddress, address.toObject());
  }

  getSelectedDeliveryAddress(): Promise<unknown> {
    return this._load(CacheKey.selectedDeliveryAddress);
  }

  deleteSelectedDeliveryAddress(): Promise<Saved> {
    return this._remove(CacheKey.selectedDeliveryAddress);
  }

  // What the guest has seen and answered

  /** @param action an `appRateActions` value */
  cacheAppRateInfo(action: number): Promise<Saved> {
    return this._save(CacheKey.appRateAction, { action, date: Date.now() });
  }

  async getAppRateInfo(): Promise<{ action: number; date: number } | null> {
    const { action, date } = asRecord(await this._load(CacheKey.appRateAction));
    return typeof action === 'number' ? { action, date: Number(date) || 0 } : null;
  }

  /** @param date server time of the newest notification that the guest has seen, in seconds */
  async cacheViewedNotificationDate(date?: number): Promise<Saved> {
    if (date) return this._save(CacheKey.viewedNotificationsDate, date);
  }

  async getViewedNotificationDate(): Promise<number> {
    return Number(await this._load(CacheKey.viewedNotificationsDate)) || 0;
  }

  cacheViewedStoriesIds(ids: readonly unknown[]): Promise<Saved> {
    return this._save(CacheKey.viewedStories, { viewedStories: ids });
  }

  async getViewedStoriesIds(): Promise<unknown[] | undefined> {
    const { viewedStories } = asRecord(await this._load(CacheKey.viewedStories));
    return Array.isArray(viewedStories) ? viewedStories : undefined;
  }

  // Orders and the guest's account

  cacheQrAuthCode(code: object): Promise<Saved> {
    return this._save(CacheKey.qrAuthCode, code);
  }

  getQrAuthCode(): Promise<unknown> {
    return this._load(CacheKey.qrAuthCode);
  }

  removeQrAuthCode(): Promise<Saved> {
    return this._remove(CacheKey.qrAuthCode);
  }

  cacheLastOrderAnalyticsData(record: object): Promise<Saved> {
    return this._save(CacheKey.orderAnalyticsData, record);
  }

  getLastOrderAnalyticsData(): Promise<unknown> {
    return this._load(CacheKey.orderAnalyticsData);
  }

  removeLastOrderAnalyticsData(): Promise<Saved> {
    return this._remove(CacheKey.orderAnalyticsData);
  }

  /** An order is on its way to this restaurant, or to its payment, and the guest may miss what becomes of it. */
  cacheSentOrder(restaurantId: string, order: { readonly sentAt: number }): Promise<Saved> {
    return this._save(CacheKey.sentOrder, order, `${restaurantId}:${order.sentAt}`, ONE_DAY);
  }

  async getSentOrders(restaurantId: string): Promise<unknown[]> {
    return (await this._getAllByKey(CacheKey.sentOrder, restaurantId)) ?? [];
  }

  removeSentOrder(restaurantId: string, { sentAt }: { readonly sentAt: number }): Promise<Saved> {
    return this._remove(CacheKey.sentOrder, `${restaurantId}:${sentAt}`);
  }

  /** Those to all restaurants. */
  removeSentOrders(): Promise<Saved> {
    return this._removeGroup(CacheKey.sentOrder);
  }

  /** @param wishes those that the application has written into the comment of the restaurant's next order */
  cacheWrittenWishes(restaurantId: string, wishes: object): Promise<Saved> {
    return this._save(CacheKey.writtenWishes, wishes, restaurantId);
  }

  getWrittenWishes(restaurantId: string): Promise<unknown> {
    return this._load(CacheKey.writtenWishes, restaurantId);
  }

  removeWrittenWishes(restaurantId: string): Promise<Saved> {
    return this._remove(CacheKey.writtenWishes, restaurantId);
  }

  /** @param restaurantIds those whose order form may still hold what a guest has said who has signed out since */
  cacheLeftForms(restaurantIds: readonly string[]): Promise<Saved> {
    return this._save(CacheKey.leftForms, restaurantIds);
  }

  getLeftForms(): Promise<unknown> {
    return this._load(CacheKey.leftForms);
  }

  // The ground of all operations

  /** @param lifetime in ms; without it the record never expires */
  private async _save(key: CacheKey, data: unknown, id?: string, lifetime?: number): Promise<Saved> {
    try {
      // Nothing to keep: the caller has lost the data on its way here.
      if (!data) throw new Error("can't cache empty data");
      await saveEntry(key, data, id, lifetime);
      return true;
    } catch (error) {
      this._catchError(error, key, id);
    }
  }

  /** null: there is no such record, or it has expired. Undefined: it couldn't be read. */
  private async _load(key: CacheKey, id?: string): Promise<unknown> {
    try {
      return await loadEntry(key, id);
    } catch (error) {
      return this._catchError(error, key, id);
    }
  }

  private async _remove(key: CacheKey, id?: string): Promise<Saved> {
    try {
      await removeEntry(key, id);
      return true;
    } catch (error) {
      this._catchError(error, key, id);
    }
  }

  private async _removeGroup(key: CacheKey): Promise<Saved> {
    try {
      await removeGroup(key);
      return true;
    } catch (error) {
      this._catchError(error, key);
    }
  }

  /** @param id with which the ids of all that is wanted begin, up to a colon */
  private async _getAllByKey(key: CacheKey, id?: string): Promise<unknown[] | undefined> {
    try {
      return await loadGroup(id === undefined ? key : `${key}:${id}`);
    } catch (error) {
      this._catchError(error, key);
    }
  }

  private _catchError(error: unknown, key: CacheKey, id?: string): null | undefined {
    if (error instanceof MissingEntry) {
      console.info(`storage load with key = ${key} & id = ${id} ${error.reason} error`);
      return null;
    }
    console.error(error);
  }
}
