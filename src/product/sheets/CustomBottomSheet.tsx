/*
 * Draws the buying sheet of a dish with options, which rests in three places: closed, with the
 * options listed, and folded onto the chosen one. A single animated position, smaller the higher
 * the sheet is, moves the panel and is shared with the content, so both fold together. A press on
 * an option sets the state first and folds the sheet a moment later; the measured height of the
 * extras comes back into the state and sizes the panel. Options are read from the current menu, so
 * a choice can vanish while the sheet is open.
 */
import type { ReactNode } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { connect } from 'react-redux';
import { getProductActiveOptions } from '../../menu/options';
import { offeredProductSelector } from '../../menu/selectors';
import type { StoredOption, StoredProduct } from '../../menu/types';
import type { SheetInput } from '../../navigation/routeParams';
import { screenSize } from '../../platform/screenSize';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { later } from '../../ui/later';
import { BaseBottomSheet } from '../../ui/sheets/BaseBottomSheet';
import { CLOSED, OPEN, Sheet } from '../../ui/sheets/Sheet';
import type { SheetCallbacks } from '../opening';
import { QuantityRow } from '../QuantityRow';
import { BOTTOM_ROOM, getFoldingPoints, ROW_HEIGHT } from './folding';

const ProductOptionSelector = later(() => import('./ProductOptionSelector'), 'ProductOptionSelector');

export interface CustomBottomSheetProps extends SheetInput, SheetCallbacks {
  /**
   * The dish as it was at the opening. It still names the sheet when the menu has lost the dish.
   */
  product: StoredProduct;
}

interface OptionsSheetProps extends CustomBottomSheetProps {
  /** As the menu has it now; it may be read again while the sheet is open. */
  soldProduct?: StoredProduct;
}

interface OptionsSheetState {
  /**
   * Undefined until the guest chooses, and again when the chosen option goes.
   */
  optionId?: string;
  isFolded: boolean;
  /** Of the extras and the button under the folded list. */
  extrasHeight: number;
}

/** The place above `OPEN`. */
const FOLDED = 2;

/** In ms: the guest sees his press, then his choice, and then the list folds. */
const PRESS_TIME = 50;
/**
 * Runs from the moment the choice is set, so folding starts 50 + 130 = 180 ms after the press.
 */
const CHOICE_TIME = 80 + 50;

/** How far the sheet can be pulled up before an option is chosen, in points. */
const PLAY = 10;

/** Of what stands in place of the options when the menu has lost them, in points. */
const NOTICE_HEIGHT = 230;

/** The panel's largest share of the screen's height. */
const MAX_HEIGHT = 0.93;

class OptionsSheet extends BaseBottomSheet<OptionsSheetProps, OptionsSheetState> {
  override state: OptionsSheetState = { isFolded: false, extrasHeight: 0 };

  /**
   * Starts at the screen's longer side, say 844 on a screen of 390 by 844, so the value is the
   * same however the device is held.
   */
  private readonly position = new Animated.Value(Math.max(screenSize().height, screenSize().width));
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private isClosed = false;

  override didMount(): void {
    // The listener fires throughout a movement, so the state is set only when the side changes.
    // The turn is halfway: with folded at 100 and listed at 400, isFolded becomes true below 250,
    // before the sheet has come to rest.
    this.position.addListener(({ value }) => {
      const { folded, listed } = this.points();
      const isFolded = value < (folded + listed) / 2;
      if (isFolded !== this.state.isFolded) this.setState({ isFolded });
    });
  }

  override componentDidUpdate(): void {
    // The chosen option has gone from the menu: the guest chooses again.
    if (this.state.optionId === undefined || this.chosenOption()) return;
    // This causes another update, which ends at the check above since there is no id any more. A
    // sheet on its way out isn't pulled back open.
    this.setState({ optionId: undefined });
    if (!this.panel.current?.isLeaving()) this.panel.current?.snapTo(OPEN);
  }

  override willUnmount(): void {
    this.position.removeAllListeners();
    // A step that fired after the unmount would set state on a sheet that is gone. Timers that
    // have already run stay in the set, and clearing them does nothing.
    for (const timer of this.timers) clearTimeout(timer);
  }

  /**
   * Reads soldProduct and not the dish from the opening, so a dish that has left the menu offers
   * no options and the content shows a notice instead.
   */
  private options(): readonly StoredOption[] {
    return getProductActiveOptions(this.props.soldProduct) ?? [];
  }

  /**
   * Returns the very object from the current list, which the content relies on when it compares
   * options by identity.
   */
  private chosenOption(): StoredOption | undefined {
    return this.options().find(({ ID }) => ID === this.state.optionId);
  }

  /**
   * Worked out on each call, because the number of options may change with the menu.
   */
  private points() {
    return getFoldingPoints(this.options().length);
  }

