import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { connect } from 'react-redux';
import { repeatOrder } from '../../cart/thunks';
import { getOrderTypeString } from '../../checkout/orderLabels';
import { byId } from '../../menu/byId';
import { productsSelector } from '../../menu/selectors';
import type { ScreenProps } from '../../navigation/routeParams';
import { alert } from '../../platform/alert';
import { isIOS } from '../../platform/device';
import { vibrate } from '../../platform/haptics';
import { RefreshControl } from '../../platform/refreshControl';
import { bonusSystemSelector, isBonusSystemEnabledSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { EmptyList } from '../../ui/lists/EmptyList';
import type { ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { BottomButtonScreen } from '../../ui/screens/BottomButtonScreen';
import { CardView } from '../../ui/widgets/CardView';
import { Loader } from '../../ui/widgets/Loader';
import { InfoColumn } from './InfoColumn';
import { OrderLine } from './OrderLine';
import { orderFigures } from './orderFigures';
import { shortVibration } from './shortVibration';
import { getOrderDetail, removeOrderDetail } from './thunks';
import type { OrderHistoryDetail } from './types';

type OwnProps = Pick<ScreenProps<'OrderHistoryDetail'>, 'route'>;

const inputs = (state: RootState, { route }: OwnProps) => {
  const { detailOrder, getOrderDetailError, getOrderDetailInProgress } = state.cabinet;
  const menu = productsSelector(state);
  return {
    bonusSystem: bonusSystemSelector(state),
    isBonusSystemEnabled: isBonusSystemEnabledSelector(state) ?? false,
    getOrderDetailError,
    getOrderDetailInProgress,
    // Whoever goes from one order to another may get the first one's answer last.
    order: detailOrder?.ID === route.params.orderId ? detailOrder : undefined,
    canReorder: detailOrder?.Items.every(({ ProductID }) => byId(menu, ProductID)) ?? false,
  };
};

interface Props extends ApplicationScreenProps, ReturnType<typeof inputs> {
  route: OwnProps['route'];
  getOrderDetail: (orderId: string) => void;
  removeOrderDetail: () => void;
  repeatOrder: (...repetition: Parameters<typeof repeatOrder>) => Promise<void>;
}

interface State {
  /** The guest has pulled the order down to read it anew. */
  refreshing: boolean;
  isRepeating: boolean;
}

class OrderHistoryDetails extends BottomButtonScreen<Props, State> {
  override state: State = { refreshing: false, isRepeating: false };

  override screenDidMount(): void {
    this.updateOrderDetail();
  }

  override screenDidUpdate({ getOrderDetailInProgress }: Readonly<Props>): void {
    if (getOrderDetailInProgress && !this.props.getOrderDetailInProgress)
      this.setState({ refreshing: false });
  }

  override screenWillUnmount(): void {
    this.props.removeOrderDetail();
  }

  private updateOrderDetail(): void {
    this.props.getOrderDetail(this.props.route.params.orderId);
  }

  private readonly onRefresh = (): void => {
    this.setState({ refreshing: true });
    this.updateOrderDetail();
  };

  override async onButtonPress(): Promise<void> {
    const { order, repeatOrder: repeat } = this.props;
    if (!order || this.state.isRepeating) return;
    this.setState({ isRepeating: true });
    await repeat(order.ID, this.onOrderRepeat, this.onOrderRepeatError);
    this.setState({ isRepeating: false });
  }

  private readonly onOrderRepeat = (): void => {
    const { basic, cart, order } = Theme.dictionary;
    alert(order.repeated, cart.productsAdded, [{ text: basic.proceed, style: 'cancel' }]);
    shortVibration();
  };

  private readonly onOrderRepeatError = (): void => {
    const { basic, cart } = Theme.dictionary;
    alert(basic.error, cart.addingError, [{ text: basic.proceed, style: 'cancel' }]);
    if (isIOS) vibrate();
  };

  override renderContent(): ReactNode {
    const { getOrderDetailError, getOrderDetailInProgress, order } = this.props;
    const { refreshing } = this.state;
    const { basic, cabinet } = Theme.dictionary;
    if (getOrderDetailInProgress && !refreshing) return <Loader />;
    if (getOrderDetailError) return <EmptyList text={cabinet.orderHistoryLoadingError} />;
    if (!order) return <EmptyList text={basic.unknownError} />;
    return (
      <ScrollView
        // Some browsers scroll only what has the focus.
        tabIndex={0}
        refreshControl={
          <RefreshControl refreshing={refreshing} onRefresh={this.onRefresh} color={Theme.colors.primary} />
        }
        contentContainerStyle={styles.content}
      >
        {this.renderStatus(order)}
        {order.Items.map((line, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same dish may stand in several lines, which never move
          <OrderLine key={index} line={line} />
        ))}
        {this.renderOrderInfo(order)}
      </ScrollView>
    );
  }

  private renderStatus(order: OrderHistoryDetail): ReactNode {
    return (
      <CardView contentStyle={styles.card}>
        {orderFigures(order, this.props.route.params.deliveryCost, this.props).map(
          ({ title, value, isTotal }) => (
            <InfoColumn
              key={title}
              title={title}
              value={value}
              titleStyle={isTotal && styles.bold}
              valueStyle={isTotal && styles.bold}
            />
          ),
        )}
      </CardView>
    );
  }

  private renderOrderInfo({ ClientName, ClientPhone, Comment, OrderType }: OrderHistoryDetail): ReactNode {
    const { input, order } = Theme.dictionary;
    return (
      <CardView contentStyle={styles.card}>
        <InfoColumn title={order.customer} value={ClientName} />
        <InfoColumn title={input.phone} value={ClientPhone} />
        <InfoColumn title={order.type} value={getOrderTypeString(OrderType)} />
        <InfoColumn noDash title={order.commentLabel} value={Comment} />
      </CardView>
    );
  }

  override renderButton(): ReactNode {
    const { canReorder, order } = this.props;
    if (!order) return null;
    return this.getButton({
      label: Theme.dictionary.order.repeatButton,
      disabled: !canReorder,
      loading: this.state.isRepeating,
    });
  }
}

/** A past order with everything on it, to be ordered once more. */
export const OrderHistoryDetailScreen = connect(inputs, {
  getOrderDetail,
  removeOrderDetail,
  repeatOrder,
})(OrderHistoryDetails);

const { sizes } = Theme;

const styles = StyleSheet.create({
  content: { padding: sizes.padding, gap: sizes.padding },
  card: { padding: sizes.padding, gap: sizes.halfPadding },
  bold: { fontWeight: '700' },
});
