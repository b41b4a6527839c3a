import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { screen } from '../../theme/screen';
import { Theme } from '../../theme/Theme';
import { Pressable } from '../buttons/Pressable';
import { HIDDEN_SCALE } from '../popIn';
import { Icon } from '../widgets/Icon';

/** The button shows only further down than this, in points. */
const FAR = 2 * screen.height;

export interface ToTopButtonHandle {
  /** Tells the button where the list stands. */
  follow: (offset: number, isDragging: boolean) => void;
}

/** Leads a guest who has scrolled far, and turns back, to the beginning of the list. */
export function ToTopButton({ ref, onPress }: { ref: Ref<ToTopButtonHandle>; onPress: () => void }) {
  const [scale] = useState(() => new Animated.Value(HIDDEN_SCALE));
  const state = useRef({ isVisible: false, isMoving: false, lastOffset: 0 });

  const show = (isVisible: boolean) => {
    if (state.current.isMoving || state.current.isVisible === isVisible) return;
    state.current = { ...state.current, isVisible, isMoving: true };
    Animated.timing(scale, {
      toValue: isVisible ? 1 : HIDDEN_SCALE,
      duration: isVisible ? 700 : 230,
      easing: isVisible ? Easing.bounce : undefined,
      useNativeDriver,
    }).start(() => {
      state.current.isMoving = false;
    });
  };
  const follow = (offset: number, isDragging: boolean) => {
    const { lastOffset } = state.current;
    if (offset <= FAR) show(false);
    else if (isDragging && offset !== lastOffset) show(offset < lastOffset);
    state.current.lastOffset = offset;
  };
  useImperativeHandle(ref, () => ({ follow }));

  return (
    <Animated.View style={[styles.place, { transform: [{ scale }] }]}>
      <Pressable onPress={onPress} style={styles.button}>
        <Icon name="ios-arrow-up" size={24} color="white" />
      </Pressable>
    </Animated.View>
  );
}

const { sizes, uiColors } = Theme;

const SIDE = 42;

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: sizes.padding, alignSelf: 'center' },
  button: {
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: uiColors.button,
    shadowColor: uiColors.button,
    shadowOffset: { width: 0, height: 4 },
    shadowRadius: 3,
    shadowOpacity: 0.4,
    elevation: 4,
  },
});
