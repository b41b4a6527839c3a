import { parseDocument } from 'htmlparser2';
import { cleanStockDescriptionString } from '../../core/text';

export type HtmlNode =
  | { type: 'text'; content: string }
  | { type: 'tag'; name: string; attrs: Readonly<Record<string, string>>; children: readonly HtmlNode[] };

type HtmlTag = Extract<HtmlNode, { type: 'tag' }>;

export interface HtmlLink {
  type: 'link';
  content?: string;
  href?: string;
  strong: boolean;
}

/** A run of text within a paragraph. A tag within a tag has no content. */
export interface HtmlRun {
  type: HtmlNode['type'];
  content?: string;
  strong?: boolean;
}

export interface HtmlListItem {
  type: 'li';
  /** Nodes, where the item has several. */
  content?: string | readonly HtmlNode[];
}

/** A paragraph, a list, or a link on its own. */
export type HtmlEntry = readonly (HtmlRun | HtmlLink)[] | readonly HtmlListItem[] | HtmlLink;

const EMPTY_PARAGRAPH = '<p>&nbsp;</p>';

/** In this order. */
const replacements = [
  [EMPTY_PARAGRAPH, ''],
  ['&laquo;', '"'],
  ['&nbsp;', ' '],
  ['&quot;', '"'],
  ['&raquo;', '"'],
  ['&ndash;', ' - '],
] as const;

/** Takes a description in simple HTML apart, for screens to draw. */
export class HtmlService {
  private readonly tags: readonly HtmlTag[];

  constructor(html?: string | null) {
    const htmlString = replacements.reduce(
      // Each step closes one more blank before a full stop.
      (text, [entity, sign]) => cleanStockDescriptionString(text.replaceAll(entity, sign)) ?? '',
      html ?? '',
    );
    this.tags = nodesOf(parseDocument(htmlString)).filter(isTag);
  }

  getData(): HtmlEntry[] {
    return this.tags.flatMap((tag): HtmlEntry[] => {
      switch (tag.name) {
        case 'p':
          return [tag.children.flatMap(runsOf)];
        case 'a':
          return [linkOf(tag)];
        case 'ul':
        case 'ol':
          return [tag.children.filter(isTag).map(itemOf)];
        default:
          return [];
      }
    });
  }
}

/** No description needs more levels, and endless ones would end the application. */
const DEEPEST = 50;

/** Comments, scripts and styles are left out. */
const nodesOf = (parent: Pick<ReturnType<typeof parseDocument>, 'children'>, level = 0): HtmlNode[] =>
  parent.children.flatMap((node): HtmlNode[] => {
    if (node.type === 'text') return [{ type: 'text', content: node.data }];
    if (node.type !== 'tag') return [];
    const children = level < DEEPEST ? nodesOf(node, level + 1) : [];
    return [{ type: 'tag', name: node.name, attrs: node.attribs, children }];
  });

const isTag = (node: HtmlNode): node is HtmlTag => node.type === 'tag';

const textOf = (node?: HtmlNode): string | undefined => (node?.type === 'text' ? node.content : undefined);

function runsOf(node: HtmlNode): (HtmlRun | HtmlLink)[] {
  if (!isTag(node)) return [node];
  if (node.name === 'a') return [linkOf(node)];
  return node.children.map((child) => ({
    type: child.type,
    content: textOf(child),
    strong: node.name === 'strong',
  }));
}

/** A link whose text is wrapped in another tag counts as strong. */
function linkOf({ attrs, children: [first] }: HtmlTag): HtmlLink {
  const ownText = textOf(first);
  const content = ownText || (first && isTag(first) ? textOf(first.children[0]) : undefined);
  return { type: 'link', content, href: attrs.href, strong: !ownText };
}

const itemOf = ({ children }: HtmlTag): HtmlListItem => ({
  type: 'li',
  content: children.length > 1 ? children : textOf(children[0]),
});
