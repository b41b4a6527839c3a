export type HalvesState = Readonly<Record<string, never>>;

declare module '../../store/types' {
  interface RootState {
    halves: HalvesState;
  }
}
