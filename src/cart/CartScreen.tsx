import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { ClientSettings } from '../../client/settings';
import { isTulpSelector } from '../auth/selectors';
import { authSelector } from '../cabinet/selectors';
import { checkPartialPayLimit } from '../checkout/partialPay/actions';
import { Injector } from '../core/Injector';
import { RouteNames } from '../navigation/routeNames';
import type { ScreenProps } from '../navigation/routeParams';
import { alert } from '../platform/alert';
import { dismissKeyboard } from '../platform/keyboard';
import { scrollsToTop } from '../platform/scrollsToTop';
import { OrderTypeSelect } from '../restaurants/destination/OrderTypeSelect';
import { RestaurantContent } from '../restaurants/RestaurantContent';
import { ViewSettingsService } from '../restaurants/viewSettings';
import { useAppDispatch } from '../store/hooks';
import {
  allowDisableCallbackSelector,
  isRestaurantMissingSelector,
  showAddressSelectOnEntranceSelector,
  showBlockScreenLoaderSelector,
} from '../store/selectors';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import { IconButton } from '../ui/buttons/IconButton';
import { TOOLBAR_EDGE } from '../ui/buttons/ToolbarButton';
import type { ApplicationScreenProps } from '../ui/screens/ApplicationScreen';
import { BottomButtonScreen } from '../ui/screens/BottomButtonScreen';
import { useIsVisible } from '../ui/screens/useIsVisible';
import { ModalBottomSheet } from '../ui/sheets/ModalBottomSheet';
import { CardView } from '../ui/widgets/CardView';
import { onBeginCheckout, setCartIsFocused, showAllCartMessages } from './actions';
import { AdditionalProducts } from './additional/AdditionalProducts';
import { CartBirthdayPresents } from './birthday/CartBirthdayPresents';
import { ClearCartDialog } from './ClearCartDialog';
import { clientStateLoadingSelector, fetchClientErrorSelector } from './clientState/selectors';
import { fetchClientState } from './clientState/thunks';
import { GiftsSheetDescription } from './gifts/GiftsSheetDescription';
import { isGiftsRangeDisabledSelector } from './gifts/selectors';
import { CartProductsList } from './lines/CartProductsList';
import { CartMessage } from './messages/CartMessage';
import { Message } from './messages/Message';
import { messageLines } from './messages/messageTexts';
import { MultipleGifts } from './multipleGifts/MultipleGifts';
import { OffersList } from './offers/OffersList';
import { PromoButton } from './promo/PromoButton';
import { PromoInput } from './promo/PromoInput';
import { RecommendationsView } from './recommendations/RecommendationsView';
import {
  cartErrorSelector,
  cartForbiddenSelector,
  cartInvalidMessagesSelector,
  cartInvalidSelector,
  cartProductsSelector,
  cartTotalPriceWithDiscountSelector,
  isCartButtonEnabled,
} from './selectors';
import { type ClientState, MessageType } from './types';

/** In ms: the keyboard goes when its sheet is on its way out. */
const KEYBOARD_DELAY = 150;

const inputs = (state: RootState) => ({
  lines: cartProductsSelector(state),
  isInvalid: cartInvalidSelector(state),
  isForbidden: cartForbiddenSelector(state),
  messages: cartInvalidMessagesSelector(state),
  total: cartTotalPriceWithDiscountSelector(state),
  isLoading: clientStateLoadingSelector(state),
  hasFailed: fetchClientErrorSelector(state),
  error: cartErrorSelector(state),
  isButtonEnabled: isCartButtonEnabled(state),
  isGuestOfLoyaltySystem: isTulpSelector(state) && !authSelector(state),
  isPickupPossible: state.restaurants.isSelfserviceEnabled,
  isAddressChosenAtEntrance: showAddressSelectOnEntranceSelector(state),
  isRestaurantLoading: showBlockScreenLoaderSelector(state),
  isRestaurantMissing: isRestaurantMissingSelector(state),
  mayDeclineCall: allowDisableCallbackSelector(state),
  areGiftsOff: isGiftsRangeDisabledSelector(state),
});

const actions = {
  fetchClientState,
  showAllCartMessages,
  checkPartialPayLimit,
  onBeginCheckout,
};

