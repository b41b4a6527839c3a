const randomBelow = (limit: number) => Math.floor(Math.random() * limit);

/** A new random identifier. It tells records apart and is no secret. */
export const createGuid = (): string =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) =>
    (place === 'x' ? randomBelow(16) : 8 + randomBelow(4)).toString(16),
  );
