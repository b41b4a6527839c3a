import type { ReactNode } from 'react';
import { ApplicationScreen } from '../../ui/screens/ApplicationScreen';
import { MultipleGiftsList } from './MultipleGiftsList';

/** In ms: the guest sees that the gift is his. */
const LEAVING_DELAY = 1000;

/** The guest takes one gift of several. */
export class MultipleGiftsSelectScreen extends ApplicationScreen {
  private leaving?: ReturnType<typeof setTimeout>;
  private hasDisappeared = false;

  override screenDidDisappear(): void {
    this.hasDisappeared = true;
    clearTimeout(this.leaving);
  }

  override screenWillUnmount(): void {
    this.screenDidDisappear();
  }

  /** A guest who has left the screen himself isn't taken back by it later. */
  private readonly onGiftTaken = (): void => {
    if (!this.hasDisappeared) this.leaving = setTimeout(() => this.goBack(), LEAVING_DELAY);
  };

  override renderScreen(): ReactNode {
    return <MultipleGiftsList onGiftTaken={this.onGiftTaken} />;
  }
}
