import { type ReactNode, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useKeyboard } from '../../platform/useKeyboard';

/** Keeps its content above the on-screen keyboard, also where something else lies between it and the screen's edge. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const room = useRef<View>(null);
  const [bottom, setBottom] = useState(0);
  const { top = bottom } = useKeyboard() ?? {};
  // On Android the whole window stays above it.
  const paddingBottom = Platform.OS === 'android' ? 0 : Math.max(0, bottom - top);
  const measure = () => room.current?.measureInWindow((_x, y, _width, height) => setBottom(y + height));
  return (
    <View ref={room} onLayout={measure} style={[styles.room, { paddingBottom }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
