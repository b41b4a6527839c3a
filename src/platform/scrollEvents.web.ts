import { followDrags } from './scrollDrags.web';
import { isScrolledDown as isScrolledDownWithin } from './scrollElement.web';
import { followMouse } from './scrollMouse.web';
import { followSnapping } from './scrollSnapping.web';

export function completeScrollViews(): void {
  followDrags();
  followSnapping();
  followMouse();
}

export const isScrolledDown = (place: unknown): boolean => isScrolledDownWithin(place as Element | null);
