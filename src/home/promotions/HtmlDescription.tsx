import { StyleSheet, Text, View } from 'react-native';
import {
  type HtmlEntry,
  type HtmlLink,
  type HtmlListItem,
  type HtmlNode,
  type HtmlRun,
  HtmlService,
} from '../../product/description/HtmlService';
import { Theme } from '../../theme/Theme';
import { AddressLink } from '../../ui/text/AddressLink';

type Item = HtmlRun | HtmlLink | HtmlListItem;

/** A promotion's description in simple HTML. */
export const HtmlDescription = ({ html }: { html: string }) => (
  <View style={styles.rows}>
    {new HtmlService(html).getData().map((entry, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the rows of a text keep their places
      <Row key={index} entry={entry} />
    ))}
  </View>
);

const isList = (entry: HtmlEntry): entry is readonly Item[] & HtmlEntry => Array.isArray(entry);

const isListItem = (item: Item): item is HtmlListItem => item.type === 'li';

function Row({ entry }: { entry: HtmlEntry }) {
  const items: readonly Item[] = isList(entry) ? entry : [entry as HtmlLink];
  const [first] = items;
  if (!first) return null;
  if (isListItem(first)) {
    // A list of one is a paragraph.
    if (items.length === 1) return <ListText content={first.content} />;
    return items.filter(isListItem).map(
      ({ content }, index) =>
        content && (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lines of a list keep their places
          <View key={index} style={styles.line}>
            <View style={styles.bullet} />
            <ListText content={content} />
          </View>
        ),
    );
  }
  return (
    <Text style={fonts.description}>
      {items.map((item, index) =>
        isListItem(item) ? null : (
          // biome-ignore lint/suspicious/noArrayIndexKey: the runs of a text keep their places
          <Run key={index} item={item} />
        ),
      )}
    </Text>
  );
}

function Run({ item }: { item: HtmlRun | HtmlLink }) {
  const style = item.strong && styles.strong;
  if (item.type !== 'link') return <Text style={style}>{item.content}</Text>;
  return (
    <AddressLink address={item.href} style={[styles.link, style]}>
      {item.content}
    </AddressLink>
  );
}

const ListText = ({ content }: Pick<HtmlListItem, 'content'>) => (
  <Text style={[fonts.description, styles.listText]}>
    {typeof content === 'string' ? content : content?.map(nodeText)}
  </Text>
);

function nodeText(node: HtmlNode, index: number) {
  if (node.type === 'text') return node.content;
  const [words] = node.children;
  return node.name === 'strong' && words?.type === 'text' ? (
    <Text key={index} style={styles.strong}>
      {words.content}
    </Text>
  ) : null;
}

const { colors, fonts, sizes } = Theme;

const BULLET = 6;

const styles = StyleSheet.create({
  rows: { gap: sizes.halfPadding },
  line: { flexDirection: 'row' },
  bullet: {
    width: BULLET,
    height: BULLET,
    marginTop: 7,
    marginRight: sizes.halfPadding,
    borderRadius: BULLET / 2,
    backgroundColor: colors.primary,
  },
  listText: { flexShrink: 1 },
  strong: { ...fonts.title, fontWeight: 'bold' },
  link: { color: colors.accent },
});
