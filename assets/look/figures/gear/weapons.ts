/** Weapons, modelled upwards from the grip with their flat side to the front. */
import { blend } from '../solid/colour';
import { Model } from '../solid/Model';
import { GILT, gold, jade, type Material, material, type Paint, patch } from '../solid/material';
import { ellipsoid, grid, type Mesh, tube } from '../solid/mesh';
import { type Curve, clamp, curve, ease, fraction, lerp, remembered, TAU } from '../solid/scalar';
import { onSide, spike } from '../solid/shapes';
import { add, line, SIDES, spline, type Vec } from '../solid/vector';

export interface Weapon {
  /**
   * A key of FORGES, so a weapon can have no kind without a function to model it.
   */
  kind: keyof typeof FORGES;
  /** Of the blade, the paper or the orb. */
  colour: string;
  /** Of the grip or the shaft. */
  handle: string;
  /** Of gem and tassel. */
  accent: string;
  /** A broader, longer blade. */
  size?: number;
}

/** Marks: the way from the ridge to the edge, and the way along. `bend` shifts the blade sideways. */
export function blade(from: number, length: number, halfWidth: Curve, thickness = 0.55, bend: Curve = () => 0): Mesh {
  // The section is a flat rhombus: at u 0 and 0.5 lie the edges, at 0.25 and 0.75 the ridges. The
  // ridge is as high as `thickness` where the half width is 1 or more, and thinner below that.
  // With 0.55 and a half width of 0.05 it is 0.0275, so a point tapers both ways.
  const surface = (u: number, v: number) => {
    const x = Math.cos(u * TAU);
    const z = Math.sign(Math.sin(u * TAU)) * (1 - Math.abs(x)) * thickness * Math.min(1, halfWidth(v));
    return [bend(v) + x * halfWidth(v), from + v * length, z, Math.abs(x), v, 0];
  };
  return grid(8, 26, surface, { closed: true, flip: true });
}

function bladeSteel(colour: string): Material {
  const edge = blend(colour, '#fff', 0.85);
  const paint: Paint = (dab, out) => {
    // `out` is the first mark of `blade`, 0 on the ridge and 1 at the edge. The edge whitens from
    // 0.55 on. The bounds in the next step run backwards, so the darkening is at its full 18% near
    // the ridge and gone from 0.16 on.
    dab.mix(edge, ease(0.55, 0.95, out));
    dab.multiply(1 - ease(0.16, 0.06, out) * 0.18);
  };
  return material(colour, {
    shade: blend(colour, '#3c4a86', 0.45),
    metal: 0.55,
    rim: 0.9,
    ink: '#27305a',
    glow: 0.35,
    paint,
  });
}

const rod = (from: number, to: number, radius: number) => tube(line([0, from, 0], [0, to, 0]), radius, { along: 8 });

function addTassel(model: Model, top: Vec, length: number, colour: string): void {
  // Hangs along the weapon's own y axis and not by gravity, so it turns with the weapon.
  const points = [top, add(top, [0.8, -length * 0.45, 0]), add(top, [0.2, -length, 0])];
  model.add(
    tube(spline(points), (t) => 0.3 + t * 0.7, { around: 8, along: 8 }),
    material(colour),
  );
}

function sword(model: Model, { colour, handle, accent, size = 1 }: Weapon): void {
  // `size` widens the blade in full but lengthens it by its fourth root, and spreads the guard by
  // its square root. At size 2 the blade is twice as wide, about 52 long instead of 44, and the
  // guard reaches out to 7.9 instead of 5.6.
  const outline = curve([0, 0.1, 0.8, 0.93, 1], [1.9, 1.55, 1.35, 1, 0.05]);
  model.add(
    blade(4.4, 44 * size ** 0.25, (v) => outline(v) * size),
    bladeSteel(colour),
  );
  // A gilt thread that winds five times round the grip and covers three tenths of it. It closes
  // without a seam, since a full turn adds 1 to `u` and leaves the fraction the same.
  model.add(rod(-5, 4, 0.95), material(handle, { paint: patch(GILT, (u, v) => fraction(v * 5 + u) < 0.3) }));
  for (const side of SIDES) {
    const guard = onSide(side, [
      [0, 4, 0],
      [3.2 * size ** 0.5, 4.2, 0],
      [5.6 * size ** 0.5, 6, 0],
      [5.2 * size ** 0.5, 8.8, 0],
    ]);
    model.add(
      tube(spline(guard), (t) => [1.7 * (1 - t * 0.75), 1.3 * (1 - t * 0.7)], { along: 12 }),
      gold(),
      'guard',
    );
  }
  model.add(ellipsoid([0, 4.6, 0], [2.3, 2.3, 1.8]), jade(accent));
  model.add(ellipsoid([0, -5.6, 0], [1.4, 1.2, 1.4]), gold());
}

function spear(model: Model, { colour, handle, accent }: Weapon): void {
  // Two gilt rings on a shaft of length 70 that starts at y −34: the lower one from about −27 to
  // −24, the upper one from 25.5 to 29.7.
  const rings = patch(GILT, (_, v) => Math.abs(v - 0.12) < 0.02 || Math.abs(v - 0.88) < 0.03);
  model.add(rod(-34, 36, 0.85), material(handle, { rim: 0.6, paint: rings }));
  model.add(blade(36, 18, curve([0, 0.18, 0.4, 0.8, 1], [0.9, 2.7, 2.1, 1.2, 0.05]), 0.8), bladeSteel(colour));
  model.add(ellipsoid([0, 35.6, 0], 1.7), gold());
  // Seven tufts in a ring under the blade. They leave the shaft at y 35, flare to a radius of 2.6
  // and draw in again to 2.2 at their ends.
  for (let i = 0; i < 7; i++) {
    const out = (radius: number, y: number): Vec => [
      Math.cos((i / 7) * TAU) * radius,
      y,
      Math.sin((i / 7) * TAU) * radius,
    ];
    model.add(spike([out(0.8, 35), out(2.6, 32.5), out(2.2, 28.4)], 1), material(accent), 'tassel');
  }
}

