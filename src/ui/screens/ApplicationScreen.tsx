import type { ComponentProps, ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { Injector } from '../../core/Injector';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { Metrica } from '../../core/reporting/Metrica';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import type { NavigationObject } from '../../navigation/routeParams';
import { alert } from '../../platform/alert';
import { onBackPress } from '../../platform/backButton';
import { exitApp } from '../../platform/exitApp';
import { Theme } from '../../theme/Theme';
import { AnimatedComponent } from '../AnimatedComponent';
import { ErrorScreen } from '../widgets/ErrorScreen';
import { StaticImage } from '../widgets/StaticImage';
import { featureViews } from './featureViews';

interface ScreenNavigation extends NavigationObject {
  addListener(event: 'focus' | 'blur', listener: () => void): () => void;
  isFocused(): boolean;
}

/** What the frame of a screen reads. The navigator gives the first two, the screen takes the others from the store. */
export interface ApplicationScreenProps {
  navigation?: ScreenNavigation;
  route?: { readonly name: string; readonly params?: object };
  /** Called before the screen goes back. */
  goBackCallback?: () => void;
  /** Turning this on takes the guest back to the first screen of the stack. */
  isNeedToPopToRootOnRestaurantChange?: boolean;
  /** Only their number matters here. */
  products?: { readonly length: number };
}

/** The actions that a screen is connected with, as it calls them. */
export type ScreenActions<Actions extends Readonly<Record<string, (...input: never[]) => unknown>>> = {
  [Name in keyof Actions]: (...input: Parameters<Actions[Name]>) => unknown;
};

export interface ApplicationScreenOptions {
  /** Fills the screen behind everything else. */
  image?: ImageSourcePropType;
}

/** A route's parameters. Where it may have none, all of them are optional. */
type ScreenParams<Props extends ApplicationScreenProps> = NonNullable<NonNullable<Props['route']>['params']>;

/**
 * The frame and the life that screens share. A screen fills in hooks; what it supplies stands in place of what is
 * here. It may also replace a step of React itself (`componentDidMount`, `componentDidUpdate`,
 * `componentWillUnmount`, `render`), and the hooks of that step then don't run.
 *
 * Write hooks as methods: an arrow function in a field comes into being only after this constructor has run.
 */
export class ApplicationScreen<
  Props extends ApplicationScreenProps = ApplicationScreenProps,
  State = unknown,
> extends AnimatedComponent<Props, State> {
  /** Android's back button asks whether to close the application. */
  isCloseAppBackPress = false;
  /** Android's back button does what `goBack` does. */
  androidBackPressHandlerAsGoBack = false;
  showGiftsIndicator = false;
  /** The gifts indicator stands on the header's colour while there is more than one product. */
  categoryScreen = false;
  rootBGColor?: string;

  override state = {} as Readonly<State>;

  protected readonly _navigationService: ApplicationNavigationService;
  protected readonly metrica = new Metrica();

  constructor(
    props: Props,
    private readonly screenOptions: ApplicationScreenOptions = {},
  ) {
    super(props);
    // Only a screen without a navigator, which opens no others, goes without the object.
    this._navigationService = new ApplicationNavigationService(
      props.navigation as NavigationObject,
      props.route,
    );

    // These are handed on as functions. Bound here, they are the derived screen's own where it has them.
    this.androidBackPressHandler = this.androidBackPressHandler.bind(this);
    this.goBack = this.goBack.bind(this);
    this.renderHiddenSection = this.renderHiddenSection.bind(this);
    this.getNavigationService = this.getNavigationService.bind(this);

    this.followFocus();
  }

  /** Holds for the whole time that the screen is mounted, also when the screen has replaced these two steps. */
  private followFocus(): void {
    const { componentDidMount, componentWillUnmount } = this;
    let stopFollowing: (() => void)[] = [];
    let stopBackPress = () => {};
    let isInFront = false;

    const appear = () => {
      if (isInFront) return;
      isInFront = true;
      stopBackPress = onBackPress(() => this.androidBackPressHandler());
      this.screenDidAppear();
    };
    const disappear = () => {
      isInFront = false;
      stopBackPress();
      this.screenDidDisappear();
    };

    this.componentDidMount = () => {
      const { navigation } = this.props;
      componentDidMount.call(this);
      if (!navigation) return;
      stopFollowing = [navigation.addListener('blur', disappear), navigation.addListener('focus', appear)];
      // The navigator has told of the focus already when the screen's script came after it.
      const late = setTimeout(() => navigation.isFocused() && appear());
      stopFollowing.push(() => clearTimeout(late));
    };
    this.componentWillUnmount = () => {
      for (const stop of stopFollowing) stop();
      stopBackPress();
      componentWillUnmount.call(this);
    };
  }

  // The hooks

  /** Once, after the first drawing. */
  screenDidMount(): void {}
  /** Whenever the guest comes to the screen, the first time included. */
  screenDidAppear(): void {}
  screenDidDisappear(): void {}
  screenDidUpdate(_previousProps: Readonly<Props>, _previousState: Readonly<State>): void {}
  screenWillUnmount(): void {}
  customComponentDidMount?(previousProps: Readonly<Props>): void;
  /** Stands in place of `screenDidUpdate`, for bases that have work of their own there. */
  baseScreenDidUpdate?(previousProps: Readonly<Props>, previousState: Readonly<State>): void;
  /** First of all when the screen goes back. */
  goBackCallback?(): void;

  renderScreenHeader(): ReactNode {
    if (!this.showGiftsIndicator) return null;
    const hasChoice = (this.props.products?.length ?? 0) > 1;
    return (
      <featureViews.GiftsIndicator
        navigationService={this._navigationService}
        tintBackground={this.categoryScreen && hasChoice}
      />
    );
  }

  renderScreen(): ReactNode {
    return null;
  }

  /** Sheets that show on demand. */
  renderHiddenSection(): ReactNode {
    return null;
  }

  renderScreenFooter(): ReactNode {
    return null;
  }

  /** Above everything else. */
  renderOverlay(): ReactNode {
    return null;
  }

  /** Answers true when it has dealt with the press. Otherwise the navigator goes back. */
  androidBackPressHandler(): boolean {
    if (this.isCloseAppBackPress) {
      const { basic, closeApp } = Theme.dictionary;
      alert(closeApp.title, closeApp.confirm, [
        { text: basic.close, onPress: exitApp },
        { text: basic.cancel, style: 'cancel' },
      ]);
      return true;
    }
    if (this.androidBackPressHandlerAsGoBack) {
      this.goBack();
      return true;
    }
    return false;
  }

  // The life

  override componentDidMount(): void {
    this.screenDidMount();
    if (this.showGiftsIndicator) this._navigationService.setScreenOptions({ headerShadowVisible: false });
  }

  override componentDidUpdate(previousProps: Readonly<Props>, previousState: Readonly<State>): void {
    const { isNeedToPopToRootOnRestaurantChange: mustLeave } = this.props;
    if (mustLeave && !previousProps.isNeedToPopToRootOnRestaurantChange) this._navigationService.popToRoot();
    this.customComponentDidMount?.(previousProps);
    if (this.baseScreenDidUpdate) this.baseScreenDidUpdate(previousProps, previousState);
    else this.screenDidUpdate(previousProps, previousState);
  }

  override componentWillUnmount(): void {
    this.screenWillUnmount();
  }

  override render(): ReactNode {
    const { image } = this.screenOptions;
    const backgroundColor =
      this.getAppConfig().backgroundColor ||
      this.rootBGColor ||
      (image ? undefined : Theme.colors.background);
    return (
      <>
        {image && <StaticImage source={image} resizeMode="cover" style={styles.background} />}
        <View style={[styles.root, { backgroundColor }]}>
          {this.renderScreenHeader()}
          {this.renderScreen()}
          {this.renderHiddenSection()}
          {this.renderScreenFooter()}
        </View>
        {this.renderOverlay()}
        {this.showGiftsIndicator && (
          <featureViews.GiftsRangeModal
            onRangeSelect={(range) =>
              this._navigationService.navigate(RouteNames.GIFTS_LIST_SCREEN, { range })
            }
          />
        )}
      </>
    );
  }

  // What screens ask of the frame

  getNavigationService(): ApplicationNavigationService {
    return this._navigationService;
  }

  /** What the screen was opened with. */
  getScreenOptions(): ScreenParams<Props> {
    return (this.props.route?.params ?? {}) as ScreenParams<Props>;
  }

  isFocused(): boolean {
    return this.props.navigation?.isFocused() ?? false;
  }

  getAppConfig(): AppConfigService {
    return AppConfigService.getInstance();
  }

  getAnalyticsService(): AnalyticsService {
    return Injector.get(AnalyticsService);
  }

  /** How much of a screen the tab bar covers: the tabs lie below their screens. */
  getBottomBarHeight(): number {
    return 0;
  }

  goBack(): void {
    this.goBackCallback?.();
    this.props.goBackCallback?.();
    this._navigationService.goBack();
  }

  postEvent(name: string | undefined, params?: Readonly<Record<string, unknown>>): void {
    if (!name) return;
    if (params) this.metrica.postEventWithParams(name, params);
    else this.metrica.postEvent(name);
  }

  /** Drawn in place of a content that could not be loaded. */
  showError(error: ComponentProps<typeof ErrorScreen>): ReactNode {
    return <ErrorScreen {...error} />;
  }

  renderGiftsSpacer(): ReactNode {
    return <featureViews.GiftsSpacer showGiftsIndicator={this.showGiftsIndicator} />;
  }
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
