/** The sect's buildings on their floating rocks, its gate, its peaks and the titles of its posts. */
import {
  begonia,
  box,
  circle,
  cloud,
  downward,
  ellipse,
  faint,
  line,
  outward,
  pair,
  ring,
  SCALE,
  Sprite,
  star,
} from '#look/interface/paint/index';
import type { MaterialName } from '#look/interface/paint/materials';
import { word } from '#look/interface/parts/words';
import { maker } from '#look/make/Work';
import { sheet } from '#look/workshop/index';

const SIDE = 240;
const MID = SIDE / 2;
/** The height of the lawn. */
const GROUND = 172;
const MIST = '#fffdf4e8';

const solid = (sprite: Sprite, shape: Parameters<Sprite['solid']>[0], material: MaterialName, bevel = 3) =>
  sprite.solid(shape, { material, bevel, shadow: [2, 1.5] });

function island(): Sprite {
  const sprite = new Sprite(SIDE, SIDE, 8);
  const rock = 'M14 174L34 200L58 204L76 226L100 220L122 240L146 218L166 224L186 202L208 198L226 174Z';
  sprite.fill(rock, downward(174, 240, ['#8d9a92', '#43595e'])).stroke(rock, 1.6, '#24383c');
  sprite.stroke('M58 184V204M100 190V220M146 190V218M186 184V202', 1.4, '#24383c70');
  const lawn = ellipse(MID, GROUND, 108, 22);
  return sprite.fill(lawn, downward(150, 194, ['#b4dc8c', '#4f9c62'])).stroke(lawn, 1.6, '#24503c');
}

const misted = (sprite: Sprite) => sprite.fill(cloud(42, 200, 26, 1), MIST).fill(cloud(200, 208, 22, -1), MIST);

function roof(sprite: Sprite, x: number, y: number, half: number, tiles: MaterialName): void {
  const [ridge, rise] = [half * 0.5, 12 + half * 0.18];
  const side = `M${x + 1} ${y - rise}H${x - ridge}Q${x - half * 0.7} ${y - 6} ${x - half - 6} ${y - 10}Q${x - half + 2} ${y + 3} ${x - half + 14} ${y + 2}H${x + 1}Z`;
  solid(sprite, pair(side, x), tiles, 5);
  for (let at = -4; at <= 4; at++)
    sprite.stroke(`M${x + (at * ridge) / 4.6} ${y - rise + 3}L${x + (at * half) / 5.2} ${y}`, 1, '#10282c50');
  solid(
    sprite,
    line(
      `M${x - ridge - 3} ${y - rise - 5}L${x - ridge + 2} ${y - rise}H${x + ridge - 2}L${x + ridge + 3} ${y - rise - 5}`,
      4,
    ),
    'gold',
    2,
  );
}

function storey(sprite: Sprite, x: number, foot: number, half: number, height: number, tiles: MaterialName): void {
  solid(sprite, box(x - half, foot - height, 2 * half, height, 1), 'paper');
  const bays = half > 40 ? 5 : 3;
  const bay = (2 * half) / bays;
  for (let at = 0; at < bays; at++) {
    const isDoor = at === (bays - 1) / 2;
    const pane = box(x - half + at * bay + 4, foot - height + 9, bay - 8, height - (isDoor ? 9 : 17), 1);
    sprite.fill(pane, isDoor ? '#6c1810' : '#ffd06a').stroke(pane, 1, '#7a3a14');
  }
  for (let at = 0; at <= bays; at++)
    solid(sprite, box(x - half + at * bay - 2.5, foot - height, 5, height, 1), 'red', 2);
  roof(sprite, x, foot - height + 3, half + 16, tiles);
}

function tree(sprite: Sprite, x: number, y: number, leaves: MaterialName): void {
  solid(sprite, line(`M${x} ${y}q3 -12 -1 -24`, 5), 'wood', 2);
  solid(
    sprite,
    [ellipse(x, y - 34, 16, 11), ellipse(x - 11, y - 25, 12, 8), ellipse(x + 11, y - 25, 12, 8)],
    leaves,
    6,
  );
}

function terrace(sprite: Sprite, half: number): void {
  solid(sprite, box(MID - half, GROUND - 8, 2 * half, 13, 2), 'white');
  for (let step = 0; step < 3; step++)
    solid(sprite, box(MID - 14 - 3 * step, GROUND - 4 + 5 * step, 28 + 6 * step, 5, 1), 'white', 1.5);
}

function peak(sprite: Sprite, x: number, foot: number, half: number, height: number, tint: string): void {
  const top = foot - height;
  const shape = `M${x - half} ${foot}Q${x - half * 0.6} ${top + height * 0.6} ${x - half * 0.42} ${top + height * 0.2}Q${x} ${top - height * 0.2} ${x + half * 0.4} ${top + height * 0.24}Q${x + half * 0.6} ${top + height * 0.7} ${x + half} ${foot}Q${x} ${foot + 10} ${x - half} ${foot}Z`;
  sprite.fill(shape, downward(top, foot, [tint, '#7fb98f', '#d8dca8'])).stroke(shape, 1.6, '#24484c');
  sprite.stroke(
    `M${x - 3} ${top + 12}q-8 ${height * 0.3} 2 ${height * 0.55}M${x + half * 0.25} ${top + height * 0.35}q0 ${height * 0.2} 8 ${height * 0.4}`,
    1.3,
    '#24484c70',
  );
}

