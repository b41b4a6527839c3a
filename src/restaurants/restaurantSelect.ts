import { CacheService } from '../core/CacheService';
import type { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { Theme } from '../theme/Theme';
import { showListSheet } from '../ui/sheets/listSheet';
import type { Restaurant } from './types';

/** The choice is kept for the next run before `onSelect` hears of it. */
export function showRestaurantSelect(
  service: ApplicationNavigationService,
  restaurants: readonly Restaurant[],
  onSelect: (domain: string, id: string, name: string) => void,
  closable = false,
): void {
  const items = [...restaurants].sort(byWeight).map(({ Domain, ID, Name }) => ({
    label: Name,
    value: ID,
    onPress: async () => {
      await CacheService.getInstance().cacheRestaurant(Name, ID);
      onSelect(Domain, ID, Name);
    },
  }));
  showListSheet(service, {
    title: Theme.dictionary.auth.selectRestaurant,
    items,
    fixed: !closable,
    unclosable: !closable,
  });
}

const byWeight = (a: Restaurant, b: Restaurant): number => {
  const [weightA = Infinity, weightB = Infinity] = [a.SortWeight, b.SortWeight];
  // Not a difference: two missing weights would give none.
  return weightA === weightB ? 0 : weightA < weightB ? -1 : 1;
};
