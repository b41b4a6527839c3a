import { onError } from '../../core/logging';
import { RouteNames } from '../../navigation/routeNames';
import type { ScreenProps } from '../../navigation/routeParams';
import { triggerLight } from '../../platform/haptics';
import { codeSignIn, registerUserWithPhone } from '../thunks';
import { AuthActions, BonusSystems } from '../types';
import { BaseLoginScreen } from './BaseLoginScreen';
import { useSignInInputs } from './SignInScreen';

/** Where signing in begins, and registering. */
export function LoginScreen(screen: ScreenProps<'Login'>) {
  return <Login {...screen} {...useSignInInputs()} />;
}

class Login extends BaseLoginScreen {
  protected override proceed(authVariant: number): void {
    const { authAction, bonusSystem, dispatch } = this.props;
    const phone = this.getPhoneNumber();
    triggerLight();
    if (authAction === AuthActions.SIGNUP) {
      this.blur();
      dispatch(registerUserWithPhone({ phone, authVariant }, bonusSystem));
    } else if (bonusSystem !== BonusSystems.CODE) {
      if (this.isPhoneComplete()) this.getNavigationService().navigate(RouteNames.PASSWORD_SCREEN, { phone });
    } else if (this.state.phone) {
      this.blur();
      dispatch(codeSignIn({ phone, authVariant }));
    } else {
      onError('error on login screen auth pressed', `next button is active without phone: ${phone}`);
    }
  }

  protected override openCodeScreen(): void {
    this.getNavigationService().navigate(RouteNames.CODE_SCREEN, { phone: this.getPhoneNumber() });
  }
}
