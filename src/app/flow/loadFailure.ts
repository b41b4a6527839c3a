import { CacheService } from '../../core/CacheService';
import { logError, onError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { cabinetLogout } from '../../core/server/calls/cabinet';
import { RequestError } from '../../core/server/http';
import { alert } from '../../platform/alert';
import type { AlertButton } from '../../platform/alertButtons';
import { changeBlockLoaderState, removeInitFail } from '../../store/application/actions';
import { showHomeScreenSelector } from '../../store/selectors';
import type { AppThunk } from '../../store/types';
import { Theme } from '../../theme/Theme';

/**
 * How a restaurant's load ends before its time. The start screen shows it by itself. A guest who was already using
 * the application sits under the blocking loader: it is lifted, and a dialog offers the same ways on.
 */

/** @param again starts the same load once more */
export const onLoadFailed =
  (error: unknown, again: () => void): AppThunk<void> =>
  (dispatch, getState) => {
    const message = messageOf(error);
    onError('onRestaurantSelectedV2 error', message);
    dispatch({ type: 'INIT_FAIL', payload: message, restaurantId: getState().application.restaurantId });

    const { basic, auth } = Theme.dictionary;
    const onRepeat = () => {
      dispatch(removeInitFail());
      dispatch(coverApplication());
      again();
    };
    // Any other failure's message is for developers.
    const text = error instanceof RequestError ? message : auth.loadError;
    dispatch(askInApplication(text, [{ text: basic.onceMore, onPress: onRepeat }]));
  };

/** The loyalty system behind the guest's profile keeps silent. */
export const onBonusSystemSilent = (body: string, again: () => void): AppThunk<void> =>
  askHowToGoOn(body, again, async () => {
    try {
      await cabinetLogout(true);
    } catch (error) {
      logError('Bonus system answering error, failed logout', messageOf(error));
    }
  });

/** A guest who was signed in the last time is told why he isn't any more. */
export const onProfileRefused = (reason: string, again: () => void): AppThunk<void> =>
  askHowToGoOn(reason || Theme.dictionary.auth.getProfileRequestError, again, () =>
    CacheService.getInstance().cacheIsSignedIn(false),
  );

/** The guest's profile can't be had: he may try again or go on signed out. */
const askHowToGoOn =
  (body: string, again: () => void, signOut: () => Promise<unknown>): AppThunk<void> =>
  (dispatch) => {
    const resume = () => {
      dispatch({ type: 'REMOVE_BONUS_SYSTEM_ANSWERING_ERROR' });
      dispatch(coverApplication());
    };
    const onRepeat = () => {
      resume();
      again();
    };
    const onFastBuy = async () => {
      resume();
      await signOut();
      again();
    };
    dispatch({ type: 'SHOW_BONUS_SYSTEM_ANSWERING_ERROR', payload: { body, onRepeat, onFastBuy } });

    const { basic, auth } = Theme.dictionary;
    const ways = [
      { text: basic.onceMore, onPress: onRepeat },
      { text: auth.fastOrder, onPress: onFastBuy },
    ];
    dispatch(askInApplication(body, ways));
  };

const coverApplication = (): AppThunk<void> => (dispatch, getState) => {
  if (showHomeScreenSelector(getState())) dispatch(changeBlockLoaderState(true));
};

/** Whoever leaves the dialog can choose another restaurant in the header. */
const askInApplication =
  (text: string, ways: readonly AlertButton[]): AppThunk<void> =>
  (dispatch, getState) => {
    if (!showHomeScreenSelector(getState())) return;
    dispatch(changeBlockLoaderState(false));
    const { basic } = Theme.dictionary;
    alert(basic.error, text, [...ways, { text: basic.cancel, style: 'cancel' }]);
  };
