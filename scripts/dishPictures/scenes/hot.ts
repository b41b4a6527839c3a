/*
 * Draws the hot main dishes from above, each as a plate, board or slate in the middle of a ground
 * with emoji props near the edges. Inside centre the coordinates count from the middle of the
 * dish, and the pieces go from the bottom up: tableware, then the food, then sauce, dollop and
 * herbs. Food that has a drawing function of its own comes from the cooked module, while simpler
 * shapes such as ribs and cabbage rolls are built here. Scattered pieces take a generator made
 * from a short text that differs between the layers of a dish.
 */
import { dill, dollop, leaf, lemonSlice, parsley } from '../bowls';
import * as cooked from '../hot';
import * as on from '../pizza';
import { centre, type Pictures, prop, scene, smooth, wooden } from '../scene';
import { cherryTomatoes, heap, sauceDish } from '../servings';
import { at, box, faded, line, linear, lit, path, randomFrom, resting, roundish } from '../svg';
import { board, darkPlate, paintedPlate, plate, slate } from '../tableware';

/**
 * Props keep to two columns, x = 78 on the left and x = 735 on the right, which leaves the middle
 * to the dish. Food positions are fixed numbers and do not follow the plate, so a different plate
 * size means checking them by hand. The chicken-kyiv picture is also part of the business-lunch
 * combo.
 */
