import { useIsFocused } from '@react-navigation/native';
import type { ReactElement, ReactNode } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { connect } from 'react-redux';
import type { ScreenProps } from '../../navigation/routeParams';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { EmptyList } from '../../ui/lists/EmptyList';
import { ErrorScreen } from '../../ui/widgets/ErrorScreen';
import { Loader } from '../../ui/widgets/Loader';
import { BaseReviewScreen, type ReviewScreenProps, reviewActions, reviewInputs } from './BaseReviewScreen';
import { ReviewView } from './ReviewView';
import { DEFAULT_REVIEWS_COUNT, getReviews, loadMoreReviews } from './thunks';
import type { Review } from './types';

const none: readonly Review[] = [];

const inputs = (state: RootState) => {
  const { loading, reviews, reviewsFailed, reviewsLoadMore, reviewsRestaurantId } = state.reviews;
  const shared = reviewInputs(state);
  // Those of the restaurant that the guest has left aren't shown here.
  const shown = reviewsRestaurantId === shared.restaurantId ? reviews : none;
  return { ...shared, loading, reviews: shown, reviewsFailed, reviewsLoadMore };
};

const actions = { ...reviewActions, getReviews, loadMoreReviews };

interface Props extends ReviewScreenProps, ReturnType<typeof inputs> {
  getReviews: () => void;
  loadMoreReviews: (count: number, skip: number) => void;
}

class ReviewsList extends BaseReviewScreen<Props> {
  /** Falls when the list grows. A page that brings nothing is the last one that is asked for. */
  private loadingMore = false;

  override screenDidMount(): void {
    this.props.getReviews();
  }

  override screenDidUpdate(previous: Readonly<Props>): void {
    super.screenDidUpdate(previous);
    const { reviews, restaurantId } = this.props;
    if (reviews.length > previous.reviews.length) this.loadingMore = false;
    // The restaurant can be changed from other tabs, too.
    if (restaurantId !== previous.restaurantId) this.props.getReviews();
  }

  private readonly loadMore = () => {
    const { loadMoreReviews: load, reviews } = this.props;
    if (this.loadingMore || reviews.length === 0) return;
    this.loadingMore = true;
    load(DEFAULT_REVIEWS_COUNT, reviews.length);
  };

  private renderEmpty(): ReactElement {
    const { basic, review, warnings } = Theme.dictionary;
    if (!this.props.reviewsFailed)
      return <EmptyList text={this.getAppConfig().emptyReviewText || review.empty} />;
    return (
      <ErrorScreen
        message={warnings.networkRequestError}
        buttonText={basic.onceMore}
        onButtonPress={() => this.props.getReviews()}
      />
    );
  }

  override renderReviews(): ReactNode {
    const { citiesInfo, loading, reviews, reviewsLoadMore } = this.props;
    if (loading) return <Loader />;
    const showCity = Object.keys(citiesInfo ?? {}).length > 1;
    return (
      <FlatList
        // Some browsers scroll only what has the focus.
        tabIndex={0}
        data={reviews}
        keyExtractor={({ ID }) => ID}
        renderItem={({ item }) => <ReviewView review={item} showCity={showCity} />}
        ListEmptyComponent={this.renderEmpty()}
        ListFooterComponent={reviewsLoadMore ? <Loader style={styles.more} /> : null}
        onEndReached={this.loadMore}
        contentContainerStyle={styles.list}
      />
    );
  }

  override renderButton(): ReactNode {
    return this.renderBottomButton(Theme.dictionary.review.add);
  }
}

const ConnectedReviews = connect(inputs, actions)(ReviewsList);

/** What guests say about the restaurant. */
export const ReviewScreen = (screen: ScreenProps<'Reviews'>) => (
  <ConnectedReviews {...screen} isFocused={useIsFocused()} />
);

const { sizes } = Theme;

const styles = StyleSheet.create({
  list: { flexGrow: 1, gap: sizes.padding, padding: sizes.padding },
  more: { flex: 0, padding: sizes.padding },
});
