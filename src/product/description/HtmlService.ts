import { parseDocument } from 'htmlparser2';
import { cleanStockDescriptionString } from '../../core/text';

interface Look {
  strong: boolean;
  /** Where a link leads. */
  href?: string;
}

/** Words that look the same. */
export interface HtmlRun extends Look {
  content: string;
}

export interface HtmlParagraph {
  /** One entry of several. */
  isListItem: boolean;
  runs: readonly HtmlRun[];
}

type HtmlNode = ReturnType<typeof parseDocument>['children'][number];

const BLOCK = /^(p|div|h[1-6]|[uod]l|li|d[td]|blockquote|pre|table|tr|t[dh]|section|article|hr)$/;
const STRONG = /^(strong|b|h[1-6]|th)$/;

/** No description needs more levels, and endless ones would end the application. */
const DEEPEST = 50;

/** Takes a description in simple HTML apart, for screens to draw. */
export class HtmlService {
  private readonly paragraphs: { isListItem: boolean; runs: HtmlRun[] }[] = [];
  private runs: HtmlRun[] = [];
  /** Shown once words follow. */
  private lineBreaks = '';

  constructor(html?: string | null) {
    this.begin(false);
    this.read(parseDocument(cleanStockDescriptionString(html) ?? '').children, { strong: false });
  }

  getData(): readonly HtmlParagraph[] {
    return this.paragraphs.filter(({ runs }) => runs.length > 0);
  }

  private begin(isListItem: boolean): void {
    this.runs = [];
    this.lineBreaks = '';
    this.paragraphs.push({ isListItem, runs: this.runs });
  }

  /** Comments, scripts and styles are left out. */
  private read(nodes: readonly HtmlNode[], look: Look, level = 0): void {
    const isEntry = (node: HtmlNode) => node.type === 'tag' && node.name === 'li';
    const isList = nodes.filter(isEntry).length > 1;
    for (const node of nodes) {
      if (node.type === 'text') this.write(node.data, look);
      if (node.type !== 'tag' || level === DEEPEST) continue;
      const { attribs, children, name } = node;
      const isBlock = BLOCK.test(name);
      // The first paragraph of a list's entry is the entry itself.
      if (isBlock && (this.runs.length > 0 || isEntry(node))) this.begin(isList && isEntry(node));
      if (name === 'br' && this.runs.length > 0) this.lineBreaks += '\n';
      const strong = look.strong || STRONG.test(name);
      this.read(children, { strong, href: name === 'a' ? attribs.href : look.href }, level + 1);
      if (isBlock) this.begin(false);
    }
  }

  private write(text: string, look: Look): void {
    const words = text.replaceAll(/\s+/g, ' ');
    const isAtStart = this.lineBreaks || (this.runs.at(-1)?.content ?? ' ').endsWith(' ');
    const content = isAtStart ? words.trimStart() : words;
    if (!content) return;
    this.runs.push({ ...look, content: this.lineBreaks + content });
    this.lineBreaks = '';
  }
}
