import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { FittingTextProps } from './fittingText';

/** Browsers can't fit a text, and tell only by its size how large the guest's letters are. */
export function FittingText({ children, multiline, style }: FittingTextProps): ReactNode {
  const place = useRef<View>(null);
  const text = useRef<Text>(null);
  useEffect(() => {
    const [room, words] = [place.current, text.current] as unknown as HTMLElement[];
    if (!room || !words || !globalThis.ResizeObserver) return;
    const fit = () => {
      words.style.transform = `scale(${Math.min(1, room.clientWidth / words.offsetWidth)})`;
    };
    const sizes = new ResizeObserver(fit);
    sizes.observe(room);
    sizes.observe(words);
    return () => sizes.disconnect();
  }, []);
  return (
    <View ref={place} style={styles.place}>
      <Text ref={text} style={[multiline ? styles.words : styles.line, style]}>
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { width: '100%', alignItems: 'center' },
  // The phone's types don't know these.
  line: { flexShrink: 0, whiteSpace: 'nowrap' } as object,
  words: { flexShrink: 0, maxWidth: '100%', minWidth: 'min-content', overflowWrap: 'normal' } as object,
});
