import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AT_ONCE } from './Pressable';

export interface LayerPressesProps {
  isLeaving: boolean;
  children: ReactNode;
}

/**
 * Stands around a layer that lies over a screen: nothing within takes a press, a drag or a key when it has only just
 * come, and as soon as it leaves. In a browser it also keeps a press in the layer from being one on what the layer was
 * drawn in.
 */
export function LayerPresses({ isLeaving, children }: LayerPressesProps) {
  const [came] = useState(() => performance.now());
  const isShut = () => isLeaving || performance.now() - came <= AT_ONCE;
  return (
    <View style={styles.whole} onStartShouldSetResponderCapture={isShut}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
