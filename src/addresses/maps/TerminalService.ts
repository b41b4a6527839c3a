/*
 * Turns the delivery targets of a restaurant into the flat list of districts that a map can draw.
 * Districts are first narrowed to those that are active, outlined and served by a terminal; then
 * the terminals whose closing would hide a district are asked, and the hidden districts drop out.
 * The service keeps the finished list, so later calls on the same instance return it without
 * asking again.
 */
import { logError } from '../../core/logging';
import { type DistrictTerminal, getDistrictTerminal } from '../../restaurants/delivery/districtTerminal';
import type { DeliveryDistrict, RestaurantInfo } from '../../restaurants/types';
import { closedTerminals } from './terminalAvailability';
import type { MapDistrict } from './types';

/** The delivery districts that a map shows. */
export class TerminalService {
  /**
   * Undefined until a call succeeds. An empty list counts as a result too and is kept, since `??=`
   * replaces only null and undefined.
   */
  private districts: readonly MapDistrict[] | undefined;

  constructor(private readonly restaurantInfo: Partial<RestaurantInfo>) {}

  /** Nothing when they can't be had; the next call tries again. */
  async getActiveDistrictsForMaps(): Promise<readonly MapDistrict[] | null> {
    try {
      this.districts ??= await shownDistricts(this.restaurantInfo);
      return this.districts;
    } catch (error) {
      logError('terminal service getActiveDistrictsForMaps error', error);
      return null;
    }
  }
}

/**
 * Keeps a district together with the terminal found for it, so that the terminal is looked up once
 * for filtering, asking and mapping.
 */
interface ServedDistrict {
  district: DeliveryDistrict;
  terminal: DistrictTerminal;
}

/**
 * Without delivery targets the list is empty. A repeated id keeps its first place but takes the
 * data of the last: A, B, A gives the second A, then B.
 */
async function shownDistricts({ DeliveryTargets = [] }: Partial<RestaurantInfo>): Promise<MapDistrict[]> {
  // Both the target and the district in it must be active. A missing outline and one without
  // coordinates are dropped alike.
  const drawn = DeliveryTargets.filter(({ Active }) => Active)
    .flatMap(({ DistrictsPrices }) => DistrictsPrices)
    .filter(({ Active, PolygonConfiguration }) => Active && PolygonConfiguration?.Coordinates.length);
  // Of several with one id the last one holds.
  const served = [...new Map(drawn.map((district) => [district.ID, district])).values()].flatMap(
    (district): ServedDistrict[] => {
      // A district without a terminal becomes an empty array, which flatMap removes.
      const terminal = getDistrictTerminal(district);
      return terminal ? [{ district, terminal }] : [];
    },
  );

  // A terminal that is known to be closed needs no question: its districts are shown as closed.
  const mayBeHidden = ({ district, terminal }: ServedDistrict) =>
    district.HideIfTerminalIsInactive && terminal.Active;
  // Districts may share a terminal; the set has it asked about once.
  const asked = new Set(served.filter(mayBeHidden).map(({ terminal }) => terminal.TerminalID));
  const closed = await closedTerminals([...asked]);
  return served
    .filter((entry) => !(mayBeHidden(entry) && closed.has(entry.terminal.TerminalID)))
    .map(mapDistrict);
}

/**
 * `isActive` comes from the terminal in the restaurant data, not from the answer just asked for.
 * Flags that are missing become false, and a missing department becomes an empty string.
 */
const mapDistrict = ({ district, terminal }: ServedDistrict): MapDistrict => ({
  restaurantId: district.RestaurantID,
  cityId: district.CityID,
  districtId: district.ID,
  departmentId: terminal.DepartmentID ?? '',
  terminalId: terminal.TerminalID,
  hideIfInactive: district.HideIfTerminalIsInactive,
  isActive: terminal.Active,
  title: district.Title,
  weight: district.Weight,
  PriceRules: district.PriceRules,
  DeliverySum: district.DeliverySum,
  DeliverySumPaid: district.DeliverySumPaid,
  polygonConfig: {
    coords: district.PolygonConfiguration?.Coordinates ?? [],
    fillColor: district.PolygonConfiguration?.FillColor ?? '',
    strokeColor: district.PolygonConfiguration?.StrokeColor ?? '',
  },
  clearDistrictIfThereIsAStreet: district.ClearDistrictIfThereIsAStreet ?? false,
  clearStreetInComponent: district.ClearStreetInComponent ?? false,
  clearLocalityInComponent: district.ClearLocalityInComponent ?? false,
  clearLocalityIfThereIsAStreet: district.ClearLocalityIfThereIsAStreet ?? false,
  onlyLastDistrict: district.OnlyLastDistrict ?? false,
});
