import { StyleSheet, Text } from 'react-native';
import { Theme } from '../../theme/Theme';
import { AddressLink } from '../../ui/text/AddressLink';
import { type MarkupRun, readMarkup } from './markup';

/** A promotion's description in the restaurant's own few marks. */
export const CustomStockDescription = ({ description = '' }: { description?: string }) => (
  <Text style={Theme.fonts.description}>
    {readMarkup(description).map((run, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the runs of a text keep their places
      <Run key={index} {...run} />
    ))}
  </Text>
);

function Run({ text, bold, italic, link }: MarkupRun) {
  const style = [bold && styles.bold, italic && styles.italic, link && styles.link];
  if (!link) return <Text style={style}>{text}</Text>;
  return (
    <AddressLink address={text} style={style}>
      {text}
    </AddressLink>
  );
}

const styles = StyleSheet.create({
  bold: { fontWeight: '700' },
  italic: { fontStyle: 'italic' },
  link: { fontWeight: '700', textDecorationLine: 'underline' },
});
