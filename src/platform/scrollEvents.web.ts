import { followDrags } from './scrollDrags.web';
import { isScrolledDown as isScrolledDownWithin } from './scrollElement.web';
import { followMouse } from './scrollMouse.web';
import { followSnapping } from './scrollSnapping.web';
import { followWheel } from './scrollWheel.web';

/** Makes scroll views and lists complete: drag and momentum events, snapping, and dragging sideways with a mouse. */
export function completeScrollViews(): void {
  followDrags();
  followSnapping();
  followMouse();
  followWheel();
}

export const isScrolledDown = (place: unknown): boolean => isScrolledDownWithin(place as Element | null);
