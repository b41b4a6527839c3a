/*
 * Turns a centre and a zoom into pixels. An SVG sheet carries land, areas, buildings and names,
 * while marks and the balloon are HTML elements beside it in the same root. Two views are kept
 * apart: the sheet's content is laid out for the view it was last drawn for, whereas marks and
 * balloon follow the current one. Shapes of towns and polygons are built once at a fixed zoom and
 * reused by changing their transform. The root has to be measured before drawing, since
 * conversions between places and pixels start from its middle.
 */
import { townPlans } from '../../data/towns';
import { type MapPoint, type Town, townOf } from '../layout';
import { type GeoObject, type GeoObjectCollection, Placemark, Polygon } from './geoObjects';
import { buildingsOf, DRAWN_ZOOM, drawn, landOf, metreOf, originOf } from './ground';
import { namesOf, pathOf } from './names';
import { type Place, placeOf, pointAt, worldSize } from './projection';
import { termsAddress } from './service';
import { style } from './style';

/** What the map shows. */
export interface View {
  centre: Place;
  zoom: number;
}

const SVG = 'http://www.w3.org/2000/svg';

/** Colours of the pins by the name of their preset. */
const pins: Readonly<Record<string, string>> = { violet: '#b51eff', green: '#1bad03', blue: '#1e98ff' };

/** A shape on the sheet, drawn around a place of its own: far from there, numbers get too large to be exact. */
interface Shape {
  element: SVGElement;
  origin: Place;
}

/**
 * Halves the way between the two corners: (56, 60) and (58, 64) give (57, 62). An object without
 * bounds gives undefined.
 */
function centreOf(object: GeoObject): MapPoint | undefined {
  const [southWest, northEast] = object.getBounds() ?? [];
  return southWest && northEast && [(southWest[0] + northEast[0]) / 2, (southWest[1] + northEast[1]) / 2];
}

/**
 * Draws the map. While it moves, the sheet is only pushed and stretched, which costs a browser next to nothing;
 * when it has come to rest, everything is drawn sharp for the new view.
 */
export class Canvas {
  readonly root = document.createElement('div');
  width = 0;
  height = 0;
  private readonly sheet = document.createElementNS(SVG, 'svg');
  /**
   * The sheet has to be initialised before the layers, which append themselves to it. Their order
   * here is the order of painting, so names end up above buildings, and buildings above zones.
   */
  private readonly land = this.layer();
  private readonly zones = this.layer();
  private readonly buildings = this.layer();
  private readonly names = this.layer();
  private readonly towns = new Map<Town, readonly Shape[]>();
  private readonly polygons = new Map<Polygon, Shape>();
  private readonly marks = new Map<Placemark, HTMLElement>();
  /**
   * At most one balloon is open. The point serves objects other than placemarks, whose own
   * coordinates are read afresh instead.
   */
  private balloon?: { object: GeoObject; element: HTMLElement; point?: MapPoint };
  /** The view that the sheet was last drawn for. */
  private drawnFor: View;

  constructor(
    host: HTMLElement,
    private view: View,
    private readonly objects: GeoObjectCollection,
  ) {
    this.drawnFor = view;
    const looks = document.createElement('style');
    looks.textContent = style;
    document.head.append(looks);
    this.root.className = 'ymaps';
    // The layers are already in the sheet at this moment, so the pattern is inserted before them;
    // assigning innerHTML would throw them away.
    this.sheet.insertAdjacentHTML(
      'afterbegin',
      `<defs><pattern id="ymaps-trees" width="22" height="22" patternUnits="userSpaceOnUse">
<g fill="#a9cf86"><circle cx="5" cy="6" r="2.6"/><circle cx="16" cy="10" r="2"/><circle cx="9" cy="17" r="2.3"/></g></pattern></defs>`,
    );
    const terms = document.createElement('a');
    terms.className = 'ymaps-terms';
    terms.href = termsAddress;
    terms.textContent = 'Условия использования';
    this.root.append(this.sheet, terms);
    host.append(this.root);
    // An element outside the document has no size, so the root is attached first, then measured,
    // then drawn.
    this.measure();
    this.draw(view);
  }

