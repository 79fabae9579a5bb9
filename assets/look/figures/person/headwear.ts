/** What is worn on the head or grows from it, built in head space. */
import { shadeOf } from '../solid/colour';
import { GILT, gold, jade, material, type Paint, patch, steel } from '../solid/material';
import { ellipsoid, grid, placed, tube } from '../solid/mesh';
import { ease, fraction, lerp, signedPower, TAU } from '../solid/scalar';
import { ear, hoop, onSide, spike } from '../solid/shapes';
import { add, DOWN, line, mul, rotation, SIDES, spline, type Vec, ZERO } from '../solid/vector';
import type { Body } from './Body';
import { cloth, GOLD_THREAD, ribbon } from './cloth';
import { KNOT } from './hair';
import { skull } from './head';
import { bundle, cap, hairMaterial, leaf, tapering } from './locks';
import type { Outfit } from './wardrobe';

/**
 * Builds the meshes for crowns, hats, ears, horns and beards and adds them to a `Body`. Rigid
 * pieces stay in head space and go through `addToHead`. Hanging or springing pieces have their
 * roots turned into body space by `onHead`, grow there as strands and go through `add`; mixing the
 * two spaces in one mesh would tear it from the head. Angles given to `skull` start at the face,
 * and `SIDES` supplies the sign that mirrors a piece. The table at the end gathers the builders,
 * and the type here is derived from it, so a new entry there widens the type too.
 */
export type Headwear = Outfit<typeof HEADWEAR>;

const fineGold = (colour?: string) => gold(colour, { line: 0.6, twoSided: true });

/** A small openwork crown round the knot, with a long pin. */
function coronet(body: Body, { metal, gem }: { metal?: string; gem: string }): void {
  const surface = (u: number, v: number) => {
    const angle = u * TAU;
    // The fifth power gives one broad rise at the front, the cubed term five small points round
    // the ring. At angle 0 the peak is 6.2 + 3.4 + 1.2 = 10.8, at the back just 6.2. Both terms
    // have the same value at 0 and TAU, so the closed grid meets without a step.
    const peak = 6.2 + 3.4 * Math.abs(Math.cos(angle / 2)) ** 5 + 1.2 * Math.abs(Math.cos(angle * 2.5)) ** 3;
    const radius = 4.9 + v * 0.9;
    return add(KNOT, [Math.sin(angle) * radius, v * peak - 1.5, Math.cos(angle) * radius * 0.95]);
  };
  body.addToHead(grid(30, 8, surface, { closed: true }), fineGold(metal));
  body.addToHead(ellipsoid(add(KNOT, [0, 1.6, 5.3]), [1.5, 1.9, 0.9]), jade(gem));
  // The pin ends lie 10.8 to each side, well outside the ring, whose radius grows to 5.8 at most.
  const ends = SIDES.map((side) => add(KNOT, [side * 10.8, 1, 0]));
  body.addToHead(tube(line(ends[0], ends[1]), 0.62, { along: 4 }), fineGold(metal));
  for (const end of ends) body.addToHead(ellipsoid(end, 1.25), jade(gem));
}

function hairpin(body: Body, { colour, gem }: { colour: string; gem: string }): void {
  body.addToHead(tube(line([-9, 17, -6.4], [13, 22, -6.4]), 0.7, { along: 4 }), material(colour));
  body.addToHead(ellipsoid([13.6, 22.3, -6.4], 1.7), jade(gem));
}

