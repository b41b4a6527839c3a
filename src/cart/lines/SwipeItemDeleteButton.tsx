import { Animated, Platform, StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';

/** How far a line opens, in points. */
export const OPEN_WIDTH = 110;

interface SwipeItemDeleteButtonProps {
  /** What it deletes. */
  name: string;
  /** The line's place: negative to the left. */
  scrollX: Animated.Value;
  onPress: () => void;
}

/** Comes in from the right as the line before it is pulled aside. */
export function SwipeItemDeleteButton({ name, scrollX, onPress }: SwipeItemDeleteButtonProps) {
  const follow = (inputRange: number[], outputRange: number[]) =>
    scrollX.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  const stops = [-1000, -OPEN_WIDTH, -30];
  return (
    <View style={styles.back}>
      <Animated.View
        style={[
          styles.place,
          {
            opacity: follow(stops, [1, 1, 0]),
            transform: [
              { translateX: follow([-1000, -OPEN_WIDTH, 0], [-10, 0, OPEN_WIDTH]) },
              { scale: follow(stops, [1.2, 1, 0.3]) },
            ],
          },
        ]}
      >
        <PressSurface
          hitSlop={0}
          onPress={onPress}
          accessibilityLabel={`${Theme.dictionary.basic.delete}: ${name}`}
          style={styles.button}
        >
          <Icon {...trash} size={32} color={colors.onError} />
          <Text style={styles.label}>{Theme.dictionary.basic.delete}</Text>
        </PressSurface>
      </Animated.View>
    </View>
  );
}

const trash =
  Platform.OS === 'android' ? { name: 'md-trash' } : { name: 'trash-can-outline', type: 'community' };

const { colors, fonts, radius } = Theme;

const WIDTH = 80;

const styles = StyleSheet.create({
  back: { flex: 1, alignItems: 'flex-end', justifyContent: 'center' },
  place: { width: WIDTH, height: '82%', marginRight: (OPEN_WIDTH - WIDTH) / 2 },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.button,
    backgroundColor: colors.error,
  },
  label: { ...fonts.caption, color: colors.onError },
});
