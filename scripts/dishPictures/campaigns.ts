import { imageSizes } from '../../demo/data/imageSizes';
import { inLanguage, type Language } from '../../demo/data/languages';
import { campaigns } from '../../demo/data/promotions';
import { covers } from '../../demo/data/stories';
import * as part from './burgers';
import { brioche, burger } from './burgers';
import { emoji } from './emoji';
import { type Pictures, platter } from './scene';
import { drinks } from './scenes/drinks';
import { hot } from './scenes/hot';
import { pizzas } from './scenes/pizzas';
import { soups } from './scenes/soups';
import { sweets } from './scenes/sweets';
import { at, box, canvas, circle, faded, lifted, line, linear, path, type Svg } from './svg';
import { planks, type Table, table, tables } from './tableware';

/** The family name of the font that all headlines are set in. */
export const FONT = 'Nunito';

const words = (x: number, y: number, size: number, color: string, text: string, anchor = 'start'): Svg =>
  `<text x="${x}" y="${y}" font-family="${FONT}" font-weight="900" font-size="${size}" fill="${color}" text-anchor="${anchor}">${text}</text>`;

/** Rays behind what a promotion is about. */
const rays = (x: number, y: number, color: string): Svg =>
  faded(
    0.12,
    at(
      x,
      y,
      Array.from({ length: 14 }, (_, i) => at(0, 0, path('M0 0L-70 -1300H70Z', color), (i * 360) / 14)).join(
        '',
      ),
    ),
  );

const gift = (size: number): Svg => lifted(emoji('wrapped-gift', size));

interface Art {
  readonly ground: Table;
  readonly dark?: boolean;
  /** Drawn around 0, 0 and about 560 high. */
  readonly subject: () => Svg;
}

const arts: Readonly<Record<string, Art>> = {
  welcome: {
    ground: 'brick',
    dark: true,
    subject: () =>
      at(
        0,
        236,
        burger('promo', brioche, [
          part.lettuce,
          part.tomatoes,
          part.cheese(),
          part.patty(),
          part.baconStrips,
          part.pickles,
        ]),
        0,
        1.36,
      ) + at(-268, 168, lifted(emoji('french-fries', 200)), -8),
  },
  gift: {
    ground: 'honey',
    subject: () =>
      at(0, 0, gift(400)) +
      at(-210, 130, lifted(emoji('cupcake', 170)), -10) +
      at(216, 140, lifted(emoji('cup-with-straw', 180)), 10) +
      at(196, -170, lifted(emoji('sparkles', 120))),
  },
  chanterelle: { ground: 'pine', dark: true, subject: () => platter(pizzas.chanterelle, 0, 0, 1.02) },
  lunch: {
    ground: 'sky',
    subject: () =>
      platter(hot['chicken-kyiv'], 84, 60, 0.8) +
      platter(soups.borsch, -170, -90, 0.62, 260) +
      platter(drinks.americano, 214, -178, 0.44, 244),
  },
  party: {
    ground: 'plum',
    dark: true,
    subject: () =>
      platter(pizzas.pepperoni, -150, -50, 0.74) +
      platter(pizzas.garden, 170, 70, 0.74) +
      at(190, -190, lifted(emoji('party-popper', 150))),
  },
  birthday: {
    ground: 'rose',
    subject: () =>
      at(0, 20, lifted(emoji('birthday-cake', 400))) +
      at(-236, -130, lifted(emoji('balloon', 170)), -8) +
      at(236, -120, lifted(emoji('balloon', 190)), 8) +
      at(230, 170, gift(140)),
  },
  spring: {
    ground: 'mint',
    subject: () => platter(soups.okroshka, 0, 0, 1, 260) + at(270, 160, lifted(emoji('tulip', 160)), 10),
  },
};

function artOf(key: string): Art {
  const art = arts[key];
  if (!art) throw new Error(`No picture of the promotion ${key}`);
  return art;
}

