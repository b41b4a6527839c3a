import { StackActions } from '@react-navigation/native';
import { logError } from '../core/logging';
import { openRoute } from './navigationRef';
import { RouteNames } from './routeNames';
import type { NavigationObject, ParamsFor, RouteParams, SheetDrawing } from './routeParams';

/** How a screen opens others. Its functions can be handed on as they are. */
export class ApplicationNavigationService {
  /**
   * @param navigation the screen's own, or the shared reference for code outside screens
   * @param route the screen's own
   */
  constructor(
    private readonly navigation: NavigationObject,
    private readonly route?: { readonly name: string },
  ) {}

  navigate = <Name extends keyof RouteParams>(name: Name, ...[params]: ParamsFor<Name>): void => {
    try {
      openRoute(this.navigation, name, params);
    } catch (error) {
      logError('ApplicationNavigationService navigate exception', error);
    }
  };

  /** Opens the screen once more, even when it is open already. */
  push = <Name extends keyof RouteParams>(name: Name, ...[params]: ParamsFor<Name>): void => {
    try {
      if (this.navigation.push) this.navigation.dispatch(StackActions.push(name, params ?? {}));
      else openRoute(this.navigation, name, params);
    } catch (error) {
      logError('ApplicationNavigationService push exception', error);
    }
  };

  replace = <Name extends keyof RouteParams>(name: Name, ...[params]: ParamsFor<Name>): void =>
    this.navigation.dispatch(StackActions.replace(name, params ?? {}));

  goBack = (): void => this.navigation.goBack();

  popToRoot = (): void => this.navigation.dispatch(StackActions.popToTop());

  getRouteName(): string | undefined {
    return this.route?.name;
  }

  /** Changes the header of the screen. */
  setScreenOptions(options: object): void {
    this.navigation.setOptions?.(options);
  }

  showBottomSheet(componentFunc: SheetDrawing, params?: object): void {
    this.navigate(RouteNames.OVERLAY, { ...params, componentFunc });
  }
}
