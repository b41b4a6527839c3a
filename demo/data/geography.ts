import type {
  DeliveryAndPay,
  DeliveryDistrict,
  PriceRule,
  RestaurantHall,
  RestaurantInfo,
  Street,
} from '../../src/restaurants/types';
import { pointOf, townOf } from '../maps/layout';
import { idOf } from './ids';
import { inLanguage, type Text } from './languages';
import { type DemoRestaurant, restaurantById, tihorechye, vyshnehrad } from './restaurants';
import { departmentOf, lesnoy, lipovaya, naberezhnaya, type Point, ratusha, zamostya } from './terminals';
import { klyuchiPlan, type Spot, type TownPlan, tihorechyePlan, vyshnehradPlan } from './towns';

interface District {
  key: string;
  title: string;
  servedBy: Point;
  outline: readonly Spot[];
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

interface City {
  plan: TownPlan;
  districts: readonly District[];
}

interface Hall extends Omit<RestaurantHall, 'ID' | 'Title' | 'Address' | 'Latitude' | 'Longitude'> {
  point: Point;
  street: string;
  house: string;
}

interface Area {
  restaurant: DemoRestaurant;
  cities: readonly City[];
  halls: readonly Hall[];
  /** How much of an address from the map the kitchen wants to read. */
  streetLine: Partial<DeliveryDistrict>;
}

const areas: readonly Area[] = [
  {
    restaurant: tihorechye,
    streetLine: { ClearDistrictIfThereIsAStreet: true },
    cities: [
      {
        plan: tihorechyePlan,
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
              [-1060, 790],
              [0, 830],
              [1080, 770],
              [1120, -500],
              [300, -700],
              [-500, -640],
              [-1120, -500],
            ],
          },
          {
            key: 'zarechye',
            title: 'Заречье',
            servedBy: naberezhnaya,
            color: '#2f7fd1',
            covers: 'Заречье, Речной вокзал',
            rules: [
              { SumFrom: 700, DeliveryPrice: 149 },
              { SumFrom: 1200, DeliveryPrice: 79 },
              { SumFrom: 1800, DeliveryPrice: 0 },
            ],
            outline: [
              [-1120, -500],
              [-500, -640],
              [300, -700],
              [1120, -500],
              [1000, -1480],
              [0, -1560],
              [-1080, -1500],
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
              [-1060, 790],
              [-1120, -500],
              [-2500, -500],
              [-2680, 120],
              [-2400, 760],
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
              [1080, 770],
              [2620, 800],
              [2780, -380],
              [1120, -500],
            ],
          },
          // Lies over a part of Заречье, and takes orders when the kitchen there has closed.
          {
            key: 'sloboda',
            title: 'Слобода',
            servedBy: lipovaya,
            color: '#c9a400',
            covers: 'Слобода и Луговая, также ночью',
            rules: [
              { SumFrom: 900, DeliveryPrice: 199 },
              { SumFrom: 2000, DeliveryPrice: 0 },
            ],
            outline: [
              [250, -880],
              [1300, -800],
              [1330, -1450],
              [270, -1510],
            ],
          },
        ],
      },
      {
        plan: klyuchiPlan,
        districts: [
          {
            key: 'old-klyuchi',
            title: 'Старые Ключи',
            servedBy: lipovaya,
            color: '#2f7fd1',
            covers: 'Рябиновая, Родниковая до моста',
            rules: [
              { SumFrom: 1500, DeliveryPrice: 299 },
              { SumFrom: 3000, DeliveryPrice: 0 },
            ],
            outline: [
              [-40, 900],
              [0, 250],
              [20, -60],
              [5, -380],
              [-30, -900],
              [-800, -650],
              [-850, 500],
            ],
          },
          {
            key: 'new-klyuchi',
            title: 'Новые Ключи',
            servedBy: lesnoy,
            color: '#e08a1e',
            covers: 'Цветочный переулок, Полевая',
            sum: 2000,
            paid: 249,
            outline: [
              [-40, 900],
              [0, 250],
              [20, -60],
              [5, -380],
              [-30, -900],
              [800, -700],
              [820, 600],
            ],
          },
        ],
      },
    ],
    halls: [
      {
        point: lipovaya,
        street: 'Липовая улица',
        house: '12',
        Photos: '/upload/halls/lipovaya.webp',
        Phones: [{ PhoneNumber: '+7 (800) 000-20-12', Comment: 'Доставка и бронь столов' }],
        WorkTime: 'Зал: 8:00–24:00;Доставка: круглосуточно',
      },
      {
        point: naberezhnaya,
        street: 'Речная набережная',
        house: '5',
        Photos: '/upload/halls/naberezhnaya.webp',
        Phones: [{ PhoneNumber: '+7 (800) 000-20-15', Comment: 'Бронь столов на веранде' }],
        WorkTime: 'Ежедневно 9:00–23:00;Веранда: до 22:00',
      },
    ],
  },
  {
    restaurant: vyshnehrad,
    streetLine: { ClearStreetInComponent: true, ClearLocalityIfThereIsAStreet: true, OnlyLastDistrict: true },
    cities: [
      {
        plan: vyshnehradPlan,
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
              [-1000, 820],
              [100, 860],
              [1150, 750],
              [1180, -640],
              [700, -690],
              [10, -560],
              [-600, -520],
              [-1080, -580],
            ],
          },
          {
            key: 'zamostya',
            title: 'Замостя',
            servedBy: zamostya,
            color: '#2f7fd1',
            covers: 'Замостя, Млинова, Озерна',
            sum: 400,
            paid: 0,
            outline: [
              [-1080, -580],
              [-600, -520],
              [10, -560],
              [700, -690],
              [1180, -640],
              [1120, -1440],
              [0, -1520],
              [-1120, -1400],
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
              [1150, 750],
              [2200, 680],
              [2260, -500],
              [1180, -640],
            ],
          },
        ],
      },
    ],
    halls: [
      {
        point: ratusha,
        street: 'Площа Ринок',
        house: '3',
        Photos: '/upload/halls/ratusha.webp',
        Phones: [{ PhoneNumber: '+380 (800) 000-212', Comment: 'Доставка та бронювання столиків' }],
        WorkTime: 'Зала: 8:00–23:00;Доставка: цілодобово',
      },
    ],
  },
];

