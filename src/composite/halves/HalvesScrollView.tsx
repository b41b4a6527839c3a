import {
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  type FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native';
import type { StoredProduct } from '../../menu/types';
import { useNativeDriver } from '../../platform/animation';
import { isIOS } from '../../platform/device';
import { useLatest } from '../../ui/useLatest';
import { type ColumnSizes, passedPosition } from './columns';
import type { Column } from './HalvesController';
import { HalvesItem } from './HalvesItem';
import { HalvesScrollIndicator } from './HalvesScrollIndicator';
import { type Side, sides } from './types';

/** In ms from the first drawing: the guest sees that the columns can be moved, and two different halves. */
const FIRST_MOVE = 400;

/** In ms. A column that hasn't moved for so long has come to rest. */
const REST = 150;

/** How far each half stands off the middle while they are apart, in points. */
const GAP = 2;

/** In ms. */
const FADE = 200;

interface HalvesScrollViewProps {
  ref?: Ref<Column>;
  side: Side;
  /** Says to a screen reader what is chosen here. */
  label?: string;
  dishes: readonly StoredProduct[];
  sizes: ColumnSizes;
  isCombined: boolean;
  /** The dish in the middle is another one. */
  onItemChange: (position: number, side: Side) => void;
}

/** A column of dishes, each of which shows one half. What lies in its middle is chosen. */
export function HalvesScrollView({
  ref,
  side,
  label,
  dishes,
  sizes,
  isCombined,
  onItemChange,
}: HalvesScrollViewProps) {
  const { height, itemHeight, width } = sizes;
  const list = useRef<FlatList>(null);
  const [scrollY] = useState(() => new Animated.Value(0));
  const [apart] = useState(() => new Animated.Value(0));
  const [othersOpacity] = useState(() => new Animated.Value(1));
  /** The choice that was told. */
  const [position, setPosition] = useState(0);

  const place = useRef({ offset: 0, passed: 0, told: 0, hasMoved: false });
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);

  const tell = (next: number) => {
    if (next === place.current.told) return;
    place.current.told = next;
    setPosition(next);
    onItemChange(next, side);
  };

  const goTo = useCallback(
    (next: number, animated: boolean) =>
      list.current?.scrollToOffset({ offset: next * itemHeight, animated }),
    [itemHeight],
  );

  const settle = () => {
    clearTimeout(rest.current);
    const middle = Math.round(place.current.offset / itemHeight);
    const next = Math.max(0, Math.min(middle, dishes.length - 1));
    place.current.passed = next;
    tell(next);
    return next;
  };

  const follow = (offset: number) => {
    const now = place.current;
    now.offset = offset;
    const passed = passedPosition(now.passed, Math.max(0, offset), itemHeight);
    // Elsewhere a moving column is silent, after its first step.
    if (passed !== now.passed && (isIOS || !now.hasMoved)) tell(Math.min(passed, dishes.length - 1));
    now.hasMoved ||= passed !== now.passed;
    now.passed = passed;
    clearTimeout(rest.current);
    rest.current = setTimeout(() => latest.current.settle(), REST);
  };

  /** Two equal halves can't be joined. A guest who is choosing already isn't disturbed. */
  const showSecond = () => {
    if (place.current.offset === 0 && dishes.length > 1) goTo(1, true);
  };

  /** Events and timers that come late meet the column as it is by then. */
  const latest = useLatest({ follow, settle, showSecond });
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
      useNativeDriver,
      listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        latest.current.follow(nativeEvent.contentOffset.y),
    }),
  );

  useImperativeHandle(ref, () => ({
    show: (next) => {
      place.current.told = next;
      setPosition(next);
      goTo(next, true);
    },
    settle: () => goTo(settle(), true),
  }));

  // Another height moves everything: the column goes to its dish again. Phones know the new size of the list only later.
  const stay = () => goTo(place.current.told, false);
  useLayoutEffect(stay, [itemHeight, goTo]);

  useEffect(() => {
    const timer = setTimeout(() => {
      if (side === sides.RIGHT) latest.current.showSecond();
      Animated.spring(apart, { toValue: 1, friction: 8, useNativeDriver }).start();
    }, FIRST_MOVE);
    return () => clearTimeout(timer);
  }, [apart, latest, side]);

  const wasCombined = useRef(isCombined);
  useEffect(() => {
    if (wasCombined.current === isCombined) return;
    wasCombined.current = isCombined;
    Animated.parallel([
      Animated.spring(apart, { toValue: isCombined ? 0 : 1, friction: 8, useNativeDriver }),
      Animated.timing(othersOpacity, { toValue: isCombined ? 0 : 1, duration: FADE, useNativeDriver }),
    ]).start();
  }, [apart, isCombined, othersOpacity]);

  const isLeft = side === sides.LEFT;
  const translateX = apart.interpolate({ inputRange: [0, 1], outputRange: [0, isLeft ? -GAP : GAP] });
  const select = useCallback((next: number) => goTo(next, true), [goTo]);
  return (
    <View style={styles.column}>
      <Animated.View
        role="radiogroup"
        aria-label={label}
        style={[styles.column, { transform: [{ translateX }] }]}
      >
        <Animated.FlatList
          ref={list}
          data={dishes}
          keyExtractor={({ ID }) => ID}
          extraData={position}
          renderItem={({ item, index }) => (
            <HalvesItem
              side={side}
              index={index}
              product={item}
              size={itemHeight}
              columnWidth={width / 2}
              scrollPosition={scrollY}
              isChosen={index === position}
              isNear={Math.abs(index - position) <= 1}
              othersOpacity={othersOpacity}
              onPress={select}
            />
          )}
          getItemLayout={(_dishes, index) => ({ length: itemHeight, offset: index * itemHeight, index })}
          contentContainerStyle={{ paddingVertical: (height - itemHeight) / 2 }}
          snapToInterval={itemHeight}
          decelerationRate={isIOS ? 'fast' : 0.8}
          showsVerticalScrollIndicator={false}
          scrollsToTop={false}
          windowSize={6}
          initialNumToRender={4}
          scrollEventThrottle={16}
          onScroll={onScroll}
          onContentSizeChange={stay}
        />
      </Animated.View>
      <HalvesScrollIndicator
        side={side}
        itemHeight={itemHeight}
        itemsCount={dishes.length}
        scrollPosition={scrollY}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, overflow: 'hidden' },
});
