/*
 * Models what a page puts on the map as a tree: objects with geometry, properties and options,
 * held in collections that may hold further collections. Changes climb from parent to parent, and
 * a collection with a listener passes them on to the map. Requests for a balloon climb the same
 * way until a collection knows who can show it. Options not set on an object are looked up in the
 * collections around it.
 */
import { isWithin, type MapPoint } from '../layout';
import { Events } from './events';
import { Fields } from './Fields';
import { type Bounds, boundsOf } from './projection';

/** Shows and hides the balloon of an object; the map gives it. */
interface BalloonHost {
  openBalloon(object: GeoObject, point?: MapPoint): void;
  closeBalloon(object: GeoObject): void;
}

interface Parent {
  readonly options: Fields;
  onChange(): void;
  host(): BalloonHost | undefined;
}

export abstract class GeoObject {
  readonly events = new Events();
  readonly properties: Fields;
  readonly options: Fields;
  parent?: Parent;
  /**
   * The host is sought at each call, so these do nothing while the object isn't on a map.
   */
  readonly balloon = {
    open: (point?: MapPoint) => this.parent?.host()?.openBalloon(this, point),
    close: () => this.parent?.host()?.closeBalloon(this),
  };

  constructor(properties?: object, options?: object) {
    this.properties = new Fields({ ...properties }, () => this.onChange());
    // The parent is looked up at each reading, so options of a collection count even if the object
    // was added later. Properties have no such fallback.
    this.options = new Fields(
      { ...options },
      () => this.onChange(),
      () => this.parent?.options,
    );
  }

  abstract getBounds(): Bounds | null;

  protected onChange(): void {
    this.parent?.onChange();
  }
}

type Ring = readonly MapPoint[];

export class Polygon extends GeoObject {
  /**
   * A point counts as inside if it is within the first ring and in none of the others. Without
   * rings nothing is inside.
   */
  readonly geometry = {
    getType: () => 'Polygon',
    getCoordinates: () => this.rings,
    getBounds: () => this.getBounds(),
    /** Further rings are holes. */
    contains: (point: MapPoint) =>
      isWithin(point, this.rings[0] ?? []) && !this.rings.slice(1).some((hole) => isWithin(point, hole)),
  };

  constructor(
    private readonly rings: readonly Ring[],
    properties?: object,
    options?: object,
  ) {
    super(properties, options);
  }

  getBounds = (): Bounds | null => boundsOf(this.rings.flat());
}

export class Placemark extends GeoObject {
  readonly geometry = {
    getType: () => 'Point',
    getCoordinates: () => this.point,
    setCoordinates: (point: MapPoint) => {
      // Stored before the change is announced, because the canvas reads the coordinates during
      // that call.
      this.point = point;
      this.onChange();
    },
    getBounds: () => this.getBounds(),
    contains: () => false,
  };

  constructor(
    private point: MapPoint,
    properties?: object,
    options?: object,
  ) {
    super(properties, options);
  }

  getBounds = (): Bounds | null => boundsOf([this.point]);
}

export class GeoObjectCollection<T extends GeoObject = GeoObject> extends GeoObject implements Parent {
  private children: (T | GeoObjectCollection<T>)[] = [];
  balloonHost?: BalloonHost;

  add(child: T | GeoObjectCollection<T>): this {
    child.parent = this;
    this.children.push(child);
    this.onChange();
    return this;
  }

  remove(child: GeoObject): this {
    // Closed before the change is announced, since the following drawing refills an open balloon
    // without asking whether its object is still there.
    child.balloon.close();
    this.children = this.children.filter((other) => other !== child);
    this.onChange();
    return this;
  }

  get(index: number): T | GeoObjectCollection<T> | undefined {
    return this.children[index];
  }

  getLength(): number {
    return this.children.length;
  }

  each(visit: (child: T | GeoObjectCollection<T>) => void): void {
    // Walks a copy, so the visitor may remove children without others being skipped.
    for (const child of [...this.children]) visit(child);
  }

  /** Those of its collections included. */
  all(): readonly T[] {
    // Goes depth first in order of adding; the map relies on this order to find the uppermost
    // area.
    return this.children.flatMap((child) => (child instanceof GeoObjectCollection ? child.all() : [child]));
  }

  getBounds(): Bounds | null {
    // Each child adds its two corners as points, and one without bounds adds none.
    return boundsOf(this.children.flatMap((child) => child.getBounds() ?? []));
  }

  host(): BalloonHost | undefined {
    // The nearest host on the way up wins; the map sets one on its outermost collection.
    return this.balloonHost ?? this.parent?.host();
  }

  override onChange(): void {
    // The parent hears of the change first, then the listener of this collection.
    super.onChange();
    this.onAnyChange?.();
  }

  /** Told of every change in it and in what it holds. */
  onAnyChange?: () => void;
}
