import { StyleSheet, View, type ViewStyle } from 'react-native';

/** Lies over what has only just come: whoever presses so soon meant something else. Keys pass it by. */
export const Veil = () => <View style={styles.veil} />;

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    animationDuration: '300ms',
    animationFillMode: 'forwards',
    animationKeyframes: { to: { visibility: 'hidden' } },
  } as ViewStyle,
});
