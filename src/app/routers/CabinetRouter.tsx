import { authSelector } from '../../cabinet/selectors';
import { useAppSelector } from '../../store/hooks';
import { CabinetAuthStack } from './CabinetAuthStack';
import { CabinetStack } from './CabinetStack';

/** The cabinet tab: the guest's own pages, or the way to sign in. */
export function CabinetRouter() {
  return useAppSelector(authSelector) ? <CabinetStack /> : <CabinetAuthStack />;
}
