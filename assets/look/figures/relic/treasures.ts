/** Small things that float beside a figure, each about 40 tall and standing on the origin. */
import { addBeadEye } from '../beast/eyes';
import { pairOfWings } from '../gear/wings';
import { cloud, flame, gemstone, lotus, orbit, sash } from '../ornament/marvels';
import { around, band, lathed, slab } from '../ornament/shapes';
import { tileOf } from '../person/cloth';
import { Model } from '../solid/Model';
import { GILT, gold, jade, material, type Paint, patch } from '../solid/material';
import { ellipsoid, faceted, placed, tube } from '../solid/mesh';
import { ease, fraction, TAU } from '../solid/scalar';
import { brushTail, ear, hoop, onSide, spike, tippedFur } from '../solid/shapes';
import { chain, line, rotation, SIDES, turnedAbout, ZERO } from '../solid/vector';

/**
 * Builds small floating treasures, beast spirits and mechanical birds from two colours and a time.
 * `trinket` chooses the builder by `shape`, hands it the time as a phase in radians and lets the
 * result bob up and down. Within a builder the order of `with` and `placed` matters: what is
 * joined before a placement moves along with it, what is joined after stays where it is.
 */
export interface Trinket {
  shape: keyof typeof SHAPES;
  colour: string;
  /** Of its gems, fire and light. */
  accent: string;
  /** Horns on a soul, blades on a wingman. */
  grand?: boolean;
}

/** A gilt frieze between two heights of a lathed thing. */
function frieze(motif: 'cloud' | 'key', from: number, to: number, repeats: number): Paint {
  // Fetched once here, not for every dab.
  const tile = tileOf(motif);
  // The tile is read from its upper edge down: in a frieze from 4 to 14, a height of 11 gives 0.3.
  // Heights outside the two limits keep their colour.
  return (dab, round, y) => {
    if (y > from && y < to) dab.mix(GILT, tile.cover(fraction(round * repeats), (to - y) / (to - from)));
  };
}

function gourd({ colour, accent }: Trinket, phase: number): Model {
  const model = new Model();
  // Pairs of radius and height from the foot up. The waist, 4.6 wide at 20.5, is where the red
  // band goes.
  const outline = [0, 0, 7, 1.5, 11, 9, 8.5, 17, 4.6, 20.5, 7, 25, 6.4, 30, 2.6, 34, 2.4, 37];
  model.add(lathed(outline), jade(colour, { paint: frieze('cloud', 4, 14, 5) }));
  model.add(band(20.5, 5, 1.2), material('#e0323e'));
  model.add(band(36.5, 2.6, 1.1), gold());
  const bow = sash('#e0323e', 7, phase).placed({ at: [0, 15, 6] });
  // Bow and flame are joined before the tilt and lean with the gourd, while the cloud is joined
  // after it and stays level.
  return model
    .with(bow, flame(accent, 12, phase).placed({ at: [0, 37, 0] }))
    .placed(turnedAbout([0, 14, 0], rotation(0, 0, -0.3)))
    .with(cloud('#c9b0f5', 9).placed({ at: [-3, 0, 0] }));
}

function bell({ colour, accent }: Trinket, phase: number): Model {
  const model = new Model();
  model.add(
    lathed([14, 5, 11.6, 9, 10.4, 18, 9.4, 27, 6, 32, 0, 33]),
    jade(colour, { twoSided: true, paint: frieze('key', 8, 14, 9) }),
  );
  model.add(band(5, 14, 1.3), gold());
  model.add(band(16, 10.8, 0.7), gold());
  model.add(band(27, 9.5, 0.7), gold());
  for (let i = 0; i < 10; i++) model.add(ellipsoid(around(i / 10, 10, 21.5), 1.4), gold());
  model.add(hoop([0, 36, 0], 3.8, 1.3), gold());
  // The clapper slides by up to 3 on top of the swing of the whole bell, so it moves against the
  // rim.
  model.add(ellipsoid([Math.sin(phase) * 3, 2.4, 0], 3), gemstone(accent));
  // The pivot at 38 lies near the top of the hanging ring. The flames are joined only afterwards
  // and so do not swing.
  const swinging = model.placed(turnedAbout([0, 38, 0], rotation(0, 0, Math.sin(phase) * 0.12)));
  return swinging.with(
    orbit({ charm: 'flame', colour: accent, count: 3, scale: 0.8 }, 19, phase).placed({ at: [0, 14, 0] }),
  );
}

