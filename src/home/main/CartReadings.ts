import { useEffect, useEffectEvent, useRef } from 'react';
import { readings } from '../../cart/clientState/readings';
import { useAppSelector } from '../../store/hooks';

/** Calls after each reading of the cart, also after one that changes nothing. Draws nothing. */
export function CartReadings({ onRead }: { onRead: () => void }) {
  const reading = useAppSelector(() => readings.stored);
  const known = useRef(reading);
  const tell = useEffectEvent(onRead);
  useEffect(() => {
    if (known.current !== reading) tell();
    known.current = reading;
  }, [reading]);
  return null;
}
