import { useEffect, useRef, useState } from 'react';
import { Animated, Platform, type ScrollView, StyleSheet, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { imageTypes } from '../../core/pictures';
import { actionsOnMainSelector, allActionsSelector } from '../../menu/selectors';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { useNativeDriver } from '../../platform/animation';
import type { PromoAction } from '../../restaurants/promotions/types';
import { useAppSelector } from '../../store/hooks';
import { showBlockScreenLoaderSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { Dot } from '../../ui/widgets/Dot';
import { cardOnOwnGround } from '../../ui/widgets/ownGround';
import { SectionTitle } from '../../ui/widgets/SectionTitle';
import { ActionSliderItem } from './ActionSliderItem';

/** As the pictures are cut, where the server doesn't tell their size. */
const USUAL_RATIO = 9 / 16;

interface ActionSliderProps {
  navigationService: ApplicationNavigationService;
}

/** The promotions that the restaurant shows at its entrance. Nothing where there are none. */
export function ActionSlider({ navigationService }: ActionSliderProps) {
  const banners = useAppSelector(actionsOnMainSelector);
  // Some are banners and nothing else.
  const hasList = useAppSelector((state) => allActionsSelector(state).length > 0);
  const screenWidth = useAppSelector(({ deviceInfo }) => deviceInfo.screen.width);
  if (banners.length === 0) return null;

  const config = AppConfigService.getInstance();
  const width = Math.round(screenWidth - 2 * margin);
  const kind = config.useSquareBanner ? imageTypes.ACTION : imageTypes.BANNER;
  const height = config.getImageHeightByType(kind, width) ?? Math.round(width * USUAL_RATIO);
  const [title, all] = Theme.dictionary.otherTabScreen.actions;
  return (
    <>
      <SectionTitle
        title={title}
        icon="pricetag-outline"
        showAllButton={hasList}
        showAllText={all}
        onShowAllPress={() => navigationService.navigate(RouteNames.ACTIONS_SCREEN)}
        style={cardOnOwnGround()}
      />
      <Carousel
        // Another size moves every page.
        key={`${width} ${height}`}
        banners={banners}
        width={width}
        height={height}
        shift={0.2 * screenWidth}
        onPress={(id) => navigationService.navigate(RouteNames.ACTION_DETAIL_SCREEN, { id })}
      />
    </>
  );
}

interface CarouselProps {
  banners: readonly PromoAction[];
  width: number;
  height: number;
  shift: number;
  onPress: (id: string) => void;
}

function Carousel({ banners, width, height, shift, onPress }: CarouselProps) {
  const isRestaurantLoading = useAppSelector(showBlockScreenLoaderSelector);
  const list = useRef<ScrollView>(null);
  const [scrollPosition] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isRestaurantLoading) return;
    scrollPosition.setValue(0);
    list.current?.scrollTo({ x: 0, animated: false });
  }, [isRestaurantLoading, scrollPosition]);

  const count = banners.length;
  const shownCount = useRef(count);
  useEffect(() => {
    if (shownCount.current !== count) list.current?.scrollTo({ x: 0, animated: true });
    shownCount.current = count;
  }, [count]);

  const interval = width + 2 * margin;
  const { useSquareBanner } = AppConfigService.getInstance();
  return (
    <>
      <Animated.ScrollView
        ref={list}
        horizontal
        pagingEnabled
        disableIntervalMomentum
        snapToInterval={interval}
        decelerationRate={Platform.OS === 'android' ? 0.7 : 0}
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: scrollPosition } } }], {
          useNativeDriver,
        })}
      >
        {banners.map((slide, index) => (
          <View key={slide.ID} style={styles.page}>
            <ActionSliderItem
              slide={slide}
              image={useSquareBanner ? slide.ImageSmallEventCrop : slide.ImageMobileBanner}
              width={width}
              height={height}
              margin={margin}
              interval={interval}
              translateX={shift}
              scrollPosition={scrollPosition}
              index={index}
              onPress={() => onPress(slide.ID)}
            />
          </View>
        ))}
      </Animated.ScrollView>
      <View style={styles.dots}>
        {banners.map(({ ID }, index) => (
          <Dot key={ID} index={index} interval={interval} scrollPosition={scrollPosition} />
        ))}
      </View>
    </>
  );
}

const margin = Theme.sizes.padding;

const styles = StyleSheet.create({
  // Lists take what room there is.
  list: { flexGrow: 0 },
  // The shadow needs its room.
  page: { paddingBottom: Theme.sizes.halfPadding },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
