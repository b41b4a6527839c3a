import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { copyText } from '../platform/clipboard';
import { showSuccessMessage } from '../theme/flashMessages';
import { Theme } from '../theme/Theme';
import { Touchable } from '../ui/buttons/Touchable';

interface ValueRowProps {
  title: string;
  text: string;
  /** There is no value: the text only says so. */
  isEmpty?: boolean;
  isCopiable?: boolean;
  noDivider?: boolean;
  /** Drawn after the text. */
  children?: ReactNode;
}

/** A name with its value below it. A tap copies the value. */
export function ValueRow({
  title,
  text,
  isEmpty = false,
  isCopiable = !isEmpty,
  noDivider,
  children,
}: ValueRowProps) {
  const copy = async () => {
    if (await copyText(text)) showSuccessMessage('Скопировано');
  };
  return (
    <Touchable onPress={copy} disabled={!isCopiable} hitSlop={0} style={isEmpty && styles.dimmed}>
      <View style={[styles.row, !noDivider && styles.divider]}>
        <Text style={Theme.fonts.caption}>{title}</Text>
        <View style={styles.value}>
          <Text style={Theme.fonts.title}>{text}</Text>
          {children}
        </View>
      </View>
    </Touchable>
  );
}

const { colors, sizes } = Theme;

const styles = StyleSheet.create({
  row: { marginLeft: sizes.padding, paddingRight: sizes.padding, paddingVertical: 10, gap: 2 },
  divider: { borderBottomWidth: 1, borderColor: colors.onBackground10 },
  value: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: sizes.halfPadding },
  dimmed: { opacity: 0.5 },
});
