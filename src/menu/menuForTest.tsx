import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { menuOf } from '../../demo/data/menu';
import { restaurants } from '../../demo/data/restaurants';
import { storeWith } from '../app/storeWith';
import { transformMenuResponse } from './transform';
import type { MenuRecords } from './types';

/** The menu of the first demo restaurant. */
export function demoMenu(): MenuRecords {
  const menu = transformMenuResponse(menuOf(restaurants[0]?.ID ?? ''));
  if (!menu) throw new Error('no menu');
  return menu;
}

/** For tests: draws a screen over a store that holds this menu. */
export function showWithMenu(
  screen: ReactElement,
  { data, ...slices }: Parameters<typeof storeWith>[0] = {},
) {
  const store = storeWith({ ...slices, data: { ...demoMenu(), ...data } });
  render(<Provider store={store}>{screen}</Provider>);
  return store;
}
