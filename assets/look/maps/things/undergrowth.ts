/*
 * Grows the low plants and ground cover from a seed. The factories below pass traits and a build
 * function to species, which wraps them in a grow function that supplies a new Mesh and a random
 * source for the seed. Nothing is meshed until grow is called, even for the kinds held in
 * constants. The build functions draw their random numbers in sequence, so a changed order of
 * draws alters the plants a seed gives. UNDERGROWTH lists the finished kinds by name.
 */
import { blend, type Colour, WHITE } from '../geometry/colour';
import { Mesh } from '../geometry/Mesh';
import {
  add,
  around,
  jitter,
  type Random,
  scaled,
  seededRandom,
  TAU,
  times,
  UP,
  unit,
  type Vec2,
  type Vec3,
} from '../geometry/math';
import { type Clump, crown, LEAF_OUTLINE, leaf, type Shades } from './foliage';
import type { Model, Species } from './Model';

type Greens = readonly [dark: string, light: string];

const MEADOW: Greens = ['#4f9444', '#9cc85a'];
const NIGHT: Greens = ['#1f5a58', '#4d9480'];
const FLOWERING: Shades = ['#2f7a54', '#5aa555', '#a6d068'];

function species(shapes: number, traits: Omit<Model, 'mesh'>, build: (mesh: Mesh, random: Random) => void): Species {
  const grow = (seed: number): Model => {
    const mesh = new Mesh();
    build(mesh, seededRandom(seed));
    // The copy is shallow: all models of a species share the same foot and glow objects, so
    // changing one in place would change the others.
    return { mesh, ...traits };
  };
  return { shapes, grow };
}

const bush = (shapes: number, shades: Shades, blossom?: string) =>
  species(shapes, { role: 'prop', foot: { radius: 20 }, scale: 1.3 }, (mesh, random) => {
    const clumps = times(
      4,
      (): Clump => ({ at: [jitter(random, 40), 11, jitter(random, 22)], radius: 15 + random() * 7, squat: 0.85 }),
    );
    crown(mesh, random, clumps, { shades, count: 460, size: 4.5 });
    if (!blossom) return;
    for (let i = 0; i < 26; i++) {
      // Blossoms are dealt to the clumps in turn, so the 26 fall 7, 7, 6 and 6 on the four.
      const { at, radius } = clumps[i % clumps.length];
      const angle = random() * TAU;
      // The absolute sine keeps z at 0 or more and the height is positive, so blossoms sit on the
      // upper front, where they can be seen. Scaling the unit vector by the radius brings them out
      // to the clump's surface.
      const [x, y, z] = scaled(unit([Math.cos(angle), 0.7 + random() * 0.6, Math.abs(Math.sin(angle))]), radius);
      leaf(mesh, random, { at: add(at, [x * 1.05, y, z * 1.05]), normal: UP, size: 3.4, colour: blossom, facing: 0.9 });
    }
  });

function blade(mesh: Mesh, [x, y, z]: Vec3, halfWidth: number, tip: Vec3, colour: Colour, normal = UP): void {
  mesh.triangle([[x - halfWidth, y, z], [x + halfWidth, y, z], tip], colour, 'blade', normal);
}

function blades(mesh: Mesh, random: Random, greens: Greens, count: number, height: number): void {
  for (let i = 0; i < count; i++) {
    const [x, z] = [jitter(random, 18), jitter(random, 12)];
    // A blade leans away from the middle of the tuft: with no jitter, one rooted at x 5 has its
    // tip at 8. Its height is 0.6 to 1.3 times the one asked for.
    const tip: Vec3 = [x + (x + jitter(random, 12)) * 0.6, height * (0.6 + random() * 0.7), z];
    blade(mesh, [x, 0, z], 1.5 + random(), tip, blend(...greens, random()));
  }
}

const tuft = (shapes: number, greens: Greens, count = 9, height = 15) =>
  species(shapes, { role: 'low' }, (mesh, random) => blades(mesh, random, greens, count, height));

const flowers = (petal: string) =>
  species(2, { role: 'low' }, (mesh, random) => {
    blades(mesh, random, MEADOW, 6, 12);
    for (let flower = 0; flower < 5; flower++) {
      const [x, z, y] = [jitter(random, 24), jitter(random, 18), 7 + random() * 8];
      // The stem is a thin blade whose tip is the centre of the flower head.
      blade(mesh, [x, 0, z], 0.7, [x, y, z], MEADOW[0]);
      for (let i = 0; i < 5; i++) {
        const angle = (i / 5) * TAU;
        // Petals ring the head upright in the x and y plane, so the flower looks forward. They
        // stand 0.5 in front of the stem and the yellow heart 1.6, which keeps the layers in
        // order.
        const at: Vec3 = [x + Math.cos(angle) * 2.3, y + Math.sin(angle) * 1.9, z + 0.5];
        const colour = blend(petal, WHITE, random() * 0.4);
        leaf(mesh, random, { at, normal: [0, 1, 0.3], size: 2, colour, facing: 3, slimness: 0.9 });
      }
      leaf(mesh, random, { at: [x, y, z + 1.6], normal: UP, size: 1.5, colour: '#ffd75e', facing: 3, slimness: 0.7 });
    }
  });

