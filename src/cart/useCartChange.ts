import { useState } from 'react';
import { useAppSelector } from '../store/hooks';
import { clientStateLoadingSelector } from './clientState/selectors';

/**
 * Tells whether a change of the cart is under way: from its request until the cart has been read again. What is
 * followed has to end in any case.
 */
export function useCartChange(): [isUnderWay: boolean, follow: (change: Promise<unknown>) => Promise<void>] {
  const isCartLoading = useAppSelector(clientStateLoadingSelector);
  const [step, setStep] = useState<'none' | 'sending' | 'reading'>('none');
  if (step === 'reading' && !isCartLoading) setStep('none');
  const follow = async (change: Promise<unknown>) => {
    setStep('sending');
    await change;
    setStep('reading');
  };
  return [step !== 'none', follow];
}
