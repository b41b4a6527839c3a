import { createRef, type ReactNode } from 'react';
import { shallowEqual } from 'react-redux';
import { authSelector } from '../../cabinet/selectors';
import { triggerError, triggerLight } from '../../platform/haptics';
import { onKeyboardHidden } from '../../platform/keyboard';
import { AuthVariants } from '../../store/enums';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { bonusSystemSelector } from '../../store/selectors';
import type { AppDispatch, RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { ApplicationScreen, type ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import type { TextFieldHandle } from '../../ui/text/TextField';
import { authErrorRemoveTrigger, hideAuthLoader, resetAuthError } from '../actions';
import { Recpatcha } from '../captcha/Recpatcha';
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
import { TelegramBot } from './TelegramBot';

const inputs = (state: RootState) => ({
  bonusSystem: bonusSystemSelector(state),
  authAction: state.authForm.authAction,
  codeInputData: state.authForm.codeInputData,
  passwordLength: state.authForm.passwordLength,
  resendingCode: state.authForm.resendingCode,
  redirectRoute: state.authForm.redirectRoute,
  authLoading: state.auth.authLoading,
  authError: state.auth.authError,
  isAuth: authSelector(state),
  isCaptchaShown: state.recaptcha.showRecaptcha,
});

type CodeInputs = ReturnType<typeof inputs> & { dispatch: AppDispatch };

export function useCodeInputs(): CodeInputs {
  return { ...useAppSelector(inputs, shallowEqual), dispatch: useAppDispatch() };
}

interface CodeScreenProps extends ApplicationScreenProps {
  /** The number that the code was sent to, as the guest typed it. */
  route: { readonly name: string; readonly params: { readonly phone: string } };
}

interface CodeScreenState {
  code: string;
  isInFront: boolean;
}

/** Takes the code that a guest has got. */
export abstract class BaseCodeScreen extends ApplicationScreen<
  CodeScreenProps & CodeInputs,
  CodeScreenState
> {
  override state: CodeScreenState = { code: '', isInFront: false };

  private readonly field = createRef<TextFieldHandle>();
  private focusTimer?: ReturnType<typeof setTimeout>;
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
    this.setState({ isInFront: true });
    if (!this.isFromBot()) this.field.current?.focus();
  }

  override screenDidDisappear(): void {
    this.setState({ isInFront: false });
  }

  override screenDidUpdate(previous: Readonly<CodeInputs>): void {
    const { authError, dispatch, isAuth, isCaptchaShown, redirectRoute, resendingCode } = this.props;
    const hasFailed = authError !== null && previous.authError === null;
    if (hasFailed) triggerError();
    if (hasFailed || (previous.resendingCode && !resendingCode)) this.focusSoon();
    // No other code comes, so the guest goes on with the one that he has.
    const isGivenUp = previous.isCaptchaShown && !isCaptchaShown;
    if (resendingCode && (hasFailed || isGivenUp)) dispatch(onCodeInputScreenMount());
    if (isAuth && !previous.isAuth && redirectRoute) this.getNavigationService().navigate(redirectRoute);
  }

  override screenWillUnmount(): void {
    clearTimeout(this.focusTimer);
    this.stopKeyboard();
    const { dispatch } = this.props;
    dispatch(onCloseCodeInputScreen());
    // What was wrong with the code says nothing about the phone number, which comes next. Nor does a late answer.
    dispatch(resetAuthError());
    dispatch(hideAuthLoader());
  }

  /** A code may be on its way: only the header's button leaves it. */
  override androidBackPressHandler(): boolean {
    return true;
  }

  /** A field that is locked can't have the focus; it is free when this drawing has ended. */
  private focusSoon(): void {
    clearTimeout(this.focusTimer);
    this.focusTimer = setTimeout(() => this.field.current?.focus());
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

  override renderOverlay(): ReactNode {
    return this.state.isInFront && <Recpatcha />;
  }
}