const { EventSmall, EventBannerMobile, OfferImage } = imageSizes;

/** Pictures of promotions, without words. */
export const promotions: Pictures = Object.fromEntries(
  campaigns.map(({ key }) => [
    key,
    () => {
      const { ground, subject } = artOf(key);
      const { Width: w, Height: h } = EventSmall;
      return canvas(
        w,
        h,
        table(ground, w, h),
        rays(w / 2, h / 2, '#ffffff'),
        at(w / 2, h / 2, subject(), 0, 1.04),
      );
    },
  ]),
);

function banner(key: string, language: Language): Svg | undefined {
  const texts = campaigns.find((campaign) => campaign.key === key)?.banner;
  if (!texts) return undefined;
  const { ground, dark = false, subject } = artOf(key);
  const { Width: w, Height: h } = EventBannerMobile;
  const ink = dark ? '#ffffff' : '#4a1710';
  const lines = texts.lines.map((text) => inLanguage(language, text));
  const longest = Math.max(...lines.map((text) => text.length));
  // Letters of this font are about 0.62 as wide as high; the words must end before the subject begins.
  const size = Math.min(116, 520 / (0.62 * longest));
  const top = h / 2 - (lines.length * size) / 2 + size * 0.36;
  const note = inLanguage(language, texts.note);
  return canvas(
    w,
    h,
    table(ground, w, h),
    rays(870, h / 2, '#ffffff'),
    at(876, h / 2, subject(), 0, 0.94),
    ...lines.map((text, i) => words(60, top + i * size * 1.02, size, ink, text)),
    box(
      60,
      top + (lines.length - 1) * size * 1.02 + 34,
      note.length * 20 + 60,
      62,
      31,
      dark ? '#ffffff' : '#d81f2c',
    ),
    words(90, top + (lines.length - 1) * size * 1.02 + 77, 34, dark ? '#d81f2c' : '#ffffff', note),
  );
}

export const banners: Pictures = Object.fromEntries(
  campaigns
    .filter((campaign) => campaign.banner)
    .flatMap(({ key }) =>
      (['RU', 'UA'] as const).map((language) => [
        `${key}-${language.toLowerCase()}`,
        () => banner(key, language) ?? '',
      ]),
    ),
);

/** Phones are about twice as high as wide; what lies above and below the middle may be cut. */
const STORY = { width: 720, height: 1440 };

const storyArt: Readonly<Record<(typeof covers)[number]['key'], { ground: Table; subject: () => Svg }>> = {
  lisaveta: {
    ground: 'brick',
    subject: () =>
      at(0, -40, lifted(emoji('fox', 470))) +
      (
        [
          ['tomato', -250, 250],
          ['croissant', 240, -270],
          ['cheese-wedge', 250, 230],
          ['herb', -250, -260],
          ['strawberry', 0, 330],
        ] as const
      )
        .map(([name, x, y], i) => at(x, y, lifted(emoji(name, 140)), i * 14 - 28))
        .join(''),
  },
  chanterelle: { ground: 'pine', subject: () => platter(pizzas.chanterelle, 0, 0, 1.2) },
  combo: {
    ground: 'honey',
    subject: () =>
      platter(soups.borsch, -120, -230, 0.78, 260) +
      platter(hot['chicken-kyiv'], 110, 90, 0.92) +
      platter(drinks.latte, -170, 330, 0.62, 244),
  },
  code: {
    ground: 'plum',
    subject: () =>
      platter(sweets.waffles, 0, 20, 1.1) +
      at(-230, -280, lifted(emoji('party-popper', 190)), -10) +
      at(240, 320, gift(170), 8),
  },
};

