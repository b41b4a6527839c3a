import { Component, createRef } from 'react';
import { onBackPress } from '../../platform/backButton';
import type { SnapPanelHandle } from './SnapPanel';

/** In ms. The tap that opened a sheet may end on it, and a quick second one is meant for the screen below. */
const CLOSE_GUARD = 300;

export interface BaseBottomSheetProps {
  /** The guest can't leave the sheet without a choice. */
  fixed?: boolean;
  /** The back button doesn't close the sheet. */
  unclosable?: boolean;
  /** Of the overlay that shows the sheet; going back removes both. */
  navigation?: { goBack: () => void };
}

/** Base of the sheets that are shown by the overlay route. They open themselves in `didMount`. */
export class BaseBottomSheet<
  Props extends BaseBottomSheetProps = BaseBottomSheetProps,
  State = unknown,
> extends Component<Props, State> {
  /** The sheet's panel, whose first place is the closed one. */
  protected readonly panel = createRef<SnapPanelHandle>();
  private readonly safeCloseTime = Date.now() + CLOSE_GUARD;
  private endBackPress?: () => void;

  protected didMount?(): void;
  protected willUnmount?(): void;

  override componentDidMount(): void {
    this.endBackPress = onBackPress(() => this.androidBackPressHandler());
    this.didMount?.();
  }

  override componentWillUnmount(): void {
    this.endBackPress?.();
    this.willUnmount?.();
  }

  close(): void {
    this.panel.current?.snapTo(0);
  }

  /** Closes the sheet, unless it has only just come. */
  safeClose = (): void => {
    if (Date.now() > this.safeCloseTime) this.close();
  };

  /** The press never reaches the screen below. */
  androidBackPressHandler(): boolean {
    if (!this.props.fixed && !this.props.unclosable) this.safeClose();
    return true;
  }
}
