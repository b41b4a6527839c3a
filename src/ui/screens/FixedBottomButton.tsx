import { memo, type ReactNode } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Theme } from '../../theme/Theme';
import type { AnimatedViewStyle } from '../animatedStyles';
import { BarButton, type BarButtonProps } from './BarButton';

export interface FixedBottomButtonProps extends BarButtonProps {
  /** Of the bar. */
  style?: AnimatedViewStyle;
  /** Leaves the padding to the button. */
  noContentPadding?: boolean;
  withoutShadow?: boolean;
  /** Keeps the bar clear of the device's lower edge. */
  withBottomMargin?: boolean;
  /** Shown above the content. */
  error?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
  getSize?: (height: number) => void;
  /** Stands above the button. */
  children?: ReactNode;
}

/** What the bar tells of its size. */
export const reportLayout =
  ({ onLayout, getSize }: Pick<FixedBottomButtonProps, 'onLayout' | 'getSize'>) =>
  (event: LayoutChangeEvent) => {
    onLayout?.(event);
    getSize?.(event.nativeEvent.layout.height);
  };

/** A bar that lies over the bottom of its screen, with one button. */
export const FixedBottomButton = memo(function FixedBottomButton({
  style,
  noContentPadding,
  withoutShadow,
  withBottomMargin,
  error,
  onLayout,
  getSize,
  children,
  ...button
}: FixedBottomButtonProps) {
  const inset = useSafeAreaInsets().bottom;
  return (
    <Animated.View
      onLayout={reportLayout({ onLayout, getSize })}
      style={[
        styles.bar,
        !noContentPadding && styles.padding,
        style,
        !withoutShadow && styles.raised,
        withBottomMargin && { paddingBottom: inset || sizes.padding },
      ]}
    >
      {error && <Text style={styles.error}>{error}</Text>}
      {children}
      <BarButton {...button} style={noContentPadding ? styles.looseButton : undefined} />
    </Animated.View>
  );
});

const { colors, fonts, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: uiColors.bottomBar },
  padding: { padding: sizes.padding },
  raised: { ...shadow, elevation: 8, borderTopWidth: 1, borderColor: colors.onBackground10 },
  error: { ...fonts.description, marginBottom: sizes.padding },
  looseButton: { marginHorizontal: sizes.padding, marginBottom: sizes.padding },
});
