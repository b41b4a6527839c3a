import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';

interface MessageProps {
  title?: string;
  /** Draws what stands at the right end of the title. */
  icon?: () => ReactNode;
  message?: string;
  style?: StyleProp<ViewStyle>;
}

/** A notice on a card of its own. */
export const Message = ({ title, icon, message, style }: MessageProps) => (
  <View style={[messageCard, style]}>
    {title && (
      <View style={styles.titleRow}>
        <Text style={styles.title}>{title}</Text>
        {icon?.()}
      </View>
    )}
    {message && <Text style={[styles.message, title ? styles.messageBelowTitle : null]}>{message}</Text>}
  </View>
);

const { fonts, radius, shadow, sizes, uiColors } = Theme;

/** What the cart's notices lie on. */
export const messageCard: ViewStyle = {
  ...shadow,
  padding: sizes.padding,
  borderRadius: radius.card,
  backgroundColor: uiColors.card,
};

const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', alignItems: 'center' },
  title: { ...fonts.title, flex: 1, color: uiColors.onCard },
  message: { ...fonts.description, fontSize: 14 },
  messageBelowTitle: { marginTop: sizes.smallPadding },
});
