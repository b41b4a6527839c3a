import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type ScrollView, StyleSheet, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { imageTypes } from '../../core/pictures';
import { useNativeDriver } from '../../platform/animation';
import { useWindowSize } from '../../platform/screenSize';
import { scrollsToTop } from '../../platform/scrollsToTop';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';

/** In points. On wide screens a picture over the whole width would leave no room for the rest. */
export const PICTURE_COLUMN = 640;

/** Of the window's height, for the same reason. */
const MOST_HEIGHT = 0.5;

/** How far the card lies over the picture's lower edge, in points. */
const OVERLAP = 15;

/** In points. What is shown on demand stands this far below the screen's upper edge, clear of the header. */
const TOP_ROOM = 80;

/** In points. A screen's button may lie over its lower edge. */
const BOTTOM_ROOM = 110;

export interface PictureSize {
  width: number;
  height: number;
}

export interface PictureScrollHandle {
  /** Scrolls to a view on the card. */
  show: (view: View) => void;
}

interface PictureScrollProps {
  ref?: Ref<PictureScrollHandle>;
  renderPicture: (size: PictureSize) => ReactNode;
  /** Lies over the picture's lower edge, and can be pressed. */
  onPicture?: ReactNode;
  /** How much higher the picture is than other dishes' pictures, in points. */
  addedHeight?: number;
  children: ReactNode;
}

/** A picture with a card that scrolls over it. */
export function PictureScroll({
  ref,
  renderPicture,
  onPicture,
  addedHeight = 0,
  children,
}: PictureScrollProps) {
  const size = usePictureSize(addedHeight);
  const { height } = size;
  const [offset] = useState(() => new Animated.Value(0));
  const scale = offset.interpolate({
    inputRange: [-2 * height, 0, height],
    outputRange: [5, 1.01, 1.2],
    extrapolate: 'clamp',
  });
  const veil = offset.interpolate({
    inputRange: [0, height, height + 1],
    outputRange: [0, 0.5, 0],
    extrapolate: 'clamp',
  });
  const cardTop = height - OVERLAP;
  const headerVeil = offset.interpolate({
    inputRange: [Math.max(0, cardTop - TOP_ROOM), cardTop],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  // It would otherwise slide under the header's buttons.
  const onPictureOpacity = offset.interpolate({
    inputRange: [cardTop - 1.5 * TOP_ROOM, cardTop - TOP_ROOM],
    outputRange: [1, 0],
    extrapolate: 'clamp',
  });
  const scroll = useRef<ScrollView>(null);
  const card = useRef<View>(null);
  useImperativeHandle(
    ref,
    () => ({
      show: (view) => {
        if (!card.current) return;
        view.measureLayout(card.current, (_left, top) =>
          scroll.current?.scrollTo({ y: cardTop + top - TOP_ROOM }),
        );
      },
    }),
    [cardTop],
  );
  return (
    <View style={styles.screen}>
      {!AppConfigService.getInstance().backgroundColor && (
        <LinearGradient colors={[colors.background, uiColors.card]} style={StyleSheet.absoluteFill} />
      )}
      <View style={styles.behind}>
        <Animated.View style={[size, { transform: [{ scale }] }]}>
          {renderPicture(size)}
          <Animated.View style={[styles.veil, { opacity: veil }]} />
        </Animated.View>
      </View>
      <Animated.ScrollView
        ref={scroll}
        showsVerticalScrollIndicator={false}
        scrollsToTop={scrollsToTop}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver })}
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        <Animated.View style={[styles.column, { height: cardTop, opacity: onPictureOpacity }]}>
          {onPicture}
        </Animated.View>
        <View ref={card} style={[styles.column, styles.card]}>
          {children}
        </View>
      </Animated.ScrollView>
      <Animated.View style={[styles.headerVeil, { opacity: headerVeil }]}>
        <LinearGradient
          colors={[uiColors.card, getHexOpacity(uiColors.card, 0)]}
          locations={[0.7, 1]}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  );
}

function usePictureSize(addedHeight: number): PictureSize {
  const window = useWindowSize();
  const width = Math.min(window.width, PICTURE_COLUMN);
  const usual = AppConfigService.getInstance().getImageHeightByType(imageTypes.PRODUCT, width) ?? width;
  return { width, height: Math.min(usual + addedHeight, MOST_HEIGHT * window.height) };
}

const { colors, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { alignSelf: 'center', width: '100%', maxWidth: PICTURE_COLUMN },
  behind: { ...StyleSheet.absoluteFill, alignItems: 'center', overflow: 'hidden' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: '#000' },
  // The card would otherwise show between the header's buttons.
  headerVeil: { position: 'absolute', top: 0, left: 0, right: 0, height: TOP_ROOM, pointerEvents: 'none' },
  // A browser brings what gets the focus into the space between.
  scroll: { scrollPaddingTop: TOP_ROOM, scrollPaddingBottom: BOTTOM_ROOM } as object,
  content: { flexGrow: 1 },
  card: {
    flexGrow: 1,
    paddingBottom: 2 * sizes.padding,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: uiColors.card,
    overflow: 'hidden',
  },
});
