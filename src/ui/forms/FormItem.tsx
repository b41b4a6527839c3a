import { memo, type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { LegacyTheme } from '../../theme/LegacyTheme';
import { Theme } from '../../theme/Theme';
import { getSpringAnimation } from '../animations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../widgets/Icon';
import { StaticImage } from '../widgets/StaticImage';
import type { FormField } from './FormField';

/** A field of a form, or anything else that reads like one. */
export interface FormRow
  extends Partial<
    Pick<
      FormField,
      | 'name'
      | 'label'
      | 'placeholder'
      | 'unselectedValue'
      | 'required'
      | 'isPhone'
      | 'button'
      | 'buttonText'
      | 'buttonDisabled'
    >
  > {
  value?: string | number | null;
  /** Shown in place of the value. */
  displayValue?: string;
  isSelect?: boolean;
  selectValues?: readonly unknown[];
  warning?: string;
  /** The row ends in the `value` of the entry whose `data` is `additionalValue`. */
  additionalSelectValues?: readonly { value: string; data: unknown }[];
  additionalValue?: unknown;
}

interface FormItemProps {
  item: FormRow;
  /** Without it, only what the row holds takes presses. */
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  borderTop?: boolean;
  /** The row's place among those that come in one after the other, from 1. */
  animationIndex?: number;
  labelStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  rightButtonComponent?: ReactNode;
}

/** In ms, from one row's coming in to the next one's. */
const ENTRANCE_STEP = 65;

/** Shows a field of a form; a press usually opens the form. */
export const FormItem = memo(function FormItem({
  item,
  onPress,
  disabled,
  style,
  borderTop,
  animationIndex = 0,
  labelStyle,
  valueStyle,
  placeholderStyle,
  rightButtonComponent,
}: FormItemProps) {
  const [entrance] = useState(() => new Animated.Value(animationIndex ? 0 : 1));
  useEffect(() => {
    if (animationIndex) {
      getSpringAnimation(entrance, 1, true, { delay: animationIndex * ENTRANCE_STEP }).start();
    }
  }, [entrance, animationIndex]);

  const { label, placeholder, unselectedValue, required, warning, buttonDisabled } = item;
  const hasValue = Boolean(item.value) || item.value === 0;
  const isSingleValueInput = hasValue && item.isSelect && item.selectValues?.length === 1;
  const isMissing = required && !hasValue;
  const fullOpacity = buttonDisabled ? (animationIndex ? 0.82 : 0.85) : 1;
  const between = (from: number, to: number) =>
    entrance.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

  const row = (
    <View style={[styles.row, borderTop && styles.borderTop, style]}>
      <View style={styles.left}>
        {warning && <Text style={styles.warning}>{warning}</Text>}
        {label && (
          <View style={styles.labelLine}>
            <Text style={[styles.label, labelStyle]}>
              {label}
              {required && ' *'}
            </Text>
            {isMissing && <Icon name="ios-warning" size={12} color={colors.error} style={styles.missing} />}
          </View>
        )}
        {hasValue ? (
          <Text style={[fonts.title, valueStyle, isSingleValueInput && styles.onlyChoice]}>
            {shownValue(item)}
          </Text>
        ) : (
          <Text style={[fonts.placeholder, placeholderStyle]}>{unselectedValue ?? placeholder}</Text>
        )}
      </View>
      {renderButtonIcon(item, hasValue, rightButtonComponent)}
      {isMissing && <View style={styles.tint} />}
    </View>
  );
  return (
    <Animated.View style={{ opacity: between(0, fullOpacity), transform: [{ translateX: between(30, 0) }] }}>
      {onPress ? (
        <Touchable
          onPress={onPress}
          disabled={disabled || buttonDisabled || isSingleValueInput}
          hitSlop={0}
          style={style}
        >
          {row}
        </Touchable>
      ) : (
        row
      )}
    </Animated.View>
  );
});

function shownValue({ isPhone, value, displayValue }: FormRow) {
  return isPhone ? `${Theme.dictionary.phone.code} ${value}` : (displayValue ?? value);
}

/** What stands at the right end of a row. */
function renderButtonIcon(item: FormRow, hasValue: boolean, component: ReactNode): ReactNode {
  const rating = item.name === 'rating' && ratingIcons.get(String(item.value));
  if (rating) return <StaticImage source={rating} style={styles.rating} />;
  if (item.buttonDisabled) return null;
  if (item.button) {
    return item.buttonText ? (
      <Text style={styles.button}>{item.buttonText}</Text>
    ) : (
      <Icon name="ios-arrow-forward" color={fonts.caption.color} />
    );
  }
  if (component) return component;
  if (!hasValue || !item.additionalSelectValues) return null;
  const chosen = item.additionalSelectValues.find(({ data }) => data === item.additionalValue);
  return <Text style={styles.button}>{chosen?.value}</Text>;
}

const ratingIcons = new Map(Object.entries(LegacyTheme.icons.reviewRating));

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: sizes.padding / 2,
    paddingHorizontal: sizes.padding,
    backgroundColor: uiColors.card,
  },
  borderTop: { borderTopWidth: 1, borderColor: colors.onBackground10 },
  left: { flex: 1 },
  warning: { ...fonts.caption, color: colors.error, marginBottom: sizes.padding / 2 },
  labelLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 4 },
  label: { ...fonts.caption, fontWeight: '500' },
  missing: { opacity: 0.7 },
  onlyChoice: { opacity: 0.6 },
  tint: { ...StyleSheet.absoluteFill, backgroundColor: 'red', opacity: 0.03, pointerEvents: 'none' },
  rating: { width: 30, height: 30 },
  button: { ...fonts.caption, fontSize: 15, color: uiColors.button },
});
