import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { alert } from '../../platform/alert';
import { useNativeDriver } from '../../platform/animation';
import { FittingText } from '../../platform/fittingText';
import { triggerLight } from '../../platform/haptics';
import { Theme } from '../../theme/Theme';
import type { AnimatedViewStyle } from '../animatedStyles';
import { PressSurface } from '../buttons/PressSurface';
import { chosenIndex, type SliderItem } from './sliderChoice';

interface SliderSelectProps<Data> {
  items?: readonly SliderItem<Data>[];
  selected?: Data | null;
  onChange: (data: Data | undefined, index: number) => void;
  /** Hears of the segment that shows as chosen because the selected one can't. */
  onAutoChange?: (data: Data | undefined, index: number) => void;
  /** Shows nothing as chosen in place of the first segment. */
  disableAutoSelect?: boolean;
  /** Draws nothing when there is no choice. */
  hideSingle?: boolean;
  activeTextColor?: string;
  fontStyle?: StyleProp<TextStyle>;
  /** Of the thumb. */
  sliderStyle?: StyleProp<ViewStyle>;
  style?: AnimatedViewStyle;
  pointerEvents?: ViewStyle['pointerEvents'];
}

/** A switch of a few segments with a thumb that slides to the chosen one. */
export function SliderSelect<Data>({
  items = [],
  selected,
  onChange,
  onAutoChange,
  disableAutoSelect,
  hideSingle,
  activeTextColor = uiColors.onCard,
  fontStyle,
  sliderStyle,
  style,
  pointerEvents,
}: SliderSelectProps<Data>) {
  const index = chosenIndex(items, selected, disableAutoSelect);
  const [position] = useState(() => new Animated.Value(index));
  const [width, setWidth] = useState(0);
  useEffect(() => {
    Animated.timing(position, { toValue: index, duration: 100, useNativeDriver }).start();
  }, [position, index]);

  const chosen = items[index];
  const tell = useEffectEvent(() => {
    if (chosen && chosen.data !== selected && chosen.value !== selected) onAutoChange?.(chosen.data, index);
  });
  useEffect(() => tell(), [index, selected]);

  if (items.length === 0 || (items.length === 1 && hideSingle)) return null;

  const press = (item: SliderItem<Data>, at: number) => {
    if (item.disabled && item.errorMessage) {
      alert(Theme.dictionary.basic.alert, item.errorMessage);
      return;
    }
    onChange(item.data, at);
    triggerLight();
  };

  const itemWidth = width / items.length;
  const thumbWidth = (itemWidth - 2) / THUMB_SCALE;
  const backgroundColor =
    AppConfigService.getInstance().sliderSelectBackgroundColor || uiColors.sliderBackground;
  const nothingChosen = disableAutoSelect && selected === null;
  const textOpacity = (item: SliderItem<Data>, at: number) => {
    if (item.disabled) return 0.15;
    if (nothingChosen) return 0.7;
    return position.interpolate({
      inputRange: [at - 1, at, at + 1],
      outputRange: [0.7, 1, 0.7],
      extrapolate: 'clamp',
    });
  };

  return (
    <Animated.View
      role="radiogroup"
      pointerEvents={pointerEvents}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      style={[sliderTrack, { backgroundColor }, style]}
    >
      <View style={styles.dividers}>
        {items.map((item, at) => (
          <View key={keyAt(item, at)} style={[styles.cell, at < items.length - 1 && styles.divided]} />
        ))}
      </View>
      {itemWidth > 0 && items.some((item) => !item.disabled) && (
        <Animated.View
          style={[
            styles.thumb,
            { width: thumbWidth, left: (itemWidth - thumbWidth) / 2 },
            sliderStyle,
            {
              transform: [
                { translateX: items.length > 1 ? Animated.multiply(position, itemWidth) : 0 },
                { scale: THUMB_SCALE },
              ],
            },
          ]}
        />
      )}
      {items.map((item, at) => (
        <PressSurface
          key={keyAt(item, at)}
          role="radio"
          checked={at === index}
          onPress={() => press(item, at)}
          hitSlop={0}
          style={styles.item}
        >
          <Animated.View style={[styles.label, { opacity: textOpacity(item, at) }]}>
            <FittingText
              multiline
              style={[
                styles.text,
                fontStyle,
                { color: at === index ? activeTextColor : colors.onBackground },
              ]}
            >
              {item.label ?? String(item.value ?? '')}
            </FittingText>
          </Animated.View>
        </PressSurface>
      ))}
    </Animated.View>
  );
}

const keyAt = (item: SliderItem<unknown>, at: number) => `${item.label ?? item.value}${at}`;

const { colors, fonts, lightTheme, radius, sizes, uiColors } = Theme;

const HEIGHT = 38;
const THUMB_SCALE = 1.05;

export const thumbShadow = {
  shadowColor: '#000',
  shadowOpacity: 0.2,
  shadowRadius: 4,
  shadowOffset: { width: 0, height: 1 },
  elevation: 4,
};

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    minHeight: HEIGHT,
    borderRadius: 0.6 * radius.button,
    borderWidth: lightTheme ? 0 : 1,
    borderColor: uiColors.card,
    backgroundColor: uiColors.sliderBackground,
    overflow: 'hidden',
  },
  dividers: {
    ...StyleSheet.absoluteFill,
    right: 2,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'none',
  },
  cell: { flex: 1, height: '60%' },
  divided: { borderRightWidth: 1, borderColor: uiColors.divider },
  thumb: {
    position: 'absolute',
    height: '90%',
    marginVertical: 2,
    backgroundColor: uiColors.sliderSelect,
    borderRadius: 0.6 * radius.button - 1,
    ...thumbShadow,
  },
  item: { flex: 1, minHeight: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  text: { ...fonts.title, fontSize: 13, lineHeight: 15, textAlign: 'center' },
  label: { width: '100%', paddingHorizontal: sizes.smallPadding },
});

/** The frame, for controls that look like one of these. */
export const sliderTrack = styles.track;
