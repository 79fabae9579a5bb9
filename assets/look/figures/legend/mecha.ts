/** War machines of wood, iron and brass. They move on the skeleton of people, with the arms set further out. */
import type { Figure } from '../Figure';
import { type Heavy, heavy, wielded } from '../gear/heavy';
import { forged, type Weapon } from '../gear/weapons';
import { type Wings, wingsOn } from '../gear/wings';
import { cloud, flame } from '../ornament/marvels';
import { lathed, slab } from '../ornament/shapes';
import { leaf } from '../person/locks';
import { staged } from '../person/person';
import { isLying, poseOf } from '../person/poses';
import { type Pose, type Skeleton, skeletonOf } from '../person/rig';
import { Model } from '../solid/Model';
import { GILT, gold, type Material, material, patch, steel } from '../solid/material';
import { ellipsoid, placed, tube } from '../solid/mesh';
import { TAU } from '../solid/scalar';
import { hoop, spike } from '../solid/shapes';
import {
  across,
  add,
  cross,
  fromAxes,
  length,
  line,
  mix,
  place,
  rotate,
  rotation,
  SIDES,
  sub,
  unit,
  type Vec,
  ZERO,
} from '../solid/vector';
import { sided } from './dragonHead';

/**
 * One entry describes a whole machine. `back` decides more than the back: a key also brings round
 * eyes and a red knob on the helmet.
 */
export interface Mecha {
  size: number;
  colour: string;
  /** Of joints and bare struts. */
  frame: string;
  glow: string;
  /** Half sizes. */
  chest: Vec;
  head: Vec;
  /** Thickness of the limbs; 1 is slender. */
  bulk: number;
  /** 0.3 is boxy, 1 round. */
  round: number;
  /** A clockwork key, two smoking chimneys, or wings over jets. */
  back: 'key' | 'chimneys' | Wings;
  /** A general's crest, and spikes on the shoulders. */
  crested?: boolean;
  /**
   * The two kinds are told apart by the presence of a `head` field, so a `Weapon` must never gain
   * one.
   */
  weapon?: Heavy | Weapon;
}

/**
 * Made once for each moment in `mecha` and shared by trunk, helmet and limbs, so that all parts
 * change together, as when the lights go out.
 */
interface Paints {
  plate: Material;
  frame: Material;
  shine: Material;
}

/** A plate round the bone between two joints. */
function casing(from: Vec, to: Vec, halfWidth: number, round: number) {
  // The plate's y axis runs along the bone, and its x axis is made square to that from a direction
  // close to sideways. The small 0.01 and 0.02 keep that direction from lying exactly along a
  // level bone, where no sideways part would be left to make a unit of.
  const y = unit(sub(from, to));
  const x = unit(across([1, 0.01, 0.02], y));
  return slab(
    mix(from, to, 0.5),
    [halfWidth, length(sub(to, from)) / 2, halfWidth],
    fromAxes(x, y, cross(x, y)),
    round,
  );
}

/**
 * Built round the middle of the chest, so `depth` is the front face and `-depth` the back; `mecha`
 * places it on the skeleton.
 */