interface CartProps extends ApplicationScreenProps, ReturnType<typeof inputs> {
  /** The guest sees the cart, be it under a sheet. */
  isScreenAppear: boolean;
  /** The cart has the focus, which a sheet takes away. */
  inCartNow: boolean;
  fetchClientState: (response?: undefined, onFetched?: (state: ClientState) => void) => void;
  showAllCartMessages: typeof showAllCartMessages;
  checkPartialPayLimit: typeof checkPartialPayLimit;
  onBeginCheckout: typeof onBeginCheckout;
}

interface CartScreenState {
  /** Off while a line is being swiped. */
  isScrollEnabled: boolean;
  showPromo: boolean;
  showClearCartDialog: boolean;
}

class Cart extends BottomButtonScreen<CartProps, CartScreenState> {
  override showGiftsIndicator = true;
  override isCloseAppBackPress = true;
  override showSumToFreeDelivery = true;
  override cartScreen = true;
  override state = { isScrollEnabled: true, showPromo: false, showClearCartDialog: false };

  override screenDidMount(): void {
    this._navigationService.setScreenOptions({
      headerRight: () => (
        <IconButton
          iconName="trash-sharp"
          iconSize={20}
          iconColor={Theme.uiColors.onHeader}
          containerSize={40}
          scale={1}
          style={styles.clear}
          onPress={() => this.setState({ showClearCartDialog: true })}
          accessibilityLabel={Theme.dictionary.cart.clearing.label}
        />
      ),
    });
  }

  override screenDidAppear(): void {
    this.props.fetchClientState(undefined, ({ Cart: cart }) =>
      this.getAnalyticsService().logCartViewed(cart?.Content ?? [], cart?.ToPayWithMoneyActive?.WithDiscount),
    );
  }

  private readonly openMenu = () => this._navigationService.navigate(RouteNames.MENU_SCREEN);

  private readonly setScrollEnabled = (isScrollEnabled: boolean) => this.setState({ isScrollEnabled });

  private readonly onEnterPromoPress = () => this.setState({ showPromo: true });

  private readonly closePromoModal = () => {
    this.setState({ showPromo: false });
    setTimeout(dismissKeyboard, KEYBOARD_DELAY);
  };

  private readonly closeClearCartDialog = () => this.setState({ showClearCartDialog: false });

  override onButtonPress(): void {
    const { isForbidden, isInvalid } = this.props;
    if (isInvalid || isForbidden) {
      this.tellWhyNot();
      return;
    }
    this.props.checkPartialPayLimit();
    this.props.onBeginCheckout();
    this._navigationService.navigate(RouteNames.ORDER_SCREEN);
  }

  private tellWhyNot(): void {
    this.props.showAllCartMessages();
    const { cart, warnings } = Theme.dictionary;
    const reasons = this.props.messages
      .filter(({ Type }) => Type === MessageType.Important)
      .flatMap(({ Text }) => messageLines(Text));
    const usualReason = this.props.isInvalid ? warnings.cartInvalid : warnings.forbiddenType;
    alert(cart.invalid, reasons.join('\n') || usualReason);
  }

  override renderContent(): ReactNode {
    const { hasFailed, isRestaurantLoading } = this.props;
    if (isRestaurantLoading) return null;
    return <RestaurantContent>{hasFailed ? this.renderFailure() : this.renderCart()}</RestaurantContent>;
  }

  private renderFailure(): ReactNode {
    const { cart } = Theme.dictionary;
    const view = this.showError({
      message: `${cart.updateError}: ${this.props.error}`,
      buttonText: cart.updateLabel,
      onButtonPress: () => this.props.fetchClientState(),
      sosButton: true,
    });
    return <ScrollView contentContainerStyle={styles.error}>{view}</ScrollView>;
  }

