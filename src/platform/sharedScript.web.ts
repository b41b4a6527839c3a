declare global {
  /** The bundler's own loader. It fetches a script once, and again after a failure. */
  var __loadBundleAsync: ((address: string) => Promise<void>) | undefined;
}

/** The page names the script that later ones share, as `scripts/prepare.mjs` has left it there. */
export async function fetchSharedScript(): Promise<void> {
  const address = document.querySelector<HTMLMetaElement>('meta[name="shared-script"]')?.content;
  if (address) await globalThis.__loadBundleAsync?.(address);
}