/** Each storey by half its width, from the ground up. */
export function building(halves: number[], tiles: MaterialName, leaves: MaterialName): Sprite {
  const sprite = island();
  tree(sprite, 34, GROUND, leaves);
  tree(sprite, 206, GROUND + 2, leaves);
  terrace(sprite, halves[0] + 12);
  const height = halves.length > 2 ? 30 : 38;
  for (const [at, half] of halves.entries()) storey(sprite, MID, GROUND - 8 - at * (height + 13), half, height, tiles);
  return misted(sprite);
}

export function altar(): Sprite {
  const sprite = island();
  solid(sprite, ellipse(MID, GROUND - 2, 74, 17), 'white', 4);
  solid(sprite, ellipse(MID, GROUND - 9, 52, 12), 'gold', 4);
  for (const x of [38, 202]) {
    solid(sprite, box(x - 5, GROUND - 62, 10, 62, 3), 'white');
    solid(sprite, [box(x - 13, GROUND - 56, 26, 6, 3), circle(x, GROUND - 67, 7)], 'gold');
  }
  return misted(sprite);
}

export function garden(): Sprite {
  const sprite = island();
  for (const [x, y] of [
    [70, 160],
    [120, 150],
    [172, 160],
  ])
    tree(sprite, x, y, x === 120 ? 'pink' : 'green');
  solid(
    sprite,
    [
      line('M26 166H214', 3),
      line('M26 174H214', 3),
      ...[30, 50, 70, 170, 190, 210].map((x) => box(x - 2, 158, 4, 24, 2)),
    ],
    'wood',
    1.5,
  );
  solid(sprite, [box(88, 112, 8, 72, 2), box(144, 112, 8, 72, 2), box(84, 120, 72, 7, 1)], 'red');
  roof(sprite, MID, 116, 50, 'green');
  return misted(sprite);
}

export function peaks(tint: string, tiles: MaterialName): Sprite {
  const sprite = island();
  peak(sprite, 62, GROUND, 42, 92, tint);
  peak(sprite, 182, GROUND, 40, 108, tint);
  peak(sprite, MID, GROUND + 6, 58, 152, tint);
  sprite.fill(cloud(160, 112, 22, 1), MIST);
  storey(sprite, MID, GROUND + 8, 22, 26, tiles);
  return misted(sprite);
}

export const cloudBank = () =>
  new Sprite(420, 120).fill(
    [cloud(110, 70, 70, 1), cloud(300, 76, 56, -1)],
    downward(20, 110, ['#ffffffd8', '#ffffff30']),
  );

/** The left leaf: its right edge is the middle of the gate. */
export function doorLeaf(): Sprite {
  const [width, height] = [480, 1600];
  const leaf = new Sprite(width, height);
  leaf.fill(box(0, 0, width, height), outward(width, height / 2, 60, 900, ['#b8281e', '#5a0c0c']));
  for (let x = 60; x < width; x += 84) leaf.stroke(`M${x} 0V${height}`, 2, '#3c060650');
  const stud = solid(new Sprite(34, 34, 6), circle(17, 17, 17), 'gold', 12);
  for (const y of [250, 340, 430, 520, 1080, 1170, 1260, 1350]) {
    for (let x = 88; x < width - 44; x += 84) leaf.centre(stud, x, y);
  }
  solid(
    leaf,
    [box(-9, 590, width + 9, 14), box(-9, 996, width + 9, 14), box(width - 12, -9, 12, height + 18)],
    'darkgold',
  );
  const knocker = solid(new Sprite(140, 200, 6), star(70, 70, 66, 52, 12), 'gold', 8);
  solid(knocker, circle(70, 70, 30), 'jade', 16);
  return leaf.centre(solid(knocker, ring(70, 140, 56, 43), 'gold', 6), width - 96, 800);
}

const FRAMES = 6;

/** A sheet: the title on its plate, in a light that breathes. */
export const postTitle = maker((path, text: string, material: MaterialName) => {
  const frames = Array.from({ length: FRAMES }, (_, index) => {
    const sprite = new Sprite(160, 56);
    const light = faint('#ffe08a', 0.55 + 0.3 * Math.sin((index / FRAMES) * 2 * Math.PI));
    sprite.fill(ellipse(80, 28, 80, 27), outward(80, 28, 40, 82, [light, faint('#ffe08a', 0)]));
    sprite.moved({ x: 18, y: 10 }, () =>
      solid(sprite, begonia(124, 36, 8), material).stroke(begonia(124, 36, 7, 2), 1.5, '#ffe08a'),
    );
    return { name: String(index), image: sprite.centre(word(text, 'gold', 27)).canvas };
  });
  return sheet(path, frames, { scale: SCALE, dither: 0.3, quality: 50 });
});
