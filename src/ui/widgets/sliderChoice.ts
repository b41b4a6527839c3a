/** A segment of a `SliderSelect`. */
export interface SliderItem<Data> {
  label?: string;
  /** The text when there is no label, else a key. */
  value?: string | Data;
  data?: Data;
  disabled?: boolean;
  /** Says why, when the disabled segment is pressed. */
  errorMessage?: string;
}

/** Puts the thumb outside the track. */
export const NO_SELECTION = 10;

/** An empty `data` (0, false) is a key only where the text doesn't stand in `label`. */
const keyOf = <Data>({ data, label, value }: SliderItem<Data>) => data || (label ? value : data);

/** Which segment shows as chosen: the first enabled one when the selected one is missing or disabled. */
export function chosenIndex<Data>(
  items: readonly SliderItem<Data>[],
  selected: Data | null | undefined,
  disableAutoSelect = false,
): number {
  const index = items.findIndex((item) => keyOf(item) === selected);
  if (index >= 0 && !items[index]?.disabled) return index;
  if (index < 0 && disableAutoSelect) return NO_SELECTION;
  const firstEnabled = items.findIndex((item) => !item.disabled);
  return firstEnabled < 0 ? NO_SELECTION : firstEnabled;
}
