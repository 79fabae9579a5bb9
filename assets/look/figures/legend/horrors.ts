/** Bodies that are like no animal's: crawlers on eight legs, a walking tree, a flying eye, a fish of the air. */
import { addBeadEye } from '../beast/eyes';
import { type Animal, hasEyesShut, type Motion } from '../beast/motion';
import { pairOfWings, type Wings } from '../gear/wings';
import { gemstone } from '../ornament/marvels';
import { around, crystal, lathed } from '../ornament/shapes';
import { leaf } from '../person/locks';
import { blob, egg, limb, melt } from '../solid/blob';
import { Model } from '../solid/Model';
import { gold, light, material, type Paint, patch } from '../solid/material';
import { ellipsoid, placed, tube } from '../solid/mesh';
import { ease, fraction, hash, lerp, noise2, remembered, TAU, times, zigzag } from '../solid/scalar';
import { brushTail, spike, tippedFur } from '../solid/shapes';
import { add, chain, line, reach, rotation, SIDES, spline, turnedAbout, UP, type Vec, ZERO } from '../solid/vector';
import { points, sided } from './dragonHead';

/**
 * What the bodies here have in common. The builders never read `size`: they work at one fixed
 * scale, and `legendary` or `saddled` sizes the finished model.
 */
interface Horror {
  size: number;
  colour: string;
  /** Of markings, leaves or horns. */
  second: string;
  glow: string;
}

export interface Crawler extends Horror {
  kind: 'crawler';
  /** Has claws and a sting in place of a spider's belly. */
  scorpion?: boolean;
}

/**
 * The body is built round the origin and moved to `at` as a whole, while the legs are built where
 * they stand, because their feet must keep to the ground whatever the body does.
 */
