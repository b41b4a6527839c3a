import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { offersInUsedSelector } from '../cart/selectors';
import { addProductToCart } from '../cart/thunks';
import { Injector } from '../core/Injector';
import { NotificationService } from '../core/push/NotificationService';
import { DiscountAggregator } from '../menu/timedDiscounts/DiscountAggregator';
import { getDiscountAggregatorInfo } from '../menu/timedDiscounts/thunks';
import { whenAtTabs } from '../navigation/navigationRef';
import { RouteNames } from '../navigation/routeNames';
import type { ScreenProps } from '../navigation/routeParams';
import { alert } from '../platform/alert';
import { scrollsToTop } from '../platform/scrollsToTop';
import { Purchase, type PurchaseProps, purchaseInputs } from '../product/purchase';
import { removeGlobalMessage } from '../restaurants/actions';
import { TerminalSelector } from '../restaurants/destination/TerminalSelector';
import { RestaurantContent } from '../restaurants/RestaurantContent';
import { isAddressSelectedSelector, storiesSelectedTerminalSelector } from '../restaurants/selectors';
import {
  addressMustBeSelectedOnEntranceSelector,
  restaurantStageSelector,
  showAddressSelectOnEntranceSelector,
} from '../store/selectors';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import { later } from '../ui/later';
import { ApplicationScreen, type ApplicationScreenProps } from '../ui/screens/ApplicationScreen';
import { areTabsVisible, isScreenVisible } from '../ui/screens/useIsVisible';
import { MenuItem } from '../ui/widgets/MenuItem';
import { cardOnOwnGround } from '../ui/widgets/ownGround';
import { ActionSlider } from './banners/ActionSlider';
import { AppVersion } from './main/AppVersion';
import { askAboutOffers } from './main/askAboutOffers';
import { CartReadings } from './main/CartReadings';
import { CustomLinks } from './main/CustomLinks';
import { LegalDocumentsSheet } from './main/LegalDocumentsSheet';
import { MenuIcon } from './main/MenuIcon';
import { openReviewPage } from './main/openReviewPage';
import { ReviewMenuItem } from './main/ReviewMenuItem';
import { StoriesService } from './stories/StoriesService';

const IncompleteOrders = later(() => import('../checkout/tracking/IncompleteOrders'), 'IncompleteOrders', {
  isExtra: true,
});
const LastOrderStatus = later(() => import('../checkout/tracking/LastOrderStatus'), 'LastOrderStatus', {
  isExtra: true,
});

/** In ms. What the entrance asks comes one after the other, the latest on top. */
const delays = { address: 400, message: 500, notifications: 1000 } as const;

const inputs = (state: RootState) => ({
  isDiscountOn: state.discountAggregator.enabled,
  backgroundState: state.application.backgroundState,
  isLoaded: restaurantStageSelector(state) === 'ready',
  globalMessage: state.restaurants.globalMessage?.message,
  isAddressAsked: showAddressSelectOnEntranceSelector(state),
  isAddressRequired: addressMustBeSelectedOnEntranceSelector(state),
  isAddressSelected: isAddressSelectedSelector(state),
  offers: offersInUsedSelector(state),
  storiesTerminal: storiesSelectedTerminalSelector(state),
  ...purchaseInputs(state),
});

const actions = { addProductToCart, getDiscountAggregatorInfo, removeGlobalMessage };

interface HomeProps
  extends ApplicationScreenProps,
    PurchaseProps,
    Omit<ReturnType<typeof inputs>, keyof PurchaseProps> {
  route: ScreenProps<'home'>['route'];
  isFocused: boolean;
  getDiscountAggregatorInfo: () => void;
  removeGlobalMessage: () => void;
}

interface HomeState {
  /** The countdowns run. */
  showDiscountAggregator: boolean;
  showLegalDocuments: boolean;
}

class Home extends ApplicationScreen<HomeProps, HomeState> {
  override showGiftsIndicator = true;
  override isCloseAppBackPress = true;
  override state = { showDiscountAggregator: this.props.isDiscountOn, showLegalDocuments: false };

