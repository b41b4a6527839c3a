import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { Theme } from '../../theme/Theme';
import { windowAtStart } from '../../theme/windowSizes';
import { PressSurface } from '../buttons/PressSurface';
import { HIDDEN_SCALE } from '../popIn';
import { Icon } from '../widgets/Icon';

/** The button shows only further down than this, in points. */
const FAR = 2 * windowAtStart.height;

export interface ToTopButtonHandle {
  /** Tells the button where the list stands. */
  follow: (offset: number) => void;
}

/** Leads a guest who has scrolled far, and turns back, to the beginning of the list. */
export function ToTopButton({ ref, onPress }: { ref: Ref<ToTopButtonHandle>; onPress: () => void }) {
  const [scale] = useState(() => new Animated.Value(HIDDEN_SCALE));
  const [isVisible, setIsVisible] = useState(false);
  const lastOffset = useRef(0);

  const follow = (offset: number) => {
    if (offset <= FAR) setIsVisible(false);
    else if (offset !== lastOffset.current) setIsVisible(offset < lastOffset.current);
    lastOffset.current = offset;
  };
  useImperativeHandle(ref, () => ({ follow }));

  useEffect(() => {
    Animated.timing(scale, {
      toValue: isVisible ? 1 : HIDDEN_SCALE,
      duration: isVisible ? 700 : 230,
      easing: isVisible ? Easing.bounce : undefined,
      useNativeDriver,
    }).start();
  }, [isVisible, scale]);

  return (
    <Animated.View aria-hidden={!isVisible} style={[styles.place, { transform: [{ scale }] }]}>
      <PressSurface
        disabled={!isVisible}
        onPress={onPress}
        accessibilityLabel={Theme.dictionary.basic.toTop}
        style={styles.button}
      >
        <Icon name="ios-arrow-up" size={24} color="white" />
      </PressSurface>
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
