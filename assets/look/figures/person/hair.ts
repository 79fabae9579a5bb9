/** Hair styles. */
import { gold, material } from '../solid/material';
import { ellipsoid, type Mesh, tube } from '../solid/mesh';
import { ease, TAU } from '../solid/scalar';
import { mul, SIDES, type Side, sub, type Vec } from '../solid/vector';
import type { Body } from './Body';
import { cloth, ribbon } from './cloth';
import { skull } from './head';
import { bundle, cap, curtain, type FringeLock, fringeLock, type HairColours, hairMaterial, tapering } from './locks';

/**
 * The order within a list counts, because addHair derives a value for each lock from its place.
 */
const FRINGES = {
  split: [
    [0.02, 0.5, 0.5, 2.4],
    [-0.42, -0.02, -0.4, 3],
    [0.42, 0.95, 0.88, -1.5],
    [-0.9, -0.38, -0.84, -1],
    [0.85, 1.4, 1.16, -8],
    [-1.4, -0.85, -1.14, -8],
  ],
  side: [
    [-0.05, 0.42, -0.16, 3.4],
    [-0.46, 0.02, -0.52, 1.6],
    [-0.9, -0.4, -0.88, -1.8],
    [0.3, 0.72, 0.52, 2.6],
    [0.62, 1.05, 0.92, -1.6],
    [1, 1.45, 1.18, -8],
    [-1.4, -0.85, -1.16, -8],
  ],
  full: [
    [-0.2, 0.2, 0.02, 2.2],
    [0.14, 0.52, 0.34, 1.8],
    [-0.52, -0.14, -0.32, 2],
    [0.46, 0.86, 0.66, 0.6],
    [-0.86, -0.46, -0.64, 0.9],
    [0.8, 1.4, 1.04, -5],
    [-1.4, -0.8, -1.02, -5],
  ],
  wisps: [
    [0.05, 0.4, 0.62, 1.5],
    [-0.4, -0.02, -0.66, 1.8],
    [0.85, 1.4, 1.16, -8],
    [-1.4, -0.85, -1.14, -8],
  ],
  combed: [
    [0.9, 1.4, 1.14, -6],
    [-1.4, -0.9, -1.12, -6],
  ],
  none: [],
} satisfies Record<string, FringeLock[]>;

const OVER_THE_EARS: FringeLock[] = [
  [1.15, 1.75, 1.62, -13],
  [-1.75, -1.15, -1.62, -13],
];

export interface Hair extends HairColours {
  /** `half` is a small tail above loose hair. */
  style: 'short' | 'loose' | 'pony' | 'half' | 'topknot' | 'buns' | 'loops';
  /**
   * Also moves the hairline: `none` and `combed` raise it at the brow from 10.5 to 12.
   */
  fringe: keyof typeof FRINGES;
  /** Of the tail or the loose hair, and of the locks beside the face; none when absent. */
  length?: number;
  sideLocks?: number;
  /** Colour of the ribbons round buns. */
  band?: string;
}

/** Where a tail or a knot is tied. */
export const KNOT: Vec = [0, 20, -6.4];

type Grow = (mesh: Mesh, group?: string) => void;

/**
 * Gives the height of the hair's lower edge for an angle counted from the face to either side. It
 * takes the size of the angle, since a negative one would simply give the height at the brow.
 */
function hairline({ style, fringe }: Hair) {
  const brow = fringe === 'none' || fringe === 'combed' ? 12 : 10.5;
  // The edge drops to -7 in front of the ear, climbs to 1 above it and falls to -10 behind. That
  // leaves the ear free, which addHead draws for this style.
  if (style === 'topknot') {
    return (angle: number) =>
      brow -
      ease(0.8, 1.08, angle) * (brow + 7) +
      ease(1.08, 1.3, angle) * 8 -
      ease(1.4, 1.75, angle) * 11 -
      Math.max(0, angle - 1.75) * 2;
  }
  // Whatever the brow, the edge is at -6 by an angle of 1.12. It then sinks by 6 per radian, and
  // by 3 beyond 1.9, to about -14.4 at the nape.
  return (angle: number) =>
    brow - ease(0.72, 1.12, angle) * (brow + 6) - Math.max(0, angle - 1.12) * 6 + Math.max(0, angle - 1.9) * 3;
}

