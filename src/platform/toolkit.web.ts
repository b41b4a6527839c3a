import { completeReturnKey } from './keyboard.web';
import { completeScrollViews } from './scrollEvents.web';
import { bearTranslation } from './translatedTexts.web';

export function completeToolkit(): void {
  completeScrollViews();
  completeReturnKey();
  bearTranslation();
}
