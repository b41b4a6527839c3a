/**
 * What the system brings to an application on a phone (links, push messages), nobody brings to a page.
 * There it arrives as an event on the window, which only a test or a developer sends:
 * `window.dispatchEvent(new CustomEvent('incomingLink', { detail: { url: 'zelvo://menu' } }))`.
 */
export function onPageEvent<T>(name: string, listener: (detail: T) => void): () => void {
  const onEvent = (event: Event) => listener((event as CustomEvent<T>).detail);
  window.addEventListener(name, onEvent);
  return () => window.removeEventListener(name, onEvent);
}
