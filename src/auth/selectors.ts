import { bonusSystemSelector } from '../store/selectors';
import type { RootState } from '../store/types';
import { BonusSystems } from './types';

/** Guests sign in through an outside loyalty system. */
export function isTulpSelector(state: RootState): boolean {
  const scheme = bonusSystemSelector(state);
  return scheme === BonusSystems.TULP || scheme === BonusSystems.IIKOCARD5;
}
