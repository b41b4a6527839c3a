import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { DottedLine } from './DottedLine';
import { Loader } from './Loader';

interface InfoRowProps {
  title: string;
  value?: string | number;
  loading?: boolean;
  /** "Title: value" with only a faint line between them, for values of several lines. */
  noDash?: boolean;
  style?: StyleProp<ViewStyle>;
  valueStyle?: StyleProp<TextStyle>;
}

/** A title and its value at the two ends of a dotted line. */
export const InfoRow = memo(function InfoRow({
  title,
  value,
  loading,
  noDash,
  style,
  valueStyle,
}: InfoRowProps) {
  const valueText = (ownStyle?: StyleProp<TextStyle>) =>
    loading ? (
      <Loader size="small" style={styles.loader} />
    ) : (
      <Text style={[styles.value, ownStyle, valueStyle]}>{value}</Text>
    );

  if (noDash) {
    return (
      <View style={[styles.row, styles.apart, style]}>
        <View style={styles.wideTitle}>
          <Text style={fonts.description}>{`${title}:`}</Text>
        </View>
        <DottedLine color={colors.onBackground} style={styles.faintLine} />
        {valueText(styles.valueAside)}
      </View>
    );
  }
  return (
    <View style={[styles.row, styles.onBottom, style]}>
      <Text style={fonts.description}>{title}</Text>
      <DottedLine color={colors.onBackground10} style={styles.line} />
      <View style={styles.valueBox}>{valueText()}</View>
    </View>
  );
});

const { colors, fonts } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginVertical: 2 },
  onBottom: { alignItems: 'flex-end', flexWrap: 'wrap' },
  apart: { alignItems: 'flex-start', justifyContent: 'space-between' },
  line: { flex: 1, opacity: 0.5, marginBottom: 3, marginHorizontal: 3 },
  // A long value has lines of its own.
  valueBox: { maxWidth: '100%' },
  loader: { flexGrow: 0, flexBasis: 'auto' },
  value: { ...fonts.description, color: fonts.title.color },
  wideTitle: { flexGrow: 10, flexShrink: 0 },
  faintLine: { flex: 1, alignSelf: 'flex-end', opacity: 0.1 },
  valueAside: { marginLeft: 15, alignSelf: 'center', flexShrink: 1 },
});
