import type { BlurEvent, TextInput, View } from 'react-native';

/** What the browser toolkit draws a view with. */
const elementOf = (view: View | null) => view as unknown as HTMLElement | null;

export function focusView(view: View | null): void {
  elementOf(view)?.focus();
}

export function focusMovingField(field: TextInput | null): void {
  (field as unknown as HTMLElement | null)?.focus({ preventScroll: true });
}

export function rememberFocus(): () => void {
  // After a mouse or a finger nobody looks for the focus, and a text field would open the keyboard.
  const held = document.querySelector<HTMLElement>(':focus-visible:not(input, textarea)');
  // What lay under a layer can have the focus only once the layer has gone.
  return () => {
    setTimeout(() => document.activeElement === document.body && held?.focus({ preventScroll: true }));
  };
}

export function setCovered(view: View | null, isCovered: boolean): void {
  elementOf(view)?.toggleAttribute('inert', isCovered);
}

export function coverBeside(layer: View | null): () => void {
  const element = elementOf(layer);
  const held = document.activeElement as HTMLElement | null;
  const covered = [...(element?.parentElement?.children ?? [])].filter(
    (other) => other !== element && !other.hasAttribute('inert'),
  );
  for (const other of covered) other.setAttribute('inert', '');
  if (element) {
    element.tabIndex = -1;
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
  }
  return () => {
    for (const other of covered) other.removeAttribute('inert');
    setTimeout(() => document.activeElement === document.body && held?.focus({ preventScroll: true }));
  };
}

const steps = new Map([
  ['ArrowDown', 1],
  ['ArrowUp', -1],
]);

export function leadByArrows(view: View | null, startsFirst: boolean): () => void {
  const element = elementOf(view);
  const stops = () => [...(element?.querySelectorAll<HTMLElement>('input, [tabindex="0"]') ?? [])];
  const lead = (event: KeyboardEvent) => {
    const step = steps.get(event.key);
    const all = stops();
    const at = all.indexOf(document.activeElement as HTMLElement);
    if (step === undefined || at < 0) return;
    event.preventDefault();
    all[at + step]?.focus();
  };
  element?.addEventListener('keydown', lead);
  // The view may still be on its way in; the page mustn't scroll to meet it.
  if (startsFirst) stops()[0]?.focus({ preventScroll: true });
  return () => element?.removeEventListener('keydown', lead);
}

export function staysWithin(event: BlurEvent): boolean {
  const { currentTarget, relatedTarget } = event as unknown as FocusEvent & { currentTarget: Element };
  return currentTarget.contains(relatedTarget as Element | null);
}
