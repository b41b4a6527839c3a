export function onScriptException(handler: (exception: unknown) => void): void {
  if (__DEV__) return;
  window.addEventListener('error', (event) => {
    // Notices of the browser itself, such as those of its resize observer, come without an exception.
    if (event.error) handler(event.error);
  });
  window.addEventListener('unhandledrejection', (event) => handler(event.reason));
}

export function onNativeCrash(_handler: (description: string) => void): void {}
