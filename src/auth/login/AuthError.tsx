import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { announce } from '../../platform/announce';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { authErrorText } from './authErrorText';

interface AuthErrorProps {
  /** As the guest typed it. */
  phone: string;
  /** Takes no room while there is no error. */
  hideEmpty?: boolean;
}

/** Why signing in has failed. */
export function AuthError({ phone, hideEmpty }: AuthErrorProps) {
  const error = useAppSelector((state) => state.auth.authError);
  const text = error && authErrorText(error, phone);
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
  if (!text && hideEmpty) return null;
  return (
    <View style={styles.block}>
      {text && (
        <Text role="alert" aria-live="assertive" style={styles.text}>
          {text}
        </Text>
      )}
    </View>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  block: { marginTop: sizes.padding, minHeight: 20, alignItems: 'center' },
  text: { ...fonts.description, textAlign: 'center', color: colors.error },
});
