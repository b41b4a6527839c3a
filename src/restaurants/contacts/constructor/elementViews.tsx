/*
 * Draws the single elements of a configured page, one component for each known type. They get
 * values that are already read and typed, so they only choose what to leave out and how to arrange
 * the rest. Rows and columns share `Dot`, and all take their looks from the common style sheet.
 */
import { Text, View } from 'react-native';
import { Theme } from '../../../theme/Theme';
import { Icon } from '../../../ui/widgets/Icon';
import { deliveryContactsStyle as styles } from './deliveryContactsStyle';
import type { DeliveryContactsElement } from './elements';

/**
 * Lets a view name just the fields it reads, so it can't come to depend on others unnoticed.
 */
type Fields<Name extends keyof DeliveryContactsElement> = Pick<DeliveryContactsElement, Name>;

export const DeliveryContactsSection = ({ value, isFirst }: Fields<'value'> & { isFirst: boolean }) => (
  <Text role="heading" style={[styles.section, isFirst && styles.firstSection]}>
    {value}
  </Text>
);

/**
 * `style` works as a key of the sheet, which holds because the reader turns unknown names into
 * `default`.
 */
export const DeliveryContactsText = ({ value, style }: Fields<'value' | 'style'>) => (
  <Text style={styles[style]}>{value}</Text>
);

const Dot = ({ color }: { color: string }) => <View style={[styles.dot, { backgroundColor: color }]} />;

/**
 * Label and dot stand at the start and the value at the far end; both sides may shrink, so long
 * texts wrap.
 */
export const DeliveryContactsRow = ({
  element: { label, value, circleColor },
}: {
  element: DeliveryContactsElement;
}) => (
  <View style={styles.row}>
    <View style={styles.rowStart}>
      {circleColor && <Dot color={circleColor} />}
      <Text style={styles.label}>{label}</Text>
    </View>
    <Text style={styles.rowValue}>{value}</Text>
  </View>
);

/**
 * A dot takes precedence over an icon, so an element that has both shows only the dot. The colour
 * comes after the spread and so can't be overridden by the icon's own fields.
 */
export function DeliveryContactsColumn({ element }: { element: DeliveryContactsElement }) {
  const { label, value, circleColor, icon } = element;
  return (
    <View style={styles.columnRow}>
      {circleColor && <Dot color={circleColor} />}
      {!circleColor && icon && <Icon {...icon} color={Theme.fonts.title.color} style={styles.icon} />}
      <View style={styles.column}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.columnValue}>{value}</Text>
      </View>
    </View>
  );
}

export function DeliveryContactsSpace({ value }: Fields<'value'>) {
  // The height arrives as text: `12` gives a gap of 12. Text that is no number becomes `NaN`,
  // which fails the comparison just as zero and negative heights do, and nothing is drawn.
  const height = Number(value);
  return height > 0 ? <View style={{ height }} /> : null;
}
