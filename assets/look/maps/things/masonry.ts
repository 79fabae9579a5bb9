/*
 * Makes stone structures as models, most of them sized by the caller. Bridges and stairs come in
 * two halves, the part to walk on with role 'floor' and the rails or cheeks with role 'prop'; both
 * halves must be given the same Span or Flight, or they no longer fit together. The round pieces
 * are turned from profiles of radius and height. Flat layers that lie over one another are kept a
 * few tenths apart in height, since surfaces at equal height would flicker.
 */
import { blend, WHITE } from '../geometry/colour';
import { Mesh } from '../geometry/Mesh';
import { add, around, BOTH_SIDES, mix, seededRandom, TAU, times, UP, type Vec2, type Vec3 } from '../geometry/math';
import type { Model } from './Model';
import { GOLD, MARBLE, STONE, STONE_TOP } from './palette';

const BALUSTER = '#f3ecda';

/** A bridge runs along x. */
export interface Span {
  length: number;
  width: number;
  rise: number;
}

/** The point on the deck that lies the share t along it. */
const deckOf =
  ({ length, rise }: Span) =>
  (t: number, lift: number, z: number): Vec3 => [(t - 0.5) * length, rise * Math.sin(t * Math.PI) + 3 + lift, z];

export function bridge(span: Span): Model {
  const { length, width, rise } = span;
  const mesh = new Mesh();
  const deck = deckOf(span);
  // opening is half the arch's width as a share of the length: the arch spans t from 0.17 to 0.83.
  const [pieces, kerb, opening] = [18, 16, 0.33];
  // The kerbs take 16 from each side, so width must be more than 32.
  const lane = width - 2 * kerb;
  // Lower edge of the flank: half an ellipse within the opening and a flat foot at -26 outside it.
  // With rise 40 the crown is at 28.6 under a deck at 43. The factor 1.3 makes the crown gain on
  // the deck, and the two meet at rise 88, so rise must stay below that.
  const arch = (t: number, z: number): Vec3 => {
    const off = Math.abs(t - 0.5) / opening;
    return [(t - 0.5) * length, off > 1 ? -26 : (rise - 14) * 1.3 * Math.sqrt(1 - off * off) - 5.2, z];
  };
  mesh.surface((u, v) => deck(u, 0, (v - 0.5) * lane), WHITE, {
    steps: [pieces, 1],
    material: 'deck',
    pattern: [length, lane],
  });
  for (const side of BOTH_SIDES) {
    const kerbTop = (u: number, v: number) => deck(u, 2, side * (lane / 2 + v * kerb));
    mesh.surface(kerbTop, '#ece6d6', { steps: [pieces, 1], material: 'masonry', pattern: [length, 12] });
    // The flanks are cut at the same shares as the deck and kerb surfaces. With a different number
    // of pieces the straight edges would no longer line up along the curve.
    for (let i = 0; i < pieces; i++) {
      const [from, to, z] = [i / pieces, (i + 1) / pieces, (side * width) / 2];
      const flank = [arch(from, z), arch(to, z), deck(to, 0, z), deck(from, 0, z)];
      mesh.quad(flank, [0, 0, side], STONE, 'masonry', [length / pieces, 30]);
    }
  }
  return { mesh, role: 'floor', ofStone: true };
}

export function bridgeRails(span: Span): Model {
  const mesh = new Mesh();
  const deck = deckOf(span);
  // Two panels to a post span, so every post stands at a joint between panels.
  const [posts, panels] = [8, 16];
  for (const side of BOTH_SIDES) {
    const z = side * (span.width / 2 - 3);
    for (let i = 0; i <= posts; i++) {
      // Posts start 3 below the deck, so that the slope leaves no gap under their flat feet.
      mesh.box(deck(i / posts, -3, z), [7, 25, 7], MARBLE);
      mesh.ball(deck(i / posts, 25, z), [4, 4.4, 4], 7, MARBLE);
    }
    mesh.tube(
      times(panels + 1, (i) => deck(i / panels, 16, z)),
      [2.8, 2.8],
      5,
      MARBLE,
    );
    for (let i = 0; i < panels; i++) {
      const [from, to] = [i / panels, (i + 1) / panels];
      const panel = [deck(from, 0, z), deck(to, 0, z), deck(to, 11, z), deck(from, 11, z)];
      mesh.quad(panel, [0, 0, 1], blend(MARBLE, '#a8bcb8', 0.3));
    }
  }
  return { mesh, role: 'prop', ofStone: true };
}

/** A flight has its top at the origin and comes down along z. */
export interface Flight {
  width: number;
  height: number;
  run: number;
}

