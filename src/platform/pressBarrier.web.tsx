import type { KeyboardEvent, MouseEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PressBarrierProps } from './pressBarrier';

type PressEvent = MouseEvent | KeyboardEvent;

const isPress = (event: PressEvent) => !('key' in event) || event.key === 'Enter' || event.key === ' ';

/** Browsers press by clicks and keys, which also climb out of a modal into the view that holds it. */
export function PressBarrier({ isShut, children }: PressBarrierProps) {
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
