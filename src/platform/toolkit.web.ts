import { completeScrollViews } from './scrollEvents.web';

export function completeToolkit(): void {
  completeScrollViews();
}
