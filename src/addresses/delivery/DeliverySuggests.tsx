/*
 * Lists the suggestions kept in the store, with a divider before each row but the first. Choosing
 * a house dispatches it as the chosen place; choosing anything else dispatches it as text for the
 * search, which then goes on.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Divider } from '../../ui/forms/Divider';
import { selectSearchStringFromSuggest, selectSuggest } from './actions';
import type { DeliverySuggest } from './DeliverySuggest';
import { mapDeliverySuggestsSelector } from './selectors';

/** The addresses that fit the search. */
export function DeliverySuggests() {
  const dispatch = useAppDispatch();
  const suggests = useAppSelector(mapDeliverySuggestsSelector);
  if (!suggests?.length) return null;
  // A street still lacks its house.
  const choose = (suggest: DeliverySuggest) =>
    dispatch(suggest.isHasHouse() ? selectSuggest(suggest) : selectSearchStringFromSuggest(suggest));
  // Places with the same title get different keys through their coordinates. The "handled" mode
  // lets a tap reach a row while the keyboard is up.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
      {suggests.map((suggest, index) => (
        <View key={`${suggest.getFullTitle()} ${suggest.getCoords()}`}>
          {index > 0 && <Divider />}
          <PressSurface onPress={() => choose(suggest)} hitSlop={0} style={styles.row}>
            <Text style={Theme.fonts.title}>{suggest.getFullTitle()}</Text>
          </PressSurface>
        </View>
      ))}
    </ScrollView>
  );
}

const { sizes, uiColors } = Theme;

/**
 * The list is as high as its rows, and shrinks when the bar has no more room.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1, backgroundColor: uiColors.card },
  row: { minHeight: 56, justifyContent: 'center', padding: sizes.padding },
});
