/*
 * Lays out an icon, a divider and a message in a row, with room for a button at the end. `error`
 * switches both the icon and the style of the text.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { Icon } from './Icon';

interface BaseInfoComponentProps {
  text: string;
  label?: string;
  /**
   * Ignored together with `iconType` while `error` is set, as the warning icon takes its place.
   */
  iconName?: string;
  iconType?: string;
  error?: boolean;
  /**
   * An element made anew at each drawing of the parent gets past `memo`, and the card is drawn
   * again.
   */
  rightButtonComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A card with an icon and a message. */
export const BaseInfoComponent = memo(function BaseInfoComponent({
  text,
  label,
  iconName = '',
  iconType,
  error,
  rightButtonComponent,
  style,
}: BaseInfoComponentProps) {
  return (
    <View style={[styles.row, rightButtonComponent ? styles.withButton : null, style]}>
      <View style={styles.icon}>
        {error ? (
          <Icon name="ios-warning" size={22} color={colors.error} />
        ) : (
          <Icon name={iconName} type={iconType} size={22} color={colors.accent} />
        )}
      </View>
      <View style={styles.content}>
        {label && <Text style={styles.label}>{label}</Text>}
        <Text style={error ? styles.error : styles.text}>{text}</Text>
      </View>
      {rightButtonComponent}
    </View>
  );
});

const { colors, fonts, radius, sizes, uiColors } = Theme;

/**
 * Of 300 points to share, the icon is held at 40 and the text gets the other 260.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: uiColors.card,
    paddingHorizontal: sizes.padding,
    paddingVertical: sizes.padding / 2,
    borderRadius: radius.card,
  },
  withButton: { paddingRight: 2 },
  icon: { flex: 1, maxWidth: 40 },
  content: {
    flex: 5,
    borderLeftWidth: 1,
    borderColor: colors.onBackground10,
    paddingHorizontal: sizes.padding,
  },
  label: { ...fonts.caption, fontSize: 12, marginBottom: 2 },
  text: { ...fonts.title, fontSize: 14 },
  error: { ...fonts.error, fontSize: 13 },
});
