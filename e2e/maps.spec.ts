/*
 * Checks the demo's maps service from inside a frame: finding houses, dragging a marker, touch
 * gestures, zone files and the geocoder. A test hands showMap a script, which runs once the maps
 * are ready and reports by tell; told collects these messages outside the frame. The test then
 * acts with mouse or fingers on the page and polls for the next message. Scripts say "ready" last,
 * so gestures start only when the map stands.
 */
import { expect, type Locator, type Page } from '@playwright/test';
import { restaurantInfoOf } from '../demo/data/geography';
import { MAPS_KEY, tihorechye, vyshnehrad } from '../demo/data/restaurants';
import { startDemo } from '../demo/server';
import { scriptValue } from '../src/platform/pageText';
import { events, test as frameTest } from './frame';

/** The maps service of the demo, in a frame as the application has it. */
const test = frameTest.extend<{
  server: Awaited<ReturnType<typeof startDemo>>;
  showMap: (script: string) => Promise<void>;
}>({
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names of the fixtures from this pattern
  server: async ({}, use) => {
    const server = await startDemo({ maps: true });
    await use(server);
    await server.close();
  },
  showMap: async ({ server, show }, use) => {
    // The script becomes the body of an async function and may await. Its words are joined by
    // spaces into one message, so tell('a', 'b') arrives as "a b".
    await use((script) =>
      show({
        source: {
          html: `<style>html, body, #map { height: 100%; margin: 0 }</style><div id="map"></div>
<script src="${server.url}/2.1/?apikey=${MAPS_KEY}&lang=ru_RU"></script>
<script>const tell = (...words) => ReactNativeWebView.postMessage(words.join(' '));
ymaps.ready(async () => { ${script} })</script>`,
        },
      }),
    );
  },
});

/**
 * The frame reports other events as well; only the texts of its messages are kept, in the order
 * they came.
 */
const told = async (page: Page) =>
  (await events(page)).flatMap(([name, text]) => (name === 'message' ? [text] : []));

/**
 * The districts of all cities in one list, drawn as polygons by the script below.
 */
const zones = restaurantInfoOf(tihorechye.ID).DeliveryTargets.flatMap((city) => city.DistrictsPrices);

/** Zones that let taps through, and a marker that tells of its place. */
const picking = `
  const map = new ymaps.Map('map', { center: [55.73, 37.75], zoom: 13, controls: [] });
  const all = new ymaps.GeoObjectCollection({}, { fillOpacity: 0.5, interactivityModel: 'default#transparent' });
  for (const { Title, PolygonConfiguration: { Coordinates, FillColor } } of ${scriptValue(zones)})
    all.add(new ymaps.Polygon(Coordinates, { Title }, { fillColor: FillColor }));
  map.geoObjects.add(all);
  await map.setBounds(all.getBounds(), { checkZoomRange: true });
  map.options.set('restrictMapArea', true);
  const query = ymaps.geoQuery(map.geoObjects);
  const marker = new ymaps.Placemark([0, 0], {}, { draggable: true, preset: 'islands#violetDotIconWithCaption' });
  map.geoObjects.add(marker);
  const pick = async (point) => {
    marker.geometry.setCoordinates(point);
    const zone = query.searchContaining(point).get(0)?.properties.get('Title');
    const { geoObjects } = await ymaps.geocode(point, { boundedBy: all.getBounds(), strictBounds: true });
    const place = geoObjects.get(0);
    marker.properties.set('iconCaption', place.getThoroughfare());
    tell(zone, '|', place.getThoroughfare(), '|', place.getPremiseNumber());
  };
  map.events.add('click', (event) => pick(event.get('coords')));
  marker.events.add('dragend', () => pick(marker.geometry.getCoordinates()));
  tell('ready');`;

/**
 * Measured from the corner of the page, not of the frame, so the mouse and the touches can use it
 * as it is.
 */
interface Pixel {
  x: number;
  y: number;
}

const middleOf = async (house: Locator): Promise<Pixel> => {
  const box = await house.boundingBox();
  // A house outside the map has no box; stopping here says so plainly, where a gesture at a
  // made-up place would only puzzle.
  if (!box) throw new Error('The house is not on the map');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
};

