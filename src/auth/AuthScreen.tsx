import { useEffect, useMemo } from 'react';
import { ImageBackground, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { authSelector } from '../cabinet/selectors';
import { AppConfigService } from '../core/AppConfigService';
import { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { RouteNames } from '../navigation/routeNames';
import type { ScreenProps } from '../navigation/routeParams';
import { alert } from '../platform/alert';
import { restaurantSelected } from '../restaurants/thunks';
import { onAppStarted, showHomeScreen } from '../store/application/actions';
import { initialize } from '../store/application/start';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import {
  blockApplicationSelector,
  bonusSystemAnsweringErrorSelector,
  restaurantsListSelector,
} from '../store/selectors';
import { LegacyTheme } from '../theme/LegacyTheme';
import { getHexOpacity } from '../theme/opacity';
import { Theme } from '../theme/Theme';
import { RaisedButton } from '../ui/buttons/RaisedButton';
import { Loader } from '../ui/widgets/Loader';
import { StaticImage } from '../ui/widgets/StaticImage';

/** The first screen: starts the application, asks for what the start needs, and lets the guest in. */
export function AuthScreen({ navigation, route }: ScreenProps<'Initial'>) {
  const dispatch = useAppDispatch();
  const isBlocked = useAppSelector(blockApplicationSelector);
  const isChoosingRestaurant = useAppSelector((state) => state.restaurants.showRestaurantList);
  const restaurants = useAppSelector(restaurantsListSelector);
  const loyaltyError = useAppSelector(bonusSystemAnsweringErrorSelector);
  const hasFailed = useAppSelector((state) => state.application.initFail);
  const isLoaded = useAppSelector((state) => state.application.dataLoaded);
  const isSignedIn = useAppSelector(authSelector);
  const service = useMemo(() => new ApplicationNavigationService(navigation, route), [navigation, route]);

  useEffect(() => {
    dispatch(initialize());
  }, [dispatch]);

  useEffect(() => {
    const { blockOldApp } = AppConfigService.getInstance();
    if (isBlocked && blockOldApp) service.replace(RouteNames.BLOCKER_SCREEN, blockOldApp);
  }, [isBlocked, service]);

  useEffect(() => {
    if (isChoosingRestaurant) {
      service.showRestaurantSelect(restaurants, (...choice) => dispatch(restaurantSelected(...choice)));
    }
  }, [dispatch, isChoosingRestaurant, restaurants, service]);

  useEffect(() => {
    if (!loyaltyError) return;
    const { auth, basic } = Theme.dictionary;
    alert(basic.error, loyaltyError.body, [
      { text: basic.onceMore, onPress: loyaltyError.onRepeat },
      { text: auth.fastOrder, onPress: loyaltyError.onFastBuy },
    ]);
  }, [loyaltyError]);

  const enter = () => {
    dispatch(showHomeScreen());
    dispatch(onAppStarted());
  };
  const mayEnter = isLoaded && isSignedIn;
  // biome-ignore lint/correctness/useExhaustiveDependencies: entering once is enough
  useEffect(() => {
    if (mayEnter) enter();
  }, [mayEnter]);

  return (
    <ImageBackground source={Theme.images.authBackground} style={styles.screen}>
      <SafeAreaView style={styles.content}>
        <StaticImage source={LegacyTheme.images.logo} style={styles.logo} />
        <View style={styles.actions}>
          {isLoaded && !isSignedIn ? (
            <LoginChoice onLogin={() => service.navigate(RouteNames.AUTH_STACK)} onFastOrder={enter} />
          ) : (
            <StartProgress hasFailed={hasFailed} onRetry={() => dispatch(initialize())} />
          )}
        </View>
      </SafeAreaView>
    </ImageBackground>
  );
}

function LoginChoice({ onLogin, onFastOrder }: { onLogin: () => void; onFastOrder: () => void }) {
  const { auth } = Theme.dictionary;
  const { authButton, authOnSkipButton, authSkipButton, onAuthButton } = Theme.uiColors;
  return (
    <>
      <RaisedButton
        lowerCase
        label={auth.enter}
        backgroundColor={authButton}
        textColor={onAuthButton}
        onPress={onLogin}
      />
      <RaisedButton
        lowerCase
        label={auth.fastOrder}
        backgroundColor={authSkipButton}
        textColor={authOnSkipButton}
        onPress={onFastOrder}
      />
    </>
  );
}

function StartProgress({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  const { auth } = Theme.dictionary;
  const { authButton, authLoader, onAuthButton } = Theme.uiColors;
  return (
    <>
      {!hasFailed && (
        <View style={styles.loader}>
          <Loader color={authLoader || authButton} />
        </View>
      )}
      <Text style={styles.status}>{hasFailed ? auth.loadError : auth.loadInit}</Text>
      {hasFailed && (
        <RaisedButton
          lowerCase
          label={auth.retry}
          backgroundColor={authButton}
          textColor={onAuthButton}
          onPress={onRetry}
        />
      )}
    </>
  );
}

const { colors, fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { flex: 1, alignItems: 'center', padding: 2 * sizes.padding },
  logo: { flex: 1, width: '100%', maxWidth: 360 },
  actions: { width: '100%', maxWidth: 360, minHeight: 150, justifyContent: 'flex-end', gap: sizes.padding },
  loader: { height: 40 },
  status: {
    ...fonts.description,
    color: uiColors.authOnSkipButton,
    alignSelf: 'center',
    textAlign: 'center',
    overflow: 'hidden',
    paddingVertical: sizes.halfPadding,
    paddingHorizontal: sizes.padding,
    borderRadius: radius.card,
    backgroundColor: getHexOpacity(colors.background, 40),
  },
});
