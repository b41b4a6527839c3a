import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PriceButton, type PriceButtonProps } from '../buttons/PriceButton';
import { RaisedButton } from '../buttons/RaisedButton';
import { Loader } from '../widgets/Loader';

export interface BarButtonProps extends Omit<PriceButtonProps, 'isPoints' | 'style'> {
  onLongPress?: () => void;
  /** The price is in points. */
  points?: boolean;
  /** Takes the form of a price button without a price too. */
  showEmptyPrice?: boolean;
  /** Draws another button, such as a payment service's own. */
  renderButton?: () => ReactNode;
  flat?: boolean;
  hitSlop?: number;
}

/** The button of a bar at the bottom of a screen. */
export function BarButton({
  price = 0,
  discountPrice,
  priceFrom,
  currency,
  points,
  showEmptyPrice,
  renderButton,
  flat,
  hitSlop,
  style,
  ...button
}: BarButtonProps & { style?: StyleProp<ViewStyle> }) {
  if (price > 0 || showEmptyPrice) {
    return (
      <View style={style}>
        <PriceButton
          {...button}
          price={price}
          discountPrice={discountPrice}
          priceFrom={priceFrom}
          currency={currency}
          isPoints={points}
        />
      </View>
    );
  }
  if (renderButton) {
    return <View style={[styles.custom, style]}>{button.loading ? <Loader /> : renderButton()}</View>;
  }
  return <RaisedButton {...button} flat={flat} hitSlop={hitSlop} style={style} />;
}

const styles = StyleSheet.create({
  custom: { height: 45 },
});
