/*
 * Wraps a fixed list of map objects so that they can be filtered, measured and changed together.
 * The function at the end flattens its source, putting the members of a collection in its place,
 * and hands the list to the result class. Searches return a new result over the matching objects,
 * while the setters change the objects themselves and return the same result for chaining.
 */
import type { MapPoint } from '../layout';
import type { MapEvent } from './events';
import { type GeoObject, GeoObjectCollection, Polygon } from './geoObjects';
import { type Bounds, boundsOf } from './projection';

/** The objects that were on the map when it was asked, and questions to them. */
class GeoQueryResult {
  constructor(private readonly objects: readonly GeoObject[]) {}

  get(index: number): GeoObject | undefined {
    return this.objects[index];
  }

  getLength(): number {
    return this.objects.length;
  }

  getBounds(): Bounds | null {
    // An object without bounds adds nothing; the others add their two corners as points. With no
    // points at all the answer is null.
    return boundsOf(this.objects.flatMap((object) => object.getBounds() ?? []));
  }

  each(visit: (object: GeoObject) => void): void {
    this.objects.forEach((object) => {
      visit(object);
    });
  }

  /** @param condition a name and a value, as in `geometry.type = "Polygon"` or `properties.districtId = "5"` */
  search(condition: string): GeoQueryResult {
    // `properties.districtId = "5"` splits into `properties`, `districtId` and `5`. The quotes may
    // be left out, and `==` works like `=`.
    const [, kind, name = '', value] =
      /^(\w+)\.([\w.]+)\s*={1,2}\s*["']?(.*?)["']?$/.exec(condition.trim()) ?? [];
    if (!kind) throw new Error(`Can't search for ${condition}`);
    const found = (object: GeoObject) =>
      kind === 'geometry'
        ? object instanceof Polygon
          ? 'Polygon'
          : 'Point'
        : object[kind === 'options' ? 'options' : 'properties'].get(name);
    // Both sides are compared as text, so a property that holds the number 5 matches `"5"`.
    return new GeoQueryResult(this.objects.filter((object) => String(found(object)) === value));
  }

  searchContaining(point: MapPoint): GeoQueryResult {
    return new GeoQueryResult(
      this.objects.filter((object) => object instanceof Polygon && object.geometry.contains(point)),
    );
  }

  setOptions(changes: string | Record<string, unknown>, value?: unknown): this {
    this.each((object) => object.options.set(changes, value));
    return this;
  }

  addEvents(types: string | readonly string[], handler: (event: MapEvent) => void): this {
    this.each((object) => object.events.add(types, handler));
    return this;
  }

  // biome-ignore lint/suspicious/noThenProperty: pages wait for its objects by this name
  then(onReady?: () => void): Promise<void> {
    // `await` on a result calls this method. The callback gets no argument, so the wait ends with
    // undefined; handing over the result itself would make the promise call `then` on it again
    // without end.
    return Promise.resolve().then(() => onReady?.());
  }
}

export const geoQuery = (source: GeoObject | readonly GeoObject[]): GeoQueryResult =>
  new GeoQueryResult(
    [source].flat().flatMap((object) => (object instanceof GeoObjectCollection ? object.all() : [object])),
  );
