import type { ru } from './ru';
import type { Texts } from './texts';
import { uaCabinet } from './ua/cabinet';
import { uaCommon } from './ua/common';
import { uaLogin } from './ua/login';
import { uaMenu } from './ua/menu';
import { uaOrder } from './ua/order';
import { uaPayments } from './ua/payments';
import { uaPlaces } from './ua/places';

export const ua: Texts<typeof ru> = {
  locale: 'uk_UA',
  timezone: 'uk',
  date: {
    format: 'dd.MM.yyyy',
    dayMonthFormat: 'd MMMM',
    placeholder: 'дд.мм.гггг',
    separator: '.',
  },
  phone: {
    code: '+380',
    placeholder: '+380 (xxx) xxx-xxx',
    maskV2: 'xxx xxx-xxx',
  },
  special: {
    remove: 'прибрати',
    exclude: 'без ',
  },
  currency: {
    main: {
      usual: 'грн',
      short: 'г',
      sign: '₴',
      icon: 'hryvnia',
    },
    points: {
      sign: 'Б',
    },
  },
  ofMonth: [
    'Січня',
    'Лютого',
    'Березня',
    'Квітня',
    'Травня',
    'Червня',
    'Липня',
    'Серпня',
    'Вересня',
    'Жовтня',
    'Листопада',
    'Грудня',
  ],
  ...uaCommon,
  ...uaLogin,
  ...uaMenu,
  ...uaOrder,
  ...uaPayments,
  ...uaPlaces,
  ...uaCabinet,
};
