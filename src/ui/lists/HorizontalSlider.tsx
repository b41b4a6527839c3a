import { type ReactNode, useState } from 'react';
import {
  Animated,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { Theme } from '../../theme/Theme';
import { Dot } from '../widgets/Dot';

interface HorizontalSliderProps<Item> extends Pick<ScrollViewProps, 'disableIntervalMomentum'> {
  data: readonly Item[];
  renderItem: (item: Item) => ReactNode;
  keyExtractor: (item: Item) => string;
  itemWidth: number;
  /** From the start of an item to that of the next one. */
  snapToInterval: number;
  decelerationRate: ScrollViewProps['decelerationRate'];
  style?: StyleProp<ViewStyle>;
  dotsStyle?: StyleProp<ViewStyle>;
}

/** A few items side by side. The dots below tell that there are more than the guest sees. */
export function HorizontalSlider<Item>({
  data,
  renderItem,
  keyExtractor,
  itemWidth,
  snapToInterval,
  decelerationRate,
  style,
  dotsStyle,
  disableIntervalMomentum,
}: HorizontalSliderProps<Item>) {
  const [scrollPosition] = useState(() => new Animated.Value(0));
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const isWider = data.length * snapToInterval + sizes.padding > width;
  return (
    <View style={style} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Animated.ScrollView
        horizontal
        snapToInterval={snapToInterval}
        disableIntervalMomentum={disableIntervalMomentum}
        decelerationRate={decelerationRate}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: scrollPosition } } }], {
          useNativeDriver,
        })}
        contentContainerStyle={[styles.items, { gap: snapToInterval - itemWidth }]}
      >
        {data.map((item) => (
          <View key={keyExtractor(item)} style={{ width: itemWidth }}>
            {renderItem(item)}
          </View>
        ))}
      </Animated.ScrollView>
      {isWider && (
        <View style={[styles.dots, dotsStyle]}>
          {data.map((item, index) => (
            <Dot
              key={keyExtractor(item)}
              index={index}
              interval={snapToInterval}
              scrollPosition={scrollPosition}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  // The shadows need their room.
  items: { paddingHorizontal: sizes.padding, paddingBottom: sizes.halfPadding },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
