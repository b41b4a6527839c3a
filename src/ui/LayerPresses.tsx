import { type ReactNode, useState } from 'react';
import { JUST_CAME } from '../platform/Pressable';
import { PressBarrier } from '../platform/pressBarrier';

interface LayerPressesProps {
  isLeaving: boolean;
  children: ReactNode;
}

/** Nothing within takes a press, a drag or a key when it has only just come, and as soon as it leaves. */
export function LayerPresses({ isLeaving, children }: LayerPressesProps) {
  const [settled] = useState(() => performance.now() + JUST_CAME);
  return <PressBarrier isShut={() => isLeaving || performance.now() <= settled}>{children}</PressBarrier>;
}
