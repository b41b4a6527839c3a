import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { type KeyboardFrame, onKeyboardHidden, onKeyboardShown } from '../../platform/keyboard';
import { Theme } from '../../theme/Theme';
import { keyboardLift } from './keyboardLift';

/** In ms, where the keyboard doesn't tell its own time. */
const UP_TIME = 150;
const DOWN_TIME = 100;

/** A browser brings the field with the focus into sight by itself. */
const followsKeyboard = Platform.OS !== 'web';

/** There is one keyboard, so all screens share what is known of it: a form may open while it is up. */
const shared: { keyboard?: KeyboardFrame; avoidHeight: number; isFollowed: boolean } = {
  avoidHeight: 0,
  isFollowed: false,
};

function followKeyboard(): void {
  if (shared.isFollowed) return;
  shared.isFollowed = true;
  onKeyboardShown((keyboard) => {
    shared.keyboard ??= keyboard;
  });
  onKeyboardHidden(() => {
    shared.keyboard = undefined;
  });
}

interface TextFieldScrollViewProps
  extends Pick<ScrollViewProps, 'keyboardShouldPersistTaps' | 'keyboardDismissMode'> {
  /** Where the field with the focus begins in the content, as its `onFocus` tells. */
  avoidHeight?: number;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  rootColor?: string;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  children?: ReactNode;
}

/** Holds a form and moves it up when the keyboard would cover the field with the focus. */
export function TextFieldScrollView({
  avoidHeight = 0,
  style,
  contentContainerStyle,
  rootColor = Theme.uiColors.card,
  onScroll,
  children,
  ...scrollProps
}: TextFieldScrollViewProps) {
  const [lift] = useState(() => new Animated.Value(0));
  const list = useRef<ScrollView>(null);
  const scrollOffset = useRef(0);

  const moveUp = (toValue: number, duration: number) =>
    Animated.timing(lift, { toValue, duration, useNativeDriver }).start();
  const liftFor = (keyboard: KeyboardFrame) => {
    const distance = keyboardLift(keyboard, avoidHeight, scrollOffset.current);
    if (Platform.OS !== 'android') moveUp(distance, keyboard.duration || UP_TIME);
    // There the list ends where the keyboard begins, and what is moved up would only leave a gap.
    else if (distance > 0) list.current?.scrollTo({ y: scrollOffset.current + distance });
  };
  /** Android's list can be scrolled further once it has become smaller. */
  const onListLayout = () => {
    if (Platform.OS === 'android' && shared.keyboard) liftFor(shared.keyboard);
  };

  const followField = useEffectEvent(() => {
    if (!shared.keyboard) return;
    if (avoidHeight > shared.avoidHeight) liftFor(shared.keyboard);
    shared.avoidHeight = avoidHeight;
  });
  useEffect(() => followField(), [avoidHeight]);

  const isKeyboardUp = useRef(false);
  const onShown = useEffectEvent((keyboard: KeyboardFrame) => {
    if (!isKeyboardUp.current) liftFor(keyboard);
    isKeyboardUp.current = true;
  });
  const onHidden = useEffectEvent((keyboard: KeyboardFrame) => {
    isKeyboardUp.current = false;
    moveUp(0, keyboard.duration || DOWN_TIME);
  });
  useEffect(() => {
    if (!followsKeyboard) return;
    followKeyboard();
    isKeyboardUp.current = shared.keyboard !== undefined;
    const ends = [onKeyboardShown(onShown), onKeyboardHidden(onHidden)];
    return () => {
      for (const end of ends) end();
    };
  }, []);

  return (
    <View style={[styles.root, { backgroundColor: rootColor }, style]}>
      <Animated.View style={[styles.content, { transform: [{ translateY: Animated.multiply(lift, -1) }] }]}>
        <ScrollView
          {...scrollProps}
          ref={list}
          onLayout={onListLayout}
          scrollEventThrottle={16}
          onScroll={(event) => {
            scrollOffset.current = event.nativeEvent.contentOffset.y;
            onScroll?.(event);
          }}
          contentContainerStyle={[styles.filling, contentContainerStyle]}
        >
          {children}
        </ScrollView>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, overflow: 'hidden' },
  content: { flex: 1 },
  filling: { flexGrow: 1 },
});
