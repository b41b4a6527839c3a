import { images, type Pictures } from './images';

const table = {
  restaurantInfo: {
    address: require('../../client/images/icons/rest/address.png'),
    phone: require('../../client/images/icons/rest/phone.png'),
    time: require('../../client/images/icons/rest/time.png'),
  },
  delivery: {
    money: require('../../client/images/icons/delivery/money.png'),
    free: require('../../client/images/icons/delivery/free.png'),
    cash: require('../../client/images/icons/delivery/cash.png'),
    card: require('../../client/images/icons/delivery/card.png'),
    online: require('../../client/images/icons/delivery/card-online.png'),
    car: require('../../client/images/icons/delivery/delivery-car.png'),
    carTime: require('../../client/images/icons/delivery/delivery-car-time.png'),
    lunch: require('../../client/images/icons/delivery/pickup.png'),
    hours: require('../../client/images/icons/delivery/hours.png'),
  },
};

const { restaurantInfo, delivery }: Pictures<typeof table> = table;

/** The older screens' icons. */
export const legacyIcons = { reviewRating: images.reviewRating, restaurantInfo, delivery };
