import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { money } from '../../core/money';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import { Checkbox } from '../../ui/widgets/Checkbox';

interface PaidServiceProps {
  name: string;
  description?: string;
  /** Nothing is offered for nothing. */
  price: number;
  isActive: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Something that the guest may have for a price beside his food. */
export function PaidService({ name, description, price, isActive, onPress, style }: PaidServiceProps) {
  if (price <= 0) return null;
  return (
    <CardView rootStyle={style} contentStyle={styles.card}>
      <Checkbox label={`${name} ${money(price)}`} checked={isActive} onChange={onPress} />
      {description && <Text style={styles.description}>{description}</Text>}
    </CardView>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  card: { padding: sizes.padding },
  description: { ...fonts.caption, marginTop: sizes.halfPadding },
});