export function addHair(body: Body, hair: Hair): void {
  const { style, length = 0, sideLocks } = hair;
  const strands = hairMaterial(hair);
  // For meshes whose points are already in figure space, such as strands; growOnHead takes those
  // in head space. Both centre the sheen on the head, so the separate pieces shine as one.
  const grow: Grow = (mesh, group) => {
    body.add(mesh, strands, group).sheenCentre = body.skeleton.head;
  };
  const growOnHead: Grow = (mesh, group) => {
    body.addToHead(mesh, strands, group).sheenCentre = body.skeleton.head;
  };

  growOnHead(cap(hairline(hair), 1.7), 'hair');
  // A pony tail takes `length` for itself. The style `half` uses it twice, for the loose hair and
  // for the small tail above.
  const hangsLoose = length > 0 && style !== 'pony';
  // Loose hair hangs over the ears anyway and a topknot shows them. The other styles need these
  // two locks, because addHead leaves the ears out.
  const fringe = [...(hangsLoose || style === 'topknot' ? [] : OVER_THE_EARS), ...FRINGES[hair.fringe]];
  // The second argument cycles through 1.9, 2.18 and 2.46, so locks that follow each other do not
  // get the same value.
  for (const [i, lock] of fringe.entries()) growOnHead(fringeLock(lock, 1.9 + (i % 3) * 0.28), 'hair');
  if (hangsLoose) grow(looseHair(body, length), 'hair');
  if (style === 'topknot') growOnHead(ellipsoid([0, 22.6, -7], [5.4, 5, 5.2]));
  // A length of 20 gives a pony tail of 31 but a half tail of 24, which is also thinner. The ball
  // covers the place where the tail starts.
  if (style === 'pony' || style === 'half') {
    addTail(body, grow, length * (style === 'pony' ? 1.55 : 1.2), style === 'pony' ? 7.6 : 5.6);
    growOnHead(ellipsoid(KNOT, [4.4, 3.4, 4.2]));
  }
  for (const side of SIDES) {
    if (sideLocks) grow(sideLock(body, side, sideLocks));
    if (style === 'buns') addBun(body, growOnHead, side, hair.band ?? '#e0485f');
    if (style === 'loops') addLoops(body, growOnHead, side);
  }
}

function sideLock(body: Body, side: Side, length: number): Mesh {
  const temple = body.onHead(skull(side * 1.16, -1, 2.9));
  const hanging = {
    lies: 'around',
    sway: 1.1,
    phase: side * 0.7,
    links: 6,
    wind: mul(body.pose.hairWind, 0.55),
  } as const;
  // The first two points hold the lock against the skull, and the strand then hangs from beside
  // the cheek. They are turned into figure space here, so the result goes to `grow`.
  const points = [
    body.onHead(skull(side * 1.05, 8, 1.2)),
    temple,
    ...body.strand(body.onHead([side * 17, -11, 8.2]), [0, -1, 0.05], length, hanging),
  ];
  // The mesh is not added through addToHead, so its width has to be scaled with the head by hand.
  const halfWidth = (body.look.sex === 'woman' ? 3 : 3.4) * body.headScale;
  return bundle(points, halfWidth, {
    up: sub(temple, body.skeleton.head),
    thickness: 0.5,
    locks: 4,
    profile: tapering(0.5, 0.6),
  });
}

function looseHair(body: Body, length: number): Mesh {
  // Seven guides from one side round the nape to the other, reaching about 109 degrees each way.
  // Their order is that of the curtain, so neighbours have to stay next to each other.
  const guides = [-1.9, -1.27, -0.64, 0, 0.64, 1.27, 1.9].map((fromNape, i) => {
    const angle = Math.PI + fromNape;
    const widest = skull(angle, 3.5, 3.4);
    // The lift grows from 1.5 near the crown to 3.4 at the widest place, so the hair stands off
    // more the lower it gets.
    const onScalp = [skull(angle, 15.5, 1.5), skull(angle, 9, 2.6), widest].map((point) => body.onHead(point));
    const start = body.onHead([widest[0] * 1.01, -5, widest[2] * 0.99]);
    const direction = body.headDirection([Math.sin(angle) * 0.22, -1, Math.cos(angle) * 0.2]);
    const hanging = { sway: 1.7, phase: i * 0.4, links: 7, limpness: 0.3 };
    // The outermost guides are about 15% shorter than the one at the nape, which rounds off the
    // lower edge.
    return [...onScalp, ...body.strand(start, direction, length * (1 - 0.08 * Math.abs(fromNape)), hanging)];
  });
  return curtain(guides, body.skeleton.head);
}

