/*
 * Leads the guest through three steps: a new password, its repetition and the result. The screen
 * holds the step and both passwords, while the step components show them and report back through
 * callbacks. Showing the result is what sends the password, so that step is entered just once the
 * two texts match. Going back from the repetition, or trying again after a failure, starts over
 * with empty fields.
 */
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { StackActions } from '@react-navigation/native';
import { type ReactNode, useContext } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { ScreenProps } from '../../navigation/routeParams';
import { useKeyboardHeight } from '../../platform/useKeyboardHeight';
import { Theme } from '../../theme/Theme';
import { ApplicationScreen } from '../../ui/screens/ApplicationScreen';
import { PasswordChangeResult } from './PasswordChangeResult';
import { PasswordStep } from './PasswordStep';
import { isLongEnough, metRequirements } from './passwordRules';

/**
 * Both passwords live here because a step is unmounted when the next one takes its place, and the
 * result needs the two together.
 */
interface ChangePasswordState {
  step: 'password' | 'confirmation' | 'result';
  password: string;
  passwordConfirm: string;
}

/**
 * Serves as the first state and as the reset. setState merges into a new object, so this one stays
 * unchanged.
 */
const beginning: ChangePasswordState = { step: 'password', password: '', passwordConfirm: '' };

/** Lets a guest who signs in with a password choose another one. */
export class ChangePasswordScreen extends ApplicationScreen<
  ScreenProps<'ChangePassword'>,
  ChangePasswordState
> {
  override state = beginning;

  /** Whatever the guest has opened meanwhile stays. */
  private readonly close = () => {
    const { navigation, route } = this.props;
    // A plain pop takes off the top route. With source and target it takes off this one, even
    // under others; the router heeds source just when target is the key of its own state, hence
    // the function, which receives that state.
    navigation.dispatch(({ key }) => ({ ...StackActions.pop(), source: route.key, target: key }));
  };

  override renderScreen(): ReactNode {
    return (
      <SafeAreaView style={styles.screen}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.scrolled}>
          <View style={styles.content}>{this.renderStep()}</View>
        </ScrollView>
        <KeyboardRoom />
      </SafeAreaView>
    );
  }

  /**
   * The two PasswordStep elements stand in the same place, so their keys matter: without them
   * React would keep one instance, and the repetition would inherit a step that has already left
   * and takes no more input.
   */
  private renderStep(): ReactNode {
    const { password, passwordConfirm, step } = this.state;
    const { basic, cabinet } = Theme.dictionary;
    if (step === 'result') {
      return (
        <PasswordChangeResult
          password={password}
          confirmPassword={passwordConfirm}
          close={this.close}
          onRetry={() => this.setState(beginning)}
        />
      );
    }
    // The comparison is exact, capitals included: "secret1" doesn't repeat "Secret1". Going back
    // clears both texts, not just this one.
    if (step === 'confirmation') {
      return (
        <PasswordStep
          key={step}
          label={cabinet.repeatPassword}
          password={passwordConfirm}
          onPasswordChange={(text) => this.setState({ passwordConfirm: text })}
          buttonText={basic.save}
          returnKeyType="send"
          complain={(text) => (text === password ? undefined : cabinet.passwordWarnDifferent)}
          onDone={() => this.setState({ step: 'result' })}
          onBack={() => this.setState(beginning)}
        />
      );
    }
    // The button and the return key are held to different rules. "abcdef" meets one requirement of
    // three, so the button is off, but it is long enough for complain, and the return key goes on.
    return (
      <PasswordStep
        key={step}
        label={cabinet.enterNewPassword}
        description={cabinet.promptNewPassword}
        password={password}
        onPasswordChange={(text) => this.setState({ password: text })}
        buttonText={basic.nextStep}
        isButtonDisabled={metRequirements(password).includes(false)}
        returnKeyType="next"
        withRequirements
        onBack={this.close}
        complain={(text) => {
          if (text === '') return cabinet.passwordWarnEmpty;
          return isLongEnough(text) ? undefined : cabinet.passwordWarnLength;
        }}
        onDone={() => this.setState({ step: 'confirmation' })}
      />
    );
  }
}

/** Keeps the fields above the keyboard. */
function KeyboardRoom() {
  const keyboard = useKeyboardHeight();
  const tabBar = useContext(BottomTabBarHeightContext) ?? 0;
  // Of the tabs it covers nothing that is needed.
  return <View style={{ height: Math.max(0, keyboard - tabBar) }} />;
}

const { sizes } = Theme;

/**
 * Both scrolled and content grow, so a short step is centred in the room that is left, while a
 * tall one can scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  scrolled: { flexGrow: 1 },
  // What comes in from below isn't to make the page longer.
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingVertical: sizes.halfPadding,
    paddingHorizontal: sizes.padding,
    overflow: 'hidden',
  },
});
