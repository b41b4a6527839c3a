import { StackActions } from '@react-navigation/native';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps, SheetInput } from '../../navigation/routeParams';

/** Shows what it is given over the screen below, which stays visible. */
export function OverlayScreen({ navigation, route }: ScreenProps<'Overlay'>) {
  const { params } = route;
  // A component of its own each time, so that a sheet that takes another's place doesn't begin with its state.
  const Sheet = useMemo(() => {
    const { componentFunc } = params;
    if (typeof componentFunc !== 'function') return null;
    return (own: Pick<SheetInput, 'navigation'>) => componentFunc({ ...params, ...own });
  }, [params]);

  // A sheet takes its time to close. Screens that open meanwhile lie above it and must stay.
  const closeThis = () =>
    navigation.dispatch((state) => ({ ...StackActions.pop(), source: route.key, target: state.key }));

  return (
    <View style={StyleSheet.absoluteFill}>
      {Sheet && <Sheet navigation={{ ...navigation, goBack: closeThis }} />}
    </View>
  );
}