function flowers(body: Body, { colour, small = '#fff0f2' }: { colour: string; small?: string }): void {
  const blossom = (at: Vec, radius: number, petalColour: string, group: string) => {
    // A blossom is modelled flat, facing +z, and turned by 85% of its bearing round the head, so
    // those at the sides still look a little to the front. Scaling by the radius makes the petals
    // reach 0.8 + 0.72 = 1.52 radii from the middle.
    const facing = { at, turn: rotation(0, Math.atan2(at[0], at[2]) * 0.85), scale: radius };
    const petals = material(petalColour, { shade: shadeOf(petalColour, 0.6), jump: 0.4 });
    for (let i = 0; i < 5; i++) {
      const angle = (i * TAU) / 5 + 0.3;
      body.addToHead(
        placed(ellipsoid([Math.cos(angle) * 0.8, Math.sin(angle) * 0.8, 0], [0.72, 0.72, 0.34]), facing),
        petals,
        group,
      );
    }
    body.addToHead(placed(ellipsoid([0, 0, 0.3], [0.36, 0.36, 0.3]), facing), fineGold());
  };
  for (const side of SIDES) {
    // The blossom on the positive side is larger, and the chains below hang on that same side.
    blossom(skull(side, 10.5, 5.2), side > 0 ? 3.7 : 3, colour, `blossom${side}`);
    blossom(skull(side * 1.28, 4.2, 5.4), 2.5, small, `bud${side}`);
  }
  // Three chains at angles 1.18, 1.32 and 1.46, each a unit higher at the root and a unit longer
  // than the next one further back.
  for (let i = 0; i < 3; i++) {
    const chain = body.strand(body.onHead(skull(1.18 + i * 0.14, 2 - i, 5.2)), DOWN, 10 - i, {
      lies: 'free',
      sway: 0.7,
      links: 4,
    });
    body.add(tube(spline(chain), 0.34, { around: 6, along: 6 }), gold(undefined, { line: 0.35 }), 'chains');
    // Index 4 is the free end of a strand with `links: 4`; change the two together, or the gem
    // leaves the tip.
    body.add(ellipsoid(chain[4], [0.95, 1.25, 0.95]), jade(colour, { line: 0.5 }));
  }
}

/** A winged crown on the brow. */
function crown(body: Body, options: { metal?: string; gem: string; height?: number; beads?: boolean }): void {
  const { gem, height = 9 } = options;
  const metal = gold(options.metal, { twoSided: true });
  const surface = (u: number, v: number) => {
    const angle = lerp(-1.9, 1.9, u);
    // The squared cosine makes a tall middle point and a lower one on each side, while the second
    // factor shrinks them towards the ends. With height 9 the middle reaches 9 + 2.2 = 11.2 and
    // the side points, near angle 1.31, about 5.8. The added 2.2 keeps a band standing where the
    // cosine is zero.
    const peak = Math.cos(angle * 2.4) ** 2 * (1 - Math.abs(angle) / 2.2) * height + 2.2;
    // Only x and z come from the skull, sampled within one unit of height, so the crown stands
    // upright instead of following the dome inwards. The factor widens it by 5% at the top.
    const [x, , z] = mul(skull(angle, 11.5 + v, 3.1), 1 + v * 0.05);
    return [x, 11 + v * peak, z];
  };
  body.addToHead(grid(40, 8, surface), metal);
  body.addToHead(ellipsoid([0, 15.2, 18.6], [2.1, 2.7, 1.2]), jade(gem));
  for (const side of SIDES) {
    body.addToHead(ellipsoid([side * 7.4, 14, 17], [1.3, 1.5, 1]), jade(gem));
    for (let i = 0; i < 3; i++) {
      // The three feathers fan out: the first climbs to y = 25, the second to 18.5, and the last
      // ends level with its root at 12 or a little above.
      const feather = onSide(side, [
        [15, 12 - i * 3, 8],
        [21 + i, 17 - i * 4, 4],
        [26 + i * 1.5, 25 - i * 6.5, -2],
      ]);
      body.addToHead(leaf(feather, 2.3, ZERO), metal);
    }
    for (const i of options.beads ? [0, 1] : []) {
      const root = body.onHead([side * (15.5 + i * 1.4), 10, 9 - i * 3]);
      const chain = body.strand(root, DOWN, 17 - i * 3, { lies: 'free', links: 6, sway: 0.8 });
      body.add(tube(spline(chain), 0.28, { around: 6, along: 8 }), metal);
      // Index 6 is the end of a strand of six links and takes the gem's colour; the beads at 2 and
      // 4 are pale.
      for (const link of [2, 4, 6]) body.add(ellipsoid(chain[link], 0.9), jade(link === 6 ? gem : '#fff2d0'));
    }
  }
}