function halberd(model: Model, weapon: Weapon): void {
  // The halberd is a spear with additions, so each change to the spear shows here, too.
  spear(model, weapon);
  model.add(tube(line([-6, 38, 0], [6, 38, 0]), 0.8, { along: 4 }), gold());
  for (const side of SIDES) {
    // Makes crescents with their horns outwards: the middle line is 10.5 from the shaft at both
    // ends and 6.5 halfway. There, at y 38, the blade spans 4.45 to 8.55, so the crossbar, which
    // ends at 6, runs into it.
    const belly = (v: number) => Math.sin(v * Math.PI);
    model.add(
      blade(
        29,
        18,
        (v) => 0.05 + 2 * belly(v),
        0.6,
        (v) => side * (10.5 - 4 * belly(v)),
      ),
      bladeSteel(weapon.colour),
    );
  }
}

function glaive(model: Model, { colour, handle, accent }: Weapon): void {
  const outline = curve([0, 0.2, 0.6, 0.85, 1], [1.6, 3.2, 4.6, 3.2, 0.05]);
  model.add(rod(-30, 28, 0.95), material(handle, { rim: 0.6 }));
  // The last curve bends the blade: slightly forward at first, then back until the point is at x
  // −3.4.
  model.add(blade(28, 24, outline, 0.8, curve([0, 0.4, 0.8, 1], [0, 0.8, 0.2, -3.4])), bladeSteel(colour));
  model.add(
    spike(
      [
        [-2.6, 29, 0],
        [0, 28.4, 0],
        [3, 30.5, 0],
        [4.6, 33.5, 0],
      ],
      1.7,
    ),
    gold(),
  );
  model.add(ellipsoid([0, -31, 0], [1.4, 1.8, 1.4]), gold());
  addTassel(model, [-2.6, 28.5, 0], 8, accent);
}

function staff(model: Model, { colour, handle, accent }: Weapon): void {
  const gnarled = spline([
    [0, -30, 0],
    [0.6, -10, 0],
    [-0.4, 10, 0],
    [0, 28, 0],
  ]);
  model.add(
    tube(gnarled, (t) => 1 + 0.25 * Math.sin(t * 40), { along: 40 }),
    material(handle, { rim: 0.6 }),
  );
  // A ring that stays open, as it covers 0.92 of a turn. It starts near x −2.7, y 29, beside the
  // top of the shaft, and leaves room for the orb of radius 3 at its centre.
  const crook = (t: number): Vec => [
    Math.sin(t * TAU * 0.92 - 0.5) * 5.6,
    34.5 - Math.cos(t * TAU * 0.92 - 0.5) * 6.2,
    0,
  ];
  model.add(
    tube(crook, (t) => 0.6 + 0.8 * Math.sin(t * Math.PI), { along: 36 }),
    gold(),
  );
  model.add(ellipsoid([0, 34.5, 0], 3), material(colour, { gloss: 0.9, glossPower: 10, rim: 1, glow: 0.45 }));
  for (const side of SIDES) addTassel(model, [side * 4.2, 30, 0], 9, accent);
}

function fan(model: Model, { colour, handle, accent }: Weapon): void {
  const [pleats, spread] = [11, 1.15];
  // 0 in the middle of a pleat and 0.5 where two meet. Times `v` it gives the depth of the folds,
  // so the paper is flat at the pivot and deepest at the rim.
  const offPleat = (u: number) => Math.abs(fraction(u * pleats) - 0.5);
  const paper = (u: number, v: number) => {
    const radius = lerp(3, 17.5 + Math.abs(Math.cos((u * Math.PI * pleats) / 2)) * 0.9, v);
    return [Math.sin(lerp(-spread, spread, u)) * radius, Math.cos(lerp(-spread, spread, u)) * radius, offPleat(u) * v];
  };
  const pale = blend(colour, '#fff', 0.9);
  // The order counts: the gilt bands are set last and cover the fold lines. Comparing `v` with its
  // clamped self asks whether it lies from 0.15 to 0.9, which keeps the lines off the pivot and
  // the rim.
  const paint: Paint = (dab, u, v) => {
    dab.mix(pale, ease(1, 0.25, v));
    if (offPleat(u) < 0.06 && clamp(v, 0.15, 0.9) === v) dab.multiply(0.72);
    if (v > 0.93 || Math.abs(v - 0.34) < 0.025) dab.set(GILT);
  };
  model.add(
    grid(44, 10, paper, { flip: true }),
    material(colour, { twoSided: true, rim: 0.6, jump: 4, occluded: 0.2, shadowed: 0.3, paint }),
  );
  for (const side of SIDES) {
    model.add(
      tube(line([0, 0, 0], [side * Math.sin(spread) * 17, Math.cos(spread) * 17, 0]), 0.7, { along: 4 }),
      gold(handle),
    );
  }
  model.add(ellipsoid([0, 0, 0.4], [1.4, 1.4, 1]), gold(handle));
  addTassel(model, [0, -1, 0], 9, accent);
}

/**
 * Each forge fills the model it is handed and returns nothing, which is what lets `halberd` pass
 * its own model on to `spear`.
 */
const FORGES = { sword, spear, halberd, glaive, staff, fan };

export const forged = remembered((weapon: Weapon) => {
  const model = new Model();
  FORGES[weapon.kind](model, weapon);
  return model;
});
