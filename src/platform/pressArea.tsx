import type { ReactNode } from 'react';

export interface PressAreaProps {
  /** How far beyond its edges the control takes presses, in points. */
  reach?: number;
}

/** Belongs into a control that takes presses beyond its edges, before its content. Phones know that distance by themselves. */
export function PressArea(_props: PressAreaProps): ReactNode {
  return null;
}
