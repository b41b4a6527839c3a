import { useLayoutEffect, useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Injector } from '../../core/Injector';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import type { ScreenProps } from '../../navigation/routeParams';
import { openProduct } from '../../product/opening';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';
import { Loader } from '../../ui/widgets/Loader';
import { byId } from '../byId';
import { productsSelector } from '../selectors';
import { AsyncTextField } from './AsyncTextField';
import { SearchProductItem } from './SearchProductItem';
import { onMenuSearchTextChanged, SHORTEST as SHORTEST_SEARCH } from './thunks';

/** Finds dishes by their names and descriptions. */
export function MenuSearchScreen({ navigation, route }: ScreenProps<'MENU_SEARCH_SCREEN'>) {
  const dispatch = useAppDispatch();
  const { loading, error, items } = useAppSelector((state) => state.menuSearch);
  const products = useAppSelector(productsSelector);
  const [text, setText] = useState('');
  const groupId = route.params?.groupId;
  // Before anything is painted: the rows, or their absence, belong to the text before this one.
  useLayoutEffect(() => {
    dispatch(onMenuSearchTextChanged(text, groupId));
  }, [dispatch, text, groupId]);

  const open = (id: string) => {
    navigation.goBack();
    const service = new ApplicationNavigationService(navigation);
    // This screen has gone by then.
    setTimeout(() => openProduct(service, id, { product: byId(products, id) }), 0);
  };

  const { basic, menuSearch } = Theme.dictionary;
  const isTooShort = text.length < SHORTEST_SEARCH;
  const highlight = Injector.get(ViewSettingsService).theme?.SearchHighlightBackgroundColor;
  return (
    <SafeAreaView style={styles.screen}>
      <View style={styles.handle} />
      <View style={styles.search}>
        <View style={styles.sign}>
          {loading ? <Loader size="small" /> : <Icon name="search" size={20} color={fonts.caption.color} />}
        </View>
        <AsyncTextField
          autofocus
          inputMode="search"
          label={menuSearch.label}
          onChangeText={(typed) => setText(typed.trim())}
          style={styles.field}
        />
        <PressSurface onPress={navigation.goBack} accessibilityLabel={basic.close} style={styles.close}>
          <Icon name="ios-close" size={24} color={fonts.caption.color} />
        </PressSurface>
      </View>
      {isTooShort && <Text style={[fonts.error, styles.notice]}>{menuSearch.tooShort}</Text>}
      <FlatList
        data={items}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <PressSurface onPress={() => open(item.id)} hitSlop={0}>
            <SearchProductItem product={item} searchText={text} searchTextColor={highlight} />
          </PressSurface>
        )}
        ListEmptyComponent={
          loading || isTooShort ? null : (
            <Text style={[error ? fonts.error : fonts.caption, styles.notice]}>
              {error ? menuSearch.error : menuSearch.nothingFound}
            </Text>
          )
        }
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        // A notice in their place stands where the others do.
        contentContainerStyle={items.length > 0 && styles.list}
      />
    </SafeAreaView>
  );
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  handle: {
    alignSelf: 'center',
    width: 35,
    height: 6,
    marginVertical: sizes.halfPadding,
    borderRadius: 3,
    backgroundColor: getHexOpacity(colors.onBackground, 35),
  },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: sizes.padding,
    backgroundColor: uiColors.card,
  },
  sign: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  field: { flex: 1, borderWidth: 0, backgroundColor: uiColors.card },
  close: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: sizes.padding },
  notice: { padding: sizes.padding, textAlign: 'center' },
  list: { padding: sizes.padding },
});
