import { RouteNames } from '../../navigation/routeNames';
import type { ScreenProps } from '../../navigation/routeParams';
import { codeSignIn, recoverPassword, registerUserWithPhone } from '../thunks';
import { AuthActions, BonusSystems } from '../types';
import { BaseCodeScreen } from './BaseCodeScreen';
import { useSignInInputs } from './SignInScreen';

/** Signs a guest in by a code, whatever brought him here. */
export function CodeScreen(screen: ScreenProps<'Code'>) {
  return <Code {...screen} {...useSignInInputs()} />;
}

class Code extends BaseCodeScreen {
  /** The password screen may lie between, without its field for who has come to register. */
  protected override toPhone(): void {
    this.getNavigationService().navigate(RouteNames.LOGIN_SCREEN);
  }

  protected override send(code?: string): void {
    const { authAction, bonusSystem, dispatch } = this.props;
    // A typed code needs no captcha.
    const request = { ...this.sentCode(), recaptchaParams: code === undefined ? undefined : {} };
    if (bonusSystem === BonusSystems.CODE) {
      dispatch(codeSignIn({ ...request, code }));
    } else if (authAction === AuthActions.SIGNUP) {
      dispatch(registerUserWithPhone({ ...request, password: code }, bonusSystem));
    } else if (authAction === AuthActions.SIGNIN) {
      dispatch(recoverPassword({ ...request, code }));
    }
  }
}