function areaOf(restaurantId: string): Area {
  const { ID } = restaurantById(restaurantId);
  const area = areas.find(({ restaurant }) => restaurant.ID === ID);
  if (!area) throw new Error(`No delivery area for restaurant ${restaurantId}`);
  return area;
}

const districtsOf = ({ cities }: Area): readonly District[] => cities.flatMap(({ districts }) => districts);

const cityId = ({ key }: TownPlan): string => idOf('city', key);

const districtRecord = (area: Area, plan: TownPlan, district: District, now: number): DeliveryDistrict => ({
  ID: idOf('district', area.restaurant.Alias, district.key),
  Title: district.title,
  Active: true,
  CityID: cityId(plan),
  RestaurantID: area.restaurant.ID,
  Weight: districtsOf(area).indexOf(district) + 1,
  DeliverySum: district.sum ?? 0,
  DeliverySumPaid: district.paid ?? 0,
  PriceRules: district.rules ?? [],
  PolygonConfiguration: {
    Coordinates: [district.outline.map((spot) => pointOf(plan, spot))],
    FillColor: district.color,
    StrokeColor: district.color,
  },
  HideIfTerminalIsInactive: district.hideWhenClosed ?? false,
  ClearDistrictIfThereIsAStreet: false,
  ClearStreetInComponent: false,
  ClearLocalityInComponent: false,
  ClearLocalityIfThereIsAStreet: false,
  OnlyLastDistrict: false,
  ...area.streetLine,
  Departments: [departmentOf(district.servedBy, now)],
});

