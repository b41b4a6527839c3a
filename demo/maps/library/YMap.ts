/*
 * Holds the map's current view and changes it on behalf of the page and of the guest's hands.
 * Views asked for are first brought within the limits of zoom and area. During a movement each
 * step goes through show, which lets the canvas push its sheet and tells the page nothing. At
 * rest, settle has the canvas draw sharp and fires boundschange if the view differs from the one
 * last told. Starting a movement ends the one before it, so two never compete for the view.
 */
import type { MapPoint } from '../layout';
import { Canvas, type View } from './Canvas';
import { Events } from './events';
import { Fields } from './Fields';
import { GeoObjectCollection, Polygon } from './geoObjects';
import { letDrag, listen, type Pixel } from './gestures';
import { type Bounds, type Place, placeOf, pointAt, worldSize } from './projection';

const LEAST_ZOOM = 4;
const MOST_ZOOM = 20;

/** In ms. */
const PAN_TIME = 500;

/** After the last turn of the wheel, in ms, the map is drawn sharp. */
const REST = 140;

/**
 * When the limits cross, there is no room to choose and the middle is taken: limits 6 and 4 give
 * 5. Otherwise 25 between 4 and 20 gives 20.
 */
const between = (least: number, value: number, most: number) =>
  least > most ? (least + most) / 2 : Math.min(most, Math.max(least, value));

interface MoveOptions {
  /** In ms; at once when absent. */
  duration?: number;
}

export class YMap {
  readonly events = new Events();
  readonly options: Fields;
  readonly geoObjects = new GeoObjectCollection();
  private readonly canvas: Canvas;
  private view: View;
  /** What pages were last told of. */
  private told: View;
  /** What the guest can't leave. */
  private area?: { upperLeft: Place; lowerRight: Place };
  /**
   * Ends the running movement where it is; does nothing when the map is at rest.
   */
  private stopMoving = () => {};
  private resting?: number;

  constructor(
    host: string | HTMLElement,
    { center, zoom }: { center: MapPoint; zoom: number },
    options?: Record<string, unknown>,
  ) {
    const element = typeof host === 'string' ? document.getElementById(host) : host;
    if (!element) throw new Error(`There is no element ${host}`);
    this.view = { centre: placeOf(center), zoom };
    this.told = this.view;
    this.options = new Fields(options, () => this.restrict());
    this.canvas = new Canvas(element, this.view, this.geoObjects);
    this.geoObjects.balloonHost = this.canvas;
    // Set after the canvas exists, because each later change in the collection, however deep,
    // leads to a drawing.
    this.geoObjects.onAnyChange = () => this.canvas.drawObjects();
    new ResizeObserver(() => {
      // A new size changes how far the centre may lie from the edges of the area, so the view is
      // limited again before it is drawn.
      if (this.canvas.measure()) this.settle(this.allowed(this.view));
    }).observe(this.canvas.root);
    this.obeyHands();
  }

  getZoom = (): number => this.view.zoom;

  getCenter = (): MapPoint => pointAt(this.view.centre);

  getBounds(): Bounds {
    const { width, height } = this.canvas;
    // Pixels grow downwards and latitude upwards, so the lower left corner is the south-west and
    // the upper right one the north-east.
    return [this.canvas.pointAtPixel(0, height), this.canvas.pointAtPixel(width, 0)];
  }

  setCenter(center: MapPoint, zoom = this.view.zoom, { duration = 0 }: MoveOptions = {}): Promise<void> {
    return this.moveTo({ centre: placeOf(center), zoom }, duration);
  }

  panTo(center: MapPoint, { duration = PAN_TIME }: MoveOptions = {}): Promise<void> {
    return this.moveTo({ centre: placeOf(center), zoom: this.view.zoom }, duration);
  }

