import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { Loader } from '../../ui/widgets/Loader';
import { signInResults } from '../types';

interface AuthButtonProps {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /** For a code that registers somebody: the way to the sign-in, should he have an account already. */
  goBack?: () => void;
}

/** The main button of the screens that sign a guest in. */
export function AuthButton({ label, onPress, disabled, goBack }: AuthButtonProps) {
  const isLoading = useAppSelector((state) => state.auth.authLoading);
  const error = useAppSelector((state) => state.auth.authError);
  if (isLoading) {
    return (
      <View style={styles.loader}>
        <Loader />
      </View>
    );
  }
  if (goBack && error?.code === signInResults.alreadyRegistered) {
    return <DefaultButton label={Theme.dictionary.auth.signInButton} onPress={goBack} />;
  }
  return <DefaultButton label={label} onPress={onPress} disabled={disabled || error !== null} />;
}

const styles = StyleSheet.create({
  loader: { height: 50 },
});
