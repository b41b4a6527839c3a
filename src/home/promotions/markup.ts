/** A stretch of a description, as it is drawn. */
export interface MarkupRun {
  readonly text: string;
  readonly bold?: boolean;
  readonly italic?: boolean;
  /** The text is an address, too. */
  readonly link?: boolean;
}

type Emphasis = 'bold' | 'italic' | 'link';

const tags: Readonly<Record<Emphasis, string>> = { bold: 'b', italic: 'i', link: 'link' };

interface Part {
  readonly text: string;
  readonly emphasis?: Emphasis;
}

/** Splits a text at one kind of tag. Null when a tag has no end. */
function split(text: string, emphasis: Emphasis): readonly Part[] | null {
  const open = `<${tags[emphasis]}>`;
  const close = `</${tags[emphasis]}>`;
  const parts: Part[] = [];
  let position = 0;
  while (position < text.length) {
    const start = text.indexOf(open, position);
    if (start < 0) break;
    const end = text.indexOf(close, start);
    if (end < 0) return null;
    if (start > position) parts.push({ text: text.slice(position, start) });
    parts.push({ text: text.slice(start + open.length, end), emphasis });
    position = end + close.length;
  }
  if (position < text.length) parts.push({ text: text.slice(position) });
  return parts;
}

/**
 * Reads the marks `b`, `i` and `link`, as restaurants write them by hand. What bold marks have set apart is split once
 * more, by italics or, where there are none, by links. A tag without an end makes it all plain text.
 */
export function readMarkup(description: string): readonly MarkupRun[] {
  const plain = [{ text: description }];
  const stretches = split(description, 'bold');
  if (!stretches) return plain;

  const runs: MarkupRun[] = [];
  for (const { text, emphasis } of stretches) {
    let parts: readonly Part[] = [{ text }];
    for (const inner of ['italic', 'link'] as const) {
      if (parts.some((part) => part.emphasis)) break;
      const found = split(text, inner);
      if (!found) return plain;
      parts = found;
    }
    for (const part of parts) {
      if (!part.text) continue;
      runs.push({
        text: part.text,
        ...(emphasis && { [emphasis]: true }),
        ...(part.emphasis && { [part.emphasis]: true }),
      });
    }
  }
  return runs;
}
