/*
 * Plays lists of actions through the reducer, as two screens for different products would send
 * them, and compares the state that is left.
 */
import type { StoredProduct } from '../../menu/types';
import type { AppAction } from '../../store/types';
import { resetSelectedHalves, setSlotItem } from './actions';
import { HalvesReducer } from './reducer';
import { sides } from './types';

const red = { ID: 'RED' } as StoredProduct;
const white = { ID: 'WHITE' } as StoredProduct;
/**
 * Called without actions it gives the initial state, as resetting an unknown product changes
 * nothing.
 */
const after = (...actions: AppAction[]) =>
  actions.reduce(HalvesReducer, HalvesReducer(undefined, resetSelectedHalves('')));

test('a screen that closes takes only its own halves with it', () => {
  const lower = [setSlotItem(red, sides.LEFT, 'PIZZA'), setSlotItem(white, sides.RIGHT, 'PIZZA')];
  const upper = setSlotItem(white, sides.LEFT, 'PIE');
  expect(after(...lower, upper)).toEqual({ productId: 'PIE', leftSlot: white, rightSlot: null });
  const chosen = { productId: 'PIZZA', leftSlot: red, rightSlot: white };
  // By the time PIE is reset the state belongs to PIZZA again, so it must stay.
  expect(after(...lower, upper, ...lower, resetSelectedHalves('PIE'))).toEqual(chosen);
  expect(after(...lower, resetSelectedHalves('PIZZA'))).toEqual(after());
});
