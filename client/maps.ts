import { fullAddress } from './fullAddress';

/** Where the library of the maps comes from. */
export const mapsLibrary = fullAddress(
  process.env.EXPO_PUBLIC_MAPS_LIBRARY || 'https://api-maps.yandex.ru/2.1/',
);

/** Where places are found for texts. */
export const mapsGeocoder = fullAddress(
  process.env.EXPO_PUBLIC_MAPS_GEOCODER || 'https://geocode-maps.yandex.ru/1.x/',
);

/** The maps' own pages, for guests without the maps application. */
export const mapsSite = process.env.EXPO_PUBLIC_MAPS_SITE || 'https://yandex.ru/maps/';
