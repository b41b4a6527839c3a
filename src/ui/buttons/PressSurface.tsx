import type { ReactNode } from 'react';
import { type LayoutChangeEvent, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { PressArea } from '../../platform/pressArea';
import { pressByKey } from '../../platform/pressByKey';
import { Theme } from '../../theme/Theme';

/** In points, on each side. */
const DEFAULT_HIT_SLOP = 15;

export interface PressSurfaceProps {
  /** Without it the surface takes no presses, and is a control only while it is `disabled`. */
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  /** Each of several quick presses counts. */
  repeats?: boolean;
  /** To the guest it stays in front while the screens change, as the arrow back does. */
  stays?: boolean;
  /** With another purpose it is another control, as a cross where the arrow back was. */
  purpose?: string | boolean;
  /** Shows the press, and does nothing. */
  unpressable?: boolean;
  /** How far beyond its edges the surface takes presses. */
  hitSlop?: number;
  /** Opacity of the pressed surface, where there is no ripple. */
  iosOpacity?: number;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  pointerEvents?: ViewStyle['pointerEvents'];
  /** For screen readers, when the content has no text that says what the press does. */
  accessibilityLabel?: string;
  /** What the surface is to a screen reader. */
  role?: 'button' | 'checkbox' | 'radio';
  checked?: boolean;
  /** What the press unfolds is there. */
  expanded?: boolean;
  /** -1 keeps the surface out of the way of guests who go through a screen by keyboard. */
  tabIndex?: 0 | -1;
  /** Things on the surface are pressed on their own. As one button it would hide them from screen readers. */
  withControls?: boolean;
  children?: ReactNode;
}

/** Whatever is pressed and stays where it is: rows, cards, icons. It knows how a press looks on each system. */
export function PressSurface({
  onPress,
  onLongPress,
  disabled,
  repeats,
  stays,
  purpose,
  unpressable,
  hitSlop = DEFAULT_HIT_SLOP,
  iosOpacity,
  style,
  onLayout,
  pointerEvents,
  accessibilityLabel,
  role = 'button',
  checked,
  expanded,
  tabIndex,
  withControls,
  children,
}: PressSurfaceProps) {
  const pressedOpacity = iosOpacity || 0.6;
  const isDisabled = disabled || !onPress;
  // Without the event, which a function with optional parameters would take for the first of them.
  const press = isDisabled || unpressable ? undefined : () => onPress();
  return (
    <Pressable
      role={onPress || disabled ? (withControls ? 'link' : role) : undefined}
      accessible={!withControls}
      {...(withControls && pressByKey('Enter', press))}
      aria-checked={checked}
      aria-expanded={expanded}
      tabIndex={tabIndex}
      accessibilityLabel={accessibilityLabel}
      disabled={isDisabled}
      repeats={repeats}
      stays={stays}
      purpose={purpose}
      onPress={press}
      onLongPress={onLongPress && !unpressable ? () => onLongPress() : undefined}
      hitSlop={hitSlop}
      android_ripple={{ color: Theme.uiColors.ripple }}
      onLayout={onLayout}
      style={({ pressed }) => [
        Platform.OS !== 'android' && { opacity: pressed ? pressedOpacity : 1 },
        pointerEvents && { pointerEvents },
        style,
      ]}
    >
      <PressArea reach={hitSlop} />
      {children}
    </Pressable>
  );
}