function pagoda({ colour, accent }: Trinket, phase: number): Model {
  const model = new Model();
  const windows: Paint = (dab, round, y) => {
    // Leaves six lit windows, each 0.44 of a sixth of the circle wide, between the heights 1 and
    // 4.6.
    if (Math.abs(fraction(round * 6) - 0.5) > 0.22 || y < 1 || y > 4.6) return;
    dab.set(accent);
    dab.unlit = 1;
  };
  for (let floor = 0; floor < 4; floor++) {
    // The floors shrink and move closer together: they start at 5, 14.5, 23 and 30.5, with scales
    // of 1, 0.86, 0.72 and 0.58. The spire starts at 36, inside the top roof, so a change here has
    // to keep the two overlapping.
    const tier = { at: [0, 5 + floor * (10 - floor * 0.5), 0] as const, scale: 1 - floor * 0.14 };
    model.add(placed(faceted(lathed([7.4, 0, 7.4, 7], 6)), tier), material('#d8363e', { paint: windows }));
    model.add(
      placed(faceted(lathed([7, 6, 14, 6.8, 9.4, 8, 5, 10.6, 0, 11.4], 6)), tier),
      jade(colour, { crease: 0.8 }),
    );
    for (let i = 0; i < 6; i++) model.add(placed(ellipsoid(around(i / 6, 14, 6.4), 1.2), tier), gold());
  }
  model.add(lathed([2.4, 36, 1, 39, 2.2, 41, 0.1, 46]), gold());
  // One loop turns the tower by a sixth, after which a body of six equal sides looks the same, so
  // the loop closes without a full turn. The lotus is joined after the turn and rests.
  return model.placed({ turn: rotation(0, phase / 6) }).with(lotus('#ff8fb0', 16));
}

function cauldron({ colour, accent }: Trinket, phase: number): Model {
  const model = new Model();
  model.add(
    lathed([0, 8, 9, 9.5, 14, 16, 13, 23, 11.4, 25, 13.6, 27.5]),
    material(colour, { gloss: 0.5, lining: '#4a1420', paint: frieze('cloud', 13, 23, 7) }),
  );
  model.add(band(27.5, 13.6, 1.3), gold());
  for (const turns of [0.17, 0.5, 0.83]) {
    model.add(
      spike([around(turns, 8, 13), around(turns, 12.5, 8), around(turns, 10, 3), around(turns, 13, 0)], 3.4),
      gold(),
    );
  }
  for (const side of SIDES) {
    const handle = onSide(side, [
      [12, 20, 0],
      [18, 23, 0],
      [17, 31, 0],
      [21, 35, 0],
    ]);
    model.add(spike(handle, 2.4), gold());
  }
  model.add(ellipsoid([0, 18, 13.6], [4, 4, 1.6]), gold());
  model.add(ellipsoid([0, 18, 14.8], [2.4, 2.4, 1.4]), gemstone('#4fd0ff'));
  const rays = orbit({ charm: 'star', colour: '#ffe27a', count: 4, scale: 0.7 }, 23, phase);
  // The zero in the list is the middle flame, taller and set further back than the two beside it.
  // Adding x to the phase keeps the three from flickering together.
  return model.with(
    ...[-6, 6, 0].map((x) => flame(accent, x ? 15 : 21, phase + x).placed({ at: [x, 25, x ? 3 : -2] })),
    rays.placed({ at: [0, 14, 0] }),
  );
}