export function crawler({ colour, second, glow, scorpion }: Crawler, { phase, run, lunge, mood }: Motion): Animal {
  const down = mood === 'out';
  const shell = (paint?: Paint) => material(colour, { gloss: 0.5, glossPower: 12, rim: 0.8, paint });
  const horn = material(second, { gloss: 0.4 });
  const body = new Model();
  body.add(ellipsoid(ZERO, [12, 9, 14]), shell(patch(second, (_, __, z) => fraction(z / 7) < 0.18)));
  body.add(ellipsoid([0, 3, 15], [10.5, 9, 9]), shell());
  const eyes = material(hasEyesShut(mood) ? '#3a3a4a' : glow, { glow: 0.9, line: 0.7 });
  for (const side of SIDES) {
    for (const [i, at] of sided(side, 3.6, 4, 23, 8, 5.6, 20.4, 2.6, 9, 21).entries())
      body.add(ellipsoid(at, i ? 1.6 : 2.8), eyes);
    body.add(spike(sided(side, 4, -2, 21, 6 + lunge * 3, -6, 26, 2 + lunge * 4, -12, 27), 2.6), material('#fff0d0'));
  }
  // A crest of five crystals, longest in the middle: 14, then 11, then 8 at the ends, each leaning
  // outwards by its own x.
  for (const x of [-2, -1, 0, 1, 2])
    body.add(crystal([x * 2.6, 9, 13], 14 - Math.abs(x) * 3, 2, rotation(-0.2, 0, -x * 0.3)), gold());

  if (scorpion) {
    const curl = down ? 0.02 : 0.44 + lunge * 0.05;
    // The push on each link has the strength `curl` and a direction that turns with the link
    // number, from up towards forward. At rest it turns 0.44 * 0.9, about 0.4 radians a link, so
    // near link 4 it points straight ahead and the tail arches over the back. When down, `curl` is
    // almost nothing and the tail trails sideways. The sting is hung on `tail[9]`, so the number
    // of links and that index must change together.
    const tail = chain([0, 0, -10], [0, 0, -1], 92, 9, (link) => [
      down ? 0.3 : Math.sin(phase - link) * 0.03,
      Math.cos(link * curl * 0.9) * curl,
      Math.sin(link * curl * 0.9) * curl,
    ]);
    for (const [i, at] of tail.entries()) {
      // The beads shrink towards the sting, from 9.4 at the root to 9.4 - 9 * 0.42 = 5.62 at index
      // 9, where the gem of radius 7 covers the last one.
      body.add(ellipsoid(at, 9.4 - i * 0.42), shell(patch(second, (x) => Math.abs(x) < 1.4)));
    }
    body.add(ellipsoid(tail[9], 7), gemstone(glow));
    body.add(spike([tail[9], add(tail[9], [0, -2, 12]), add(tail[9], [0, -12, 18])], 4), horn);
    for (const side of SIDES) {
      // With no lunge `open` runs from 2 to 4. The claw tips stand at `open - 2` above and below
      // the middle, so they just close at the low end and gape by 4 at the high end.
      const [open, lift] = [3 + Math.sin(phase) + lunge * 3, down ? 0 : Math.abs(lunge) * 8];
      const arm = sided(side, 9, 0, 10, 23, 0, 15, 24, 2 + lift, 30);
      body.add(tube(spline(arm), 3.6), shell());
      body.add(ellipsoid(arm[2], [7.6, 8, 10]), shell());
      // The two halves of a pincer are mirrored in y, drawn round the origin and then carried to
      // the claw, `arm[2]`, so they follow its lift.
      for (const up of [-1, 1])
        body.add(
          spike(
            points(0, up * 3, 5, 0, up * (4 + open), 15, -side * 2, up * (open - 2), 24).map((p) => add(arm[2], p)),
            4.6,
          ),
          horn,
        );
    }
  } else {
    // Taking |x| from z bends the stripes into chevrons. The second test paints over them with a
    // row of diamonds along the top: each is 4 wide to either side at its middle and closes where
    // the offset reaches 4 / 12 of a period, about 3.7 along z.
    const marks: Paint = (dab, x, y, z) => {
      if (fraction((z - Math.abs(x) * 0.7) / 11) < 0.26 && y > -6) dab.set(second);
      if (y > 0 && Math.abs(x) + Math.abs(fraction(z / 11 + 0.4) - 0.5) * 12 < 4) dab.set(glow);
    };
    const belly: Vec = [0, (down ? 8 : 17) + Math.sin(phase), -27];
    body.add(ellipsoid(belly, [21, 20, 25], rotation(0.5)), shell(marks));
    for (const side of SIDES)
      for (const z of [-10, 2])
        body.add(crystal(add(belly, [side * 10, 14, z]), 17, 3.2, rotation(z * 0.04, 0, -side * 0.5)), gemstone(glow));
  }

  // Hips and head are measured from this point, so bob and lunge reach them all. At `run` 1 the
  // bob goes twice as fast as `phase`.
  const at: Vec = [0, down ? 9 : (scorpion ? 17 : 24) + Math.sin(phase * (1 + run)) + Math.abs(lunge) * 4, lunge * 14];
  const legs = new Model();
  for (const side of SIDES) {
    for (let i = 0; i < (scorpion ? 3 : 4); i++) {
      // Half a cycle lies between neighbouring legs and between the two legs of a pair, so about
      // half the feet are down at any time.
      const stride = phase + (i + (side > 0 ? 1 : 0)) * Math.PI;
      // Only the foremost pair of four rears up in a lunge. A scorpion has three pairs, so this
      // stays 0 for it and the claws do the work.
      const reared = i === 3 ? Math.abs(lunge) * 30 : 0;
      const hip = add(at, [side * 9, 0, i * 5 - 8]);
      // While the sine is positive the foot is in the air and goes from 8 behind its middle to 8
      // ahead; for the other half of the cycle `Math.max` holds it at ground height as it slides
      // back. With `run` 0 both terms vanish and the foot stands still.
      const foot: Vec = [
        side * (down ? 54 : 40 - Math.abs(i - 1.5) * 5),
        run * Math.max(0, Math.sin(stride)) * 8 + reared,
        (i - 1.5) * 21 - run * Math.cos(stride) * 8 + reared * 0.6,
      ];
      // Solves the knee for two fixed bone lengths, bending towards `UP`, which gives the high
      // spidery knees. The lower leg is drawn to the `toe` that comes back, not to `foot`.
      const [knee, toe] = reach(hip, foot, scorpion ? 20 : 26, scorpion ? 28 : 38, UP);
      legs.add(tube(line(hip, knee), 2.8, { along: 2 }), shell());
      legs.add(ellipsoid(knee, 3.8), horn);
      legs.add(spike([knee, toe], 3.6), shell(patch(second, (_, v) => v > 0.7)));
    }
  }
  // The legs join after the body is placed. Joined earlier, they would be moved by `at` a second
  // time.
  return {
    model: body.placed({ at, turn: rotation(-Math.abs(lunge) * 0.15) }).with(legs),
    head: { at: add(at, [0, 6, 16]), radius: 17 },
  };
}

export interface Tree extends Horror {
  kind: 'tree';
}

/**
 * A clump of leaves: one flat core with nine lumps round it at heights from -3 to 4. The seed
 * varies the lumps, and remembering by seed spares rebuilding the blob each frame, so sway, scale
 * and colour must be left to the caller.
 */
