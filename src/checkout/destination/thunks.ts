import type { Address } from '../../addresses/Address';
import { showHeldAddress } from '../../addresses/heldAddress';
import { fetchClientState } from '../../cart/clientState/thunks';
import { logError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import { setOrderTerminal } from '../../core/server/calls/order';
import {
  setServerDeliveryTerminalError,
  setServerSelfServiceTerminalError,
} from '../../restaurants/terminals/actions';
import { doAfterTerminalChanged } from '../../restaurants/terminals/thunks';
import type { Terminal } from '../../restaurants/types';
import { beginWork } from '../../store/restaurantWork';
import type { AppAction, AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { sendInTurn } from '../orderData/changes';

/** The server has understood the call and doesn't take the place. */
class PlaceRefused extends Error {}

interface Place {
  /** What the server is told. May throw. */
  change: () => object;
  /** Its words for a place that it doesn't take. */
  refusal: string;
  setError: (message: string) => AppAction;
  /** Runs when the place is, or may be, another one than the guest has chosen. */
  showHeld?: () => AppThunk<void>;
  logTag: string;
  logged: object;
}

/** The order goes to the last place that reaches the server, so changes go out one after the other. */
const inTurn = sendInTurn();
let changesOnTheirWay = 0;

/** Of the last delivery address that the server has taken in this run. Other ways to get an order leave it alone. */
let lastDeliveryTerminal: string | undefined;

/** Tells the server where the order goes. False when it doesn't take the place, and the guest has been told so. */
const changePlace =
  ({ change, refusal, setError, showHeld, logTag, logged }: Place): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { isOvertaken } = beginWork(dispatch, getState);
    // While another change is on its way the guest sees what he has chosen last.
    const show = () => changesOnTheirWay === 0 && showHeld && dispatch(showHeld());
    changesOnTheirWay += 1;
    const send = async () => {
      if (answerOf(await setOrderTerminal(change())) !== true) throw new PlaceRefused(refusal);
      if (isOvertaken()) return false;
      dispatch(setError(''));
      return true;
    };
    const onLate = async (isTaken: boolean) => {
      if (!isTaken) return;
      // By now the guest may have chosen another place: the server tells which one it holds.
      lastDeliveryTerminal = undefined;
      await dispatch(doAfterTerminalChanged());
      show();
    };
    try {
      return await inTurn(send, onLate).finally(() => {
        changesOnTheirWay -= 1;
      });
    } catch (error) {
      if (isOvertaken()) return false;
      const message = messageOf(error);
      logError(logTag, { error: message, ...logged });
      dispatch(setError(message));
      showErrorMessage(message);
      show();
      // Without an answer nobody knows whether the server has taken it.
      if (!(error instanceof PlaceRefused)) dispatch(fetchClientState(undefined, show));
      return false;
    }
  };

/** The order is delivered to this address. */
export const setDeliveryTerminal =
  (address: Address): AppThunk =>
  async (dispatch) => {
    const isTaken = await dispatch(
      changePlace({
        change: () => address.toAddressChange(),
        refusal: Theme.dictionary.addressErrors.selectDeliveryTerminalError,
        setError: setServerDeliveryTerminalError,
        showHeld: showHeldAddress,
        logTag: 'onCartAddressChange error',
        logged: address.toObject(),
      }),
    );
    if (!isTaken) return;
    const terminal = address.getTerminalId();
    if (terminal && terminal === lastDeliveryTerminal) {
      dispatch(fetchClientState());
      return;
    }
    lastDeliveryTerminal = terminal;
    await dispatch(doAfterTerminalChanged());
  };

/** The guest fetches the order at this point. */
export const setSelfServiceTerminal =
  (terminal: Terminal): AppThunk =>
  async (dispatch) => {
    const isTaken = await dispatch(
      changePlace({
        change: () => ({ terminalID: terminal.ID, isDelivery: false }),
        refusal: Theme.dictionary.addressErrors.selectSelfServiceTerminalError,
        setError: setServerSelfServiceTerminalError,
        logTag: 'setSelfServiceTerminal error',
        logged: terminal,
      }),
    );
    if (isTaken) await dispatch(doAfterTerminalChanged());
  };

/** The order is brought to a table of this point. */
export const setInHallTerminal =
  (terminal: Terminal, table = 1): AppThunk =>
  async (dispatch) => {
    const isTaken = await dispatch(
      changePlace({
        change: () => ({
          terminalID: terminal.ID,
          isDelivery: 'false',
          isInHall: 'true',
          tableNumber: String(table),
        }),
        refusal: Theme.dictionary.addressErrors.selectSelfServiceTerminalError,
        setError: setServerSelfServiceTerminalError,
        logTag: 'set in hall terminal error',
        logged: terminal,
      }),
    );
    if (isTaken) await dispatch(doAfterTerminalChanged());
  };
