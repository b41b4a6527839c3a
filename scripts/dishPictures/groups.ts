/*
 * Composes the square category pictures, mostly out of dishes that already have scenes of their
 * own. An entry picks a ground, then places scaled platters, emoji and separately drawn pieces on
 * it, and canvas wraps the result at 640 by 640. Drawings are painted in argument order, so
 * whatever should lie in front has to come later. The entries are functions, so nothing is drawn
 * until a picture is asked for. Positions are absolute units of the 640 square and would not
 * follow a change of its size.
 */
import { lemonSlice, orangeSlice } from './bowls';
import * as layer from './burgers';
import { brioche, burger } from './burgers';
import { glass } from './drinks';
import { emoji } from './emoji';
import { one } from './pizza';
import { chopsticks, type Roll, rolls, soySauce } from './rolls';
import { type Pictures, platter } from './scene';
import { breakfasts } from './scenes/breakfasts';
import { burgers } from './scenes/burgers';
import { drinks } from './scenes/drinks';
import { hot } from './scenes/hot';
import { kids } from './scenes/kids';
import { pizzas } from './scenes/pizzas';
import { salads } from './scenes/salads';
import { snacks } from './scenes/snacks';
import { soups } from './scenes/soups';
import { at, box, canvas, faded, lifted, linear, path, resting, type Svg } from './svg';
import { mint, slice, strawberryHalf } from './sweets';
import { napkin, planks, slate, type Table, table, tables } from './tableware';

/** Categories are shown as squares. */
const GROUP_SIZE = 640;
const S = GROUP_SIZE;

/**
 * Fixes the canvas to the square, so an entry gives just its ground and its drawings from back to
 * front.
 */
const laid = (ground: Svg, ...drawings: readonly Svg[]): Svg => canvas(S, S, ground, ...drawings);
const smooth = (color: Table): Svg => table(color, S, S);
const wooden = (color: Table): Svg => planks(color, S, S);

/** A wall and a counter. */
function counter(wall: Table, top: Table): Svg {
  // A table colour is a pair here, used as the gradient of the counter top. The counter starts at
  // y 490 and is 150 deep, which fills the square exactly to 640; things meant to stand on it need
  // a base below 490.
  const [light, dark] = tables[top];
  return (
    box(0, 0, S, S, 0, linear([...tables[wall]], 55)) +
    faded(0.17, path(`M60 0H260L130 500H-70Z`, '#ffffff') + path('M310 0H410L280 500H180Z', '#ffffff')) +
    box(0, 490, S, 150, 0, linear([light, dark]))
  );
}

/**
 * Filling colours are set round the middle of the roll in this order.
 */
const salmon: Roll = { wrap: 'salmon', filling: ['#fffdf5', '#8fcb5c', '#fffdf5'] };
const roe: Roll = { wrap: 'roe', filling: ['#ff9d84', '#a8c653', '#fffdf5'] };
const green: Roll = { wrap: 'avocado', filling: ['#8fcb5c', '#ffb25a', '#fffdf5'] };
/**
 * With a single filling the colour sits in the very centre instead of off to one side.
 */
const nori: Roll = { wrap: 'nori', filling: ['#ff9160'] };

/**
 * The half passed in goes straight to burger, so the caller picks the size while the layers stay
 * the same.
 */
const classic = (half: number): Svg =>
  burger(
    'tile',
    brioche,
    [layer.lettuce, layer.tomatoes, layer.cheese(), layer.patty(), layer.pickles],
    half,
  );

/**
 * The keys name the categories; those with a hyphen need quotes.
 */
