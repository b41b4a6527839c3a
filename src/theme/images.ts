import type { ImageRequireSource } from 'react-native';

/** A table of packaged pictures. `require` has the type `any`, which this replaces wherever it stands. */
export type Pictures<T> = {
  readonly [K in keyof T]: 0 extends 1 & T[K] ? ImageRequireSource : Pictures<T[K]>;
};

const imageTable = {
  authBackground: require('../../client/images/bg/authBackgroundImage.jpg'),
  halvesPlaceholder: require('../../client/images/modules/combine/halves_empty.png'),
  customBirthdayPresentPlaceHolder: require('../../client/images/modules/gifts/unselected_gift.png'),
  /** Light shapes, for a coloured ground. */
  giftBackground: require('../../client/images/modules/gifts/gift-bg.png'),
  payments: {
    /** For light cards. */
    dark: {
      cash: require('../../client/images/icons/payment/pay_Cash.png'),
      card: require('../../client/images/icons/payment/pay_Card.png'),
      online: require('../../client/images/icons/payment/pay_CardOnline.png'),
      qr: require('../../client/images/icons/payment/pay_QrCode.png'),
      sbp: require('../../client/images/icons/payment/pay_SBP.png'),
    },
    /** For dark cards. */
    light: {
      cash: require('../../client/images/icons/payment/pay_Cash_white.png'),
      card: require('../../client/images/icons/payment/pay_Card_white.png'),
      online: require('../../client/images/icons/payment/pay_CardOnline_white.png'),
      qr: require('../../client/images/icons/payment/pay_QrCode_white.png'),
      sbp: require('../../client/images/icons/payment/pay_SBP_white.png'),
    },
  },
  /** By the mark that a guest gives. */
  reviewRating: {
    2: require('../../client/images/icons/feedback/rating-bad.png'),
    3: require('../../client/images/icons/feedback/rating-normal.png'),
    4: require('../../client/images/icons/feedback/rating-good.png'),
    5: require('../../client/images/icons/feedback/rating-excelent.png'),
  },
};

const iconTable = {
  main: {
    restaurant: require('../../client/images/icons/drawer/restaurants.png'),
    delivery: require('../../client/images/icons/drawer/delivery.png'),
    reviews: require('../../client/images/icons/drawer/feedback.png'),
    privacy: require('../../client/images/icons/drawer/privacy.png'),
    rules: require('../../client/images/icons/drawer/rules.png'),
  },
  contacts: {
    address: require('../../client/images/icons/contacts/address.png'),
    email: require('../../client/images/icons/contacts/email.png'),
    phone: require('../../client/images/icons/contacts/phone.png'),
    time: require('../../client/images/icons/contacts/time.png'),
  },
  bottomBar: {
    main: require('../../client/images/icons/bottomBar/icon_actions.png'),
    menu: require('../../client/images/icons/bottomBar/icon_menu.png'),
    sushi: require('../../client/images/icons/bottomBar/icon_sushi.png'),
    cart: require('../../client/images/icons/bottomBar/icon_basket.png'),
    cabinet: require('../../client/images/icons/bottomBar/icon_cabinet.png'),
  },
  order: { commentMessage: require('../../client/images/icons/comment_message.png') },
  authVariants: {
    sms: require('../../client/images/icons/authVariants/sms.png'),
    call: require('../../client/images/icons/authVariants/call.png'),
    tg: require('../../client/images/icons/authVariants/telegram.png'),
  },
};

/** Pictures that are shown as they are. */
export const images: Pictures<typeof imageTable> = imageTable;

/** Line icons, tinted where they are drawn. Their files are larger than any use: give them a size. */
export const icons: Pictures<typeof iconTable> = iconTable;