/** Two long pheasant feathers. */
function plumes(body: Body, { colour }: { colour: string }): void {
  const barred = material(colour, {
    twoSided: true,
    paint: patch('#fad473', (_, toTip) => Math.sin(toTip * 1.1) > 0.35),
  });
  for (const side of SIDES) {
    // `phase: side` gives the two feathers different phases, so they don't swing as one.
    const springy = {
      links: 12,
      limpness: 0.145,
      sway: 2.6,
      phase: side,
      lies: 'free',
      wind: mul(body.pose.hairWind, 0.7),
    } as const;
    const points = body.strand(
      body.onHead([side * 5, 23, -3]),
      body.headDirection([side * 0.35, 1, -0.35]),
      58,
      springy,
    );
    body.add(
      ribbon(points, (t) => 1.25 * (1 - t * 0.55), { along: 44, side: [0, 0.3, 1], twist: () => 0.4 }),
      barred,
    );
  }
}

function helmet(body: Body, { colour, gem, plume }: { colour: string; gem: string; plume: string }): void {
  // Height of the rim by angle from the face, from 0 to π. It stays at 8.5 over the brow, falls by
  // 21 between 0.62 and 0.95 radians to leave the face open, then slopes down gently to about
  // -15.7 at the back.
  const edge = (angle: number) => 8.5 - ease(0.62, 0.95, angle) * 21 - Math.max(0, angle - 1) * 1.5;
  // `cap` hands over u * 3 as its first paint coordinate, so `way / 3` restores u and the 8 yields
  // eight ribs. Adding 0.5 before the fraction centres each rib on a multiple of 1/8: u = 0.25
  // gives fraction(2.5) - 0.5 = 0, which is gilt. It also keeps the rib at the seam whole.
  const ribs = patch(GILT, (way) => Math.abs(fraction((way / 3) * 8 + 0.5) - 0.5) < 0.055);
  body.addToHead(cap(edge, 3.4), steel(colour, { twoSided: true, paint: ribs }));
  const brim = (u: number, v: number) => {
    // The angle runs from -π to π here, but `edge` expects 0 to π, hence the absolute value. The
    // strip reaches 1.4 above and below the rim, and its lift of 4.3 puts it outside the cap's
    // 3.4.
    const angle = lerp(-Math.PI, Math.PI, u);
    return skull(angle, edge(Math.abs(angle)) + (v - 0.5) * 2.8, 4.3);
  };
  body.addToHead(grid(60, 2, brim), gold(undefined, { twoSided: true }));
  // Leaves a gap of 2.3 radians for the face. From top to bottom the guard drops by 7 while its
  // lift grows from 3.6 to 8.6, so it flares away from the neck.
  const neckGuard = (u: number, v: number) =>
    add(skull(lerp(1.15, TAU - 1.15, u), -10, 3.6 + v * 5), [0, 2 - v * 7, 0]);
  const bands = patch(GILT, (_, v) => v > 0.86 || Math.abs(v - 0.45) < 0.05);
  body.addToHead(grid(40, 8, neckGuard, { flip: true }), steel(colour, { lining: '#3a2430', paint: bands }));
  for (const side of SIDES)
    body.addToHead(
      leaf(
        onSide(side, [
          [4, 11, 20.5],
          [12, 15, 17],
          [20, 23, 9],
        ]),
        2.6,
        ZERO,
      ),
      gold(),
    );
  body.addToHead(ellipsoid([0, 12.5, 20.2], [2.7, 3.4, 1.4]), jade(gem));
  body.addToHead(
    tube(line([0, 21, 0], [0, 28, 0]), (t) => 2.8 * (1 - t * 0.6), { along: 6 }),
    gold(),
  );
  // The plume starts at 27.5, just inside the golden tube that ends at 28, which hides its root.
  const points = body.strand(body.onHead([0, 27.5, 0]), body.headDirection([0, 1, -0.6]), 38, {
    limpness: 0.24,
    sway: 2,
    lies: 'free',
  });
  // `up` points sideways because the plume rises and falls backwards; the default of `bundle`
  // leans backwards and could line up with it, leaving no usable cross product. It also makes the
  // plume thin from side to side.
  body.add(bundle(points, 5, { locks: 5, up: [1, 0, 0] }), hairMaterial({ colour: plume }));
}

