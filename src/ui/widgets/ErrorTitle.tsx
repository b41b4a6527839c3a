import { useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { HIDDEN_SCALE, popIn } from '../popIn';
import { Icon } from './Icon';

interface ErrorTitleProps {
  title?: string;
  icon?: string;
  iconSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** The heading of an error: its icon pops in, then its words. */
export function ErrorTitle({
  title = Theme.dictionary.basic.error,
  icon = 'ios-warning',
  iconSize = 35,
  style,
}: ErrorTitleProps) {
  const [iconScale] = useState(() => new Animated.Value(HIDDEN_SCALE));
  const [titleScale] = useState(() => new Animated.Value(HIDDEN_SCALE));
  useEffect(() => {
    const entrance = Animated.parallel([popIn(iconScale), popIn(titleScale, 200)]);
    entrance.start();
    return () => entrance.stop();
  }, [iconScale, titleScale]);

  return (
    <View style={[styles.row, style]}>
      <Animated.View style={{ transform: [{ scale: iconScale }] }}>
        <Icon name={icon} size={iconSize} color={Theme.colors.error} />
      </Animated.View>
      <Animated.Text style={[styles.title, { transform: [{ scale: titleScale }] }]}>{title}</Animated.Text>
    </View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: sizes.padding,
    marginBottom: sizes.padding,
  },
  title: { ...fonts.bigTitle, marginLeft: sizes.padding / 2, flexShrink: 1 },
});
