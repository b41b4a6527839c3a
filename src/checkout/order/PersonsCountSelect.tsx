import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ViewSettingsService } from '../../restaurants/viewSettings';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { Switch } from '../../ui/forms/Switch';
import { CardView } from '../../ui/widgets/CardView';
import { CountButton, type CountButtonHandle } from '../../ui/widgets/CountButton';
import { onPersonsChange } from '../orderData/actions';
import { personsCountSelector } from '../orderData/selectors';
import { DIMMED_OPACITY } from './rowStyles';
import { isOrderFormActiveSelector } from './selectors';

const MOST_PERSONS = 98;

/** In ms. Several presses in a row are one wish. */
const PRESS_TIME = 300;

/** For how many the table is laid; 0 means without cutlery. */
export function PersonsCountSelect({ viewSettingsService }: { viewSettingsService: ViewSettingsService }) {
  const dispatch = useAppDispatch();
  const isActive = useAppSelector(isOrderFormActiveSelector);
  const persons = useAppSelector(personsCountSelector);
  const counter = useRef<CountButtonHandle>(null);
  const { personalInfoPersonCountHidden, personalInfoShowNoCutleryOption } = viewSettingsService;
  if (personalInfoPersonCountHidden) return null;

  const change = async (count: number) => {
    counter.current?.forget();
    await dispatch(onPersonsChange(count));
    // The server may not have taken it.
    counter.current?.reset();
  };
  const { order } = Theme.dictionary;
  return (
    <CardView rootStyle={[styles.card, !isActive && styles.dimmed]}>
      {persons !== 0 && (
        <View style={styles.row}>
          <Text style={styles.label}>{order.orderInfoPersonCount}</Text>
          <CountButton
            ref={counter}
            name={order.orderInfoPersonCount}
            changeable={isActive}
            count={persons ?? 1}
            limit={MOST_PERSONS}
            debounce={PRESS_TIME}
            onDebounce={change}
            onEmpty={() => personalInfoShowNoCutleryOption && change(0)}
          />
        </View>
      )}
      {personalInfoShowNoCutleryOption && (
        <Switch
          label={order.withoutСutlery}
          value={persons === 0}
          onValueChange={(isWithout) => change(isWithout ? 0 : 1)}
          disabled={!isActive}
          style={styles.switch}
        />
      )}
    </CardView>
  );
}

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  card: { marginTop: sizes.padding, marginHorizontal: sizes.padding },
  dimmed: { opacity: DIMMED_OPACITY, pointerEvents: 'none' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: sizes.smallPadding,
    paddingHorizontal: sizes.padding,
  },
  label: { ...fonts.description, flexShrink: 1, color: uiColors.onCard },
  switch: { borderBottomWidth: 0 },
});
