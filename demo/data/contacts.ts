/*
 * Gives the contact entries of a restaurant by its ID. The table is built once, when the module
 * loads, from the restaurants' IDs and the terminals' addresses, so an address changed there
 * changes here too.
 */
import type { RestaurantContact } from '../../src/restaurants/types';
import { idOf } from './ids';
import { tihorechye, vyshnehrad } from './restaurants';
import { lipovaya, naberezhnaya, ratusha } from './terminals';

/**
 * Some strings hold br tags, or two phone numbers parted by a semicolon, so whatever shows them
 * has to cope with both.
 */
const contacts: Readonly<Record<string, readonly RestaurantContact[]>> = {
  [tihorechye.ID]: [
    {
      ID: idOf('contact', 'tihorechye', 'delivery'),
      Name: 'Доставка',
      Active: true,
      Address: `Тихоречье, ${lipovaya.address}`,
      WorkTime: 'Круглосуточно',
      ContactEmail: 'privet@lisaveta.example',
      ContactPhone: '+7 (800) 000-20-12; +7 (800) 000-20-13',
    },
    {
      ID: idOf('contact', 'tihorechye', 'banquets'),
      Name: 'Праздники и банкеты',
      Active: true,
      Address: `Тихоречье,<br> ${naberezhnaya.address}, второй этаж`,
      WorkTime: 'Понедельник – пятница: 10:00–19:00<br>Суббота: 11:00–17:00',
      ContactEmail: 'prazdnik@lisaveta.example',
      ContactPhone: '+7 (800) 000-20-15',
    },
  ],
  [vyshnehrad.ID]: [
    {
      ID: idOf('contact', 'vyshnehrad', 'delivery'),
      Name: 'Доставка',
      Active: true,
      Address: `Вишнеград, ${ratusha.address}`,
      WorkTime: 'Цілодобово',
      ContactEmail: 'vitannia@lisaveta.example',
      ContactPhone: '+380 (800) 000-212; +380 (800) 000-213',
    },
  ],
};

/**
 * An ID without an entry gives an empty list, so callers can loop without a check. A known ID
 * gives the table's own array, not a copy.
 */
export const contactsOf = (restaurantId: string): readonly RestaurantContact[] =>
  contacts[restaurantId] ?? [];
