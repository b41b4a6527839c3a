import { StyleSheet, Text, View } from 'react-native';
import type { Terminal } from '../../restaurants/types';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { RadioMark } from './RadioMark';

interface TerminalRowProps {
  terminal: Terminal;
  isChosen: boolean;
  onPress: () => void;
}

/** A point of the restaurant. */
export const TerminalRow = ({ terminal: { Address, City }, isChosen, onPress }: TerminalRowProps) => (
  <PressSurface
    role="radio"
    checked={isChosen}
    onPress={onPress}
    hitSlop={0}
    style={[styles.row, isChosen && styles.chosen]}
  >
    <RadioMark isChosen={isChosen} />
    <View style={styles.texts}>
      <Text style={fonts.title}>{Address}</Text>
      {City !== '' && <Text style={fonts.caption}>{City}</Text>}
    </View>
  </PressSurface>
);

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.padding,
    minHeight: 56,
    paddingHorizontal: sizes.padding,
    paddingVertical: sizes.halfPadding,
  },
  chosen: { backgroundColor: getHexOpacity(colors.primary, 10) },
  texts: { flex: 1, gap: 2 },
});
