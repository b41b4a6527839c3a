import { type ReactNode, useEffect, useState } from 'react';
import { Animated, ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { AppConfigService } from '../core/AppConfigService';
import type { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { type RouteName, RouteNames } from '../navigation/routeNames';
import { useNativeDriver } from '../platform/animation';
import { triggerLight } from '../platform/haptics';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { bonusSystemSelector } from '../store/selectors';
import { getHexOpacity } from '../theme/opacity';
import { Theme } from '../theme/Theme';
import { RaisedButton } from '../ui/buttons/RaisedButton';
import { SimpleButton } from '../ui/buttons/SimpleButton';
import { buttonStyles } from './buttonStyles';
import { setAuthRedirectRoute } from './form/actions';
import { leastWaysHeight, startLayout } from './startLayout';
import { setAuthAction } from './thunks';
import { type AuthActionKind, AuthActions, BonusSystems, stepRouter } from './types';

/** In ms, between the arrivals of two buttons. */
const ARRIVAL_STEP = 120;

interface AuthButtonsProps {
  navigationService: ApplicationNavigationService;
  /** Where the guest goes once he is signed in; without it, into the application. */
  parentRoute?: RouteName;
  /** Orders without signing in. */
  onFastOrder?: () => void;
  /** What stands in the buttons' place before they come. */
  children?: ReactNode;
}

/** The ways into the application. */
export function AuthButtons({ navigationService, parentRoute, onFastOrder, children }: AuthButtonsProps) {
  const dispatch = useAppDispatch();
  const height = useAppSelector((state) => state.deviceInfo.window.height);
  const isShown = useAppSelector((state) => state.auth.step === stepRouter.SIGNIN);
  const scheme = useAppSelector(bonusSystemSelector);
  const { authDescription, cardAuthMessage } = AppConfigService.getInstance();
  const { auth } = Theme.dictionary;

  const signIn = (action: AuthActionKind) => {
    if (parentRoute) dispatch(setAuthRedirectRoute(parentRoute));
    triggerLight();
    dispatch(setAuthAction(action));
    navigationService.navigate(RouteNames.AUTH_STACK);
  };

  return (
    <View style={[startLayout.ways, { minHeight: leastWaysHeight(height) }]}>
      {isShown && (
        <>
          {authDescription && (
            <Arriving order={0} distance={height / 1.5} style={styles.shrinking}>
              <Description {...authDescription} />
            </Arriving>
          )}
          {cardAuthMessage && scheme === BonusSystems.IIKOCARD5 && (
            <Arriving order={0} distance={height / 1.5} style={styles.shrinking}>
              <Description text={cardAuthMessage} />
            </Arriving>
          )}
          <Arriving order={0} distance={height / 1.5}>
            <RaisedButton
              lowerCase
              label={auth.enter}
              backgroundColor={uiColors.authButton}
              textColor={uiColors.onAuthButton}
              labelStyle={buttonStyles.mainLabel}
              onPress={() => signIn(AuthActions.SIGNIN)}
            />
          </Arriving>
          {scheme !== BonusSystems.CODE && (
            <Arriving order={1} distance={height / 1.5}>
              <SimpleButton
                label={auth.register}
                style={buttonStyles.box}
                textStyle={buttonStyles.label}
                onPress={() => signIn(AuthActions.SIGNUP)}
              />
            </Arriving>
          )}
          {onFastOrder && (
            <Arriving order={2} distance={height / 2} style={styles.last}>
              <RaisedButton
                lowerCase
                label={auth.fastOrder}
                backgroundColor={uiColors.authSkipButton}
                textColor={uiColors.authOnSkipButton}
                labelStyle={buttonStyles.label}
                onPress={onFastOrder}
              />
            </Arriving>
          )}
        </>
      )}
      {children}
    </View>
  );
}

interface ArrivingProps {
  /** Its place among those that arrive one after the other, from 0. */
  order: number;
  /** How far below its place it begins, in points. */
  distance: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

function Arriving({ order, distance, style, children }: ArrivingProps) {
  const [translateY] = useState(() => new Animated.Value(distance));
  useEffect(() => {
    Animated.spring(translateY, { toValue: 0, delay: order * ARRIVAL_STEP, useNativeDriver }).start();
  }, [order, translateY]);
  return <Animated.View style={[style, { transform: [{ translateY }] }]}>{children}</Animated.View>;
}

/** What the restaurant wants to tell its guests before they sign in. */
function Description({ text, theme }: { text: string; theme?: string }) {
  const isDark = theme === 'dark';
  return (
    <ScrollView style={[styles.card, isDark && styles.darkCard]} contentContainerStyle={styles.cardContent}>
      <Text style={[styles.cardText, isDark && styles.darkCardText]}>{text}</Text>
    </ScrollView>
  );
}

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  last: { marginTop: 'auto' },
  shrinking: { flexShrink: 1 },
  card: { flexGrow: 0, borderRadius: radius.card, backgroundColor: getHexOpacity('#ffffff', 90) },
  darkCard: { backgroundColor: getHexOpacity('#303030', 90) },
  cardContent: { padding: sizes.padding },
  cardText: { ...fonts.caption, color: 'rgba(0,0,0,0.87)' },
  darkCardText: { color: 'white' },
});
