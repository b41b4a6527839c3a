/** A call's own query parameters. They go out in this order, and a key without a value goes out empty. */
export type QueryParams = object;

/** `key=value&key=value`; only letters, digits and "-_.~" stay as they are. */
export const queryText = (params: QueryParams): string =>
  formText(Object.fromEntries(Object.entries(params).map(([key, value]) => [key, String(value ?? '')])));

/**
 * A form body: nested records as `key[sub]`, lists as `key[0]`, brackets encoded like the rest.
 * null is sent as an empty value; undefined, an empty record and an empty list aren't sent at all.
 */
export const formText = (body: object): string => pairs(body).join('&');

const pairs = (values: object, owner?: string): string[] =>
  Object.entries(values).flatMap(([key, value]) => {
    const name = owner === undefined ? key : `${owner}[${key}]`;
    if (typeof value === 'object' && value !== null) return pairs(value, name);
    return value === undefined ? [] : `${encode(name)}=${encode(String(value ?? ''))}`;
  });

/** Half an emoji, which a limited field may leave, can't be encoded. */
const encode = (text: string): string =>
  encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD')).replace(
    /[!'()*]/g,
    (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`,
  );
