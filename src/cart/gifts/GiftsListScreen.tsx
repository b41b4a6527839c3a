import { createRef, type ReactNode } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { connect } from 'react-redux';
import type { ScreenProps } from '../../navigation/routeParams';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { ApplicationScreen, type ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { FixedBottomButton } from '../../ui/screens/FixedBottomButton';
import { GiftsItem } from './GiftsItem';
import { giftsProductsArraySelector } from './selectors';
import type { RangedGift } from './types';

/** In ms: the guest sees the screen come to rest first. */
const SCROLL_DELAY = 500;

const inputs = (state: RootState) => ({ giftsProducts: giftsProductsArraySelector(state) });

interface GiftsListProps extends ApplicationScreenProps, ReturnType<typeof inputs> {
  route: ScreenProps<'GiftsList'>['route'];
}

class GiftsList extends ApplicationScreen<GiftsListProps> {
  override rootBGColor = Theme.uiColors.card;

  private readonly list = createRef<FlatList<RangedGift>>();
  private scrolling?: ReturnType<typeof setTimeout>;

  override screenDidMount(): void {
    this.scrolling = setTimeout(() => this.scrollToRange(), SCROLL_DELAY);
  }

  override screenWillUnmount(): void {
    clearTimeout(this.scrolling);
  }

  /** Shows the gifts of the sum that the guest has pressed. */
  private scrollToRange(): void {
    const sum = Number(this.getScreenOptions().range);
    const index = this.props.giftsProducts.findIndex(
      ({ AvailableFromCartSum }) => AvailableFromCartSum === sum,
    );
    if (index > 0) this.list.current?.scrollToIndex({ index, viewOffset: sizes.padding });
  }

  override renderScreen(): ReactNode {
    const { giftsProducts } = this.props;
    return (
      <FlatList
        ref={this.list}
        data={giftsProducts}
        keyExtractor={({ AvailableFromCartSum, GiftProductID }) => `${AvailableFromCartSum} ${GiftProductID}`}
        renderItem={({ item, index }) => <GiftsItem item={item} index={index} />}
        // The cards differ in height, and only those that have been drawn can be scrolled to.
        initialNumToRender={giftsProducts.length}
        onScrollToIndexFailed={({ averageItemLength, index }) =>
          this.list.current?.scrollToOffset({ offset: averageItemLength * index })
        }
        showsVerticalScrollIndicator={false}
        overScrollMode="never"
        bounces={false}
        contentContainerStyle={styles.list}
      />
    );
  }

  override renderScreenFooter(): ReactNode {
    return <FixedBottomButton withBottomMargin label={Theme.dictionary.basic.close} onPress={this.goBack} />;
  }
}

/** All gifts that come with an order's sum, from the lowest one on. */
export const GiftsListScreen = connect(inputs)(GiftsList);

const { sizes } = Theme;

const styles = StyleSheet.create({
  list: { paddingTop: sizes.padding, paddingBottom: 6 * sizes.padding },
});