function addTail(body: Body, grow: Grow, length: number, halfWidth: number): void {
  // One full bundle and two thinner, shorter ones beside it. Their different phases make them part
  // from the main tail as it swings.
  const bundles = [
    { aside: 0, share: 1, width: halfWidth, phase: 0, locks: 7 },
    { aside: 1.2, share: 0.8, width: 3.6, phase: 0.7, locks: 4 },
    { aside: -1.4, share: 0.86, width: 3.4, phase: -0.6, locks: 4 },
  ];
  for (const { aside, share, width, phase, locks } of bundles) {
    const root = body.onHead([aside * 0.9, 21.2, -7.5]);
    // The strand sets out upwards and backwards, so the tail rises from the knot before it falls.
    const points = body.strand(root, body.headDirection([aside * 0.16, 0.66, -1]), length * share, {
      limpness: 0.27,
      sway: 2.4,
      phase,
      links: 11,
    });
    grow(bundle(points, width * body.headScale, { locks, up: [0, 1, 0.2] }), 'tail');
  }
}

/** A band round hair that leans to one side. */
function hairRing([x, y, z]: Vec, radius: number, thickness: number): Mesh {
  // The sign of `x` makes the outer side the lower one on either half of the head; with x = 0 the
  // ring would be level.
  const ring = (t: number): Vec => [
    x + Math.cos(t * TAU) * radius,
    y - Math.cos(t * TAU) * Math.sign(x) * radius * 0.53,
    z + Math.sin(t * TAU) * radius,
  ];
  return tube(ring, thickness, { around: 8, along: 26 });
}

function addBun(body: Body, growOnHead: Grow, side: Side, band: string): void {
  growOnHead(ellipsoid([side * 11.5, 16.5, -3], [6.2, 5.8, 5.8]));
  body.addToHead(hairRing([side * 8.5, 13.6, -1.6], 4.3, 1), material(band));
  // Two ribbon ends per bun, 22 and 17 long, with different roots and phases so that they do not
  // hang as one.
  for (const k of [0, 1]) {
    const root = body.onHead([side * (12.5 + k), 12, -5 - k * 2]);
    const points = body.strand(root, [side * 0.5, -0.8, -0.3], 22 - k * 5, {
      sway: 1.8,
      phase: k + side,
      links: 7,
      lies: 'free',
    });
    // No hem colour is given, so the fade mixes the band's colour with itself and the ribbon stays
    // plain.
    body.add(
      ribbon(points, (t) => 0.8 + t * 0.9, { side: [0.5, 0, 1] }),
      cloth({ colour: band, trimWidth: 0 }, 20),
    );
  }
}

function addLoops(body: Body, growOnHead: Grow, side: Side): void {
  for (const [radius, z] of [
    [8.6, -4],
    [6.4, -7],
  ]) {
    // `out` goes from 0 to twice the radius and back, so the loop starts and ends at the same
    // root. With a radius of 8.6 its far end lies 14.9 to the side and 26.8 high.
    const loop = (t: number): Vec => {
      const out = (1 - Math.cos(t * TAU)) * radius;
      return [side * (4.2 + out * 0.62), 17.2 + Math.sin(t * TAU) * radius * 0.58 + out * 0.56, z];
    };
    // The hair is 1.5 thick at the root and 2.4 at the far end of the loop.
    growOnHead(tube(loop, (t) => [1.5 + 0.9 * Math.sin(t * Math.PI), 2.5], { around: 12, along: 36 }));
  }
  // The ring encloses the place where both loops start and hides their ends.
  body.addToHead(hairRing([side * 5, 18.2, -5], 3.4, 0.8), gold());
}
