import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  Easing,
  KeyboardAvoidingView,
  type LayoutChangeEvent,
  Modal,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { screenSize } from '../../platform/screenSize';
import { KeyboardSpacer } from '../text/KeyboardSpacer';
import { panelBase, useVerticalDrag } from './useVerticalDrag';

/** In ms. */
const SLIDE_TIME = 280;
/** In points a second: a panel that is thrown down faster goes, however short its way was. */
const FLING = 800;

interface SheetModalProps {
  isVisible: boolean;
  backdropOpacity: number;
  onBackdropPress?: () => void;
  /** Without it Android's back button does nothing. */
  onBackPress?: () => void;
  /** The guest has swiped the sheet down. Without it the sheet stays where it is. */
  onSwipeComplete?: () => void;
  /** How far a swipe must go, in points. */
  swipeThreshold?: number;
  /** A slight swipe over the content moves the sheet too; otherwise lists in it come before the sheet. */
  swipeOverLists?: boolean;
  /** The sheet has gone. */
  onHide?: () => void;
  avoidKeyboard?: boolean;
  onPanelLayout?: (event: LayoutChangeEvent) => void;
  /** Of the layer over the whole screen. */
  style?: StyleProp<ViewStyle>;
  panelStyle?: StyleProp<ViewStyle>;
  /** The panel's upper part, over the content. */
  header?: ReactNode;
  children?: ReactNode;
}

/** A panel that rises from the lower edge over everything else. It comes and goes as its owner says. */
export function SheetModal({
  isVisible,
  backdropOpacity,
  onBackdropPress,
  onBackPress,
  onSwipeComplete,
  swipeThreshold = 100,
  swipeOverLists,
  onHide,
  avoidKeyboard = false,
  onPanelLayout,
  style,
  panelStyle,
  header,
  children,
}: SheetModalProps) {
  const [isShown, setIsShown] = useState(isVisible);
  if (isVisible && !isShown) setIsShown(true);
  /** 0 until the panel has been laid out, out of sight. */
  const [height, setHeight] = useState(0);
  const [position] = useState(() => new Animated.Value(screenSize().height));

  const isLaidOut = height > 0;

  const slide = (toValue: number, then?: () => void) =>
    Animated.timing(position, {
      toValue,
      duration: SLIDE_TIME,
      easing: toValue === 0 ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      useNativeDriver,
    }).start(({ finished }) => {
      if (finished) then?.();
    });
  const leave = useEffectEvent(() => {
    setIsShown(false);
    setHeight(0);
    position.setValue(screenSize().height);
    onHide?.();
  });
  const move = useEffectEvent(() => {
    if (isVisible) slide(0);
    else if (isLaidOut) slide(height, leave);
    else leave();
  });
  useEffect(() => {
    if (isShown && (isLaidOut || !isVisible)) move();
  }, [isShown, isVisible, isLaidOut]);

  const layOut = (event: LayoutChangeEvent) => {
    const newHeight = event.nativeEvent.layout.height;
    if (!isLaidOut) position.setValue(newHeight);
    setHeight(newHeight);
    onPanelLayout?.(event);
  };

  const drag = useVerticalDrag({
    position,
    topLimit: 0,
    enabled: onSwipeComplete !== undefined,
    content: swipeOverLists ? 'easily' : 'afterLists',
    onRelease: (offset, velocity) => {
      // The owner's answer turns the panel round again.
      slide(0);
      if (offset > swipeThreshold || velocity > FLING) onSwipeComplete?.();
    },
  });

  const opacity = position.interpolate({
    inputRange: [0, height || screenSize().height],
    outputRange: [backdropOpacity, 0],
    extrapolate: 'clamp',
  });
  return (
    <Modal
      visible={isShown}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onBackPress}
    >
      <KeyboardAvoidingView behavior="padding" enabled={avoidKeyboard} style={[styles.screen, style]}>
        <Animated.View
          style={[styles.backdrop, { opacity }]}
          onStartShouldSetResponder={() => true}
          onResponderRelease={onBackdropPress}
        />
        <Animated.View
          {...drag.panel}
          onLayout={layOut}
          onAccessibilityEscape={onBackdropPress}
          style={[panelBase, styles.panel, panelStyle, { transform: [{ translateY: position }] }]}
        >
          <View style={styles.header} {...drag.header}>
            {header}
          </View>
          <View style={styles.content}>{children}</View>
        </Animated.View>
        {/* The browser toolkit's own avoiding view does nothing. */}
        {Platform.OS === 'web' && avoidKeyboard && <KeyboardSpacer />}
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: '#000' },
  panel: { overflow: 'hidden' },
  header: { zIndex: 1 },
  content: { flexGrow: 1, flexShrink: 1 },
});
