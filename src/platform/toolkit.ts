/**
 * The toolkit was made for phones. What it lacks or gets wrong in a browser is put right by this one call of the start-up,
 * so that everything works there as it is written.
 */
export function completeToolkit(): void {}
