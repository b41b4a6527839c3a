import { followDrags } from './scrollDrags.web';
import { followMouse } from './scrollMouse.web';
import { followSnapping } from './scrollSnapping.web';

export function completeScrollViews(): void {
  followDrags();
  followSnapping();
  followMouse();
}