function trunk({ chest, round, back, glow }: Mecha, { plate, frame, shine }: Paints, phase: number): Model {
  const model = new Model();
  const [, height, depth] = chest;
  model.add(slab(ZERO, chest, undefined, round), plate);
  model.add(slab([0, -height - 2, 0], [8, 5, 6.5]), frame);
  model.add(ellipsoid([0, 0, depth], [4.6, 4.6, 2]), shine);
  model.add(hoop([0, 0, depth + 0.4], 5.8, 1.2), gold());
  // Eight teeth round the lamp. A full cycle of `phase` turns them by an eighth of a circle,
  // exactly one tooth, so the loop closes without a jump.
  for (let i = 0; i < 8; i++)
    model.add(
      placed(slab([0, 7.4, 0], [1.2, 1.3, 1]), { at: [0, 0, depth], turn: rotation(0, 0, (i * TAU + phase) / 8) }),
      gold(),
      'cog',
    );
  if (back === 'key') {
    model.add(tube(line([0, 0, -depth], [0, 0, -depth - 10]), 1.5, { along: 2 }), gold());
    // The key has two equal loops, one opposite the other. Half a turn in a cycle brings each to
    // the other's place, and the motion repeats without a seam.
    for (const side of SIDES) {
      const bow = placed(hoop([0, side * 6.4, 0], 4.8, 1.6), { turn: rotation(0, Math.PI / 2) });
      model.add(placed(bow, { at: [0, 0, -depth - 13], turn: rotation(0, 0, phase / 2) }), gold());
    }
    return model;
  }
  // Chimneys and jets are the same pipe. Smoking ones stand nearly upright, and under wings they
  // are turned by 2.7 radians so that the mouth points down.
  const pipes = SIDES.map((side) => {
    const pipe = new Model();
    pipe.add(
      lathed([0, -8, 4.6, -7, 4, 6, 3.6, 18, 5.4, 22]),
      steel('#8a7a70', { lining: '#2a1820', paint: patch(GILT, (_, y) => y > 19 || Math.abs(y - 6) < 1) }),
    );
    // Joined to the pipe before it is placed, so smoke or flame leaves by the mouth whichever way
    // the pipe is turned.
    const exhaust =
      back === 'chimneys'
        ? cloud('#b8b8cc', 6 + Math.sin(phase + side) * 1.4).placed({ at: [0, 29 + Math.sin(phase + side) * 2, 0] })
        : flame(glow, 20, phase).placed({ at: [0, 20, 0] });
    const turn = back === 'chimneys' ? rotation(-0.15, 0, -side * 0.25) : rotation(-2.7, 0, -side * 0.3);
    return pipe.with(exhaust).placed({ at: [side * 9, 5, -depth - 3], turn });
  });
  return model.with(...pipes);
}

function helm({ head, round, crested, back }: Mecha, { plate, frame, shine }: Paints): Model {
  const model = new Model();
  const [width, height, depth] = head;
  // Takes the plate's material without its gilt bands, which would run across the face.
  model.add(slab(ZERO, head, undefined, round + 0.1), { ...plate, paint: undefined });
  model.add(slab([0, -height * 0.1, depth * 0.62], [width * 0.8, height * 0.48, depth * 0.42], undefined, 0.45), frame);
  for (const side of SIDES) {
    // A clockwork machine has tall round eyes; the others have slits 1.4 high, whatever the size
    // of the head.
    const radii: Vec = [width * 0.24, back === 'key' ? width * 0.26 : 1.4, 1.4];
    model.add(ellipsoid([side * width * 0.38, -height * 0.05, depth], radii, rotation(0, 0, side * 0.3)), shine);
    model.add(ellipsoid([side * width, 0, 0], [2.4, height * 0.45, height * 0.45]), gold());
    if (crested)
      model.add(
        leaf(sided(side, 0, height * 0.5, depth + 1, 8, height + 3, depth, 13, height + 17, depth - 4), 3.2, ZERO),
        gold(),
      );
  }
  model.add(
    spike(
      [
        [0, height - 1, 0],
        [0, height + 10, -1],
      ],
      2.6,
    ),
    gold(),
  );
  if (back === 'key') model.add(ellipsoid([0, height + 10, -1], 3), material('#e0323e'));
  return model;
}

/**
 * Works in the space of the skeleton, joint by joint, unlike trunk and helmet, which are built at
 * the origin and placed afterwards.
 */
