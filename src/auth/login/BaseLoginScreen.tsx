import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { docsUrls } from '../../core/server/calls/restaurants';
import { getCurrentRestaurantDomain } from '../../core/server/request';
import { RouteNames } from '../../navigation/routeNames';
import { AuthVariants } from '../../store/enums';
import { getPhoneCountryCode, getPhoneLength } from '../../theme/phone';
import { Theme } from '../../theme/Theme';
import { TextButton } from '../../ui/buttons/TextButton';
import { authErrorRemoveTrigger } from '../actions';
import { resetRecaptcha } from '../captcha/actions';
import { authReset, onCloseCodeInputScreen } from '../form/actions';
import { setAuthAction } from '../thunks';
import { AuthActions, BonusSystems } from '../types';
import { AuthError } from './AuthError';
import { chooseCodeVariant } from './codeVariants';
import { LoginLayout } from './LoginLayout';
import { NextStep } from './NextStep';
import { PhoneField } from './PhoneField';
import { PrivacyNote } from './PrivacyNote';
import { type SignInProps, SignInScreen } from './SignInScreen';

/** A request is under way, or waits for the captcha. */
const isBusy = ({ authLoading, isCaptchaShown }: SignInProps) => authLoading || isCaptchaShown;

interface LoginState {
  /** As it is shown, without the country code. */
  phone: string;
}

/** Takes the phone number that a code is sent to. */
export abstract class BaseLoginScreen extends SignInScreen<SignInProps, LoginState> {
  override androidBackPressHandlerAsGoBack = true;
  override state: LoginState = { phone: '' };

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
    super.screenDidAppear();
    if (!this.state.phone) this.field.current?.focus();
  }

  override screenDidUpdate(previous: Readonly<SignInProps>): void {
    // The screens above ask for codes too, and make errors of their own.
    if (!this.isInFront) return;
    // He may have stepped back from his password or code, and the server has accepted it after all.
    super.screenDidUpdate(previous);
    if (this.hasNewCode(previous, this.getPhoneNumber())) this.openCodeScreen();
    // Also when the captcha has come to nothing.
    else if (isBusy(previous) && !isBusy(this.props)) this.focusSoon();
  }

  override screenWillUnmount(): void {
    super.screenWillUnmount();
    const { dispatch } = this.props;
    dispatch(authReset());
    dispatch(resetRecaptcha());
  }

  private readonly onChangePhone = (phone: string): void => {
    this.setState({ phone });
    this.props.dispatch(authErrorRemoveTrigger());
  };

  /** Until then no number gets another code. */
  private waitEnd(): number | null {
    return this.sendsCode() ? this.props.resendCodeAvailableAfter : null;
  }

  /** The next step sends a code, to which the guest must agree. */
  private sendsCode(): boolean {
    const { authAction, bonusSystem } = this.props;
    return bonusSystem === BonusSystems.CODE || authAction === AuthActions.SIGNUP;
  }

  /** Also for the keyboard's send key, which knows nothing of what stands in the button's place. */
  private readonly onNextButtonPressed = (): void => {
    const { authAction, authVariants, isKeyMissing } = this.props;
    if (!this.isFocused() || isBusy(this.props) || isKeyMissing) return;
    if (Date.now() < (this.waitEnd() ?? 0)) return;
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
          isInFront={this.isInFront}
          onPress={this.onNextButtonPressed}
        />
        {!authError && this.sendsCode() && <PrivacyNote onPress={this.openPrivacy} />}
      </>
    );
  }
}

const styles = StyleSheet.create({
  error: { ...Theme.fonts.error, textAlign: 'center' },
  signIn: { alignSelf: 'center' },
});
