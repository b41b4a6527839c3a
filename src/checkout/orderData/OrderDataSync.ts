import { readings } from '../../cart/clientState/readings';
import { updateClientState } from '../../cart/clientState/thunks';
import type { ClientState, StateOrderData } from '../../cart/types';
import { asRecord, isRecord, messageOf } from '../../core/outsideData';
import { expectSuccess, ServerFailure } from '../../core/server/answer';
import { setClientStateOrderData } from '../../core/server/calls/order';
import { beginWork } from '../../store/restaurantWork';
import type { AppDispatch, AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { updateOrderDataLocal } from './actions';
import { sendInTurn } from './changes';
import { clientStateOrderDataSelector } from './selectors';
import { ChequeType, type OrderDataUpdate } from './types';
import { changed, toParams, toUpdate } from './update';

/** What the guest changes, given the form that the server holds when the change's turn comes. */
type Change = (held: OrderDataUpdate) => Partial<OrderDataUpdate>;

/**
 * Tells one restaurant's server what the guest changes of the order form. Each update carries the whole form: it is
 * made of what the server holds by then, which screens show only after the next reading of the client state.
 */
export class OrderDataSync {
  private readonly inTurn = sendInTurn();
  /** As the last reading brought it. */
  private read?: StateOrderData;
  /** The last update that the server has taken, until a reading that began afterwards. */
  private taken?: { update: OrderDataUpdate; blindReading: number };
  /** The guest wants his receipt by e-mail, but there is no address yet. The server learns both together. */
  private isAddressMissing = false;

  /** Ends with whether the server has taken the change. If not, the guest has been told. */
  updateClientStateData(change: Change, isReceipt = false): AppThunk<Promise<boolean>> {
    return async (dispatch, getState) => {
      const { isOvertaken } = beginWork(dispatch, getState);
      this.read ??= clientStateOrderDataSelector(getState());

      const show = (isNew: boolean) => {
        if (isReceipt) return dispatch(updateOrderDataLocal(this.shown()));
        return isNew ? dispatch({ type: 'UPDATE_CLIENT_DATA_SUCCESS' }) : undefined;
      };
      const send = async () => !isOvertaken() && this.send(change, dispatch);
      try {
        await show(await this.inTurn(send, show));
        return !isOvertaken();
      } catch (error) {
        if (isOvertaken()) return false;
        const message = messageOf(error) || Theme.dictionary.order.dataUpdateError;
        dispatch({ type: 'UPDATE_CLIENT_DATA_ERROR', payload: message });
        showErrorMessage(message);
        show(false);
        // Without an answer nobody knows whether the server has taken it.
        if (!(error instanceof ServerFailure)) dispatch(updateClientState());
        return false;
      }
    };
  }

  /** The client state as it goes to the store: with what its reading can't know of the receipt. */
  onRead(state: ClientState): ClientState {
    this.read = state.StateOrderData ?? {};
    if (this.taken && readings.stored > this.taken.blindReading) this.taken = undefined;
    if (!this.taken && !this.isAddressMissing) return state;
    const { receiptSendType: ReceiptSendType, receiptRecipient: ReceiptRecipient } = this.held();
    return { ...state, StateOrderData: { ...this.read, ReceiptSendType, ReceiptRecipient } };
  }

  /** Ends with whether there was anything to tell. */
  private async send(change: Change, dispatch: AppDispatch): Promise<boolean> {
    const changes = change(this.held());
    const update = changed(this.held(), changes);
    if (!update) return false;
    dispatch({ type: 'UPDATE_CLIENT_DATA_START' });
    if (changes.receiptSendType === ChequeType.email && !update.receiptRecipient) {
      this.isAddressMissing = true;
      return true;
    }
    const answer = await setClientStateOrderData(toParams(update));
    if (!isRecord(asRecord(answer.data).error)) throw new Error(Theme.dictionary.order.dataUpdateError);
    expectSuccess(answer);
    this.taken = { update, blindReading: readings.begun };
    this.isAddressMissing = false;
    return true;
  }

  private held(): OrderDataUpdate {
    const held = this.taken?.update ?? toUpdate(this.read ?? {});
    return this.isAddressMissing
      ? { ...held, receiptSendType: ChequeType.email, receiptRecipient: '' }
      : held;
  }

  /** What screens show: only the receipt needs no reading. */
  private shown(): OrderDataUpdate {
    const { receiptSendType, receiptRecipient } = this.held();
    return { ...toUpdate(this.read ?? {}), receiptSendType, receiptRecipient };
  }
}
