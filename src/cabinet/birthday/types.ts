export interface BirthdayPresent {
  ProductID: string;
}

export interface BdayPresentsState {
  settings?: { readonly Presents?: readonly BirthdayPresent[] } | null;
  enabled?: boolean;
}

declare module '../../store/types' {
  interface RootState {
    bdayPresents: BdayPresentsState;
  }
}