  /**
   * Asked of the browser only when it may have changed: each question makes it lay out the whole map.
   * @returns whether it has
   */
  measure(): boolean {
    const { clientWidth, clientHeight } = this.root;
    const isSame = clientWidth === this.width && clientHeight === this.height;
    this.width = clientWidth;
    this.height = clientHeight;
    return !isSame;
  }

  /** Pixels from the upper left corner. */
  pixelOf(place: Place, { centre, zoom }: View = this.view): readonly [x: number, y: number] {
    // A place is a fraction of the world, so its distance from the centre is multiplied by the
    // world's size in pixels at this zoom. The centre itself lands on half the width and half the
    // height. placeAt is the exact inverse.
    const size = worldSize(zoom);
    return [(place.x - centre.x) * size + this.width / 2, (place.y - centre.y) * size + this.height / 2];
  }

  placeAt(x: number, y: number, { centre, zoom }: View = this.view): Place {
    const size = worldSize(zoom);
    return { x: centre.x + (x - this.width / 2) / size, y: centre.y + (y - this.height / 2) / size };
  }

  /** Pushes the sheet to the view. */
  show(view: View): void {
    this.view = view;
    // Finds where the place that was in the upper left corner at the last drawing lies now. The
    // push and the stretch fit together only if the sheet scales around that corner.
    const [x, y] = this.pixelOf(this.placeAt(0, 0, this.drawnFor));
    // One zoom level doubles the scale: drawn for 14 and shown at 15 gives 2. A redraw comes above
    // 4, which is two levels in, below 0.4, or once the corner has moved by more than 0.8 of a
    // side, such as 800 pixels of 1000.
    const scale = 2 ** (view.zoom - this.drawnFor.zoom);
    // What lies beyond the edges is drawn for about a screen.
    if (Math.abs(x) > this.width * 0.8 || Math.abs(y) > this.height * 0.8 || scale > 4 || scale < 0.4) {
      this.draw(view);
      return;
    }
    this.sheet.style.transform = `translate(${x}px, ${y}px) scale(${scale})`;
    // Marks lie outside the sheet, so its transform neither moves nor stretches them; they get new
    // positions while keeping their size.
    this.placeMarks();
  }

  /** Draws everything for the view. */
  draw(view: View): void {
    this.view = view;
    // Has to be set before the drawing steps, which position shapes by it. The transform is
    // cleared because the new positions already contain the whole move.
    this.drawnFor = view;
    this.sheet.style.transform = '';
    this.drawTowns();
    this.drawObjects();
  }

  private layer(around: SVGElement = this.sheet, markup = ''): SVGGElement {
    const layer = around.appendChild(document.createElementNS(SVG, 'g'));
    layer.innerHTML = markup;
    return layer;
  }

  private place({ element, origin }: Shape): void {
    // Uses the view of the last drawing, not the current one: the sheet's own transform adds the
    // difference. Polygons changed in the middle of a movement therefore still fit the stretched
    // sheet.
    const [x, y] = this.pixelOf(origin, this.drawnFor);
    element.setAttribute(
      'transform',
      `translate(${x} ${y}) scale(${2 ** (this.drawnFor.zoom - DRAWN_ZOOM)})`,
    );
  }

