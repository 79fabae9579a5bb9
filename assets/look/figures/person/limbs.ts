/** Arms with sleeves and hands, legs with boots. */
import { blob, egg, flatBelow, limb, melt } from '../solid/blob';
import { GILT, material, patch } from '../solid/material';
import { grid, type Mesh, mirrored, placed, tube } from '../solid/mesh';
import { clamp, ease, lerp, remembered, TAU, times } from '../solid/scalar';
import {
  across,
  add,
  cross,
  FORWARD,
  fromAxes,
  length,
  line,
  mix,
  rotate,
  type Side,
  spline,
  step,
  sub,
  tangent,
  unit,
} from '../solid/vector';
import type { Body } from './Body';
import { cloth, type Fabric, GOLD_THREAD, NO_EDGE } from './cloth';
import { skinMaterial } from './head';
import type { Arm, Leg } from './rig';

/**
 * Builds arms and legs from the joints that the rig has solved and adds them to a `Body`. Hands
 * and feet are modelled once round the origin, remembered, and then placed at wrist or ankle.
 * Trousers, boots and forearms are tubes along the bones. The sleeve is shaped anew for each arm,
 * since its hang depends on gravity, wind and the arm's direction. The measurements declared here
 * steer that shape, while the fabric part colours it.
 */
export interface Sleeves extends Fabric {
  /** How far the cuff hangs down. */
  drape: number;
  /** Radii at the shoulder and at the cuff. */
  top?: number;
  cuff?: number;
  /** The share of the arm that it covers; all when absent. */
  covers?: number;
  /** The colour of the forearm; skin when absent. */
  under?: string;
  /**
   * The colour of a guard over the forearm, worn outside the sleeve; none when absent.
   */
  bracer?: string;
}

/**
 * The sleeve's extent in cloth coordinates, not in space. The mesh and the `cloth` call must share
 * it, or trim would land in the wrong place.
 */
const SLEEVE_LENGTH = 26;

function fist() {
  const palm = melt(0.5, egg([0, -2.4, 0], [1.75, 2.3, 2.1]), limb([0.9, -1.2, 1.5], [0.3, -3.2, 2.3], 0.8, 0.72));
  // Fingers point down from a wrist at the origin. The two middle ones reach furthest, to -4.19
  // against -3.97 for the outer ones.
  const fingers = times(4, (i) =>
    limb([-0.2, -2, -1.45 + i * 0.95], [0.5, -4.3 + Math.abs(i - 1.5) * 0.22, -1.45 + i * 0.95], 0.78, 0.72),
  );
  return melt(0.35, palm, ...fingers);
}

function openHand() {
  const palm = melt(0.5, egg([0, -2.2, 0], [1.25, 2.4, 2.2]), limb([0.4, -1.4, 1.5], [0.9, -3.4, 3.7], 0.85, 0.66));
  // Finger roots are 0.95 apart and their tips 1.45, which spreads the hand.
  const fingers = times(4, (i) =>
    limb([0, -3.4, (i - 1.5) * 0.95], [0.7, -7.2 + Math.abs(i - 1.7) * 0.5, (i - 1.5) * 1.45], 0.7, 0.58),
  );
  return melt(0.25, palm, ...fingers);
}

/**
 * Side and openness form the key, so at most four meshes are built. The right hand, on the
 * negative side, is the model and the left its mirror image.
 */
const handMesh = remembered((side: Side, open: boolean) => {
  const right = blob(open ? openHand() : fist(), 0.32);
  return side < 0 ? right : mirrored(right);
});

const footMesh = remembered((tipRise: number) => {
  const sole = melt(
    1.2,
    limb([0, -1.3, -1.2], [0, -1.6, 4.6], 2.55, 2.05),
    limb([0, -1.6, 4.2], [0, tipRise, 7.2], 2.1, 0.9),
  );
  // Flattens the sole at 4.1 below the ankle, which is the origin here.
  return blob(flatBelow(-4.1, melt(1.5, sole, limb([0, 3.6, -0.3], [0, -1, -0.6], 2.7, 2.5))), 0.42);
});

export function addLeg(body: Body, { side, hip, knee, ankle, footTurn }: Leg): void {
  const { colour, boot, cuff = GOLD_THREAD, shaft = 0.55 } = body.look.legs;
  // The extra midpoints hold the spline close to the straight bones, so the bend stays near the
  // knee.
  const bones = spline([hip, mix(hip, knee, 0.5), knee, mix(knee, ankle, 0.5), ankle]);
  const trousers = tube(bones, (t) => lerp(4.6, 2.45, t) * (1 + 0.08 * Math.sin(t * Math.PI)), {
    around: 14,
    along: 16,
  });
  body.add(trousers, material(colour, { rim: 0.4 }));
  if (shaft > 0) {
    // A share of the way from ankle to knee: 0.55 ends just above mid-shin. A shaft of 0 leaves
    // out both tube and cuff.
    const top = mix(ankle, knee, shaft);
    body.add(
      tube(line(top, ankle), (t) => lerp(3.75, 2.8, t), { around: 14, along: 10 }),
      material(boot),
      `boot${side}`,
    );
    // Covers the top tenth of the shaft; a radius of 4.05 against 3.75 keeps it outside.
    body.add(tube(line(top, mix(top, ankle, 0.1)), 4.05, { around: 14, along: 3 }), material(cuff));
  }
  const leather = material(boot, { gloss: 0.12, paint: patch('#f3ead8', (_, y) => y < -3) });
  body.add(placed(footMesh(shaft > 0 ? -0.2 : 0.2), { at: ankle, turn: footTurn }), leather, `boot${side}`);
}

