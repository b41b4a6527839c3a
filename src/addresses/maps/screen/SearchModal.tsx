import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, Text, TextInput, View } from 'react-native';
import { dismissKeyboard } from '../../../platform/keyboard';
import { Pressable } from '../../../platform/Pressable';
import { screenSize } from '../../../platform/screenSize';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { getHexOpacity } from '../../../theme/opacity';
import { Theme } from '../../../theme/Theme';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { TextButton } from '../../../ui/buttons/TextButton';
import {
  PULL_DOWN_MODAL_CONTENT_VERTICAL_PADDING,
  PULL_DOWN_MODAL_MAX_HEIGHT_PERC,
  PullDownModal,
} from '../../../ui/sheets/PullDownModal';
import { browserInput } from '../../../ui/text/browserInput';
import { KeyboardSpacer } from '../../../ui/text/KeyboardSpacer';
import { Icon } from '../../../ui/widgets/Icon';
import { Loader } from '../../../ui/widgets/Loader';
import { GeocoderService } from '../../geocoder/GeocoderService';
import type { GeoObject } from '../../geocoder/types';
import type { MapPoint } from '../../types';
import { toggleSearch } from '../actions';

/** In ms. A text is looked up once it has stood still for so long. */
const REST = 300;

/** In ms. The sheet is on its way until then. */
const FOCUS_DELAY = 300;

interface SearchModalProps {
  /** Takes the map to a place that the guest has chosen. */
  onSuggestAddressPress: (point: MapPoint) => void;
}

/** Finds an address by its words, for guests who don't look for it on the map. It keeps text and list when it closes. */
export function SearchModal({ onSuggestAddressPress }: SearchModalProps) {
  const dispatch = useAppDispatch();
  const { showSearch, searchBoundingBox } = useAppSelector(({ maps }) => maps);
  const geocoder = useMemo(() => new GeocoderService(searchBoundingBox), [searchBoundingBox]);
  const input = useRef<TextInput>(null);
  const [query, setQuery] = useState({ text: '' });
  const [found, setFound] = useState<{ text: string; places: readonly GeoObject[] }>();
  const [isLoading, setIsLoading] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);

  /** @param isWanted answers false as soon as the guest has typed on */
  const lookUp = useEffectEvent(async (text: string, isWanted: () => boolean) => {
    const show = (places: readonly GeoObject[] | null) => {
      if (!isWanted()) return;
      // Without a list the service hasn't looked.
      if (places) setFound({ text, places });
      setHasFailed(!places);
      setIsLoading(false);
    };
    setIsLoading(true);
    try {
      show(await geocoder.getAddressSuggests(text, true, show));
    } catch {
      if (!isWanted()) return;
      setHasFailed(true);
      setIsLoading(false);
    }
  });
  useEffect(() => {
    let isWanted = true;
    const rest = setTimeout(() => lookUp(query.text, () => isWanted), REST);
    return () => {
      isWanted = false;
      clearTimeout(rest);
    };
  }, [query]);

  useEffect(() => {
    if (!showSearch) return;
    const focus = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(focus);
  }, [showSearch]);

  const close = () => dispatch(toggleSearch(false));
  const choose = (place: GeoObject) => {
    dismissKeyboard();
    const point = geocoder.convertGeocoderPoint(place);
    if (point) onSuggestAddressPress(point);
    close();
  };

  const { address, basic, order, warnings } = Theme.dictionary;
  return (
    <PullDownModal
      isVisible={showSearch}
      onBackdropPress={close}
      contentStyle={{ height: PULL_DOWN_MODAL_MAX_HEIGHT_PERC * screenSize().height }}
    >
      <View style={styles.content}>
        <Pressable onPress={() => input.current?.focus()} tabIndex={-1} style={styles.field}>
          <View style={styles.sign}>
            {isLoading ? (
              <Loader size={15} color={faint} />
            ) : (
              <Icon name="ios-search" size={20} color={faint} />
            )}
          </View>
          <TextInput
            ref={input}
            value={query.text}
            onChangeText={(text) => setQuery({ text })}
            placeholder={order.whereDeliver}
            placeholderTextColor={fonts.placeholder.color}
            accessibilityLabel={order.whereDeliver}
            inputMode="search"
            autoComplete="off"
            autoCorrect={false}
            selectionColor={colors.accent}
            keyboardAppearance={lightTheme ? 'light' : 'dark'}
            style={styles.input}
          />
        </Pressable>
        <Text style={styles.hint}>{address.enterStreetAndHouse}</Text>
        {hasFailed && (
          <View role="alert" style={styles.failure}>
            <Text style={fonts.error}>{warnings.networkRequestError}</Text>
            <TextButton label={basic.onceMore} onPress={() => setQuery({ ...query })} />
          </View>
        )}
        <FlatList
          data={found?.places}
          keyExtractor={(_place, index) => String(index)}
          renderItem={({ item }) => <PlaceRow place={item} onPress={() => choose(item)} />}
          ListEmptyComponent={
            found?.text && !hasFailed ? (
              <Text role="status" style={styles.nothing}>
                {warnings.noResultsFound.replace('<REQUEST>', () => found.text)}
              </Text>
            ) : null
          }
          keyboardShouldPersistTaps="always"
          contentContainerStyle={styles.found}
        />
        <KeyboardSpacer />
      </View>
    </PullDownModal>
  );
}

function PlaceRow({ place, onPress }: { place: GeoObject; onPress: () => void }) {
  return (
    <PressSurface onPress={onPress} hitSlop={0} style={styles.row}>
      <Icon name="ios-radio-button-on" size={14} />
      <View style={styles.words}>
        <Text style={fonts.title}>{place.name}</Text>
        {place.description ? <Text style={fonts.caption}>{place.description}</Text> : null}
      </View>
    </PressSurface>
  );
}

const { colors, fonts, lightTheme, radius, sizes } = Theme;
const faint = getHexOpacity(colors.onBackground, 30);

const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignSelf: 'stretch',
    paddingHorizontal: sizes.padding,
    // Down to the keyboard: on small phones there is hardly room for a row.
    marginBottom: -PULL_DOWN_MODAL_CONTENT_VERTICAL_PADDING,
  },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.card,
    backgroundColor: colors.background,
  },
  sign: { width: 20, height: 20, marginLeft: sizes.padding, alignItems: 'center', justifyContent: 'center' },
  input: { ...fonts.title, flex: 1, padding: sizes.padding, ...browserInput },
  hint: { ...fonts.caption, padding: sizes.halfPadding, textAlign: 'center' },
  failure: { alignItems: 'center', paddingVertical: sizes.halfPadding },
  found: { paddingBottom: PULL_DOWN_MODAL_CONTENT_VERTICAL_PADDING },
  nothing: { ...fonts.description, padding: sizes.padding, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.padding, paddingVertical: sizes.halfPadding },
  words: { flex: 1 },
});
