import { type RefObject, useLayoutEffect, useRef } from 'react';

/** What a view was drawn with last, for handlers and timers that outlive a drawing. */
export function useLatest<Value>(value: Value): RefObject<Value> {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
