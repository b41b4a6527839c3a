import { RouteNames } from '../../navigation/routeNames';
import type { ScreenProps } from '../../navigation/routeParams';
import { changeMainContactPhoneNumber, changePhone } from '../thunks';
import { BaseCodeScreen } from './BaseCodeScreen';
import { useSignInInputs } from './SignInScreen';

/** Gives a guest his new number. The profile, to which it leads back, tells how that went. */
export function PhoneChangeCodeScreen(screen: ScreenProps<'ChangePhoneCodeScreen'>) {
  return <PhoneChangeCode {...screen} {...useSignInInputs()} />;
}

class PhoneChangeCode extends BaseCodeScreen {
  protected override send(code?: string): void {
    const { dispatch, route } = this.props;
    if (code === undefined) {
      dispatch(changePhone(this.sentCode()));
      return;
    }
    dispatch(changeMainContactPhoneNumber(route.params.phone, code));
    this.getNavigationService().navigate(RouteNames.PROFILE_SCREEN);
  }
}
