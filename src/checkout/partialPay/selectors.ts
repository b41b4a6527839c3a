import type { RootState } from '../../store/types';

export const partialPayEnabledSelector = (state: RootState): boolean => state.partialPay.enabled;

export const partialPayAllowedSelector = (state: RootState): boolean => state.partialPay.allowed;

export const partialPayAllowedMessageSelector = (state: RootState): string => state.partialPay.message;

export const isPartialPayInitializedSelector = (state: RootState): boolean =>
  state.partialPay.balanceInitialized;

/** The guest's balance. */
export const partialPayTotalPointsSelector = (state: RootState): number => state.partialPay.totalPoints;

export const isCountPartialPayPointsInMinSumSelector = (state: RootState): boolean =>
  state.partialPay.countBonusInMinSum ?? true;
