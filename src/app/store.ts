import { applyMiddleware, createStore, type Middleware, type Reducer, type Store } from 'redux';

import { bdayMiddleware } from '../cabinet/birthday/middleware';
import { cartMiddleware } from '../cart/middleware';
import { clientStateDataMiddleware } from '../checkout/middleware';
import { notificationsMiddleware } from '../home/notifications/middleware';
import { discountMiddleware } from '../menu/discounts/middleware';
import { menuSearchMiddleware } from '../menu/search/middleware';
import { terminalsMiddleware } from '../restaurants/terminals/middleware';
import { terminalMiddleware } from '../restaurants/timing/middleware';
import { workMiddleware } from '../store/restaurantWork';
import type { AppAction, AppDispatch, AppMiddleware, RootState } from '../store/types';
import { applicationMiddleware } from './flow/middleware';
import { navigationMiddleware } from './navigationMiddleware';
import { analyticsMiddleware } from './reporting/analyticsMiddleware';
import { metricaMiddleware } from './reporting/metricaMiddleware';
import { createRootReducer } from './rootReducer';

/** The order counts: a stage sees only what those before it let through. */
const stages: readonly AppMiddleware[] = [
  workMiddleware,
  applicationMiddleware,
  analyticsMiddleware,
  cartMiddleware,
  terminalsMiddleware,
  metricaMiddleware,
  discountMiddleware,
  notificationsMiddleware,
  bdayMiddleware,
  navigationMiddleware,
  terminalMiddleware,
  clientStateDataMiddleware,
  menuSearchMiddleware,
];

export interface AppStore extends Omit<Store<RootState, AppAction>, 'dispatch'> {
  dispatch: AppDispatch;
}

export function configurationStore(reducer: Reducer<RootState, AppAction> = createRootReducer()): AppStore {
  const chain = applyMiddleware(...(stages as readonly unknown[] as Middleware[]));
  return createStore(reducer, chain as never) as unknown as AppStore;
}

export const store = configurationStore();
