export type BdayPresentsState = Readonly<Record<string, never>>;

declare module '../../store/types' {
  interface RootState {
    bdayPresents: BdayPresentsState;
  }
}
