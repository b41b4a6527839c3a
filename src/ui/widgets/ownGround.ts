import { StyleSheet, type ViewStyle } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { Theme } from '../../theme/Theme';

/** Texts that lie on the screen itself get a card where the restaurant has a ground of its own: they are read on any. */
export const cardOnOwnGround = (): ViewStyle | undefined =>
  AppConfigService.getInstance().backgroundColor ? styles.card : undefined;

const { radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  card: { padding: sizes.padding, borderRadius: radius.card, backgroundColor: uiColors.card },
});
