/** What is worn or carried on top of the robe. */
import { blend, shadeOf } from '../solid/colour';
import { GILT, gold, jade, layered, material, patch, steel } from '../solid/material';
import { ellipsoid, grid } from '../solid/mesh';
import { curve, lerp, TAU } from '../solid/scalar';
import { brushTail, tippedFur, turned } from '../solid/shapes';
import { add, chain, mix, rotate, SIDES, step, sub, unit, type Vec } from '../solid/vector';
import type { Body } from './Body';
import { cloth, embroidered, type Fabric, ribbon } from './cloth';
import type { Arm } from './rig';
import { addSkirt } from './skirt';
import type { Outfit } from './wardrobe';

/**
 * Derived from the ACCESSORIES table at the end, so a function added there, or a change to the
 * options one takes, changes this type as well.
 */
export type Accessories = Outfit<typeof ACCESSORIES>;

/** Two ribbons that trail from the back of the belt. */
function streamers(body: Body, fabric: Fabric): void {
  // Serves both as the length of the strand and as the total that cloth divides by, so the fade
  // towards the hem runs over the whole ribbon.
  const length = 35;
  for (const side of SIDES) {
    // The phase has opposite signs on the two sides, which keeps the ribbons from swaying in step.
    const trailing = { sway: 3.4, phase: side * 1.1, links: 10, limpness: 0.2, lies: 'free' } as const;
    const points = body.strand(body.onTorso(Math.PI + side * 0.5, 46, 1.6), [side * 0.5, -0.5, -0.8], length, trailing);
    // The half width grows from 1.33 at the belt to 2.28 at the free end.
    const mesh = ribbon(points, (t) => 1.33 + 0.95 * t, {
      side: [0.7, 0, 0.7],
      // In radians, so the ribbon turns by up to 0.7 either way, and `side` shifts the wave so
      // that the two differ.
      twist: (t) => Math.sin(t * 4 + side) * 0.7,
      along: 34,
    });
    // `trimWidth` comes after the spread and so wins over the fabric's own. The usual 2.4 is more
    // than the widest half width, 2.28, and would leave nothing but border.
    body.add(mesh, cloth({ ...fabric, trimWidth: 0.8 }, length));
  }
}

/** A long band that floats behind the neck and off both elbows. */
function shawl(body: Body, { colour, lining }: { colour: string; lining: string }): void {
  const { arms, neck, chestTurn } = body.skeleton;
  const { wind } = body.pose;
  const links = 16;
  // Offsets are given in the chest's frame and turned with it, so the shawl stays behind the
  // figure when the chest twists.
  const beside = (joint: Vec, offset: Vec) => add(joint, rotate(chestTurn, offset));
  // Builds one half from the neck outwards: three points fixed to the body, then a free end grown
  // link by link. Both halves start at the neck, which is why one is reversed when they are
  // joined.
  const half = ({ side, elbow }: Arm) => {
    const points = [
      beside(neck, [side * 9.5, 5.5, -9.5]),
      beside(elbow, [side * 4, 3, -5]),
      beside(elbow, [side * 1.8, -0.6, -1.5]),
    ];
    let heading = unit([side * 0.9, 0.15, -0.5]);
    for (let link = 1; link <= links; link++) {
      // Each link lags 0.62 radians behind the one before, so the wave travels from the elbow to
      // the tip. `side` sets the two ends apart.
      const wave = body.flutter - link * 0.62 + side * 0.9;
      // The sideways part shrinks from about 0.53 at the first link to 0.3 at the last, so the end
      // gradually stops spreading and trails.
      const floating: Vec = [
        side * (0.55 - (0.25 * link) / links),
        Math.sin(wave) * 0.95 - 0.5,
        Math.cos(wave) * 0.35 - 0.25,
      ];
      // The heading moves only about a third of the way to its target, so the band bends smoothly
      // instead of kinking at each link.
      heading = unit(mix(heading, unit(step(floating, wind, 0.08)), 0.34));
      // Sixteen links of 3.75 make a free end of 60. Changing `links` alters the smoothness but
      // not this length.
      points.push(step(points[points.length - 1], heading, 60 / links));
    }
    return points;
  };
  // The order has to run from one tip, past the neck, to the other tip, because ribbon lays a
  // single spline through the points. The middle point lies behind the neck and bobs with the
  // flutter.
  const points = [...half(arms[1]).reverse(), beside(neck, [0, 10 + Math.sin(body.flutter), -12.5]), ...half(arms[0])];
  // Both tips start at half the width and reach the full one after about 7% of the length, where
  // 0.5 + 7 * 0.07 comes to 1. The sine makes the width vary by a fifth in between.
  const halfWidth = (t: number) => 2.9 * (0.9 + 0.2 * Math.sin(t * 11)) * Math.min(1, 0.5 + 7 * Math.min(t, 1 - t));
  const mesh = ribbon(points, halfWidth, {
    along: 150,
    // The sign flips at the middle of the band, so the sideways lean is mirrored between the two
    // halves.
    side: (t) => [0.25 * Math.sign(t - 0.5), 0.95, 0.3],
    twist: (t) => Math.sin(t * 26) * 0.35,
  });
  // The outline is a halfway mix of the lining's shade and a dull red brown, which ties its colour
  // to the lining and not to the outer side.
  const ink = blend(shadeOf(lining), [0.42, 0.22, 0.26], 0.5);
  body.add(
    mesh,
    cloth({ colour, lining, trimWidth: 0 }, 150, {
      jump: 3,
      shadowed: 0.35,
      occluded: 0.3,
      line: 0.62,
      softness: 0.12,
      ink,
    }),
  );
}