  /** Shows the whole of it, as near as can be. */
  setBounds([southWest, northEast]: Bounds, { duration = 0 }: MoveOptions = {}): Promise<void> {
    const [lowerLeft, upperRight] = [placeOf(southWest), placeOf(northEast)];
    const centre = { x: (lowerLeft.x + upperRight.x) / 2, y: (lowerLeft.y + upperRight.y) / 2 };
    // The smaller ratio is the one at which both sides fit. South has the larger y, hence the
    // reversed subtraction.
    const fitting = Math.min(
      this.canvas.width / (upperRight.x - lowerLeft.x),
      this.canvas.height / (lowerLeft.y - upperRight.y),
    );
    // The world doubles with each level, so a ratio of 1024 times the world's size at zoom 0 means
    // zoom 10. Bounds of a single point give infinity and leave the zoom as it is.
    const zoom = fitting > 0 && Number.isFinite(fitting) ? Math.log2(fitting / worldSize(0)) : this.view.zoom;
    return this.moveTo({ centre, zoom }, duration);
  }

  private restrict(): void {
    const { width, height } = this.canvas;
    if (!this.options.get('restrictMapArea')) this.area = undefined;
    else if (!this.area && width > 0 && height > 0) {
      // Taken from what the map shows at this moment and kept until the option is switched off;
      // setting other options doesn't move it.
      this.area = { upperLeft: this.canvas.placeAt(0, 0), lowerRight: this.canvas.placeAt(width, height) };
    }
  }

  /** The nearest view that the map may have. */
  private allowed({ centre, zoom }: View): View {
    const { area, canvas } = this;
    if (!area) return { centre, zoom: between(LEAST_ZOOM, zoom, MOST_ZOOM) };
    // The larger ratio is needed here, so that neither side of the screen reaches beyond the area.
    // It replaces the general lower limit of zoom.
    const widest = Math.max(
      canvas.width / (area.lowerRight.x - area.upperLeft.x),
      canvas.height / (area.lowerRight.y - area.upperLeft.y),
    );
    const near = between(Math.log2(widest / worldSize(0)), zoom, MOST_ZOOM);
    // Half a screen in the units of places. If the area spans x from 0.4 to 0.6 and half a screen
    // is 0.05, the centre may lie from 0.45 to 0.55.
    const half = (pixels: number) => pixels / 2 / worldSize(near);
    return {
      zoom: near,
      centre: {
        x: between(area.upperLeft.x + half(canvas.width), centre.x, area.lowerRight.x - half(canvas.width)),
        y: between(area.upperLeft.y + half(canvas.height), centre.y, area.lowerRight.y - half(canvas.height)),
      },
    };
  }

  /** The map has come to rest. */
  private settle(view: View): void {
    this.view = view;
    this.canvas.draw(view);
    // Compared with what was last told, not with the last view, which the steps of a movement have
    // already changed. It is updated before firing, so a handler may move the map again without
    // the same change being told twice.
    const before = this.told;
    this.told = view;
    if (before.zoom === view.zoom && before.centre.x === view.centre.x && before.centre.y === view.centre.y)
      return;
    this.events.fire('boundschange', {
      newZoom: view.zoom,
      oldZoom: before.zoom,
      newCenter: this.getCenter(),
    });
  }

  private show(view: View): void {
    this.view = this.allowed(view);
    this.canvas.show(this.view);
  }

  /** Ends at the latest when its time is over: out of sight a browser draws no frames. */
  private moveTo(wanted: View, duration: number): Promise<void> {
    // Has to come before the view is read: it settles the earlier movement at its present place
    // and resolves its promise, and the new one starts from there.
    this.stopMoving();
    const from = this.view;
    const to = this.allowed(wanted);
    if (duration === 0 || matchMedia('(prefers-reduced-motion: reduce)').matches) {
      this.settle(to);
      return Promise.resolve();
    }
    return new Promise((resolve) => {
      const begin = performance.now();
      let frame = 0;
      const end = (view: View) => {
        cancelAnimationFrame(frame);
        clearTimeout(timer);
        // Reset before settling, because a handler of boundschange may start another movement,
        // which would otherwise end this one a second time or lose its own way to be stopped.
        this.stopMoving = () => {};
        this.settle(view);
        resolve();
      };
      const timer = setTimeout(() => end(to), duration);
      const step = () => {
        // The share of the way still left, falling fast and then slowly. At half time it is 0.5
        // cubed, 0.125, so a zoom from 10 to 12 has reached 11.75.
        const left = (1 - Math.min(1, (performance.now() - begin) / duration)) ** 3;
        const part = (start: number, goal: number) => goal + (start - goal) * left;
        this.show({
          zoom: part(from.zoom, to.zoom),
          centre: { x: part(from.centre.x, to.centre.x), y: part(from.centre.y, to.centre.y) },
        });
        frame = requestAnimationFrame(step);
      };
      this.stopMoving = () => end(this.view);
      frame = requestAnimationFrame(step);
    });
  }

