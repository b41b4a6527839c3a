import { zonesOf } from '../data/geography';
import { restaurants } from '../data/restaurants';
import { townPlans } from '../data/towns';
import {
  distance,
  distanceToLine,
  type House,
  isWithin,
  type MapPoint,
  pointOf,
  type Street,
  spotOf,
  type Town,
  townOf,
} from './layout';

/** What a place is, from the general to the precise. */
type Kind = 'province' | 'locality' | 'district' | 'street' | 'house';

export interface AddressComponent {
  kind: Kind;
  name: string;
}

/** A place as the service tells of it. */
export interface GeoObject {
  name: string;
  description: string;
  /** The longitude first. */
  Point: { pos: string };
  metaDataProperty: {
    GeocoderMetaData: {
      kind: Kind;
      /** Only a house that stands there is "exact". */
      precision: 'exact' | 'street' | 'other';
      text: string;
      Address: { formatted: string; Components: readonly AddressComponent[] };
    };
  };
}

/** South-west and north-east corner. */
export type Bounds = readonly [MapPoint, MapPoint];

/** Metres from its middle within which a tap means a house. */
const AT_HOUSE = 30;

/** Metres from its middle line within which a spot belongs to a street. */
const AT_STREET = 120;

/** Metres from its centre within which a spot belongs to a town. */
const AT_TOWN = 3500;

const towns = (): readonly Town[] => townPlans.map(townOf);

const districtAt = (point: MapPoint): string | undefined =>
  restaurants.flatMap(({ ID }) => zonesOf(ID)).find(({ outline }) => isWithin(point, outline))?.title;

interface Place {
  town: Town;
  point: MapPoint;
  street?: string;
  house?: string;
  /** The town itself has none. */
  district?: string;
}

function geoObject({ town, point, street, house, district }: Place): GeoObject {
  const { name: locality, region } = town.plan;
  const Components: readonly AddressComponent[] = [
    { kind: 'province' as const, name: region },
    { kind: 'locality' as const, name: locality },
    ...(district ? [{ kind: 'district' as const, name: district }] : []),
    ...(street ? [{ kind: 'street' as const, name: street }] : []),
    ...(house ? [{ kind: 'house' as const, name: house }] : []),
  ];
  const kind = Components.at(-1)?.kind ?? 'locality';
  const names = Components.map(({ name }) => name);
  const own = house ? 2 : 1;
  const formatted = names.join(', ');
  return {
    name: names.slice(-own).join(', '),
    description: names.slice(0, -own).reverse().join(', '),
    Point: { pos: `${point[1]} ${point[0]}` },
    metaDataProperty: {
      GeocoderMetaData: {
        kind,
        precision: house ? 'exact' : street ? 'street' : 'other',
        text: formatted,
        Address: { formatted, Components },
      },
    },
  };
}

const placeOfHouse = (town: Town, { street, number, at }: House): Place => {
  const point = pointOf(town.plan, at);
  return { town, point, street, house: number, district: districtAt(point) };
};

function placeOfStreet(town: Town, { name, line }: Street): Place {
  const point = pointOf(town.plan, line[Math.floor(line.length / 2)] ?? [0, 0]);
  return { town, point, street: name, district: districtAt(point) };
}

/** A long street passes through several. */
const districtsAlong = ({ plan }: Town, { line }: Street) =>
  [0, 0.5, 1].map((part) => districtAt(pointOf(plan, line[Math.floor(part * (line.length - 1))] ?? [0, 0])));

function nearest<T>(things: readonly T[], metresTo: (thing: T) => number, within: number): T | undefined {
  const distances = things.map(metresTo);
  const least = Math.min(...distances);
  return least <= within ? things[distances.indexOf(least)] : undefined;
}

/** What is at a point: the house if there is one, its street, its district, its town. */
export function placesAt(point: MapPoint): readonly GeoObject[] {
  const town = nearest(towns(), ({ plan }) => distance(spotOf(plan, point), [0, 0]), AT_TOWN);
  if (!town) return [];
  const spot = spotOf(town.plan, point);
  const house = nearest(town.houses, ({ at }) => distance(spot, at), AT_HOUSE);
  const street = nearest(town.streets, ({ line }) => distanceToLine(spot, line), AT_STREET);
  const district = districtAt(point);
  return [
    ...(house ? [placeOfHouse(town, house)] : []),
    ...(street ? [{ town, point, street: street.name, district }] : []),
    ...(district ? [{ town, point, district }] : []),
    { town, point: town.plan.centre },
  ].map(geoObject);
}

/** Words that tell nothing apart: what kind of street, town or number follows. */
const general = new Set(
  (
    'улица ул переулок пер проспект пр просп бульвар бул б площадь пл набережная наб дом д город г край ' +
    'вулиця вул алея площа провулок пров будинок буд місто м'
  ).split(' '),
);

/** Words as they are compared. A house with its building, "5 корпус 2" or "5/2", is one word: "5к2". */
const wordsOf = (text: string): readonly string[] =>
  text
    .toLowerCase()
    .replaceAll('ё', 'е')
    .replace(/(\d)\s*(?:\/|корпус|корп\.?|к\.?)\s*(?=\d)/g, '$1к')
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);

const isNumber = (word: string): boolean => /^\d/.test(word);

/** Whether every word that was asked for begins one of the name's. */
const fits = (asked: readonly string[], ...names: readonly (string | undefined)[]): boolean => {
  const words = names.flatMap((name) => (name ? wordsOf(name) : []));
  return asked.every((word) => words.some((own) => own.startsWith(word)));
};

/** Words may come in any order and shortened, "5 липов" too. Houses first, then streets, then towns. */
export function placesCalled(text: string): readonly GeoObject[] {
  const all = wordsOf(text);
  const asked = all.filter((word) => !isNumber(word) && !general.has(word));
  const number = all.find(isNumber);
  if (asked.length === 0) return [];

  const places = towns().flatMap((town) => {
    const { name, region } = town.plan;
    const streets = town.streets.filter((street) => {
      const isNamed = asked.some((word) => fits([word], street.name));
      return isNamed && fits(asked, street.name, ...districtsAlong(town, street), name, region);
    });
    return { town, streets, isTown: fits(asked, name) };
  });
  const numbered = (isAskedFor: (own: string) => boolean) =>
    places.flatMap(({ town, streets }) =>
      town.houses
        .filter((house) => isAskedFor(house.number) && streets.some(({ name }) => name === house.street))
        .map((house) => placeOfHouse(town, house)),
    );
  const houses = number
    ? [...numbered((own) => own === number), ...numbered((own) => own.startsWith(`${number}к`))]
    : [];
  return [
    ...houses,
    ...(houses.length > 0
      ? []
      : places.flatMap(({ town, streets }) => streets.map((street) => placeOfStreet(town, street)))),
    ...places.filter(({ isTown }) => isTown).map(({ town }) => ({ town, point: town.plan.centre })),
  ].map(geoObject);
}

export function isInside({ Point }: GeoObject, [southWest, northEast]: Bounds): boolean {
  const [longitude = 0, latitude = 0] = Point.pos.split(' ').map(Number);
  return (
    latitude >= southWest[0] &&
    latitude <= northEast[0] &&
    longitude >= southWest[1] &&
    longitude <= northEast[1]
  );
}
