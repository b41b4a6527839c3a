/** Fields that hold access keys and what is as good as one. Support staff may tell two keys apart, but can't carry one away. */
const secretFields = new Set([
  'ssid',
  'debugModeKey',
  'mapsApiKey',
  'spareMapsApiKeys',
  'YandexMapKey',
  'apiKey',
  // Whoever has it is the guest.
  'session',
]);

/** Fields of which nothing may be seen: a part of so short a text would give it away. */
const hiddenFields = new Set(['password']);

/** How many characters at the end of a key stay legible. */
const SHOWN = 4;

/** A key that is no longer than its legible end is hidden whole. */
export function maskText(secret: string): string {
  const end = secret.length > SHOWN ? secret.slice(-SHOWN) : '';
  return end.padStart(secret.length, '*');
}

/** A field's value as it may be shown and copied. */
export function maskField(key: string, value: unknown): unknown {
  if (hiddenFields.has(key) && value) return '***';
  if (!secretFields.has(key) || !value) return value;
  return Array.isArray(value) ? value.map((item) => maskField(key, item)) : maskText(String(value));
}