  private readonly purchase = new Purchase(this._navigationService, () => this.props);
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private arePlayingStories = false;
  private hasComeByNotification = false;
  private stopWaiting = () => {};
  /** Since he entered this restaurant. All tabs are there from the start on, and the menu may be the first. */
  private hasBeenSeen = false;

  // The entrance

  override screenDidMount(): void {
    Injector.get(NotificationService).checkInitialNotification(() => {
      this.hasComeByNotification = true;
      this.openNotifications();
    });
    this.arePlayingStories = new StoriesService().show({
      selectedTerminal: this.props.storiesTerminal,
      onUnmount: () => {
        this.arePlayingStories = false;
        this.initialActions();
        this.openNotifications();
      },
    });
    if (!this.arePlayingStories) this.initialActions();
  }

  private after(delay: number, act: () => void): void {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      act();
    }, delay);
    this.timers.add(timer);
  }

  /** Whoever came by a notification is led to it, after the stories and the questions, which would end by that. */
  private openNotifications(): void {
    if (!this.hasComeByNotification || this.arePlayingStories) return;
    this.hasComeByNotification = false;
    this.after(delays.notifications, () => {
      this.stopWaiting = whenAtTabs(() => this._navigationService.navigate(RouteNames.NOTIFICATIONS_SCREEN));
    });
  }

  /** What the restaurant wants to tell and to know first. */
  private initialActions(): void {
    if (this.props.globalMessage) this.after(delays.message, this.showGlobalMessage);
    this.after(delays.address, this.checkAddress);
    this.checkOffers();
  }

  private readonly showGlobalMessage = () => {
    const { globalMessage, removeGlobalMessage: remove } = this.props;
    const { basic } = Theme.dictionary;
    if (globalMessage) {
      alert(basic.alert, globalMessage, [{ text: basic.ok.toUpperCase(), onPress: remove }]);
    }
  };

  private readonly checkAddress = () => {
    const { isAddressAsked, isAddressRequired, isAddressSelected, isTerminalSelected } = this.props;
    if (!this.isInFront() || !isAddressAsked || isTerminalSelected || isAddressSelected) return;
    this.purchase.showAddressSelector(isAddressRequired);
  };

  private checkOffers(): void {
    askAboutOffers(this._navigationService, this.props.offers);
  }

  private readonly onCartRead = () => {
    const isAsking = this.getAppConfig().showCartOffers && this.props.isLoaded && !this.arePlayingStories;
    if (isAsking && this.isInFront()) this.checkOffers();
  };

  /** The guest sees the page, be it under a sheet. Until he has come to it, any tab will do for its questions. */
  private isInFront(): boolean {
    return this.hasBeenSeen ? isScreenVisible(this.props.route.key) : areTabsVisible();
  }

  // The life

  override screenDidAppear(): void {
    this.hasBeenSeen = true;
    // A load asks for them itself.
    if (this.props.isLoaded) this.props.getDiscountAggregatorInfo();
    this.setState({ showDiscountAggregator: this.props.isDiscountOn });
    this.getAnalyticsService().onScreenOpened('Главная');
  }

  override screenDidDisappear(): void {
    this.setState({ showDiscountAggregator: false });
  }

  override screenDidUpdate(previous: Readonly<HomeProps>): void {
    const { backgroundState, isDiscountOn, isLoaded } = this.props;
    // The guest has gone over to another restaurant, perhaps in the header of the menu.
    if (isLoaded && !previous.isLoaded && !this.arePlayingStories) {
      this.hasBeenSeen = isScreenVisible(this.props.route.key);
      this.initialActions();
    }
    if (isDiscountOn !== previous.isDiscountOn) this.setState({ showDiscountAggregator: isDiscountOn });
    if (backgroundState !== previous.backgroundState) {
      this.setState({ showDiscountAggregator: backgroundState !== 'background' });
    }
  }

  override screenWillUnmount(): void {
    for (const timer of this.timers) clearTimeout(timer);
    this.stopWaiting();
  }

  // The looks

  private readonly openLegalDocuments = () => this.setState({ showLegalDocuments: true });
  private readonly closeLegalDocuments = () => this.setState({ showLegalDocuments: false });

  override renderScreen(): ReactNode {
    const { isAddressAsked, isFocused } = this.props;
    const { useMenuFirst } = this.getAppConfig();
    const navigationService = this._navigationService;
    return (
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollsToTop={scrollsToTop}
        contentContainerStyle={styles.content}
      >
        {this.renderGiftsSpacer()}
        <IncompleteOrders isVisible={isFocused} navigationService={navigationService} style={styles.card} />
        <LastOrderStatus isVisible={isFocused} navigationService={navigationService} style={styles.card} />
        <RestaurantContent>
          {isAddressAsked && !useMenuFirst && (
            <TerminalSelector onMainScreen navigationService={navigationService} style={styles.card} />
          )}
          <ActionSlider navigationService={navigationService} />
          <DiscountAggregator
            navigationService={navigationService}
            showTimer={this.state.showDiscountAggregator}
            checkShowAddressSelectBeforeProductAdded={this.purchase.checkShowAddressSelectBeforeProductAdded}
          />
          <View style={cardOnOwnGround()}>
            {this.renderMenu()}
            <AppVersion />
          </View>
        </RestaurantContent>
      </ScrollView>
    );
  }

  private renderMenu(): ReactNode {
    const config = this.getAppConfig();
    const { delivery, feedback, legal, restaurants, reviews } = Theme.dictionary.otherTabScreen;
    const icons = Theme.icons.main;
    const { navigate } = this._navigationService;
    const { redirectReviews } = config;
    return (
      <>
        {config.showRestaurantsScreen && (
          <MenuItem
            label={restaurants[0]}
            description={restaurants[1]}
            leftIcon={<MenuIcon source={icons.restaurant} />}
            onPress={() => navigate(RouteNames.RESTAURANTS_SCREEN)}
          />
        )}
        <MenuItem
          label={config.deliveryButtonTitle ?? delivery[0]}
          description={config.deliveryButtonDescription ?? delivery[1]}
          leftIcon={<MenuIcon source={icons.delivery} />}
          onPress={() => navigate(RouteNames.DELIVERY_MAP_SCREEN)}
        />
        {!redirectReviews && !config.hideReviews && (
          <ReviewMenuItem
            label={reviews[0]}
            description={reviews[1]}
            leftIcon={<MenuIcon source={icons.reviews} />}
            onPress={() => navigate(RouteNames.REVIEWS_SCREEN)}
          />
        )}
        {!redirectReviews && config.feedbackReviews && (
          <MenuItem
            label={feedback[0]}
            description={feedback[1]}
            leftIcon={<MenuIcon source={icons.reviews} />}
            onPress={() => navigate(RouteNames.FEEDBACK_SCREEN)}
          />
        )}
        {redirectReviews && (
          <MenuItem
            label={redirectReviews.title ?? 'No title'}
            description={redirectReviews.description}
            leftIcon={<MenuIcon source={icons.reviews} />}
            onPress={() => openReviewPage(redirectReviews.link)}
          />
        )}
        <MenuItem
          label={legal}
          description={legal}
          leftIcon={<MenuIcon source={icons.privacy} />}
          onPress={this.openLegalDocuments}
        />
        <CustomLinks navigationService={this._navigationService} />
      </>
    );
  }

  override renderHiddenSection(): ReactNode {
    return (
      <>
        <LegalDocumentsSheet
          isVisible={this.state.showLegalDocuments}
          closeModal={this.closeLegalDocuments}
          navigationService={this._navigationService}
        />
        <CartReadings onRead={this.onCartRead} />
      </>
    );
  }
}

const ConnectedHome = connect(inputs, actions)(Home);

/** The start page of a guest who has entered the restaurant. */
export const HomeScreen = (screen: ScreenProps<'home'>) => (
  <ConnectedHome {...screen} isFocused={useIsFocused()} />
);

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  card: { marginHorizontal: Theme.sizes.padding, marginVertical: Theme.sizes.halfPadding },
});
