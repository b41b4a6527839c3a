import { useState } from 'react';
import { useAppSelector } from '../store/hooks';
import { clientStateLoadingSelector } from './clientState/selectors';

/**
 * Tells whether a change of the cart is under way: from its request until the cart has been read again. What is
 * followed has to end in any case.
 */
export function useCartChange(): [isUnderWay: boolean, follow: (change: Promise<unknown>) => Promise<void>] {
  const [step, setStep] = useState<'none' | 'sending' | 'reading'>('none');
  // Readings for other reasons draw nothing again.
  const isRead = useAppSelector((state) => step === 'reading' && !clientStateLoadingSelector(state));
  if (isRead) setStep('none');
  const follow = async (change: Promise<unknown>) => {
    setStep('sending');
    await change;
    setStep('reading');
  };
  return [step !== 'none', follow];
}
