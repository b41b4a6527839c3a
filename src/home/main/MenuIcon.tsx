import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';
import { StaticImage } from '../../ui/widgets/StaticImage';

/** Stands before a row of the home screen. */
export const MenuIcon = ({ source }: { source: ImageSourcePropType }) => (
  <StaticImage source={source} color={Theme.fonts.caption.color} style={styles.icon} />
);

const styles = StyleSheet.create({ icon: { width: 24, height: 24 } });
