import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, FlatList, Platform, StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../../core/AppConfigService';
import { productsSelector } from '../../../menu/selectors';
import type { SheetInput } from '../../../navigation/routeParams';
import { onBackPress } from '../../../platform/backButton';
import { triggerLight } from '../../../platform/haptics';
import { IsLeaving } from '../../../platform/Pressable';
import { useWindowSize } from '../../../platform/screenSize';
import { useAppSelector } from '../../../store/hooks';
import { Theme } from '../../../theme/Theme';
import { getSpringAnimation, getTimingAnimation } from '../../../ui/animations';
import { IconButton } from '../../../ui/buttons/IconButton';
import { TopLeftCloseButton } from '../../../ui/buttons/TopLeftCloseButton';
import type { ProductSlot } from '../../types';
import { getSlotDishes } from '../composition';
import { SlotModalItem } from './SlotModalItem';

/** In ms. */
const times = { show: 250, close: 200 } as const;

/** In points. On larger screens the pages stay as large as on a large phone. */
const WIDEST = 480;
const HIGHEST = 640;

interface SlotsModalProps {
  slot: ProductSlot;
  /** The id of the dish that is chosen. */
  selectedItem?: string;
  onSlotChanged: (dishId: string | null) => void;
  /** Going back on it takes this picker away, and nothing else. */
  navigation: SheetInput['navigation'];
}

/** Lets the guest leaf through the dishes of a slot and take one. */
export function SlotsModal({ slot, selectedItem, onSlotChanged, navigation }: SlotsModalProps) {
  const dishes = getSlotDishes(slot, useAppSelector(productsSelector));
  const { pageHeight, pageWidth, interval, inset } = usePageSizes();
  const [start] = useState(() =>
    Math.max(
      0,
      dishes.findIndex(({ ID }) => ID === selectedItem),
    ),
  );
  const [seen, setSeen] = useState(start);
  // The menu may have been read again, with fewer dishes.
  const current = Math.min(seen, dishes.length - 1);
  const list = useRef<FlatList>(null);
  const { backdrop, scale, isLeaving, close } = useEntrance(navigation.goBack);

  const choose = (dishId: string | null) => {
    onSlotChanged(dishId);
    close();
  };
  const goTo = (position: number) =>
    list.current?.scrollToOffset({ offset: position * interval, animated: true });
  const onScroll = (offset: number) => {
    const next = Math.min(Math.max(0, Math.round(offset / interval)), dishes.length - 1);
    if (next === current) return;
    setSeen(next);
    triggerLight();
  };

  return (
    <IsLeaving value={isLeaving}>
      <Animated.View style={[styles.backdrop, { opacity: backdrop }]}>
        {dishes.length === 0 ? (
          <View style={styles.empty} onStartShouldSetResponder={() => true} onResponderRelease={close}>
            <Text style={styles.emptyText}>{Theme.dictionary.menu.noProducts}</Text>
            <TopLeftCloseButton onPress={close} />
          </View>
        ) : (
          <Animated.View style={{ transform: [{ scale }] }}>
            <FlatList
              // Another size gives the pages other places.
              key={interval}
              ref={list}
              horizontal
              data={dishes}
              keyExtractor={({ ID }) => ID}
              renderItem={({ item, index }) => (
                <SlotModalItem
                  product={item}
                  selected={item.ID === selectedItem}
                  isCurrent={index === current}
                  itemWidth={pageWidth}
                  itemHeight={pageHeight}
                  onSlotChanged={choose}
                  onClose={close}
                />
              )}
              extraData={current}
              getItemLayout={(_data, index) => ({ length: interval, offset: index * interval, index })}
              initialScrollIndex={current}
              snapToInterval={interval}
              disableIntervalMomentum
              decelerationRate={Platform.OS === 'android' ? 0.7 : 0}
              showsHorizontalScrollIndicator={false}
              scrollEventThrottle={16}
              onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.x)}
              contentContainerStyle={{ paddingHorizontal: inset }}
              style={styles.list}
            />
          </Animated.View>
        )}
        {dishes.length > 1 && (
          <View style={styles.steps}>
            <Step icon="chevron-back-outline" to={dishes[current - 1]} onPress={() => goTo(current - 1)} />
            <Text style={styles.place}>{`${current + 1} / ${dishes.length}`}</Text>
            <Step icon="chevron-forward-outline" to={dishes[current + 1]} onPress={() => goTo(current + 1)} />
          </View>
        )}
      </Animated.View>
    </IsLeaving>
  );
}

interface StepProps {
  icon: string;
  /** The dish that it leads to. */
  to?: { Name: string };
  onPress: () => void;
}

const Step = ({ icon, to, onPress }: StepProps) => (
  <View aria-hidden={!to}>
    <IconButton
      repeats
      iconName={icon}
      iconSize={22}
      iconColor="#fff"
      containerSize={44}
      scale={1}
      disabled={!to}
      accessibilityLabel={to?.Name}
      onPress={onPress}
    />
  </View>
);

/** In points. The pages beside the current one show at the edges. */
function usePageSizes() {
  const { height, width } = useWindowSize();
  const room = Math.min(width, WIDEST);
  const pageWidth = room - 5 * sizes.padding;
  return {
    pageWidth,
    pageHeight: Math.min(height * AppConfigService.getInstance().comboItemHeightPerc, HIGHEST),
    interval: pageWidth + sizes.padding,
    inset: (width - room) / 2 + (room - pageWidth) / 2.5,
  };
}

function useEntrance(goBack: () => void) {
  const [backdrop] = useState(() => new Animated.Value(0));
  const [scale] = useState(() => new Animated.Value(0.9));
  const [isLeaving, setIsLeaving] = useState(false);
  useEffect(() => {
    Animated.parallel([
      getTimingAnimation(backdrop, 1, true, { duration: times.show }),
      getSpringAnimation(scale, 1, true),
    ]).start();
  }, [backdrop, scale]);

  const close = () => {
    if (isLeaving) return;
    setIsLeaving(true);
    getTimingAnimation(backdrop, 0, true, { duration: times.close }).start(({ finished }) => {
      if (finished) goBack();
    });
  };
  const onBack = useEffectEvent(() => {
    close();
    return true;
  });
  useEffect(() => onBackPress(() => onBack()), []);
  return { backdrop, scale, isLeaving, close };
}

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.6)' },
  list: { flexGrow: 0 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  emptyText: {
    ...fonts.title,
    padding: 2 * sizes.padding,
    borderRadius: 2 * radius.card,
    overflow: 'hidden',
    backgroundColor: uiColors.card,
  },
  steps: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    marginTop: sizes.halfPadding,
    borderRadius: 22,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  place: { ...fonts.title, color: '#fff', minWidth: 48, textAlign: 'center' },
});
