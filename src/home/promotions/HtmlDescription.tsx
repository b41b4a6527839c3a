import { StyleSheet, Text, View } from 'react-native';
import { type HtmlRun, HtmlService } from '../../product/description/HtmlService';
import { Theme } from '../../theme/Theme';
import { AddressLink } from '../../ui/text/AddressLink';

/** A promotion's description in simple HTML. */
export const HtmlDescription = ({ html }: { html: string }) => (
  <View style={styles.rows}>
    {new HtmlService(html).getData().map(({ isListItem, runs }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the rows of a text keep their places
      <View key={index} style={styles.row}>
        {isListItem && <View style={styles.bullet} />}
        <Text style={[fonts.description, styles.text]}>
          {runs.map((run, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the runs of a text keep their places
            <Run key={at} {...run} />
          ))}
        </Text>
      </View>
    ))}
  </View>
);

function Run({ content, href, strong }: HtmlRun) {
  const style = strong && styles.strong;
  if (!href) return <Text style={style}>{content}</Text>;
  return (
    <AddressLink address={href} style={[styles.link, style]}>
      {content}
    </AddressLink>
  );
}

const { colors, fonts, sizes } = Theme;

const BULLET = 6;

const styles = StyleSheet.create({
  rows: { gap: sizes.halfPadding },
  row: { flexDirection: 'row' },
  bullet: {
    width: BULLET,
    height: BULLET,
    marginTop: 7,
    marginRight: sizes.halfPadding,
    borderRadius: BULLET / 2,
    backgroundColor: colors.primary,
  },
  text: { flexShrink: 1, minWidth: 0 },
  strong: { ...fonts.title, fontWeight: 'bold' },
  link: { color: colors.accent },
});
