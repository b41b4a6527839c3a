import { useEffect, useEffectEvent, useReducer } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { announce } from '../../platform/announce';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { TextButton } from '../../ui/buttons/TextButton';
import { changeResendTimerEndTime } from '../actions';
import { changeResendTimerReset } from '../form/actions';
import { signInResults } from '../types';

const SECOND = 1000;

interface ResendCountdownProps {
  /** Asks for another code. */
  onPress?: () => void;
  /** No button follows the countdown. */
  onlyTimer?: boolean;
  /** The button's label, when it isn't the usual one. */
  resendMessage?: string;
  /** The countdown's text, with "<PLACEHOLDER>" for the seconds. */
  resendTimerMessage?: string;
}

/** How long the guest waits until he can ask for another code; then the button that does. */
export function ResendCountdown({
  onPress,
  onlyTimer,
  resendMessage,
  resendTimerMessage,
}: ResendCountdownProps) {
  const availableAfter = useAppSelector((state) => state.authForm.resendCodeAvailableAfter);
  const isLoading = useAppSelector((state) => state.auth.authLoading);
  const isRegistered = useAppSelector(
    (state) => state.auth.authError?.code === signInResults.alreadyRegistered,
  );
  const { auth } = Theme.dictionary;
  const label = resendMessage ?? auth.resendCode;
  const timeLeft = useTimeLeft(availableAfter, () => {
    if (!onlyTimer) announce(label);
  });
  if (isLoading || isRegistered || availableAfter === null) return null;

  const isWaiting = timeLeft > SECOND;
  // Where codes come by call, nobody is called twice: the end of the wait forgets it.
  const isLastSecond = timeLeft > 0 && AppConfigService.getInstance().flashcall;
  const text = resendTimerMessage ?? auth.resendCodeAfter;
  return (
    <View style={styles.row}>
      {isWaiting && (
        <Text role="timer" style={styles.countdown}>
          {text.replace('<PLACEHOLDER>', () => String(Math.round(timeLeft / SECOND)))}
        </Text>
      )}
      {!onlyTimer && onPress && (
        <View aria-live="polite">
          {!isWaiting && !isLastSecond && <TextButton label={label} onPress={onPress} />}
        </View>
      )}
    </View>
  );
}

/** In ms, read from the clock once a second: a phone that sleeps counts no seconds. */
function useTimeLeft(end: number | null, onEnd: () => void): number {
  const dispatch = useAppDispatch();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const finish = useEffectEvent((time: number) => {
    dispatch(changeResendTimerEndTime(time - SECOND));
    if (AppConfigService.getInstance().flashcall) dispatch(changeResendTimerReset());
    else onEnd();
  });
  useEffect(() => {
    if (end === null || end <= Date.now()) return;
    const timer = setInterval(() => {
      redraw();
      if (Date.now() < end - SECOND / 2) return;
      clearInterval(timer);
      finish(end);
    }, SECOND);
    return () => clearInterval(timer);
  }, [end]);
  return end === null ? 0 : end - Date.now();
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: { minHeight: 30, alignItems: 'center', justifyContent: 'center', paddingHorizontal: sizes.padding },
  countdown: { ...fonts.description, textAlign: 'center' },
});
