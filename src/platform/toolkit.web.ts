import { completeReturnKey } from './keyboard.web';
import { completeScrollViews } from './scrollEvents.web';

export function completeToolkit(): void {
  completeScrollViews();
  completeReturnKey();
}
