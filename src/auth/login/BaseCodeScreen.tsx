import type { ReactNode } from 'react';
import { triggerLight } from '../../platform/haptics';
import { onKeyboardHidden } from '../../platform/keyboard';
import { AuthVariants } from '../../store/enums';
import { Theme } from '../../theme/Theme';
import { authErrorRemoveTrigger, hideAuthLoader, resetAuthError } from '../actions';
import {
  onCloseCodeInputScreen,
  onCodeInputScreenMount,
  onResendVerifyMainContactCodePressed,
} from '../form/actions';
import type { CodeInputData } from '../form/types';
import { setAuthAction } from '../thunks';
import { AuthActions, signInResults } from '../types';
import { AuthButton } from './AuthButton';
import { AuthError } from './AuthError';
import { CodeField } from './CodeField';
import { codeTexts } from './codeTexts';
import { LoginLayout } from './LoginLayout';
import { ResendCountdown } from './ResendCountdown';
import { type SignInProps, SignInScreen } from './SignInScreen';
import { TelegramBot } from './TelegramBot';

interface CodeScreenProps extends SignInProps {
  /** The number that the code was sent to, as the guest typed it. */
  route: { readonly name: string; readonly params: { readonly phone: string } };
}

/** Takes the code that a guest has got. */
export abstract class BaseCodeScreen extends SignInScreen<CodeScreenProps, { code: string }> {
  override state = { code: '' };

  private stopKeyboard = () => {};
  /** Another code may travel in another way, but the words under the guest's eyes stay. */
  private readonly texts = codeTexts(this.props.codeInputData?.authVariant, this.getAppConfig());

  /** Without a code, asks for another one. */
  protected abstract send(code?: string): void;

  /** To the screen that takes the phone number. */
  protected toPhone(): void {
    this.goBack();
  }

  /** What the last code was asked for with. One that comes late for another number isn't what the guest types. */
  protected sentCode(): CodeInputData {
    const { codeInputData, route } = this.props;
    return codeInputData?.phone === route.params.phone ? codeInputData : route.params;
  }

  override screenDidMount(): void {
    const { dispatch } = this.props;
    dispatch(onCodeInputScreenMount());
    // A code may come after the guest has read that there was no answer.
    dispatch(resetAuthError());
    this.stopKeyboard = onKeyboardHidden(() => this.field.current?.blur());
  }

  override screenDidAppear(): void {
    super.screenDidAppear();
    if (!this.isFromBot()) this.field.current?.focus();
  }

  override screenDidUpdate(previous: Readonly<CodeScreenProps>): void {
    super.screenDidUpdate(previous);
    const { authError, dispatch, isCaptchaShown, resendingCode } = this.props;
    if (previous.resendingCode && !resendingCode) this.focusSoon();
    // No other code comes, so the guest goes on with the one that he has.
    const hasFailed = authError !== null && previous.authError === null;
    const isGivenUp = previous.isCaptchaShown && !isCaptchaShown;
    if (resendingCode && (hasFailed || isGivenUp)) dispatch(onCodeInputScreenMount());
  }

  override screenWillUnmount(): void {
    super.screenWillUnmount();
    this.stopKeyboard();
    const { dispatch } = this.props;
    dispatch(onCloseCodeInputScreen());
    dispatch(hideAuthLoader());
  }

  /** A code may be on its way: only the header's button leaves it. */
  override androidBackPressHandler(): boolean {
    return true;
  }

  private isFromBot(): boolean {
    return this.props.codeInputData?.authVariant === AuthVariants.Telegram;
  }

  private readonly onChangeCode = (code: string): void => {
    if (this.props.resendingCode) return;
    this.setState({ code });
    this.props.dispatch(authErrorRemoveTrigger());
  };

  private readonly onButtonPressed = (): void => {
    // The second tap comes while the screen is leaving already.
    if (!this.isFocused()) return;
    this.field.current?.blur();
    this.send(this.state.code);
  };

  private readonly onResendButtonPressed = (): void => {
    const { dispatch } = this.props;
    triggerLight();
    dispatch(resetAuthError());
    this.field.current?.blur();
    this.setState({ code: '' });
    dispatch(onResendVerifyMainContactCodePressed());
    this.send();
  };

  /** To the phone number, where a guest who has an account already can sign in. */
  private readonly onBack = (): void => {
    this.props.dispatch(setAuthAction(AuthActions.SIGNIN));
    this.toPhone();
  };

  override renderScreen(): ReactNode {
    const { authError, authLoading, codeInputData, passwordLength } = this.props;
    const { code } = this.state;
    const { phone } = this.props.route.params;
    const { countdown, description, resend, title } = this.texts;
    const isRegistered = authError?.code === signInResults.alreadyRegistered;
    return (
      <LoginLayout
        title={title}
        description={description === undefined ? undefined : `${description}\n${phone}`.trim()}
        footer={
          <>
            {!this.isFromBot() && (
              <ResendCountdown
                onPress={this.onResendButtonPressed}
                resendMessage={resend}
                resendTimerMessage={countdown}
              />
            )}
            <AuthButton
              label={this.submitLabel()}
              disabled={code.length !== passwordLength}
              onPress={this.onButtonPressed}
              goBack={this.onBack}
            />
          </>
        }
      >
        <CodeField
          ref={this.field}
          value={code}
          length={passwordLength}
          editable={!authLoading && !isRegistered}
          onChange={this.onChangeCode}
        />
        <AuthError phone={phone} />
        {this.isFromBot() && codeInputData?.authVariantRedirect && (
          <TelegramBot link={codeInputData.authVariantRedirect} />
        )}
      </LoginLayout>
    );
  }

  private submitLabel(): string {
    const { auth, basic } = Theme.dictionary;
    return this.props.authAction === AuthActions.CHANGE_NUMBER ? basic.apply : auth.enter;
  }
}
