import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';

/** The browser toolkit puts each modal at the end of the page, and so does this: the last one lies above. */
export const TopLayer = ({ children }: { children: ReactNode }): ReactNode =>
  createPortal(<View style={styles.layer}>{children}</View>, document.body);

const styles = StyleSheet.create({
  // As high as the modals.
  layer: { ...StyleSheet.absoluteFill, zIndex: 9999, pointerEvents: 'box-none' },
});
