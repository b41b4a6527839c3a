import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { PressAreaProps } from './pressArea';

/** In points. What is larger needs nothing beyond its edges, where it would only get in its neighbours' way. */
const FINGER = 44;

/** Browsers know no press area beyond a control's edges, but a press on what lies in the control counts. */
export function PressArea({ reach = 0 }: PressAreaProps): ReactNode {
  if (reach === 0) return null;
  const side = `max(100%, min(${FINGER}px, 100% + ${2 * reach}px))` as ViewStyle['width'];
  return <View style={[styles.area, { width: side, height: side }]} />;
}

const styles = StyleSheet.create({
  area: { position: 'absolute', top: '50%', left: '50%', transform: 'translate(-50%, -50%)' },
});
