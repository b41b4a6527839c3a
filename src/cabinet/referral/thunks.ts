import { onError } from '../../core/logging';
import { asRecord, isRecord, messageOf, number, text } from '../../core/outsideData';
import { answerInTime } from '../../core/server/answerInTime';
import {
  getReferralCode as requestCode,
  postReferralCode as sendCode,
} from '../../core/server/calls/cabinet';
import type { ServerAnswer } from '../../core/server/types';
import type { AppThunk } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { guestWork } from '../followGuest';
import type { ReferralCode } from './types';

/** The server's codes. */
const DISABLED = 32;
const TAKEN = 64;

/** The code that the guest gives to his friends, if the restaurant has such codes. */
export const getReferralCode = (): AppThunk =>
  guestWork(async (dispatch) => {
    dispatch({ type: 'GET_REFERRAL_CODE_START' });
    try {
      const { answer, error } = answered(await requestCode());
      if (error?.code === DISABLED) dispatch({ type: 'SET_REFERRAL_CODE_DISABLED' });
      else if (answer) dispatch({ type: 'GET_REFERRAL_CODE_SUCCESS', payload: readCode(answer) });
      else if (error?.code === 0) dispatch({ type: 'GET_REFERRAL_CODE_SUCCESS', payload: null });
      else throw new Error(error?.message || Theme.dictionary.service.invalidData);
    } catch (error) {
      dispatch({ type: 'GET_REFERRAL_CODE_ERROR', payload: messageOf(error) });
    }
  });

/** Makes this text the guest's code, which is possible once. */
export const postReferralCode = (code: string): AppThunk =>
  guestWork(async (dispatch) => {
    const succeed = (payload: ReferralCode) => dispatch({ type: 'POST_REFERRAL_CODE_SUCCESS', payload });
    const fail = async (payload: string) => {
      // An earlier answer may have got lost.
      const { answer } = asRecord(await requestCode());
      const held = isRecord(answer) ? readCode(answer) : undefined;
      if (held?.code.text) succeed(held);
      else dispatch({ type: 'POST_REFERRAL_CODE_ERROR', payload });
    };
    const take = async (body: ServerAnswer | undefined) => {
      const { answer, error } = answered(body);
      if (error?.code === TAKEN) await fail(Theme.dictionary.referral.exists);
      else if (error?.code) await fail(error.message || Theme.dictionary.basic.unknownError);
      else succeed(readCode(answer));
    };
    dispatch({ type: 'POST_REFERRAL_CODE_START' });
    try {
      // The code is his all the same when the answer comes late.
      await take(await answerInTime(sendCode(code.trim()), take));
    } catch (error) {
      onError(
        '',
        `error on post referral code: ${messageOf(error)}`,
        error instanceof Error ? error.stack : undefined,
      );
      await fail(messageOf(error));
    }
  });

function answered(answer: ServerAnswer | undefined): Partial<ServerAnswer> {
  if (!answer) throw new Error(Theme.dictionary.warnings.networkRequestError);
  return asRecord(answer);
}

function readCode(answer: unknown): ReferralCode {
  if (!isRecord(answer)) throw new Error(Theme.dictionary.service.invalidData);
  const { Created, Text } = asRecord(answer.Code);
  return {
    code: { text: text(Text) || undefined, created: number(Created) },
    ordersCount: number(answer.OrdersCount) ?? 0,
    ordersSum: number(answer.OrdersSum) ?? 0,
  };
}
