import { createContext } from 'react';

/**
 * The cart is being read, and no count can be changed until it is known. Lines don't get this as a property: then they
 * would be drawn as a whole, twice for each change of the cart.
 */
export const LinesLock = createContext(false);
