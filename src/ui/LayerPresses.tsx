import { type ReactNode, useState } from 'react';
import { PressBarrier } from '../platform/pressBarrier';

/** In ms. The tap that opened a layer may end on it, and a quick second one is meant for the screen below. */
export const JUST_CAME = 300;

interface LayerPressesProps {
  isLeaving: boolean;
  children: ReactNode;
}

/** Nothing within can be pressed when it has only just come, and as soon as it leaves. */
export function LayerPresses({ isLeaving, children }: LayerPressesProps) {
  const [settled] = useState(() => Date.now() + JUST_CAME);
  return <PressBarrier isShut={() => isLeaving || Date.now() <= settled}>{children}</PressBarrier>;
}