const foliage = remembered((seed: number) =>
  blob(
    melt(
      1,
      egg(ZERO, [11, 8, 11]),
      ...times(9, (i) => egg(around(i / 9 + seed, 10, hash(i + seed) * 7 - 3), [5.4, 4.6, 5.4])),
    ),
    1.1,
  ),
);

export function tree({ colour, second, glow }: Tree, { phase, run, lunge, mood }: Motion): Animal {
  // Stripes run up the trunk, 13 to a turn, and the noise bends them. Multiplying by 1 leaves the
  // wood between them as it was.
  const grain: Paint = (dab, round, y) =>
    dab.multiply(fraction(round * 13 + noise2(round * 9, y * 0.09) * 1.4) < 0.2 ? 0.66 : 1);
  const bark = material(colour, { rim: 0.6, paint: grain });
  const face: Paint = (dab, round, y) => {
    grain(dab, round, y, 0);
    // Distance round the trunk from the middle of the face, the same on both sides, so one eye and
    // half a mouth are enough. The factor 95 is close to the girth at this height (radius 15 gives
    // 94), which makes x comparable with y.
    const x = Math.min(round, 1 - round) * 95;
    // A slanting ellipse round x 6.6, y 47, that rises outwards: at x 10.6 its middle is at 48.8.
    // Shut eyes keep the width and lose the height.
    const eye = Math.hypot((x - 6.6) / 4.6, (y - 47 - (x - 6.6) * 0.45) / (hasEyesShut(mood) ? 0.8 : 3));
    // The middle of the mouth sinks from y 33 at the centre to 30 at x 10, a scowl. The zigzag is
    // added to the distance, so it cuts teeth into both lips.
    const mouth = Math.hypot(
      x / 10,
      (Math.abs(y - 33 + x * x * 0.03) + zigzag(x / 4) * 2.4) / (mood === 'roaring' ? 9 : 5),
    );
    // The nearer of eye and mouth decides. Below 0.95 is the glowing inside, from there to 1.3 a
    // dark rim; once the tree is out the inside goes dark as well.
    const hollow = Math.min(eye, mouth);
    if (hollow < 1.3) dab.set(hollow < 0.95 && mood !== 'out' ? glow : '#2a1820');
    if (hollow < 0.95) dab.unlit = 1;
  };
  const trunk = new Model();
  // Pairs of radius and height. The first and last radius are 0, which closes the trunk at both
  // ends.
  trunk.add(
    lathed([0, 12, 17, 14, 15.5, 26, 15, 44, 16, 58, 19, 68, 0, 72]),
    material(colour, { rim: 0.6, paint: face }),
  );
  trunk.add(spike(points(0, 43, 13, 0, 41, 20, 0, 43, 25), 3), bark);
  const leaves = material(second, {
    jump: 1.2,
    paint: (dab, x, y, z) => dab.mix('#e6f58a', ease(2, 9, y + noise2(x * 0.6, z * 0.6) * 4) * 0.6),
  });
  // The first point is the crown on top, which gets the larger scale; the other five surround it
  // lower down. The index is also the seed of `foliage`, so each clump differs but keeps its shape
  // from frame to frame.
  for (const [i, at] of points(0, 92, -2, -22, 78, 4, 22, 78, 4, 0, 76, 12, -14, 80, -18, 14, 80, -18).entries()) {
    const swayed = add(at, [Math.sin(phase + i) * 1.2, 0, 0]);
    trunk.add(placed(foliage(i), { at: swayed, scale: i ? 1.15 : 1.5 }), leaves);
    // The fruit hangs from the swayed point so as to move with its leaves, and at the back of the
    // tree it goes to the rear side, where it isn't buried in foliage.
    trunk.add(ellipsoid(add(swayed, [hash(i) * 12 - 6, -5, at[2] < -9 ? -16 : 16]), 3.2), gemstone(glow));
  }
  const limbs = SIDES.map((side) => {
    const arm = new Model();
    // Starts at height 54, which is also the pivot of `swing` below; the fingers hang from its
    // last point.
    const bough = sided(side, 12, 54, 0, 27, 54, 0, 35, 42, 5, 36, 29, 12);
    arm.add(
      tube(spline(bough), (t) => lerp(6.4, 4.4, t)),
      bark,
      'arm',
    );
    for (const finger of [-1, 0, 1])
      arm.add(
        spike(
          points(0, 2, 0, finger * 7, -6, 5 - Math.abs(finger) * 3, finger * 6, -17, 3).map((p) => add(bough[3], p)),
          3.6,
        ),
        bark,
        'arm',
      );
    arm.add(spike(sided(side, 28, 54, 0, 37, 60, 0, 40, 69, 3), 3), bark, 'arm');
    // A lunge of either sign swings the arms the same way, but a negative one much harder: -0.5
    // gives -1.7, while 0.5 gives -0.6. In a run the `side` factor sets the arms against each
    // other; at rest both only stir by 0.05.
    const swing = (lunge < 0 ? lunge * 3.4 : -lunge * 1.2) + Math.sin(phase) * (0.05 + run * side * 0.5);
    return arm.placed(turnedAbout([0, 54, 0], rotation(swing)));
  });
  const roots = new Model();
  for (let i = 0; i < 7; i++) {
    const stride = phase + i * 2.7;
    // `share` says how much of the step a point takes: 0 where the root leaves the trunk, 1 at the
    // ground. The root therefore bends as it walks and stays attached.
    const on = (radius: number, y: number, share: number) =>
      add(around(i / 7, radius, y), [
        0,
        run * Math.max(0, Math.sin(stride)) * 7 * share,
        -run * Math.cos(stride) * 7 * share,
      ]);
    roots.add(spike([on(8, 22, 0), on(17, 12, 0.4), on(22, 3, 1), on(33, 1, 1)], 7.4), bark, 'roots');
  }
  const lean = turnedAbout([0, 16, 0], rotation(lunge * 0.3 + run * 0.1, -0.25), [
    0,
    16 + Math.sin(phase * (1 + run)) * 0.8,
    lunge * 5,
  ]);
  // Trunk and arms lean together about height 16. The roots come after that, so they stay on the
  // ground.
  const model = trunk
    .with(...limbs)
    .placed(lean)
    .with(roots);
  // Lays the whole tree, roots included, on its side: 1.45 radians is about 83 degrees, turned
  // about its middle and lowered to height 17.
  const felled = turnedAbout([0, 44, 0], rotation(0, -0.5, 1.45), [0, 17, 0]);
  return { model: mood === 'out' ? model.placed(felled) : model, head: { at: [0, 48, 6], radius: 22 } };
}

