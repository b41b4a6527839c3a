import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { MapService } from '../addresses/maps/MapService';
import type { MapPolygon } from '../addresses/maps/types';
import { priceForDeliveryRulesSelector } from '../cart/selectors';
import { AppConfigService } from '../core/AppConfigService';
import { priceRulesSelector, restaurantInfoSelector } from '../store/selectors';
import type { RootState } from '../store/types';

/** The delivery districts as the map draws them, read once. Nothing without a map, or when they can't be had. */
export function useDeliveryPolygons(): readonly MapPolygon[] | undefined {
  const store = useStore<RootState>();
  const [polygons, setPolygons] = useState<readonly MapPolygon[]>();
  useEffect(() => {
    if (!AppConfigService.getInstance().isUseMaps()) return;
    readPolygons(store.getState())
      .then(setPolygons)
      .catch(() => console.log('effect failed'));
  }, [store]);
  return polygons;
}

async function readPolygons(state: RootState): Promise<readonly MapPolygon[] | undefined> {
  const maps = new MapService();
  maps.createPriceService(priceRulesSelector(state));
  return maps.getPolygonsV2(restaurantInfoSelector(state), priceForDeliveryRulesSelector(state));
}
