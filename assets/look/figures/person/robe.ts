/** The upper garment: torso, collars and belt. */
import { gold, jade, layered, material, type Paint, patch } from '../solid/material';
import { ellipsoid, grid, tube } from '../solid/mesh';
import { clamp, fraction, lerp, TAU } from '../solid/scalar';
import { add, cross, rotate, SIDES, type Side, spline, step, tangent, unit, type Vec } from '../solid/vector';
import type { Body } from './Body';
import { cloth, embroidered, GOLD_THREAD, NO_EDGE, ribbon } from './cloth';
import { skinMaterial } from './head';
import type { Look } from './Look';
import { SHOULDER } from './rig';

/**
 * Builds the upper garment as meshes wrapped round the posed torso and adds them to the body.
 * Nearly everything is placed with `body.onTorso`, by an angle that is 0 in front, a costume
 * height and a lift off the surface, so the clothes follow the pose. The lifts also set the
 * layering: the torso lies at 0.5, the lapels mostly above it, and the belt over their lower ends.
 * The surface functions return a point followed by extra coordinates, which the paint functions
 * read to place borders and patterns; the two must be changed together.
 */
const WAIST = 45;

export function addTorso(body: Body): void {
  const { colour, embroidery } = body.look.torso;
  const surface = (u: number, v: number) => {
    const height = lerp(34, 65.2, v);
    return [
      ...body.onTorso(u * TAU, height, 0.5),
      Math.sin(u * TAU) * body.torso.width(height),
      height,
      Math.cos(u * TAU),
    ];
  };
  // The skin comes after the white undergarment because its wedge lies inside the white one. At
  // height 60 the white reaches 9 * 0.314 - 0.2 = 2.63 to each side and the skin 1.4 * 0.433 =
  // 0.61, which leaves a white border. The test on `front` keeps both off the back.
  const paints = [
    ...(embroidery ? [embroidered({ ...embroidery, rows: Infinity })] : []),
    patch('#fff', (x, y, front) => front > 0 && Math.abs(x) < (y - 51) * 0.314 - 0.2),
    patch(body.skin, (x, y, front) => front > 0 && Math.abs(x) < (y - 58.6) * 0.433),
  ];
  body.add(grid(40, 26, surface, { closed: true }), material(colour, { rim: 0.45, paint: layered(...paints) }));

  const { neck, chestTurn } = body.skeleton;
  // The lower two points turn with the chest and the last with the head, so the neck bends when
  // the two differ. It starts 1.5 below the neck joint, inside the torso, which hides the seam.
  const throat = [
    add(neck, rotate(chestTurn, [0, -1.5, -0.3])),
    add(neck, rotate(chestTurn, [0, 2.5, 0])),
    body.onHead([0, -14, 0]),
  ];
  body.add(
    tube(spline(throat), body.look.sex === 'woman' ? 2.9 : 3.5, { around: 14, along: 6 }),
    skinMaterial(body.skin),
  );
  for (const side of SIDES) addLapel(body, side);
}

