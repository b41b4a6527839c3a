import { StackActions } from '@react-navigation/native';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps, SheetInput } from './routeParams';

/** Shows what it is given over the screen below, which stays visible. */
export function OverlayScreen({ navigation, route }: ScreenProps<'Overlay'>) {
  const { componentFunc } = route.params;
  // A component of its own for each function, so that no sheet begins with the state of the one before.
  const Sheet = useMemo(() => {
    if (typeof componentFunc !== 'function') return null;
    return ({ input }: { input: SheetInput }) => componentFunc(input);
  }, [componentFunc]);

  // A sheet takes its time to close. Screens that open meanwhile lie above it and must stay.
  const closeThis = () =>
    navigation.dispatch((state) => ({ ...StackActions.pop(), source: route.key, target: state.key }));

  return (
    <View style={StyleSheet.absoluteFill}>
      {Sheet && <Sheet input={{ ...route.params, navigation: { ...navigation, goBack: closeThis } }} />}
    </View>
  );
}
