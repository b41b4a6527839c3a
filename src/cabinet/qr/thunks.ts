import { logError } from '../../core/logging';
import { asRecord, messageOf, number, text } from '../../core/outsideData';
import { requestZuvaDuzozaCode } from '../../core/server/calls/cabinet';
import { diffSelector } from '../../store/selectors';
import type { AppThunk } from '../../store/types';
import { followGuest, guestWork } from '../followGuest';
import { userProfileSelector } from '../selectors';
import { keepQrCode, keptQrCode } from './qrCode';

/** The code by which a waiter knows the guest: the one that he has, as long as it is valid, else a new one. */
export const getQRCodeValue = (): AppThunk =>
  guestWork(async (dispatch, getState) => {
    const isSameGuest = followGuest(getState);
    const { userId } = userProfileSelector(getState());
    const fail = (payload: string) => dispatch({ type: 'REQUEST_QR_CODE_VALUE_ERROR', payload });
    dispatch({ type: 'REQUEST_QR_CODE_VALUE_START' });
    try {
      const kept = await keptQrCode(userId);
      if (kept) {
        dispatch({ type: 'REQUEST_QR_CODE_VALUE_SUCCESS', payload: kept });
        return;
      }
      const { answer, error } = asRecord((await requestZuvaDuzozaCode()).data);
      if (!isSameGuest()) return;
      const { Code, EndDate } = asRecord(answer);
      const value = text(Code);
      const end = number(EndDate);
      if (asRecord(error).code !== 0 || !value || end === undefined) {
        // The answer itself may hold a code that is good.
        logError('zuvaDuzoza code request error', error);
        fail(text(asRecord(error).message) || 'server error');
        return;
      }
      const code = { value, timerEnd: end * 1000 - (diffSelector(getState()) ?? 0) };
      await keepQrCode(code, userId);
      dispatch({ type: 'REQUEST_QR_CODE_VALUE_SUCCESS', payload: code });
    } catch (error) {
      logError('zuvaDuzoza code request exception', messageOf(error));
      fail(messageOf(error));
    }
  });