/** The spirit of a beast: a head on a tail of fire. */
function soul({ colour, accent, grand }: Trinket, phase: number): Model {
  // The head is built around the origin and lifted to 22 at the end, so the places of ears, eyes
  // and horns are relative to its centre. The tails are already in their final place and join
  // after the lift.
  const head = new Model();
  const fur = material(colour, { glow: 0.4, rim: 0.8, paint: (dab, _, y) => dab.mix('#fff', ease(0, -4, y)) });
  head.add(ellipsoid(ZERO, [10, 8.6, 9]), fur);
  head.add(ellipsoid([0, -2, 9], [1.2, 0.9, 0.8]), material('#3a2026'));
  for (const side of SIDES) {
    head.add(ear([side * 5.6, 5, 0], [side * 11, 17, -1], 4), tippedFur(colour, accent));
    addBeadEye(head, { at: [4.2, 0.6, 6.6], radius: 2.4, colour: accent, pupil: 0.7 }, side, 'calm');
    if (grand)
      head.add(
        spike(
          onSide(side, [
            [2.6, 7, 3],
            [4, 13, 4],
            [3, 18, 1],
          ]),
          1.6,
        ),
        gold(),
      );
  }
  const tails = new Model();
  for (const aside of grand ? [-1, 0, 1] : [0]) {
    // Each link lags 0.7 radians behind the one before it, so the wave travels down the tail.
    // `aside` spreads the three tails of a grand soul; a plain one has the middle tail alone.
    const points = chain([0, 18, -1], [aside * 0.5, -1, -0.2], 30, 8, (link) => [
      Math.sin(phase - link * 0.7) * 0.14 + aside * 0.06,
      link * 0.07,
      -0.2,
    ]);
    tails.add(brushTail(points, 6), { ...tippedFur(colour, accent), glow: 0.5 });
  }
  return head
    .with(flame(accent, 12, phase).placed({ at: [0, 7, -1] }))
    .placed({ at: [0, 22, 2] })
    .with(tails);
}

/** A bird of wood and brass, with a rotor on its back. */
function wingman({ colour, accent, grand }: Trinket, phase: number): Model {
  const model = new Model();
  const hull = material(colour, {
    gloss: 0.5,
    rim: 0.7,
    paint: patch(GILT, (_, __, z) => Math.abs(Math.abs(z) - 0.55) < 0.08),
  });
  model.add(slab(ZERO, [7, 6.4, 11], undefined, 0.65), hull);
  model.add(slab([0, 5, 10], [5.4, 5, 5.4], undefined, 0.6), hull);
  model.add(
    spike(
      [
        [0, 4.6, 14],
        [0, 4, 19],
        [0, 2, 22],
      ],
      2.6,
    ),
    gold(),
  );
  model.add(tube(line([0, 5, -2], [0, 14, -2]), 0.9, { along: 2 }), gold());
  for (const turns of [0, 1 / 3, 2 / 3]) {
    // The blades stand a third of a turn apart and a loop turns them by just that much, so each
    // ends where the next one began and no jump shows.
    const turn = rotation(0, turns * TAU + phase / 3);
    model.add(placed(slab([0, 0, 6], [1.9, 0.5, 6]), { at: [0, 14, -2], turn }), gold());
  }
  for (const side of SIDES)
    addBeadEye(model, { at: [4.2, 6, 12.6], radius: 2, colour: accent, pupil: 0.4 }, side, 'calm');
  const rows = [
    [colour, accent],
    ['#f5d47a', '#f0c050'],
  ] as const;
  const cut = {
    count: grand ? 6 : 4,
    length: grand ? 22 : 16,
    halfWidth: 2.4,
    fan: [-0.7, 0.5],
    span: 8,
    rise: 0.3,
    sweep: 0.3,
  } as const;
  const wings = pairOfWings(
    { ...cut, rows, blades: true, curl: 0, bend: 0, bone: '#f0c050' },
    5,
    Math.sin(phase) * 0.6,
  );
  // The flame burns upwards by itself; a quarter turn about x points it to the back, away from the
  // beak.
  const jet = flame(accent, 16, phase).placed({ at: [0, 0, -10], turn: rotation(-Math.PI / 2) });
  return model.with(wings, jet).placed({ at: [0, 16, 0] });
}

const SHAPES = { gourd, bell, pagoda, cauldron, soul, wingman };

/**
 * The bobbing comes on top of the builder's own placement and runs from 0.4 to 3.6, so the thing
 * never sinks below its origin.
 */
export function trinket(entry: Trinket, t: number): Model {
  return SHAPES[entry.shape](entry, t * TAU).placed({ at: [0, 2 + Math.sin(t * TAU) * 1.6, 0] });
}
