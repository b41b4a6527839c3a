import { icons as food } from '@iconify-json/fluent-emoji';
import { lines } from './pictures.lines';

type Food = keyof typeof food.icons;

const RED = '#d81f2c';

const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;

interface Placed {
  /** The middle. */
  readonly x: number;
  readonly y: number;
  readonly size: number;
  readonly turn?: number;
  /** How far out of focus, in pixels. */
  readonly blur?: number;
  readonly opacity?: number;
}

/** A food drawing on a larger picture. */
function placed(name: Food, { x, y, size, turn = 0, blur = 0, opacity = 1 }: Placed): string {
  const drawing = food.icons[name];
  if (!drawing) throw new Error(`No drawing called ${name}`);
  const filter = blur ? ` filter="url(#blur${blur})"` : '';
  return `<g transform="translate(${x} ${y}) rotate(${turn})" opacity="${opacity}"${filter}>
    <svg x="${-size / 2}" y="${-size / 2}" width="${size}" height="${size}" viewBox="0 0 32 32">${drawing.body}</svg>
  </g>`;
}

export const face = (name: Food) => svg(96, 96, placed(name, { x: 48, y: 48, size: 96 }));

/** The client's letter: one round stroke. */
const letterZ = (x: number, y: number, size: number, color: string) =>
  `<path transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 100})" d="M14 16h72L14 84h72"
    fill="none" stroke="${color}" stroke-width="22" stroke-linecap="round" stroke-linejoin="round"/>`;

/** The green crown of a tomato, its middle at the given point. */
const crown = (x: number, y: number, size: number) => {
  const leaf = (turn: number, length: number) =>
    `<path transform="rotate(${turn})" d="M0 4C14 ${length * 0.2} 16 ${length * 0.62} 0 ${length}C-16 ${length * 0.62} -14 ${length * 0.2} 0 4z" fill="url(#leaf)"/>`;
  return `<g transform="translate(${x} ${y}) scale(${size / 100})">
    ${[leaf(-100, 58), leaf(100, 58), leaf(-52, 50), leaf(52, 50), leaf(0, 40)].join('')}
    <circle r="9" fill="#6db446"/><path d="M-3 2C-2 -14 4 -26 16 -34" fill="none" stroke="#3f8f2f" stroke-width="9" stroke-linecap="round"/>
  </g>`;
};

const brandDefs = `
  <radialGradient id="skin" cx="0.36" cy="0.28" r="0.85">
    <stop offset="0" stop-color="#f4525a"/><stop offset="0.45" stop-color="${RED}"/><stop offset="1" stop-color="#a81420"/>
  </radialGradient>
  <linearGradient id="leaf" x1="0" y1="0" x2="0" y2="1">
    <stop offset="0" stop-color="#7cc04b"/><stop offset="1" stop-color="#3f8f2f"/>
  </linearGradient>`;

/** The client's sign: a tomato that carries its letter. */
const tomato = (x: number, y: number, size: number) => {
  const half = size / 2;
  return `<ellipse cx="${x}" cy="${y}" rx="${half}" ry="${half * 0.92}" fill="url(#skin)"/>
    ${letterZ(x, y + half * 0.12, size * 0.46, '#ffffff')}
    ${crown(x, y - half * 0.86, size * 0.62)}`;
};

/** The client's name in the letter's manner. */
const wordmark = (x: number, y: number, height: number, color: string) =>
  `<g transform="translate(${x} ${y}) scale(${height / 100}) translate(-245 0)" fill="none" stroke="${color}"
    stroke-width="21" stroke-linecap="round" stroke-linejoin="round">
    <path d="M0 0h70L0 100h74"/>
    <path d="M114 50h96a48 50 0 1 0 -15 36"/>
    <path d="M256 -46V100"/>
    <path d="M296 0l42 100l42 -100"/>
    <circle cx="466" cy="50" r="50"/>
  </g>`;

