import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type ApplicationState, onAppStateChange } from '../../platform/appState';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { Loader } from '../../ui/widgets/Loader';
import { cabinetQRCodeSelector } from '../selectors';
import { QRCode } from './QRCode';
import { Timer } from './Timer';
import { getQRCodeValue } from './thunks';

/** The code that the guest shows to the waiter, for as long as it is good. */
export function QRCodeScreen() {
  const code = useAppSelector(cabinetQRCodeSelector);
  const dispatch = useAppDispatch();
  const [appState, setAppState] = useState<ApplicationState>('active');
  // The code itself rather than a flag: the next one is good by itself.
  const [expiredCode, setExpiredCode] = useState<object>();

  // Before anything is drawn: the last code may have run out since.
  useLayoutEffect(() => {
    dispatch(getQRCodeValue());
  }, [dispatch]);
  useEffect(() => {
    let last: ApplicationState = 'active';
    return onAppStateChange((state) => {
      if (state === 'active' && last !== 'active') dispatch(getQRCodeValue());
      last = state;
      setAppState(state);
    });
  }, [dispatch]);

  if (!code) return <Loader size="small" />;
  const texts = Theme.dictionary.qrCode;
  const hasFailed = 'error' in code;
  const isGood = !hasFailed && code !== expiredCode;
  return (
    <View style={styles.column}>
      {isGood && (
        <Timer
          message={texts.activeFor}
          endTime={code.timerEnd}
          isRunning={appState === 'active'}
          onTimerFinished={() => setExpiredCode(code)}
        />
      )}
      <View role="img" aria-label={texts.button} style={!isGood && styles.faint}>
        <QRCode value={hasFailed ? code.error : code.value} error={!isGood} size={190} />
      </View>
      <Text aria-live="polite" style={[styles.message, !isGood && styles.failure]}>
        {hasFailed ? texts.failed : isGood ? texts.valid : texts.expired}
      </Text>
      {!isGood && (
        <DefaultButton
          label={texts.generate}
          onPress={() => dispatch(getQRCodeValue())}
          style={styles.button}
        />
      )}
    </View>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: sizes.padding },
  faint: { opacity: 0.3 },
  message: { ...fonts.description, textAlign: 'center' },
  failure: { color: colors.error },
  button: { alignSelf: 'stretch' },
});
