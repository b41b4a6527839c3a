import { type ReactNode, useState } from 'react';
import { Platform, View } from 'react-native';
import { useKeyboard } from './useKeyboard';

/**
 * Stands around all that a window holds, the application's own and each modal one. Android draws its on-screen keyboard
 * over a window that reaches to the screen's edges; this leaves the content what the keyboard doesn't cover, web pages
 * included. On iOS and in browsers the content makes room by itself.
 */
export function KeyboardResize({ children }: { children: ReactNode }): ReactNode {
  return Platform.OS === 'android' ? <SmallerWindow>{children}</SmallerWindow> : children;
}

function SmallerWindow({ children }: { children: ReactNode }) {
  const [height, setHeight] = useState(0);
  const { top = height } = useKeyboard() ?? {};
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={{ flex: 1, paddingBottom: Math.max(0, height - top) }}
    >
      {children}
    </View>
  );
}
