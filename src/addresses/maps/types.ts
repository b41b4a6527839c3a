export interface MapsState {
  districts: readonly unknown[];
}
