import { StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';
import { InfoRow } from '../../ui/widgets/InfoRow';
import { isFailOrderStatus, isSuccessOrderStatus } from '../orderInfo/orderStatus';

interface OrderStatusRowProps {
  status?: number;
  /** The restaurant's own words. */
  title?: string;
  loading?: boolean;
}

/** How far the order is, where the restaurant says it. An end, good or bad, stands out. */
export const OrderStatusRow = ({ status, title = '', loading }: OrderStatusRowProps) =>
  title || loading ? (
    <InfoRow
      title={Theme.dictionary.order.status}
      loading={loading}
      value={title}
      valueStyle={[isSuccessOrderStatus(status) && styles.done, isFailOrderStatus(status) && styles.failed]}
    />
  ) : null;

const { colors } = Theme;

const styles = StyleSheet.create({
  done: { fontWeight: '700', color: colors.success },
  failed: { fontWeight: '700', color: colors.error },
});