export function addArm(body: Body, arm: Arm, open: boolean): void {
  const { side, elbow, wrist } = arm;
  const { sleeves } = body.look;
  const forearm = (from: number, to: number) => line(mix(elbow, wrist, from), mix(elbow, wrist, to));
  const under = sleeves.under ? material(sleeves.under, { rim: 0.4 }) : skinMaterial(body.skin);
  body.add(
    tube(forearm(0.1, 1), (t) => lerp(2.7, 2.1, t), { around: 12, along: 8 }),
    under,
  );

  // Points from the hand back to the elbow, because hands are modelled with their fingers towards
  // -y. For an open hand the clamp below sets how far it bends: a level arm gets the full 1, one
  // at |y| = 0.5 gets 0.45, and a vertical one 0.
  const up = unit(sub(elbow, wrist));
  // An open hand is raised at the wrist; in line with the arm it would be seen from its tips.
  const handUp = open ? unit(step(up, body.pose.gravity, clamp(1.1 - Math.abs(up[1]) * 1.3))) : up;
  // The chest's forward direction without its part along the hand, so that the three axes given to
  // `fromAxes` are at right angles.
  const front = unit(across(rotate(body.skeleton.chestTurn, FORWARD), handUp));
  const hand = placed(handMesh(side, open), { at: wrist, turn: fromAxes(cross(handUp, front), handUp, front) });
  body.add(hand, skinMaterial(body.skin, { jump: 0.55, crease: 0.72, line: open ? 0.6 : 0.8 }));

  body.add(sleeve(body, arm), cloth(sleeves, SLEEVE_LENGTH));
  if (sleeves.bracer) {
    const rims = patch(GILT, (_, v) => v < 0.14 || v > 0.86);
    const bracer = tube(forearm(0.3, 0.96), (t) => lerp(3.5, 2.7, t), { around: 14, along: 8 });
    body.add(bracer, material(sleeves.bracer, { gloss: 0.25, rim: 0.6, paint: rims }));
  }
}

function sleeve(body: Body, { side, shoulder, elbow, wrist }: Arm): Mesh {
  const { drape, top = 4.3, cuff = 5, covers = 1 } = body.look.sleeves;
  const { wind, gravity } = body.pose;
  const { chestTurn } = body.skeleton;
  // Pulling the elbow 22% towards the middle of the line from shoulder to wrist rounds the
  // sleeve's bend.
  const bend = mix(elbow, mix(shoulder, wrist, 0.5), 0.22);
  // The first point lies inside the shoulder, which closes the gap there. The last passes the
  // wrist by 1.2 for a full sleeve and stops 3 short of it when `covers` is below 1.
  const middle = spline([
    add(shoulder, rotate(chestTurn, [-side * 2.2, 0.22, 0])),
    add(shoulder, rotate(chestTurn, [side * 0.6, -0.3, 0])),
    mix(shoulder, bend, 0.6),
    bend,
    mix(bend, wrist, 0.5),
    step(wrist, unit(sub(wrist, elbow)), covers < 1 ? -3 : 1.2),
  ]);
  const pull = unit(add(gravity, [wind[0] * 0.05 + side * 0.12, 0, wind[2] * 0.05 - 0.25]));
  const rows = 30;
  // Worked out once per row, since a ring is the same for all points round it.
  const rings = times(rows + 1, (row) => {
    const heading = tangent(middle, (row / rows) * covers, 0.04);
    const sag = across(pull, heading);
    // On an arm hanging along the pull, almost nothing of it is left across the sleeve, and
    // normalizing that would give a jittery direction; a fixed axis takes over.
    const down = unit(length(sag) < 0.15 ? cross(heading, [1, 0, 0]) : sag);
    // Scales the drape: full on a level arm, and still 0.35 on one that hangs.
    const hang = clamp(length(sag) * 1.25, 0.35, 1);
    return { centre: middle((row / rows) * covers), heading, down, aside: unit(cross(heading, down)), hang };
  });
  const at = (u: number, v: number) => {
    // Relies on the grid having `rows` steps in v; rounding removes the floating-point error in v
    // * rows.
    const { centre, heading, down, aside, hang } = rings[Math.round(v * rows)];
    const angle = u * TAU;
    // Zero on the upper half, so drape, flutter and narrowing affect the underside alone.
    const below = Math.max(0, Math.sin(angle));
    const towardsCuff = v ** 2.1;
    const radius = lerp(top, cuff, ease(0.1, 1, v));
    const drop = drape * towardsCuff * hang;
    const fold = 0.5 * towardsCuff * Math.cos(angle * 6 + v * 3);
    const flutter = Math.sin(body.flutter + v * 2) * 0.5 * towardsCuff * below * Math.min(1, drape / 6);
    const width =
      radius * (drape > 4 ? 1 + 0.12 * towardsCuff : 1) * Math.cos(angle) * (1 - 0.28 * towardsCuff * below);
    // With a cuff of 5, a drape of 10 and full hang, the lower edge at the cuff is 15 below the
    // centre, folds aside, and the upper edge 4.7 above.
    const depth = Math.sin(angle) * (below > 0 ? radius + drop : radius * 0.94);
    const point = step(
      step(step(centre, aside, width + fold * 0.4 + flutter), down, depth + fold),
      heading,
      -drop * 0.16 * below,
    );
    // The second cloth coordinate counts from the cuff: 0 there and 26 at the shoulder.
    return [...point, angle * (radius + drop * 0.4), (1 - v) * SLEEVE_LENGTH, NO_EDGE];
  };
  return grid(40, rows, at, { closed: true, flip: true });
}
