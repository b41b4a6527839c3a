import { AppConfigService } from '../core/AppConfigService';
import { Injector } from '../core/Injector';
import type { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { RouteNames } from '../navigation/routeNames';
import { showRestaurantSelect } from '../restaurants/restaurantSelect';
import type { Restaurant } from '../restaurants/types';
import { ApplicationFlow } from '../store/application/ApplicationFlow';
import { showHomeScreen } from '../store/application/actions';
import type { AppDispatch } from '../store/types';
import { changeStep, resetAuth } from './actions';
import { stepRouter } from './types';

/** What the start screen sees of the way into a restaurant. */
export interface StartProgress {
  /** This version may not be used any more. */
  readonly isAppBlocked: boolean;
  /** The guest must choose one of the restaurants. */
  readonly showRestaurantList: boolean;
  readonly restaurants: readonly Restaurant[];
  /** The restaurant's load has finished. */
  readonly dataLoaded: boolean;
  /** The guest is signed in. */
  readonly auth: boolean;
}

/** Decides what the start screen does. In the cabinet, where the application runs already, that is next to nothing. */
export class AuthController {
  constructor(
    private readonly navigation: ApplicationNavigationService,
    private readonly dispatch: AppDispatch,
    private readonly isCabinet: boolean,
  ) {}

  onOpened(): void {
    if (this.isCabinet) this.dispatch(changeStep(stepRouter.SIGNIN));
    else this.dispatch(Injector.get(ApplicationFlow).initialize());
  }

  /** Several things may have happened since the last drawing. */
  onProgress(previous: StartProgress, current: StartProgress): void {
    if (this.isCabinet) return;
    const { blockOldApp } = AppConfigService.getInstance();
    if (current.isAppBlocked && blockOldApp) {
      this.navigation.replace(RouteNames.BLOCKER_SCREEN, blockOldApp);
    }
    if (current.showRestaurantList && !previous.showRestaurantList) {
      showRestaurantSelect(this.navigation, current.restaurants, (...choice) =>
        this.dispatch(Injector.get(ApplicationFlow).restaurantSelected(...choice)),
      );
    }
    if (current.dataLoaded && !previous.dataLoaded) {
      if (current.auth) this.enter();
      else this.dispatch(changeStep(stepRouter.SIGNIN));
    } else if (previous.dataLoaded && current.auth && !previous.auth) {
      this.enter();
    }
  }

  onClosed(): void {
    this.dispatch(resetAuth());
  }

  /** Opens the application, signed in or not. */
  enter = (): void => {
    this.dispatch(changeStep(stepRouter.INIT));
    this.dispatch(showHomeScreen());
  };

  retry = (): void => {
    this.dispatch(Injector.get(ApplicationFlow).initialize());
  };
}
