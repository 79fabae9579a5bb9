/** Rings, houses, silhouettes and the red bag of a wedding. */
import { framesOf, looping } from '#look/effects/Effect';
import { glow } from '#look/effects/light';
import { SHARPNESS } from '#look/figures/sheets';
import {
  box,
  circle,
  ellipse,
  type MaterialName,
  pair,
  ring,
  Sprite,
  spriteFiles,
  star,
} from '#look/interface/paint/index';
import { FACETED, inlay, thing } from '#look/make/index';
import { drawSubject, type Subject } from '#look/make/subject';
import { maker } from '#look/make/Work';
import { sheet } from '#look/workshop/index';

type Piece = Parameters<typeof thing>[number];

const ZOOM = 0.75;
const HEART = 'M50 92C14 64 2 46 2 30C2 6 38 0 50 26C62 0 98 6 98 30C98 46 86 64 50 92Z';
const from = (rank: number, least: number, ...pieces: Piece[]) => (rank >= least ? pieces : []);

export const heart = thing(
  [HEART, 'gold', 5],
  ['M50 82C20 59 10 44 10 31C10 13 38 9 50 38C62 9 90 13 90 31C90 44 80 59 50 82Z', 'red', 16],
);

/** Richer from rank 1 to 5. */
export const weddingRing = (rank: number, metal: MaterialName, jewel: MaterialName) =>
  thing(
    ...from(rank, 4, [
      pair('M40 40C24 44 6 34 0 10C10 18 16 16 20 10C24 20 32 22 40 24Z', 50),
      rank > 4 ? 'white' : metal,
      4,
    ]),
    [ring(50, 67, 31, 22), metal, 6],
    [pair('M50 48C38 52 24 48 20 36C30 40 40 36 50 32Z', 50), metal, 5],
    ...from(rank, 2, [pair(circle(26, 46, 6), 50), jewel, 5]),
    ...from(rank, 3, [star(50, 25, 25, 18, 8), metal, 3]),
    [
      rank > 4
        ? 'M50 44C34 32 30 25 30 19C30 8 45 6 50 17C55 6 70 8 70 19C70 25 66 32 50 44Z'
        : 'M41 10H59L67 23L50 43L33 23Z',
      jewel,
      12,
      FACETED,
    ],
  );

const roof = (y: number, half: number, rise: number) => {
  const [left, right] = [50 - half, 50 + half];
  const ridge = half * 0.5;
  return `M${left} ${y - 6}Q${left + half * 0.4} ${y - 2} ${50 - ridge} ${y - rise}H${50 + ridge}Q${right - half * 0.4} ${y - 2} ${right} ${y - 6}Q${right - 3} ${y + 2} ${right - 10} ${y + 2}H${left + 10}Q${left + 3} ${y + 2} ${left} ${y - 6}Z`;
};

const blossoms = (y: number, leaves: MaterialName): Piece[] => [
  [pair(box(12, y, 3, 82 - y), 50), 'wood', 1],
  ...[
    [13, -6],
    [6, 0],
    [20, -1],
    [10, 6],
    [18, 6],
  ].map(([x, dy]): Piece => [pair(circle(x, y + dy, 5.5), 50), leaves, 2.5]),
];

/** A house on a cloud, with more wings and storeys from rank 1 to 4. */
export const house = (rank: number, wall: MaterialName, tiles: MaterialName) =>
  thing(
    ...from(rank, 1, ...blossoms(rank > 1 ? 46 : 58, rank > 1 ? 'pink' : 'green')),
    ...from(rank, 4, [box(42, 14, 16, 14), wall, 2], [roof(16, 18, 10), tiles, 3], [circle(50, 4, 3), 'gold', 2]),
    ...from(
      rank,
      3,
      [box(35, 33, 30, 16), wall, 2],
      [[box(40, 37, 6, 7, 1), box(54, 37, 6, 7, 1)], 'amber', 1],
      [roof(33, 28, 10), tiles, 3],
    ),
    ...from(
      rank,
      2,
      [box(9, 67, 82, 16), wall, 2],
      [pair(box(14, 72, 8, 7, 1), 50), 'amber', 1],
      [roof(68, 49, 9), tiles, 3],
    ),
    [box(27, 56, 46, 27), wall, 2],
    [pair(box(27, 56, 3, 27), 50), 'wood', 1],
    [box(43, 65, 14, 18, 2), rank > 2 ? 'gold' : 'red', 2],
    inlay('M50 66V82', 0.8, 'wood'),
    [roof(57, 36, rank > 2 ? 12 : 20), tiles, 4],
    [pair(ellipse(36, 66, 3.2, 4), 50), rank > 2 ? 'amber' : 'red', 3],
    [box(8, 82, 84, 5, 2), 'silver', 2],
    [[ellipse(50, 93, 24, 6), pair(ellipse(22, 91, 18, 5), 50)], 'white', 5],
  );

/** One frame of a thing in its own light: the page moves it. */
export const still = maker(async (path, subject: Subject, colour: string) => {
  const { canvas } = await drawSubject(subject, 250);
  const effect = looping((pen) => {
    glow(pen, [0, 0], 130, colour, 0.7);
    pen.globalCompositeOperation = 'source-over';
    pen.drawImage(canvas, -130, -130, 260, 260);
  });
  const [image] = framesOf({ ...effect, frames: 1 }, ZOOM);
  return sheet(path, [{ name: '0', image }], { scale: SHARPNESS * ZOOM, dither: 0, quality: 70 });
});

export const silhouette = maker(async (path, figure: number) => {
  const sprite = await drawSubject(figure, 240, 270);
  const pen = sprite.canvas.getContext('2d');
  pen.resetTransform();
  pen.globalCompositeOperation = 'source-in';
  pen.fillStyle = '#4a1d3acc';
  pen.fillRect(0, 0, sprite.canvas.width, sprite.canvas.height);
  return spriteFiles(path, sprite);
});

export function redBag(): Sprite {
  return new Sprite(270, 360, 4)
    .solid(box(0, 0, 270, 360, 18), { material: 'gold', bevel: 3 })
    .fill(box(4, 4, 262, 352, 15), '#9c1a22')
    .solid('M4 20Q4 4 20 4H250Q266 4 266 20V78Q135 140 4 78Z', { material: 'red', bevel: 4, shadow: [3, 2] })
    .solid(circle(135, 106, 28), { material: 'gold', bevel: 5 })
    .solid('M135 124C120 113 116 106 116 100C116 89 131 87 135 98C139 87 154 89 154 100C154 106 150 113 135 124Z', {
      material: 'red',
      bevel: 5,
    });
}
