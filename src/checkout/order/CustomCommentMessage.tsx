import { StyleSheet, Text } from 'react-native';
import { openLink } from '../../platform/links';
import { useAppSelector } from '../../store/hooks';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { StaticImage } from '../../ui/widgets/StaticImage';
import { orderCommentMessageSelector } from '../commentSettings';

/** A note of the restaurant about the order, which may have a number to call. */
export function CustomCommentMessage() {
  const message = useAppSelector(orderCommentMessageSelector);
  if (!message?.text) return null;
  const { phone, text } = message;
  return (
    <PressSurface
      onPress={phone ? () => openLink(`tel:${phone}`).catch(() => undefined) : undefined}
      hitSlop={0}
      style={styles.row}
    >
      <StaticImage source={Theme.icons.order.commentMessage} color={uiColors.button} style={styles.icon} />
      <Text style={styles.text}>{text}</Text>
    </PressSurface>
  );
}

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.padding,
    padding: sizes.padding,
    marginTop: sizes.padding,
    marginHorizontal: sizes.padding,
    borderRadius: radius.card,
    backgroundColor: getHexOpacity(uiColors.button, 5),
  },
  icon: { width: 20, height: 20 },
  text: { ...fonts.caption, flex: 1, lineHeight: 17, fontWeight: '500', color: uiColors.button },
});