test('a guest finds a house by its name, taps it, and carries the marker to another one', async ({
  page,
  showMap,
}) => {
  await showMap(picking);
  await expect.poll(() => told(page), { timeout: 30_000 }).toContain('ready');
  const house = (name: string) => page.frameLocator('iframe').getByRole('img', { name, exact: true });
  const [first, second] = [house('Липовая улица, 5'), house('Липовая улица, 9')];

  await first.click();
  // The zone comes from the polygon that holds the point, the street and the number from the
  // geocoder, so all three have to agree on the place.
  await expect.poll(() => told(page)).toContain('Центр | Липовая улица | 5');
  const far = await middleOf(first);
  await page.mouse.move(far.x, far.y);
  // The wheel zooms about the pointer, which is held over the house so that it stays in view. The
  // finer label below appears once the map is near enough.
  for (let turn = 0; turn < 5; turn++) await page.mouse.wheel(0, -250);
  await expect(page.frameLocator('iframe').getByText('5к2', { exact: true }).first()).toBeVisible();

  // Both places are measured after the zoom, as it moves everything on the map.
  const [from, to] = [await middleOf(first), await middleOf(second)];
  // The marker's tip is on the house and its body above, so it is gripped 25 pixels higher. The
  // move keeps that distance: with houses at (100, 200) and (160, 180) the hand goes from (100,
  // 175) to (160, 155).
  const pin = { x: from.x, y: from.y - 25 };
  await page.mouse.move(pin.x, pin.y);
  await page.mouse.down();
  await page.mouse.move(pin.x + to.x - from.x, pin.y + to.y - from.y, { steps: 5 });
  await page.mouse.up();
  await expect.poll(() => told(page)).toContain('Центр | Липовая улица | 9');
});

test('fingers push and stretch the map, and what they hold stays under them', async ({ page, showMap }) => {
  await showMap(picking);
  await expect.poll(() => told(page), { timeout: 30_000 }).toContain('ready');
  const house = page.frameLocator('iframe').getByRole('img', { name: 'Мостовая улица, 30', exact: true });
  // Several fingers at once go through the browser's own protocol, so this test needs Chromium.
  const hand = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Pixel[]) =>
    hand.send('Input.dispatchTouchEvent', { type, touchPoints });

  const { x, y } = await middleOf(house);
  await touch('touchStart', { x: x - 20, y }, { x: x + 20, y });
  // The fingers part evenly from the house, from 40 pixels between them to 320, so the house is
  // the one point that should stay.
  for (const spread of [40, 80, 160]) await touch('touchMove', { x: x - spread, y }, { x: x + spread, y });
  await touch('touchEnd');
  await expect.poll(async () => (await house.boundingBox())?.width).toBeGreaterThan(8);
  const stretched = await middleOf(house);
  // A drift of a few pixels is allowed; a zoom about another point would carry the house further.
  expect(Math.hypot(stretched.x - x, stretched.y - y)).toBeLessThan(12);

  await touch('touchStart', stretched);
  for (const step of [20, 40, 60]) await touch('touchMove', { x: stretched.x, y: stretched.y + step });
  // The finger rests before it lifts, so the map doesn't glide on and the shift is just the 60
  // pixels of the finger.
  await page.waitForTimeout(150);
  await touch('touchEnd');
  await expect.poll(async () => Math.round((await middleOf(house)).y - stretched.y)).toBe(60);
  // Only pick tells texts with a bar, so none of these gestures was taken for a tap on the map.
  expect((await told(page)).filter((text) => text?.includes('|'))).toEqual([]);
});

test("a restaurant's zone file is drawn, and a tap on a zone tells its terms", async ({
  page,
  server,
  showMap,
}) => {
  const file = `${server.urls[1]}/upload/any/file_manager/${vyshnehrad.Alias}/kml/map.kml`;
  // The second file doesn't exist, and its failure is caught and told. As both loads are awaited
  // before "ready", the poll below also covers the error.
  await showMap(`
    const map = new ymaps.Map('map', { center: [55.76, 37.64], zoom: 7 });
    const { geoObjects } = await ymaps.geoXml.load(${scriptValue(file)});
    map.geoObjects.add(geoObjects);
    await map.setBounds(geoObjects.getBounds());
    ymaps.geoQuery(map.geoObjects).addEvents('click', () => tell('zone'));
    map.events.add('click', () => tell('map'));
    await ymaps.geoXml.load(${scriptValue(`${server.url}/nowhere.kml`)}).catch((error) => tell(error.message));
    tell('ready');`);
  await expect.poll(() => told(page), { timeout: 30_000 }).toContain('ready');
  expect(await told(page)).toContainEqual(expect.stringContaining('404'));
  const map = page.frameLocator('iframe');
  await map.getByRole('img', { name: 'Озерна вулиця, 20', exact: true }).click();
  await expect(map.getByText('від 400 ₴ безкоштовно')).toBeVisible();
  // Zone and map both listen for clicks. With "zone" as the last message, the click was not passed
  // on to the map after it.
  expect((await told(page)).slice(-1)).toEqual(['zone']);
});

test('a geocoder that refuses fails the question', async ({ page, server, showMap }) => {
  // Set before the map is shown, as the script asks as soon as it runs. It holds for one request,
  // so the same question asked again is answered.
  server.demo.switches.set({ path: '/1.x/', status: 500, times: 1 });
  await showMap(`
    await ymaps.geocode('липовая 5').catch((error) => tell('refused', error.message));
    const { GeoObjectCollection } = await ymaps.geocode('липовая 5', { json: true, results: 1, kind: 'house' });
    tell(GeoObjectCollection.featureMember.map(({ GeoObject }) => GeoObject.name));`);
  // The whole list is compared: one refusal with its status, then the one house found, and nothing
  // else.
  await expect.poll(() => told(page)).toEqual(['refused scriptError 500', 'Липовая улица, 5']);
});
