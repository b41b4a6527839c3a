import type { ReactNode } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { AnimatedViewStyle } from '../animatedStyles';
import type { ApplicationScreenProps } from './ApplicationScreen';
import type { BarButtonProps } from './BarButton';
import type { BaseController } from './BaseController';
import { BaseControllerScreen } from './BaseControllerScreen';
import { featureViews } from './featureViews';
import { NextFixedBottomButton, stripShadow } from './NextFixedBottomButton';

interface ButtonOptions
  extends Pick<BarButtonProps, 'label' | 'price' | 'currency' | 'disabled' | 'loading'> {
  /** What the guest would pay without his discount: shown struck through. */
  oldPrice?: number;
  /** Shown above the button. */
  errorMessage?: string;
  style?: AnimatedViewStyle;
  /** Lets the screen draw the payment service's button, as long as there is no price to show. */
  isApplePay?: boolean;
  isGooglePay?: boolean;
  /** Also asks whether the restaurant should call back. */
  showCallMeBack?: boolean;
}

/** A screen that ends in one button. */
export class BottomButtonScreen<
  Props extends ApplicationScreenProps = ApplicationScreenProps,
  State = unknown,
  Controller extends BaseController<Props, State> | undefined = undefined,
> extends BaseControllerScreen<Props, State, Controller> {
  /** On Android the button lies over the content, which is padded by its height. */
  cartScreen = false;
  /** The bar says what the cart lacks for a free delivery. */
  showSumToFreeDelivery = false;
  renderBottomBarPlaceholder = false;
  contentRootStyle?: StyleProp<ViewStyle>;

  /** What the content leaves free for a button that lies over it. */
  private readonly buttonPadding = new Animated.Value(0);

  renderContent(): ReactNode {
    return null;
  }

  /** A strip between the content and the button. */
  renderAboveButtonContent(): ReactNode {
    return null;
  }

  /** Usually what `getButton` gives. */
  renderButton(): ReactNode {
    return null;
  }

  /** Within the bar, above the button. */
  renderButtonContent(): ReactNode {
    return null;
  }

  /** Above everything, for what belongs to the keyboard. */
  renderKeyboardModal(): ReactNode {
    return null;
  }

  renderApplePayButton(): ReactNode {
    return null;
  }

  renderGooglePayButton(): ReactNode {
    return null;
  }

  onButtonPress(): void {}

  getButton({
    price,
    oldPrice,
    errorMessage,
    style,
    isApplePay,
    isGooglePay,
    showCallMeBack,
    ...button
  }: ButtonOptions): ReactNode {
    let renderButton: (() => ReactNode) | undefined;
    if (isApplePay) renderButton = () => this.renderApplePayButton();
    else if (isGooglePay) renderButton = () => this.renderGooglePayButton();
    return (
      <NextFixedBottomButton
        {...button}
        style={[style, styles.bar]}
        error={errorMessage}
        price={oldPrice || price}
        discountPrice={oldPrice ? price : undefined}
        renderButton={renderButton}
        onPress={() => this.onButtonPress()}
        getSize={this.keepButtonHeight}
      >
        {showCallMeBack && <featureViews.CallMeBack />}
        {this.renderButtonContent()}
        {this.showSumToFreeDelivery && <featureViews.SumToFreeDeliveryMessage />}
      </NextFixedBottomButton>
    );
  }

  private readonly keepButtonHeight = (height: number): void => this.buttonPadding.setValue(height);

  override renderScreen(): ReactNode {
    const liesOverContent = Platform.OS === 'android' && this.cartScreen;
    const aboveButton = this.renderAboveButtonContent();
    return (
      <Animated.View style={[styles.column, liesOverContent && { paddingBottom: this.buttonPadding }]}>
        <View style={[styles.content, !liesOverContent && this.contentRootStyle]}>
          {this.renderContent()}
        </View>
        {aboveButton && <View style={stripShadow}>{aboveButton}</View>}
        <View style={liesOverContent && styles.pinned}>{this.renderButton()}</View>
        {!liesOverContent && this.renderBottomBarPlaceholder && (
          <View style={{ height: this.getBottomBarHeight() }} />
        )}
        <View style={styles.keyboardLayer}>{this.renderKeyboardModal()}</View>
      </Animated.View>
    );
  }
}

const styles = StyleSheet.create({
  column: { flex: 1, overflow: 'hidden' },
  content: { flex: 1 },
  pinned: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  bar: { elevation: 4 },
  keyboardLayer: { ...StyleSheet.absoluteFill, elevation: 6, pointerEvents: 'box-none' },
});
