import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../store/hooks';
import { getHexOpacity } from '../theme/opacity';
import { Theme } from '../theme/Theme';
import { Loader } from '../ui/widgets/Loader';
import { blockNomenclatureSelector } from './selectors';

/**
 * Lies over the menu while it is being replaced, and takes its touches: what they are meant for may be gone.
 * @param isLoading the screen waits for something else too
 */
export function ReloadCover({ isLoading = false }: { isLoading?: boolean }) {
  const isReplaced = useAppSelector(blockNomenclatureSelector);
  if (!isReplaced && !isLoading) return null;
  return (
    <View style={styles.cover}>
      <Loader />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: getHexOpacity(Theme.colors.background, 35) },
});