/** Grass that hangs over the lip of a cliff. */
const lip = (greens: Greens) =>
  species(3, { role: 'low' }, (mesh, random) => {
    const normal: Vec3 = [0, 1, 0.2];
    for (let i = 0; i < 12; i++) {
      const [x, z, length, halfWidth] = [jitter(random, 24), random() * 7, 5 + random() * 11, 2 + random() * 1.6];
      const colour = blend(...greens, random());
      // Blades come in pairs from nearly the same root. This one falls forward to between 3 and 14
      // below the edge; the next rises 6 to nearly 13 and leans back, covering the ground behind.
      blade(mesh, [x, 2, z], halfWidth, [x + jitter(random, 5), 2 - length, z + 5 + random() * 4], colour, normal);
      blade(mesh, [x, 1, z], halfWidth, [x + jitter(random, 6), 3 + length * 0.6, z - 2], colour, normal);
    }
  });

const petals = species(3, { role: 'low' }, (mesh, random) => {
  for (let i = 0; i < 46; i++) {
    // The square root spreads petals evenly over the disc. A quarter of the draws land within
    // radius 50, which is a quarter of the area; without the root they would crowd the middle.
    const centre = around(random() * TAU, Math.sqrt(random()) * 100, 0.9);
    const [spin, size] = [random() * TAU, 2.4 + random() * 1.4];
    // Turns the leaf outline flat on the ground along two directions at right angles, with the
    // width cut to 0.7. The same outline points serve as texture coordinates.
    const corners = LEAF_OUTLINE.map((uv) => ({
      at: add(centre, add(around(spin, uv[0] * 0.7 * size), around(spin + TAU / 4, uv[1] * size))),
      normal: UP,
      uv,
    }));
    mesh.face(corners, blend('#f79ab8', '#ffe6ee', random()), 'leaf');
  }
});

const lotus = species(3, { role: 'low' }, (mesh, random) => {
  for (let pad = 0; pad < 6; pad++) {
    const centre: Vec3 = [jitter(random, 80), 0.8, jitter(random, 70)];
    const [radius, notch] = [9 + random() * 8, random() * TAU];
    const green = blend('#3f9a68', '#8fcf7c', random());
    const rim = (i: number) => add(centre, around(notch + (i / 12) * TAU, radius, 1.6));
    // Eleven of the twelve wedges are drawn, and the one left out forms the notch of the pad.
    // Alternate wedges are slightly darker so that the ribs show.
    for (let i = 0; i < 11; i++)
      mesh.triangle([centre, rim(i), rim(i + 1)], i % 2 ? green : scaled(green, 0.93), 'plain', UP);
    // Only pads 0 and 3 go on to bear a flower.
    if (pad % 3) continue;
    for (let i = 0; i < 12; i++) {
      const angle = (i / 6) * TAU;
      // The angle goes round twice: six petals in a low outer ring, then six in a higher, narrower
      // one, turned by 0.5 radians to stand about halfway between the first.
      const at = add(centre, i < 6 ? around(angle, 5, 6.2) : around(angle + 0.5, 2.5, 10.2));
      const colour = blend('#ff9dbd', '#fff0f4', random());
      leaf(mesh, random, { at, normal: [0, 1, 0.2], size: 4, colour, facing: 1.5, slimness: 1.3 });
    }
  }
});

function mushrooms(cap: string, light: string): Species {
  const glow = { colour: light, reach: 150, height: 24, strength: 0.9 };
  return species(2, { role: 'prop', foot: { radius: 12 }, scale: 1.3, glow }, (mesh, random) => {
    for (let i = 0; i < 6; i++) {
      // The first mushroom is fixed at size 1.5 in the middle, under the glow; the others are 0.5
      // to 1.1 and scattered around it.
      const [size, x, z] = i ? [0.5 + random() * 0.6, jitter(random, 54), jitter(random, 36)] : [1.5, 0, 0];
      const sized = (...profile: Vec2[]) => profile.map(([radius, y]): Vec2 => [radius * size, y * size]);
      mesh.lathe([x, z], sized([2.8, 0], [2, 19]), 7, '#d9cdf0');
      mesh.lathe([x, z], sized([10.5, 17], [10, 21], [7, 26], [0, 28.4]), 10, cap, 'glow');
      mesh.lathe([x, z], sized([2, 18], [10.4, 17]), 10, '#fff2ff', 'glow');
      for (let spot = 0; spot < 4; spot++) {
        // The offset is scaled before the mushroom's position is added, so a small one keeps its
        // spots on its own cap.
        const at = add([x, 0, z], scaled(around(spot * 1.6 + random(), 5, 25.4), size));
        mesh.ball(at, [1.6 * size, size, 1.6 * size], 5, WHITE, 'glow');
      }
    }
  });
}

export const UNDERGROWTH = {
  bush: bush(3, ['#2f7350', '#5fa850', '#b7d868']),
  bloom: bush(2, FLOWERING, '#ffb3cb'),
  azalea: bush(2, FLOWERING, '#ff7a6a'),
  darkBush: bush(2, ['#14323f', '#245658', '#4f9080']),
  grass: tuft(4, MEADOW),
  reed: tuft(3, ['#4a8a48', '#b2cf62'], 12, 27),
  darkGrass: tuft(3, NIGHT),
  darkReed: tuft(2, ['#28506a', '#5c9c9c'], 12, 27),
  whiteFlower: flowers(WHITE),
  pinkFlower: flowers('#ff9fc0'),
  yellowFlower: flowers('#ffd84a'),
  blueFlower: flowers('#7fb4ff'),
  lip: lip(['#5fa65c', '#a2d074']),
  darkLip: lip(NIGHT),
  petals,
  lotus,
  blueMushroom: mushrooms('#58e0f0', '#50e0ff'),
  pinkMushroom: mushrooms('#e46cf0', '#f070ff'),
} satisfies Record<string, Species>;
