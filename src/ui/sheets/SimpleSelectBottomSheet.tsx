import type { ElementType, ReactNode } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { triggerLight } from '../../platform/haptics';
import { screenSize } from '../../platform/screenSize';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../buttons/PressSurface';
import { TextButton } from '../buttons/TextButton';
import { Icon } from '../widgets/Icon';
import { BaseBottomSheet, type BaseBottomSheetProps } from './BaseBottomSheet';
import { SELECT_ITEM_HEIGHT, SelectItem, type SelectRow } from './SelectItem';
import { CLOSED, Sheet } from './Sheet';

/** What a custom view gets besides the sheet's own inputs. */
export interface SheetContentProps {
  /** Belongs on the view's root: the sheet scrolls by its height. */
  onLayout: (event: LayoutChangeEvent) => void;
  /** Closes the sheet. */
  onComplete: () => void;
}

export interface SimpleSelectBottomSheetProps extends BaseBottomSheetProps {
  title?: string;
  description?: string;
  items?: readonly SelectRow[];
  /** Drawn in place of the rows. It gets all inputs of the sheet, those of its opener included. */
  CustomView?: ElementType;
  /** Lets the sheet scroll a custom view that is too tall. */
  useDefaultScroll?: boolean;
  /** Leaves more room below the rows. */
  optionsOnly?: boolean;
  /** Text of a button in the header that closes the sheet, in place of the cross. */
  closeButton?: string;
  onSelect?: (value: SelectRow['value']) => void;
  doOnClose?: () => void;
  /** Called at every close, after a choice too. */
  errorCallback?: () => void;
}

interface SimpleSelectBottomSheetState {
  headerHeight?: number;
  contentHeight?: number;
}

const { fonts, sizes, uiColors } = Theme;

/** The panel's largest share of the screen's height. */
const MAX_HEIGHT = 0.93;
const EMPTY_HEIGHT = 400;
/** How much lower than the panel its list is. */
const LIST_INSET = 112;
/** How far below the screen's edge the closed panel stands. */
const CLOSED_DISTANCE = 200;

const HANDLE_HEIGHT = 4;

/** The application's list sheet: rows to choose from, or a view in their place. */
export class SimpleSelectBottomSheet extends BaseBottomSheet<
  SimpleSelectBottomSheetProps,
  SimpleSelectBottomSheetState
> {
  override state: SimpleSelectBottomSheetState = {};

  private closed = false;

  private heightCap(): number {
    return MAX_HEIGHT * screenSize().height;
  }

  getRootHeight(): number {
    const { CustomView, items, optionsOnly, title } = this.props;
    if (CustomView) return this.heightCap();
    if (!items) return EMPTY_HEIGHT;
    const allowance = 3 * sizes.padding * (optionsOnly ? 3 : 2);
    const height = items.length * SELECT_ITEM_HEIGHT + allowance + (title ? SELECT_ITEM_HEIGHT : 0);
    return Math.min(height, this.heightCap());
  }

  getSnapPoints(): [closed: number, open: number] {
    return [this.getRootHeight() + CLOSED_DISTANCE, 0];
  }

  onItemPress = (value: SelectRow['value']): void => {
    triggerLight();
    this.props.onSelect?.(value);
    this.safeClose();
  };

  private onSnap = (index: number): void => {
    if (index !== CLOSED || this.closed) return;
    this.closed = true;
    const { doOnClose, errorCallback, navigation } = this.props;
    if (typeof doOnClose === 'function') doOnClose();
    errorCallback?.();
    navigation?.goBack();
  };

  private setContentHeight = (event: LayoutChangeEvent): void =>
    this.setState({ contentHeight: event.nativeEvent.layout.height });

  private isScrollable(): boolean {
    const { CustomView, useDefaultScroll } = this.props;
    if (!CustomView) return this.getRootHeight() === this.heightCap();
    const { headerHeight, contentHeight } = this.state;
    return (
      !!useDefaultScroll &&
      !!headerHeight &&
      !!contentHeight &&
      headerHeight + contentHeight > this.heightCap()
    );
  }

  private listStyle(): ViewStyle {
    const { CustomView, items = [] } = this.props;
    if (CustomView) return { maxHeight: this.heightCap() };
    // Without a title the list has more room than it would be given.
    const rows = items.length * SELECT_ITEM_HEIGHT + sizes.padding;
    const height = this.getRootHeight() - LIST_INSET;
    return { height: this.isScrollable() ? height : Math.max(height, rows) };
  }

  private renderHeader(): ReactNode {
    const { closeButton, description, fixed, title } = this.props;
    const closing = [styles.closing, title ? styles.closingBesideTitle : null];
    return (
      <View onLayout={(event) => this.setState({ headerHeight: event.nativeEvent.layout.height })}>
        <View style={styles.handle} />
        {title && <SelectItem isTitle item={{ label: title }} />}
        {description && <Text style={styles.description}>{description}</Text>}
        {closeButton && <TextButton label={closeButton} onPress={this.safeClose} style={closing} />}
        {!closeButton && !fixed && (
          <PressSurface
            onPress={this.safeClose}
            accessibilityLabel={Theme.dictionary.basic.close}
            style={closing}
          >
            <Icon name="ios-close" size={20} color={fonts.caption.color} />
          </PressSurface>
        )}
      </View>
    );
  }

  override render(): ReactNode {
    const { CustomView, fixed, items } = this.props;
    const scrollable = this.isScrollable();
    return (
      <Sheet
        ref={this.panel}
        snapPoints={this.getSnapPoints()}
        draggable={!fixed}
        onBackdropPress={fixed ? undefined : this.safeClose}
        onSnap={this.onSnap}
        header={this.renderHeader()}
        panelStyle={[styles.panel, { maxHeight: this.getRootHeight() }]}
      >
        <ScrollView scrollEnabled={scrollable} style={[styles.list, this.listStyle()]}>
          <View style={CustomView ? styles.customContent : styles.rows}>
            {CustomView ? (
              <CustomView {...this.props} onLayout={this.setContentHeight} onComplete={this.safeClose} />
            ) : (
              items?.map((item, index) => (
                <SelectItem
                  key={item.value}
                  item={item}
                  index={index}
                  disabled={item.disabled}
                  onPress={() => this.onItemPress(item.value)}
                />
              ))
            )}
          </View>
        </ScrollView>
      </Sheet>
    );
  }
}

const styles = StyleSheet.create({
  panel: {
    paddingVertical: sizes.padding / 2,
    backgroundColor: uiColors.card,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  handle: {
    alignSelf: 'center',
    width: 25,
    height: HANDLE_HEIGHT,
    borderRadius: 4,
    backgroundColor: uiColors.divider,
  },
  description: { ...fonts.description, paddingHorizontal: sizes.padding },
  // In the middle of the title, when there is one.
  closing: {
    position: 'absolute',
    top: HANDLE_HEIGHT,
    right: sizes.padding,
    minHeight: 30,
    justifyContent: 'center',
  },
  closingBesideTitle: { height: SELECT_ITEM_HEIGHT },
  list: { marginTop: 10, paddingBottom: sizes.padding, backgroundColor: uiColors.card },
  rows: { paddingBottom: 3 * sizes.padding },
  customContent: { paddingBottom: sizes.padding },
});
