export type AdditionalProductsState = Readonly<Record<string, never>>;

declare module '../../store/types' {
  interface RootState {
    additionalProducts: AdditionalProductsState;
  }
}