export const logo = () =>
  svg(960, 960, `<defs>${brandDefs}</defs>${tomato(480, 400, 430)}${wordmark(480, 720, 130, '#ffffff')}`);

/** The phone's icon: a close look at the sign. */
export const appIcon = () =>
  svg(
    1024,
    1024,
    `<defs>${brandDefs}</defs><rect width="1024" height="1024" fill="url(#skin)"/>
    ${letterZ(512, 580, 540, '#ffffff')}${crown(512, 60, 560)}`,
  );

/** Android cuts the layer to a shape of its own, which leaves the middle two thirds for certain. */
export const adaptiveIcon = () =>
  svg(1024, 1024, `<defs>${brandDefs}</defs>${letterZ(512, 560, 360, '#ffffff')}${crown(512, 222, 380)}`);

export const splash = () => svg(1024, 1024, `<defs>${brandDefs}</defs>${tomato(512, 540, 640)}`);

/** Lights out of focus: x, y and radius. */
const bokeh = (lights: readonly [number, number, number][]) =>
  lights
    .map(
      ([x, y, r]) =>
        `<circle cx="${x}" cy="${y}" r="${r}" fill="#ffb27a" opacity="0.09" filter="url(#blur4)"/>`,
    )
    .join('');

const BACKGROUND = { width: 1170, height: 2532 };

/** The start screen: food drifting round a calm middle for the logo, and a dark foot for the buttons. */
export function startScreen(): string {
  const { width, height } = BACKGROUND;
  const blurs = [4, 9]
    .map(
      (blur) =>
        `<filter id="blur${blur}" x="-40%" y="-40%" width="180%" height="180%"><feGaussianBlur stdDeviation="${blur}"/></filter>`,
    )
    .join('');
  return svg(
    width,
    height,
    `<defs>${blurs}
      <radialGradient id="room" cx="0.5" cy="0.34" r="0.75">
        <stop offset="0" stop-color="#6d1a22"/><stop offset="0.5" stop-color="#3a1217"/><stop offset="1" stop-color="#1a0a0d"/>
      </radialGradient>
      <linearGradient id="foot" x1="0" y1="0" x2="0" y2="1">
        <stop offset="0" stop-color="#1a0a0d" stop-opacity="0"/><stop offset="1" stop-color="#1a0a0d" stop-opacity="0.94"/>
      </linearGradient>
    </defs>
    <rect width="${width}" height="${height}" fill="url(#room)"/>
    ${bokeh([
      [300, 560, 70],
      [860, 640, 46],
      [420, 130, 52],
      [760, 420, 90],
      [980, 1090, 60],
      [200, 1180, 40],
    ])}
    ${[
      placed('tomato', { x: 560, y: 50, size: 190, turn: -14, blur: 9, opacity: 0.8 }),
      placed('leafy-green', { x: 1010, y: 530, size: 210, turn: 24, blur: 9, opacity: 0.75 }),
      placed('lemon', { x: 90, y: 1010, size: 190, turn: -30, blur: 9, opacity: 0.75 }),
      placed('pizza', { x: 190, y: 250, size: 500, turn: -18 }),
      placed('hamburger', { x: 960, y: 210, size: 460, turn: 14 }),
      placed('sushi', { x: 70, y: 700, size: 330, turn: -12 }),
      placed('shrimp', { x: 1110, y: 860, size: 330, turn: 10 }),
      placed('herb', { x: 640, y: 300, size: 130, turn: 40, blur: 4, opacity: 0.9 }),
      placed('olive', { x: 350, y: 560, size: 84, turn: 20, blur: 4, opacity: 0.9 }),
      placed('avocado', { x: 60, y: 1330, size: 330, turn: 18 }),
      placed('green-salad', { x: 1120, y: 1300, size: 360, turn: -12 }),
    ].join('')}
    <rect y="1300" width="${width}" height="${height - 1300}" fill="url(#foot)"/>`,
  );
}

