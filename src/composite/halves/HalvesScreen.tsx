/*
 * Draws the screen where two halves are picked in neighbouring columns and then joined into one
 * picture. The controller keeps the choice and writes it to the store, from which the labels and
 * the joined view get their halves. The bar is drawn first and reports its height; the columns
 * appear once their sizes can be computed from it. Flipping showCombinedInfo is the one switch
 * between apart and joined: render swaps what is shown, and screenDidUpdate then moves the focus
 * and starts the animations.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { createRef, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { cleanString } from '../../core/text';
import { ReloadCover } from '../../menu/ReloadCover';
import { useNativeDriver } from '../../platform/animation';
import { rememberFocus, setCovered } from '../../platform/focus';
import { NotSold } from '../../product/NotSold';
import { optionSliderLooks } from '../../product/options/optionSliderLooks';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { TopLeftCloseButton } from '../../ui/buttons/TopLeftCloseButton';
import { BaseControllerScreen } from '../../ui/screens/BaseControllerScreen';
import { FixedBottomButton } from '../../ui/screens/FixedBottomButton';
import { SliderSelect } from '../../ui/widgets/SliderSelect';
import { CombinedInfo } from './CombinedInfo';
import { type ColumnSizes, scales } from './columns';
import { buttonPrices } from './composition';
import {
  HalvesController,
  type HalvesProps,
  type HalvesScreenState,
  halvesActions,
  halvesInputs,
} from './HalvesController';
import { HalvesScrollView } from './HalvesScrollView';
import { SelectedHalvesView } from './SelectedHalvesView';
import { StatusBarGradient } from './StatusBarGradient';
import { type Side, sides } from './types';

/** How far the bar is pushed down while the halves lie together, in points, and how long that takes, in ms. */
const hiddenBar = { translateY: 500, duration: 300 } as const;

/** In points: the labels stand clear of the columns' scroll indicators below them. */
const LABEL_HEIGHT = 80;

/** The joined picture moves up by this part of the columns' height. */
const JOINED_SHIFT = 1 / 3.2;

class Halves extends BaseControllerScreen<HalvesProps, HalvesScreenState, HalvesController> {
  override state: HalvesScreenState = {
    showCombinedInfo: false,
    addToCartInProgress: false,
    bottomBarHeight: 0,
  };

  /**
   * The constant is declared further down the module, which works because this initializer runs
   * when the screen is created, after the module has been evaluated.
   */
  override rootBGColor = background;

  /**
   * These values start in the parted position and live on the instance, so a render in the middle
   * of an animation doesn't reset them. The first two move the columns, the third the bar.
   */
  private readonly combinedScaleValue = new Animated.Value(1);
  private readonly combinedTranslateY = new Animated.Value(0);
  private readonly combineButtonTranslateY = new Animated.Value(0);
  /** What the joined view lies over. */
  private readonly apart = createRef<View>();
  /**
   * Does nothing until the first joining replaces it with the way back to the focused element.
   */
  private giveFocusBack = () => {};

  constructor(props: HalvesProps) {
    super(props, HalvesController);
  }

  override screenDidAppear(): void {
    // Writes the controller's own choice to the store again, at the positions it remembers.
    this.getController().putBack();
    this.getAnalyticsService().onScreenOpened(this.props.product?.Name ?? 'Unknown');
  }

  /**
   * Acts on a flip of showCombinedInfo alone, so a new bar height or size doesn't restart the
   * animations. The focus is remembered before the layer is covered and given back after it is
   * uncovered, when it can take the focus again.
   */
  override screenDidUpdate(_props: Readonly<HalvesProps>, previous: Readonly<HalvesScreenState>): void {
    const { showCombinedInfo: isCombined } = this.state;
    if (isCombined === previous.showCombinedInfo) return;
    if (isCombined) this.giveFocusBack = rememberFocus();
    setCovered(this.apart.current, isCombined);
    if (!isCombined) this.giveFocusBack();
    this.animateCombinedScale(isCombined);
    this.animateCombinedTranslateY(isCombined);
  }

  /**
   * The lower friction makes joining bounce more than parting.
   */
  private animateCombinedScale(isOpen: boolean): void {
    Animated.spring(this.combinedScaleValue, {
      toValue: isOpen ? scales.joined : 1,
      friction: isOpen ? 4 : 6,
      useNativeDriver,
    }).start();
  }

  private animateCombinedTranslateY(isOpen: boolean): void {
    const { height = 0 } = this.getController().getColumnSizes() ?? {};
    // With columns 640 high and a tilt of 10 the shift is -640 / 3.2 + 10 = -190. The columns'
    // transform lists the scale before the translation, so the distance on the screen is this
    // shift times the scale.
    const shift = -height * JOINED_SHIFT + (this.getAppConfig().halvesRotateX ?? 0);
    Animated.parallel([
      Animated.timing(this.combineButtonTranslateY, {
        toValue: isOpen ? hiddenBar.translateY : 0,
        duration: hiddenBar.duration,
        useNativeDriver,
      }),
      Animated.spring(this.combinedTranslateY, { toValue: isOpen ? shift : 0, friction: 6, useNativeDriver }),
    ]).start();
  }

  /** Back first parts the halves, then leaves. */
  override androidBackPressHandler(): boolean {
    // False means that there was nothing to part, and close then leaves the screen. True means
    // that the press has been used up.
    if (!this.state.showCombinedInfo) return false;
    this.getController().toggleCombined();
    return true;
  }

  private readonly close = (): void => {
    if (!this.androidBackPressHandler()) this.goBack();
  };

