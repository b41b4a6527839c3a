import { log } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { type ApplicationState, onAppStateChange } from '../../platform/appState';
import { askOrderStatus } from '../orderInfo/askOrderStatus';
import { OrderStatus } from '../orderInfo/orderStatus';

/** In ms. */
const INTERVAL = 2000;

interface PaymentWatchInput {
  orderId: string;
  /** The order no longer waits for money. */
  onEnd: () => void;
  /** The guest is back from his bank's application. */
  onReturn: () => void;
}

/**
 * Asks the restaurant whether an order is paid, for as long as its payment is open and the application in front. The
 * guest may pay anywhere: on the page, in an application, with another phone.
 */
export class PaymentWatch {
  private isOver = false;
  private isAsking = false;
  private isAtBank = false;
  private hasReturned = false;
  private previous: ApplicationState = 'active';
  private timer?: ReturnType<typeof setInterval>;
  private readonly unsubscribe: () => void;

  constructor(private readonly input: PaymentWatchInput) {
    this.unsubscribe = onAppStateChange((state) => this.onChange(state));
    this.start();
  }

  /** A bank's application has been opened. */
  leaveForBank(): void {
    this.isAtBank = true;
  }

  stop(): void {
    this.isOver = true;
    this.unsubscribe();
    clearInterval(this.timer);
  }

  private start(): void {
    clearInterval(this.timer);
    this.timer = setInterval(() => this.ask(), INTERVAL);
  }

  private onChange(state: ApplicationState): void {
    // iPhones pass through "inactive" on the way to either state.
    if (state === 'inactive' || state === this.previous) return;
    this.previous = state;
    clearInterval(this.timer);
    if (state === 'background') return;
    this.start();
    if (!this.isAtBank) return;
    this.hasReturned = true;
    this.input.onReturn();
  }

  private async ask(): Promise<void> {
    if (this.isAsking) return;
    this.isAsking = true;
    try {
      const { Status } = await askOrderStatus(this.input.orderId);
      if (!this.isOver && this.isEnd(Status)) this.input.onEnd();
    } catch (error) {
      log('The state of a payment is unknown', messageOf(error));
    } finally {
      this.isAsking = false;
    }
  }

  /** On the bank's page a guest whose card was refused may try another; his bank's application has had its say. */
  private isEnd(status: number): boolean {
    return (
      status > OrderStatus.paymentProcessing && (status !== OrderStatus.paymentFailed || this.hasReturned)
    );
  }
}
