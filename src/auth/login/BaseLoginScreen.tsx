import { createRef, type ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { shallowEqual } from 'react-redux';
import { authSelector } from '../../cabinet/selectors';
import { docsUrls } from '../../core/server/calls/restaurants';
import { getCurrentRestaurantDomain } from '../../core/server/request';
import { RouteNames } from '../../navigation/routeNames';
import { triggerError } from '../../platform/haptics';
import { AuthVariants } from '../../store/enums';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { authVariantsSelector, bonusSystemSelector } from '../../store/selectors';
import type { AppDispatch, RootState } from '../../store/types';
import { getPhoneCountryCode, getPhoneLength } from '../../theme/phone';
import { Theme } from '../../theme/Theme';
import { TextButton } from '../../ui/buttons/TextButton';
import { ApplicationScreen, type ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import type { TextFieldHandle } from '../../ui/text/TextField';
import { authErrorRemoveTrigger, resetAuthError } from '../actions';
import { resetRecaptcha } from '../captcha/actions';
import { Recpatcha } from '../captcha/Recpatcha';
import { authReset, onCloseCodeInputScreen } from '../form/actions';
import { setAuthAction } from '../thunks';
import { AuthActions, BonusSystems } from '../types';
import { AuthError } from './AuthError';
import { chooseCodeVariant } from './codeVariants';
import { LoginLayout } from './LoginLayout';
import { NextStep } from './NextStep';
import { PhoneField } from './PhoneField';
import { PrivacyNote } from './PrivacyNote';

const inputs = (state: RootState) => ({
  bonusSystem: bonusSystemSelector(state),
  authAction: state.authForm.authAction,
  authVariants: authVariantsSelector(state),
  showCodeInput: state.authForm.showCodeInput,
  codeInputData: state.authForm.codeInputData,
  resendTime: state.authForm.resendCodeAvailableAfter,
  redirectRoute: state.authForm.redirectRoute,
  authError: state.auth.authError,
  isAuth: authSelector(state),
  isKeyMissing: state.recaptcha.recaptchaSiteKeyError ?? false,
  /** A request is under way, or waits for the captcha. */
  isBusy: state.auth.authLoading || state.recaptcha.showRecaptcha,
});

type LoginInputs = ReturnType<typeof inputs> & { dispatch: AppDispatch };

export function useLoginInputs(): LoginInputs {
  return { ...useAppSelector(inputs, shallowEqual), dispatch: useAppDispatch() };
}

interface LoginState {
  /** As it is shown, without the country code. */
  phone: string;
  isInFront: boolean;
}

/** Takes the phone number that a code is sent to. */
export abstract class BaseLoginScreen extends ApplicationScreen<
  ApplicationScreenProps & LoginInputs,
  LoginState
> {
  override androidBackPressHandlerAsGoBack = true;
  override state: LoginState = { phone: '', isInFront: false };

  private readonly field = createRef<TextFieldHandle>();
  private focusTimer?: ReturnType<typeof setTimeout>;

  /** @param authVariant how the guest wants to get the code, an `AuthVariants` value */
  protected abstract proceed(authVariant: number): void;
  /** A code has been sent. */
  protected abstract openCodeScreen(): void;

  /** As the guest reads it. */
  protected getPhoneNumber(): string {
    return `${getPhoneCountryCode()} ${this.state.phone}`;
  }

  protected isPhoneComplete(): boolean {
    return this.state.phone.replace(/\D/g, '').length === getPhoneLength();
  }

  protected openPrivacy = (): void =>
    this.getNavigationService().navigate(RouteNames.AUTH_WEB_VIEW, this.privacyPage());

  protected privacyPage() {
    return {
      link: getCurrentRestaurantDomain() + docsUrls.privacy,
      appColors: true,
      headerTitle: Theme.dictionary.otherTabScreen.privacy[0],
    };
  }

  override screenDidMount(): void {
    // A code that came after the guest had left would be taken for one that he waits for now.
    this.props.dispatch(onCloseCodeInputScreen());
  }

  override screenDidAppear(): void {
    this.setState({ isInFront: true });
    if (!this.state.phone) this.field.current?.focus();
  }

  override screenDidDisappear(): void {
    this.setState({ isInFront: false });
  }

  override screenDidUpdate(previous: Readonly<LoginInputs>): void {
    // The screens above ask for codes too, and make errors of their own.
    if (!this.state.isInFront) return;
    const { authError, codeInputData, isAuth, isBusy, redirectRoute, showCodeInput } = this.props;
    // He has stepped back from his password or code, and the server has accepted it after all.
    if (isAuth && !previous.isAuth && redirectRoute) this.getNavigationService().navigate(redirectRoute);
    // An answer may be late, from before the guest closed the login and came back for another number.
    const isCodeHere =
      codeInputData !== previous.codeInputData && codeInputData?.phone === this.getPhoneNumber();
    if (showCodeInput && isCodeHere) this.openCodeScreen();
    const isRefused = authError && !previous.authError;
    if (isRefused) triggerError();
    // Also when the captcha has come to nothing.
    if (isRefused || (previous.isBusy && !isBusy && !isCodeHere)) {
      // The captcha goes first.
      this.focusTimer = setTimeout(() => this.field.current?.focus());
    }
  }

  override screenWillUnmount(): void {
    clearTimeout(this.focusTimer);
    const { dispatch } = this.props;
    dispatch(resetAuthError());
    dispatch(authReset());
    dispatch(resetRecaptcha());
  }

  private readonly onChangePhone = (phone: string): void => {
    this.setState({ phone });
    this.props.dispatch(authErrorRemoveTrigger());
  };

  /** Until then no number gets another code. */
  private waitEnd(): number | null {
    return this.sendsCode() ? this.props.resendTime : null;
  }

  /** The next step sends a code, to which the guest must agree. */
  private sendsCode(): boolean {
    const { authAction, bonusSystem } = this.props;
    return bonusSystem === BonusSystems.CODE || authAction === AuthActions.SIGNUP;
  }

  /** Also for the keyboard's send key, which knows nothing of what stands in the button's place. */
  private readonly onNextButtonPressed = (): void => {
    const { authAction, authVariants, isBusy, isKeyMissing } = this.props;
    if (!this.isFocused() || isBusy || isKeyMissing || Date.now() < (this.waitEnd() ?? 0)) return;
    if (authAction === AuthActions.SIGNIN) {
      this.proceed(AuthVariants.Default);
      return;
    }
    this.blur();
    chooseCodeVariant(this, authVariants, (authVariant) => this.proceed(authVariant));
  };

  protected blur(): void {
    this.field.current?.blur();
  }

  private title(): string {
    const { alterPhoneNumber, signIn, signUp } = Theme.dictionary.auth;
    const { authAction } = this.props;
    if (authAction === AuthActions.SIGNIN) return signIn;
    return authAction === AuthActions.SIGNUP ? signUp : alterPhoneNumber;
  }

  override renderScreen(): ReactNode {
    return (
      <LoginLayout
        title={this.title()}
        description={Theme.dictionary.auth.enterPhoneNumber}
        footer={this.renderFooter()}
      >
        <PhoneField
          ref={this.field}
          value={this.state.phone}
          onChange={this.onChangePhone}
          onSubmit={this.onNextButtonPressed}
        />
        <AuthError hideEmpty phone={this.getPhoneNumber()} />
      </LoginLayout>
    );
  }

  private renderFooter(): ReactNode {
    const { auth, errors } = Theme.dictionary;
    const { authAction, authError, dispatch, isKeyMissing } = this.props;
    if (isKeyMissing) return <Text style={styles.error}>{errors.recaptchaMissingSiteKey}</Text>;
    return (
      <>
        {authAction === AuthActions.SIGNUP && (
          <TextButton
            label={auth.alreadyRegistered}
            onPress={() => dispatch(setAuthAction(AuthActions.SIGNIN))}
            style={styles.signIn}
          />
        )}
        <NextStep
          availableAfter={this.waitEnd()}
          disabled={!this.isPhoneComplete()}
          isInFront={this.state.isInFront}
          onPress={this.onNextButtonPressed}
        />
        {!authError && this.sendsCode() && <PrivacyNote onPress={this.openPrivacy} />}
      </>
    );
  }

  override renderOverlay(): ReactNode {
    return this.state.isInFront && <Recpatcha />;
  }
}

const styles = StyleSheet.create({
  error: { ...Theme.fonts.error, textAlign: 'center' },
  signIn: { alignSelf: 'center' },
});
