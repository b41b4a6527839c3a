import type { ReactNode } from 'react';
import {
  type ImageSourcePropType,
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../buttons/PressSurface';
import { textButtonStyles } from '../buttons/TextButton';
import { Icon, type IconProps } from './Icon';
import { StaticImage } from './StaticImage';

/** The chevron at the end of rows that lead on. */
export const settings =
  Platform.OS === 'android'
    ? { iconName: 'arrow-right', iconType: 'community' }
    : { iconName: 'chevron-forward', iconType: 'ios' };

interface MenuItemProps {
  label?: string;
  /** Stands before the label, with a colon. */
  labelProperty?: string;
  description?: string;
  iconName?: string;
  iconType?: string;
  iconSize?: IconProps['size'];
  iconColor?: string;
  leftIcon?: ReactNode;
  leftIconImage?: ImageSourcePropType;
  withLeftPadding?: boolean;
  badgeCount?: number;
  /** Stands in place of the chevron. */
  rightButtonText?: string;
  hideRightButton?: boolean;
  noDivider?: boolean;
  onPress?: () => void;
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
}

/** A row of a menu or a list of settings. */
export function MenuItem({
  label,
  labelProperty,
  description,
  iconName,
  iconType,
  iconSize = 30,
  iconColor,
  leftIcon,
  leftIconImage,
  withLeftPadding,
  badgeCount,
  rightButtonText,
  hideRightButton,
  noDivider,
  onPress,
  hitSlop = 0,
  style,
}: MenuItemProps) {
  const divider = !noDivider && styles.divider;
  return (
    <PressSurface onPress={onPress} hitSlop={hitSlop} style={[styles.row, style]}>
      <View
        style={[
          styles.left,
          leftIcon || iconName ? styles.iconColumn : null,
          withLeftPadding && styles.leftPadding,
        ]}
      >
        {iconName && <Icon name={iconName} type={iconType} size={iconSize} color={iconColor} />}
        {leftIcon}
        {leftIconImage && <StaticImage source={leftIconImage} style={styles.leftImage} />}
      </View>
      <View
        style={[
          styles.middle,
          description ? styles.twoLines : null,
          leftIconImage !== undefined && styles.afterImage,
          divider,
        ]}
      >
        <Text style={fonts.title}>{labelProperty ? `${labelProperty}: ${label}` : label}</Text>
        {description && <Text style={styles.description}>{description}</Text>}
      </View>
      {!!badgeCount && (
        <View style={[styles.badgeBlock, divider]}>
          <View style={styles.badge}>
            <Text style={styles.badgeText}>{badgeCount}</Text>
          </View>
        </View>
      )}
      {!hideRightButton && (
        <View style={[styles.right, divider]}>
          {rightButtonText ? (
            <Text style={textButtonStyles.underlined}>{rightButtonText}</Text>
          ) : (
            <Icon name={settings.iconName} type={settings.iconType} color={fonts.caption.color} />
          )}
        </View>
      )}
    </PressSurface>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  left: { alignItems: 'center', justifyContent: 'center' },
  iconColumn: { width: 55 },
  leftPadding: { paddingLeft: 16 },
  leftImage: { width: 40, height: 25 },
  middle: { flex: 1, justifyContent: 'center', paddingVertical: 16 },
  twoLines: { paddingVertical: 8 },
  afterImage: { marginLeft: sizes.padding },
  description: { ...fonts.caption, fontSize: 12, marginTop: 4 },
  divider: { borderBottomWidth: 1, borderColor: colors.onBackground10 },
  badgeBlock: { justifyContent: 'center', paddingRight: sizes.padding },
  badge: { minWidth: 24, alignItems: 'center', backgroundColor: colors.error, borderRadius: 8, padding: 5 },
  badgeText: { ...fonts.caption, color: 'white', fontWeight: '700' },
  right: { justifyContent: 'center', paddingHorizontal: sizes.padding },
});