/** Where a house stands; a restaurant point is never on a bare field. */
function houseAt(
  plan: TownPlan,
  street: string,
  number: string,
): Pick<RestaurantHall, 'Latitude' | 'Longitude'> {
  const house = townOf(plan).houses.find((other) => other.street === street && other.number === number);
  if (!house) throw new Error(`There is no house ${street}, ${number}`);
  const [Latitude, Longitude] = pointOf(plan, house.at);
  return { Latitude, Longitude };
}

/** `now` in ms since the epoch: it decides which points are closed. */
export function restaurantInfoOf(restaurantId: string, now = Date.now()): RestaurantInfo {
  const area = areaOf(restaurantId);
  const { restaurant, cities, halls } = area;
  return {
    ID: restaurant.ID,
    Title: restaurant.town,
    DeliveryTargets: cities.map(({ plan, districts }, index) => ({
      ID: cityId(plan),
      Title: plan.name,
      Active: true,
      Weight: index + 1,
      DeliverySum: 0,
      DeliverySumPaid: 0,
      PriceRules: [],
      DistrictsPrices: districts.map((district) => districtRecord(area, plan, district, now)),
    })),
    Halls: halls.map(({ point, street, house, ...hall }) => ({
      ID: idOf('hall', restaurant.Alias, point.name),
      Title: point.name,
      Address: point.address,
      ...hall,
      ...houseAt((cities[0] as City).plan, street, house),
    })),
  };
}

/** The streets of one of the restaurant's cities, or of all. */
export const streetsOf = (restaurantId: string, city = ''): readonly Street[] =>
  areaOf(restaurantId)
    .cities.filter(({ plan }) => !city || cityId(plan) === city)
    .flatMap(({ plan }) =>
      plan.streets.map(({ name }) => ({ value: name, data: idOf('street', plan.key, name) })),
    );

/** The district's delivery prices by order sum, a line each. */
function termsOf({ restaurant: { language } }: Area, { rules = [], sum = 0, paid = 0 }: District): string[] {
  const say = (text: Text) => inLanguage(language, text);
  const money = (amount: number) => `${amount}\u00a0${say(['₽', '₴'])}`;
  const from = (amount: number) => say([`от ${money(amount)}`, `від ${money(amount)}`]);
  const price = (amount: number) =>
    amount === 0 ? say(['бесплатно', 'безкоштовно']) : say([`за ${money(amount)}`, `за ${money(amount)}`]);
  if (rules.length > 0)
    return rules.map(({ SumFrom, DeliveryPrice }) => `${from(SumFrom)} ${price(DeliveryPrice)}`);
  if (paid === 0) return [`${from(sum)} ${price(0)}`];
  return [`${say(['любой заказ', 'будь-яке замовлення'])} ${price(paid)}`, `${from(sum)} ${price(0)}`];
}

export function deliveryAndPayOf(restaurantId: string): DeliveryAndPay {
  const area = areaOf(restaurantId);
  return {
    EnableDeliveryCourier: true,
    EnableSelfService: true,
    EnableInHall: true,
    EnableCashCourier: true,
    EnablePayCardCourier: true,
    EnablePayCardOnline: true,
    DeliveryFree: true,
    DeliveryAreas: districtsOf(area).map((district, index) => ({
      ID: idOf('area', area.restaurant.Alias, district.key),
      Name: district.title,
      Active: true,
      SortWeight: index + 1,
      Color: district.color,
      CitiesInclude: district.covers,
      MinDeliveryPrice: termsOf(area, district)[0] ?? '',
    })),
  };
}

/** The delivery zones as the restaurant has drawn them for its map. */
export function zonesOf(restaurantId: string) {
  const area = areaOf(restaurantId);
  return area.cities.flatMap(({ plan, districts }) =>
    districts.map((district) => ({
      title: district.title,
      terms: termsOf(area, district),
      color: district.color,
      outline: district.outline.map((spot) => pointOf(plan, spot)),
    })),
  );
}
