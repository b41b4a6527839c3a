export type RanksState = Readonly<Record<string, never>>;

declare module '../../store/types' {
  interface RootState {
    ranks: RanksState;
  }
}