function bambooHat(body: Body, { colour }: { colour: string }): void {
  const surface = (u: number, v: number) => {
    // Starting at 0.5 instead of 0 keeps the top ring from collapsing into a single point.
    const radius = lerp(0.5, 31, v ** 0.92);
    return [Math.sin(u * TAU) * radius, 27 - v * 17 - v * v * 1.5, Math.cos(u * TAU) * radius - 1];
  };
  const woven: Paint = (dab, _, v) =>
    dab.multiply((Math.sin(v * 70) > 0.2 ? 0.93 : 1) * (v > 0.95 || Math.abs(v - 0.32) < 0.02 ? 0.6 : 1));
  body.addToHead(
    grid(40, 10, surface, { closed: true, flip: true }),
    material(colour, { lining: '#8a6236', paint: woven }),
  );
}

function scholarCap(body: Body, { colour }: { colour: string }): void {
  const surface = (u: number, v: number) => {
    // The first four fifths of v climb the wall, the last fifth closes the lid. At v = 0.9 the
    // height has stopped at 26 and the radius is 13.4 * 0.5 = 6.7; at v = 1 it is 0.
    const up = Math.min(1, v / 0.8);
    const radius = (14.6 - up * 1.2) * Math.min(1, (1 - v) / 0.2);
    // A power below 1 swells the diagonals and turns the circle into a rounded square: at 45
    // degrees 0.707 becomes about 0.81.
    return [
      signedPower(Math.sin(u * TAU), 0.6) * radius,
      12.5 + up * 13.5,
      signedPower(Math.cos(u * TAU), 0.6) * radius * 0.95 - 1,
    ];
  };
  const bands = patch(GILT, (_, v) => v < 0.1 || (v > 0.7 && v < 0.8));
  body.addToHead(grid(40, 10, surface, { closed: true }), material(colour, { rim: 0.6, twoSided: true, paint: bands }));
  body.addToHead(ellipsoid([0, 17, 13.6], [2, 2.3, 1]), jade());
  for (const side of SIDES) {
    // The direction isn't passed through `headDirection`, so the ribbons set off the same way
    // however the head is turned.
    const points = body.strand(body.onHead([side * 5, 16, -14.5]), [side * 0.3, -0.5, -1], 30, {
      sway: 2,
      links: 8,
      phase: side,
    });
    // The 30 given to `cloth` repeats the strand's length; keep the two equal.
    body.add(
      ribbon(points, () => 1.7, { side: [1, 0, 0.2] }),
      cloth({ colour, trim: GOLD_THREAD, trimWidth: 0.5 }, 30),
    );
  }
}

function headband(body: Body, { colour }: { colour: string }): void {
  // The band sits 3 higher over the face than at the back, where it spans 5 to 9. The ribbons
  // below start at height 7, in the middle of that.
  const band = (u: number, v: number) => skull(u * TAU, 6.5 + Math.cos(u * TAU) * 1.5 + v * 4, 4.2);
  body.addToHead(grid(48, 3, band, { closed: true }), material(colour, { twoSided: true }));
  for (const side of SIDES) {
    const points = body.strand(body.onHead([side, 7, -21]), [side * 0.6, 0.1, -1], 22, {
      sway: 2,
      phase: side,
      lies: 'free',
    });
    body.add(
      ribbon(points, (t) => 1.2 + t, { side: [0.4, 1, 0] }),
      cloth({ colour, trimWidth: 0 }, 22),
    );
  }
}

function foxEars(body: Body, { colour, tip }: { colour: string; tip: string }): void {
  const fur = material(colour, { paint: (dab, _, v) => dab.mix(tip, ease(0.62, 0.72, v)) });
  for (const side of SIDES) {
    body.addToHead(ear([side * 10.5, 15, -1], [side * 15, 32, -3], 5.8), fur);
    // The pink ear is narrower and lies 1.9 further forward, so it shows in front of the fur with
    // a furry border round it.
    body.addToHead(ear([side * 10.5, 15, 0.9], [side * 15, 32, -1.1], 3.5), material('#ffb3b0'));
  }
}