  private after(time: number, step: () => void): void {
    this.timers.add(setTimeout(step, time));
  }

  private onOptionPress = ({ ID: optionId }: StoredOption): void => {
    // A press on the option already chosen toggles the sheet between its folded and listed places
    // and leaves the choice alone.
    if (optionId === this.chosenOption()?.ID) {
      this.panel.current?.snapTo(this.state.isFolded ? OPEN : FOLDED);
      return;
    }
    // The choice has to be rendered before the snap: until there is an option, topLimit stops the
    // sheet just above the listed place.
    this.after(PRESS_TIME, () => {
      this.setState({ optionId });
      this.after(CHOICE_TIME, () => {
        // Checked again after the wait, in which the menu may have dropped the option or the guest
        // may have begun to close the sheet.
        if (this.chosenOption() && !this.panel.current?.isLeaving()) this.panel.current?.snapTo(FOLDED);
      });
    });
  };

  private onSnap = (index: number): void => {
    // Reaching the other places needs no action, and the flag makes sure that the route is left
    // only once.
    if (index !== CLOSED || this.isClosed) return;
    this.isClosed = true;
    this.props.navigation.goBack();
    // Called for a closing of whatever cause, so a caller can't take it by itself for a failed
    // purchase.
    this.props.errorCallback?.();
  };

  private setExtrasHeight = (event: LayoutChangeEvent): void =>
    this.setState({ extrasHeight: event.nativeEvent.layout.height });

  override render(): ReactNode {
    const { product, soldProduct = product, successCallback, errorCallback } = this.props;
    const option = this.chosenOption();
    const { closed, folded, listed } = this.points();
    const tallest = MAX_HEIGHT * screenSize().height;
    // Leaves two rows of the tallest panel for the rest. With rows of 60 on a screen of 800 the
    // limit is 744 - 120 = 624: three options take 180, while twelve would need 720 and have to
    // scroll within 624. No options give 0, and the notice's height steps in below.
    const listHeight = Math.min(this.options().length * ROW_HEIGHT, tallest - 2 * ROW_HEIGHT);
    // At each place the panel shows what there is to see, and no more.
    const listedHeight = ROW_HEIGHT + (listHeight || NOTICE_HEIGHT) + BOTTOM_ROOM;
    // The header, the chosen option's row, and the extras with the button. Until these are first
    // measured their part is 0.
    const foldedHeight = 2 * ROW_HEIGHT + this.state.extrasHeight;
    // The panel has one height for all places and is shifted down by what it has too much. If the
    // list needs 400 and the folded view 500, it is 500 high, with an offset of 100 when listed, 0
    // when folded and 500 when closed.
    const height = Math.max(listedHeight, foldedHeight);
    return (
      <Sheet
        ref={this.panel}
        position={this.position}
        panelOffset={this.position.interpolate({
          inputRange: [folded, listed, closed],
          outputRange: [height - foldedHeight, height - listedHeight, height],
        })}
        snapPoints={[closed, listed, folded]}
        topLimit={option ? folded : listed - PLAY}
        onBackdropPress={this.safeClose}
        onSnap={this.onSnap}
        panelStyle={[styles.panel, { height }]}
        header={
          <View style={styles.header}>
            <View style={styles.handle} />
            <Text role="heading" numberOfLines={1} style={styles.title}>
              {product.Name}
            </Text>
            {option && <QuantityRow product={soldProduct} activeOption={option} />}
          </View>
        }
      >
        <ProductOptionSelector
          product={soldProduct}
          options={this.options()}
          option={option}
          isFolded={this.state.isFolded}
          position={this.position}
          points={{ closed, folded, listed }}
          listHeight={listHeight}
          onOptionPress={this.onOptionPress}
          onExtrasLayout={this.setExtrasHeight}
          onComplete={this.safeClose}
          successCallback={successCallback}
          errorCallback={errorCallback}
        />
      </Sheet>
    );
  }
}

/** A dish's options, which fold onto the one that the guest chooses and make room for the extras. */
export const CustomBottomSheet = connect((state: RootState, { product }: CustomBottomSheetProps) => ({
  soldProduct: offeredProductSelector(state, product.ID),
}))(OptionsSheet);

const { fonts, sizes, uiColors } = Theme;

/**
 * The header is exactly one row high, as the sums in render assume. The handle is centred by
 * pulling it back about half its width.
 */
const styles = StyleSheet.create({
  panel: {
    backgroundColor: uiColors.card,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: sizes.padding,
    height: ROW_HEIGHT,
    paddingHorizontal: sizes.padding,
  },
  handle: {
    position: 'absolute',
    top: 6,
    left: '50%',
    marginLeft: -12,
    width: 25,
    height: 4,
    borderRadius: 4,
    backgroundColor: uiColors.divider,
  },
  title: { ...fonts.title, fontWeight: '700', flexShrink: 1 },
});
