import type { ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { RouteNames } from '../../navigation/routeNames';
import { RefreshControl } from '../../platform/refreshControl';
import { bonusSystemSelector, isBonusSystemEnabledSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Divider } from '../../ui/forms/Divider';
import { EmptyList } from '../../ui/lists/EmptyList';
import { ApplicationScreen, type ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { Loader } from '../../ui/widgets/Loader';
import { OrderInfo } from './OrderInfo';
import { getOrderHistory, loadMoreOrderHistory, updateOrderHistory } from './thunks';
import type { OrderHistoryItem } from './types';

/** How many orders are asked for at a time. */
const PAGE = 6;

const inputs = (state: RootState) => ({
  bonusSystem: bonusSystemSelector(state),
  isBonusSystemEnabled: isBonusSystemEnabledSelector(state) ?? false,
  history: state.cabinet.history,
  hasMoreHistory: state.cabinet.hasMoreHistory,
  historyFetchError: state.cabinet.historyFetchError,
  historyLoaded: state.cabinet.historyLoaded,
  historyLoading: state.cabinet.historyLoading,
  historyLoadMore: state.cabinet.historyLoadMore,
  historyUpdating: state.cabinet.historyUpdating,
});

interface Props extends ApplicationScreenProps, ReturnType<typeof inputs> {
  getOrderHistory: (take?: number) => void;
  loadMoreOrderHistory: (take: number, skip: number) => void;
  updateOrderHistory: (take: number) => void;
}

class OrderHistory extends ApplicationScreen<Props> {
  override rootBGColor = Theme.uiColors.card;

  /** The list tells it once for each length, and not again after a refresh that brought nothing new. */
  private isAtEnd = false;

  override screenDidMount(): void {
    this.props.getOrderHistory(PAGE);
  }

  override screenDidUpdate({ history, historyUpdating }: Readonly<Props>): void {
    if (this.props.history?.length !== history?.length) this.isAtEnd = false;
    else if (historyUpdating && !this.props.historyUpdating && this.isAtEnd) this.loadMore();
  }

  private loadMore(): void {
    const { hasMoreHistory, history, historyLoading, historyLoadMore, historyUpdating } = this.props;
    if (!hasMoreHistory || historyLoading || historyLoadMore || historyUpdating) return;
    this.props.loadMoreOrderHistory(PAGE, history?.length ?? 0);
  }

  private readonly onEndReached = (): void => {
    this.isAtEnd = true;
    this.loadMore();
  };

  private readonly onRefresh = (): void => this.props.updateOrderHistory(this.props.history?.length || PAGE);

  private openOrder({ DeliveryCost, ID, Number: number }: OrderHistoryItem): void {
    this._navigationService.navigate(RouteNames.ORDER_HISTORY_DETAIL_SCREEN, {
      headerTitle: `${Theme.dictionary.cabinet.order} #${number}`,
      orderId: ID,
      deliveryCost: DeliveryCost,
    });
  }

  override renderScreen(): ReactNode {
    const { historyFetchError, historyLoaded, historyLoading } = this.props;
    const { ordersHistoryFetchError: message, ordersHistoryRefresh } = Theme.dictionary.cabinet;
    if (historyFetchError) {
      return this.showError({
        message,
        buttonText: ordersHistoryRefresh.toUpperCase(),
        onButtonPress: () => this.props.getOrderHistory(),
      });
    }
    if (historyLoading) return <Loader />;
    return historyLoaded && this.renderList();
  }

  private renderList(): ReactNode {
    const { bonusSystem, history, historyLoadMore, historyUpdating, isBonusSystemEnabled } = this.props;
    return (
      <FlatList
        data={history}
        keyExtractor={({ ID }) => ID}
        renderItem={({ item }) => (
          <PressSurface hitSlop={0} onPress={() => this.openOrder(item)} style={styles.order}>
            <OrderInfo item={item} bonusSystem={bonusSystem} isBonusSystemEnabled={isBonusSystemEnabled} />
          </PressSurface>
        )}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={<EmptyList text={Theme.dictionary.cabinet.ordersHistoryEmpty} />}
        // Of one height: the list would take a loader that comes and goes for a new end.
        ListFooterComponent={<View style={styles.footer}>{historyLoadMore && <Loader />}</View>}
        onEndReachedThreshold={0.5}
        onEndReached={this.onEndReached}
        refreshControl={
          <RefreshControl
            refreshing={historyUpdating}
            onRefresh={this.onRefresh}
            color={Theme.colors.primary}
          />
        }
        style={styles.ground}
        contentContainerStyle={styles.list}
      />
    );
  }
}

/** The guest's past orders, page by page. */
export const OrderHistoryScreen = connect(inputs, {
  getOrderHistory,
  loadMoreOrderHistory,
  updateOrderHistory,
})(OrderHistory);

const styles = StyleSheet.create({
  // A restaurant's own ground may swallow the texts.
  ground: { backgroundColor: Theme.uiColors.card },
  list: { flexGrow: 1 },
  order: { padding: Theme.sizes.padding },
  footer: { height: 60 },
});
