/*
 * Describes the points of both towns and turns them into the terminals and departments that the
 * restaurant server would list. A point is fixed data, while a terminal is built anew for a given
 * moment, because whether it is open depends on the time and on the GMT setting of its restaurant.
 * Ids are derived from the alias and the point's key, so they can be worked out again instead of
 * stored.
 */
import type { Department, Terminal } from '../../src/restaurants/types';
import { idOf } from './ids';
import { type DemoRestaurant, settingsOf, tihorechye, vyshnehrad } from './restaurants';

/** Minutes from midnight, restaurant time. */
export interface OpeningHours {
  opens: number;
  /**
   * The first minute when the point is closed. It must be greater than opens: hours that run past
   * midnight, such as 18 to 2, would match no minute.
   */
  closes: number;
}

/**
 * Takes whole hours: hours(9, 23) gives 540 and 1380, and hours(0, 24) ends at 1440, one past the
 * last minute of a day.
 */
const hours = (opens: number, closes: number): OpeningHours => ({ opens: opens * 60, closes: closes * 60 });

/** One point of each town never closes, so that the demo takes orders at any time of day. */
const ROUND_THE_CLOCK = hours(0, 24);

/** A restaurant point. */
export interface Point {
  restaurant: DemoRestaurant;
  /** Part of its ids. */
  key: string;
  name: string;
  address: string;
  hours: OpeningHours;
  tables: number;
  /** Cooks for chosen times only. */
  isPlanned?: boolean;
  /** Minutes by which its orders are late. */
  delay?: number;
}

export const lipovaya: Point = {
  restaurant: tihorechye,
  key: 'lipovaya',
  name: 'Лисавета на Липовой',
  address: 'ул. Липовая, 12',
  hours: ROUND_THE_CLOCK,
  tables: 18,
};

export const naberezhnaya: Point = {
  restaurant: tihorechye,
  key: 'naberezhnaya',
  name: 'Лисавета у реки',
  address: 'Речная набережная, 5',
  hours: hours(9, 23),
  tables: 12,
};

export const lesnoy: Point = {
  restaurant: tihorechye,
  key: 'lesnoy',
  name: 'Лисавета в Сосновом Бору',
  address: 'Лесной проспект, 31',
  hours: hours(10, 22),
  tables: 0,
  isPlanned: true,
};

export const ratusha: Point = {
  restaurant: vyshnehrad,
  key: 'ratusha',
  name: 'Лисавета біля Ратуші',
  address: 'площа Ринок, 3',
  hours: ROUND_THE_CLOCK,
  tables: 16,
};

export const zamostya: Point = {
  restaurant: vyshnehrad,
  key: 'zamostya',
  name: 'Лисавета на Замості',
  address: 'вул. Мостова, 27',
  hours: hours(10, 22),
  tables: 0,
  delay: 20,
};

const points: readonly Point[] = [lipovaya, naberezhnaya, lesnoy, ratusha, zamostya];

export const terminalId = (point: Point): string => idOf('terminal', point.restaurant.Alias, point.key);

/**
 * Compares against ids computed afresh for each point. An unknown id gives undefined, so the
 * caller has to handle it.
 */
export const pointByTerminalId = (id: string): Point | undefined =>
  points.find((point) => terminalId(point) === id);

/** `now` in ms since the epoch. */
export function isOpen(point: Point, now: number): boolean {
  const gmt = settingsOf(point.restaurant.ID).GMT ?? 0;
  // Shifts UTC minutes to restaurant time before the remainder drops whole days. At 22:00 UTC and
  // GMT 3, 1320 + 180 = 1500 leaves 60, which is 01:00.
  const minute = Math.floor(now / 60_000 + gmt * 60) % (24 * 60);
  return minute >= point.hours.opens && minute < point.hours.closes;
}

/**
 * DepartmentID must be built from the same parts as the ID in departmentOf, or terminals would
 * point to no department.
 */
function terminalAt(point: Point, now: number): Terminal {
  const { restaurant } = point;
  return {
    ID: terminalId(point),
    Name: point.name,
    Address: point.address,
    City: restaurant.town,
    Active: true,
    CanOrderSelfService: true,
    IsTemporarilyNonActive: false,
    TemporarilyUnavailableForDelivery: false,
    NotWorkingOnScheduleNow: !isOpen(point, now),
    DepartmentID: idOf('department', restaurant.Alias, point.key),
    RestaurantID: restaurant.ID,
    OrganizationID: idOf('organization', restaurant.Alias),
    InHallSetting: { HallTablesNumber: point.tables },
    SelfServiceSetting: {},
    DeliverySetting: {},
    PayTypeSort: [],
  };
}

/**
 * The default is the machine's clock, without the offset that Demo.now() adds, so pass now where
 * that offset counts. An unknown restaurant gives an empty list.
 */
export const terminalsOf = (restaurantId: string, now = Date.now()): readonly Terminal[] =>
  points.filter((point) => point.restaurant.ID === restaurantId).map((point) => terminalAt(point, now));

/** The point's kitchen, which serves delivery districts. */
export const departmentOf = (point: Point, now: number): Department => ({
  ID: idOf('department', point.restaurant.Alias, point.key),
  Name: point.name,
  Active: true,
  RestaurantID: point.restaurant.ID,
  Terminals: [terminalAt(point, now)],
});
