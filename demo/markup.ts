const escapes: Readonly<Record<string, string>> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** A text for use in markup, between tags or in a quoted attribute. */
export const escapeMarkup = (value: string): string =>
  value.replace(/[&<>"]/g, (sign) => escapes[sign] ?? sign);
