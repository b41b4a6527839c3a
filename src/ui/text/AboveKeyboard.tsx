import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { onKeyboardHidden, onKeyboardShown } from '../../platform/keyboard';

/** Keeps its content above the on-screen keyboard, also where something else lies between it and the screen's edge. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const room = useRef<View>(null);
  const [bottom, setBottom] = useState(0);
  const [keyboardTop, setKeyboardTop] = useState(Number.POSITIVE_INFINITY);
  useEffect(() => {
    // There the whole window stays above it.
    if (Platform.OS === 'android') return;
    const ends = [
      onKeyboardShown(({ top }) => setKeyboardTop(top)),
      onKeyboardHidden(() => setKeyboardTop(Number.POSITIVE_INFINITY)),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, []);
  const measure = () => room.current?.measureInWindow((_x, y, _width, height) => setBottom(y + height));
  return (
    <View
      ref={room}
      onLayout={measure}
      style={[styles.room, { paddingBottom: Math.max(0, bottom - keyboardTop) }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
