import type {
  DeliveryAndPay,
  DeliveryDistrict,
  DeliveryTarget,
  PriceRule,
  RestaurantHall,
  RestaurantInfo,
  Street,
} from '../../src/restaurants/types';
import { idOf } from './ids';
import { type DemoRestaurant, restaurantById, tihorechye, vyshnehrad } from './restaurants';
import { departmentOf, lesnoy, lipovaya, naberezhnaya, type Point, ratusha, zamostya } from './terminals';

/** [latitude, longitude] */
type Coordinate = readonly [number, number];

interface District {
  key: string;
  title: string;
  servedBy: Point;
  outline: readonly Coordinate[];
  color: string;
  /** Delivery price by order sum. Without rules the two sums below decide. */
  rules?: readonly Pick<PriceRule, 'SumFrom' | 'DeliveryPrice'>[];
  /** Delivery is free from this sum; with `paid` 0 it is the least sum of an order. */
  sum?: number;
  /** Price of delivery below `sum`. */
  paid?: number;
  hideWhenClosed?: boolean;
  /** What the district covers, for the delivery terms. */
  covers: string;
}

interface Town {
  restaurant: DemoRestaurant;
  districts: readonly District[];
  streets: readonly string[];
  halls: readonly Omit<RestaurantHall, 'ID'>[];
}

const towns: readonly Town[] = [
  {
    restaurant: tihorechye,
    districts: [
      {
        key: 'centre',
        title: 'Центр',
        servedBy: lipovaya,
        color: '#2e9e5b',
        covers: 'Старый город, Липовая, Ярмарочная площадь',
        rules: [
          { SumFrom: 500, DeliveryPrice: 99 },
          { SumFrom: 1000, DeliveryPrice: 0 },
        ],
        outline: [
          [55.4262, 40.1932],
          [55.4281, 40.2204],
          [55.4233, 40.2431],
          [55.4098, 40.2467],
          [55.4041, 40.2188],
          [55.4068, 40.1954],
        ],
      },
      {
        key: 'zarechye',
        title: 'Заречье',
        servedBy: naberezhnaya,
        color: '#2f7fd1',
        covers: 'Заречье, Речной вокзал, Слобода',
        rules: [
          { SumFrom: 700, DeliveryPrice: 149 },
          { SumFrom: 1200, DeliveryPrice: 79 },
          { SumFrom: 1800, DeliveryPrice: 0 },
        ],
        outline: [
          [55.4068, 40.1954],
          [55.4041, 40.2188],
          [55.4098, 40.2467],
          [55.3912, 40.2513],
          [55.3838, 40.2207],
          [55.3901, 40.1921],
        ],
      },
      {
        key: 'bor',
        title: 'Сосновый Бор',
        servedBy: lesnoy,
        color: '#e08a1e',
        covers: 'Сосновый Бор, Лесной проспект, Дачная',
        sum: 1500,
        paid: 199,
        outline: [
          [55.4262, 40.1932],
          [55.4068, 40.1954],
          [55.4059, 40.1561],
          [55.4277, 40.1488],
          [55.4391, 40.1717],
        ],
      },
      {
        key: 'yagodny',
        title: 'Посёлок Ягодный',
        servedBy: naberezhnaya,
        color: '#b4409c',
        covers: 'Ягодный, Малиновка, Старая Мельница',
        hideWhenClosed: true,
        rules: [
          { SumFrom: 1200, DeliveryPrice: 249 },
          { SumFrom: 2500, DeliveryPrice: 0 },
        ],
        outline: [
          [55.4233, 40.2431],
          [55.4264, 40.2876],
          [55.4063, 40.2989],
          [55.3912, 40.2513],
          [55.4098, 40.2467],
        ],
      },
    ],
    streets: [
      'Берёзовая улица',
      'Вишнёвая улица',
      'Дачная улица',
      'Заводская улица',
      'Кленовая улица',
      'Красивый переулок',
      'Лесной проспект',
      'Липовая улица',
      'Луговая улица',
      'Малиновая улица',
      'Мельничная улица',
      'Мостовая улица',
      'Озёрная улица',
      'Парковая улица',
      'Почтовый переулок',
      'Речная набережная',
      'Садовая улица',
      'Слободская улица',
      'Солнечный бульвар',
      'Сосновая улица',
      'Театральная площадь',
      'Тихая улица',
      'Улица Мастеров',
      'Улица Пекарей',
      'Школьная улица',
      'Ягодная улица',
      'Ярмарочная площадь',
    ],
    halls: [
      {
        Title: lipovaya.name,
        Address: lipovaya.address,
        Photos: '/upload/halls/lipovaya.webp',
        Phones: [{ PhoneNumber: '+7 (800) 000-20-12', Comment: 'Доставка и бронь столов' }],
        WorkTime: 'Зал: 8:00–24:00;Доставка: круглосуточно',
        Latitude: 55.4158,
        Longitude: 40.2196,
      },
      {
        Title: naberezhnaya.name,
        Address: naberezhnaya.address,
        Photos: '/upload/halls/naberezhnaya.webp',
        Phones: [{ PhoneNumber: '+7 (800) 000-20-15', Comment: 'Бронь столов на веранде' }],
        WorkTime: 'Ежедневно 9:00–23:00;Веранда: до 22:00',
        Latitude: 55.4032,
        Longitude: 40.2254,
      },
    ],
  },
  {
    restaurant: vyshnehrad,
    districts: [
      {
        key: 'seredmistya',
        title: 'Середмістя',
        servedBy: ratusha,
        color: '#2e9e5b',
        covers: 'Площа Ринок, Ратушна, Старий парк',
        rules: [
          { SumFrom: 250, DeliveryPrice: 49 },
          { SumFrom: 600, DeliveryPrice: 0 },
        ],
        outline: [
          [49.2489, 31.8541],
          [49.2503, 31.8892],
          [49.2341, 31.8963],
          [49.2267, 31.8718],
          [49.2322, 31.8512],
        ],
      },
      {
        key: 'zamostya',
        title: 'Замостя',
        servedBy: zamostya,
        color: '#2f7fd1',
        covers: 'Замостя, Млинівка, Озерна',
        sum: 400,
        paid: 0,
        outline: [
          [49.2322, 31.8512],
          [49.2267, 31.8718],
          [49.2341, 31.8963],
          [49.2118, 31.8987],
          [49.2071, 31.8604],
        ],
      },
      {
        key: 'hai',
        title: 'Вишневий Гай',
        servedBy: ratusha,
        color: '#b4409c',
        covers: 'Вишневий Гай, Калинова, Сонячна',
        sum: 900,
        paid: 89,
        outline: [
          [49.2503, 31.8892],
          [49.2561, 31.9287],
          [49.2362, 31.9346],
          [49.2341, 31.8963],
        ],
      },
    ],
    streets: [
      'Вишнева вулиця',
      'Вулиця Пекарів',
      'Зелена вулиця',
      'Калинова вулиця',
      'Квіткова вулиця',
      'Липова вулиця',
      'Лугова вулиця',
      'Медова вулиця',
      'Млинова вулиця',
      'Мостова вулиця',
      'Озерна вулиця',
      'Паркова алея',
      'Площа Ринок',
      'Ратушна вулиця',
      'Садова вулиця',
      'Сонячна вулиця',
      'Театральна вулиця',
      'Тиха вулиця',
      'Шкільна вулиця',
      'Яблунева вулиця',
    ],
    halls: [
      {
        Title: ratusha.name,
        Address: ratusha.address,
        Photos: '/upload/halls/ratusha.webp',
        Phones: [{ PhoneNumber: '+380 (800) 000-212', Comment: 'Доставка та бронювання столиків' }],
        WorkTime: 'Зала: 8:00–23:00;Доставка: цілодобово',
        Latitude: 49.2391,
        Longitude: 31.8742,
      },
    ],
  },
];

