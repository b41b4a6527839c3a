import type { BackPressHandler } from './backButton';

/**
 * A browser's Back leaves the page, unless the page has laid entries of its own over the first one: then
 * Back takes one of them away and tells us. We act on it and lay the entry on again. There are two, so that a
 * double click, which is faster than that, doesn't leave either.
 */
const ENTRIES = 2;

interface Entry {
  backEntry?: number;
}

const handlers: { handle: BackPressHandler }[] = [];
let navigatorBack: BackPressHandler = () => false;

export function onBackPress(handle: BackPressHandler): () => void {
  listen();
  const entry = { handle };
  handlers.push(entry);
  return () => {
    const index = handlers.indexOf(entry);
    if (index >= 0) handlers.splice(index, 1);
  };
}

export function setNavigatorBack(goBack: BackPressHandler): void {
  listen();
  navigatorBack = goBack;
}

/** Leaves the page for the one that the guest came from. Answers false when there is none. */
export function leavePage(): boolean {
  if (window.history.length <= ENTRIES + 1) return false;
  window.history.go(-position() - 1);
  return true;
}

/** How many of our entries lie over the page's first one. */
const position = (): number => (window.history.state as Entry | null)?.backEntry ?? 0;

let lastPosition = 0;
let listening = false;

function listen(): void {
  if (listening) return;
  listening = true;
  lastPosition = position();
  window.addEventListener('popstate', onHistoryMove);
  window.addEventListener('keyup', onKeyUp);
  // Browsers pass over entries that a page lays on before the guest has touched it.
  window.addEventListener('pointerup', layEntries);
  window.addEventListener('keydown', layEntries);
}

function layEntries(): void {
  for (let entry = position() + 1; entry <= ENTRIES; entry++) {
    window.history.pushState({ ...window.history.state, backEntry: entry }, '');
  }
  lastPosition = position();
}

function onHistoryMove(): void {
  const wentBack = position() < lastPosition;
  lastPosition = position();
  if (wentBack && !pressBack()) leavePage();
  else if (lastPosition < ENTRIES) window.history.go(ENTRIES - lastPosition);
}

/**
 * Opened modals of the browser toolkit hear Escape and nothing else, so Back asks by way of that key. Answers
 * false when nobody wanted the press.
 */
export function pressBack(): boolean {
  return document.dispatchEvent(
    new KeyboardEvent('keyup', { key: 'Escape', bubbles: true, cancelable: true }),
  );
}

/** What guests type into. What stands in a search may be lost, so its screen goes at once. */
const FORM_FIELDS = 'input:not([type="search"], [type="checkbox"]), textarea, select';

function onKeyUp(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || event.isComposing) return;
  const focused = document.activeElement;
  if (event.isTrusted && focused instanceof HTMLElement && focused.matches(FORM_FIELDS)) {
    // As on a phone, where the first press only puts the keyboard away.
    focused.blur();
  } else if (!handleBack()) {
    event.preventDefault();
  }
}

const handleBack = (): boolean => [...handlers].reverse().some(({ handle }) => handle()) || navigatorBack();
