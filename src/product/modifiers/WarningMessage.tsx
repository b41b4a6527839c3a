/*
 * Shows a requirement as a line of text behind an icon, which changes with `success`; the text has
 * the error colour until the requirement is met.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { Icon } from '../../ui/widgets/Icon';

interface WarningMessageProps {
  message?: string;
  /** What the message asks for has been done. */
  success: boolean;
  style?: StyleProp<ViewStyle>;
}

export function WarningMessage({ message, success, style }: WarningMessageProps) {
  // Covers an empty text as well as a missing one, so no icon stands alone.
  if (!message) return null;
  const { basic } = Theme.dictionary;
  // The label on the icon's wrapper says in words what the icon and the colour show, for screen
  // readers.
  return (
    <View style={[styles.row, style]}>
      <View role="img" aria-label={success ? basic.done : basic.required}>
        {success ? (
          <Icon type="community" name="alert-circle-check-outline" size={16} color={colors.success} />
        ) : (
          <Icon type="material" name="error-outline" size={16} color={colors.error} />
        )}
      </View>
      <Text style={[styles.text, !success && styles.error]}>{message}</Text>
    </View>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.smallPadding },
  text: { ...fonts.caption, flexShrink: 1 },
  error: { color: colors.error },
});