function townOf(restaurantId: string): Town {
  const { ID } = restaurantById(restaurantId);
  const town = towns.find((t) => t.restaurant.ID === ID);
  if (!town) throw new Error(`No town for restaurant ${restaurantId}`);
  return town;
}

export const cityId = (restaurant: DemoRestaurant): string => idOf('city', restaurant.Alias);

const districtRecord = (
  restaurant: DemoRestaurant,
  district: District,
  index: number,
  now: number,
): DeliveryDistrict => ({
  ID: idOf('district', restaurant.Alias, district.key),
  Title: district.title,
  Active: true,
  CityID: cityId(restaurant),
  RestaurantID: restaurant.ID,
  Weight: index + 1,
  DeliverySum: district.sum ?? 0,
  DeliverySumPaid: district.paid ?? 0,
  PriceRules: district.rules ?? [],
  PolygonConfiguration: {
    Coordinates: [district.outline],
    FillColor: district.color,
    StrokeColor: district.color,
  },
  HideIfTerminalIsInactive: district.hideWhenClosed ?? false,
  Departments: [departmentOf(district.servedBy, now)],
});

/** `now` in ms since the epoch: it decides which points are closed. */
export function restaurantInfoOf(restaurantId: string, now = Date.now()): RestaurantInfo {
  const { restaurant, districts, halls } = townOf(restaurantId);
  const city: DeliveryTarget = {
    ID: cityId(restaurant),
    Title: restaurant.town,
    Active: true,
    Weight: 1,
    DeliverySum: 0,
    DeliverySumPaid: 0,
    PriceRules: [],
    DistrictsPrices: districts.map((district, index) => districtRecord(restaurant, district, index, now)),
  };
  return {
    ID: restaurant.ID,
    Title: restaurant.town,
    DeliveryTargets: [city],
    Halls: halls.map((hall) => ({ ID: idOf('hall', restaurant.Alias, hall.Title), ...hall })),
  };
}

export const streetsOf = (restaurantId: string): readonly Street[] => {
  const { restaurant, streets } = townOf(restaurantId);
  return streets.map((name) => ({ value: name, data: idOf('street', restaurant.Alias, name) }));
};

export function deliveryAndPayOf(restaurantId: string): DeliveryAndPay {
  const { restaurant, districts } = townOf(restaurantId);
  return {
    EnableDeliveryCourier: true,
    EnableSelfService: true,
    EnableInHall: true,
    EnableCashCourier: true,
    EnablePayCardCourier: true,
    EnablePayCardOnline: true,
    DeliveryFree: true,
    DeliveryAreas: districts.map((district, index) => ({
      ID: idOf('area', restaurant.Alias, district.key),
      Name: district.title,
      Active: true,
      SortWeight: index + 1,
      Color: district.color,
      CitiesInclude: district.covers,
      MinDeliveryPrice: district.rules?.[0]?.SumFrom ?? (district.paid ? 0 : (district.sum ?? 0)),
    })),
  };
}
