import { setAuthRedirectRoute } from '../../auth/form/actions';
import { authSelector } from '../../cabinet/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { Info } from '../../ui/widgets/Info';

interface AuthLinkProps {
  navigationService: Pick<ApplicationNavigationService, 'navigate'>;
}

/** Reminds a guest of the addresses that he may have in his account. */
export function AuthLink({ navigationService }: AuthLinkProps) {
  const dispatch = useAppDispatch();
  const isAuth = useAppSelector(authSelector);
  if (isAuth || AppConfigService.getInstance().isUseMaps()) return null;

  const { address, auth } = Theme.dictionary;
  const signIn = () => {
    dispatch(setAuthRedirectRoute(RouteNames.ORDER_DESTINATION_SCREEN));
    navigationService.navigate(RouteNames.AUTH_STACK);
  };
  return <Info message={address.shouldAuth} successButtonName={auth.enter} onSuccessPress={signIn} />;
}
