import { memo } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Theme } from '../../theme/Theme';
import { BarButton } from './BarButton';
import { type FixedBottomButtonProps, reportLayout } from './FixedBottomButton';

/** Lifts a strip at the bottom of a screen off the content above it. */
export const stripShadow = { ...Theme.shadow, shadowOpacity: 0.18, elevation: 4 };

interface NextFixedBottomButtonProps extends FixedBottomButtonProps {
  withShadow?: boolean;
}

/** The same bar as a part of the screen's column: it takes its room from the content. */
export const NextFixedBottomButton = memo(function NextFixedBottomButton({
  style,
  withShadow,
  error,
  onLayout,
  getSize,
  children,
  noContentPadding: _noContentPadding,
  withoutShadow: _withoutShadow,
  withBottomMargin: _withBottomMargin,
  ...button
}: NextFixedBottomButtonProps) {
  return (
    <Animated.View
      onLayout={reportLayout({ onLayout, getSize })}
      style={[style, styles.bar, withShadow && stripShadow]}
    >
      <SafeAreaView edges={['bottom']}>
        {error && <Text style={styles.error}>{error}</Text>}
        {children}
        <View style={styles.button}>
          <BarButton {...button} />
        </View>
      </SafeAreaView>
    </Animated.View>
  );
});

const { fonts, lightTheme, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  bar: { backgroundColor: lightTheme ? uiColors.card : uiColors.bottomBar },
  error: { ...fonts.description, margin: sizes.padding, marginBottom: 0 },
  button: { padding: sizes.padding },
});
