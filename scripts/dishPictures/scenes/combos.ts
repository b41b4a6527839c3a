/*
 * Builds the pictures of set meals by placing whole dishes from the sibling picture maps side by
 * side on one ground. Entries such as pizzas.pepperoni or soups.borsch are handed to platter as
 * functions, uncalled, together with a position and a scale, so an edit to a dish also shows in
 * the meals that use it. Drinks seen from above and trays are drawn by the small helpers here. The
 * build-your-own pizza is the exception: it works from dough, a recipe and single toppings instead
 * of finished dishes.
 */
import { emoji } from '../emoji';
import * as on from '../pizza';
import { dough, pizza } from '../pizza';
import { centre, type Pictures, platter, prop, scene, smooth, wooden } from '../scene';
import { at, box, circle, lifted, linear, lit, path, randomFrom, resting, roundish, type Svg } from '../svg';
import { napkin } from '../tableware';
import { breakfasts } from './breakfasts';
import { drinks } from './drinks';
import { hot } from './hot';
import { kids } from './kids';
import { pizzas, recipes } from './pizzas';
import { snacks } from './snacks';
import { soups } from './soups';

/**
 * Both boxes are centred on the origin, so the tray fits inside centre without further shifting.
 * The inner box is inset 14 on each side: a 720 tray runs from -360 to 360 and its floor from -346
 * to 346.
 */
const tray = (width: number, height: number): Svg =>
  lifted(
    box(-width / 2, -height / 2, width, height, 46, linear(['#f2f4f7', '#c5ccd6'], 60)) +
      box(-width / 2 + 14, -height / 2 + 14, width - 28, height - 28, 36, linear(['#e3e8ee', '#f6f8fa'], 60)),
  );

/** A glass from above. */
const fromAbove = (colors: readonly [string, string], floating: Svg, r = 74): Svg =>
  lifted(circle(0, 0, r, linear(['#ffffff', '#cfdbe4'], 60))) +
  circle(0, 0, r * 0.86, lit(...colors)) +
  floating;

/**
 * The ground colour doubles as the text that starts the random generator, so recolouring a bowl
 * can also rearrange its toppings. The clip circle must keep the ground's radius of 54: pieces
 * that overhang are cut there, which leaves the 12 wide white rim (66 - 54) uncovered.
 */
const toppingBowl = (what: on.Topping, ground: string): Svg =>
  lifted(circle(0, 0, 66, lit('#ffffff', '#dcd6cc'))) +
  circle(0, 0, 54, ground) +
  `<clipPath id="bowl54"><circle r="54"/></clipPath><g clip-path="url(#bowl54)">${on.strewn(randomFrom(ground), 60, { what, count: 9, apart: 30, reach: 0.8 })}</g>`;

/**
 * In own-pizza the clip runs from the centre to the top left, top right and bottom right corners,
 * so it keeps the half above that diagonal. The garden pizza fills that half, while the lower left
 * stays plain dough with sauce. Dough and pizza share the size 216 and must change together. The
 * six bowls mirror each other around x = 400 (101 and 699).
 */
export const combos: Pictures = {
  'business-lunch': () =>
    scene(
      smooth('peach'),
      centre(
        tray(720, 720),
        platter(soups.borsch, -148, -146, 0.68, 260),
        platter(hot['chicken-kyiv'], 126, 130, 0.7),
        at(190, -206, fromAbove(['#e0476a', '#8d1230'], resting(at(0, 0, emoji('cherries', 60))))),
        at(-256, 116, lifted(emoji('fork-and-knife', 96)), 90),
        at(-170, 250, lifted(emoji('bread', 110)), 10),
      ),
    ),
  'family-dinner': () =>
    scene(
      wooden('honey'),
      at(400, 400, napkin(420, '#d8392f'), 45),
      platter(pizzas.pepperoni, 209, 265, 0.8),
      platter(pizzas.margherita, 583, 520, 0.8),
      platter(snacks.wedges, 209, 700, 0.44),
      at(574, 94, fromAbove(['#fff4a8', '#ffd84a'], resting(at(0, 0, emoji('lemon', 60))), 70)),
      at(433, 70, fromAbove(['#fff4a8', '#ffd84a'], resting(at(0, 0, emoji('lime', 56))), 62)),
      at(392, 745, fromAbove(['#ffb3b8', '#f0475c'], resting(at(0, 0, emoji('strawberry', 56))), 62)),
    ),
  'movie-night': () =>
    scene(
      smooth('night'),
      prop('popcorn', 110, 625, 230, -8),
      prop('clapper-board', 704, 145, 150, 10),
      platter(pizzas.pepperoni, 392, 355, 0.92),
      platter(kids['kids-nuggets'], 632, 610, 0.5),
      at(151, 145, fromAbove(['#7a3a20', '#2a0f08'], resting(at(0, 0, emoji('ice', 56))), 76)),
    ),
  'good-morning': () =>
    scene(
      smooth('butter'),
      prop('sun', 715, 115, 150, 0),
      prop('croissant', 101, 685, 150, -8),
      platter(breakfasts.syrniki, 317, 400, 0.92),
      platter(drinks.cappuccino, 616, 520, 0.74, 244),
      at(118, 175, fromAbove(['#ffc04a', '#f68d12'], resting(at(0, 0, emoji('tangerine', 64))), 84)),
    ),
  'own-pizza': () =>
    scene(
      wooden('cocoa'),
      centre(
        lifted(dough(randomFrom('own'), 216)),
        path(roundish(randomFrom('own sauce'), 184, 184, 0.016, 20), lit('#e4553c', '#c9301c')),
        `<clipPath id="own"><path d="M0 0L-300 -300H300V300Z"/></clipPath><g clip-path="url(#own)">${pizza('own', 216, recipes.garden)}</g>`,
      ),
      at(101, 130, toppingBowl(on.pepperoni, '#b5301d')),
      at(101, 400, toppingBowl(on.mushroom, '#e9dcc6')),
      at(101, 670, toppingBowl(on.olive, '#4a4156')),
      at(699, 130, toppingBowl(on.basil, '#2f7d35')),
      at(699, 400, toppingBowl(on.mozzarella, '#fff6dd')),
      at(699, 670, toppingBowl(on.tomatoDrops, '#b5301d')),
    ),
};
