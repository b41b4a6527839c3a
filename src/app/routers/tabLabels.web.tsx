import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';

export const tabLabels: BottomTabNavigationOptions = {
  tabBarLabel: ({ color, children }) => <TabLabel color={color} text={children} />,
};

/** Browsers can enlarge every text. A name that no longer fits its tab is drawn smaller, not cut. */
function TabLabel({ color, text }: { color: string; text: string }) {
  const place = useRef<View>(null);
  const label = useRef<Text>(null);
  useEffect(() => {
    const [room, word] = [place.current, label.current] as unknown as HTMLElement[];
    if (!room || !word) return;
    const fit = () => {
      word.style.transform = `scale(${Math.min(1, room.clientWidth / word.offsetWidth)})`;
    };
    const watch = new ResizeObserver(fit);
    watch.observe(room);
    watch.observe(word);
    return () => watch.disconnect();
  }, []);
  return (
    <View ref={place} style={styles.place}>
      <Text ref={label} style={[styles.label, { color }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { width: '100%', alignItems: 'center' },
  label: { flexShrink: 0, fontSize: 12, fontWeight: '500', whiteSpace: 'nowrap' } as object,
});
