import { useEffect, useState } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { getSpringAnimation, getTimingAnimation } from '../animations';
import { PressSurface } from '../buttons/PressSurface';
import { HIDDEN_SCALE } from '../popIn';
import { Icon } from '../widgets/Icon';

export const HEADER_HEIGHT = 50;

interface FormHeaderProps {
  /** A cross that leaves the form, in place of the arrow that leaves a list. */
  showClose: boolean;
  title?: string;
  saveButtonText?: string;
  onSavePress: () => void;
  onClosePress: () => void;
  onCloseSelect: () => void;
  style?: StyleProp<ViewStyle>;
}

export function FormHeader({
  showClose,
  title = '',
  saveButtonText,
  onSavePress,
  onClosePress,
  onCloseSelect,
  style,
}: FormHeaderProps) {
  const [cross] = useState(() => new Animated.Value(1));
  const [arrow] = useState(() => new Animated.Value(HIDDEN_SCALE));
  useEffect(() => {
    const [comes, goes] = showClose ? [cross, arrow] : [arrow, cross];
    getTimingAnimation(goes, HIDDEN_SCALE, true, { duration: 200 }).start();
    getSpringAnimation(comes, 1, true, { delay: 100 }).start();
  }, [cross, arrow, showClose]);

  const { basic } = Theme.dictionary;
  return (
    <View style={[styles.bar, style]}>
      <PressSurface
        purpose={showClose}
        onPress={showClose ? onClosePress : onCloseSelect}
        accessibilityLabel={showClose ? basic.close : basic.goBack}
        style={styles.left}
      >
        <Animated.View style={{ transform: [{ scale: cross }] }}>
          <Icon name="ios-close" color={fonts.caption.color} />
        </Animated.View>
        <Animated.View style={[styles.arrow, { transform: [{ scale: arrow }] }]}>
          <Icon
            name={Platform.OS === 'android' ? 'arrow-back' : 'chevron-back-outline'}
            color={fonts.caption.color}
          />
        </Animated.View>
      </PressSurface>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <PressSurface onPress={onSavePress} style={styles.right}>
        <Text style={styles.save}>{(saveButtonText || basic.save).toUpperCase()}</Text>
      </PressSurface>
    </View>
  );
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  bar: {
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: sizes.padding / 2,
    backgroundColor: colors.background,
  },
  left: { width: 40, paddingLeft: 4 },
  arrow: { position: 'absolute', left: 4 },
  title: { ...fonts.title, flexShrink: 1 },
  right: { paddingHorizontal: sizes.padding / 2 },
  save: { ...fonts.caption, fontWeight: '700', color: uiColors.button },
});