/** An empty plate from above. */
export const emptyPlate = () =>
  svg(
    480,
    480,
    `<defs><radialGradient id="well"><stop offset="0.8" stop-color="#ffffff"/><stop offset="1" stop-color="#eceef0"/></radialGradient>
      <linearGradient id="rim" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#ffffff"/><stop offset="1" stop-color="#dfe2e6"/></linearGradient></defs>
    <circle cx="240" cy="240" r="238" fill="url(#rim)" stroke="#d5d9dd" stroke-width="3"/>
    <circle cx="240" cy="240" r="166" fill="url(#well)" stroke="#dde0e4" stroke-width="3"/>
    <g transform="translate(176 176) scale(0.25)" fill="none" stroke="#c3c8cd" stroke-width="32" stroke-linecap="round" stroke-linejoin="round">${lines.cutlery}</g>`,
  );

/** Shown on the accent colour. */
export const gift = () =>
  svg(
    480,
    480,
    `<circle cx="240" cy="240" r="204" fill="#fff3ec"/>
    ${placed('wrapped-gift', { x: 240, y: 232, size: 290 })}`,
  );

/** Light shapes that lie on a coloured card: rays behind the gift, and confetti. */
export function giftBackground(): string {
  const rays = Array.from(
    { length: 12 },
    (_, index) => `<path d="M0 0L-46 -760L46 -760z" transform="rotate(${index * 30 + 12})"/>`,
  );
  const confetti = [
    [62, 70, 20],
    [430, 120, -35],
    [40, 330, 48],
    [446, 372, 12],
    [90, 560, -20],
    [392, 592, 40],
    [236, 34, 65],
  ].map(
    ([x, y, turn]) =>
      `<rect x="-13" y="-6" width="26" height="12" rx="5" transform="translate(${x} ${y}) rotate(${turn})"/>`,
  );
  return svg(
    480,
    640,
    `<defs><radialGradient id="light" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="430">
        <stop offset="0" stop-color="#ffffff" stop-opacity="0.3"/><stop offset="1" stop-color="#ffffff" stop-opacity="0"/>
      </radialGradient></defs>
    <g transform="translate(240 210)" fill="url(#light)">${rays.join('')}</g>
    <g fill="#ffffff" opacity="0.35">${confetti.join('')}</g>`,
  );
}

/** A wooden board from above, for dishes of the guest's own making. */
export const board = () =>
  svg(
    1280,
    800,
    `<defs>
      <filter id="grain" x="0" y="0" width="100%" height="100%">
        <feTurbulence type="fractalNoise" baseFrequency="0.0016 0.06" numOctaves="4" seed="8"/>
        <feColorMatrix values="0 0 0 0 0.36  0 0 0 0 0.2  0 0 0 0 0.09  0 0 0 2.6 -0.95"/>
        <feComposite in2="SourceGraphic" operator="in"/>
      </filter>
      <filter id="under" x="-10%" y="-10%" width="120%" height="130%"><feGaussianBlur stdDeviation="16"/></filter>
      <linearGradient id="wood" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#d9a066"/><stop offset="1" stop-color="#b9783f"/></linearGradient>
    </defs>
    <rect x="52" y="78" width="1176" height="680" rx="110" fill="#000" opacity="0.28" filter="url(#under)"/>
    <rect x="40" y="44" width="1200" height="690" rx="110" fill="#8f5527"/>
    <rect x="40" y="36" width="1200" height="684" rx="110" fill="url(#wood)"/>
    <rect x="40" y="36" width="1200" height="684" rx="110" fill="#000" filter="url(#grain)" opacity="0.75"/>
    <rect x="72" y="66" width="1136" height="624" rx="86" fill="none" stroke="#8f5527" stroke-opacity="0.55" stroke-width="10"/>
    <rect x="72" y="70" width="1136" height="624" rx="86" fill="none" stroke="#f0c894" stroke-opacity="0.5" stroke-width="4"/>`,
  );