export const stories: Pictures = Object.fromEntries(
  covers.map(({ key, lines, note }) => [
    key,
    () => {
      const { ground, subject } = storyArt[key];
      const { width: w, height: h } = STORY;
      const isDark = ground !== 'honey';
      const ink = isDark ? '#ffffff' : '#4a1710';
      return canvas(
        w,
        h,
        table(ground, w, h),
        rays(w / 2, 800, '#ffffff'),
        at(w / 2, 800, subject()),
        ...lines.map((text) => words(w / 2, 330, 128, ink, text, 'middle')),
        box(w / 2 - 110, 1190, 220, 96, 48, isDark ? '#ffffff' : '#d81f2c'),
        words(w / 2, 1257, 56, isDark ? '#d81f2c' : '#ffffff', note, 'middle'),
      );
    },
  ]),
);

/** The front of a restaurant in the light of its street. */
function front(sky: Table, wall: string, shade: string, door: string): Svg {
  const [w, h] = [960, 480];
  const stripe = (i: number) =>
    path(
      `M${i * 60} 0H${i * 60 + 60}L${i * 60 + 60} 62A30 30 0 0 1 ${i * 60} 62Z`,
      i % 2 ? '#ffffff' : '#d8392f',
    );
  const window = (x: number, width: number): Svg =>
    at(
      x,
      196,
      box(-8, -8, width + 16, 176, 12, shade) +
        box(0, 0, width, 160, 8, linear(['#ffe9a8', '#f7b64c'])) +
        faded(
          0.4,
          path(`M${width * 0.12} 160L${width * 0.42} 0H${width * 0.62}L${width * 0.32} 160Z`, '#ffffff'),
        ) +
        line(`M${width / 2} 0V160`, shade, 7),
    );
  const diners = [
    [150, 'pot-of-food'],
    [280, 'hot-beverage'],
    [696, 'pizza'],
    [820, 'cup-with-straw'],
  ] as const;
  return canvas(
    w,
    h,
    box(0, 0, w, h, 0, linear([...tables[sky]])),
    at(0, 0, lifted(box(50, 70, 860, 350, 14, linear([wall, shade])))),
    window(90, 270),
    window(600, 270),
    ...diners.map(([x, name]) => at(x, 322, emoji(name, 68))),
    at(
      480,
      414,
      lifted(
        box(-62, -216, 124, 216, 14, linear([door, '#2a1a14'])) +
          box(-44, -196, 88, 96, 10, '#ffdc94') +
          circle(40, -74, 7, '#ffd84f'),
      ),
    ),
    at(60, 136, lifted(Array.from({ length: 14 }, (_, i) => stripe(i)).join(''))),
    lifted(box(300, 24, 360, 92, 46, '#fffaf0')),
    at(352, 70, emoji('fox', 62)),
    words(394, 90, 54, '#d81f2c', 'Лисавета'),
    box(0, 414, w, 66, 0, linear(['#b9aea2', '#8f857b'])),
    at(78, 392, lifted(emoji('potted-plant', 110))),
    at(882, 392, lifted(emoji('potted-plant', 110))),
  );
}

export const halls: Pictures = {
  lipovaya: () => front('sky', '#f2dcc0', '#c79f74', '#7d4b2c'),
  naberezhnaya: () => front('peach', '#dfe8ea', '#9fb5bd', '#35586a'),
  ratusha: () => front('lilac', '#f6e3a9', '#cfa650', '#5f3a5a'),
};

const offer =
  (ground: Table, name: Parameters<typeof emoji>[0], beside: Parameters<typeof emoji>[0]) => () => {
    const { Width: w, Height: h } = OfferImage;
    return canvas(
      w,
      h,
      planks(ground, w, h),
      rays(w / 2, h / 2, '#ffffff'),
      at(w / 2, h / 2, lifted(emoji(name, 250))),
      at(w * 0.8, h * 0.76, lifted(emoji(beside, 110)), 10),
    );
  };

export const offers: Pictures = {
  discount: offer('honey', 'label', 'pizza'),
  delivery: offer('mint', 'motor-scooter', 'takeout-box'),
};
