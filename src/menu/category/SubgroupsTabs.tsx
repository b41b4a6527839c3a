import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { Pressable } from '../../platform/Pressable';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { getSpringAnimation } from '../../ui/animations';
import type { GroupProductsSection } from '../sections';
import { tabOffset } from './tabOffset';

interface SubgroupsTabsProps {
  groupProducts: readonly GroupProductsSection[];
  activeTab: number;
  onTabPress: (index: number) => void;
}

/** The sections of a category. A single one needs no tabs. */
export function SubgroupsTabs(props: SubgroupsTabsProps) {
  return props.groupProducts.length < 2 ? null : <Tabs {...props} />;
}

/** How far the row swings in, in points: as a whole, and its tabs within it. */
const SWING = 30;
const SCROLL = 50;
/** In ms, from the first drawing. By then the tabs have been measured. */
const CENTRING_DELAY = 300;

function Tabs({ groupProducts, activeTab, onTabPress }: SubgroupsTabsProps) {
  const screenWidth = useAppSelector((state) => state.deviceInfo.screen.width);
  const row = useRef<ScrollView>(null);
  const widths = useRef(new Map<number, number>()).current;
  const [entrance] = useState(() => new Animated.Value(0));

  const scrollTo = (x: number | undefined, animated = true) => {
    if (x !== undefined) row.current?.scrollTo({ x, animated });
  };
  const centre = (index: number) => scrollTo(tabOffset(index, widths, screenWidth));

  const centreActive = useEffectEvent(() => {
    if (activeTab > 0) centre(activeTab);
  });
  const enter = useEffectEvent(() => {
    scrollTo(SCROLL, false);
    const swing = getSpringAnimation(entrance, 1, true, { bounciness: 15, delay: 50 });
    swing.start();
    const timers = [setTimeout(() => scrollTo(0), 0), setTimeout(() => centreActive(), CENTRING_DELAY)];
    return () => {
      swing.stop();
      timers.forEach(clearTimeout);
    };
  });
  useEffect(() => enter(), []);
  // Links change it too. Nothing moves before the tabs have been measured.
  useEffect(() => centreActive(), [activeTab]);

  const translateX = entrance.interpolate({ inputRange: [0, 1], outputRange: [SWING, 0] });
  return (
    <View style={styles.bar}>
      <Animated.View style={{ transform: [{ translateX }] }}>
        <ScrollView
          ref={row}
          horizontal
          role="tablist"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.tabs}
        >
          {groupProducts.map(({ group }, index) => (
            <Tab
              key={group.id}
              title={group.title}
              isActive={index === activeTab}
              onWidth={(width) => widths.set(index, width)}
              onPress={() => {
                centre(index);
                onTabPress(index);
              }}
            />
          ))}
        </ScrollView>
      </Animated.View>
    </View>
  );
}

interface TabProps {
  title: string;
  isActive: boolean;
  onPress: () => void;
  onWidth: (width: number) => void;
}

function Tab({ title, isActive, onPress, onWidth }: TabProps) {
  const { background, text } = AppConfigService.getInstance().subcategoriesTabColors ?? {};
  const color = background && text ? background : uiColors.sliderSelect;
  return (
    <Pressable
      role="tab"
      aria-selected={isActive}
      onPress={onPress}
      hitSlop={4}
      onLayout={({ nativeEvent }) => onWidth(nativeEvent.layout.width)}
      style={[styles.tab, isActive && { backgroundColor: color, borderColor: color }]}
    >
      <Text style={[styles.title, isActive && { color: text || uiColors.onCard }]}>{title}</Text>
    </Pressable>
  );
}

const { fonts, radius, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  bar: { zIndex: 1, paddingVertical: 8, backgroundColor: uiColors.header, ...shadow },
  tabs: { paddingHorizontal: sizes.padding },
  tab: {
    marginHorizontal: 4,
    paddingHorizontal: sizes.padding,
    paddingVertical: sizes.halfPadding,
    borderWidth: 1,
    borderColor: uiColors.header,
    borderRadius: radius.card,
  },
  title: { ...fonts.caption, fontWeight: 'bold', color: uiColors.onHeader },
});
