/** Browsers keep the mouse's release over a disabled button to themselves; only the pointer's release is told. */
export function expectRelease(): void {
  const release = (event: PointerEvent) => {
    const isKept = event.target instanceof Element && event.target.closest('button:disabled');
    if (isKept) document.dispatchEvent(new MouseEvent('mouseup', event));
  };
  window.addEventListener('pointerup', release, { once: true });
}
