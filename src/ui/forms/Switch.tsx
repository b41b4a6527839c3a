import {
  Platform,
  type StyleProp,
  StyleSheet,
  Switch as SystemSwitch,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';

interface SwitchProps {
  label?: string;
  value: boolean;
  onValueChange: (isOn: boolean) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

/** A row that says something and lets the guest turn it on and off. */
export function Switch({ label, value, onValueChange, disabled, style, labelStyle }: SwitchProps) {
  return (
    <View style={[styles.row, style]}>
      {label && (
        <View style={styles.labelPart}>
          <Text style={[fonts.description, value && styles.onLabel, labelStyle]}>{label}</Text>
        </View>
      )}
      <View style={styles.switchPart}>
        <SystemSwitch
          accessibilityLabel={label}
          value={value}
          onValueChange={onValueChange}
          disabled={disabled}
          {...(value ? colorsOn : colorsOff)}
        />
      </View>
      {/* Fingers need the whole row. Keys and screen readers have the switch itself. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={disabled}
        onPress={() => onValueChange(!value)}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const { colors, fonts, lightTheme, sizes, uiColors } = Theme;

const isAndroid = Platform.OS === 'android';
const knob = lightTheme ? uiColors.card : uiColors.onCard;

const track = isAndroid
  ? { true: getHexOpacity(uiColors.button, 40), false: getHexOpacity(uiColors.onCard, 40) }
  : { true: uiColors.button, false: colors.onBackground10 };
const shared = { trackColor: track, ios_backgroundColor: uiColors.switchBackground };
const colorsOff = { ...shared, thumbColor: isAndroid ? colors.background : knob };
const colorsOn = {
  ...shared,
  thumbColor: isAndroid ? uiColors.button : knob,
  // The browser's switch has a colour of its own for this.
  activeThumbColor: knob,
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: sizes.padding,
    backgroundColor: uiColors.card,
    borderBottomWidth: 1,
    borderColor: colors.onBackground10,
  },
  labelPart: { width: '70%', paddingVertical: 10 },
  onLabel: { color: uiColors.onCard },
  switchPart: { width: '30%', alignItems: 'flex-end' },
});
