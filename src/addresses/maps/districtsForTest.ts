import type { DeliveryDistrict, Department, RestaurantInfo, Terminal } from '../../restaurants/types';

/** For tests: a square district of one degree, with its south-western corner here. */
export const square = (south: number, west: number) => [
  [south, west] as const,
  [south, west + 1] as const,
  [south + 1, west + 1] as const,
  [south + 1, west] as const,
];

/** For tests: a restaurant with these districts. Each is served by a terminal of its own, named after it. */
export const restaurantWith = (
  ...districts: readonly (Partial<DeliveryDistrict> & { ID: string; terminal?: Partial<Terminal> })[]
): Partial<RestaurantInfo> => {
  const DistrictsPrices = districts.map(({ terminal, ...district }, index): DeliveryDistrict => {
    const Terminals = [{ ID: `T-${district.ID}`, DepartmentID: 'DEP', Active: true, ...terminal }];
    return {
      Title: `Район ${district.ID}`,
      Active: true,
      CityID: 'C1',
      RestaurantID: 'R1',
      Weight: index,
      DeliverySum: 0,
      DeliverySumPaid: 0,
      PolygonConfiguration: { Coordinates: [square(55, 37 + index)], FillColor: '#123456', StrokeColor: '' },
      Departments: [{ ID: 'DEP', Terminals } as unknown as Department],
      ...district,
    };
  });
  const city = { ID: 'C1', Title: 'Город', Weight: 1, DeliverySum: 0, DeliverySumPaid: 0 };
  return { DeliveryTargets: [{ ...city, Active: true, DistrictsPrices }] };
};
