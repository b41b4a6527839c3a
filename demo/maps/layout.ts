import type { Spot, StreetPlan, TownPlan } from '../data/towns';

/** [latitude, longitude] */
export type MapPoint = readonly [number, number];

export interface Street extends StreetPlan {
  /** Its middle line, in steps of a few metres. */
  line: readonly Spot[];
  /** Metres. */
  width: number;
}

export interface House {
  street: string;
  /** "5", or "5к2" for a house behind number 5. */
  number: string;
  at: Spot;
  outline: readonly Spot[];
}

/** A town as it stands, with its houses along the streets. */
export interface Town {
  plan: TownPlan;
  streets: readonly Street[];
  houses: readonly House[];
  /** Those of the gardens; woods and parks are all trees. */
  trees: readonly Spot[];
}

const METRES_A_DEGREE = 111_320;

const stretch = ({ centre: [latitude] }: TownPlan) => METRES_A_DEGREE * Math.cos((latitude * Math.PI) / 180);

/** In degrees, to a tenth of a metre. */
export function pointOf(plan: TownPlan, [east, north]: Spot): MapPoint {
  const [latitude, longitude] = plan.centre;
  return [
    Number((latitude + north / METRES_A_DEGREE).toFixed(6)),
    Number((longitude + east / stretch(plan)).toFixed(6)),
  ];
}

export const spotOf = (plan: TownPlan, [latitude, longitude]: MapPoint): Spot => [
  (longitude - plan.centre[1]) * stretch(plan),
  (latitude - plan.centre[0]) * METRES_A_DEGREE,
];

export const distance = (one: Spot, other: Spot): number =>
  Math.sqrt((one[0] - other[0]) ** 2 + (one[1] - other[1]) ** 2);

/** A curve through the points, in short straight steps. One that ends where it began has no corner there. */
export function curve(points: readonly Spot[]): readonly Spot[] {
  const STEPS = 12;
  const isRound = points[0] === points.at(-1);
  const line: Spot[] = [];
  for (let index = 0; index + 1 < points.length; index++) {
    const from = points[index] as Spot;
    const to = points[index + 1] as Spot;
    const before = points[index - 1] ?? (isRound ? (points.at(-2) as Spot) : from);
    const after = points[index + 2] ?? (isRound ? (points[1] as Spot) : to);
    const along = (axis: 0 | 1, t: number) =>
      from[axis] +
      0.5 *
        t *
        (to[axis] -
          before[axis] +
          t *
            (2 * before[axis] -
              5 * from[axis] +
              4 * to[axis] -
              after[axis] +
              t * (3 * (from[axis] - to[axis]) + after[axis] - before[axis])));
    for (let step = 0; step < STEPS; step++) line.push([along(0, step / STEPS), along(1, step / STEPS)]);
  }
  return [...line, ...points.slice(-1)];
}

const closed = (corners: readonly Spot[]): readonly Spot[] => [...corners, ...corners.slice(0, 1)];

function streetOf(plan: StreetPlan): Street {
  const line = plan.isSquare ? closed(plan.course) : curve(plan.course);
  return { ...plan, line, width: plan.isMain ? 16 : 10 };
}

export function distanceToLine(spot: Spot, line: readonly Spot[]): number {
  let least = Number.POSITIVE_INFINITY;
  for (let index = 0; index + 1 < line.length; index++) {
    const from = line[index] as Spot;
    const to = line[index + 1] as Spot;
    const dx = to[0] - from[0];
    const dy = to[1] - from[1];
    const along = ((spot[0] - from[0]) * dx + (spot[1] - from[1]) * dy) / (dx * dx + dy * dy || 1);
    const part = Math.min(1, Math.max(0, along));
    least = Math.min(least, distance(spot, [from[0] + part * dx, from[1] + part * dy]));
  }
  return least;
}

/** Whether the outline runs round the spot: a line from there to the north crosses it an odd number of times. */
export function isWithin([x, y]: Spot, outline: readonly Spot[]): boolean {
  const crossings = outline.filter(([fromX, fromY], index) => {
    const [toX, toY] = outline[(index + 1) % outline.length] as Spot;
    return fromX > x !== toX > x && y < fromY + ((x - fromX) / (toX - fromX)) * (toY - fromY);
  });
  return crossings.length % 2 === 1;
}

interface Way {
  line: readonly Spot[];
  /** West, south, east and north end. */
  ends: readonly [number, number, number, number];
  /** Metres from its middle that stay free. */
  free: number;
}

function wayOf(line: readonly Spot[], free: number): Way {
  const [east, north] = [line.map(([x]) => x), line.map(([, y]) => y)];
  return { line, free, ends: [Math.min(...east), Math.min(...north), Math.max(...east), Math.max(...north)] };
}

