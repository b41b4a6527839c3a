import { Theme } from '../../../theme/Theme';
import { mapDocument } from '../../maps/page/mapDocument';
import { events } from './events';
import zonesMap from './zonesMap.page';

/**
 * The page with the delivery map.
 * @param zonesFile where the restaurant keeps its zones. The map itself then tells their terms; otherwise the
 * application draws the zones with `addPolygons`, and is told which one is picked.
 */
export const zonesPage = (apiKey = '', zonesFile?: string): string =>
  mapDocument({
    apiKey,
    scale: 'initial-scale=0.9, maximum-scale=0.9',
    run: zonesMap,
    settings: { events, zonesFile, outOfZones: Theme.dictionary.address.outOfDeliveryZone },
  });
