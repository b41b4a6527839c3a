import { GeoObjectCollection, Placemark, Polygon } from './geoObjects';
import { geoQuery } from './geoQuery';
import { geocode, loadGeoXml } from './service';
import { YMap } from './YMap';

/**
 * The maps library as the application's pages know it: what they call, with the names and answers of the real one.
 * It draws the demo's towns.
 */
const ymaps = {
  ready: (onReady?: () => void): Promise<void> => loaded.then(() => onReady?.()),
  Map: YMap,
  GeoObjectCollection,
  Polygon,
  Placemark,
  geoQuery,
  geocode,
  geoXml: { load: loadGeoXml },
};

const loaded = new Promise<void>((resolve) => {
  if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', () => resolve());
  else resolve();
});

Object.assign(window, { ymaps });