/** The two lapels cross like a "y", the figure's left on top. */
function addLapel(body: Body, side: Side): void {
  const { collar, collarLine = GOLD_THREAD } = body.look.torso;
  const halfWidth = 1.55;
  // Angle, height and lift along the path both sides share, from the nape over the shoulder to the
  // chest. The angle is multiplied by `side`; π and -π are the same place, so the two halves meet
  // at the back.
  const round: Vec[] = [
    [Math.PI, 65.4, 0.9],
    [2.6, 65.6, 0.9],
    [1.45, 65, 0.9],
    [0.82, 62.8, 1],
    [0.42, 58.2, 0.9],
  ];
  // The right lapel stops just past the middle with its lift falling to 0.2, tucked under the
  // other. The left one crosses over and runs down to 46, where the belt, which covers 42.6 to
  // 47.4, hides its end.
  const end: Vec[] =
    side < 0
      ? [
          [0.1, 54.6, 0.7],
          [-0.02, 53.4, 0.2],
        ]
      : [
          [-0.05, 53, 0.9],
          [-0.62, 46, 0.9],
        ];
  // The extra 0.35 keeps the left lapel clear of the right where they cross.
  const middle = spline(
    [...round, ...end].map(([angle, height, lift]) => body.onTorso(side * angle, height, lift + (side > 0 ? 0.35 : 0))),
  );
  const band = grid(4, 30, (u, v) => {
    const point = middle(v);
    const { centre } = body.skeleton.spine(point[1]);
    // Across the band means at right angles both to its path and to the direction away from the
    // spine, so the strip lies flat against the body as it curves.
    const aside = unit(cross(tangent(middle, v), unit([point[0] - centre[0], 0.12, point[2] - centre[2]])));
    const x = lerp(-halfWidth, halfWidth, u);
    // The last value is the distance to the nearer edge, 0 at the rim and 1.55 in the middle, so
    // one test draws the line along both edges.
    return [...step(add(point, [0, v < 0.3 ? 0.6 : 0, 0]), aside, x), x, v, halfWidth - Math.abs(x)];
  });
  body.add(
    band,
    cloth({ colour: collar, trimWidth: 0 }, 40, { paint: patch(collarLine, (_x, _v, toEdge) => toEdge < 0.42) }),
  );
}

export function addCloudCollar(body: Body, collar: NonNullable<Look['cloudCollar']>): void {
  const { width = 1, drop, trim = collar.colour, line = GOLD_THREAD } = collar;
  const [lobes, depth, cap, shoulderAt] = [8, 12, 6 * width, 0.42];
  // The edge's reach: 1 at the tip of a lobe and 0.8 in a notch. With 8 lobes the tips are 45
  // degrees apart, so angle 0 is a tip and 22.5 degrees a notch.
  const scallop = (angle: number) => 0.8 + 0.2 * Math.abs(Math.cos((angle * lobes) / 2)) ** 0.55;
  const surface = (u: number, v: number) => {
    const angle = u * TAU;
    // The scallops fade in with v, so the inner rows stay round and fit the neck.
    const out = v * lerp(1, scallop(angle), v);
    // Up to 0.42 the cloth runs straight out to the shoulder; beyond that it bends down over the
    // arm along an arc of radius `cap`. The cosine is 0 where the arc begins, so the two parts
    // join without a step.
    const overArm = lerp(Math.PI / 2, lerp(1, -0.05, drop), clamp((out - shoulderAt) / (1 - shoulderAt)));
    const toShoulder = clamp(out / shoulderAt);
    const sideReach = lerp(4.2, SHOULDER.x + 0.6, toShoulder) + Math.cos(overArm) * cap;
    const sideHeight = lerp(67.2, SHOULDER.y - 0.2 + Math.sin(overArm) * cap, toShoulder);
    const frontHeight = lerp(66.4, lerp(60, 54.5, drop), out ** 1.15);
    // Front and back follow one height profile and the shoulders another; the power of the sine
    // blends them by angle.
    const { centre } = body.skeleton.spine(lerp(frontHeight, sideHeight, Math.abs(Math.sin(angle)) ** 1.5));
    const offset: Vec = [Math.sin(angle) * sideReach, 0, Math.cos(angle) * lerp(3.9, 8.6 * width, out ** 0.8)];
    return [...add(centre, rotate(body.skeleton.chestTurn, offset)), angle, (1 - out) * depth, NO_EDGE];
  };
  const paint: Paint = (dab, angle, toHem) => {
    const out = 1 - toHem / depth;
    // Measured from the scalloped edge and not from the full radius, so the border follows the
    // lobes: in a notch it is 0 at `out` = 0.8.
    const toEdge = (scallop(angle) - out) * depth;
    // The first term is 0 on the centre line of a lobe and the second at `out` = 0.62, so their
    // sum grows outwards in diamonds: a filled one with an outline round it.
    const diamond = Math.abs(fraction((angle * lobes) / TAU + 0.5) - 0.5) * 8.6 + Math.abs(out - 0.62) * 7.4;
    if (toEdge < 1.95) dab.set(toEdge > 0.35 && toEdge < 1.5 ? trim : line);
    else if (diamond < 0.55 || (diamond > 0.95 && diamond < 1.35)) dab.set(line);
  };
  const fabric = cloth({ ...collar, trimWidth: 0, lining: trim }, depth, { paint });
  body.add(grid(80, 18, surface, { closed: true, flip: true }), fabric, undefined, 3.2);
}

