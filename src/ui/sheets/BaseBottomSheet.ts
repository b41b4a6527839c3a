import { Component, createRef } from 'react';
import { Dimensions, type EmitterSubscription } from 'react-native';
import { onBackPress } from '../../platform/backButton';
import { AT_ONCE } from '../../platform/Pressable';
import { CLOSED, type SheetHandle } from './Sheet';

export interface BaseBottomSheetProps {
  /** The guest can't leave the sheet without a choice. */
  fixed?: boolean;
  /** The back button doesn't close the sheet. */
  unclosable?: boolean;
  /** Of the overlay that shows the sheet; going back removes both. */
  navigation?: { goBack: () => void };
}

/** Base of the sheets that are shown by the overlay route. They draw a `Sheet`, which opens when it comes. */
export class BaseBottomSheet<
  Props extends BaseBottomSheetProps = BaseBottomSheetProps,
  State = unknown,
> extends Component<Props, State> {
  protected readonly panel = createRef<SheetHandle>();
  private readonly safeCloseTime = performance.now() + AT_ONCE;
  private endBackPress?: () => void;
  private sizeListener?: EmitterSubscription;

  protected didMount?(): void;
  protected willUnmount?(): void;

  override componentDidMount(): void {
    this.endBackPress = onBackPress(() => this.androidBackPressHandler());
    // A sheet measures the screen when it is drawn, and phones are turned.
    this.sizeListener = Dimensions.addEventListener('change', () => this.forceUpdate());
    this.didMount?.();
  }

  override componentWillUnmount(): void {
    this.endBackPress?.();
    this.sizeListener?.remove();
    this.willUnmount?.();
  }

  close(): void {
    this.panel.current?.snapTo(CLOSED);
  }

  /** Closes the sheet, unless it has only just come or leaves already. */
  safeClose = (): void => {
    if (performance.now() > this.safeCloseTime && !this.panel.current?.isLeaving()) this.close();
  };

  /** The press never reaches the screen below. */
  androidBackPressHandler(): boolean {
    if (!this.props.fixed && !this.props.unclosable) this.safeClose();
    return true;
  }
}
