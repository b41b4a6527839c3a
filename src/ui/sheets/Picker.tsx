import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type ImageSourcePropType, Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import { money } from '../../core/money';
import { Pressable } from '../../platform/Pressable';
import { Theme } from '../../theme/Theme';
import { StaticImage } from '../widgets/StaticImage';
import {
  PULL_DOWN_MODAL_CONTENT_VERTICAL_PADDING,
  PULL_DOWN_MODAL_MAX_HEIGHT_PERC,
  PullDownModal,
} from './PullDownModal';

const ROW_HEIGHT = 56;

/** In ms: the guest sees which row was pressed before the sheet goes. */
const HIDE_DELAY = 200;

export interface Choice<Value extends string | number = string | number> {
  value: Value;
  label: string;
  icon?: ImageSourcePropType;
  description?: string;
}

export interface PickerHandle {
  showPicker: () => void;
  hidePicker: () => void;
}

interface PickerProps<Value extends string | number> {
  ref?: Ref<PickerHandle>;
  data: readonly Choice<Value>[];
  value?: Value | null;
  onSelect: (choice: Choice<Value>, index: number) => void;
  onHide?: () => void;
  screenHeight: number;
  /** Doesn't mark the current choice. */
  payments?: boolean;
  /** New prices by the choices' values, shown beside the struck description. */
  priceModified?: Readonly<Record<string, number>>;
}

/** Whether the whole list fits into the sheet, which can then be swiped away. */
export function fitsSheet(count: number, screenHeight: number): boolean {
  const room = screenHeight * PULL_DOWN_MODAL_MAX_HEIGHT_PERC - 2 * PULL_DOWN_MODAL_CONTENT_VERTICAL_PADDING;
  return count < Math.floor(room / ROW_HEIGHT);
}

/** A sheet with a list to choose from. It opens only where there is a choice. */
export function Picker<Value extends string | number>({
  ref,
  data,
  value,
  onSelect,
  onHide,
  screenHeight,
  payments,
  priceModified = {},
}: PickerProps<Value>) {
  const [isVisible, setIsVisible] = useState(false);
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(hiding.current), []);
  const hasChosen = useRef(false);

  const showPicker = () => {
    hasChosen.current = false;
    if (data.length > 1) setIsVisible(true);
  };
  const hidePicker = () => {
    clearTimeout(hiding.current);
    hiding.current = setTimeout(() => onHide?.(), HIDE_DELAY);
    setIsVisible(false);
  };
  useImperativeHandle(ref, () => ({ showPicker, hidePicker }));

  const select = (choice: Choice<Value>, index: number) => {
    if (hasChosen.current) return;
    hasChosen.current = true;
    onSelect(choice, index);
    clearTimeout(hiding.current);
    hiding.current = setTimeout(hidePicker, HIDE_DELAY);
  };

  const newPriceOf = (key: Value) =>
    Object.hasOwn(priceModified, key) ? priceModified[String(key)] : undefined;
  const rows = data.map((choice, index) => (
    <Pressable
      key={choice.value}
      role="button"
      onPress={() => select(choice, index)}
      android_ripple={{ color: Theme.uiColors.ripple, foreground: true }}
      style={({ pressed }) => [styles.row, pressed && Platform.OS !== 'android' && styles.pressed]}
    >
      {choice.icon !== undefined && <StaticImage source={choice.icon} style={styles.icon} />}
      <Text
        style={[
          styles.label,
          choice.icon !== undefined && styles.labelAfterIcon,
          choice.value === value && !payments && styles.bold,
        ]}
      >
        {choice.label}
      </Text>
      {choice.description && <Description text={choice.description} newPrice={newPriceOf(choice.value)} />}
    </Pressable>
  ));

  const isSwipable = fitsSheet(data.length, screenHeight);
  return (
    <PullDownModal
      isVisible={isVisible}
      swipable={isSwipable}
      onBackdropPress={hidePicker}
      onSwipeComplete={hidePicker}
    >
      {isSwipable ? (
        <View style={styles.list}>{rows}</View>
      ) : (
        <ScrollView style={styles.scroll} contentContainerStyle={styles.list}>
          {rows}
        </ScrollView>
      )}
    </PullDownModal>
  );
}

function Description({ text, newPrice }: { text: string; newPrice?: number }) {
  if (newPrice === undefined) return <Text style={styles.description}>{text}</Text>;
  return (
    <Text style={[styles.description, styles.newPrice]}>
      <Text style={styles.oldPrice}>{text}</Text>
      {`  ${money(newPrice)}`}
    </Text>
  );
}

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  scroll: { width: '100%' },
  list: { width: '100%', paddingBottom: 40 },
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: sizes.padding,
    borderBottomWidth: 1,
    borderColor: uiColors.divider,
  },
  pressed: { opacity: 0.6 },
  icon: { width: 39, height: 25 },
  label: { ...fonts.title, flex: 1 },
  labelAfterIcon: { marginLeft: sizes.padding },
  bold: { fontWeight: '700' },
  description: { ...fonts.title, fontWeight: '700', textAlign: 'right' },
  newPrice: { color: '#7cc20b' },
  oldPrice: {
    color: fonts.description.color,
    opacity: 0.3,
    fontWeight: '700',
    textDecorationLine: 'line-through',
  },
});
