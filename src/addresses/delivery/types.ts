export type MapDeliveryState = Readonly<Record<string, never>>;

declare module '../../store/types' {
  interface RootState {
    mapDelivery: MapDeliveryState;
  }
}
