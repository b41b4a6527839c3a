import { readings } from '../../cart/clientState/readings';
import type { ClientState, StateOrderData } from '../../cart/types';
import { asRecord, isRecord } from '../../core/outsideData';
import { expectSuccess } from '../../core/server/answer';
import { againIfLost } from '../../core/server/askAgain';
import { setClientStateOrderData } from '../../core/server/calls/order';
import type { AppDispatch, RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { onFormHeard } from '../placing/keepOrder';
import { callbackStateSelector } from '../selectors';
import { sendInTurn } from './changes';
import { ChequeType, type OrderDataUpdate } from './types';
import { changed, toOrderData, toParams, toUpdate } from './update';

/** What the guest changes, given the form that the server holds when the change's turn comes. */
export type OrderDataChange = (held: OrderDataUpdate) => Partial<OrderDataUpdate>;

/**
 * The order form as one restaurant's server holds it, which screens show only after the next reading of the client
 * state. Each update carries the whole form, made of what the server holds by then.
 */
export class OrderDataSync {
  readonly inTurn = sendInTurn();
  /** As the last reading brought it. */
  private read?: StateOrderData;
  /** The last update that the server has taken, until a reading that began afterwards. */
  private taken?: { update: OrderDataUpdate; blindReading: number };
  /** The guest wants his receipt by e-mail, but there is no address yet. The server learns both together. */
  private isAddressMissing = false;

  /** The client state with what its reading can't know of the form. */
  onRead(state: ClientState): ClientState {
    this.read = state.StateOrderData ?? {};
    if (this.taken && readings.stored > this.taken.blindReading) this.taken = undefined;
    if (!this.taken && !this.isAddressMissing) return state;
    return { ...state, StateOrderData: toOrderData(this.held()) };
  }

  /**
   * Ends with whether there was anything to tell.
   * @param isSure false: the server may hold more than what was read, and is told in any case. Not before a reading,
   * since the rest of the form goes along
   */
  async send(change: OrderDataChange, dispatch: AppDispatch, isSure = true): Promise<boolean> {
    const changes = change(this.held());
    const anyway = !isSure && this.read ? { ...this.held(), ...changes } : undefined;
    const update = changed(this.held(), changes) ?? anyway;
    if (!update) return false;
    dispatch({ type: 'UPDATE_CLIENT_DATA_START' });
    if (changes.receiptSendType === ChequeType.email && !update.receiptRecipient) {
      this.isAddressMissing = true;
      return true;
    }
    const answer = await againIfLost(() => setClientStateOrderData(toParams(update)), 3000);
    if (!isRecord(asRecord(answer.data).error)) throw new Error(Theme.dictionary.order.dataUpdateError);
    expectSuccess(answer);
    this.taken = { update, blindReading: readings.begun };
    dispatch(onFormHeard());
    this.isAddressMissing = false;
    return true;
  }

  held(): OrderDataUpdate {
    const held = this.taken?.update ?? toUpdate(this.read ?? {});
    return this.isAddressMissing
      ? { ...held, receiptSendType: ChequeType.email, receiptRecipient: '' }
      : held;
  }
}

/** That of the restaurant that the guest is with. */
export const heldForm = { current: new OrderDataSync() };

/** Of what shows as soon as the guest has chosen it, the last reading that may lack his choice. */
export const lastWithout = { UserOrderedCallback: 0, PriorityService: 0, ServiceFee: 0 };

/** The client state as it has been read, with what the guest has said of his order since it was asked for. */
export function withUnreadChanges(read: ClientState, shown: RootState): ClientState {
  const state = { ...heldForm.current.onRead(read) };
  if (readings.stored <= lastWithout.UserOrderedCallback) {
    state.UserOrderedCallback = callbackStateSelector(shown) ?? undefined;
  }
  for (const service of ['PriorityService', 'ServiceFee'] as const) {
    const chosen = shown.clientState[service];
    if (!chosen || readings.stored > lastWithout[service]) continue;
    // At the server's price.
    state[service] = { Cost: 0, ...state[service], Active: chosen.Active };
  }
  return state;
}
