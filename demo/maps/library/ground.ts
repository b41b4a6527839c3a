import type { Spot, TownPlan } from '../../data/towns';
import { curve, pointOf, type Town } from '../layout';
import { pathOf } from './names';
import { type Place, placeOf, worldSize } from './projection';

/** Shapes are drawn in pixels of this zoom, and scaled to the one that is shown. */
export const DRAWN_ZOOM = 16;

/** A spot of the town as it is drawn, in pixels from the town's centre. */
export function drawn(town: Town, spot: Spot): readonly [x: number, y: number] {
  const origin = originOf(town);
  const place = placeOf(pointOf(town.plan, spot));
  const size = worldSize(DRAWN_ZOOM);
  return [(place.x - origin.x) * size, (place.y - origin.y) * size];
}

export const originOf = ({ plan }: Town): Place => placeOf(plan.centre);

/** Pixels of a metre there. */
export const metreOf = (plan: TownPlan, zoom: number): number =>
  worldSize(zoom) / (40_075_017 * Math.cos((plan.centre[0] * Math.PI) / 180));

const lineIn = (town: Town) => (spots: readonly Spot[]) => pathOf(spots.map((spot) => drawn(town, spot)));

/** Woods, parks and squares, as markup. Zones lie over them. */
export function landOf(town: Town): string {
  const { plan, streets } = town;
  const line = lineIn(town);
  const area = (kind: string, spots: readonly Spot[]) => `<path class="${kind}" d="${line(spots)}Z"/>`;
  return [
    ...plan.woods.map(round).flatMap((outline) => [area('wood', outline), area('trees', outline)]),
    ...plan.parks.flatMap(({ outline }) => [area('park', outline), area('trees', outline)]),
    ...streets.filter(({ isSquare }) => isSquare).map(({ course }) => area('square', course)),
  ].join('');
}

const round = (corners: readonly Spot[]) => curve([...corners, ...corners.slice(0, 1)]);

/** Water, streets, trees and houses, as markup. They stand out from the zones below. */
export function buildingsOf(town: Town): string {
  const { plan, streets, houses, trees } = town;
  const line = lineIn(town);
  const river = line(curve(plan.river?.course ?? []));
  const width = (plan.river?.width ?? 0) * metreOf(plan, DRAWN_ZOOM);
  const ways = [
    ...plan.roads.map((course) => ({ d: line(curve(course)), kind: '' })),
    ...streets
      .map((street) => ({ d: line(street.line), kind: street.isMain ? ' main' : '' }))
      .sort((one, other) => one.kind.length - other.kind.length),
  ];
  const draw = (part: 'casing' | 'road') =>
    ways.map(({ d, kind }) => `<path class="${part}${kind}" d="${d}"/>`).join('');
  return [
    `<path class="garden" d="${trees.map((tree) => `${line([tree])}h0`).join('')}"/>`,
    `<path class="bank" stroke-width="${width + 3}" d="${river}"/>`,
    `<path class="river" stroke-width="${width}" d="${river}"/>`,
    ...plan.lakes.map((outline) => `<path class="lake" d="${line(round(outline))}Z"/>`),
    draw('casing'),
    draw('road'),
    ...houses.map(
      ({ street, number, outline }) =>
        `<path class="house" role="img" aria-label="${street}, ${number}" d="${line(outline)}Z"/>`,
    ),
  ].join('');
}
