export type MultipleGiftsState = Readonly<Record<string, never>>;

declare module '../../store/types' {
  interface RootState {
    multipleGifts: MultipleGiftsState;
  }
}