export function stairs({ width, height, run }: Flight): Model {
  const mesh = new Mesh();
  // Steps are about 11 high and never fewer than 3: height 100 gives 9 steps of 11.1.
  const count = Math.max(3, Math.round(height / 11));
  const [tread, buried] = [run / count, 14];
  for (let i = 0; i < count; i++) {
    // Boxes begin 14 below the ground and are made that much taller, so the tops stay right: the
    // first, outermost step ends at height / count and the last at height.
    const size: Vec3 = [width, (height * (i + 1)) / count + buried, tread];
    mesh.box([0, -buried, tread * (count - i - 0.5)], size, '#cfc6b0', 'plain', i % 2 ? STONE_TOP : BALUSTER);
  }
  return { mesh, role: 'floor', ofStone: true };
}

export function stairCheeks({ width, height, run }: Flight): Model {
  const mesh = new Mesh();
  for (const side of BOTH_SIDES) {
    const x = side * (width / 2 + 8);
    // The sloping top stays 12 above the straight line from the head of the stairs to the foot,
    // and its inner edge touches the steps at width / 2.
    mesh.surface((u, v) => [x + (u - 0.5) * 16, height * (1 - v) + 12, run * v], BALUSTER, { steps: [1, 8] });
    // Both long faces of the cheek, 8 to either side of its middle, with facing turned outwards
    // for each.
    for (const face of BOTH_SIDES) {
      const faceX = x + face * 8;
      const flank: Vec3[] = [
        [faceX, -20, 0],
        [faceX, -20, run],
        [faceX, 12, run],
        [faceX, height + 12, 0],
      ];
      mesh.quad(flank, [face, 0, 0], STONE, 'masonry', [run, height]);
    }
    const front: Vec3[] = [
      [x - 8, -20, run],
      [x + 8, -20, run],
      [x + 8, 12, run],
      [x - 8, 12, run],
    ];
    mesh.quad(front, [0, 0, 1], STONE, 'masonry', [14, 30]);
    // A post at the foot and one at the head. They are 22 wide against the cheek's 16 and cover
    // its ends.
    for (const [y, z] of [
      [0, run + 6],
      [height, -4],
    ]) {
      mesh.box([x, y - 6, z], [22, 34, 16], BALUSTER);
      mesh.ball([x, y + 35, z], 9, 9, BALUSTER);
    }
  }
  return { mesh, role: 'prop', ofStone: true };
}

/** A round stage of two steps, 15 high. */
export function terrace({ radius = 120 }): Model {
  const mesh = new Mesh();
  // The lower step. The upper one starts at 4, below this top at 7.2, so no slit opens between
  // them.
  mesh.lathe(
    [0, 0],
    [
      [radius + 26, -4],
      [radius + 26, 7],
      [radius + 12, 7.2],
    ],
    64,
    STONE,
  );
  mesh.lathe(
    [0, 0],
    [
      [radius + 12, 4],
      [radius + 12, 15],
      [radius - 14, 15.2],
    ],
    64,
    '#efe8d6',
  );
  // The paving reaches radius - 14, so radius must be more than 14; the stage as a whole goes out
  // to radius + 26.
  mesh.lathe(
    [0, 0],
    [
      [radius - 14, 15],
      [0, 15.1],
    ],
    64,
    WHITE,
    'paving',
  );
  return { mesh, role: 'floor' };
}

/** A tower of masonry to stand on, with its top at height 0. */
export function plinth({ width = 380, depth = 380 }): Model {
  const mesh = new Mesh();
  const [x, z, drop] = [width / 2, depth / 2, 430];
  const [cornice, band] = ['#f4f2e8', '#5fa8b4'];
  // Opposite faces pass their corners in the same order, so the outward side has to be told by
  // facing.
  const face = ([x0, z0]: Vec2, [x1, z1]: Vec2, facing: Vec3, length: number) =>
    mesh.quad(
      [
        [x0, -drop, z0],
        [x1, -drop, z1],
        [x1, -16, z1],
        [x0, -16, z0],
      ],
      facing,
      '#dfe4e2',
      'masonry',
      [length, drop],
    );
  mesh.quad(
    [
      [-x, 0, -z],
      [x, 0, -z],
      [x, 0, z],
      [-x, 0, z],
    ],
    UP,
    WHITE,
    'paving',
  );
  for (const side of BOTH_SIDES) {
    face([-x, side * z], [x, side * z], [0, 0, side], width);
    face([side * x, -z], [side * x, z], [side, 0, 0], depth);
    // The cornice ends at -0.4, just under the paving at 0, and reaches down to -17, past the top
    // of the wall faces at -16.
    mesh.box([0, -17, side * z], [width + 8, 16.6, 8], cornice);
    mesh.box([side * x, -17, 0], [8, 16.6, depth + 8], cornice);
    mesh.box([0, -30, side * (z + 1)], [width + 2, 7, 3], band);
    mesh.box([side * (x + 1), -30, 0], [3, 7, depth + 2], band);
  }
  return { mesh, role: 'floor' };
}

