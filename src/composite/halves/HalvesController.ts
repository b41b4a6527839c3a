import { byId } from '../../menu/byId';
import { checkProductMenuDiscount } from '../../menu/discounts/actions';
import { getOptionName, isProductInStock } from '../../menu/options';
import { getSlotPrice } from '../../menu/prices';
import {
  offeredProductSelector,
  priceModifiedSelector,
  productsPriceModifiedSelector,
  productsSelector,
} from '../../menu/selectors';
import type { PricedRecord, StoredProduct } from '../../menu/types';
import type { ScreenProps } from '../../navigation/routeParams';
import { triggerLight } from '../../platform/haptics';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import type { ApplicationScreenProps, ScreenActions } from '../../ui/screens/ApplicationScreen';
import { BaseController } from '../../ui/screens/BaseController';
import type { SliderItem } from '../../ui/widgets/sliderChoice';
import { singleAddOf } from '../singleAddOf';
import { getDishesToHave } from '../slots/composition';
import { resetSelectedHalves, setSlotItem } from './actions';
import { type ColumnSizes, getColumnSizes } from './columns';
import {
  canBeJoined,
  getHalvesPrice,
  getHalvesRequest,
  getProductInUse,
  getSizes,
  type HalfPrice,
  type Halves,
} from './composition';
import { addHalvesToCart } from './thunks';
import { type Side, sides } from './types';

/** What the screen takes from the store. */
export const halvesInputs = (state: RootState, { route }: ScreenProps<'Halves'>) => {
  const { productId } = route.params;
  return {
    productId,
    /** Absent when the menu has it no longer. */
    product: offeredProductSelector(state, productId),
    /** The whole menu. */
    dishes: productsSelector(state),
    halves: state.halves,
    window: state.deviceInfo.window,
    priceModified: priceModifiedSelector(state),
    /** Modified prices within single products. */
    pricesWithin: productsPriceModifiedSelector(state),
  };
};

export const halvesActions = { addHalvesToCart, checkProductMenuDiscount, resetSelectedHalves, setSlotItem };

export type HalvesProps = ApplicationScreenProps &
  ReturnType<typeof halvesInputs> &
  ScreenActions<typeof halvesActions>;

export interface HalvesScreenState {
  /** The chosen size; the first one until the guest chooses. */
  selectedOption?: string;
  /** The halves lie together as one picture. */
  showCombinedInfo: boolean;
  addToCartInProgress: boolean;
  /** 0 until the bar has been laid out. */
  bottomBarHeight: number;
}

/** What the screen's columns can be asked for. */
export interface Column {
  /** Brings the dish to the middle. */
  show(position: number): void;
  /** Stops at the dish that is nearest to the middle, which thereby is the choice. */
  settle(): void;
}

/** What the guest does on the screen on which he puts a dish together from two halves. */
export class HalvesController extends BaseController<HalvesProps, HalvesScreenState> {
  readonly columns: Record<Side, Column | null> = { [sides.LEFT]: null, [sides.RIGHT]: null };

  /** The store has them too, for what is drawn. */
  private slots: Halves = [undefined, undefined];
  private slotsPositions: Readonly<Record<Side, number>> = [0, 0];
  private readonly priced = new Set<string>();

  private readonly adding = singleAddOf(this, 'addToCartInProgress');

  override onComponentDidMount(): void {
    this.onHalveItemChange(0, sides.LEFT);
    this.onHalveItemChange(0, sides.RIGHT);
    this.askForPrices();
  }

  override onComponentDidUpdate({ dishes }: Readonly<HalvesProps>): void {
    if (dishes !== this.props.dishes) this.keepOffered();
    if (this.getState().showCombinedInfo && this.isCombineButtonDisabled()) this.toggleCombined();
  }

  override onComponentWillUnmount(): void {
    this.adding.leave();
    this.props.resetSelectedHalves(this.props.productId);
  }

  /** Another product may have been put together since. */
  putBack(): void {
    this.choose(sides.LEFT, this.slotsPositions[sides.LEFT]);
    this.choose(sides.RIGHT, this.slotsPositions[sides.RIGHT]);
  }

  // What the screen shows

  /** In the chosen size. */
  getProduct(): PricedRecord | undefined {
    const { product } = this.props;
    return product && getProductInUse(product, this.getState().selectedOption);
  }

  getSliderOptions(): SliderItem<string>[] {
    const { product } = this.props;
    return (product ? getSizes(product) : []).map((option) => ({
      label: getOptionName(option),
      data: option.ID,
      disabled: option.Product.InStopList,
      errorMessage: Theme.dictionary.menu.inStopList,
    }));
  }

