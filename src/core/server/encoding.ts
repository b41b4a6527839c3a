import { stringify } from 'qs';

/** A call's own query parameters. They go out in this order, and a key without a value goes out empty. */
export type QueryParams = object;

/** `key=value&key=value`; only letters, digits and "-_.~" stay as they are. */
export const queryText = (params: QueryParams): string =>
  stringify(Object.fromEntries(Object.entries(params).map(([key, value]) => [key, String(value ?? '')])));

/**
 * A form body: nested records as `key[sub]`, lists as `key[0]`, brackets encoded like the rest.
 * null is sent as an empty value; undefined, an empty record and an empty list aren't sent at all.
 */
export const formText = (body: object): string => stringify(body);