export function addBelt(body: Body): void {
  const { colour, line = GOLD_THREAD, gem, halfHeight = 2.4, ends, bow } = body.look.belt;
  const { hipTurn } = body.skeleton;
  const band = (u: number, v: number) =>
    body.onTorso(u * TAU, WAIST + lerp(-halfHeight, halfHeight, v), 1.25 + 0.5 * Math.sin(v * Math.PI));
  const edged = material(colour, { twoSided: true, paint: patch(line, (_, v) => v < 0.16 || v > 0.84) });
  body.add(grid(44, 6, band, { closed: true }), edged);
  // The gold plate and the jade sit at growing lifts, 2.1 and 2.8, so that neither sinks into what
  // lies behind it.
  body.add(ellipsoid(body.onTorso(0, WAIST, 2.1), [2.6, 2.3, 0.9], hipTurn), gold());
  body.add(ellipsoid(body.onTorso(0, WAIST, 2.8), [1.4, 1.3, 0.7], hipTurn), jade(gem));
  if (!bow) addPendant(body, gem);

  const sash = (length: number) => cloth({ colour, line, trimWidth: 0.7 }, length);
  for (const side of SIDES) {
    if (ends) {
      // Using `side` as the phase keeps the two ends from swaying in step.
      const hanging = { phase: side, sway: 1.2, links: 7, drift: 7, wind: body.breeze(0.7), lies: 'free' } as const;
      const points = body.strand(body.onTorso(0.16 * side, WAIST - 1, 2.3), [side * 0.1, -1, 0.25], ends, hanging);
      body.add(
        ribbon(points, (t) => 1.3 + t * 0.8),
        sash(ends),
      );
    }
    if (bow) {
      const knot = body.onTorso(Math.PI, WAIST, 2.2);
      // Starts and ends at the knot, so the loop closes; `side` mirrors it. The tube is thinnest
      // there, 0.3, and swells to 1.5 by 2.2 halfway.
      const turns: Vec[] = [
        [0, 0, 0],
        [4, 2.6, -2],
        [7.5, 1.2, -1.8],
        [5, -1.4, -1.4],
        [0, 0, 0],
      ];
      const loop = spline(turns.map(([x, y, z]) => add(knot, rotate(hipTurn, [side * x, y, z]))));
      body.add(
        tube(loop, (t) => [0.3 + 1.2 * Math.sin(t * Math.PI), 0.3 + 1.9 * Math.sin(t * Math.PI)]),
        material(colour),
      );
      const points = body.strand(knot, [side * 0.4, -1, -0.4], bow, {
        sway: 2,
        phase: side * 1.3,
        links: 8,
        drift: -9,
      });
      body.add(
        ribbon(points, (t) => 1.3 + 1.2 * t, { side: [1, 0, 0.3] }),
        sash(bow),
      );
    }
  }
}

function addPendant(body: Body, gem: string): void {
  const hanging = { sway: 0.8, links: 5, wind: body.breeze(0.3), lies: 'free' } as const;
  const cord = body.strand(body.onTorso(0.62, WAIST - 2, 4.6), [0, -1, 0.2], 9, hanging);
  // The indices depend on the 5 links above: `cord[5]` is the end of the cord. The tassel overlaps
  // the last link and goes on along the pose's gravity, so it also hangs correctly on a lying
  // body.
  const tassel = spline([cord[4], cord[5], step(cord[5], body.pose.gravity, 3.2)]);
  body.add(tube(spline(cord), 0.35, { around: 6, along: 8 }), material('#c8323c'));
  body.add(ellipsoid(cord[3], [1.5, 1.5, 0.7]), jade(gem));
  body.add(
    tube(tassel, (t) => 0.7 + t * 0.5, { around: 8, along: 6 }),
    material('#d8444c'),
  );
}
