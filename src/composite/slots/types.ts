export type SlotsState = Readonly<Record<string, never>>;

declare module '../../store/types' {
  interface RootState {
    slots: SlotsState;
  }
}
