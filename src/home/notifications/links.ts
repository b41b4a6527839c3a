interface TextPart {
  text: string;
  isLink: boolean;
}

/** An address ends with a letter, a digit or a sign that doesn't end a sentence. */
const ADDRESS = /\b(?:https?|ftp|file):\/\/[-+&@#/%?=~_|!:,.;a-z0-9]*[-+&@#/%=~_|a-z0-9]/gi;

/** The restaurant's own tools leave this mark around addresses. It is never shown. */
const MARK = '##';

/** A text with the addresses in it as links, each only where it stands first. */
export function findLinks(text: string): readonly TextPart[] {
  const parts: TextPart[] = [];
  const known = new Set<string>();
  let plain = '';
  const addPlain = () => {
    if (plain) parts.push({ text: plain, isLink: false });
    plain = '';
  };
  for (const piece of text.split(MARK)) {
    let end = 0;
    for (const { 0: address, index } of piece.matchAll(ADDRESS)) {
      if (known.has(address)) continue;
      known.add(address);
      plain += piece.slice(end, index);
      addPlain();
      parts.push({ text: address, isLink: true });
      end = index + address.length;
    }
    plain += piece.slice(end);
  }
  addPlain();
  return parts;
}
