/** Where the library of the maps comes from. */
export const mapsLibrary = process.env.EXPO_PUBLIC_MAPS_LIBRARY || 'https://api-maps.yandex.ru/2.1/';

/** The maps' own pages, for guests without the maps application. */
export const mapsSite = process.env.EXPO_PUBLIC_MAPS_SITE || 'https://yandex.ru/maps/';
