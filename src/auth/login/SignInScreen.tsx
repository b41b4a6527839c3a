import { createRef, type ReactNode } from 'react';
import { shallowEqual } from 'react-redux';
import { authSelector } from '../../cabinet/selectors';
import { triggerError } from '../../platform/haptics';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { authVariantsSelector, bonusSystemSelector } from '../../store/selectors';
import type { AppDispatch, RootState } from '../../store/types';
import { ApplicationScreen, type ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import type { TextFieldHandle } from '../../ui/text/TextField';
import { resetAuthError } from '../actions';
import { Recpatcha } from '../captcha/Recpatcha';

const inputs = (state: RootState) => ({
  ...state.authForm,
  bonusSystem: bonusSystemSelector(state),
  authVariants: authVariantsSelector(state),
  authLoading: state.auth.authLoading,
  authError: state.auth.authError,
  isAuth: authSelector(state),
  isKeyMissing: state.recaptcha.recaptchaSiteKeyError ?? false,
  isCaptchaShown: state.recaptcha.showRecaptcha,
});

type SignInInputs = ReturnType<typeof inputs> & { dispatch: AppDispatch };

export function useSignInInputs(): SignInInputs {
  return { ...useAppSelector(inputs, shallowEqual), dispatch: useAppDispatch() };
}

export type SignInProps = ApplicationScreenProps & SignInInputs;

/** Takes one thing from a guest who signs in: his phone number, his password or a code. */
export abstract class SignInScreen<Props extends SignInProps, State> extends ApplicationScreen<Props, State> {
  protected readonly field = createRef<TextFieldHandle>();
  /** The captcha is drawn only then. */
  protected isInFront = false;
  private focusTimer?: ReturnType<typeof setTimeout>;

  override screenDidAppear(): void {
    this.isInFront = true;
    this.forceUpdate();
  }

  override screenDidDisappear(): void {
    this.isInFront = false;
    this.forceUpdate();
  }

  override screenDidUpdate(previous: Readonly<SignInInputs>): void {
    const { authError, isAuth, redirectRoute }: SignInInputs = this.props;
    if (isAuth && !previous.isAuth && redirectRoute) this.getNavigationService().navigate(redirectRoute);
    if (!authError || previous.authError) return;
    triggerError();
    this.focusSoon();
  }

  override screenWillUnmount(): void {
    clearTimeout(this.focusTimer);
    // What was wrong here says nothing about the screen that comes next.
    this.props.dispatch(resetAuthError());
  }

  /** The captcha goes first, and a field that is locked can't have the focus: it is free when this drawing has ended. */
  protected focusSoon(): void {
    clearTimeout(this.focusTimer);
    this.focusTimer = setTimeout(() => this.field.current?.focus());
  }

  /** A code has just been sent to this number. An answer may be late, for another one that the guest has given before. */
  protected hasNewCode(previous: Readonly<SignInInputs>, phone: string): boolean {
    const { codeInputData, showCodeInput } = this.props;
    return showCodeInput && codeInputData !== previous.codeInputData && codeInputData?.phone === phone;
  }

  override renderOverlay(): ReactNode {
    return this.isInFront && <Recpatcha />;
  }
}