export interface Eye extends Horror {
  kind: 'eye';
  wings: Wings;
}

export function eye({ colour, second, glow, wings }: Eye, { phase, run, lunge, mood }: Motion): Animal {
  const open = hasEyesShut(mood) ? 0.02 : 1 + lunge * 0.2;
  const paint: Paint = (dab, x, y, z) => {
    // Negative inside the opening, 0 at its edge. Fully open, it reaches 12 above and below y 3
    // and narrows to a point where x * x / 24 is 12, near x 17. A small `open` leaves just a slit.
    const lid = (Math.abs(y - 3) + (x * x) / 24) / 12 - open;
    const mouth = Math.abs(y + 15.5 - x * x * 0.035);
    // All skin ends here: the back of the ball, where the same x and y would show a second eye,
    // and the front beyond the lid's rim of 0.14. The `return` keeps iris, pupil and light off it.
    if (z < 0 || lid > 0.14) {
      if (z > 0 && Math.abs(x) < 12 && mouth < 2.4) dab.set(mouth < zigzag(x / 4) * 2.8 - 0.4 ? '#fff6dc' : '#30101c');
      else if (Math.abs(noise2(x * 0.14, y * 0.14 + z * 0.1) - 0.5) < 0.025) dab.mix(glow, 0.7);
      return;
    }
    const iris = Math.hypot(x, y - 3);
    dab.set(lid > 0 ? '#30101c' : iris > 9.4 ? '#fff0e0' : iris > 8.4 ? '#7a1424' : glow);
    // Pupil and highlight repeat the `lid` test so that a closing lid covers them. The order
    // matters: the highlight lies partly over the pupil.
    if (lid <= 0 && Math.hypot(x / 2.2, (y - 3) / 7.6) < 1) dab.set('#1d1020');
    if (lid <= 0 && Math.hypot(x + 4, y - 7) < 2) dab.set('#fff');
    dab.unlit = 0.7;
  };
  const ball = new Model();
  ball.add(ellipsoid(ZERO, 23, rotation(0, -0.3)), material(colour, { rim: 0.8, gloss: 0.3, paint }));
  for (const side of SIDES) {
    ball.add(spike(sided(side, 13, 15, 2, 24, 25, 3, 22, 42, 0), 5.6), material(second, { gloss: 0.4 }));
    ball.add(spike(sided(side, 4, 20, 7, 6, 31, 9), 3), material(second, { gloss: 0.4 }));
  }
  // Seven tentacles from a ring under the ball, each spreading outwards as it falls. The lag of
  // 0.8 a link sends a wave down them, and `run` makes them trail behind.
  for (let i = 0; i < 7; i++) {
    const out = around(i / 7, 1);
    const arm = chain(around(i / 7, 12, -16), [out[0] * 0.4, -1, out[2] * 0.4], 42, 9, (link) => [
      out[0] * link * 0.05 + Math.sin(phase + i - link * 0.8) * 0.18,
      link * 0.035,
      out[2] * link * 0.05 - run * 0.2,
    ]);
    ball.add(spike(arm, 5), material(colour, { rim: 0.7, paint: (dab, _, v) => dab.mix(glow, ease(0.5, 1, v)) }));
  }
  const down = mood === 'out';
  const at: Vec = [0, down ? 20 : 58 + Math.sin(phase) * 2.4 - lunge * 6, lunge * 20];
  const pair = pairOfWings(wings, 17, down ? -2.4 : Math.sin(phase) * 1.2).placed({ at: [0, 0, -8] });
  return {
    model: ball.with(pair).placed({ at, turn: rotation(run * 0.2 + lunge * 0.25, 0, down ? 0.5 : 0) }),
    head: { at: add(at, [0, 3, 0]), radius: 23 },
  };
}

