import { type ReactNode, useEffect, useState } from 'react';
import { Animated, ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useWindowSize } from '../../platform/screenSize';
import { useKeyboardHeight } from '../../platform/useKeyboardHeight';
import { Theme } from '../../theme/Theme';
import { getTimingAnimation } from '../../ui/animations';
import { BelowCaptcha } from '../captcha/BelowCaptcha';

interface LoginLayoutProps {
  title: string;
  /** The lines under the title. */
  description?: string;
  children: ReactNode;
  /** Stands at the lower edge, above the keyboard. */
  footer: ReactNode;
}

/** What the screens that sign a guest in have in common. */
export function LoginLayout({ title, description, children, footer }: LoginLayoutProps) {
  const { fontSize, space, isWide } = useLoginSizes();
  return (
    <BelowCaptcha>
      <SafeAreaView style={styles.screen}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.scroll}
          contentContainerStyle={styles.content}
        >
          <View style={[styles.column, isWide && styles.wideColumn, { gap: space, paddingBottom: space }]}>
            <View style={styles.title}>
              <Text role="heading" style={[fonts.bigTitle, styles.text, { fontSize }]}>
                {title}
              </Text>
              {description && <Text style={[fonts.description, styles.text]}>{description}</Text>}
            </View>
            <View style={styles.block}>{children}</View>
            <View style={[styles.block, styles.footer]}>{footer}</View>
          </View>
        </ScrollView>
        <KeyboardInset />
      </SafeAreaView>
    </BelowCaptcha>
  );
}

/** Big letters and free space as the screen allows them, in points. */
export function useLoginSizes() {
  const { height, width } = useWindowSize();
  return {
    isWide: width > 500,
    fontSize: bySize(width, [400, 350], [30, 25, 20]),
    space: sizes.padding * bySize(height, [680, 600], [2, 1.5, 1]),
  };
}

type Three = readonly [large: number, middle: number, small: number];

function bySize(size: number, [large, middle]: readonly [number, number], values: Three): number {
  if (size > large) return values[0];
  return size > middle ? values[1] : values[2];
}

/** Moves what stands above it along with the on-screen keyboard. */
function KeyboardInset() {
  const keyboardHeight = useKeyboardHeight();
  const [height] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const movement = getTimingAnimation(height, keyboardHeight);
    movement.start();
    return () => movement.stop();
  }, [height, keyboardHeight]);
  return <Animated.View style={{ height }} />;
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  // The restaurant's own colour for screens may be as dark as the texts.
  screen: { flex: 1, backgroundColor: Theme.colors.background },
  // The header's button lies above.
  scroll: { flex: 1, marginTop: 50 },
  content: { flexGrow: 1, paddingHorizontal: sizes.padding },
  column: { flexGrow: 1, width: '100%', alignItems: 'center' },
  // Without an on-screen keyboard, the button would stand far from the field.
  wideColumn: { maxHeight: 480, marginTop: 2 * sizes.padding },
  title: { gap: sizes.halfPadding, pointerEvents: 'none' },
  text: { textAlign: 'center' },
  block: { width: '100%', maxWidth: 400 },
  footer: { marginTop: 'auto', gap: sizes.halfPadding },
});
