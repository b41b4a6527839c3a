/*
 * Renders the login field as a masked input for an existing password, handing the caller's
 * `onChange` over as the field's `onChangeText`.
 */
import { StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';
import { LoginField, type LoginFieldProps } from '../login/LoginField';
import { LONGEST_PASSWORD } from '../passwordLength';

/** The password that a guest signs in with. */
export function PasswordField({ onChange, ...field }: LoginFieldProps) {
  const { enterPassword } = Theme.dictionary.auth;
  // The caller's props are spread first, so the settings after them win wherever both name the
  // same one.
  return (
    <LoginField
      {...field}
      onChangeText={onChange}
      secureTextEntry
      maxLength={LONGEST_PASSWORD}
      accessibilityLabel={enterPassword}
      placeholder={enterPassword}
      returnKeyType="go"
      autoCapitalize="none"
      autoComplete="current-password"
      autoCorrect={false}
      style={styles.centred}
    />
  );
}

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
});
