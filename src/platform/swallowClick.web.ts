/** Keeps the click from happening with which a browser ends every press, also one that has dragged something. */
export function swallowClick(): void {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, true);
  // The click comes right after the release, or not at all.
  setTimeout(() => window.removeEventListener('click', swallow, true));
}