  private renderCart(): ReactNode {
    const { showClearCartDialog, showPromo } = this.state;
    const { areGiftsOff, inCartNow, isGuestOfLoyaltySystem, isScreenAppear } = this.props;
    const { hideCartGuestMessage, showGiftsDescriptionInCartScreen } = this.getAppConfig();
    const { auth, warnings } = Theme.dictionary;
    const navigationService = this._navigationService;
    return (
      <>
        <CartFocusListener isFocused={inCartNow} />
        {this.renderGiftsSpacer()}
        {showGiftsDescriptionInCartScreen && !areGiftsOff && (
          <CardView rootStyle={styles.gifts}>
            <GiftsSheetDescription descriptionStyle={styles.giftsText} />
          </CardView>
        )}
        <ScrollView
          scrollEnabled={this.state.isScrollEnabled}
          showsVerticalScrollIndicator={false}
          scrollsToTop={scrollsToTop}
          contentContainerStyle={styles.content}
        >
          {isGuestOfLoyaltySystem && !hideCartGuestMessage && (
            <Message title={auth.notLoggedIn} message={warnings.bonusProgramAuth} />
          )}
          <CartMessage />
          <CartProductsList setScrollEnabled={this.setScrollEnabled} openMenu={this.openMenu} />
          <AdditionalProducts />
          <CartBirthdayPresents navigationService={navigationService} />
          {isScreenAppear && <OffersList navigationService={navigationService} />}
          <MultipleGifts
            inCartNow={inCartNow && !showPromo && !showClearCartDialog}
            navigationService={navigationService}
          />
          <RecommendationsView isInFront={isScreenAppear} />
          {!ClientSettings.settings.hidePromo && !Injector.get(ViewSettingsService).promocodeHidden && (
            <PromoButton inCartNow={inCartNow} onShowInputPress={this.onEnterPromoPress} />
          )}
        </ScrollView>
      </>
    );
  }

  override renderButtonContent(): ReactNode {
    const { isAddressChosenAtEntrance, isPickupPossible } = this.props;
    if (isAddressChosenAtEntrance) return null;
    if (!isPickupPossible && !this.getAppConfig().forceShowSelfServiceSelector) return null;
    return (
      <View style={styles.orderType}>
        <OrderTypeSelect />
      </View>
    );
  }

  override renderButton(): ReactNode {
    const { isButtonEnabled, isLoading, isRestaurantMissing, mayDeclineCall, total } = this.props;
    return this.getButton({
      label: Theme.dictionary.order.makeOrderButton,
      price: total,
      loading: isLoading,
      disabled: !isButtonEnabled || isRestaurantMissing,
      showCallMeBack: mayDeclineCall && this.getAppConfig().callMeBackSliderInCart,
    });
  }

  override renderHiddenSection(): ReactNode {
    const { showClearCartDialog, showPromo } = this.state;
    return (
      <>
        <ModalBottomSheet
          isVisible={showPromo}
          closeModal={this.closePromoModal}
          swipeThreshold={30}
          avoidKeyboard
        >
          <PromoInput close={this.closePromoModal} />
        </ModalBottomSheet>
        <ModalBottomSheet isVisible={showClearCartDialog} closeModal={this.closeClearCartDialog}>
          <ClearCartDialog close={this.closeClearCartDialog} />
        </ModalBottomSheet>
      </>
    );
  }
}

/** Tells the store whether the guest is looking at the cart. */
function CartFocusListener({ isFocused }: { isFocused: boolean }) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(setCartIsFocused(isFocused));
  }, [dispatch, isFocused]);
  return null;
}

const ConnectedCart = connect(inputs, actions)(Cart);

/** What the guest has chosen, with everything that comes with it, and the way to the order. */
export const CartScreen = (screen: ScreenProps<'Cart'>) => (
  <ConnectedCart {...screen} inCartNow={useIsFocused()} isScreenAppear={useIsVisible(screen.route.key)} />
);

const { sizes } = Theme;

const styles = StyleSheet.create({
  // Its icon is 10 points from the button's edge.
  clear: { marginRight: TOOLBAR_EDGE - 10 },
  gifts: { margin: sizes.padding, marginBottom: 0 },
  giftsText: { paddingHorizontal: sizes.padding },
  content: { gap: sizes.padding, padding: sizes.padding, paddingBottom: 3 * sizes.padding },
  error: { flexGrow: 1 },
  orderType: { paddingTop: sizes.padding, paddingHorizontal: sizes.padding },
});
