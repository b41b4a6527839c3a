import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { Theme } from '../../theme/Theme';
import { Icon } from '../widgets/Icon';

interface SimpleButtonProps {
  label: string;
  iconName?: string;
  onPress: () => void;
  disabled?: boolean;
  /** As wide as its content. */
  small?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Style of the surface around the button. */
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  hitSlop?: number;
}

/** A quiet button for what is not the main thing on a screen. */
export function SimpleButton({
  label,
  iconName,
  onPress,
  disabled,
  small,
  style,
  containerStyle,
  textStyle,
  hitSlop,
}: SimpleButtonProps) {
  return (
    <Pressable
      role="button"
      onPress={() => onPress()}
      disabled={disabled}
      hitSlop={hitSlop}
      style={({ pressed }) => [{ opacity: pressed ? 0.8 : 1 }, containerStyle]}
    >
      <View style={[styles.row, disabled ? styles.disabled : styles.raised, style, small && styles.small]}>
        {iconName && <Icon name={iconName} size={22} color={Theme.fonts.description.color} />}
        <Text
          numberOfLines={1}
          style={[
            Theme.fonts.description,
            textStyle,
            disabled && styles.disabledLabel,
            iconName ? styles.labelAfterIcon : null,
          ]}
        >
          {label}
        </Text>
      </View>
    </Pressable>
  );
}

const { radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: uiColors.simpleButton,
    paddingVertical: sizes.padding / 2,
    paddingHorizontal: sizes.padding,
    borderRadius: radius.button,
  },
  raised: {
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 3 },
    shadowRadius: 3,
    shadowOpacity: 0.08,
    elevation: 2,
  },
  disabled: { opacity: 0.4 },
  small: { alignSelf: 'center' },
  disabledLabel: { opacity: 0.7 },
  labelAfterIcon: { marginLeft: sizes.padding / 2 },
});
