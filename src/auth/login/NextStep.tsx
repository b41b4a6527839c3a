import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { announce } from '../../platform/announce';
import { Theme } from '../../theme/Theme';
import { AuthButton } from './AuthButton';
import { ResendCountdown } from './ResendCountdown';

const SECOND = 1000;

interface NextStepProps {
  /** Device time in ms before which no code is sent, to whatever number. */
  availableAfter: number | null;
  disabled: boolean;
  /** The guest sees it. */
  isInFront: boolean;
  onPress: () => void;
}

/** Leads on from the phone number. After a code was sent, the wait for the next one stands in its place. */
export function NextStep({ availableAfter, disabled, isInFront, onPress }: NextStepProps) {
  const { nextStep } = Theme.dictionary.basic;
  const isWaiting = useIsAhead(availableAfter, () => {
    if (isInFront) announce(nextStep);
  });
  return (
    <View aria-live="polite">
      {isWaiting ? (
        <ResendCountdown onlyTimer />
      ) : (
        <AuthButton label={nextStep} disabled={disabled} onPress={onPress} />
      )}
    </View>
  );
}

function useIsAhead(time: number | null, onPassed: () => void): boolean {
  const [passed, setPassed] = useState<number | null>(null);
  const pass = useEffectEvent(() => {
    setPassed(time);
    onPassed();
  });
  useEffect(() => {
    if (time === null || time <= Date.now()) return;
    let timer: ReturnType<typeof setTimeout>;
    // The clock goes on while a phone sleeps, and timers don't.
    const look = () => {
      const left = time - Date.now();
      if (left > 0) timer = setTimeout(look, Math.min(left, SECOND));
      else pass();
    };
    look();
    return () => clearTimeout(timer);
  }, [time]);
  return time !== null && time !== passed && time > Date.now();
}
