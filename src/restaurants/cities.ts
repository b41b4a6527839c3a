import type {
  CityInfo,
  CityPriceRules,
  DeliveryPlace,
  DeliveryTarget,
  DistrictPriceRules,
  PriceRule,
  RestaurantInfo,
} from './types';

/** By city id. Inactive cities keep their prices, but nobody serves them. */
export interface CityMaps {
  citiesInfo: Readonly<Record<string, CityInfo>>;
  citiesPriceRules: Readonly<Record<string, CityPriceRules>>;
}

export function cityMaps({ DeliveryTargets }: RestaurantInfo): CityMaps {
  const served = DeliveryTargets.flatMap((city) => cityInfo(city) ?? []);
  return {
    citiesInfo: Object.fromEntries(served.map((city) => [city.id, city])),
    citiesPriceRules: Object.fromEntries(DeliveryTargets.map((city) => [city.ID, cityPriceRules(city)])),
  };
}

/** The last point of the last active department speaks for its city. */
function cityInfo({ ID, Title, Weight, Active, DistrictsPrices }: DeliveryTarget): CityInfo | undefined {
  const terminal = DistrictsPrices.flatMap(({ Departments }) => Departments)
    .filter((department) => department.Active)
    .flatMap(({ Terminals }) => Terminals)
    .at(-1);
  if (!Active || !terminal) return undefined;
  return {
    id: ID,
    title: Title,
    weight: Weight,
    districts: DistrictsPrices,
    restaurant: terminal.RestaurantID,
    department: terminal.DepartmentID,
    organization: terminal.OrganizationID,
  };
}

/** A city's list also holds rules of other cities; a district's rules are all its own. */
function cityPriceRules(city: DeliveryTarget): CityPriceRules {
  const ownRules = city.PriceRules?.filter(({ CityID }) => CityID === city.ID);
  return {
    ...sumsAndRules(city, ownRules),
    districts: Object.fromEntries(
      city.DistrictsPrices.map((district) => [district.ID, sumsAndRules(district, district.PriceRules)]),
    ),
  };
}

const sumsAndRules = (
  { DeliverySum, DeliverySumPaid }: DeliveryPlace,
  rules: readonly PriceRule[] = [],
): DistrictPriceRules => ({
  deliverySum: DeliverySum,
  deliverySumPaid: DeliverySumPaid,
  ...(rules.length > 0 && {
    priceRules: rules.map(({ DeliveryPrice, SumFrom }) => ({
      deliveryPrice: DeliveryPrice,
      sumFrom: SumFrom,
    })),
  }),
});
