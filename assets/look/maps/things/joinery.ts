/*
 * Parts of buildings, added to a mesh that the caller owns. Nothing is returned, so a building is
 * put together by passing one mesh from call to call with the right heights. room and colonnade
 * read the same Storey: one fills it with walls, the other sets posts and beams along its edges.
 * Boxes are placed by the middle of their underside, and +z is the front.
 */
import { blend } from '../geometry/colour';
import type { Mesh } from '../geometry/Mesh';
import { BOTH_SIDES, mix, TAU, type Vec2, type Vec3 } from '../geometry/math';
import { BEAM, GOLD, LACQUER, PLASTER, STONE, STONE_TOP, WINDOW } from './palette';

/** A stone base with a flight of steps before it. */
export function podium(mesh: Mesh, [width, height, depth]: Vec3, stairWidth: number, stepCount: number): void {
  const tread = 9;
  const treadColour = '#efe8d4';
  const front = depth / 2;
  mesh.box([0, 0, 0], [width, height, depth], STONE, 'masonry', STONE_TOP);
  for (let i = 0; i < stepCount; i++) {
    // The first step is the lowest and farthest out. With depth 100 and 4 steps, i = 0 stands at z
    // 81.5 with a quarter of the height, and i = 3 at z 54.5 with the full height, touching the
    // podium.
    const z = front + tread * (stepCount - i - 0.5);
    mesh.box([0, 0, z], [stairWidth, (height * (i + 1)) / stepCount, tread], STONE, 'plain', treadColour);
  }
  for (const side of BOTH_SIDES) {
    const x = side * (stairWidth / 2 + 3);
    mesh.tube(
      [
        [x, height + 5, front],
        [x, 5, front + tread * stepCount],
      ],
      [4, 4],
      4,
      treadColour,
    );
  }
}

/**
 * y is the middle of the glowing ball. At size 1 the lantern reaches from y - 16 at the tassel to
 * y + 8.9 at the upper cap.
 */
export function lantern(mesh: Mesh, [x, y, z]: Vec3, size = 1): void {
  const cap: Vec3 = [6 * size, 2.4 * size, 6 * size];
  mesh.ball([x, y, z], [6.5 * size, 7.5 * size, 6.5 * size], 9, '#ff5a3a', 'glow');
  mesh.box([x, y + 6.5 * size, z], cap, GOLD, 'gold');
  mesh.box([x, y - 9 * size, z], cap, GOLD, 'gold');
  mesh.box([x, y - 16 * size, z], [1.8 * size, 7 * size, 1.8 * size], '#e8a030');
}

/** A balustrade from one (x, z) to another. */
export function railing(mesh: Mesh, from: Vec2, to: Vec2, height = 15, colour = '#f2ecdc'): void {
  const [dx, dz] = [to[0] - from[0], to[1] - from[1]];
  const length = Math.hypot(dx, dz);
  // Spans come out near 30 long: a run of 100 gets 3 spans and 4 posts. The minimum of 1 keeps i /
  // spans from dividing by zero on a short run.
  const spans = Math.max(1, Math.round(length / 30));
  const along = (t: number, y: number): Vec3 => [mix(from[0], to[0], t), y, mix(from[1], to[1], t)];
  for (let i = 0; i <= spans; i++) {
    mesh.box(along(i / spans, 0), [6, height + 5, 6], colour);
    mesh.ball(along(i / spans, height + 7), 3.4, 6, colour);
  }
  // The rails are built along x about the midpoint and then turned onto the line between the two
  // ends.
  mesh.within(along(0.5, 0), -Math.atan2(dz, dx), () => {
    mesh.box([0, height - 3, 0], [length, 4, 4], colour);
    mesh.box([0, 2, 0], [length, 8, 2.6], blend(colour, '#a8bcb8', 0.35));
  });
}

export interface Storey {
  y: number;
  halfWidth: number;
  halfDepth: number;
  height: number;
  /** Spaces between the posts of the front. */
  bays: number;
  posts?: string;
}

/** Plastered walls with lattice windows and a door in the middle of the front. */
export function room(mesh: Mesh, { y, halfWidth, halfDepth, height, bays, posts = LACQUER }: Storey): void {
  const bay = (halfWidth * 2) / bays;
  // Side bays are fitted in whole numbers near the front's bay width: halfWidth 60 with 5 bays
  // gives 24, so halfDepth 40 gets 3 side bays of about 26.7.
  const sideBays = Math.max(1, Math.round((halfDepth * 2) / bay));
  const sideBay = (halfDepth * 2) / sideBays;
  const sill = y + height * 0.3;
  mesh.box([0, y, 0], [halfWidth * 2, height, halfDepth * 2], PLASTER, 'plaster');
  for (const side of BOTH_SIDES) {
    for (let i = 0; i < bays; i++) {
      const [x, z] = [bay * (i + 0.5) - halfWidth, side * (halfDepth + 0.6)];
      // With an even number of bays there is no middle one, and the door lands on the +x side of
      // the centre: index 2 of 4.
      if (side > 0 && i === Math.floor(bays / 2)) {
        mesh.box([x, y, z], [bay * 0.78, height * 0.86, 2], '#c2622f', 'lattice');
      } else {
        mesh.box([x, sill, z], [bay * 0.78, height / 2, 2], WINDOW, 'lattice');
        // This panel ends at 0.28 of the height, just under the sill at 0.3, and sits 0.2 nearer
        // the wall than the window.
        mesh.box([x, y, z - side * 0.2], [bay * 0.8, height * 0.28, 2], posts, 'wood');
      }
    }
    for (let i = 0; i < sideBays; i++) {
      sideWindow(
        mesh,
        [side * (halfWidth + 0.6), sill, sideBay * (i + 0.5) - halfDepth],
        [sideBay * 0.72, height / 2, 2],
      );
    }
    for (const z of [-halfDepth, halfDepth]) {
      mesh.lathe(
        [side * halfWidth, z],
        [
          [4.5, y],
          [4.5, y + height],
        ],
        8,
        posts,
        'wood',
      );
    }
  }
}

export function sideWindow(mesh: Mesh, at: Vec3, size: Vec3): void {
  // The quarter turn makes size[0] run along z, the length of the side wall.
  mesh.within(at, TAU / 4, () => mesh.box([0, 0, 0], size, WINDOW, 'lattice'));
}

/** Rows of posts before and behind, under painted beams. */
export function colonnade(mesh: Mesh, { y, halfWidth, halfDepth, height, bays, posts = LACQUER }: Storey): void {
  const post: Vec2[] = [
    [6.4, y],
    [6.4, y + 4],
    [4.6, y + 5],
    [4.4, y + height],
  ];
  // The beams are 9 high, so their tops end level with the posts.
  const beamY = y + height - 9;
  for (const side of BOTH_SIDES) {
    // Both ends get a post, hence bays + 1 of them; bays must be at least 1 for i / bays to be a
    // share.
    for (let i = 0; i <= bays; i++)
      mesh.lathe([mix(-halfWidth, halfWidth, i / bays), side * halfDepth], post, 9, posts, 'wood');
    mesh.box([0, beamY, side * halfDepth], [halfWidth * 2 + 8, 9, 5], BEAM, 'bracket');
  }
  for (const x of [-halfWidth, halfWidth]) mesh.box([x, beamY, 0], [5, 9, halfDepth * 2], BEAM, 'bracket');
}
