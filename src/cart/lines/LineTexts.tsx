import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LeftOut } from '../../product/LeftOut';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';
import type { CartProduct } from '../types';
import {
  getCartItemAdditionalModifiers,
  getCartItemDescription,
  getCartItemRemovedModifiers,
  getCartProductName,
  getCartProductOption,
  getObstacle,
  isFree,
} from './lineFacts';
import { lineStyles } from './lineStyles';

interface LineTextsProps {
  line: CartProduct;
  orderType: number | undefined;
  /** The line has been pulled aside: a press then isn't meant for its texts. */
  isSwiped: () => boolean;
}

/** What the guest has ordered, how he wants it, and whether he can have it. */
export const LineTexts = memo(function LineTexts({ line, orderType, isSwiped }: LineTextsProps) {
  const option = getCartProductOption(line);
  const obstacle = getObstacle(line, orderType);
  const added = getCartItemAdditionalModifiers(line);
  const removed = getCartItemRemovedModifiers(line);
  return (
    <View style={styles.texts}>
      <Text numberOfLines={2} style={[lineStyles.name, isFree(line) && styles.accent]}>
        {getCartProductName(line)}
      </Text>
      {option && <Text style={lineStyles.description}>{option}</Text>}
      {line.CustomTextForSaleInfoInCart && (
        <Text style={[lineStyles.description, styles.accent]}>{line.CustomTextForSaleInfoInCart}</Text>
      )}
      {obstacle ? (
        <Text style={[lineStyles.description, styles.obstacle]}>{obstacle}</Text>
      ) : (
        <Description text={getCartItemDescription(line)} isSwiped={isSwiped} />
      )}
      {added && (
        <View style={styles.change}>
          <Icon name="add-circle-outline" size={15} color={colors.success} />
          <Text style={[lineStyles.description, styles.changeText]}>{added}</Text>
        </View>
      )}
      {removed && (
        <View style={styles.change}>
          <Icon name="remove-circle-outline" size={15} color={colors.error} />
          <LeftOut names={removed} style={[lineStyles.description, styles.changeText]} />
        </View>
      )}
    </View>
  );
});

/** A press folds it, and another one opens it again. */
function Description({ text, isSwiped }: { text: string; isSwiped: () => boolean }) {
  const [isFull, setIsFull] = useState(true);
  if (!text) return null;
  const fold = () => {
    if (!isSwiped()) setIsFull(!isFull);
  };
  return (
    <PressSurface onPress={fold}>
      <Text numberOfLines={isFull ? 10 : 3} style={lineStyles.description}>
        {text}
      </Text>
    </PressSurface>
  );
}

const { colors, sizes } = Theme;

const styles = StyleSheet.create({
  texts: { gap: sizes.smallPadding },
  accent: { color: colors.accent },
  obstacle: { color: colors.error },
  change: { flexDirection: 'row', gap: sizes.smallPadding },
  changeText: { flex: 1 },
});
