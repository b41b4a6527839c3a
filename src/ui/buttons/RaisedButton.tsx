import type { ReactNode } from 'react';
import {
  Animated,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '../../theme/Theme';
import type { AnimatedTextStyle, AnimatedViewStyle } from '../animatedStyles';
import { getTimingAnimation, useLevel } from '../animations';
import { Icon, type IconProps } from '../widgets/Icon';
import { Loader } from '../widgets/Loader';
import { StaticImage } from '../widgets/StaticImage';
import { BUTTON_HEIGHT, ButtonStyles } from './buttonStyles';
import { Touchable } from './Touchable';

export interface RaisedButtonProps {
  /** A text is shown in capitals. */
  label?: ReactNode;
  onPress: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  loading?: boolean;
  /** A border in place of the filling. */
  outline?: boolean;
  /** Neither. */
  flat?: boolean;
  /** Leaves the label's letters as they are. */
  lowerCase?: boolean;
  backgroundColor?: string;
  textColor?: string;
  disabledBackgroundColor?: string;
  disabledTextColor?: string;
  iconName?: string;
  iconType?: string;
  iconSize?: IconProps['size'];
  iconStyle?: StyleProp<TextStyle>;
  /** A packaged picture in place of the icon. */
  staticIcon?: ImageSourcePropType;
  padding?: number;
  /** Style of the surface that takes the press. */
  style?: AnimatedViewStyle;
  /** Style of the box inside it. */
  rootStyle?: StyleProp<ViewStyle>;
  labelStyle?: AnimatedTextStyle;
  hitSlop?: number;
  /** For screen readers, where several buttons have the same label. */
  accessibilityLabel?: string;
}

/** The button for the main thing on a screen. */
export function RaisedButton({
  label,
  onPress,
  onLongPress,
  disabled = false,
  loading,
  outline,
  flat,
  lowerCase,
  backgroundColor = uiColors.button,
  textColor,
  disabledBackgroundColor = uiColors.disabledButton,
  disabledTextColor = uiColors.onDisabledButton,
  iconName,
  iconType,
  iconSize = 20,
  iconStyle,
  staticIcon,
  padding,
  style,
  rootStyle,
  labelStyle,
  hitSlop,
  accessibilityLabel,
}: RaisedButtonProps) {
  const enabledLevel = useLevel(!disabled, getTimingAnimation, true);
  const boxColor = disabled ? disabledBackgroundColor : backgroundColor;
  let labelColor = disabled ? disabledTextColor : (textColor ?? uiColors.onButton);
  // A disabled flat label fades by its opacity alone.
  if (flat) labelColor = textColor ?? backgroundColor;
  else if (outline) labelColor = boxColor;
  const flatOpacity = enabledLevel.interpolate({ inputRange: [0, 1], outputRange: [0.37, 1] });

  return (
    <Touchable
      onPress={onPress}
      onLongPress={onLongPress}
      disabled={disabled || loading}
      hitSlop={hitSlop}
      accessibilityLabel={accessibilityLabel}
      borderRadius={radius.button}
      style={[style, styles.corners]}
    >
      <View
        style={[
          styles.row,
          !outline && !flat && { backgroundColor: boxColor },
          outline && { borderWidth: 1, borderColor: boxColor },
          {
            minHeight: padding === undefined ? BUTTON_HEIGHT : undefined,
            paddingHorizontal: padding ?? sizes.padding,
            paddingVertical: padding ?? sizes.padding / 1.2,
          },
          rootStyle,
        ]}
      >
        {!loading && staticIcon !== undefined && (
          <View style={ButtonStyles.icon}>
            <StaticImage source={staticIcon} style={styles.staticIcon} />
          </View>
        )}
        {!loading && staticIcon === undefined && iconName && (
          <Icon
            name={iconName}
            type={iconType}
            size={iconSize}
            color={labelColor}
            style={[ButtonStyles.icon, iconStyle, styles.icon]}
          />
        )}
        <Animated.Text
          style={[
            styles.label,
            { color: labelColor, opacity: loading ? 0 : flat ? flatOpacity : 1 },
            labelStyle,
            iconName ? styles.labelAfterIcon : null,
          ]}
        >
          {typeof label === 'string' && !lowerCase ? label.toUpperCase() : label}
        </Animated.Text>
        {loading && (
          <Loader
            size="small"
            color={outline || flat ? labelColor : uiColors.onButton}
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
    </Touchable>
  );
}

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  corners: { borderRadius: radius.button },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.button,
  },
  staticIcon: { width: 20, height: 20 },
  icon: { marginRight: 2 },
  label: { ...fonts.description, textAlign: 'center' },
  labelAfterIcon: { marginLeft: 8 },
});
