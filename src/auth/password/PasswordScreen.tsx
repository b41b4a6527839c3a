/*
 * Shows the field for the password that belongs to the phone number in the route, with a way on
 * for a guest who has forgotten it or has no account. `PasswordScreen` reads the store's values
 * through a hook and hands them to the class, which itself keeps the typed text and the wish to
 * register. The error in the store steers the view: it blocks signing in, and the one for an
 * unknown number swaps the field for a register button. Presses dispatch thunks, and a new code
 * for this number opens the screen that takes it.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { RouteNames } from '../../navigation/routeNames';
import type { ScreenProps } from '../../navigation/routeParams';
import { triggerLight } from '../../platform/haptics';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { TextButton } from '../../ui/buttons/TextButton';
import { authErrorRemoveTrigger, resetAuthError } from '../actions';
import { AuthButton } from '../login/AuthButton';
import { AuthError } from '../login/AuthError';
import { chooseCodeVariant } from '../login/codeVariants';
import { LoginLayout } from '../login/LoginLayout';
import { ResendCountdown } from '../login/ResendCountdown';
import { type SignInProps, SignInScreen, useSignInInputs } from '../login/SignInScreen';
import { passwordSignIn, recoverPassword, registerUserWithPhone, setAuthAction } from '../thunks';
import { AuthActions, signInResults } from '../types';
import { PasswordField } from './PasswordField';

/**
 * Counted in characters: 'abc' keeps the button disabled, 'abcd' enables it.
 */
const SHORTEST_PASSWORD = 4;

/** Takes the password of a guest who has given his phone number. A newcomer can register instead. */
export function PasswordScreen(screen: ScreenProps<'Password'>) {
  // Hooks can't run in a class, so their values are read here and passed down as props.
  return <Password {...screen} {...useSignInInputs()} />;
}

interface PasswordState {
  password: string;
  /** He has no account, and has said that he wants one. */
  isRegistering: boolean;
}

/**
 * Whether the guest is a newcomer, has a code or may sign in is worked out from props, state and
 * clock when asked, so there are no stored copies to keep in step.
 */
class Password extends SignInScreen<ScreenProps<'Password'> & SignInProps, PasswordState> {
  override androidBackPressHandlerAsGoBack = true;
  override state: PasswordState = { password: '', isRegistering: false };

  override screenDidAppear(): void {
    super.screenDidAppear();
    // A guest who comes back with a password already typed doesn't get the field focused again.
    if (!this.state.password) this.field.current?.focus();
  }

  override screenDidUpdate(previous: Readonly<SignInProps>): void {
    // The screen for the code asks for codes too, makes errors of its own, and leads on by itself.
    if (!this.isInFront) return;
    // The route's phone goes into the comparison, so that a late code for another number opens
    // nothing.
    if (this.hasNewCode(previous, this.props.route.params.phone)) this.openCodeScreen();
    super.screenDidUpdate(previous);
  }

  private openCodeScreen(): void {
    const { phone } = this.props.route.params;
    this.getNavigationService().navigate(RouteNames.CODE_SCREEN, { phone });
  }

  /**
   * The error makes him a newcomer at first. Pressing the register button resets that error, and
   * from then on `isRegistering` answers instead; it isn't set back while the screen lives.
   */
  private isNewcomer(): boolean {
    return this.state.isRegistering || this.props.authError?.code === signInResults.notRegistered;
  }

  /**
   * Without a time the wait counts as over, since 0 lies in the past. With a time 45 seconds ahead
   * this holds for 45 seconds, read from the clock at each call.
   */
  private isWaiting(): boolean {
    return Date.now() < (this.props.resendCodeAvailableAfter ?? 0);
  }

  /** The code that went to this number a moment ago can still be typed. */
  private hasCode(): boolean {
    return this.isWaiting() && this.props.codeInputData?.phone === this.props.route.params.phone;
  }

  /**
   * An error blocks signing in even with a long enough password, until `onChangePassword` removes
   * it with the next letter.
   */
  private canSignIn(): boolean {
    const { authError, isCaptchaShown } = this.props;
    return (
      !authError && !isCaptchaShown && !this.isNewcomer() && this.state.password.length >= SHORTEST_PASSWORD
    );
  }

