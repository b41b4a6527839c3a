import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { StaticImage } from '../../ui/widgets/StaticImage';

/** Within the script: a guest whose connection is gone by then would see no way back. */
const arrow = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24"><path d="M20 11H7.8l5.6-5.6L12 4l-8 8 8 8 1.4-1.4L7.8 13H20z"/></svg>',
)}`;

function BackButton({ color }: { color?: string }) {
  const { goBack } = useNavigation();
  return (
    <PressSurface
      stays
      onPress={goBack}
      accessibilityLabel={Theme.dictionary.basic.goBack}
      style={styles.button}
    >
      <StaticImage source={{ uri: arrow }} color={color} style={styles.arrow} />
    </PressSurface>
  );
}

/** The navigator's own button has an English name. */
export const headerBack: NativeStackNavigationOptions = {
  headerLeft: ({ canGoBack, tintColor }) => canGoBack && <BackButton color={tintColor} />,
};

const styles = StyleSheet.create({
  button: { padding: Theme.sizes.halfPadding, marginLeft: Theme.sizes.halfPadding },
  arrow: { width: 24, height: 24 },
});
