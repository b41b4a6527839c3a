import type { ReactNode } from 'react';
import { ImageBackground, Platform, StyleSheet, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { authSelector } from '../cabinet/selectors';
import type { RouteName } from '../navigation/routeNames';
import type { ScreenProps } from '../navigation/routeParams';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { blockApplicationSelector, restaurantsListSelector } from '../store/selectors';
import type { AppDispatch } from '../store/types';
import { Theme } from '../theme/Theme';
import { ApplicationScreen, type ApplicationScreenProps } from '../ui/screens/ApplicationScreen';
import { AuthButtons } from './AuthButtons';
import { AuthController, type StartProgress } from './AuthController';
import { AuthLoader } from './AuthLoader';
import { AuthLogo } from './AuthLogo';
import { BonusSystemErrorAlert } from './BonusSystemErrorAlert';

/** The first screen, which leads into a restaurant. In the cabinet tab it offers the ways to sign in. */
export function AuthScreen({ navigation, route }: ScreenProps<'Initial'> | ScreenProps<'CabinetAuth'>) {
  return (
    <StartScreen
      navigation={navigation}
      route={route}
      parentRoute={route.params?.parentRoute}
      dispatch={useAppDispatch()}
      isAppBlocked={useAppSelector(blockApplicationSelector)}
      showRestaurantList={useAppSelector((state) => state.restaurants.showRestaurantList)}
      restaurants={useAppSelector(restaurantsListSelector)}
      dataLoaded={useAppSelector((state) => state.application.dataLoaded)}
      auth={useAppSelector(authSelector)}
    />
  );
}

interface StartScreenProps extends ApplicationScreenProps, StartProgress {
  dispatch: AppDispatch;
  /** The tab that the screen stands in; none at the start. */
  parentRoute?: RouteName;
}

class StartScreen extends ApplicationScreen<StartScreenProps> {
  private readonly isCabinet = this.props.parentRoute !== undefined;
  private readonly controller = new AuthController(
    this.getNavigationService(),
    this.props.dispatch,
    this.isCabinet,
  );
  override isCloseAppBackPress = this.isCabinet;

  override screenDidMount(): void {
    this.controller.onOpened();
    // Android may make the window anew, as for larger letters, while the guest is choosing.
    this.controller.onProgress({ ...this.props, showRestaurantList: false }, this.props);
  }

  override screenDidUpdate(previousProps: Readonly<StartScreenProps>): void {
    this.controller.onProgress(previousProps, this.props);
  }

  override screenWillUnmount(): void {
    this.controller.onClosed();
  }

  override renderScreen(): ReactNode {
    const { enter, retry } = this.controller;
    return (
      <ImageBackground source={Theme.images.authBackground} style={styles.screen} imageStyle={styles.picture}>
        <SafeAreaView style={styles.column}>
          <AuthLogo />
          <AuthButtons
            navigationService={this.getNavigationService()}
            parentRoute={this.props.parentRoute}
            onFastOrder={this.isCabinet ? undefined : enter}
          >
            {!this.isCabinet && <AuthLoader onRetry={retry} />}
          </AuthButtons>
        </SafeAreaView>
        <BonusSystemErrorAlert />
      </ImageBackground>
    );
  }
}

/** The buttons arrive from below. A browser would scroll what is merely hidden there into view when it gets the focus. */
const overflow = Platform.select<string>({ web: 'clip', default: 'hidden' }) as ViewStyle['overflow'];

const styles = StyleSheet.create({
  screen: { flex: 1, overflow, backgroundColor: Theme.uiColors.authBackground },
  // A browser would draw it in the size of its file.
  picture: { width: '100%', height: '100%' },
  column: { flex: 1, alignItems: 'center' },
});