  getDishes(side: Side): readonly StoredProduct[] {
    const slot = this.getProduct()?.Slots?.[side];
    return slot ? getDishesToHave(slot, this.props.dishes) : [];
  }

  readonly priceOf = (half: StoredProduct | null): HalfPrice => {
    const { priceModified, pricesWithin } = this.props;
    const product = this.getProduct();
    return getSlotPrice(priceModified, product, half, byId(pricesWithin, product?.ID));
  };

  getPrice(): HalfPrice {
    return getHalvesPrice(this.priceOf, this.slots);
  }

  isCombineButtonDisabled(): boolean {
    const { product } = this.props;
    const inUse = this.getProduct();
    return !product || !inUse || !isProductInStock(product, inUse.ID) || !canBeJoined(inUse, this.slots);
  }

  readonly setBottomBarHeight = (bottomBarHeight: number): void => this.setState({ bottomBarHeight });

  /** Nothing until the bar has been laid out. */
  getColumnSizes(): ColumnSizes | undefined {
    const { bottomBarHeight } = this.getState();
    return bottomBarHeight ? getColumnSizes(this.props.window, bottomBarHeight) : undefined;
  }

  // Choosing

  readonly onHalveItemChange = (position: number, side: Side): void => {
    if (!this.getDishes(side)[position]) return;
    triggerLight();
    this.choose(side, position);
  };

  private choose(side: Side, position: number): void {
    const half = this.getDishes(side)[position];
    const [left, right] = this.slots;
    this.slots = side === sides.LEFT ? [half, right] : [left, half];
    this.slotsPositions = { ...this.slotsPositions, [side]: half ? position : 0 };
    this.props.setSlotItem(half ?? null, side, this.props.productId);
  }

  /** Each size has dishes of its own. The columns stay where they are, as far as the new ones reach. */
  readonly changeOption = (selectedOption: string | undefined): void =>
    this.setState({ selectedOption }, () => {
      this.chooseAgain(() => -1);
      this.askForPrices();
    });

  /**
   * The menu has been read again. Where a chosen dish has gone, the one that lies in its place is the choice; joined
   * halves part, or the guest would order something else without having seen it.
   */
  private keepOffered(): void {
    const positions = [sides.LEFT, sides.RIGHT].map((side) =>
      this.getDishes(side).findIndex(({ ID }) => ID === this.slots[side]?.ID),
    );
    this.chooseAgain((side) => positions[side] ?? -1);
    this.priced.clear();
    this.askForPrices();
    if (positions.includes(-1) && this.getState().showCombinedInfo) this.toggleCombined();
  }

  /** @param find the position of the chosen dish; -1 where the old position holds */
  private chooseAgain(find: (side: Side) => number): void {
    for (const side of [sides.LEFT, sides.RIGHT]) {
      const found = find(side);
      const last = Math.max(0, this.getDishes(side).length - 1);
      const position = found < 0 ? Math.min(this.slotsPositions[side], last) : found;
      this.choose(side, position);
      this.columns[side]?.show(position);
    }
  }

  /** For each size once, as long as the menu holds. */
  private askForPrices(): void {
    const product = this.getProduct();
    if (!product || this.priced.has(product.ID)) return;
    this.priced.add(product.ID);
    const { HasModifiers = false, ID, priceModifiedGroupId, Slots } = product;
    this.props.checkProductMenuDiscount({ ID, HasModifiers, priceModifiedGroupId, Slots });
  }

  // Joining and ordering

  /** What lies in the middle is joined, also when a column was still moving. */
  readonly combine = (): void => {
    this.columns[sides.LEFT]?.settle();
    this.columns[sides.RIGHT]?.settle();
    if (!this.getState().showCombinedInfo && !this.isCombineButtonDisabled()) this.toggleCombined();
  };

  readonly toggleCombined = (): void =>
    this.setState({ showCombinedInfo: !this.getState().showCombinedInfo });

  readonly addToCart = (): void => {
    const { addHalvesToCart, product } = this.props;
    const inUse = this.getProduct();
    if (!product || !inUse || this.isCombineButtonDisabled()) return;
    const request = getHalvesRequest(product, inUse, this.slots);
    this.adding.start((onSuccess, onFailure) =>
      addHalvesToCart(
        request,
        () => {
          onSuccess();
          this.toggleCombined();
        },
        onFailure,
      ),
    );
  };
}
