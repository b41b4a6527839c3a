/** Once a newer version has taken the page's place, the scripts of this one are gone for good: the page loads anew. */
export async function renewPage(): Promise<void> {
  try {
    const response = await fetch(window.location.href, { cache: 'no-store' });
    const newest = await response.text();
    const own = [...document.body.querySelectorAll('script[src]')].map((script) =>
      script.getAttribute('src'),
    );
    if (response.ok && own.some((address) => !newest.includes(`"${address}"`))) window.location.reload();
  } catch {
    // No connection: what the guest has open is all that he has.
  }
}
