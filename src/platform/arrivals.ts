type Listener = () => void;

const listeners = new Set<Listener>();

/** Tells of whatever comes in from a server: on a slow line a large answer is long on its way. Gives the way to stop. */
export function onArrival(listener: Listener): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function noteArrival(): void {
  for (const listener of listeners) listener();
}
