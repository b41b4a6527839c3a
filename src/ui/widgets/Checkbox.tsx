/*
 * Draws a tick box with an optional label, all of it one pressable row. It holds no state: a press
 * hands the opposite of `checked` to `onChange`, and the tick changes only when the parent passes
 * the new value back.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../buttons/PressSurface';
import { Icon } from './Icon';

interface CheckboxProps {
  checked?: boolean;
  disabled?: boolean;
  /**
   * Gets the wanted state, so true when an empty box is pressed.
   */
  onChange: (checked: boolean) => void;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function Checkbox({
  checked = false,
  disabled,
  onChange,
  label,
  labelStyle,
  color,
  style,
}: CheckboxProps) {
  const press = () => {
    // Thrown at the press, not while drawing.
    if (typeof onChange !== 'function') throw new Error('Checkbox onChange must be a function');
    onChange(!checked);
  };
  return (
    <PressSurface
      role="checkbox"
      checked={checked}
      onPress={press}
      disabled={disabled}
      style={[styles.row, disabled && styles.disabled, style]}
    >
      <Icon
        type="community"
        name={checked ? 'checkbox-marked' : 'checkbox-blank-outline'}
        size={24}
        color={color}
        style={styles.tick}
      />
      {label !== undefined && <Text style={[styles.label, labelStyle]}>{label}</Text>}
    </PressSurface>
  );
}

const { fonts, sizes } = Theme;

/**
 * `flexShrink` lets a long label wrap within the row instead of running out of it.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'flex-end' },
  disabled: { opacity: 0.37 },
  tick: { left: 1 },
  label: { ...fonts.title, fontSize: 15, marginBottom: 2, marginLeft: sizes.padding / 2, flexShrink: 1 },
});