  /** The view in which the place that is under one pixel is under the other. */
  private carried(from: Pixel, to: Pixel, by = 0): View {
    // The zoom is limited before the centre is computed; otherwise the map would slide sideways
    // when zooming at a limit. With an unchanged zoom, going from x 100 to 150 moves the centre 50
    // pixels to the left.
    const { zoom } = this.allowed({ ...this.view, zoom: this.view.zoom + by });
    const { width, height } = this.canvas;
    const held = this.canvas.placeAt(from.x, from.y);
    const size = worldSize(zoom);
    return {
      zoom,
      centre: { x: held.x - (to.x - width / 2) / size, y: held.y - (to.y - height / 2) / size },
    };
  }

  private obeyHands(): void {
    const { root } = this.canvas;
    listen(root, {
      onHold: () => this.stopMoving(),
      onCarry: (from, to, zoom) => this.show(this.carried(from, to, zoom)),
      onWheel: (at, zoom) => {
        this.stopMoving();
        this.show(this.carried(at, at, zoom));
        // Each turn of the wheel restarts the wait, so a series of turns ends in one sharp drawing
        // and at most one event.
        clearTimeout(this.resting);
        this.resting = window.setTimeout(() => this.settle(this.view), REST);
      },
      onRelease: ({ x, y }) => {
        const SWING = 180;
        // A speed of 0.5 along x carries the map 0.5 × 180 = 90 pixels further. A slow release has
        // no duration and settles at once, which draws the carried map sharp.
        const isSwung = Math.hypot(x, y) > 0.15;
        const swung = this.carried({ x: 0, y: 0 }, { x: x * SWING, y: y * SWING });
        void this.moveTo(isSwung ? swung : this.view, isSwung ? PAN_TIME : 0);
      },
      onDoubleTap: (at) => void this.moveTo(this.carried(at, at, 1), 250),
      onTap: ({ x, y }) => this.tap(this.canvas.pointAtPixel(x, y)),
    });
    letDrag(root, (target) => {
      const mark = this.canvas.markOf(target);
      return (
        mark && {
          onMove: (right, down) => {
            if (!mark.options.get('draggable')) return;
            // The shift is added to the mark's present pixel, so right and down must be steps
            // since the last call, not totals since the start.
            const [x, y] = this.canvas.pixelOf(placeOf(mark.geometry.getCoordinates()));
            mark.geometry.setCoordinates(this.canvas.pointAtPixel(x + right, y + down));
          },
          onDrop: () => mark.options.get('draggable') && mark.events.fire('dragend', { target: mark }),
          onTap: () => {
            // Handlers run before the balloon opens, so what they set on the mark is already in
            // it.
            mark.events.fire('click', { target: mark, coords: mark.geometry.getCoordinates() });
            mark.balloon.open();
          },
        }
      );
    });
  }

  /** The uppermost area takes a tap, unless it lets taps through to the map. */
  private tap(coords: MapPoint): void {
    // Objects come in the order in which they were added, so the last match is taken as the
    // uppermost.
    const area = this.geoObjects
      .all()
      .filter((object) => object instanceof Polygon && object.geometry.contains(coords))
      .filter((object) => object.options.get('interactivityModel') !== 'default#transparent')
      .at(-1);
    if (!area) {
      this.canvas.closeBalloon();
      this.events.fire('click', { target: this, coords });
      return;
    }
    area.balloon.open(coords);
    area.events.fire('click', { target: area, coords });
  }
}