export function planter(): Model {
  // box hands back the mesh, which allows the two calls to be chained.
  const mesh = new Mesh().box([0, 0, 0], [74, 15, 74], '#ece8dc').box([0, 15, 0], [60, 0.6, 60], '#7fb866');
  return { mesh, role: 'prop', foot: [{ width: 74, depth: 74 }] };
}

/** The eight trigrams round yin and yang, set into a floor. */
export function inlay({ radius = 130, yin = '#3f8c98' }): Model {
  const mesh = new Mesh();
  const [line, yang] = ['#4f9aa8', '#f6f4ea'];
  // Angle 0 points along +z here. Turning a group by the same angle then makes its local z point
  // away from the centre.
  const rim = (angle: number, distance: number, y: number): Vec3 => [
    Math.sin(angle) * distance,
    y,
    Math.cos(angle) * distance,
  ];
  const ring = (outer: number, width: number, colour: string) =>
    mesh.lathe(
      [0, 0],
      [
        [outer, 0.5],
        [outer - width, 0.7],
      ],
      48,
      colour,
    );
  // A fan of 28 triangles; a sweep of half a turn fills the half with x above 0.
  const disc = (z: number, size: number, y: number, colour: string, sweep = TAU) => {
    const centre: Vec3 = [0, y, z];
    const edge = (i: number) => add(centre, rim((sweep * i) / 28, size, 0));
    for (let i = 0; i < 28; i++) mesh.triangle([centre, edge(i), edge(i + 1)], colour, 'plain', UP);
  };
  ring(radius, 7, GOLD);
  ring(radius * 0.86, 3, line);
  ring(radius / 2, 5, GOLD);
  for (let trigram = 0; trigram < 8; trigram++) {
    const angle = (trigram / 8) * TAU;
    mesh.within(rim(angle, radius * 0.68, 0.5), angle, () => {
      for (let bar = 0; bar < 3; bar++) {
        // The low three bits decide which bars are whole. As 5 and 8 share no factor, the eight
        // values of trigram give eight different patterns: 0 gives 3, two whole bars and a broken
        // outer one, and 1 gives 8, whose low bits are 0, three broken bars.
        const whole = ((trigram * 5 + 3) >> bar) & 1;
        for (const x of whole ? [0] : [-11, 11]) mesh.box([x, 0, bar * 9 - 9], [whole ? 36 : 15, 0.5, 4.5], line);
      }
    });
  }
  const core = radius * 0.36;
  disc(0, core, 0.5, yang);
  disc(0, core, 0.8, yin, TAU / 2);
  // A head of half the core's radius on each end of the dividing line bends it into an S. The
  // heights 0.5, 0.8, 1.1 and 1.4 settle which disc covers which.
  for (const [z, head, eye] of [
    [core / 2, yin, yang],
    [-core / 2, yang, yin],
  ] as const) {
    disc(z, core / 2, 1.1, head);
    disc(z, core / 7, 1.4, eye);
  }
  return { mesh, role: 'low' };
}

/** A round lotus pond with a stone rim. */
export function pond({ seed = 1 }): Model {
  const mesh = new Mesh();
  const random = seededRandom(seed);
  mesh.lathe(
    [0, 0],
    [
      [100, 0],
      [100, 13],
      [88, 13],
      [87, 4],
    ],
    32,
    '#f2eee0',
  );
  mesh.lathe(
    [0, 0],
    [
      [88, 5],
      [0, 5],
    ],
    32,
    '#58c4cc',
  );
  for (let pad = 0; pad < 9; pad++) {
    // Centres lie within 66 and pads are at most 17 in radius, so they stay inside the water's 88.
    // Drawing the distance evenly crowds them towards the middle.
    const centre = around(random() * TAU, random() * 66, 7);
    mesh.lathe(
      [centre[0], centre[2]],
      [
        [mix(9, 17, random()), 5.6],
        [0, 5.8],
      ],
      10,
      blend('#3f9a68', '#8fcf7c', random()),
    );
    // Pads 0, 3 and 6 carry a flower. Flowers draw no random numbers, so this choice does not move
    // later pads.
    if (pad % 3) continue;
    for (let i = 0; i < 8; i++) {
      // Petals are 0.6 radians wide but about 0.79 apart, which leaves gaps between them.
      const tip = (spread: number) => add(centre, around((i / 8) * TAU + spread, 9, 6));
      mesh.triangle([centre, tip(0), tip(0.6)], i % 2 ? '#ff9dbd' : '#ffe3ec');
    }
  }
  return { mesh, role: 'prop', foot: { radius: 100 } };
}