  private readonly onChangePassword = (password: string): void => {
    this.setState({ password });
    this.props.dispatch(authErrorRemoveTrigger());
  };

  /** Also for the keyboard's key, which is never disabled. */
  private readonly onSignInPress = (): void => {
    if (!this.isFocused() || !this.canSignIn()) return;
    const { dispatch, route } = this.props;
    triggerLight();
    this.field.current?.blur();
    dispatch(passwordSignIn({ phone: route.params.phone, password: this.state.password }));
  };

  private readonly onRecoverPasswordPress = (): void => {
    const { authVariants, dispatch, route } = this.props;
    const { phone } = route.params;
    // Comes before the choice below, so the error is gone also when he closes the sheet without
    // choosing.
    dispatch(resetAuthError());
    if (this.hasCode()) {
      this.openCodeScreen();
      return;
    }
    triggerLight();
    this.field.current?.blur();
    // The callback runs at once when there is nothing to choose from, otherwise after the sheet
    // has closed and if this screen is still focused. The action is therefore set together with
    // the request, not when the sheet opens.
    chooseCodeVariant(this, authVariants, (authVariant) => {
      dispatch(setAuthAction(AuthActions.SIGNIN));
      dispatch(recoverPassword({ phone, authVariant }));
    });
  };

  private readonly onRegisterPress = (): void => {
    const { bonusSystem, dispatch, route } = this.props;
    // Without this the password field would come back, as the reset below removes the error that
    // made him a newcomer.
    this.setState({ isRegistering: true });
    triggerLight();
    dispatch(resetAuthError());
    if (!this.hasCode()) {
      dispatch(registerUserWithPhone({ phone: route.params.phone }, bonusSystem));
      return;
    }
    // His code would else be taken for one that replaces a password.
    dispatch(setAuthAction(AuthActions.SIGNUP));
    this.openCodeScreen();
  };

  /**
   * A newcomer who hasn't pressed register yet gets no description: the error text names his
   * number already. Once that error is reset, the number is shown here.
   */
  private description(): string | undefined {
    if (this.state.isRegistering) return this.props.route.params.phone;
    return this.isNewcomer() ? undefined : Theme.dictionary.auth.enterPassword;
  }

  override renderScreen(): ReactNode {
    const { auth } = Theme.dictionary;
    const { authAction, route } = this.props;
    const isNewcomer = this.isNewcomer();
    return (
      <LoginLayout
        title={authAction === AuthActions.SIGNIN ? auth.signIn : auth.signUp}
        description={this.description()}
        footer={
          <>
            {isNewcomer ? (
              <DefaultButton
                outline
                label={auth.register}
                onPress={this.onRegisterPress}
                style={styles.register}
                textStyle={styles.registerLabel}
              />
            ) : (
              this.renderRecovery()
            )}
            <AuthButton label={auth.enter} disabled={!this.canSignIn()} onPress={this.onSignInPress} />
          </>
        }
      >
        {!isNewcomer && (
          <PasswordField
            ref={this.field}
            value={this.state.password}
            onChange={this.onChangePassword}
            onSubmit={this.onSignInPress}
          />
        )}
        <AuthError hideEmpty phone={route.params.phone} />
      </LoginLayout>
    );
  }

  /** While another code has to wait, the one that this number has got can be typed. */
  private renderRecovery(): ReactNode {
    // During the wait, a guest with a code gets the bare timer and the link, one without gets the
    // countdown alone. After the wait `hasCode` is false too, and the link stands by itself.
    const hasCode = this.hasCode();
    return (
      <>
        {this.isWaiting() && <ResendCountdown onlyTimer={hasCode} onPress={this.onRecoverPasswordPress} />}
        {(hasCode || !this.isWaiting()) && (
          <TextButton
            label={Theme.dictionary.auth.resetPassword}
            onPress={this.onRecoverPasswordPress}
            style={styles.recovery}
          />
        )}
      </>
    );
  }
}

const { colors, uiColors } = Theme;

const styles = StyleSheet.create({
  recovery: { alignSelf: 'center' },
  register: { borderWidth: 1, borderColor: uiColors.button },
  registerLabel: { color: colors.onBackground },
});
