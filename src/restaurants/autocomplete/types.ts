/** A pop-up with street suggestions, which no screen shows. */
export interface AutocompleteState {
  visible: boolean;
  x: number;
  y: number;
  width: number;
  data: readonly unknown[];
  filter: string;
}

declare module '../../store/types' {
  interface RootState {
    autocomplete: AutocompleteState;
  }
}
