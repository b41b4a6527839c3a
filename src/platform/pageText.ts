/**
 * For pages that are built from texts: each function writes a value so that it stays a value in the place it
 * goes to. An address inside an attribute goes through both.
 */

const entities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Between tags. */
export function markupText(text: string): string {
  return text.replace(/[&<>"']/g, (sign) => entities[sign] ?? sign);
}

/** After `name=`; brings its quotes along. */
export function attributeValue(text: string): string {
  return `"${markupText(text)}"`;
}

/** As an expression in a script, also inside a script element, which would end at "</script>" even within a string. */
export function scriptValue(value: unknown): string {
  const json = JSON.stringify(value) ?? 'undefined';
  return json.replace(
    /[<>\u2028\u2029]/g,
    (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
}

/** As one name or value of an address's path or query. */
export function addressPart(text: string): string {
  return encodeURIComponent(text);
}
