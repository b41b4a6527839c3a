import { useRef, useState } from 'react';
import {
  FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '../../theme/Theme';
import { Loader } from '../widgets/Loader';
import { ToTopButton, type ToTopButtonHandle } from './ToTopButton';

const DEFAULT_PAGE = 8;

interface LazyFlatListProps<Item> {
  /** The whole list. */
  data: readonly Item[];
  /** How many items are added at a time; 0 shows them all at once. */
  pageItemsCount?: number;
  keyExtractor: (item: Item, index: number) => string;
  renderItem: FlatListProps<Item>['renderItem'];
  numColumns?: number;
  headerComponent?: FlatListProps<Item>['ListHeaderComponent'];
  refreshControl?: FlatListProps<Item>['refreshControl'];
  showsVerticalScrollIndicator?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  rootStyle?: StyleProp<ViewStyle>;
  /** Offers a way back to the top. */
  button?: boolean;
  onScrollBeginDrag?: () => void;
  onScrollEndDrag?: () => void;
  onMomentumScrollBegin?: () => void;
  onMomentumScrollEnd?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
}

/** Draws a long list in pages: one more each time that the guest comes near the end. */
export function LazyFlatList<Item>({
  data,
  pageItemsCount,
  keyExtractor,
  renderItem,
  numColumns,
  headerComponent,
  refreshControl,
  showsVerticalScrollIndicator,
  style,
  containerStyle,
  rootStyle,
  button,
  onScrollBeginDrag,
  onScrollEndDrag,
  onMomentumScrollBegin,
  onMomentumScrollEnd,
}: LazyFlatListProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const pageSize = pageItemsCount || DEFAULT_PAGE;
  const [shownCount, setShownCount] = useState(pageItemsCount === 0 ? Number.POSITIVE_INFINITY : pageSize);
  const hasMore = shownCount < data.length;
  const topButton = useRef<ToTopButtonHandle>(null);

  return (
    <View style={[styles.root, rootStyle]}>
      <FlatList
        ref={list}
        style={[styles.list, style]}
        contentContainerStyle={containerStyle}
        indicatorStyle={Theme.lightTheme ? 'black' : 'white'}
        showsVerticalScrollIndicator={showsVerticalScrollIndicator}
        refreshControl={refreshControl}
        ListHeaderComponent={headerComponent}
        ListFooterComponent={hasMore ? <Loader style={styles.footer} /> : null}
        data={data.slice(0, shownCount)}
        keyExtractor={keyExtractor}
        renderItem={renderItem}
        numColumns={numColumns}
        onEndReachedThreshold={0.5}
        onEndReached={() => {
          if (hasMore) setShownCount(shownCount + pageSize);
        }}
        onScrollBeginDrag={() => onScrollBeginDrag?.()}
        onScrollEndDrag={() => onScrollEndDrag?.()}
        onMomentumScrollBegin={() => onMomentumScrollBegin?.()}
        onMomentumScrollEnd={onMomentumScrollEnd}
        onScroll={
          button ? ({ nativeEvent }) => topButton.current?.follow(nativeEvent.contentOffset.y) : undefined
        }
        scrollEventThrottle={16}
      />
      {button && (
        <ToTopButton
          ref={topButton}
          onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  list: { flex: 1 },
  footer: { marginBottom: 40 },
});
