import type { RootState } from '../store/types';
import { authSelector, userProfileSelector } from './selectors';

/**
 * Remembers who the guest is, and tells later whether it is still the same one. What was read for one guest must never
 * reach the next.
 */
export function followGuest(getState: () => RootState): () => boolean {
  const guest = () => authSelector(getState()) && (userProfileSelector(getState()).userId ?? '');
  const atFirst = guest();
  return () => guest() === atFirst;
}