function comesNear(
  { line, ends: [west, south, east, north], free }: Way,
  spot: Spot,
  radius: number,
): boolean {
  const reach = free + radius;
  const [x, y] = spot;
  // Most of a town is far away, and that is quickly seen.
  if (x < west - reach || x > east + reach || y < south - reach || y > north + reach) return false;
  return distanceToLine(spot, line) < reach;
}

/** The same numbers in every run, so that a house stands where it stood. */
function chance(seed: string): () => number {
  let state = [...seed].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) >>> 0, 7);
  return () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 32;
  };
}

/** Places along a line, every `gap` metres, with the direction there. */
function* walk(line: readonly Spot[], gap: () => number) {
  let next = gap();
  let passed = 0;
  for (let index = 0; index + 1 < line.length; index++) {
    const from = line[index] as Spot;
    const to = line[index + 1] as Spot;
    const length = distance(from, to);
    const ahead: Spot = [(to[0] - from[0]) / length, (to[1] - from[1]) / length];
    for (; next <= passed + length; next += gap()) {
      const rest = next - passed;
      yield { spot: [from[0] + ahead[0] * rest, from[1] + ahead[1] * rest] as Spot, ahead, metres: next };
    }
    passed += length;
  }
}

/** Fences and trees between a house and what is beside it, in metres. */
const YARD = 4;

/** Every fifth house or so has another one behind it. */
const BEHIND = 5;

/** Tells where a house of some depth can stand: not in streets, water, parks and squares. */
function groundOf(plan: TownPlan, streets: readonly Street[]): (at: Spot, depth: number) => boolean {
  const { river } = plan;
  const ways = [
    ...streets.map(({ line, width }) => wayOf(line, width / 2 + YARD - 1)),
    ...plan.roads.map((course) => wayOf(curve(course), 8)),
    ...(river ? [wayOf(curve(river.course), river.width / 2 + 12)] : []),
  ];
  const open = [
    ...plan.lakes,
    ...plan.parks.map(({ outline }) => outline),
    ...streets.filter((street) => street.isSquare).map((street) => street.course),
  ].map((outline) => wayOf(closed(outline), 0));
  return (at, depth) =>
    !ways.some((way) => comesNear(way, at, depth / 2)) &&
    !open.some((place) => isWithin(at, place.line) || comesNear(place, at, depth / 2));
}

function layOut(plan: TownPlan): Town {
  const streets = plan.streets.map(streetOf);
  const isGround = groundOf(plan, streets);
  const houses: (House & { radius: number })[] = [];
  const trees: Spot[] = [];

  /** @returns whether there was room for the house */
  function build(house: Pick<House, 'street' | 'number' | 'at'>, ahead: Spot, width: number, depth: number) {
    const { at } = house;
    const radius = Math.hypot(width, depth) / 2;
    if (houses.some((other) => distance(at, other.at) < radius + other.radius)) return false;
    if (!isGround(at, depth)) return false;
    const corner = (along: number, aside: number): Spot => [
      at[0] + (ahead[0] * along * width - ahead[1] * aside * depth) / 2,
      at[1] + (ahead[1] * along * width + ahead[0] * aside * depth) / 2,
    ];
    houses.push({ ...house, radius, outline: [corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)] });
    return true;
  }

  for (const { name: street, line, width, bare: [bareFrom, bareTo] = [0, 0] } of streets) {
    // Odd numbers stand on the left.
    for (const side of [1, -1]) {
      const random = chance(`${plan.key} ${street} ${side}`);
      let number = side === 1 ? 1 : 2;
      for (const { spot, ahead, metres } of walk(line, () => 27 + random() * 8)) {
        if (metres > bareFrom && metres < bareTo) continue;
        const [length, depth] = [15 + random() * 7, 10 + random() * 4];
        const beside = (metresAside: number, further = 0): Spot => [
          spot[0] - ahead[1] * side * metresAside + ahead[0] * further,
          spot[1] + ahead[0] * side * metresAside + ahead[1] * further,
        ];
        const near = width / 2 + YARD + depth / 2;
        if (!build({ street, number: String(number), at: beside(near) }, ahead, length, depth)) continue;
        const behind = near + depth + 14;
        if (number % BEHIND === 0) {
          build({ street, number: `${number}к2`, at: beside(behind) }, ahead, length * 0.8, depth);
        }
        trees.push(beside(behind - 8 * random(), 12 * random() - 16), beside(behind + 14 * random(), 14));
        number += 2;
      }
    }
  }
  return { plan, streets, houses, trees: trees.filter((tree) => isGround(tree, 2)) };
}

const towns = new Map<TownPlan, Town>();

/** Built when it is first asked for. */
export function townOf(plan: TownPlan): Town {
  const town = towns.get(plan) ?? layOut(plan);
  towns.set(plan, town);
  return town;
}
