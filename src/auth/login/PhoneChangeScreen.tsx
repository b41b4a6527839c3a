import { RouteNames } from '../../navigation/routeNames';
import type { ScreenProps } from '../../navigation/routeParams';
import { changePhone } from '../thunks';
import { BaseLoginScreen } from './BaseLoginScreen';
import { useSignInInputs } from './SignInScreen';

/** Where a guest who is signed in gives his new number. What he came for must be in the store by then. */
export function PhoneChangeScreen(screen: ScreenProps<'ChangePhoneScreen'>) {
  return <PhoneChange {...screen} {...useSignInInputs()} />;
}

class PhoneChange extends BaseLoginScreen {
  protected override proceed(authVariant: number): void {
    this.props.dispatch(changePhone({ phone: this.getPhoneNumber(), authVariant }));
  }

  protected override openCodeScreen(): void {
    this.getNavigationService().navigate(RouteNames.CHANGE_PHONE_CODE_SCREEN, {
      phone: this.getPhoneNumber(),
    });
  }

  /** The login's own viewer can't be reached from the cabinet. */
  protected override openPrivacy = (): void =>
    this.getNavigationService().navigate(RouteNames.WEB_VIEW, this.privacyPage());
}