/**
 * Reuses the skirt builder. The values after the spread win over the fabric's, and the span of 100
 * to 260 degrees is centred on 180, the back, so the front stays open.
 */
function cape(body: Body, fabric: Fabric): void {
  addSkirt(
    body,
    { ...fabric, trimWidth: 2, length: 54, flare: 11, span: [100, 260], lift: 3.2, foldDepth: 2, lightness: 1.1 },
    62.5,
  );
}

function pauldrons(body: Body, { colour }: { colour: string }): void {
  const { arms, chestTurn } = body.skeleton;
  // `v` runs downwards over a plate, so the gilt above 0.85 is a band along its lower rim.
  const edged = material(colour, { twoSided: true, gloss: 0.25, rim: 0.7, paint: patch(GILT, (_, v) => v > 0.85) });
  for (const { side, shoulder, elbow } of arms) {
    for (let plate = 0; plate < 3; plate++) {
      // The radii are 7.8, 7.25 and 6.7, so each plate is smaller than the one above it.
      const radius = 7.8 - plate * 0.55;
      // The centres move 2.5 per plate along the line from shoulder to elbow. The row therefore
      // follows a raised arm, while the plates themselves turn with the chest.
      const centre = step(
        add(shoulder, rotate(chestTurn, [side * (0.3 + plate * 0.5), 0.2, 0])),
        unit(sub(elbow, shoulder)),
        plate * 2.5,
      );
      const shell = (u: number, v: number) => {
        // `round` sweeps about 103 degrees to either side of straight outwards, and `down` goes
        // from near the top to about 72 degrees below it. The shell stays open towards the neck
        // and underneath.
        const [round, down] = [(u - 0.5) * Math.PI * 1.15, lerp(0.1, 1.25, v)];
        const direction: Vec = [
          side * Math.cos(round) * Math.sin(down),
          Math.cos(down) * 0.8,
          Math.sin(round) * Math.sin(down) * 0.95,
        ];
        return step(centre, rotate(chestTurn, direction), radius);
      };
      body.add(grid(22, 8, shell), edged);
    }
  }
}

function furCollar(body: Body, { colour }: { colour: string }): void {
  const tufts = 16;
  for (let i = 0; i < tufts; i++) {
    // The half step puts two tufts beside the middle of the front instead of one on it.
    const angle = ((i + 0.5) / tufts) * TAU;
    // Tufts grow from 3 at the front and back to 4.2 at the sides. The sine of `i * 2` shifts
    // their heights unevenly by up to 0.6, or the collar would look like a string of balls.
    const tuft = ellipsoid(body.onTorso(angle, 61.5 + Math.sin(i * 2) * 0.6, 1.6), 3 + Math.abs(Math.sin(angle)) * 1.2);
    body.add(tuft, material(colour, { jump: 1.4 }), 'fur', 1.5);
  }
}

