import { useEffect, useEffectEvent, useRef } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { useAppSelector } from '../../store/hooks';
import { deviceHeightSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { type Choice, Picker, type PickerHandle } from '../sheets/Picker';
import { Icon } from './Icon';
import { MenuItem, settings } from './MenuItem';
import { sliderTrack, thumbShadow } from './SliderSelect';

interface SelectInputProps<Value extends string | number> {
  data: readonly Choice<Value>[];
  value?: Value | null;
  placeholder?: string;
  /** Stands above the field. */
  title?: string;
  /** Hears the pick, and a single choice right at the start, then without its label. */
  onValueSelected?: (value: Value, label?: string) => void;
  /** Hears the pick's place in `data`, in place of `onValueSelected`. */
  onSelect?: (index: number) => void;
  /** Draws nothing when there is no choice. */
  hideIfSingle?: boolean;
  rightButtonText?: string;
  hideRightButton?: boolean;
  withLeftPadding?: boolean;
  noDivider?: boolean;
  inputStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** The picker doesn't mark the current choice. */
  payments?: boolean;
  priceModified?: Readonly<Record<string, number>>;
  /** Looks like a switch of one segment; a press leaves the choice to `onPress`. */
  singleSliderItem?: boolean;
  onPress?: () => void;
}

/** Shows the current choice and lets the guest change it. */
export function SelectInput<Value extends string | number>({
  data,
  value,
  placeholder = '',
  title,
  onValueSelected,
  onSelect,
  hideIfSingle,
  rightButtonText,
  hideRightButton,
  withLeftPadding = title !== undefined,
  noDivider,
  inputStyle,
  disabled,
  payments,
  priceModified,
  singleSliderItem,
  onPress,
}: SelectInputProps<Value>) {
  const screenHeight = useAppSelector(deviceHeightSelector);
  const picker = useRef<PickerHandle>(null);
  const tellOfOnlyChoice = useEffectEvent(() => {
    const [only] = data;
    if (only && data.length === 1) onValueSelected?.(only.value);
  });
  useEffect(() => tellOfOnlyChoice(), []);

  if (hideIfSingle && data.length === 1) return null;

  const current = data.find((choice) => choice.value === value);
  const text = current?.label || placeholder;
  const pick = (choice: Choice<Value>, index: number) => {
    if (onSelect) onSelect(index);
    else onValueSelected?.(choice.value, choice.label);
  };

  return (
    <View>
      {title && <Text style={styles.title}>{title}</Text>}
      {singleSliderItem ? (
        <Pressable role="button" onPress={onPress} disabled={disabled} style={[sliderTrack, styles.track]}>
          <View style={styles.card}>
            <Text numberOfLines={1} style={styles.cardText}>
              {text}
            </Text>
          </View>
          {rightButtonText && (
            <View style={styles.right}>
              <Text style={styles.rightText}>{rightButtonText}</Text>
              <Icon name={settings.iconName} type={settings.iconType} size={18} color={fonts.caption.color} />
            </View>
          )}
        </Pressable>
      ) : (
        <MenuItem
          label={text}
          leftIconImage={current?.icon}
          rightButtonText={rightButtonText}
          hideRightButton={hideRightButton}
          withLeftPadding={withLeftPadding}
          noDivider={noDivider}
          onPress={disabled ? undefined : () => picker.current?.showPicker()}
          style={[styles.row, inputStyle]}
        />
      )}
      <Picker
        ref={picker}
        data={data}
        value={value}
        onSelect={pick}
        screenHeight={screenHeight}
        payments={payments}
        priceModified={priceModified}
      />
    </View>
  );
}

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  title: { ...fonts.caption, marginTop: sizes.padding / 2, marginLeft: sizes.padding },
  row: { paddingHorizontal: 0 },
  track: { alignItems: 'center' },
  card: {
    flex: 1,
    height: '86%',
    margin: 2,
    justifyContent: 'center',
    backgroundColor: uiColors.card,
    borderRadius: 6,
    ...thumbShadow,
  },
  cardText: { ...fonts.caption, color: fonts.description.color, textAlign: 'center' },
  right: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: sizes.padding },
  rightText: { ...fonts.caption, color: fonts.title.color, marginRight: 4 },
});
