import { getHexOpacity } from './opacity';
import { Theme } from './Theme';

export interface FlashMessage {
  readonly message: string;
  readonly description?: string;
  /** How long it stays, in ms. */
  readonly duration: number;
  readonly backgroundColor: string;
  readonly color: string;
  readonly type?: 'success' | 'danger';
  /** A glyph of the default icon family. */
  readonly icon?: 'notifications';
}

export interface ShownMessage extends FlashMessage {
  readonly id: number;
}

/** More than these would cover the screen; the oldest gives way. */
const MOST_AT_ONCE = 3;

let shown: readonly ShownMessage[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function show(messages: readonly ShownMessage[]): void {
  shown = messages;
  for (const listener of listeners) listener();
}

/** What the flash-message host draws, the newest last. */
export const flashMessages = {
  current: () => shown,
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  dismiss: (id: number) => show(shown.filter((message) => message.id !== id)),
};

/** The same words once more take the place of those on the screen and stay their full time again. */
function showMessage(message: FlashMessage): void {
  const others = shown.filter(
    ({ message: text, description }) => text !== message.message || description !== message.description,
  );
  lastId += 1;
  show([...others, { ...message, id: lastId }].slice(-MOST_AT_ONCE));
}

export function showSuccessMessage(message: string, duration = 800): void {
  const { success, onSuccess } = Theme.colors;
  showMessage({
    message,
    duration,
    backgroundColor: getHexOpacity(success, 80),
    color: onSuccess,
    type: 'success',
  });
}

export function showErrorMessage(message: string, duration = 3000): void {
  const { error, onError } = Theme.colors;
  showMessage({ message, duration, backgroundColor: error, color: onError, type: 'danger' });
}

/** A push message that arrives while the guest is using the application. */
export function showLocalNotification(title: string, description: string, duration = 8000): void {
  const { card, onCard } = Theme.uiColors;
  showMessage({
    message: title,
    description,
    duration,
    backgroundColor: card,
    color: onCard,
    icon: 'notifications',
  });
}
