import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export interface PressBarrierProps {
  isShut: () => boolean;
  children: ReactNode;
}

/**
 * Stands around a layer that lies over a screen: while it is shut, nothing in it can be pressed. In a browser it also
 * keeps a press in the layer from being one on what the layer was drawn in.
 */
export const PressBarrier = ({ isShut, children }: PressBarrierProps) => (
  <View style={styles.whole} onStartShouldSetResponderCapture={isShut}>
    {children}
  </View>
);

const styles = StyleSheet.create({ whole: { flex: 1 } });
