import { memo, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { triggerLight } from '../../platform/haptics';
import { Theme } from '../../theme/Theme';
import { Touchable } from '../buttons/Touchable';
import { useLatest } from '../useLatest';
import { Icon } from './Icon';
import { Loader } from './Loader';

export interface CountButtonHandle {
  /** Shows again what holds, unless the guest is already choosing another count. */
  reset: () => void;
  /** Reports nothing of what the guest has chosen so far. */
  forget: () => void;
}

interface CountButtonProps {
  ref?: Ref<CountButtonHandle>;
  /** What is counted, for screen readers, where there are many of these controls. */
  name?: string;
  /** What holds. The control runs ahead of it while the guest presses. */
  count: number;
  limit?: number;
  loading?: boolean;
  /** Without it nothing can be pressed. */
  changeable?: boolean;
  /** Shown in place of the control's own count. */
  syncCount?: number;
  /** How long a count must stand before it is reported, in ms. */
  debounce?: number;
  onDebounce: (count: number) => void;
  /** These take the place of the control's own counting. */
  onIncrement?: () => void;
  onDecrement?: () => void;
  /** Minus was pressed at one. */
  onEmpty?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Minus, a count and plus. */
export function CountButton({
  ref,
  name,
  count,
  limit = Number.POSITIVE_INFINITY,
  loading = false,
  changeable = false,
  syncCount,
  debounce,
  onDebounce,
  onIncrement,
  onDecrement,
  onEmpty,
  style,
}: CountButtonProps) {
  const [shownCount, setShownCount] = useState(count);
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(waiting.current), []);
  const forget = () => {
    clearTimeout(waiting.current);
    waiting.current = undefined;
  };
  const reset = () => {
    if (waiting.current === undefined) setShownCount(count);
  };
  useImperativeHandle(ref, () => ({ forget, reset }));

  const last = useRef({ count, loading });
  useEffect(() => {
    const hasNews = last.current.count !== count || (last.current.loading && !loading);
    // A count that the guest is still choosing is newer.
    if (hasNews && waiting.current === undefined) setShownCount(count);
    last.current = { count, loading };
  }, [count, loading]);

  const report = useLatest(onDebounce);
  const change = (newCount: number) => {
    setShownCount(newCount);
    forget();
    if (!debounce) {
      report.current(newCount);
      return;
    }
    waiting.current = setTimeout(() => {
      waiting.current = undefined;
      report.current(newCount);
    }, debounce);
  };
  const step = (newCount: number) => {
    if (newCount > limit) return;
    change(newCount);
    triggerLight();
  };
  const increment = () => {
    if (onIncrement && shownCount < limit) onIncrement();
    else step(shownCount + 1);
  };
  const decrement = () => {
    if (onDecrement) onDecrement();
    else if (shownCount > 1) step(shownCount - 1);
    else if (onEmpty) onEmpty();
    else change(0);
  };

  const { less, more } = Theme.dictionary.basic;
  const isOff = !changeable && !loading;
  return (
    <View style={[styles.row, style]}>
      <StepButton
        label={name ? `${less}: ${name}` : '−'}
        icon="remove"
        disabled={isOff || shownCount === 0}
        locked={!changeable}
        onPress={decrement}
      />
      <View style={styles.count}>
        {loading ? <Loader size="small" /> : <Text style={styles.countText}>{syncCount || shownCount}</Text>}
      </View>
      <StepButton
        label={name ? `${more}: ${name}` : '+'}
        icon="add"
        disabled={isOff || shownCount >= limit}
        locked={!changeable}
        onPress={increment}
      />
    </View>
  );
}

interface StepButtonProps {
  label: string;
  icon: string;
  disabled: boolean;
  /** Off for a moment: it keeps the focus, so that whoever presses keys needn't look for it again. */
  locked: boolean;
  onPress: () => void;
}

function StepButton({ locked, onPress, ...button }: StepButtonProps) {
  const press = useLatest(locked ? () => undefined : onPress);
  const [pressNow] = useState(() => () => press.current());
  return (
    <View hitSlop={REACH} aria-disabled={locked} style={(locked || button.disabled) && styles.disabled}>
      <SignButton {...button} onPress={pressNow} />
    </View>
  );
}

/** Long carts have many of these, which all are locked and opened again at every change. */
const SignButton = memo(function SignButton({
  label,
  icon,
  disabled,
  onPress,
}: Omit<StepButtonProps, 'locked'>) {
  return (
    <Touchable
      repeats
      accessibilityLabel={label}
      onPress={onPress}
      disabled={disabled}
      hitSlop={REACH}
      containerStyle={styles.button}
      containerBorderRadius={4}
    >
      <Icon type="material" name={icon} size={22} color={Theme.uiColors.button} />
    </Touchable>
  );
});

/** How far beyond their edges the buttons take presses, in points. */
const REACH = 16;

const styles = StyleSheet.create({
  row: { height: 46, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  button: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Theme.uiColors.button,
  },
  disabled: { opacity: 0.17 },
  // The buttons take presses from here too.
  count: { width: 40, pointerEvents: 'none' },
  countText: { ...Theme.fonts.title, fontWeight: '700', textAlign: 'center' },
});