  private drawTowns(): void {
    const { zoom } = this.drawnFor;
    const { width, height } = this;
    this.names.replaceChildren();
    this.root.classList.toggle('far', zoom < 14.5);
    for (const plan of townPlans) {
      const [x, y] = this.pixelOf(placeOf(plan.centre), this.drawnFor);
      // Roads and rivers lead this far out of a town.
      const reach = 7500 * metreOf(plan, zoom);
      // A town is passed over only when its centre is further outside the screen than its reach,
      // so roads leading into view from a hidden centre are still drawn.
      if (x < -reach || y < -reach || x > width + reach || y > height + reach) continue;

      const town = townOf(plan);
      let shapes = this.towns.get(town);
      // Markup of a town is made on its first appearance and kept; later drawings change just its
      // position and scale.
      if (!shapes) {
        const origin = originOf(town);
        shapes = [
          { element: this.layer(this.land, landOf(town)), origin },
          { element: this.layer(this.buildings, buildingsOf(town)), origin },
        ];
        this.towns.set(town, shapes);
      }
      for (const shape of shapes) this.place(shape);
      const scale = 2 ** (zoom - DRAWN_ZOOM);
      const metre = metreOf(plan, zoom);
      // Widths follow the ground but have a lower limit so that roads stay visible. At 0.1 pixels
      // per metre and zoom 13, a road would be 1 pixel wide and is given 2.2, with a casing of 2.2
      // + 1.4 = 3.6.
      const widths = {
        road: Math.max(10 * metre, zoom < 13 ? 1 : 2.2),
        main: Math.max(15 * metre, zoom < 13 ? 2 : 4),
      };
      const edge = zoom < 13 ? 0.6 : 1.4;
      for (const [name, pixels] of Object.entries({
        road: widths.road,
        casing: widths.road + edge,
        main: widths.main,
        'main-casing': widths.main + edge,
      })) {
        // Divided by the scale because the shape's transform multiplies it again: at scale 2, a
        // width of 4 pixels is written as 2.
        this.buildings.style.setProperty(`--${name}`, `${pixels / scale}px`);
      }
      // Names are made anew at each drawing, since their positions are counted in pixels of the
      // sheet and not scaled with the shapes.
      const names = namesOf(town, {
        zoom,
        pixelOf: (spot) => {
          const [right, down] = drawn(town, spot);
          return [x + right * scale, y + down * scale];
        },
        // Keeps names up to one screen beyond each edge, so that some are ready when the sheet is
        // pushed. For a width of 800 that is from -800 to 1600.
        isNear: ([left, top]) => left > -width && left < 2 * width && top > -height && top < 2 * height,
      });
      this.layer(this.names, names);
    }
  }

  /** Draws what the page has put on the map, after each change of it. */
  drawObjects(): void {
    const objects = this.objects.all();
    // Elements of objects that are gone are removed first. Deleting the current entry doesn't
    // disturb the walk through a Map.
    for (const [known, { element }] of this.polygons) {
      if (objects.includes(known)) continue;
      element.remove();
      this.polygons.delete(known);
    }
    for (const [known, element] of this.marks) {
      if (objects.includes(known)) continue;
      element.remove();
      this.marks.delete(known);
    }
    for (const object of objects) {
      if (object instanceof Polygon) this.drawPolygon(object);
      else if (object instanceof Placemark) this.drawMark(object);
    }
    if (this.balloon) this.fillBalloon();
    this.placeMarks();
  }

  private drawPolygon(polygon: Polygon): void {
    const rings = polygon.geometry.getCoordinates();
    const [first] = rings[0] ?? [];
    // Without a first point there is no origin to draw around, so a polygon with an empty outer
    // ring gets no shape.
    if (!first) return;
    let shape = this.polygons.get(polygon);
    // The path is computed once, which suffices because a polygon offers no way to replace its
    // rings. Colours and position are renewed at each call.
    if (!shape) {
      const origin = placeOf(first);
      const size = worldSize(DRAWN_ZOOM);
      const element = this.zones.appendChild(document.createElementNS(SVG, 'path'));
      const pixelOf = (point: MapPoint) => {
        const { x, y } = placeOf(point);
        return [(x - origin.x) * size, (y - origin.y) * size] as const;
      };
      element.setAttribute('class', 'zone');
      element.setAttribute('d', rings.map((ring) => `${pathOf(ring.map(pixelOf))}Z`).join(''));
      shape = { element, origin };
      this.polygons.set(polygon, shape);
    }
    const { options } = polygon;
    const looks = {
      fill: options.get('fillColor', '#0066ff99'),
      'fill-opacity': options.get('fillOpacity', 1),
      stroke: options.get('strokeColor', '#0066ff99'),
      'stroke-width': options.get('strokeWidth', 1),
    };
    for (const [name, value] of Object.entries(looks)) shape.element.style.setProperty(name, String(value));
    this.place(shape);
  }

