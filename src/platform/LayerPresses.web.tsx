import { type KeyboardEvent, type MouseEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayerPressesProps } from './LayerPresses';
import { AT_ONCE } from './Pressable';

type PressEvent = MouseEvent | KeyboardEvent;

const isPress = (event: PressEvent) => !('key' in event) || event.key === 'Enter' || event.key === ' ';

/** Browsers press by clicks and keys, which also climb out of a modal into the view that holds it. */
export function LayerPresses({ isLeaving, children }: LayerPressesProps) {
  const [came] = useState(() => performance.now());
  const isShut = () => isLeaving || performance.now() - came <= AT_ONCE;
  const keepIn = (event: PressEvent) => {
    if (isPress(event)) event.stopPropagation();
  };
  const keepOut = (event: PressEvent) => {
    if (!isPress(event) || !isShut()) return;
    event.stopPropagation();
    event.preventDefault();
  };
  return (
    <div
      role="none"
      style={{ display: 'contents' }}
      onClick={keepIn}
      onKeyDown={keepIn}
      onClickCapture={keepOut}
      onKeyDownCapture={keepOut}
    >
      <View style={styles.whole} onStartShouldSetResponderCapture={isShut}>
        {children}
      </View>
    </div>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