function limbs(
  mecha: Mecha,
  { arms, legs, chestTurn, pelvis, hipTurn }: Skeleton,
  spread: number,
  { plate, frame }: Paints,
): Model {
  const { bulk, round, crested } = mecha;
  const model = new Model();
  for (const arm of arms) {
    // Moves the whole arm outwards along the chest's own sideways axis, so that it clears a wide
    // chest even when the body twists. All three joints shift alike and the pose of the arm is
    // kept.
    const [shoulder, elbow, wrist] = [arm.shoulder, arm.elbow, arm.wrist].map((joint) =>
      add(joint, rotate(chestTurn, [arm.side * spread, 0, 0])),
    );
    const pad = { at: shoulder, turn: chestTurn };
    model.add(
      placed(
        slab([arm.side * 1.5, 2, 0], [5.6 * bulk, 4.8 * bulk, 5.6 * bulk], rotation(0, 0, -arm.side * 0.3), round),
        pad,
      ),
      plate,
    );
    if (crested) model.add(placed(spike(sided(arm.side, 4, 5, 0, 12, 9, 0, 17, 18, 0), 3.6), pad), gold());
    model.add(casing(shoulder, elbow, 2.6 * bulk, 0.6), frame);
    model.add(ellipsoid(elbow, 3.2 * bulk), gold());
    model.add(casing(elbow, wrist, 4.2 * bulk, round), plate);
    // Mixing beyond 1 carries the line of the forearm past the wrist: with `bulk` 1 the fist
    // reaches 0.6 of a forearm further, and heavier machines get longer fists.
    model.add(casing(wrist, mix(elbow, wrist, 1.3 + 0.3 * bulk), 3.6 * bulk, 0.5), frame);
  }
  for (const { side, footTurn, ...leg } of legs) {
    // Thicker legs are set further apart, by 2.4 times the bulk on each side, or the thighs would
    // crowd each other.
    const [hip, knee, ankle] = [leg.hip, leg.knee, leg.ankle].map((joint) => add(joint, [side * bulk * 2.4, 0, 0]));
    model.add(casing(hip, knee, 3.2 * bulk, 0.6), frame);
    model.add(ellipsoid(add(knee, [0, 0, 2]), 3.6 * bulk), gold());
    model.add(casing(knee, ankle, 4.6 * bulk, round), plate);
    model.add(placed(slab([0, -1, 3], [4.8 * bulk, 3.2, 7 + bulk]), { at: ankle, turn: footTurn }), frame);
    // Plates of a skirt at the hips. They hang from the pelvis and not from the thigh, so they
    // stay put while the leg swings.
    model.add(
      placed(slab([side * 8 * bulk, -4, 0], [2, 7, 6.5], rotation(0, 0, side * 0.4)), { at: pelvis, turn: hipTurn }),
      plate,
    );
  }
  model.add(placed(slab([0, -3, 6], [4.4, 7.5, 2], rotation(-0.2)), { at: pelvis, turn: hipTurn }), plate);
  return model;
}

export const mecha =
  (entry: Mecha): Figure =>
  (moment) => {
    const { size, chest, head, back, weapon } = entry;
    const resting = moment.act === 'stand' || moment.act === 'show';
    // Replaces the hands and the hold of the weapon in the resting acts alone; in the others
    // `resting && stance` is false and spreads to nothing, leaving the pose as it came.
    const stance: Partial<Pose> = { leftHand: [6, -17, 5], rightHand: [-7, -14, 7], weapon: [-0.45, 1, 0.1] };
    const pose = { ...poseOf(moment), ...(resting && stance) };
    const skeleton = skeletonOf(pose);
    // Eyes and chest lamp share one material, so both go dull on a hit or a fall.
    const dark = moment.act === 'fallen' || moment.act === 'hit';
    const paints = {
      plate: material(entry.colour, {
        gloss: 0.4,
        rim: 0.8,
        paint: patch(GILT, (_, y) => Math.abs(Math.abs(y) - 0.72) < 0.07),
      }),
      frame: steel(entry.frame),
      shine: material(dark ? '#4a4a5c' : entry.glow, { glow: 0.95, rim: 0, line: 0.6 }),
    };
    // How far the arms go outwards: a chest with a half width of 14 gives 8. The same number has
    // to move the weapon below.
    const spread = chest[0] - 6;
    const torso = { at: place([0, 7, 0], { at: skeleton.waist, turn: skeleton.chestTurn }), turn: skeleton.chestTurn };
    // The two half heights less 1, so the helmet sinks a little into the chest. Going through
    // `torso` keeps it on the shoulders as the chest turns.
    const skull = place([0, chest[1] + head[1] - 1, 2], torso);
    const body = limbs(entry, skeleton, spread, paints).with(
      trunk(entry, paints, moment.t * TAU).placed(torso),
      helm(entry, paints).placed({ at: skull, turn: skeleton.headTurn }),
      typeof back === 'string'
        ? new Model()
        : wingsOn(skeleton, back).placed({ at: rotate(skeleton.chestTurn, [0, 6, -7]) }),
    );
    // The right arm, on the negative side, was pushed out by `spread`, so what it holds needs the
    // same push or it would float beside the fist. Lying figures get none.
    const inFist = isLying(moment) ? ZERO : rotate(skeleton.chestTurn, [-spread, 0, 0]);
    const held =
      weapon && wielded('head' in weapon ? heavy(weapon) : forged(weapon), pose, moment).placed({ at: inFist });
    // The weapon joins after `staged`, which is applied to the body alone, and before sizing, so
    // that both end up at one scale. The head is scaled separately to match.
    return {
      model: staged(body, moment)
        .with(held ?? new Model())
        .sized(size),
      head: { at: place(skull, { scale: size }), radius: (head[0] + 7) * size },
    };
  };
