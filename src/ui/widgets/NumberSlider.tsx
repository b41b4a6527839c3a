import { useRef, useState } from 'react';
import { PanResponder, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { expectRelease } from '../../platform/mouseRelease';
import { swallowClick } from '../../platform/swallowClick';
import { Theme } from '../../theme/Theme';
import { useLatest } from '../useLatest';

interface NumberSliderProps {
  /** What is chosen, for screen readers. */
  name: string;
  value: number;
  min?: number;
  max: number;
  step?: number;
  disabled?: boolean;
  /** Hears of every step on the way. */
  onChange: (value: number) => void;
  style?: StyleProp<ViewStyle>;
}

const within = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max));

/** Steps that a key moves the slider by; infinitely many lead to an end. */
const keySteps = new Map([
  ['ArrowRight', 1],
  ['ArrowUp', 1],
  ['ArrowLeft', -1],
  ['ArrowDown', -1],
  ['PageUp', 10],
  ['PageDown', -10],
  ['End', Number.POSITIVE_INFINITY],
  ['Home', Number.NEGATIVE_INFINITY],
]);

/** A number that is chosen by moving a knob along a line: by finger, mouse, arrow keys or a screen reader. */
export function NumberSlider({
  name,
  value,
  min = 0,
  max,
  step = 1,
  disabled = false,
  onChange,
  style,
}: NumberSliderProps) {
  const shown = within(value, min, max);
  const choose = (wanted: number) => {
    const chosen = within(wanted, min, max);
    if (!disabled && chosen !== shown) onChange(chosen);
  };
  const width = useRef(0);
  /** @param x from the left end */
  const chooseAt = (x: number) => {
    const way = width.current - KNOB;
    if (way > 0) choose(min + Math.round(((x - KNOB / 2) / way) * ((max - min) / step)) * step);
  };

  const latest = useLatest({ chooseAt, disabled });
  const [drag] = useState(() => {
    let start = 0;
    return PanResponder.create({
      onStartShouldSetPanResponder: () => !latest.current.disabled,
      onPanResponderGrant: ({ nativeEvent }) => {
        expectRelease();
        start = nativeEvent.locationX;
        latest.current.chooseAt(start);
      },
      onPanResponderMove: (_event, { dx }) => latest.current.chooseAt(start + dx),
      // A sheet or a list that the slider lies on would take the finger away.
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: swallowClick,
    });
  });

  const pressKey = (event: KeyboardEvent) => {
    const steps = keySteps.get(event.key);
    if (steps === undefined) return;
    event.preventDefault();
    choose(shown + steps * step);
  };
  const share = max > min ? (shown - min) / (max - min) : 0;
  const place = `${100 * share}%` as const;
  return (
    <View
      {...drag.panHandlers}
      {...(Platform.OS === 'web' && { onKeyDown: pressKey })}
      accessible
      role="slider"
      tabIndex={disabled ? -1 : 0}
      aria-label={name}
      aria-disabled={disabled}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={shown}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        choose(shown + (nativeEvent.actionName === 'increment' ? step : -step))
      }
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
      }}
      style={[styles.area, disabled && styles.disabled, style]}
    >
      <View style={styles.way}>
        <View style={styles.line} />
        <View style={[styles.line, styles.chosen, { width: place }]} />
        <View style={[styles.knob, { left: place }]} />
      </View>
    </View>
  );
}

const { uiColors } = Theme;

/** In points. */
const KNOB = 26;
const HEIGHT = 44;

const styles = StyleSheet.create({
  // A browser would take the drag for scrolling or for selecting text.
  area: { height: HEIGHT, justifyContent: 'center', touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  disabled: { opacity: 0.37 },
  // The knob's centre keeps within it. Presses are measured from the left end of the area.
  way: { height: KNOB, marginHorizontal: KNOB / 2, justifyContent: 'center', pointerEvents: 'none' },
  line: {
    position: 'absolute',
    width: '100%',
    height: 4,
    borderRadius: 2,
    backgroundColor: uiColors.divider,
  },
  chosen: { backgroundColor: uiColors.button },
  knob: {
    position: 'absolute',
    width: KNOB,
    height: KNOB,
    marginLeft: -KNOB / 2,
    borderRadius: KNOB / 2,
    borderWidth: 2,
    borderColor: uiColors.card,
    backgroundColor: uiColors.button,
    shadowColor: '#000',
    shadowOpacity: 0.2,
    shadowRadius: 3,
    shadowOffset: { width: 0, height: 1 },
    elevation: 3,
  },
});
