/** Fails when the work takes longer than `limit` ms. The work itself isn't stopped; its outcome is ignored then. */
export function withTimeLimit<T>(work: Promise<T>, limit: number, message: string): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const expired = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(message)), limit);
  });
  return Promise.race([work, expired]).finally(() => clearTimeout(timer));
}