  override renderScreen(): ReactNode {
    const controller = this.getController();
    // The product can leave the menu while the screen is open. Returning here spares the columns
    // and the bar from having to cope without one.
    if (!controller.getProduct()) return <NotSold onLeave={this.goBack} />;
    const { halves, window } = this.props;
    const { addToCartInProgress, showCombinedInfo } = this.state;
    const sizes = controller.getColumnSizes();
    // CombinedInfo and the close button are siblings of the covered layer, not children, so hiding
    // that layer from screen readers leaves them in reach. The button comes last and thus lies on
    // top in both states.
    return (
      <View style={styles.screen}>
        <View ref={this.apart} aria-hidden={showCombinedInfo} style={StyleSheet.absoluteFill}>
          {sizes && this.renderColumns(sizes)}
          {this.renderBar()}
        </View>
        <CombinedInfo
          isCombined={showCombinedInfo}
          loading={addToCartInProgress}
          screenHeight={window.height}
          leftSlot={halves.leftSlot}
          rightSlot={halves.rightSlot}
          priceOf={controller.priceOf}
          totalPrice={controller.getPrice()}
          onAddToCartPress={controller.addToCart}
          onSwipeDown={controller.toggleCombined}
        />
        <StatusBarGradient show={showCombinedInfo} inAnimationDelay={100} />
        <TopLeftCloseButton onPress={this.close} />
      </View>
    );
  }

  private renderColumns(columnSizes: ColumnSizes): ReactNode {
    const { halves } = this.props;
    const { showCombinedInfo } = this.state;
    const { height, itemHeight, width } = columnSizes;
    const fadeHeight = height / 7;
    // The label sits at a quarter of the height, or higher if the dish needs the room. At height
    // 640, a dish of 300 gives min(160, 170 - 80) = 90, and a dish of 100 gives min(160, 270 - 80)
    // = 160.
    const topPosition = Math.min(height / 4, (height - itemHeight) / 2 - LABEL_HEIGHT);
    const label = { topPosition, isCombined: showCombinedInfo, width };
    const controller = this.getController();
    const color = this.getAppConfig().backgroundColor || background;
    // The fades end in the same colour at zero opacity, because fading to transparent black could
    // show a dark band.
    const clear = getHexOpacity(color, 0);
    return (
      <Animated.View
        style={[
          styles.columns,
          { width, height },
          { transform: [{ scale: this.combinedScaleValue }, { translateY: this.combinedTranslateY }] },
        ]}
      >
        {this.renderColumn(sides.LEFT, columnSizes)}
        {this.renderColumn(sides.RIGHT, columnSizes)}
        <SelectedHalvesView
          {...label}
          side={sides.LEFT}
          slot={halves.leftSlot}
          price={controller.priceOf(halves.leftSlot)}
        />
        <SelectedHalvesView
          {...label}
          side={sides.RIGHT}
          slot={halves.rightSlot}
          price={controller.priceOf(halves.rightSlot)}
        />
        {!showCombinedInfo && (
          <>
            <LinearGradient colors={[color, clear]} style={[styles.topFade, { height: fadeHeight }]} />
            <LinearGradient colors={[clear, color]} style={[styles.bottomFade, { height: fadeHeight }]} />
          </>
        )}
      </Animated.View>
    );
  }

  private renderColumn(side: Side, columnSizes: ColumnSizes): ReactNode {
    const controller = this.getController();
    return (
      <HalvesScrollView
        ref={(column) => {
          // React passes null when the column goes away, which is why the controller calls its
          // columns with optional chaining.
          controller.columns[side] = column;
        }}
        side={side}
        label={cleanString(controller.getProduct()?.Slots?.[side]?.Name) ?? undefined}
        dishes={controller.getDishes(side)}
        sizes={columnSizes}
        isCombined={this.state.showCombinedInfo}
        onItemChange={controller.onHalveItemChange}
      />
    );
  }

  private renderBar(): ReactNode {
    const controller = this.getController();
    const options = controller.getSliderOptions();
    const looks = optionSliderLooks();
    // Sliding the bar away by a transform leaves its layout alone, so the columns keep their size
    // while the halves are joined.
    return (
      <FixedBottomButton
        {...buttonPrices(controller.getPrice())}
        label={Theme.dictionary.product.combine}
        disabled={controller.isCombineButtonDisabled()}
        withBottomMargin
        getSize={controller.setBottomBarHeight}
        onPress={controller.combine}
        style={{ transform: [{ translateY: this.combineButtonTranslateY }] }}
      >
        {options.length > 0 && (
          <SliderSelect
            {...looks}
            items={options}
            selected={controller.getProduct()?.ID}
            onChange={controller.changeOption}
            // What shows as chosen is what is ordered, also when the chosen size is sold out.
            onAutoChange={controller.changeOption}
            style={[styles.options, looks.style]}
          />
        )}
      </FixedBottomButton>
    );
  }

  override renderOverlay(): ReactNode {
    return <ReloadCover />;
  }
}

/**
 * halvesInputs returns a new object each time, but connect compares it field by field, so its
 * values must keep their identity to avoid needless renders.
 */
export const HalvesScreen = connect(halvesInputs, halvesActions)(Halves);

const { colors, lightTheme, sizes, uiColors } = Theme;

const background = lightTheme ? uiColors.card : colors.background;

/**
 * The hidden overflow cuts off the enlarged columns and the bar that has been pushed down.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  columns: { flexDirection: 'row', alignSelf: 'center' },
  topFade: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  bottomFade: { position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'none' },
  options: { marginBottom: sizes.padding },
});
