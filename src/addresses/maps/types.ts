/** A delivery district on the map, with the point that cooks for it. */
export interface MapDistrict {
  cityId: string;
  districtId: string;
  departmentId: string;
  terminalId: string;
  restaurantId: string;
  isActive: boolean;
}

export interface MapsState {
  districts: readonly unknown[];
}

declare module '../../store/types' {
  interface RootState {
    maps: MapsState;
  }
}
