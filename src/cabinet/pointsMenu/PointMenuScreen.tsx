import type { ReactNode } from 'react';
import { Animated, Easing } from 'react-native';
import { connect } from 'react-redux';
import { addProductToCart } from '../../cart/thunks';
import type { StoredProduct } from '../../menu/types';
import { RouteNames } from '../../navigation/routeNames';
import { useNativeDriver } from '../../platform/animation';
import { Purchase, type PurchaseProps } from '../../product/purchase';
import { HIDDEN_SCALE } from '../../ui/popIn';
import { ApplicationScreen, type ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { PointsAvailable } from './PointsAvailable';
import { PointsProducts } from './PointsProducts';

/** In points. */
const HIDDEN_OFFSET = -60;

/** In ms after the end of a drag: by then the list glides on, or it rests. */
const MOMENTUM_DELAY = 100;

type Props = ApplicationScreenProps & Pick<PurchaseProps, 'addProductToCart'>;

class PointMenu extends ApplicationScreen<Props> {
  private readonly headerTranslateY = new Animated.Value(0);
  private readonly headerScale = new Animated.Value(HIDDEN_SCALE);
  private isHeaderHidden = false;
  private isGliding = false;
  private resting?: ReturnType<typeof setTimeout>;

  // Without the restaurant's wish to know first where the order goes: dishes for points don't ask.
  private readonly purchase = new Purchase(this._navigationService, () => ({
    addProductToCart: this.props.addProductToCart,
  }));

  override screenDidMount(): void {
    const options = { bounciness: 20, speed: 15, delay: 500 };
    this.getSpringAnimation(this.headerScale, 1, true, options).start();
  }

  override screenWillUnmount(): void {
    clearTimeout(this.resting);
  }

  private moveHeader(toValue: number, duration: number): void {
    const easing = Easing.out(Easing.circle);
    Animated.timing(this.headerTranslateY, { toValue, duration, easing, useNativeDriver }).start();
  }

  private readonly hideHeader = (): void => {
    clearTimeout(this.resting);
    this.isHeaderHidden = true;
    this.moveHeader(HIDDEN_OFFSET, 500);
  };

  private readonly showHeader = (): void => {
    if (!this.isHeaderHidden || this.isGliding) return;
    this.isHeaderHidden = false;
    this.moveHeader(0, 200);
  };

  private readonly onDragEnd = (): void => {
    this.resting = setTimeout(this.showHeader, MOMENTUM_DELAY);
  };

  private readonly onGlide = (): void => {
    this.isGliding = true;
  };

  private readonly onGlideEnd = (): void => {
    this.isGliding = false;
    this.showHeader();
  };

  private readonly onItemPress = (product: StoredProduct): void => {
    const { ID: productId, Name: headerTitle, isConstructor, IsCombine } = product;
    // These have screens of their own.
    if (isConstructor || IsCombine) this.purchase.onAddToCartPress(product);
    else
      this._navigationService.navigate(RouteNames.PRODUCT_SCREEN, { productId, headerTitle, points: true });
  };

  private readonly onAddToCartPress = (product: StoredProduct): void => {
    if (product.HasOptions || product.HasModifiers) this.onItemPress(product);
    else this.purchase.onAddToCartPress(product);
  };

  override renderScreen(): ReactNode {
    return (
      <>
        <PointsProducts
          onItemPress={this.onItemPress}
          onAddToCartPress={this.onAddToCartPress}
          onScrollBeginDrag={this.hideHeader}
          onScrollEndDrag={this.onDragEnd}
          onMomentumScrollBegin={this.onGlide}
          onMomentumScrollEnd={this.onGlideEnd}
        />
        <PointsAvailable headerTranslateY={this.headerTranslateY} headerScale={this.headerScale} />
      </>
    );
  }
}

/** Dishes that the guest pays with his points. */
export const PointMenuScreen = connect(null, { addProductToCart })(PointMenu);