/** Scale armour with two mirror plates. */
function breastplate(body: Body, { colour, gem }: { colour: string; gem: string }): void {
  // Three numbers of position are followed by three marks, which the paint below reads: about 50.3
  // units round the body and 16 up it. The lift bulges from 1.5 at the edges to 2.2 halfway up.
  const shell = (u: number, v: number) => [
    ...body.onTorso(u * TAU, lerp(46, 62.2, v), 1.5 + 0.7 * Math.sin(v * Math.PI)),
    u * TAU * 8,
    v * 16,
    0,
  ];
  // Infinite rows let the scales fill the whole height. At a size of 3.6, the 50.3 units round the
  // body hold almost exactly 14 tiles, so the pattern nearly meets itself where the shell closes.
  const scales = embroidered({ motif: 'scale', colour: GILT, size: 3.6, rows: Infinity });
  // The gilt bands come second so that they cover the scales along the lower and upper edges.
  const paint = layered(
    scales,
    patch(GILT, (_, y) => y < 1.2 || y > 14.6),
  );
  body.add(
    grid(44, 16, shell, { closed: true }),
    material(colour, { twoSided: true, gloss: 0.3, rim: 0.7, paint }),
    undefined,
    0.8,
  );
  // The third radius is the thin one. Turning by `chestTurn` keeps the disc facing the way the
  // chest faces.
  const boss = (angle: number, height: number, lift: number, radii: Vec, metal = gold()) =>
    body.add(ellipsoid(body.onTorso(angle, height, lift), radii, body.skeleton.chestTurn), metal, undefined, 1);
  for (const side of SIDES) {
    boss(side * 0.52, 56.5, 2.6, [3.9, 3.9, 1.3]);
    // The steel disc is smaller but set further out: its front stands at 3.6 + 1 = 4.6 against 3.9
    // for the gold, which leaves a gold ring showing.
    boss(side * 0.52, 56.5, 3.6, [2.5, 2.5, 1], steel('#dfe9fa'));
  }
  boss(0, 50, 2.6, [3.2, 2.8, 1.4]);
  boss(0, 50, 3.8, [1.5, 1.5, 0.9], jade(gem));
  boss(Math.PI, 55, 2.2, [4.6, 5.2, 1.2]);
}

function beads(body: Body, { colour }: { colour: string }): void {
  for (let i = 0; i < 22; i++) {
    const angle = (i / 22) * TAU;
    // The cosine tilts the ring: beads hang at 52.5 in front and rise to 66 at the back of the
    // neck.
    body.add(ellipsoid(body.onTorso(angle, 59.25 - 6.75 * Math.cos(angle), 2.2), 1.35), jade(colour), 'beads', 1.5);
  }
}

/**
 * Radius by share of the height: a belly of 5.4 at 0.3, a waist of 2.4 at 0.58 and a smaller bulge
 * of 3.7 at 0.74. The zero at the start closes the bottom.
 */
const gourdProfile = curve([0, 0.12, 0.3, 0.5, 0.58, 0.74, 0.9, 1], [0, 4.2, 5.4, 3.2, 2.4, 3.7, 2, 0.9]);

function gourd(body: Body, { colour, size }: { colour: string; size: number }): void {
  const foot = add(body.onTorso(Math.PI + 0.7, 46, 5), [0, -6, 0]);
  // The cord covers `v` from 0.525 to 0.595, which includes the waist of the profile at 0.58.
  const cord = patch('#d12933', (_, v) => Math.abs(v - 0.56) < 0.035);
  body.add(
    turned(foot, 16 * size, (v) => gourdProfile(v) * size),
    material(colour, { gloss: 0.5, glossPower: 14, rim: 0.7, paint: cord }),
  );
}

function foxTails(body: Body, { colour, tip, count }: { colour: string; tip: string; count: number }): void {
  for (let i = 0; i < count; i++) {
    // Places are counted from the middle: four tails give -1.5, -0.5, 0.5 and 1.5, and a single
    // tail gives 0.
    const aside = i - (count - 1) / 2;
    // The outer tails get less upward bend than the middle ones, which opens the fan. The sine
    // lags by 0.6 per link and is shifted per tail, so a wave runs down each at its own time.
    const bend = (link: number): Vec => [
      aside * 0.05 + Math.sin(body.flutter + i - link * 0.6) * 0.06,
      0.19 - Math.abs(aside) * 0.03,
      0.02 + link * 0.012,
    ];
    body.add(
      brushTail(chain(body.onTorso(Math.PI, 41, 0.5), [aside * 0.62, 0.15, -1], 44, 9, bend), 6.4),
      tippedFur(colour, tip),
    );
  }
}

export const ACCESSORIES = { streamers, shawl, cape, pauldrons, furCollar, breastplate, beads, gourd, foxTails };
