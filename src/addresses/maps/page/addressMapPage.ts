import { AppConfigService } from '../../../core/AppConfigService';
import { scriptValue } from '../../../platform/pageText';
import { Theme } from '../../../theme/Theme';
import type { MapPoint } from '../../types';
import type { MapPolygon } from '../types';
import addressMap from './addressMap.page';
import { mapDocument } from './mapDocument';
import { MapViewEvents } from './messages';

/** Near enough to tell the houses apart. */
const HOUSE_ZOOM = 19;

/** The page with the map on which guests pick their address. */
export function addressMapPage(apiKey: string): string {
  const { address, basic, warnings } = Theme.dictionary;
  const settings = {
    events: MapViewEvents,
    searching: `${basic.search.toLowerCase()}...`,
    outOfArea: address.outOfDeliveryArea,
    noAnswer: warnings.networkRequestError,
    markerColor: Theme.colors.accent,
    isStreetKnown: !AppConfigService.getInstance().disableStrictStreet,
  };
  return mapDocument({
    apiKey,
    libraryOptions: { mode: 'release' },
    scale: 'initial-scale=0.83',
    run: addressMap,
    settings,
  });
}

/** Scripts for the page. */
export const addPolygons = (polygons: readonly MapPolygon[]): string =>
  `addPolygons(${scriptValue(polygons)});\ntrue;`;

/** The map goes to the point, and the marker with it. */
export function pickPoint(point: MapPoint): string {
  const value = scriptValue(point);
  return `moveCameraByPoint(${value}, ${HOUSE_ZOOM});\ngetAddressByPoint(${value});\ntrue;`;
}