export interface Whale extends Horror {
  kind: 'whale';
  wings: Wings;
}

export function whale({ colour, second, glow, wings }: Whale, { phase, run, lunge, mood }: Motion): Animal {
  // One beat drives the whole swimmer: the stern rises with it, the tail tips rise twice as far,
  // and the body sinks by 0.6 of it in answer. It swings by 2.4 at rest and 5.4 at `run` 1.
  const beat = Math.sin(phase) * (2.4 + run * 3);
  const stern: Vec = [0, 12 + beat, -38];
  const paint: Paint = (dab, x, y, z) => {
    // Height above the line between back and belly. That line is at y -3 from the snout to z 14
    // and climbs towards the tail, reaching -1 at z -11. The mouth is painted last along the same
    // line, and gapes in a roar.
    const lip = y + 3 - Math.max(0, 14 - z) * 0.08;
    if (lip < 0) dab.set(fraction(x / 3.4) < 0.16 ? '#a8c8e6' : '#f2faff');
    else if (Math.sin(x * 0.8) * Math.sin(z * 0.7) > 0.86 && y > 5) dab.set(second);
    if (z > 9 && Math.abs(lip) < (mood === 'roaring' ? 2.6 : 0.4)) dab.set('#4a1c3c');
  };
  const model = new Model();
  // The tail bends with `beat`, so this blob has to be built anew for each moment. Both limbs
  // share a point and a radius of 6 there, which keeps the join smooth as it moves.
  const flesh = melt(
    6,
    egg([0, 0, 6], [15, 14, 20]),
    limb([0, 0, -6], [0, 2 + beat * 0.3, -25], 11, 6),
    limb([0, 2 + beat * 0.3, -25], stern, 6, 2.4),
  );
  model.add(blob(flesh, 1.1), material(colour, { rim: 0.7, gloss: 0.3, paint }));
  model.add(spike(points(0, 11, 15, 0, 20, 21, 0, 31, 23), 3), gold());
  for (const side of SIDES) {
    addBeadEye(model, { at: [10.8, 2.6, 16.4], radius: 3.3, colour: glow, pupil: 0.7 }, side, mood);
    model.add(
      brushTail(
        sided(side, 0, 0, 0, 9, 5, -4, 17, 15 + beat, -9).map((p) => add(stern, p)),
        5,
      ),
      tippedFur(colour, second),
    );
  }
  for (const z of [4, -5, -14])
    model.add(
      leaf(points(0, 11 + z * 0.2, z, 0, 18 + z * 0.3, z - 3, 0, 21 + z * 0.4, z - 10), 4, [9, 14, z]),
      light(second, 0.4),
    );
  const down = mood === 'out';
  const at: Vec = [0, down ? 12 : 34 - beat * 0.6, lunge * 18];
  const fins = pairOfWings(wings, 12, down ? -1 : Math.cos(phase)).placed({ at: [0, -4, 2] });
  return {
    model: model
      .with(fins)
      .placed({ at, turn: rotation(lunge * 0.25, 0, down ? -1.1 : Math.sin(phase + TAU / 4) * 0.04) }),
    head: { at: add(at, [0, 5, 12]), radius: 19 },
  };
}
