/*
 * Shows one dish for ordering and sends it to the cart. The dish is looked up in the store by the
 * route's id, and the inner component gets it only while it is offered. One hook holds the chosen
 * option and extras and derives the price from them, while struck-out ingredients stay in the
 * description and are read through a ref when the button is pressed. The order then goes through a
 * guard that lets one add run at a time and closes the screen after the success.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addProductToCart } from '../../cart/thunks';
import { useSingleAdd } from '../../cart/useSingleAdd';
import { checkGroupMenuDiscount, checkProductMenuDiscount } from '../../menu/discounts/actions';
import { getDefaultOption, getOptionsRelated, getProductActiveOptions } from '../../menu/options';
import { getProductPrice } from '../../menu/prices';
import { ReloadCover } from '../../menu/ReloadCover';
import {
  offeredProductSelector,
  priceModifiedSelector,
  productsPriceModifiedSelector,
} from '../../menu/selectors';
import type { StoredProduct } from '../../menu/types';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import type { ScreenProps } from '../../navigation/routeParams';
import { triggerLight } from '../../platform/haptics';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { BUTTON_HEIGHT } from '../../ui/buttons/buttonStyles';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { PriceButton } from '../../ui/buttons/PriceButton';
import { Image } from '../../ui/widgets/Image';
import { isProductInvalidForDeliveryAndPickup, orderButton } from '../availability';
import type { RemovableIngredientsHandle } from '../description/RemovableIngredients';
import { PartOfCombo } from '../ingredients/PartOfCombo';
import { ModifiersPicker } from '../modifiers/ModifiersPicker';
import {
  getAllModifiers,
  isProductValidWithModifiersSettings,
  keepOffered,
  type ModifierSelection,
  mapModifiersToObject,
} from '../modifiers/selection';
import { NotSold } from '../NotSold';
import { openProduct } from '../opening';
import { UltimateOptionSelect } from '../options/UltimateOptionSelect';
import { FavoriteButton } from './FavoriteButton';
import { PICTURE_COLUMN, PictureScroll, type PictureScrollHandle } from './PictureScroll';
import { PictureStickers } from './PictureStickers';
import { ProductDetails } from './ProductDetails';

/** In ms from the success to the screen's closing. */
const CLOSE_DELAY = 800;

/** A dish, which the guest makes his own and puts into the cart. */
export function ProductScreen({ navigation, route }: ScreenProps<'Product'>) {
  const { productId } = route.params;
  const product = useAppSelector((state) => offeredProductSelector(state, productId));
  // The check sits outside OrderedProduct so that its hooks can count on a dish. Should the menu
  // lose the dish while the screen is open, OrderedProduct unmounts and the guest's choice goes
  // with it.
  if (!product) return <NotSold onLeave={navigation.goBack} />;
  return <OrderedProduct product={product} navigation={navigation} route={route} />;
}

function OrderedProduct({ product, navigation, route }: ScreenProps<'Product'> & { product: StoredProduct }) {
  const dispatch = useAppDispatch();
  // The initializer runs once, so the same service serves the screen for its whole life, built
  // from the navigation and route of the first render.
  const [service] = useState(() => new ApplicationNavigationService(navigation, route));
  const { activeOption, categories, price, selectedModifiers, setActiveOption, setSelectedModifiers } =
    useChoice(product);
  // Both are functions, so the focus is read when the hook asks for it and not when this renders;
  // the guest may have moved on during the request or the delay.
  const { isAdding, add } = useSingleAdd(
    { isInFront: () => navigation.isFocused(), close: () => navigation.goBack() },
    CLOSE_DELAY,
  );

  // Stays null unless the dish's description is a list of removable ingredients.
  const ingredients = useRef<RemovableIngredientsHandle>(null);
  const scroll = useRef<PictureScrollHandle>(null);
  // Handed to the picker to fill, and read by the cover over the disabled button to know where to
  // scroll.
  const missing = useRef<View>(null);

  // Runs again when the menu brings a new object for the dish, so the header's button doesn't keep
  // an old one. A purchase for points leaves the header as it is.
  useEffect(() => {
    if (route.params.points) return;
    navigation.setOptions({ headerRight: () => <FavoriteButton product={product} /> });
  }, [navigation, route.params.points, product]);

  // For each menu anew: discounts have come and gone since the last one.
  useEffect(() => {
    // A dish whose options bear on its price is checked by itself, any other one through its price
    // group.
    const hasOwnPrices = getOptionsRelated(product);
    dispatch(
      hasOwnPrices ? checkProductMenuDiscount(product) : checkGroupMenuDiscount(product.priceModifiedGroupId),
    );
  }, [dispatch, product]);

  const onAddToCartPress = () => {
    // Read at the press and not kept in state here, so striking something out doesn't render the
    // screen again. Without such a list there is nothing to remove.
    const removed = ingredients.current?.getRemovedModifiers() ?? [];
    const added = Object.values(mapModifiersToObject(selectedModifiers));
    // Struck-out ingredients travel among the modifiers with a count of 1. The added ones come
    // later in the list, and the last entry for an id wins: with "onion" struck out and also added
    // twice, the result is onion: 2, not 1 and not 3.
    const dish = {
      productId: product.ID,
      productName: product.Name,
      option: activeOption?.ID,
      count: 1,
      // Who strikes a thing out and adds it gets it.
      modifiers: Object.fromEntries([
        ...removed.map((id) => [id, 1] as const),
        ...added.map(({ id, count }) => [id, count] as const),
      ]),
    };
    // The tap's vibration is inside the callback, so a press that the guard swallows isn't felt
    // either. The failure is wrapped so that the guard gets no arguments from the thunk.
    add((onSuccess, onFailure) => {
      triggerLight();
      dispatch(addProductToCart(dish, onSuccess, () => onFailure()));
    });
  };

  const { label, disabled: isSoldOut } = orderButton(product, activeOption?.ID);
  // Kept apart from completeness on purpose: a dish that can't be ordered just has a disabled
  // button, while one that merely lacks extras also gets the cover that scrolls to them.
  const isOrderable = !isSoldOut && !isProductInvalidForDeliveryAndPickup(product);
  const isComplete = isProductValidWithModifiersSettings(product, selectedModifiers);
  const { MaxCountModifiers, MinCountModifiers, NormalImageURL, partOfCombo } = product;
  return (
    <View style={styles.screen}>
      <PictureScroll
        ref={scroll}
        renderPicture={(size) => <Image source={{ uri: NormalImageURL.Path }} index={0} style={size} />}
        onPicture={<PictureStickers product={product} />}
      >
        <ProductDetails
          product={product}
          activeOption={activeOption}
          ingredientsRef={ingredients}
          openProduct={(ingredient) => openProduct(service, ingredient.ID, { product: ingredient })}
        />
        <UltimateOptionSelect
          navigationService={service}
          product={product}
          activeOption={activeOption}
          onOptionChanged={setActiveOption}
        />
        {partOfCombo && (
          <PartOfCombo
            comboInfo={partOfCombo}
            openProduct={(id, options) => openProduct(service, id, options)}
            style={styles.combos}
          />
        )}
        <ModifiersPicker
          categories={categories}
          selectedModifiers={selectedModifiers}
          onModifiersCountChanged={setSelectedModifiers}
          totalMin={MinCountModifiers}
          totalMax={MaxCountModifiers}
          missingRef={missing}
          style={styles.modifiers}
        />
        <View style={styles.buttonRoom} />
      </PictureScroll>
      <LinearGradient
        colors={[getHexOpacity(uiColors.card, 0), uiColors.card]}
        locations={[0, 0.5]}
        style={styles.veil}
      />
      <View style={styles.buttonPlace}>
        <View style={styles.button}>
          <PriceButton
            label={label}
            price={price.price}
            currency={price.currency}
            loading={isAdding}
            disabled={!isOrderable || !isComplete}
            onPress={onAddToCartPress}
          />
          {isOrderable && !isComplete && (
            // A button that can't be pressed would leave the guest to find out why.
            <PressSurface
              hitSlop={0}
              accessibilityLabel={Theme.dictionary.product.selectIngredients}
              onPress={() => missing.current && scroll.current?.show(missing.current)}
              style={StyleSheet.absoluteFill}
            />
          )}
        </View>
      </View>
      <ReloadCover />
    </View>
  );
}

