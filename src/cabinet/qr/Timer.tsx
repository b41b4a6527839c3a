import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';

const SECOND = 1000;

interface TimerProps {
  /** Device time in ms. */
  endTime: number;
  /** It stands still while the application is in the background. */
  isRunning: boolean;
  message: string;
  onTimerFinished: () => void;
}

/** Counts down the time that is left. */
export function Timer({ endTime, isRunning, message, onTimerFinished }: TimerProps) {
  const [secondsLeft, setSecondsLeft] = useState(() => secondsUntil(endTime));
  const finish = useEffectEvent(onTimerFinished);
  useEffect(() => {
    if (!isRunning) return;
    let left = secondsUntil(endTime);
    setSecondsLeft(left);
    if (left <= 0) {
      finish();
      return;
    }
    const tick = setInterval(() => {
      left -= 1;
      setSecondsLeft(left);
      if (left > 0) return;
      clearInterval(tick);
      finish();
    }, SECOND);
    return () => clearInterval(tick);
  }, [endTime, isRunning]);

  return (
    <View style={styles.timer}>
      <Text style={styles.message}>{message}</Text>
      <Text role="timer" style={styles.digits}>
        {clock(secondsLeft)}
      </Text>
    </View>
  );
}

const secondsUntil = (time: number) => Math.max(0, Math.round((time - Date.now()) / SECOND));

/** "00:02:05", with a little room around the colons. */
const clock = (seconds: number): string =>
  [seconds / 3600, (seconds % 3600) / 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join('\u2009:\u2009');

const { fonts } = Theme;

const styles = StyleSheet.create({
  timer: { alignItems: 'center', gap: Theme.sizes.smallPadding },
  message: { ...fonts.caption, color: fonts.title.color, fontWeight: '400', textAlign: 'center' },
  digits: { ...fonts.bigTitle, fontVariant: ['tabular-nums'] },
});
