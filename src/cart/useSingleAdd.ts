import { useEffect, useState } from 'react';
import { type AddingView, SingleAdd } from './SingleAdd';

/**
 * `SingleAdd` for function components.
 * @param view must stay what it is at the first drawing
 */
export function useSingleAdd(view: Omit<AddingView, 'setAdding'>, closeDelay: number) {
  const [isAdding, setAdding] = useState(false);
  const [single] = useState(() => new SingleAdd({ ...view, setAdding }, closeDelay));
  useEffect(() => () => single.leave(), [single]);
  return { isAdding, add: (...wish: Parameters<SingleAdd['start']>) => single.start(...wish) };
}
