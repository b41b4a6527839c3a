import type { DesignSettings } from '../../client/design';
import { icons, images, type Pictures } from './images';

const table = {
  home: require('../../client/images/icons/drawer/home.png'),
  content: {
    hamburger: require('../../client/images/icons/content/buttonHamburger.png'),
    close: require('../../client/images/icons/content/closeMenu.png'),
    back: require('../../client/images/icons/content/back.png'),
    cart: require('../../client/images/icons/content/buttonCart.png'),
    next: require('../../client/images/icons/content/btn-next.png'),
  },
  restaurantInfo: {
    tour: require('../../client/images/icons/rest/btn-tour.png'),
    address: require('../../client/images/icons/rest/address.png'),
    way: require('../../client/images/icons/rest/btn-way.png'),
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
  aggregator: {
    cardpay: require('../../client/images/icons/aggregator/cardpay.png'),
    child: require('../../client/images/icons/aggregator/child.png'),
    parking: require('../../client/images/icons/aggregator/parking.png'),
    wifi: require('../../client/images/icons/aggregator/wifi.png'),
  },
};

const { home, content, restaurantInfo, delivery, aggregator }: Pictures<typeof table> = table;

const drawer = {
  home,
  cabinet: icons.main.cabinet,
  menu: icons.main.menu,
  restaurant: icons.main.restaurant,
  delivery: icons.main.delivery,
  stocks: icons.main.stocks,
  reviews: icons.main.reviews,
  notifications: icons.main.notifications,
  citySelect: icons.main.citySelect,
};

/** The older screens' icons, some of which a client leaves out. */
export const legacyIcons = (flags: DesignSettings['icons']) => ({
  bottomBar: {
    main: icons.bottomBar.main,
    menu: icons.bottomBar.menu,
    cart: icons.bottomBar.cart,
    cabinet: icons.bottomBar.cabinet,
    other: icons.bottomBar.sushi,
  },
  hamburgerIcon: flags.hamburger ? content.hamburger : null,
  closeMenu: flags.closeMenu ? content.close : null,
  backButton: flags.backButton ? content.back : null,
  cart: flags.cart ? content.cart : null,
  actionButton: flags.actionButton ? content.next : null,
  reviewRating: images.reviewRating,
  drawer: flags.drawer ? drawer : {},
  restaurantInfo,
  delivery,
  aggregator,
});
