import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import type { AddToCartParams } from '../../cart/types';
import { useSingleAdd } from '../../cart/useSingleAdd';
import { checkProductMenuDiscount } from '../../menu/discounts/actions';
import { unitsIn } from '../../menu/modifiers';
import { getProductPrice } from '../../menu/prices';
import { priceModifiedSelector, productsPriceModifiedSelector } from '../../menu/selectors';
import type { StoredModifier, StoredProduct } from '../../menu/types';
import { alert } from '../../platform/alert';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { orderButton } from '../availability';
import type { SheetCallbacks } from '../opening';
import { addUnit, drop, keepOffered, type SelectedModifiers, takeUnit } from './selection';

/** In ms from the success to the sheet's closing. */
const CLOSE_DELAY = 500;

/** One of the callbacks must run. */
type AddDish = (dish: AddToCartParams, onSuccess: () => void, onFailure: () => void) => void;

interface BuySheetInput extends SheetCallbacks {
  product: StoredProduct;
  /** Of the chosen option. */
  optionId?: string;
  /** What can be added to the dish. */
  modifiers: readonly StoredModifier[];
  /** The most extras in all; 0: no limit. */
  maxCount: number;
  /** When this changes, the chosen extras drop out. */
  extrasBelongTo?: string;
  addProductToCart: AddDish;
  /** Closes the sheet. */
  onComplete?: () => void;
}

const NOTHING: SelectedModifiers = new Map();

/** What the guest adds to a dish in a sheet, what the dish costs with it, and the way into the cart. */
export function useBuySheet({
  product,
  optionId,
  modifiers,
  maxCount,
  extrasBelongTo,
  addProductToCart,
  onComplete,
  successCallback,
  errorCallback,
}: BuySheetInput) {
  const dispatch = useAppDispatch();
  const priceModified = useAppSelector(priceModifiedSelector);
  const modifiersPriceModified = useAppSelector((state) => productsPriceModifiedSelector(state, product.ID));
  const askForPrices = useEffectEvent(() => dispatch(checkProductMenuDiscount(product)));
  useEffect(() => {
    askForPrices();
  }, []);

  const [choice, setChoice] = useState({ owner: extrasBelongTo, selected: NOTHING });
  if (choice.owner !== extrasBelongTo) setChoice({ owner: extrasBelongTo, selected: NOTHING });
  const selectedModifiers = useMemo(
    () => keepOffered(choice.selected, modifiers),
    [choice.selected, modifiers],
  );
  const select = (selected: SelectedModifiers) => setChoice({ owner: extrasBelongTo, selected });

  const { isAdding, add } = useSingleAdd(
    // A sheet takes only itself away, whatever has been opened over it meanwhile.
    { isInFront: () => true, close: () => onComplete?.() },
    CLOSE_DELAY,
  );
  const addToCart = () => {
    const dish = {
      productId: product.ID,
      option: optionId ?? null,
      modifiers: Object.fromEntries([...selectedModifiers].map(([id, { count }]) => [id, count])),
      productName: product.Name,
    };
    add((onSuccess, onFailure) =>
      addProductToCart(
        dish,
        () => {
          onSuccess();
          successCallback?.();
        },
        () => {
          onFailure();
          errorCallback?.();
        },
      ),
    );
  };

  const hasExtras = selectedModifiers.size > 0;
  return {
    /** For the list of extras. */
    extras: {
      modifiers,
      selectedModifiers,
      modifiersPriceModified,
      onAddModifier: (added: Parameters<typeof addUnit>[1]) => {
        if (maxCount > 0 && unitsIn(selectedModifiers) >= maxCount) tellOfMaximum(product.Name, maxCount);
        else select(addUnit(selectedModifiers, added));
      },
      onRemoveModifier: (id: string) => select(drop(selectedModifiers, id)),
      onDownModifierCount: (id: string) => select(takeUnit(selectedModifiers, id)),
    },
    price: getProductPrice(
      priceModified,
      product,
      optionId,
      hasExtras ? Object.fromEntries(selectedModifiers) : undefined,
      modifiersPriceModified,
    ),
    ...orderButton(product, optionId),
    isAdding,
    addToCart,
  };
}

function tellOfMaximum(productName: string, maxCount: number): void {
  const [title = '', message = ''] = Theme.dictionary.product.modifiersMaxAlertAlt;
  alert(
    title,
    message
      .replace('<PRODUCT_NAME>', () => `"${productName}"`)
      .replace('<PRODUCT_COUNT>', () => String(maxCount)),
  );
}
