import { punycode } from '../domain';
import { globals } from '../globals';
import { LONGEST_WAIT } from './answerInTime';
import { ConfigurationProvider } from './ConfigurationProvider';
import { formText, type QueryParams, queryText } from './encoding';
import { type RequestBody, send } from './http';
import type { HttpResult, ServerResult } from './types';

/** Protocol and host of a restaurant's server, or of the client's when none is named. */
export function getDomain(domain?: string): string {
  const config = ConfigurationProvider.getInstance().serverConfig;
  return `${config.protocol}://${punycode(domain || config.domain)}`;
}

/** The selected restaurant's own server, where its pages live. */
export const getCurrentRestaurantDomain = (): string => getDomain(globals.api.domain);

/** What every request tells the server, in the order that it expects. Read anew for each request. */
function commonParams(withoutKey: boolean): object {
  const { restaurant, session } = globals.api;
  const { instanceId } = globals.firebase;
  return {
    mobileApp: true,
    ...(restaurant && { restaurant, restaurantId: restaurant, RestaurantID: restaurant }),
    ...(session && { session }),
    ...(!withoutKey && { ssid: ConfigurationProvider.getInstance().serverConfig.ssid }),
    ...(instanceId && { firebaseInstanceId: instanceId }),
  };
}

/** The call's own parameters come last and replace none of the common ones: a repeated name is sent twice. */
function serverUrl(path: string, params: QueryParams = {}, withoutKey = false): string {
  const query = [commonParams(withoutKey), params].map(queryText).filter(Boolean).join('&');
  return `${getCurrentRestaurantDomain()}${path}?${query}`;
}

const rawForm = (text: string): RequestBody | undefined =>
  text ? { type: 'application/x-www-form-urlencoded', text } : undefined;

const form = (body: object = {}) => rawForm(formText(body));

const json = (body?: object): RequestBody | undefined =>
  body && { type: 'application/json', text: JSON.stringify(body) };

/** Reads. Gives up when guests don't wait for the answer any longer, or after `timeout` ms. */
export const get = <T>(
  path: string,
  params?: QueryParams,
  timeout = LONGEST_WAIT,
): Promise<ServerResult<T>> => send('GET', serverUrl(path, params), undefined, timeout);

/** For answers that still count when they come late, and for changes that the server takes in the address. */
export const getPatiently = <T>(path: string, params?: QueryParams): Promise<ServerResult<T>> =>
  send('GET', serverUrl(path, params));

/** As patient, and without the access key. */
export const getWithoutKey = <T>(path: string, params?: QueryParams): Promise<ServerResult<T>> =>
  send('GET', serverUrl(path, params, true));

export const post = <T>(
  path: string,
  body?: object,
  params?: QueryParams,
  timeout?: number,
): Promise<ServerResult<T>> => send('POST', serverUrl(path, params), form(body), timeout);

export const postWithoutKey = <T>(path: string, body?: object): Promise<ServerResult<T>> =>
  send('POST', serverUrl(path, {}, true), form(body));

export const patch = <T>(path: string, body?: object): Promise<ServerResult<T>> =>
  send('PATCH', serverUrl(path), form(body));

export const postJson = <T>(path: string, body: object): Promise<ServerResult<T>> =>
  send('POST', serverUrl(path), json(body));

export const patchJson = <T>(
  path: string,
  body?: object,
  params?: QueryParams,
  timeout?: number,
): Promise<ServerResult<T>> => send('PATCH', serverUrl(path, params), json(body), timeout);

/** Sends a text that is form-encoded already. Without a text nothing is sent and there is no result. */
export const manualPost = async <T>(
  path: string,
  body: string,
  timeout?: number,
): Promise<ServerResult<T> | undefined> =>
  body ? send('POST', serverUrl(path), rawForm(body), timeout) : undefined;

export const del = <T>(path: string, params?: QueryParams): Promise<ServerResult<T>> =>
  send('DELETE', serverUrl(path, params));

/** Another service's address: the session and the key stay out of it. A late answer still counts. */
export const externalGet = <T>(url: string): Promise<HttpResult<T>> => send('GET', url);
