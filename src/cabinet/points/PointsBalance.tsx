/*
 * Shows the guest's points in one row, or the loader, or the reason why they couldn't be had along
 * with a button to ask again. Everything comes from the store; the component starts no loading of
 * its own except through that button. With the bonus system off, or before anything is loaded, it
 * renders nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { globals } from '../../core/globals';
import { toHundredths } from '../../core/money';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { isBonusSystemEnabledSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { TextButton } from '../../ui/buttons/TextButton';
import { Loader } from '../../ui/widgets/Loader';
import { ownInk } from '../ownInk';
import {
  isPointsLoadedSelector,
  isPointsLoadingInProgressSelector,
  pointsErrorSelector,
  userPointsSelector,
} from '../selectors';
import { getPointsRecursive } from './thunks';

/** The guest's points. */
export function PointsBalance() {
  const isEnabled = useAppSelector(isBonusSystemEnabledSelector);
  const isLoading = useAppSelector(isPointsLoadingInProgressSelector);
  const isLoaded = useAppSelector(isPointsLoadedSelector);
  const error = useAppSelector(pointsErrorSelector);
  const balance = useAppSelector(userPointsSelector);
  const dispatch = useAppDispatch();
  // Has to stay below the hooks, which must run in the same order in each render.
  if (!isEnabled) return null;

  const { basic, points } = Theme.dictionary;
  const ink = ownInk();
  const label = <Text style={[styles.label, ink]}>{points.yourBalance}</Text>;
  // Comes before the error, so a repeated attempt shows the loader even if the last error is still
  // stored.
  if (isLoading) {
    return (
      <View style={styles.row}>
        {label}
        <Loader size="small" style={styles.loader} />
      </View>
    );
  }
  // The restaurant's colour comes after the error style and so replaces its red or whatever colour
  // it has.
  if (error) {
    return (
      <View style={styles.row}>
        <Text aria-live="polite" style={[styles.error, ink]}>
          {error}
        </Text>
        <TextButton label={basic.retry} textStyle={ink} onPress={() => dispatch(getPointsRecursive())} />
      </View>
    );
  }
  // Without this a stored number that no server has confirmed would be shown as a balance. A
  // loaded balance of 0 passes and is shown.
  if (!isLoaded) return null;
  return (
    <View style={styles.row}>
      {label}
      <Text style={[fonts.title, ink]}>{`${toHundredths(balance)} ${globals.currency.points.sign}`}</Text>
    </View>
  );
}

const { fonts, sizes } = Theme;

/**
 * minHeight keeps the row from jumping as loader, error and balance take turns. The label takes
 * the free width, which moves the rest to the far end.
 */
const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: sizes.padding },
  label: { ...fonts.description, flex: 1 },
  loader: { flexGrow: 0, flexBasis: 'auto' },
  error: { ...fonts.error, flex: 1 },
});
