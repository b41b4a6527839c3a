interface TextPart {
  text: string;
  isLink: boolean;
}

/** An address ends with a letter, a digit or a sign that doesn't end a sentence. */
const ADDRESS = /\b(?:https?|ftp|file):\/\/[-+&@#/%?=~_|!:,.;a-z0-9]*[-+&@#/%=~_|a-z0-9]/gi;

/** Marks that the restaurant's own tools leave around addresses. */
const MARK = '##';

/** A text with the addresses in it as links, each only where it stands first. */
export function findLinks(text: string): readonly TextPart[] {
  const parts: TextPart[] = [];
  const known = new Set<string>();
  let plain = '';
  let end = 0;
  const addPlain = () => {
    const shown = plain.replaceAll(MARK, '');
    if (shown) parts.push({ text: shown, isLink: false });
    plain = '';
  };
  for (const { 0: address, index } of text.matchAll(ADDRESS)) {
    if (known.has(address)) continue;
    known.add(address);
    plain += text.slice(end, index);
    addPlain();
    parts.push({ text: address, isLink: true });
    end = index + address.length;
  }
  plain += text.slice(end);
  addPlain();
  return parts;
}
