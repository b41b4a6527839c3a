import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { isCaptchaShownSelector } from './selectors';

/** The part of a screen that its captcha covers. Android's screen readers find their way under a layer. */
export function BelowCaptcha({ children }: { children: ReactNode }) {
  const isCovered = useAppSelector(isCaptchaShownSelector);
  return (
    <View importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'} style={styles.whole}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
