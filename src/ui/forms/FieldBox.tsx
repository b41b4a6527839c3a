import type { ReactNode } from 'react';
import {
  Animated,
  Easing,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { useLevel } from '../animations';
import { Icon } from '../widgets/Icon';
import type { FieldPosition } from './FormField';

/** The least height of a field, without what stands below it. */
export const INPUT_HEIGHT = 50;

/** How far an empty field's label stands below its place: where the text will be. */
const LABEL_DROP = 15;

export interface FieldLook {
  label?: string;
  required?: boolean;
  editable?: boolean;
  /** Fixed text before the guest's own. */
  prefix?: string;
  prefixContainer?: StyleProp<ViewStyle>;
  prefixText?: StyleProp<TextStyle>;
  /** The value has been checked and is good. */
  success?: boolean;
  error?: string | null;
  warning?: string;
  onInputLayout?: (position: FieldPosition) => void;
  boxStyle?: StyleProp<ViewStyle>;
}

interface FieldBoxProps extends FieldLook {
  /** The guest is typing here. */
  isActive?: boolean;
  /** The label makes room for a text. */
  isLabelUp: boolean;
  /** The label changes its place without moving there. */
  labelJumps?: boolean;
  /** Wraps the box in what takes the press. */
  surface: (box: ReactNode) => ReactNode;
  children: ReactNode;
}

/** What all fields of a form have around their text. */
export function FieldBox({
  label,
  required,
  editable = true,
  prefix,
  prefixContainer,
  prefixText,
  success,
  error,
  warning,
  onInputLayout,
  boxStyle,
  isActive,
  isLabelUp,
  labelJumps,
  surface,
  children,
}: FieldBoxProps) {
  const labelLevel = useLevel(isLabelUp, labelJumps ? jump : glide);
  const between = (low: number, high: number) =>
    labelLevel.interpolate({ inputRange: [0, 1], outputRange: [low, high] });
  const opacity = between(0.54, 1);

  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        const top = Math.round(layout.y);
        const height = Math.round(layout.height);
        onInputLayout?.({ top, height, bottom: top + height });
      }}
      style={styles.area}
    >
      {surface(
        <View style={[styles.box, boxStyle, isActive && styles.active, error ? styles.wrong : null]}>
          <Animated.Text
            numberOfLines={1}
            style={[
              styles.label,
              !editable && styles.locked,
              { opacity, transform: [{ translateY: between(LABEL_DROP, 0) }] },
            ]}
          >
            {label}
            {required && <Text style={styles.required}> * </Text>}
          </Animated.Text>
          <View style={styles.row}>
            {prefix !== undefined && (
              <Animated.View style={[styles.prefix, prefixContainer, { opacity }]}>
                <Text style={[styles.prefixText, prefixText]}>{prefix}</Text>
              </Animated.View>
            )}
            {children}
          </View>
          {success && (
            <View style={styles.success}>
              <Icon name="checkmark-circle-outline" color={colors.success} />
            </View>
          )}
        </View>,
      )}
      {(error || warning) && (
        <Text role={error ? 'alert' : undefined} style={[styles.message, error ? styles.error : null]}>
          {error || warning}
        </Text>
      )}
    </View>
  );
}

const jump = (level: Animated.Value, toValue: number) =>
  Animated.timing(level, { toValue, duration: 0, useNativeDriver });

const glide = (level: Animated.Value, toValue: number) =>
  Animated.timing(level, { toValue, duration: 250, easing: Easing.inOut(Easing.circle), useNativeDriver });

const { colors, fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  area: { marginBottom: sizes.padding / 2, marginHorizontal: sizes.padding },
  box: {
    minHeight: INPUT_HEIGHT,
    paddingHorizontal: sizes.padding / 2,
    backgroundColor: uiColors.card,
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  active: { borderColor: getHexOpacity(colors.onBackground, 35) },
  wrong: { borderColor: getHexOpacity(colors.error, 40) },
  label: {
    ...fonts.caption,
    color: fonts.title.color,
    fontWeight: '500',
    marginTop: 4,
    pointerEvents: 'none',
  },
  locked: { color: fonts.caption.color },
  required: { color: colors.error },
  row: { flexDirection: 'row', flexGrow: 1, alignItems: 'flex-end', paddingTop: 2 },
  prefix: { marginBottom: 4 },
  prefixText: { ...fonts.title, color: fonts.caption.color },
  success: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: sizes.padding / 2,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  message: { ...fonts.caption, fontSize: 12, marginVertical: 4, marginHorizontal: sizes.padding / 2 },
  error: { color: colors.error },
});
