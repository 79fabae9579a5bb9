/** The diagrams of the smaller magic circles, seen from above, within a radius of 88. They are bold, for they are stored small. */
import { type Colour, css } from '#look/figures/solid/colour';
import { allRound, fill, oval, type Pen, polar, polyline, shifted, stroke } from '#look/figures/solid/pen';
import { TAU, times } from '#look/figures/solid/scalar';
import { beam, glow, hot, onGround } from './light';
import type { CircleLook } from './partners.list';

interface Diagram {
  /** The turning part looks the same again after this share of a turn. */
  symmetry: number;
  turning(pen: Pen, colour: string, halo: string): void;
  still?(pen: Pen, colour: string, halo: string): void;
}

const regular = (corners: number, radius: number, stride = 1, from = 0) =>
  `${polyline(times(corners, (i) => polar(from + (i * stride * TAU) / corners, radius)))} Z`;

/** A filled shape whose bright edge shines. */
function tile(pen: Pen, outline: string, colour: Colour, alpha = 0.45): void {
  fill(pen, outline, css(colour, alpha));
  stroke(pen, outline, css(colour, 0.3), 9);
  stroke(pen, outline, css(hot(colour), 0.95), 2.6);
}

const DIAGRAMS: Record<CircleLook[0], Diagram> = {
  /** Four ranges round a square altar. */
  peaks: {
    symmetry: 4,
    turning(pen, colour, halo) {
      beam(pen, regular(4, 88), halo, 4);
      allRound(pen, 4, TAU / 8, () => tile(pen, 'M -40 -34 L -18 -58 L -8 -46 L 8 -62 L 40 -34 Z', colour));
      tile(pen, regular(4, 30), colour, 0.7);
    },
  },
  /** Six swords, points outwards. */
  swords: {
    symmetry: 6,
    turning(pen, colour) {
      allRound(pen, 6, 0, () => {
        tile(pen, 'M 0 -90 L 8 -74 L 6 -36 H -6 L -8 -74 Z', colour, 0.7);
        beam(pen, 'M -15 -34 H 15 M 0 -34 V -18', colour, 3.4);
      });
    },
    still: (pen, _colour, halo) => beam(pen, oval(0, 0, 56), halo, 4),
  },
  /** A lotus on a pond whose rim is waves. */
  pond: {
    symmetry: 12,
    turning: (pen, _colour, halo) =>
      allRound(pen, 12, 0, () => beam(pen, 'M -21 -80 Q 0 -96 21 -80 M -15 -66 Q 0 -76 15 -66', halo, 3)),
    still: (pen, colour) => allRound(pen, 6, 0, () => tile(pen, 'M 0 -6 Q 30 -30 0 -58 Q -30 -30 0 -6', colour, 0.4)),
  },
  /** The new moon, and eight small ones that pass round it. */
  moons: {
    symmetry: 8,
    turning: (pen, colour) => allRound(pen, 8, 0, () => tile(pen, oval(0, -78, 8), colour, 0.8)),
    still(pen, colour, halo) {
      beam(pen, oval(0, 0, 62), halo, 3);
      tile(pen, 'M 14 -46 A 48 48 0 1 0 46 18 A 38 38 0 1 1 14 -46 Z', colour, 0.75);
    },
  },
  /** Four rings linked into a knot. */
  knot: {
    symmetry: 4,
    turning(pen, colour, halo) {
      allRound(pen, 4, 0, () => beam(pen, oval(0, -42, 42), halo, 4.4));
      allRound(pen, 4, TAU / 8, () => tile(pen, 'M 0 -88 L 9 -76 L 0 -64 L -9 -76 Z', colour, 0.8));
    },
    still: (pen, colour) => tile(pen, oval(0, 0, 13), colour, 0.8),
  },
  /** One large crystal of ice without a rim. */
  crystal: {
    symmetry: 6,
    turning(pen, colour, halo) {
      allRound(pen, 6, 0, () => {
        beam(pen, 'M 0 0 V -88 M -20 -80 L 0 -60 L 20 -80 M -16 -54 L 0 -38 L 16 -54', halo, 4);
        tile(pen, 'M 0 -34 L 10 -20 L 0 -6 L -10 -20 Z', colour);
      });
    },
  },
  /** A wreath of leaves round a sprout. */
  wreath: {
    symmetry: 9,
    turning: (pen, colour) =>
      allRound(pen, 9, 0, () =>
        tile(pen, 'M -26 -66 Q 0 -96 32 -76 Q 6 -50 -26 -66 Z M -20 -67 L 24 -75', colour, 0.6),
      ),
    still(pen, colour, halo) {
      beam(pen, 'M 0 34 Q -4 4 0 -14', halo, 4);
      for (const side of [-1, 1])
        shifted(pen, { scale: [side, 1] }, () => tile(pen, 'M 0 -4 Q 8 -40 42 -38 Q 40 -6 0 -4 Z', colour, 0.6));
    },
  },
  /** A large paw, and the trail of six small ones. */
  paws: {
    symmetry: 6,
    turning: (pen, colour, halo) =>
      allRound(pen, 6, 0, () => shifted(pen, { y: -74, scale: 0.32 }, () => paw(pen, colour, halo))),
    still(pen, colour, halo) {
      for (const radius of [92, 55]) beam(pen, oval(0, 0, radius), halo, 3.2);
      shifted(pen, { scale: 0.9 }, () => paw(pen, colour, halo));
    },
  },
  /** A cogwheel with its spokes. */
  cog: {
    symmetry: 10,
    turning(pen, colour, halo) {
      allRound(pen, 10, 0, () => tile(pen, 'M -14 -68 L -10 -90 H 10 L 14 -68 Z', colour, 0.7));
      beam(pen, oval(0, 0, 66), halo, 5);
      allRound(pen, 5, 0, () => beam(pen, 'M 0 -22 V -62', halo, 5));
      tile(pen, oval(0, 0, 22), colour, 0.7);
    },
  },
  /** The nine palaces with their counters, and a rim of marks. */
  palaces: {
    symmetry: 16,
    turning: (pen, colour) => allRound(pen, 16, 0, () => beam(pen, 'M 0 -90 V -78', colour, 4)),
    still(pen, colour, halo) {
      beam(pen, 'M -48 -48 H 48 V 48 H -48 Z M -16 -48 V 48 M 16 -48 V 48 M -48 -16 H 48 M -48 16 H 48', halo, 3);
      for (const [x, y] of [
        [0, 0],
        [-32, -32],
        [32, -32],
        [-32, 32],
        [32, 32],
      ] as const)
        tile(pen, oval(x, y, 9), colour, 0.9);
    },
  },
  /** Seven arms that join in the middle. */
  pinwheel: {
    symmetry: 7,
    turning(pen, colour, halo) {
      allRound(pen, 7, 0, () => tile(pen, 'M 0 -12 Q 40 -34 18 -86 Q -2 -52 0 -12 Z', colour, 0.6));
      beam(pen, oval(0, 0, 14), halo, 4);
    },
    still: (pen, _colour, halo) => beam(pen, oval(0, 0, 88), halo, 3),
  },
  /** The seven stars of the dipper within a heptagram. */
  dipper: {
    symmetry: 7,
    turning: (pen, _colour, halo) => beam(pen, regular(7, 88, 2), halo, 3),
    still(pen, colour) {
      const stars = [
        [-50, -18],
        [-28, -30],
        [-8, -20],
        [10, -4],
        [14, 24],
        [44, 28],
        [46, 0],
      ] as const;
      beam(pen, `${polyline(stars)} L 10 -4`, colour, 2.6);
      for (const [x, y] of stars) glow(pen, [x, y], 16, hot(colour));
    },
  },
  /** Three orbits, each with its planets, round the sun. */
  orbits: {
    symmetry: 4,
    turning(pen, colour, halo) {
      for (const [at, radius] of [88, 62, 36].entries()) {
        beam(pen, oval(0, 0, radius), halo, 3.2);
        allRound(pen, 4, (at * TAU) / 11, () => tile(pen, oval(0, -radius, 12 - 2 * at), colour, 0.9));
      }
    },
    still(pen, colour) {
      tile(pen, regular(8, 17), colour, 0.8);
      glow(pen, [0, 0], 40, hot(colour), 0.7);
    },
  },
  /** Eight gates between two octagons. */
  gates: {
    symmetry: 8,
    turning(pen, colour, halo) {
      beam(pen, regular(8, 90, 1, TAU / 16), halo, 3.6);
      beam(pen, regular(8, 46, 1, TAU / 16), halo, 3);
      allRound(pen, 8, 0, (gate) =>
        tile(pen, 'M -12 -52 V -66 A 12 12 0 0 1 12 -66 V -52 Z', colour, gate % 2 ? 0.3 : 0.8),
      );
    },
    still: (pen, colour) => tile(pen, regular(4, 26), colour, 0.5),
  },
};

function paw(pen: Pen, colour: Colour, halo: string): void {
  tile(pen, 'M 0 -8 Q 34 -4 32 24 Q 26 40 0 32 Q -26 40 -32 24 Q -34 -4 0 -8 Z', colour, 0.6);
  for (const [x, y] of [
    [-36, -14],
    [-14, -34],
    [14, -34],
    [36, -14],
  ] as const)
    tile(pen, oval(x, y, 10, 13), halo, 0.8);
}

export function diagramCircle(pen: Pen, t: number, ...[diagram, colour, halo]: CircleLook): void {
  const { symmetry, turning, still } = DIAGRAMS[diagram];
  shifted(pen, { scale: 0.72 }, () =>
    onGround(pen, () => {
      glow(pen, [0, 0], 102, halo, 0.5);
      shifted(pen, { angle: (t * TAU) / symmetry }, () => turning(pen, colour, halo));
      still?.(pen, colour, halo);
    }),
  );
}
