import { StyleSheet, View } from 'react-native';
import { getHexOpacity } from '../theme/opacity';
import { Theme } from '../theme/Theme';
import { Loader } from '../ui/widgets/Loader';

/** Lies over a menu that is being replaced, and takes its touches: what they are meant for may be gone. */
export function ReloadCover() {
  return (
    <View style={styles.cover}>
      <Loader />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: getHexOpacity(Theme.colors.background, 35) },
});