export const groups: Pictures = {
  // The picture functions are handed to platter uncalled, next to a position and a scale. The
  // pizza comes before the soup and the cutlet, so these lie over it where they meet.
  combos: () =>
    laid(
      smooth('brick'),
      at(330, 330, napkin(420, '#ffffff'), 30),
      platter(pizzas.pepperoni, 220, 420, 0.8),
      platter(soups['chicken-soup'], 500, 180, 0.6, 260),
      platter(hot['chicken-kyiv'], 560, 540, 0.6),
      at(190, 90, lifted(emoji('cup-with-straw', 170)), -8),
    ),
  // The smaller plate at the upper right comes first and the larger one at the lower left second,
  // so the larger reads as nearer. Soups, salads, hot dishes, snacks and breakfasts are laid out
  // the same way.
  pizza: () =>
    laid(
      wooden('cocoa'),
      platter(pizzas.chanterelle, 500, 160, 0.72),
      platter(pizzas.margherita, 250, 400, 1),
      at(560, 500, lifted(emoji('tomato', 130)), 12),
      at(90, 70, lifted(emoji('herb', 130)), -10),
    ),
  // The fries come first so that the burger stands in front. Its base is at 590, well below the
  // counter's edge at 490.
  burgers: () =>
    laid(
      counter('honey', 'cocoa'),
      at(550, 520, lifted(emoji('french-fries', 250))),
      at(280, 590, classic(170), 0, 1.32),
    ),
  // Each group has its own key, otherwise the rice and the turns would repeat from one group to
  // the next. Pieces are 120 apart before scaling, so the first block, at 1.1 around 230, has its
  // centres at 164 and 296 both ways.
  rolls: () =>
    laid(
      smooth('night'),
      at(330, 330, slate(590, 520)),
      at(230, 230, rolls('t1', salmon, 2, 2), 0, 1.1),
      at(480, 230, rolls('t2', green, 2, 1), 0, 1.1),
      at(160, 466, rolls('t3', roe, 1, 2), 0, 1),
      at(410, 466, rolls('t4', nori, 1, 2), 0, 1),
      at(566, 430, soySauce(), 0, 0.9),
      at(330, 612, chopsticks(560)),
    ),
  soups: () =>
    laid(
      wooden('sand'),
      platter(soups['pumpkin-cream'], 510, 150, 0.72, 260),
      platter(soups.borsch, 250, 400, 1.04, 260),
      at(566, 510, lifted(emoji('bread', 150)), 10),
    ),
  salads: () =>
    laid(
      smooth('mint'),
      platter(salads['poke-salmon'], 510, 150, 0.74, 260),
      platter(salads.caesar, 250, 410, 0.96),
      at(566, 510, lifted(emoji('avocado', 140)), 10),
    ),
  hot: () =>
    laid(
      wooden('night'),
      platter(hot['salmon-steak'], 500, 150, 0.72),
      platter(hot['chicken-kyiv'], 250, 410, 0.98),
      at(570, 500, lifted(emoji('hot-pepper', 120)), 10),
    ),
  'own-bowls': () =>
    laid(
      smooth('sky'),
      platter(salads['poke-own'], 300, 370, 1, 260),
      at(540, 120, lifted(emoji('takeout-box', 190)), 8),
      at(90, 80, lifted(emoji('shrimp', 130)), -8),
      at(570, 520, lifted(emoji('broccoli', 130)), 8),
    ),
  'own-burger': () => {
    // A missing picture becomes an empty string, which leaves an empty canvas instead of an
    // exception. Otherwise the opening svg tag is swapped for one that shows a 560 square of the
    // scene starting at 200, 20, enlarged about 1.14 times to fill 640. The pattern needs the tag
    // at the very start of the string; if it does not match, the scene goes in uncropped.
    const whole = burgers['own-burger']?.() ?? '';
    return canvas(
      S,
      S,
      whole.replace(/^<svg [^>]*>/, `<svg width="${S}" height="${S}" viewBox="200 20 560 560">`),
    );
  },
  snacks: () =>
    laid(
      smooth('butter'),
      platter(snacks['onion-rings'], 500, 150, 0.74),
      platter(snacks.wedges, 250, 410, 0.98),
      at(570, 510, lifted(emoji('french-fries', 150)), 10),
    ),
  breakfasts: () =>
    laid(
      smooth('rose'),
      platter(drinks.cappuccino, 510, 150, 0.84, 244),
      platter(breakfasts.syrniki, 250, 410, 0.98),
      at(570, 520, lifted(emoji('croissant', 150)), 8),
    ),
  kids: () =>
    laid(
      smooth('honey'),
      platter(kids['kids-pizza'], 270, 390, 1),
      at(540, 130, lifted(emoji('fox', 190)), 8),
      at(570, 520, lifted(emoji('balloon', 150)), 8),
    ),
  // The three parts of the slice add up to 100, so changing one means changing another to keep
  // that total. The strawberry and mint are passed in as one drawing and move and scale with the
  // slice.
  desserts: () =>
    laid(
      counter('lilac', 'rose'),
      at(
        320,
        476,
        slice(
          [
            { color: '#d8304a', part: 9 },
            { color: '#fff6dc', part: 62 },
            { color: '#b8742b', part: 29 },
          ],
          ['#f0566a', '#c41f3c'],
          210,
          at(30, -38, resting(strawberryHalf()), 0, 1.6) + at(70, -40, mint(), 0, 1),
        ),
        0,
        1.1,
      ),
      at(110, 520, lifted(emoji('cupcake', 170)), 0),
      at(546, 524, lifted(emoji('ice-cream', 170)), 0),
    ),
  // The middle glass comes last because it overlaps both others: at 1.24 it spans about 207 to
  // 443, while the left one reaches 250 and the right one starts at 400. Its lemon slices are
  // identical, since both use the default seed of one.
  drinks: () =>
    laid(
      counter('sky', 'honey'),
      at(
        150,
        590,
        glass({
          key: 'tile1',
          colors: ['#ffb3b8', '#f0475c'],
          ice: true,
          straw: '#ffffff',
          garnish: strawberryHalf(),
        }),
        0,
        1.05,
      ),
      at(
        500,
        590,
        glass({ key: 'tile3', colors: ['#ffc24a', '#f08a14'], garnish: one(orangeSlice) }),
        0,
        1.05,
      ),
      at(
        325,
        612,
        glass({
          key: 'tile2',
          colors: ['#fff4a8', '#ffd84a'],
          ice: true,
          straw: '#4fb06a',
          floating: [one(lemonSlice)],
          garnish: one(lemonSlice),
        }),
        0,
        1.24,
      ),
    ),
};
