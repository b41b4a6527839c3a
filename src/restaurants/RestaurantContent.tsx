import type { ReactNode } from 'react';
import { Injector } from '../core/Injector';
import { ApplicationFlow } from '../store/application/ApplicationFlow';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { isRestaurantMissingSelector } from '../store/selectors';
import { Theme } from '../theme/Theme';
import { ErrorScreen } from '../ui/widgets/ErrorScreen';

/** What a screen shows of the restaurant. Where there is none, all of them say so and offer the same way on. */
export function RestaurantContent({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  if (!useAppSelector(isRestaurantMissingSelector)) return children;
  const reload = () => dispatch(Injector.get(ApplicationFlow).reloadRestaurant());
  return <ErrorScreen message={Theme.dictionary.auth.loadError} onButtonPress={reload} />;
}