export const hot: Pictures = {
  'beef-steak': () =>
    scene(
      wooden('night'),
      prop('garlic', 78, 145, 120, -8),
      prop('hot-pepper', 78, 685, 120, 10),
      prop('fork-and-knife', 735, 145, 130, 12),
      centre(
        board(620, 430),
        at(-30, -20, cooked.beefSteak(), -8, 1.05),
        at(206, -70, cooked.rosemary(), 24),
        at(206, 110, sauceDish('#a4573a', '#4b1c0d', 56)),
        cherryTomatoes(-220, 120),
      ),
    ),
  'salmon-steak': () =>
    scene(
      smooth('sky'),
      prop('lemon', 78, 145, 130, -10),
      prop('herb', 78, 685, 150, 0),
      prop('fork-and-knife', 735, 145, 130, 12),
      centre(
        paintedPlate(278, '#2f8fb5'),
        at(-10, 60, cooked.asparagus(), -12, 1.1),
        at(0, -30, cooked.salmonSteak(), -8),
        at(150, 84, resting(on.one(lemonSlice)), 14, 1.3),
        at(-160, 120, resting(on.one(lemonSlice)), 0, 1),
      ),
    ),
  'chicken-kyiv': () =>
    scene(
      smooth('butter'),
      prop('butter', 78, 145, 140, -8),
      prop('herb', 735, 685, 150, 12),
      prop('fork-and-knife', 735, 145, 130, 12),
      centre(
        plate(278),
        at(-92, 76, cooked.mash(112)),
        at(34, -44, cooked.kyivCutlet(), -12),
        at(118, 96, resting(on.one(leaf('#a8db6b', '#4f9b39'))), 20, 1.4),
        cherryTomatoes(110, 118),
        on.strewn(randomFrom('ky'), 120, { what: dill, count: 4 }),
      ),
    ),
  // The sauce and the three scattered layers all sit at x = 84, to the right of the mash, and have
  // to be moved together. The sauce reaches from about -44 to 212, which keeps it within the
  // plate. Meat goes down first, then mushrooms, then parsley, so the herbs are not buried.
  stroganoff: () =>
    scene(
      wooden('sand'),
      prop('brown-mushroom', 78, 145, 140, -10),
      prop('onion', 735, 685, 130, 10),
      prop('bread', 735, 145, 140, 8),
      centre(
        darkPlate(278),
        at(-110, 0, cooked.mash(124), 70),
        at(
          84,
          0,
          resting(
            path(roundish(randomFrom('strog'), 128, 154, 0.06, 12), lit('#f2d6a8', '#d2a468', '#a87d48')),
          ),
        ),
        at(
          84,
          0,
          on.strewn(randomFrom('st1'), 150, {
            // This function ignores the generator it could take, so all strips share one outline
            // and differ only in how they are strewn. A strip is 88 long while the spacing is 60,
            // so neighbours may overlap like a real stew.
            what: () => path('M-44 0C-36 -18 36 -20 44 -2C36 16 -34 18 -44 0Z', lit('#b8704a', '#6f3519')),
            count: 11,
            apart: 60,
          }),
        ),
        at(84, 0, on.strewn(randomFrom('st2'), 150, { what: on.mushroom, count: 7, apart: 80 })),
        at(84, 0, on.strewn(randomFrom('st3'), 150, { what: parsley, count: 6, apart: 80 })),
      ),
    ),
  // Both skewers alternate meat with vegetables, starting and ending with meat: four pieces of
  // meat and three of vegetables. They lie 112 apart and tilt in opposite directions (-3 and 2),
  // so they don't look like copies. The onion and parsley below them are two layers joined in one
  // text to share a single position.
  shashlik: () =>
    scene(
      wooden('cocoa'),
      prop('fire', 78, 145, 120, -6),
      prop('onion', 78, 685, 120, 8),
      prop('tomato', 735, 145, 120, 8),
      centre(
        board(640, 430),
        at(
          0,
          -112,
          cooked.skewer('a', [
            cooked.meat,
            cooked.onionRing,
            cooked.meat,
            cooked.redPepper,
            cooked.meat,
            cooked.greenPepper,
            cooked.meat,
          ]),
          -3,
          0.94,
        ),
        at(
          0,
          0,
          cooked.skewer('b', [
            cooked.meat,
            cooked.redPepper,
            cooked.meat,
            cooked.onionRing,
            cooked.meat,
            cooked.mushroomCap,
            cooked.meat,
          ]),
          2,
          0.94,
        ),
        at(
          -40,
          122,
          `${on.strewn(randomFrom('sh'), 110, { what: on.onion, count: 9, apart: 46 })}${on.strewn(randomFrom('sh2'), 110, { what: parsley, count: 6, apart: 60 })}`,
        ),
        at(180, 128, sauceDish('#e4553c', '#9c1c12')),
      ),
    ),
  // The dollop must come after the heap to lie on top of the dumplings, and the dill after the
  // dollop so that some of it can fall on the cream.
  pelmeni: () =>
    scene(
      smooth('pine'),
      prop('onion', 78, 145, 120, -8),
      prop('glass-of-milk', 735, 145, 130, 6),
      prop('herb', 78, 685, 140, 0),
      centre(
        paintedPlate(278, '#d8392f'),
        heap('pelmeni', 19, 168, 70, cooked.pelmen),
        at(0, -10, resting(on.one(dollop())), 0, 1.3),
        on.strewn(randomFrom('pe'), 200, { what: dill, count: 11, apart: 66 }),
      ),
    ),
  // Uses a looser heap than the pelmeni, 12 pieces with 98 in place of 19 with 70, for the larger
  // dumplings. The dollop sits off the middle at (96, 96), so the heap stays visible.
  varenyky: () =>
    scene(
      smooth('brick'),
      prop('potato', 78, 145, 130, -8),
      prop('cherries', 735, 130, 140, 8),
      prop('onion', 78, 685, 120, 0),
      centre(
        paintedPlate(278, '#d8392f'),
        heap('varenyky', 12, 164, 98, cooked.vareny),
        at(96, 96, resting(on.one(dollop())), 0, 1.2),
        on.strewn(randomFrom('va'), 190, {
          // Each scattered bit is a brown curved strand with a smaller sprig of dill on it.
          // Joining them in one function keeps the pair together wherever it lands, and passing r
          // on lets the sprig draw from the same generator.
          what: (r) => line('M-20 5C-10 -12 10 -12 20 5', '#b8691d', 6) + at(0, 0, dill(r), 0, 0.7),
          count: 12,
          apart: 66,
        }),
      ),
    ),
  // The arrow function fixes the fritter's two size numbers, 92 and 80, since heap supplies just
  // the generator.
  deruny: () =>
    scene(
      wooden('honey'),
      prop('potato', 78, 145, 140, -8),
      prop('brown-mushroom', 78, 685, 120, 0),
      prop('garlic', 735, 145, 110, 8),
      centre(
        plate(278),
        heap('deruny', 6, 128, 112, (r) => cooked.fritter(r, 92, 80)),
        at(0, 10, resting(on.one(dollop())), 0, 1.35),
        on.strewn(randomFrom('de'), 190, { what: dill, count: 9, apart: 76 }),
      ),
    ),
  // Five ribs are spaced 82 apart and shifted 34 to the left, giving x = -198, -116, -34, 48 and
  // 130, so that the sauce dish and rosemary have room at x = 232. The tilt i * 2 - 4 runs from -8
  // to 0. The bone is drawn first and is longer than the meat, so it peeks out a little at the top
  // (-150 against about -137) and more at the bottom (180 against about 134).
  ribs: () =>
    scene(
      smooth('night'),
      prop('honey-pot', 78, 145, 130, -6),
      prop('ear-of-corn', 78, 679, 150, 8),
      prop('fire', 735, 145, 110, 8),
      centre(
        slate(640, 430),
        ...[-2, -1, 0, 1, 2].map((i) =>
          at(
            i * 82 - 34,
            -24,
            resting(
              box(-15, -150, 30, 330, 15, linear(['#fff6e4', '#dcc7a4'])) +
                path(
                  'M-48 -122C-40 -142 40 -142 48 -122C56 -40 54 60 44 122C20 138 -22 138 -44 122C-54 60 -56 -40 -48 -122Z',
                  lit('#c4552c', '#84280f', '#4d1408'),
                ) +
                faded(0.35, line('M-24 -96C-30 -30 -30 30 -24 84', '#ffd2a4', 9)),
            ),
            i * 2 - 4,
            0.94,
          ),
        ),
        at(232, 100, sauceDish('#a4441c', '#5a1c08')),
        at(232, -70, cooked.rosemary(), 20, 0.9),
      ),
    ),
  'stuffed-cabbage': () =>
    scene(
      smooth('mint'),
      prop('leafy-green', 78, 145, 150, -8),
      prop('tomato', 735, 685, 120, 8),
      prop('carrot', 78, 685, 130, 0),
      centre(
        paintedPlate(278, '#3f8f3a'),
        resting(
          path(roundish(randomFrom('golub'), 184, 172, 0.05, 14), lit('#f08a52', '#d65a26', '#a83d12')),
        ),
        ...[-1, 0, 1].map((i) =>
          at(
            i * 92,
            i * 10,
            resting(
              box(-42, -112, 84, 224, 40, lit('#d7e8a0', '#a6c45c', '#76983a')) +
                line('M-16 -96C-26 -30 -8 30 -20 96M12 -98C24 -40 6 40 16 98', '#f0f7cf', 4, 'opacity="0.6"'),
            ),
            14,
          ),
        ),
        at(0, 0, resting(on.one(dollop())), 0, 1.1),
        on.strewn(randomFrom('go'), 170, { what: dill, count: 8, apart: 74 }),
      ),
    ),
};
