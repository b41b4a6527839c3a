import { ruCabinet } from './ru/cabinet';
import { ruCommon } from './ru/common';
import { ruLogin } from './ru/login';
import { ruMenu } from './ru/menu';
import { ruOrder } from './ru/order';
import { ruPayments } from './ru/payments';
import { ruPlaces } from './ru/places';

export const ru = {
  locale: 'ru_RU',
  /** The locale code that dates take their month and weekday names by. */
  timezone: 'ru',
  date: {
    format: 'dd.MM.yyyy',
    dayMonthFormat: 'd MMMM',
    placeholder: 'дд.мм.гггг',
    separator: '.',
  },
  phone: {
    code: '+7',
    /** Its "x" are the digits of a number without the country code. */
    placeholder: '+7 (xxx) xxx-xx-xx',
    maskV2: 'xxx xxx-xx-xx',
  },
  /** Modifiers that take an ingredient out are told by these words in their lower-cased names. */
  special: {
    remove: 'убрать',
    exclude: 'без ',
  },
  currency: {
    main: {
      usual: 'руб',
      short: 'р',
      sign: '₽',
      icon: 'ruble',
    },
    points: {
      sign: 'Б',
    },
  },
  /** January to December in the genitive, as in "5 января". */
  ofMonth: [
    'Января',
    'Февраля',
    'Марта',
    'Апреля',
    'Мая',
    'Июня',
    'Июля',
    'Августа',
    'Сентября',
    'Октября',
    'Ноября',
    'Декабря',
  ],
  ...ruCommon,
  ...ruLogin,
  ...ruMenu,
  ...ruOrder,
  ...ruPayments,
  ...ruPlaces,
  ...ruCabinet,
} as const;