  private drawMark(mark: Placemark): void {
    let element = this.marks.get(mark);
    if (!element) {
      element = document.createElement('div');
      this.marks.set(mark, element);
      this.root.append(element);
    }
    const { options, properties } = mark;
    // The lazy group stops at the first of the listed words: "islands#greenDotIcon" gives "green".
    const preset = /^islands#([a-z]+?)(Dot|Icon|Circle|Stretchy)/.exec(
      options.get<string>('preset') ?? '',
    )?.[1];
    // The page's own colour wins, then the preset's. Without a preset the pin is blue, and a
    // colour name that isn't in the list ends at the same blue.
    const color = options.get<string>('iconColor') ?? pins[preset ?? 'blue'] ?? '#1e98ff';
    element.className = `ymaps-mark${options.get('draggable') ? ' draggable' : ''}`;
    const drawnAs = `<svg width="30" height="42" viewBox="0 0 30 42"><path d="M15 1a14 14 0 0 0-14 14c0 9 9 14 14 25 5-11 14-16 14-25A14 14 0 0 0 15 1Z" stroke="#fff" stroke-width="1.5"/><circle cx="15" cy="15" r="5" fill="#fff"/></svg><span></span>`;
    // The pin is put in once, and later calls only adjust it, so its nodes stay the same during a
    // drag.
    if (!element.firstChild) element.innerHTML = drawnAs;
    element.querySelector('path')?.setAttribute('fill', color);
    const caption = element.querySelector('span') as HTMLElement;
    const text = properties.get<string>('iconCaption') ?? '';
    // Captions are markup, as are balloons.
    if (caption.innerHTML !== text) caption.innerHTML = text;
    caption.hidden = text === '';
    caption.style.maxWidth = `${Number(options.get('iconCaptionMaxWidth', 188)) + 16}px`;
  }

  markOf(target: EventTarget | null): Placemark | undefined {
    // A hit on the pin or caption inside the element counts too. A null target is contained in
    // nothing and gives undefined.
    return [...this.marks].find(([, element]) => element.contains(target as Node))?.[0];
  }

  private placeMarks(): void {
    // Works with the current view, so it has to run after each change of view or coordinates.
    // Rounding puts the elements on whole pixels.
    const push = (element: HTMLElement, point: MapPoint, up = 0) => {
      const [x, y] = this.pixelOf(placeOf(point));
      element.style.transform = `translate(${Math.round(x)}px, ${Math.round(y) - up}px)`;
    };
    for (const [mark, element] of this.marks) push(element, mark.geometry.getCoordinates());
    if (!this.balloon) return;
    const { object, element, point } = this.balloon;
    // Lifted by 40 pixels, about the height of the pin, which is 42. Reading the coordinates here
    // lets the balloon follow a mark that is being dragged.
    if (object instanceof Placemark) push(element, object.geometry.getCoordinates(), 40);
    else if (point) push(element, point);
  }

  openBalloon(object: GeoObject, point = centreOf(object)): void {
    // The old balloon goes first, as its element would otherwise stay in the root with nothing
    // referring to it.
    this.closeBalloon();
    const element = document.createElement('div');
    element.className = 'ymaps-balloon';
    element.innerHTML = '<div><section></section><button type="button" aria-label="Закрыть">×</button></div>';
    // Passes the object along, so this button can't close a balloon that belongs to another
    // object.
    element.querySelector('button')?.addEventListener('click', () => this.closeBalloon(object));
    this.balloon = { object, element, point };
    this.root.append(element);
    this.fillBalloon();
    this.placeMarks();
  }

  private fillBalloon(): void {
    if (!this.balloon) return;
    const { object, element } = this.balloon;
    const part = (name: string) => object.properties.get<string>(name) ?? '';
    const header = part('balloonContentHeader');
    // Non-empty balloonContent replaces the three parts. Otherwise header "A" and body "B" give a
    // bold A followed by B, and an empty header leaves no empty bold element.
    const content =
      part('balloonContent') ||
      `${header && `<b>${header}</b>`}${part('balloonContentBody')}${part('balloonContentFooter')}`;
    const section = element.querySelector('section') as HTMLElement;
    if (section.innerHTML !== content) section.innerHTML = content;
    // An empty balloon is hidden rather than closed, so it appears as soon as a change of the
    // properties gives it content.
    element.hidden = content === '';
  }

  closeBalloon(object = this.balloon?.object): void {
    // Called without an object, it closes whatever is open; called with one, it acts only if the
    // open balloon belongs to that object.
    if (!this.balloon || this.balloon.object !== object) return;
    this.balloon.element.remove();
    this.balloon = undefined;
  }

  pointAtPixel = (x: number, y: number): MapPoint => pointAt(this.placeAt(x, y));
}
