import { CacheService } from '../core/CacheService';
import { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import type { SelectRow } from '../ui/sheets/SelectItem';
import { showRestaurantSelect } from './restaurantSelect';
import type { Restaurant } from './types';

const navigation = { navigate: jest.fn(), goBack: jest.fn(), dispatch: jest.fn() };
const service = new ApplicationNavigationService(navigation);

/** What the sheet got. */
const sheet = () => navigation.navigate.mock.lastCall?.[1] as { items: SelectRow[] };

test('restaurants stand by weight, and the choice is kept before it takes effect', async () => {
  const restaurant = (ID: string, SortWeight?: number): Restaurant => ({
    ID,
    Name: ID,
    Domain: 'd',
    SortWeight,
  });
  const order: string[] = [];
  jest.spyOn(CacheService.prototype, 'cacheRestaurant').mockImplementation(async (name, id) => {
    order.push(`kept ${name} ${id}`);
    return true;
  });
  showRestaurantSelect(
    service,
    [
      restaurant('none'),
      restaurant('20', 20),
      restaurant('10a', 10),
      restaurant('none2'),
      restaurant('10b', 10),
    ],
    (...choice) => order.push(choice.join()),
  );
  expect(sheet().items.map(({ label }) => label)).toEqual(['10a', '10b', '20', 'none', 'none2']);
  expect(sheet()).toMatchObject({ fixed: true, unclosable: true });
  await sheet().items[1]?.onPress?.();
  expect(order).toEqual(['kept 10b 10b', 'd,10b,10b']);
});
