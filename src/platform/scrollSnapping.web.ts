import type { ScrollViewProps } from 'react-native';
import { scrollElementAround, scrollProps } from './scrollElement.web';

/** Marks the views that snap, for the rules below: their items come and go while they scroll. */
const MARK = 'data-snap';

const rules = `
  [${MARK}~="x"] { scroll-snap-type: x mandatory; }
  [${MARK}~="y"] { scroll-snap-type: y mandatory; }
  [${MARK}] > * > * { scroll-snap-align: start; }
  [${MARK}~="page"] > * > * { scroll-snap-stop: always; }
`;

/**
 * Lists that snap on a phone do so here, to the starts of their items. `snapToInterval` and `snapToOffsets` lead
 * there as well, as they don't count the space before the first item.
 */
export function followSnapping(): void {
  const style = document.createElement('style');
  style.textContent = rules;
  document.head.append(style);
  // The toolkit snaps a list with `pagingEnabled` as soon as it shows, which scrolls it.
  for (const name of ['scroll', 'wheel', 'touchstart', 'mousedown', 'keydown']) {
    document.addEventListener(name, ({ target }) => prepare(scrollElementAround(target, snaps)), {
      capture: true,
      passive: true,
    });
  }
}

/** The offset at which a list may stop, nearest to the one given. */
export function nearestStop(view: HTMLElement, offset: number): number {
  const content = view.firstElementChild;
  if (!content || !view.hasAttribute(MARK)) return offset;
  const items = [...content.children] as HTMLElement[];
  const { left, top } = spaceBefore(content);
  const stops = items.map((item) =>
    scrollProps(view)?.horizontal ? item.offsetLeft - left : item.offsetTop - top,
  );
  return stops.reduce((best, stop) => (Math.abs(stop - offset) < Math.abs(best - offset) ? stop : best), 0);
}

export const snaps = ({ snapToInterval, snapToOffsets, pagingEnabled }: ScrollViewProps): boolean =>
  Boolean(snapToInterval || snapToOffsets || pagingEnabled);

/** However far a finger flings them, they stop at the next page. */
export const turnsPages = ({ pagingEnabled, disableIntervalMomentum }: ScrollViewProps): boolean =>
  Boolean(pagingEnabled || disableIntervalMomentum);

function prepare(view: HTMLElement | undefined): void {
  const content = view?.firstElementChild;
  if (!content || view.hasAttribute(MARK)) return;
  const props = scrollProps(view) ?? {};
  const keepSpace = () => {
    const { left, top } = spaceBefore(content);
    view.style.scrollPadding = `${top}px 0 0 ${left}px`;
  };
  keepSpace();
  // In a window of another size the first item stands elsewhere.
  new ResizeObserver(keepSpace).observe(content, { box: 'border-box' });
  view.setAttribute(MARK, `${props.horizontal ? 'x' : 'y'} ${turnsPages(props) ? 'page' : ''}`);
}

function spaceBefore(content: Element): { left: number; top: number } {
  const { paddingLeft, paddingTop } = getComputedStyle(content);
  return { left: Number.parseFloat(paddingLeft), top: Number.parseFloat(paddingTop) };
}