/**
 * What the guest has chosen, and what it costs. The menu may be read again meanwhile: what it doesn't offer any more
 * isn't chosen any more either.
 */
function useChoice(product: StoredProduct) {
  // The two price selectors feed getProductPrice, so a discount that arrives later changes the
  // price on the button without a new choice by the guest.
  const priceModified = useAppSelector(priceModifiedSelector);
  const modifierPrices = useAppSelector((state) => productsPriceModifiedSelector(state, product.ID));
  const modifiersGroups = useAppSelector(({ data }) => data.modifiersGroups);
  // Only the id is kept. The option is found anew on each render, so its price and name are those
  // of the menu as it is now.
  const [optionId, setOptionId] = useState<string>();
  const [selection, setSelectedModifiers] = useState<ModifierSelection>(new Map());

  // An id that is unset or no longer among the active options falls back to the default one. A
  // dish without options may leave this undefined, so the readers use optional access.
  const activeOption =
    getProductActiveOptions(product)?.find(({ ID }) => ID === optionId) ?? getDefaultOption(product);
  const categories = useMemo(() => getAllModifiers(product, modifiersGroups), [product, modifiersGroups]);
  // The state keeps the guest's raw selection, and only the filtered one is given out. The price,
  // the order and the check for completeness thus agree on the same extras.
  const selectedModifiers = useMemo(() => keepOffered(selection, categories), [selection, categories]);
  // The price is worked out from the filtered choice on each render. For a dish of 50 with an
  // option of 250 and no extras or discounts it comes to 300.
  return {
    activeOption,
    // Null clears the id, which brings the default option back.
    setActiveOption: (option: { ID: string } | null) => setOptionId(option?.ID),
    categories,
    selectedModifiers,
    setSelectedModifiers,
    price: getProductPrice(
      priceModified,
      product,
      activeOption?.ID,
      mapModifiersToObject(selectedModifiers),
      modifierPrices,
    ),
  };
}

/**
 * The components above use these constants too. That works because they read them while rendering,
 * after the module has been evaluated.
 */
const { radius, shadow, sizes, uiColors } = Theme;

/**
 * The button floats over the page, so buttonRoom lets the last extras scroll out from under it.
 * The veil is one padding taller than the button and the two paddings below it, and is solid from
 * its middle down; it takes no touches. buttonPlace passes on those that land beside the button,
 * which matters on wide screens where maxWidth leaves gaps.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  combos: { padding: sizes.padding },
  modifiers: { paddingVertical: sizes.padding },
  buttonRoom: { height: 60 },
  // The page fades out towards the button instead of showing below it.
  veil: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 3 * sizes.padding + BUTTON_HEIGHT,
    pointerEvents: 'none',
  },
  buttonPlace: {
    position: 'absolute',
    left: sizes.padding,
    right: sizes.padding,
    bottom: 2 * sizes.padding,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  button: {
    ...shadow,
    width: '100%',
    maxWidth: PICTURE_COLUMN - 2 * sizes.padding,
    borderRadius: radius.button,
    // What lies below would show through a button that can't be pressed.
    backgroundColor: uiColors.card,
  },
});
