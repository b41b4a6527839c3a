/*
 * Reads the server's nested description of one restaurant into typed records: cities hold
 * districts, districts hold departments, and departments hold terminals. Each level has its own
 * reader, which is passed to the list reader of the level above. Lists that orders depend on are
 * read with `entries`, and the rest, such as halls and price rules, with `optionalEntries`. Cities
 * and districts share `readPlace` for the fields they have in common.
 */
import { flag, isRecord, number, ownField, text, type UnknownRecord } from '../../core/outsideData';
import { entries, optionalEntries } from '../../core/server/answer';
import type {
  DeliveryDistrict,
  DeliveryPlace,
  DeliveryTarget,
  Department,
  PriceRule,
  RestaurantHall,
  RestaurantInfo,
} from '../types';
import { readTerminals } from './terminals';

/**
 * Where the restaurant delivers to, and its halls, out of an answer that describes restaurants by id.
 * Throws when a list of cities, districts, departments or terminals is missing: half a map would send
 * orders to the wrong kitchen.
 */
export function readRestaurantInfo(answer: unknown, restaurantId: string): RestaurantInfo {
  // The answer may describe several restaurants; only the one asked for is read.
  const sent = ownField(answer, restaurantId);
  if (!isRecord(sent)) throw new Error(`Nothing is said about the restaurant ${restaurantId}`);
  return {
    ID: text(sent.ID) || restaurantId,
    Title: text(sent.Title),
    DeliveryTargets: entries('cities', sent.DeliveryTargets, readCity),
    Halls: optionalEntries('halls', sent.Halls, readHall),
  };
}

/**
 * Gives undefined for a place without an ID, which both callers pass on. Absent sums and weight
 * become 0, while an absent `Active` stays undefined.
 */
function readPlace(sent: UnknownRecord): DeliveryPlace | undefined {
  const ID = text(sent.ID);
  if (!ID) return undefined;
  return {
    ID,
    Title: text(sent.Title),
    Active: flag(sent.Active),
    Weight: number(sent.Weight) ?? 0,
    DeliverySum: number(sent.DeliverySum) ?? 0,
    DeliverySumPaid: number(sent.DeliverySumPaid) ?? 0,
    PriceRules: optionalEntries('price rules', sent.PriceRules, readPriceRule),
  };
}

function readCity(sent: UnknownRecord): DeliveryTarget | undefined {
  const place = readPlace(sent);
  // `place &&` comes first, so a city without an ID is given up before its districts are read, and
  // their absence there doesn't throw.
  return place && { ...place, DistrictsPrices: entries('districts', sent.DistrictsPrices, readDistrict) };
}

/** A rule without its price must not pass for free delivery. */
function readPriceRule(sent: UnknownRecord): PriceRule | undefined {
  const SumFrom = number(sent.SumFrom);
  const DeliveryPrice = number(sent.DeliveryPrice);
  // Compared with undefined, because 0 is a real value: a rule from 0 at a price of 150 stays, and
  // so does a price of 0. A rule with only `SumFrom` 500 is dropped.
  if (SumFrom === undefined || DeliveryPrice === undefined) return undefined;
  return { SumFrom, DeliveryPrice, ...(sent.CityID ? { CityID: text(sent.CityID) } : {}) };
}

/**
 * A district's own departments are required, but its polygon is not: the key is left out unless a
 * record was sent. Absent flags stay undefined rather than false.
 */
function readDistrict(sent: UnknownRecord): DeliveryDistrict | undefined {
  const place = readPlace(sent);
  if (!place) return undefined;
  return {
    ...place,
    CityID: text(sent.CityID),
    RestaurantID: text(sent.RestaurantID),
    ...(isRecord(sent.PolygonConfiguration) && {
      PolygonConfiguration: readPolygon(sent.PolygonConfiguration),
    }),
    HideIfTerminalIsInactive: flag(sent.HideIfTerminalIsInactive),
    ClearDistrictIfThereIsAStreet: flag(sent.ClearDistrictIfThereIsAStreet),
    ClearStreetInComponent: flag(sent.ClearStreetInComponent),
    ClearLocalityInComponent: flag(sent.ClearLocalityInComponent),
    ClearLocalityIfThereIsAStreet: flag(sent.ClearLocalityIfThereIsAStreet),
    OnlyLastDistrict: flag(sent.OnlyLastDistrict),
    Departments: entries('departments', sent.Departments, readDepartment),
  };
}

/**
 * The ID is checked before the terminals are read, as with cities and districts.
 */
function readDepartment(sent: UnknownRecord): Department | undefined {
  const ID = text(sent.ID);
  if (!ID) return undefined;
  return {
    ID,
    Name: text(sent.Name),
    Active: flag(sent.Active),
    RestaurantID: text(sent.RestaurantID),
    Terminals: readTerminals(sent.Terminals),
  };
}

/**
 * Without a list of coordinates the polygon has no rings, but keeps its colours.
 */
const readPolygon = (sent: UnknownRecord): DeliveryDistrict['PolygonConfiguration'] => ({
  Coordinates: (Array.isArray(sent.Coordinates) ? sent.Coordinates : []).map(readRing),
  FillColor: text(sent.FillColor),
  StrokeColor: text(sent.StrokeColor),
});

/**
 * A bad point is dropped and the rest of the ring stays: [[55.41, 40.22], [55.5], 'x'] gives
 * [[55.41, 40.22]]. `flatMap` removes one level of nesting, so a good point is wrapped once more
 * to survive as a pair.
 */
const readRing = (sent: unknown): (readonly [number, number])[] =>
  (Array.isArray(sent) ? sent : []).flatMap((point) => {
    // Latitude comes first in each pair, unlike in the query that opens the maps.
    const [latitude, longitude] = Array.isArray(point) ? point.map(number) : [];
    return latitude === undefined || longitude === undefined ? [] : [[latitude, longitude] as const];
  });

/**
 * A hall is kept even without an ID, unlike a city or a department, and the screen then keys it by
 * position. Absent coordinates become 0, which hides the route button on its card.
 */
const readHall = (sent: UnknownRecord): RestaurantHall => ({
  ID: text(sent.ID),
  Title: text(sent.Title),
  Address: text(sent.Address),
  Photos: text(sent.Photos),
  Phones: optionalEntries('phones', sent.Phones, ({ PhoneNumber, Comment }) => ({
    PhoneNumber: text(PhoneNumber),
    Comment: text(Comment),
  })),
  WorkTime: text(sent.WorkTime),
  Latitude: number(sent.Latitude) ?? 0,
  Longitude: number(sent.Longitude) ?? 0,
});