/**
 * Points run from root to tip for the positive side; `onSide` derives the other horn. `satisfies`
 * checks the entries yet keeps their keys, from which `horns` takes the permitted kinds.
 */
const HORNS = {
  demon: {
    radius: 2.4,
    points: [
      [7, 16, 6],
      [12, 23, 5],
      [14, 31, 0],
      [11, 37, -3],
    ],
  },
  ox: {
    radius: 4.6,
    points: [
      [12, 12, 3],
      [24, 15, 4],
      [30, 24, 6],
      [26, 36, 9],
    ],
  },
  stub: {
    radius: 3.2,
    points: [
      [8, 15, 8],
      [10.5, 22, 9],
      [10, 28, 8],
    ],
  },
} satisfies Record<string, { radius: number; points: Vec[] }>;

function horns(body: Body, { kind, colour }: { kind: keyof typeof HORNS; colour: string }): void {
  const { radius, points } = HORNS[kind];
  const ridged: Paint = (dab, _, v) => dab.multiply(Math.sin(v * 40) > 0.6 ? 0.85 : 1);
  for (const side of SIDES)
    body.addToHead(spike(onSide(side, points), radius), material(colour, { rim: 0.8, gloss: 0.3, paint: ridged }));
}

function halo(body: Body, { colour }: { colour: string }): void {
  const [centre, radius] = [[0, 4, -24] as const, 29];
  // The even power folds four sine waves into eight swellings, between 1.1 and 1.8 thick.
  const knots = (t: number) => 1.1 + 0.7 * Math.sin(t * TAU * 4) ** 6;
  body.addToHead(hoop(centre, radius, knots), material(colour, { glow: 0.75, line: 0.6, shadowed: 0 }));
  for (let i = 0; i < 8; i++) {
    const pearl = add(centre, [Math.cos((i / 8) * TAU) * radius, Math.sin((i / 8) * TAU) * radius, 0]);
    body.addToHead(ellipsoid(pearl, 1.9), material('#fff6d2', { glow: 0.7, shadowed: 0, line: 0.6 }));
  }
}

function beard(body: Body, options: { colour: string; length: number; halfWidth?: number; longBrows?: boolean }): void {
  const { colour, length, halfWidth = 6.2 } = options;
  // Passing the colour as the tip too stops `hairMaterial` from blending the ends towards its
  // darker shade.
  const strands = hairMaterial({ colour, tip: colour });
  const hanging = { lies: 'front', wind: body.breeze(0.5) } as const;
  const chin = body.strand(body.onHead([0, -17.4, 14.4]), body.headDirection([0, -0.8, 0.7]), length, {
    ...hanging,
    links: 8,
    sway: 1.4,
  });
  // This profile starts at 0.62 of the half width, where the default starts at 0.34, so the beard
  // is broad at the chin.
  body.add(bundle(chin, halfWidth, { thickness: 0.42, up: [0, 0, 1], profile: tapering(0.62, 0.55) }), strands);
  const wisp = (points: Vec[]) => bundle(points, 1.5, { locks: 3, up: [0, 0, 1] });
  for (const side of SIDES) {
    // These points are turned into body space one by one, since the spline runs on into a strand
    // that is already there.
    const lip = onSide(side, [
      [0.5, -10.6, 17.2],
      [4, -11.2, 17.2],
      [7, -15, 15.5],
    ]).map((point) => body.onHead(point));
    body.add(
      wisp([...lip, ...body.strand(body.onHead([side * 7.8, -18, 14.5]), DOWN, 9, { ...hanging, links: 3 })]),
      strands,
    );
    if (!options.longBrows) continue;
    // The brows have no strand, so they can stay in head space; `wisp` works in either.
    body.addToHead(
      wisp(
        onSide(side, [
          [3.2, 4.6, 17.4],
          [8, 6.2, 16.6],
          [13, 4, 13.6],
          [15.6, -3, 11.5],
          [16, -10, 11],
        ]),
      ),
      strands,
    );
  }
}

export const HEADWEAR = {
  coronet,
  hairpin,
  flowers,
  crown,
  plumes,
  helmet,
  bambooHat,
  scholarCap,
  headband,
  foxEars,
  horns,
  halo,
  beard,
};
