/** What the fallen leave behind, modelled like the figures so that it lies on the map in the same light. */
import { render } from '#look/figures/render/render';
import { SHARPNESS } from '#look/figures/sheets';
import { Model } from '#look/figures/solid/Model';
import { GILT, gold, jade, type Material, material, patch, steel } from '#look/figures/solid/material';
import { ellipsoid, faceted, grid } from '#look/figures/solid/mesh';
import { type Pen, shifted } from '#look/figures/solid/pen';
import { curve, hash, remembered, signedPower, TAU } from '#look/figures/solid/scalar';
import { hoop, turned } from '#look/figures/solid/shapes';
import { fading, glow, motes, onGround, pulse, shockwave, solidly } from './light';

function chest(model: Model, colour: string): void {
  // A ball pressed into a box: the exponent 0.22 pushes sine and cosine towards 1 or -1, which
  // squares the corners. Height runs from 0 at v = 0 to 20 at v = 1. Above the middle the depth
  // shrinks faster than the width, which rounds the lid like a barrel: at v = 0.75 the half depth
  // is 8.4 of 10, the half width still 14.2 of 15.
  const box = (u: number, v: number) => {
    const ring = Math.abs(Math.sin(v * Math.PI)) ** (v < 0.5 ? 0.15 : 0.5);
    const point = [
      signedPower(Math.sin(u * TAU), 0.22) * 15 * ring ** 0.3,
      10 - signedPower(Math.cos(v * Math.PI), 0.8) * 10,
      signedPower(Math.cos(u * TAU), 0.22) * 10 * ring,
    ];
    // The point goes out twice; the bands below test x and y in these same model units, whereas
    // the pouch's cord is found by v.
    return [...point, ...point];
  };
  // Two straps where x is 8 to 11 from the middle, a belt at heights 9.8 to 12.2, and a foot below
  // 1.8.
  const bands = patch(GILT, (x, y) => Math.abs(Math.abs(x) - 9.5) < 1.5 || Math.abs(y - 11) < 1.2 || y < 1.8);
  model.add(grid(64, 32, box, { closed: true }), material(colour, { gloss: 0.3, rim: 0.8, jump: 9, paint: bands }));
  model.add(ellipsoid([0, 10, 10], [3.6, 4, 1.4]), gold());
  model.add(ellipsoid([0, 10, 11.2], [1.8, 2, 1]), jade('#ff5a4a'));
}

function ingot(model: Model, metal: Material): void {
  // Both curves share their steps in v: a flat bottom, a wall up to the rim at 0.85, then inwards
  // and down again. The sine squared below lifts the two ends: at the rim they reach 13.95, the
  // middle of the long sides only 8.
  const hull = curve([0, 0.05, 0.6, 0.85, 1], [0, 0.55, 0.75, 1, 0.45]);
  const height = curve([0, 0.05, 0.6, 0.85, 1], [0, 0, 0.6, 1, 0.7]);
  const boat = (u: number, v: number) => [
    Math.sin(u * TAU) * 17 * hull(v),
    height(v) * (8 + 7 * Math.sin(u * TAU) ** 2 * v),
    Math.cos(u * TAU) * 10 * hull(v),
  ];
  // The hull's inner face can be seen, so it is two-sided; that is set on a copy, and the lump in
  // the middle keeps the plain metal.
  model.add(grid(40, 20, boat, { closed: true }), { ...metal, twoSided: true });
  model.add(ellipsoid([0, 10, 0], [7.5, 7, 6]), metal);
}

const THINGS = {
  chest,
  goldIngot: (model: Model, colour: string) => ingot(model, gold(colour)),
  silverIngot: (model: Model, colour: string) => ingot(model, steel(colour)),
  jadeRing(model: Model, colour: string) {
    model.add(hoop([0, 14, 0], 8.5, 4.4), jade(colour));
    model.add(ellipsoid([0, 26, 0], [2.6, 2.6, 4.6]), material('#d8323e'));
  },
  crystal(model: Model, colour: string) {
    const gem = grid(
      6,
      3,
      (u, v) => [
        Math.sin(u * TAU) * 9 * Math.sin(v * Math.PI),
        15 - Math.cos(v * Math.PI) * 14,
        Math.cos(u * TAU) * 9 * Math.sin(v * Math.PI),
      ],
      { closed: true },
    );
    model.add(faceted(gem), material(colour, { glow: 0.3, drift: 0.7, rim: 1, crease: 0.9 }));
  },
  pouch(model: Model, colour: string) {
    // The neck is narrowest between v = 0.72 and 0.8, just where the cord is painted, so move both
    // together. The profile ends at 8 instead of closing, which shows the inside and needs a
    // two-sided material.
    const profile = curve([0, 0.08, 0.35, 0.72, 0.8, 1], [0, 9, 13, 4.6, 4.4, 8]);
    const cord = patch(GILT, (_, v) => Math.abs(v - 0.75) < 0.05);
    model.add(turned([0, 0, 0], 26, profile, 30), material(colour, { twoSided: true, paint: cord }));
    model.add(ellipsoid([-3, 10, 12], [3.4, 3.4, 1.2]), gold());
  },
};

type Thing = keyof typeof THINGS;

/**
 * Stays in the drawn size, because put divides by SHARPNESS alone.
 */
const ENLARGED = 1.5;

/**
 * The picture depends on neither time nor alpha, so one for each thing and colour serves all
 * frames and all twelve pieces of a fountain.
 */
const shotOf = remembered((thing: Thing, colour: string) => {
  const model = new Model();
  THINGS[thing](model, colour);
  return render(model, { yaw: 22, pitch: 18, scale: ENLARGED * SHARPNESS });
});

function put(pen: Pen, thing: Thing, colour: string, alpha = 1): void {
  const { canvas, left, top } = shotOf(thing, colour);
  solidly(pen, alpha, () => shifted(pen, { scale: 1 / SHARPNESS }, () => pen.drawImage(canvas, left, top)));
}

export function drop(pen: Pen, t: number, thing: Thing, colour: string): void {
  shifted(pen, { y: 18 }, () => {
    onGround(pen, () => glow(pen, [0, 0], 50, colour, 0.9));
    shifted(pen, { y: -2 - Math.sin(t * TAU) * 2 }, () => put(pen, thing, colour));
    motes(pen, t, [28, 62], colour, 5);
  });
}

/** Things that leap out of a fallen figure. */
export function fountain(pen: Pen, t: number, thing: Thing, colour: string): void {
  shockwave(pen, t, 90, colour);
  for (let i = 0; i < 12; i++) {
    // All twelve start at 40 above the origin and land at height 0, spread evenly from -105 to
    // 105. Halfway, each is 20 up plus its own 50 to 130. The hash depends on i alone, so a piece
    // keeps its path from frame to frame.
    const flight = {
      x: (i / 5.5 - 1) * 105 * t,
      y: -40 * (1 - t) - pulse(t) * (50 + 80 * hash(i)),
      angle: t * (hash(i + 5) - 0.5) * 8,
      scale: 0.55,
    };
    shifted(pen, flight, () => put(pen, thing, colour, fading(t, 0.75)));
  }
}
