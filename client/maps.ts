/** Where the library of the maps comes from. */
export const mapsLibrary = process.env.EXPO_PUBLIC_MAPS_LIBRARY || 'https://api-maps.yandex.ru/2.1/';
