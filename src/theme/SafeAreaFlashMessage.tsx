import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNativeDriver } from '../platform/animation';
import { Pressable } from '../platform/Pressable';
import { TopLayer } from '../platform/topLayer';
import { flashMessages, type ShownMessage } from './flashMessages';
import { Theme } from './Theme';

/** How long a message takes to come and to go, in ms. */
const MOTION = 180;

interface Props {
  /** An edge of the safe area, or a distance of one's own from an edge of the screen. */
  readonly position?: 'top' | 'bottom' | { readonly top: number } | { readonly bottom: number };
  /** Cards that stand free of the screen's edges instead of bars. */
  readonly floating?: boolean;
}

/** Of a push message's title, and of its text: whoever sends it mustn't cover what the guest is doing. */
const MOST_LINES = 4;

/** Draws the flash messages over everything that is rendered before it. */
export function SafeAreaFlashMessage({ position, floating = false }: Props) {
  const messages = useSyncExternalStore(
    flashMessages.subscribe,
    flashMessages.current,
    flashMessages.current,
  );
  const insets = useSafeAreaInsets();
  if (messages.length === 0) return null;

  const place =
    position === 'top' || position === 'bottom' ? { [position]: insets[position] } : (position ?? { top: 0 });
  return (
    <TopLayer>
      <View style={[styles.host, place]} pointerEvents="box-none" testID="flash-host">
        {messages.map((message) => (
          <Message key={message.id} message={message} floating={floating} />
        ))}
      </View>
    </TopLayer>
  );
}

function Message({ message, floating }: { message: ShownMessage; floating: boolean }) {
  const { id, duration, color, backgroundColor, icon, description } = message;
  const shown = useRef(new Animated.Value(0)).current;

  const move = (toValue: number, done?: () => void) =>
    Animated.timing(shown, { toValue, duration: MOTION, useNativeDriver }).start(done);
  const leave = () => move(0, () => flashMessages.dismiss(id));
  const stay = useEffectEvent(() => {
    move(1);
    const timer = setTimeout(leave, duration);
    return () => clearTimeout(timer);
  });
  useEffect(() => stay(), []);

  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [-24, 0] });
  return (
    <Animated.View
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      style={[floating && styles.floating, { opacity: shown, transform: [{ translateY }] }]}
    >
      <View style={[styles.ground, floating && styles.rounded]}>
        <Pressable
          onPress={leave}
          style={[styles.message, floating && styles.corners, { backgroundColor }]}
          testID="flash-message"
        >
          {icon && <Ionicons name={icon} size={24} color={Theme.colors.accent} style={styles.icon} />}
          <View style={styles.texts}>
            <Text
              numberOfLines={description === undefined ? undefined : MOST_LINES}
              style={[Theme.fonts.title, styles.title, { color }, !icon && styles.onColor]}
            >
              {message.message}
            </Text>
            {description ? (
              <Text numberOfLines={MOST_LINES} style={[Theme.fonts.description, { color }]}>
                {description}
              </Text>
            ) : null}
          </View>
        </Pressable>
      </View>
    </Animated.View>
  );
}

const { padding, halfPadding } = Theme.sizes;
const corners = { borderRadius: Theme.radius.card };

const styles = StyleSheet.create({
  host: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  floating: {
    width: '100%',
    // As wide as the header that it covers: a title cut at its sides would look broken.
    paddingHorizontal: halfPadding / 2,
    paddingTop: halfPadding / 2,
  },
  message: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: padding,
    paddingVertical: 12,
  },
  /** A header's title would otherwise show through a translucent message. */
  ground: { width: '100%', backgroundColor: 'black' },
  /** The line parts an error from a header of much the same red. */
  corners: { ...corners, borderWidth: 1, borderColor: 'rgba(255,255,255,0.6)' },
  rounded: { ...corners, ...Theme.shadow, shadowOpacity: 0.2 },
  icon: { marginRight: padding },
  texts: { flexShrink: 1 },
  title: { lineHeight: 21 },
  /** Keeps white words readable on the light green of a success. */
  onColor: {
    textShadowColor: 'rgba(0,0,0,0.35)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
});
