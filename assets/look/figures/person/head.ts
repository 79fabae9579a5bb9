/** The head, in head space: the origin is the middle of the skull. */
import { type Colour, rgb } from '../solid/colour';
import { type Finish, type Material, material, type Paint } from '../solid/material';
import { ellipsoid, grid, reshaped } from '../solid/mesh';
import { curve, ease, lerp, remembered, signedPower, TAU } from '../solid/scalar';
import { mix, rotation, SIDES, step, unit, type Vec } from '../solid/vector';
import type { Body } from './Body';
import { FACE_REACH, faceDecal } from './face';

/** Height of the crown, and depth of the chin. */
export const SKULL_TOP = 19.6;

/**
 * Zero at both ends, so the skull closes at the chin and at the crown.
 */
const halfWidth = curve(
  [-19.6, -19.1, -17.8, -15, -11.5, -7, -2, 4, 10, 15, 18, 19.6],
  [0, 2.6, 5.6, 9.6, 13.2, 16.2, 17.7, 18.1, 16.6, 12.6, 7.6, 0],
);
/**
 * Depth of the face at each height; skull blends between this and `back`.
 */
const front = curve(
  [-19.6, -18.6, -16, -12, -7, 0, 6, 11, 15.5, 18, 19.6],
  [8.6, 11.4, 13.6, 15.2, 16.2, 16.9, 17, 15, 11, 6.4, 0],
);
/**
 * Turns positive near the bottom, where the underside of the jaw runs forward to meet the chin.
 */
const back = curve(
  [-19.6, -18.4, -16, -13, -8, -2, 5, 11, 15.5, 18, 19.6],
  [7.6, 3.4, -0.5, -6, -12, -16, -17.6, -15.6, -11, -6.4, 0],
);

/** A point `lift` above the skull; angle 0 is the face, positive to the figure's left. */
export function skull(angle: number, height: number, lift = 0, jaw = 1): Vec {
  // `jaw` has no effect above -4 and its full effect from -14 down, so the cheeks and temples keep
  // their width.
  const x = halfWidth(height) * lerp(1, jaw, ease(-4, -14, height)) * signedPower(Math.sin(angle), 0.92);
  // The power of 0.8 on the front half makes the face broader and flatter than an ellipse; the
  // back stays round.
  const forward = signedPower(Math.cos(angle), Math.cos(angle) > 0 ? 0.8 : 1);
  const z = lerp(back(height), front(height), (forward + 1) / 2);
  // The lift follows the normal of a simple ellipsoid close to the skull, which is enough for hair
  // and needs no slopes of the curves.
  return step([x, height, z], unit([x / 18, (height - 1) / 19, z / 17.5]), lift);
}

/** Lit almost like a ball, or the cheeks would be blotched. */
const headMesh = remembered((jaw: number) => {
  // The cosine sets the rows closer together at the chin and the crown, where the shape turns
  // fastest. The point is given twice, as position and as marks, so the paint still knows its
  // place in head space after the head is posed.
  const surface = (u: number, v: number) => {
    const point = skull(u * TAU, -SKULL_TOP * Math.cos(v * Math.PI), 0, jaw);
    return [...point, ...point];
  };
  const rounded = (normal: Vec, [x, y, z]: Vec) => unit(mix(normal, unit([x, (y - 1) * 0.81, z]), 0.78));
  return reshaped(grid(48, 34, surface, { closed: true }), (point) => point, rounded);
});

export function skinMaterial(skin: Colour, finish: Finish = {}): Material {
  const [red, green, blue] = rgb(skin);
  // Green and blue lose more than red, so shadows on the skin turn warmer instead of grey.
  const shade = [0.92 * red, 0.735 * green, 0.71 * blue] as const;
  return material(skin, {
    shade,
    threshold: 0,
    softness: 0.08,
    rim: 0.35,
    ink: '#7a3a34',
    drift: 0.04,
    bounce: 0.25,
    line: 0.8,
    ...finish,
  });
}

export function addHead(body: Body): void {
  const { sex, face, hair } = body.look;
  // The pose decides first, then the face's own expression, then `calm`.
  const decal = faceDecal(face, sex, body.skin, body.pose.expression ?? face.expression ?? 'calm');
  const paint: Paint = (dab, x, y, z) => {
    // Only the front takes the face, which fades in between depths 1 and 5 so that it has no edge
    // at the sides. The second coordinate is flipped: a height of 10 reads the decal at 0.25.
    if (z > 1) dab.unlit = 0.8 * decal.stamp(dab, 0.5 + x / FACE_REACH / 2, 0.5 - y / FACE_REACH / 2, ease(1, 5, z));
  };
  const bright = skinMaterial(body.skin, { threshold: -0.42, softness: 0.06, shadowed: 0.62, occluded: 0.25, paint });
  body.addToHead(headMesh(face.jaw ?? (sex === 'woman' ? 0.9 : 0.96)), bright);
  // Hair of the other styles covers the ears, so they are drawn only for a bare head or a topknot.
  if (hair && hair.style !== 'topknot') return;
  for (const side of SIDES) {
    body.addToHead(
      ellipsoid([side * 17.2, -3.5, -0.5], [1.6, 3.4, 2.4], rotation(0, side * 0.4, side * -0.15)),
      skinMaterial(body.skin),
    );
  }
}
