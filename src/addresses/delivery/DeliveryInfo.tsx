/*
 * Switches one bar over the map between two states held in the store: the terms of the found zone,
 * and a search field with its suggestions. Typed text goes to the store and, through
 * onSearchTextChange, to the parent's search; DeliverySuggests reads the suggestions from the
 * store. Submitting takes the picked street as it is or, without one, just closes the search.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { onBackPress } from '../../platform/backButton';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { browserInput } from '../../ui/text/browserInput';
import { Icon } from '../../ui/widgets/Icon';
import { changeSearchState, changeSearchString, selectStreetOnlySuggest } from './actions';
import { DeliverySuggests } from './DeliverySuggests';
import {
  mapDeliverySearchStateSelector,
  mapDeliverySearchStringSelector,
  mapDeliveryStreetOnlySuggestSelector,
} from './selectors';
import { ZoneInformation } from './ZoneInformation';

interface DeliveryInfoProps {
  onSearchTextChange: (text: string) => void;
  /** Nobody can say what the text means. */
  hasSearchFailed: boolean;
  /** What the bar covers while the search is closed, in points. */
  onHeightChange: (height: number) => void;
}

/** Lies over the top of the map: the terms of the zone that the guest has found, and the search for an address. */
export function DeliveryInfo({ onSearchTextChange, hasSearchFailed, onHeightChange }: DeliveryInfoProps) {
  const dispatch = useAppDispatch();
  const isSearching = useAppSelector(mapDeliverySearchStateSelector);
  const text = useAppSelector(mapDeliverySearchStringSelector);
  // In an open search a picked street counts only while the text still begins with its name: after
  // "Липовая улица" is picked, "Липовая улица, 5" keeps it and "Лип" drops it. With none picked
  // the text is tested against an empty string, which it always passes, and the result is still no
  // street.
  const pickedStreet = useAppSelector(mapDeliveryStreetOnlySuggestSelector);
  // Who has begun to type another one doesn't mean it any more.
  const street = isSearching && !text.startsWith(pickedStreet?.name ?? '') ? null : pickedStreet;
  const isFocused = useIsFocused();
  // The back button closes the search only while the search is open and this screen has the focus,
  // as a screen may stay mounted behind another. What onBackPress returns serves as the effect's
  // cleanup, so the handler goes when either condition ends.
  useEffect(() => {
    if (!isSearching || !isFocused) return;
    return onBackPress(() => {
      dispatch(changeSearchState(false));
      return true;
    });
  }, [dispatch, isSearching, isFocused]);

  const submit = () => dispatch(street ? selectStreetOnlySuggest() : changeSearchState(false));
  const { basic, warnings } = Theme.dictionary;
  // The row's height is reported only while the search is closed: the map's margin can depend on
  // it and would jump when the input replaces the terms. The failure text and the suggestions lie
  // outside the row and don't count towards it.
  return (
    <View style={styles.bar}>
      <View
        onLayout={({ nativeEvent }) => isSearching || onHeightChange(nativeEvent.layout.height)}
        style={styles.row}
      >
        {isSearching ? <SearchField onChange={onSearchTextChange} onSubmit={submit} /> : <ZoneInformation />}
        {street && (
          <PressSurface
            onPress={submit}
            accessibilityLabel={`${basic.choose}: ${street.name}`}
            style={styles.button}
          >
            <Icon name="arrow-forward-circle-outline" size={24} color={colors.accent} />
          </PressSurface>
        )}
        <PressSurface
          purpose={isSearching}
          onPress={() => dispatch(changeSearchState(!isSearching))}
          accessibilityLabel={isSearching ? basic.goBack : basic.search}
          style={styles.button}
        >
          <Icon name={isSearching ? 'md-arrow-back' : 'search'} size={20} color={uiColors.onCard} />
        </PressSurface>
      </View>
      {isSearching && hasSearchFailed && (
        <Text role="alert" style={styles.failure}>
          {warnings.networkRequestError}
        </Text>
      )}
      {isSearching && <DeliverySuggests />}
    </View>
  );
}

interface SearchFieldProps {
  onChange: (text: string) => void;
  onSubmit: () => void;
}

function SearchField({ onChange, onSubmit }: SearchFieldProps) {
  const dispatch = useAppDispatch();
  const text = useAppSelector(mapDeliverySearchStringSelector);
  const street = useAppSelector(mapDeliveryStreetOnlySuggestSelector);
  const input = useRef<TextInput>(null);
  // The house number comes next.
  useEffect(() => {
    if (street) input.current?.focus();
  }, [street]);

  // The store comes first, as the field shows the store's text; then the parent gets the same text
  // for its search.
  const change = (next: string) => {
    dispatch(changeSearchString(next));
    onChange(next);
  };
  const { enterStreetAndHouse } = Theme.dictionary.address;
  return (
    <TextInput
      ref={input}
      autoFocus
      value={text}
      onChangeText={change}
      onSubmitEditing={onSubmit}
      placeholder={enterStreetAndHouse}
      placeholderTextColor={fonts.placeholder.color}
      accessibilityLabel={enterStreetAndHouse}
      inputMode="search"
      autoComplete="off"
      autoCorrect={false}
      selectionColor={colors.accent}
      keyboardAppearance={lightTheme ? 'light' : 'dark'}
      style={styles.input}
    />
  );
}

const { colors, fonts, lightTheme, shadow, sizes, uiColors } = Theme;

/**
 * maxHeight keeps the bar within its parent: a long list of suggestions shrinks and scrolls, while
 * the row keeps its height.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    maxHeight: '100%',
    ...shadow,
    shadowColor: '#000',
    backgroundColor: uiColors.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 65, paddingLeft: sizes.padding },
  button: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: sizes.padding },
  input: { ...fonts.title, ...browserInput, flex: 1, minWidth: 0, alignSelf: 'stretch' },
  failure: { ...fonts.error, paddingHorizontal: sizes.padding, paddingBottom: sizes.padding },
});
