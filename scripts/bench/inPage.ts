/** What the measurements do inside a page. */

const ONE_NODE = 9;
/** In ms. */
const PATIENCE = 30_000;

function isShown(text: string): boolean {
  if (!document.body) return false;
  const query = `.//*[text()="${text}"]`;
  const found = document.evaluate(query, document.body, null, ONE_NODE, null).singleNodeValue;
  const isVisible = { opacityProperty: true, visibilityProperty: true };
  return found instanceof Element && found.checkVisibility(isVisible) && found.getClientRects().length > 0;
}

/** In ms since the address was opened: when the frame was done in which the text first showed. */
export const whenShown = (text: string): Promise<number> =>
  new Promise((resolve, reject) => {
    const look = () => {
      if (isShown(text)) requestAnimationFrame(() => resolve(performance.now()));
      else if (performance.now() > PATIENCE) reject(new Error(`"${text}" doesn't show`));
      else requestAnimationFrame(look);
    };
    look();
  });

// Frames

const frames: number[] = [];

/** From now on it is written down when each frame begins. */
export function watchFrames(): void {
  requestAnimationFrame(watchFrames);
  frames.push(performance.now());
}

/** In ms, of the frames that began after that time. */
export const longestFrameSince = (time: number): number =>
  Math.max(...frames.map((start, index) => (start > time ? (frames[index + 1] ?? start) - start : 0)));

/** How far the list at a place of the screen can still be scrolled, in points. */
export function leftToScroll(x: number, y: number): number {
  let element = document.elementFromPoint(x, y);
  while (element && getComputedStyle(element).overflowY !== 'auto') element = element.parentElement;
  return element ? element.scrollHeight - element.clientHeight - element.scrollTop : 0;
}

export function showRows(count: number, height: number): void {
  const rows = Array.from({ length: count }, (_, row) => `<div style="height: ${height}px">${row}</div>`);
  document.body.innerHTML = `<div style="height: 100vh; overflow-y: auto">${rows.join('')}</div>`;
}

// Drawings, as the drawing library tells them to development tools: in builds for guests too

interface Store {
  getState(): Record<string, unknown>;
  dispatch(action: { type: string; payload?: unknown }): void;
}

interface Fiber {
  tag: number;
  flags: number;
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
  memoizedProps?: { store?: Store } | null;
}

/** Functions, classes, forwarded references and memos of both kinds. */
const COMPONENTS = [0, 1, 11, 14, 15];
/** Set when the component itself has run. */
const HAS_WORKED = 1;

let drawn = 0;
let root: Fiber | null = null;

function countIn(fiber: Fiber, isNew: boolean): void {
  const { alternate, child, flags, tag } = fiber;
  if (COMPONENTS.includes(tag) && (isNew || flags & HAS_WORKED)) drawn += 1;
  // What lies below one that kept its child wasn't touched.
  if (!isNew && child === alternate?.child) return;
  for (let next = child; next; next = next.sibling) countIn(next, isNew || !next.alternate);
}

/** Must run before the application does. */
export function countDrawings(): void {
  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberUnmount: () => {},
      onCommitFiberRoot: (_renderer: number, { current }: { current: Fiber }) => {
        root = current;
        countIn(current, !current.alternate);
      },
    },
  });
}

/** How many components have drawn so far. */
export const drawings = (): number => drawn;

/** The server's last answer about the cart once more: it replaces the whole state of the cart by the same. */
export function repeatClientState(): void {
  let fiber = root;
  while (fiber && !fiber.memoizedProps?.store) fiber = fiber.child;
  const store = fiber?.memoizedProps?.store;
  if (!store) throw new Error('The application has no store');
  const payload = JSON.parse(JSON.stringify(store.getState().clientState));
  store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload });
}
