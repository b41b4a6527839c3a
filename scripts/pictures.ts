/** Draws the demo's own pictures into client/images, over another client's: `npx tsx scripts/pictures.ts`. */
import { mkdir } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import sharp, { type Sharp } from 'sharp';
import { lines } from './pictures.lines';
import * as scenes from './pictures.scenes';

type Line = keyof typeof lines;

const IMAGES = join(__dirname, '../client/images');

/** Icons are shown at 20 to 30 points, so that this many pixels stay sharp on every phone. */
const ICON_SIZE = 96;

async function save(name: string, picture: Sharp): Promise<void> {
  const file = join(IMAGES, name);
  await mkdir(dirname(file), { recursive: true });
  await picture.toFile(file);
}

const draw = (svg: string) => sharp(Buffer.from(svg));

const lineIcon = (line: Line, color: string) =>
  draw(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${ICON_SIZE}" height="${ICON_SIZE}" viewBox="0 0 512 512">
        <style>.f { fill: ${color}; stroke: none }</style>
        <g fill="none" stroke="${color}" stroke-width="32" stroke-linecap="round" stroke-linejoin="round">${lines[line]}</g>
      </svg>`,
  ).png({ palette: true });

/** Tinted where they are drawn. */
const icons: Record<string, Line> = {
  'bottomBar/icon_actions': 'home',
  'bottomBar/icon_menu': 'cutlery',
  'bottomBar/icon_sushi': 'sushi',
  'bottomBar/icon_basket': 'basket',
  'bottomBar/icon_cabinet': 'person',
  'drawer/restaurants': 'storefront',
  'drawer/delivery': 'courier',
  'drawer/feedback': 'speech',
  'drawer/privacy': 'shield',
  'drawer/rules': 'document',
  'contacts/address': 'pin',
  'contacts/email': 'mail',
  'contacts/phone': 'phone',
  'contacts/time': 'clock',
  'rest/address': 'pin',
  'rest/phone': 'phone',
  'rest/time': 'clock',
  'delivery/money': 'wallet',
  'delivery/free': 'gift',
  'delivery/cash': 'cash',
  'delivery/card': 'card',
  'delivery/card-online': 'phoneTick',
  'delivery/delivery-car': 'car',
  'delivery/delivery-car-time': 'carClock',
  'delivery/pickup': 'bag',
  'delivery/hours': 'clock',
  'authVariants/sms': 'speech',
  'authVariants/call': 'phone',
  'authVariants/telegram': 'paperPlane',
  comment_message: 'note',
};

/** Shown as they are: dark ones on light cards, white ones on dark cards. */
const payments: Record<string, Line> = {
  pay_Cash: 'cash',
  pay_Card: 'card',
  pay_CardOnline: 'phoneTick',
  pay_QrCode: 'qr',
  pay_SBP: 'fastPayment',
};

/** Pictures with smooth shades, which a reduced palette would break into steps. */
const scenesByFile: Record<string, string> = {
  'icons/feedback/rating-bad': scenes.face('frowning-face'),
  'icons/feedback/rating-normal': scenes.face('neutral-face'),
  'icons/feedback/rating-good': scenes.face('slightly-smiling-face'),
  'icons/feedback/rating-excelent': scenes.face('star-struck'),
  'logo/logo': scenes.logo(),
  'modules/combine/halves_empty': scenes.emptyPlate(),
  'modules/gifts/unselected_gift': scenes.gift(),
  'modules/gifts/gift-bg': scenes.giftBackground(),
  'other/doska': scenes.board(),
  'app/icon': scenes.appIcon(),
  'app/adaptive-icon': scenes.adaptiveIcon(),
  'app/splash': scenes.splash(),
};

const FAVICON = { fit: 'contain', background: 'transparent' } as const;

/** The same shape in white. */
async function silhouette(svg: string): Promise<Sharp> {
  const { data, info } = await draw(svg)
    .trim()
    .resize(80, 80, FAVICON)
    .raw()
    .toBuffer({ resolveWithObject: true });
  const white = data.map((value, place) => (place % 4 === 3 ? value : 255));
  return sharp(white, { raw: { width: info.width, height: info.height, channels: 4 } });
}

async function main(): Promise<void> {
  for (const [name, line] of Object.entries(icons))
    await save(`icons/${name}.png`, lineIcon(line, '#000000'));
  for (const [name, line] of Object.entries(payments)) {
    await save(`icons/payment/${name}.png`, lineIcon(line, '#212121'));
    await save(`icons/payment/${name}_white.png`, lineIcon(line, '#ffffff'));
  }
  for (const [name, scene] of Object.entries(scenesByFile)) await save(`${name}.png`, draw(scene).png());
  await save('app/favicon.png', draw(scenes.splash()).trim().resize(64, 64, FAVICON).png());
  const frame = { top: 8, bottom: 8, left: 8, right: 8, background: '#ffffff00' };
  await save('app/notification.png', (await silhouette(scenes.adaptiveIcon())).extend(frame).png());
  await save('bg/authBackgroundImage.jpg', draw(scenes.startScreen()).jpeg({ quality: 84, mozjpeg: true }));
}

main();
