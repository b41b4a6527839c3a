/*
 * Lists the menu's dishes that ask the guest for an option or extras and opens the buying sheet of
 * the one pressed, over the list itself. A small stand-alone navigation object takes the
 * navigator's place: opening stores the sheet's params in state, the page draws them, and going
 * back clears them. Purchases are real dispatches to the cart, and the line at the top tells how
 * the last sheet ended.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { addProductToCart } from '../../cart/thunks';
import { getProductActiveOptions, isProductHasModifiers } from '../../menu/options';
import { productsSelector } from '../../menu/selectors';
import type { StoredProduct } from '../../menu/types';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import type { NavigationObject, RouteParams } from '../../navigation/routeParams';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { SelectItem } from '../../ui/sheets/SelectItem';
import { type AddPickedProduct, showProductOptionBottomSheet } from '../opening';

type OpenedSheet = RouteParams['Overlay'];

/** The dishes of the menu that leave a choice, each with its sheet, for the eyes of developers. */
export function BuySheetsPage() {
  const dispatch = useAppDispatch();
  const products = Object.values(useAppSelector(productsSelector)).filter(leavesChoice);
  const [sheet, setSheet] = useState<OpenedSheet>();
  const [outcome, setOutcome] = useState('');
  const close = () => setSheet(undefined);
  // Created once. The closures of the first render stay valid because they use nothing but the
  // state setter, which React keeps the same.
  const [service] = useState(() => {
    // In place of the application's navigator, which holds the sheets otherwise.
    const navigation: NavigationObject = {
      // The route's name is ignored, as whatever is opened from here is taken for an overlay.
      navigate: (_name, params) => setSheet(params as OpenedSheet),
      goBack: close,
      // Navigation actions have no navigator to go to and are dropped.
      dispatch: () => undefined,
    };
    return new ApplicationNavigationService(navigation);
  });

  // The callbacks are taken out of the dish before it goes to the cart, and serve only when the
  // caller passes none of its own. The error callback may be missing, hence the optional call.
  const add: AddPickedProduct = (
    { successCallback, errorCallback, ...dish },
    onSuccess = successCallback,
    onFailure = errorCallback,
  ) => dispatch(addProductToCart(dish, onSuccess, () => onFailure?.()));
  // The second callback keeps an outcome that is already there, because a sheet may report its
  // closing after a purchase as well. "In the cart" therefore isn't overwritten by "closed".
  const open = (product: StoredProduct) =>
    showProductOptionBottomSheet(
      service,
      product,
      add,
      () => setOutcome(`${product.Name}: в корзине`),
      () => setOutcome((last) => last || `${product.Name}: закрыто`),
    );

  return (
    <View style={styles.page}>
      <Text style={styles.outcome}>{outcome || '—'}</Text>
      <FlatList
        data={products}
        keyExtractor={({ ID }) => ID}
        renderItem={({ item }) => (
          <SelectItem
            item={{
              label: item.Name,
              rightComponent: () => <Text style={fonts.caption}>{choiceOf(item)}</Text>,
            }}
            onPress={() => {
              // Has to come before opening: the previous dish's outcome would otherwise keep this
              // one's closing from being shown.
              setOutcome('');
              open(item);
            }}
          />
        )}
      />
      {sheet && (
        <View style={StyleSheet.absoluteFill}>
          {sheet.componentFunc?.({ ...sheet, navigation: { goBack: close } })}
        </View>
      )}
    </View>
  );
}

const optionsOf = (product: StoredProduct) => getProductActiveOptions(product) ?? [];

/**
 * Constructors and combined dishes are left out even if they have options. For the rest either
 * extras or one active option is enough.
 */
const leavesChoice = (product: StoredProduct): boolean =>
  !product.isConstructor &&
  !product.IsCombine &&
  (isProductHasModifiers(product) || optionsOf(product).length > 0);

/**
 * Counts the active options, but only the dish's own extras; those that belong to an option aren't
 * in the number.
 */
const choiceOf = (product: StoredProduct): string =>
  `опции: ${optionsOf(product).length}, добавки: ${product.Modifiers.length}`;

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: uiColors.card },
  outcome: { ...fonts.caption, padding: sizes.padding },
});
