/**
 * Draws the demo chain's pictures into demo/upload: `npx tsx scripts/dishPictures.ts`, or only some kinds:
 * `npx tsx scripts/dishPictures.ts dishes groups`. They are committed, so that the demo starts without drawing.
 */
import { mkdir, readdir, rm } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import sharp from 'sharp';
import type { PictureKind } from '../demo/data/pictures';
import { banners, FONT, halls, offers, promotions, stories } from './dishPictures/campaigns';
import { groups } from './dishPictures/groups';
import type { Pictures } from './dishPictures/scene';
import { breakfasts } from './dishPictures/scenes/breakfasts';
import { burgers } from './dishPictures/scenes/burgers';
import { combos } from './dishPictures/scenes/combos';
import { drinks } from './dishPictures/scenes/drinks';
import { hot } from './dishPictures/scenes/hot';
import { kids } from './dishPictures/scenes/kids';
import { pasta } from './dishPictures/scenes/pasta';
import { pizzas } from './dishPictures/scenes/pizzas';
import { salads } from './dishPictures/scenes/salads';
import { snacks } from './dishPictures/scenes/snacks';
import { soups } from './dishPictures/scenes/soups';
import { sushi } from './dishPictures/scenes/sushi';
import { sweets } from './dishPictures/scenes/sweets';
import { extras, layers, round, slots, stickers } from './dishPictures/small';

const UPLOADS = join(__dirname, '../demo/upload');

const kinds: Readonly<Record<PictureKind, Pictures>> = {
  dishes: {
    ...pizzas,
    ...combos,
    ...burgers,
    ...sushi,
    ...soups,
    ...salads,
    ...pasta,
    ...breakfasts,
    ...kids,
    ...hot,
    ...snacks,
    ...sweets,
    ...drinks,
  },
  round,
  layers,
  groups,
  slots,
  extras,
  stickers,
  banners,
  promotions,
  stories,
  halls,
  offers,
};

/** SVG texts find a font by its family once the drawing library has loaded its file. */
async function loadFont(): Promise<void> {
  const fontfile = createRequire(__filename).resolve(
    '@expo-google-fonts/nunito/900Black/Nunito_900Black.ttf',
  );
  await sharp({ text: { text: 'Лисавета', font: FONT, fontfile } })
    .png()
    .toBuffer();
}

async function draw(kind: PictureKind): Promise<void> {
  const folder = join(UPLOADS, kind);
  const pictures = Object.entries(kinds[kind]);
  await mkdir(folder, { recursive: true });
  await Promise.all(
    pictures.map(([key, picture]) =>
      sharp(Buffer.from(picture()))
        .webp({ quality: 82, effort: 6, smartSubsample: true })
        .toFile(join(folder, `${key}.webp`)),
    ),
  );
  const kept = new Set(pictures.map(([key]) => `${key}.webp`));
  for (const file of await readdir(folder)) if (!kept.has(file)) await rm(join(folder, file));
  console.log(`${kind}: ${pictures.length}`);
}

const isKind = (name: string): name is PictureKind => Object.hasOwn(kinds, name);

async function main(): Promise<void> {
  const asked = process.argv.slice(2).filter(isKind);
  await loadFont();
  for (const kind of asked.length > 0 ? asked : Object.keys(kinds).filter(isKind)) await draw(kind);
}

main();
