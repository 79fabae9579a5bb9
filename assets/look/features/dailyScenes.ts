/** The drawings of the daily window that no list of icons has: the heavenly books, the trade map and the caravan. */

import {
  box,
  circle,
  cloud,
  downward,
  ellipse,
  faint,
  line,
  outward,
  pair,
  rays,
  SCALE,
  Sprite,
  spriteFiles,
  star,
} from '#look/interface/paint/index';
import type { MaterialName } from '#look/interface/paint/materials';
import { goods, inlay, thing } from '#look/make/index';
import { drawSubject, type Subject } from '#look/make/subject';
import { maker } from '#look/make/Work';
import { sheet } from '#look/workshop/index';

/**
 * Each half is mirrored about x 50. The four columns of writing sink by 2 towards the spine,
 * following the slant of the page: the first runs from y 29 to 61 at x 18 and 82, the fourth from
 * 35 to 67 at x 42 and 58.
 */
export const openBook = (cover: MaterialName) =>
  thing(
    [pair('M50 34Q28 22 3 30L5 80Q30 74 50 86Z', 50), cover, 4],
    [pair('M50 30Q30 14 9 22L10 72Q32 66 50 80Z', 50), 'paper', 6],
    ...[18, 26, 34, 42].flatMap((x, at) =>
      [x, 100 - x].map((side) => inlay(`M${side} ${29 + at * 2}V${61 + at * 2}`, 2.2, 'darkgold')),
    ),
    [line('M50 30V92', 4), 'red', 2],
    [star(50, 14, 11, 4, 4), 'gold', 3],
  );

/**
 * The daily window picks these by number, so their order decides which book gets which light.
 */
export const BOOKS = [goods.slips('jade'), goods.scroll('purple'), openBook('red')];

/**
 * Drawn from back to front: the shaft goes under the hood, and the wheels come last, each rim
 * before its smaller hub. The inner const keeps each wheel part a tuple instead of a loose array.
 */
export const cart = thing(
  [line('M70 66L97 58', 5), 'wood', 2],
  ['M12 60V36Q12 14 42 14Q72 14 72 36V60Z', 'red', 10],
  inlay('M28 17V58M56 17V58', 3, 'gold'),
  [box(6, 56, 72, 12, 3), 'wood', 4],
  ...[24, 60].flatMap((x) => [[circle(x, 76, 15), 'darkgold', 4] as const, [circle(x, 76, 6), 'gold', 4] as const]),
);

const FRAMES = 8;

/** A sheet: the subject hovers in turning light. */
export const hovering = maker(async (path, subject: Subject, colour: string) => {
  // Drawn once and reused, since only its height changes from frame to frame.
  const figure = await drawSubject(subject, 170);
  const frames = Array.from({ length: FRAMES }, (_, index) => {
    const [turn, sprite] = [index / FRAMES, new Sprite(240, 240)];
    const light = outward(120, 120, 30, 118, [faint(colour, 0.85), faint(colour, 0)]);
    sprite.fill(circle(120, 120, 118), light);
    // The origin moves to the middle, so the rays are drawn about 0, 0. They advance 3.75 degrees
    // a frame.
    sprite.moved({ x: 120, y: 120, turn: (turn * Math.PI) / 6 }, () =>
      sprite.fill(rays(0, 0, 12, 118, 9), outward(0, 0, 40, 118, ['#fffbe0c0', '#fffbe000'])),
    );
    // One full sine wave over the run: 5 lower at frame 2, 5 higher at frame 6, and back to the
    // start without a jump.
    sprite.centre(figure, 120, 120 + 5 * Math.sin(turn * 2 * Math.PI));
    return { name: String(index), image: sprite.canvas };
  });
  return sheet(path, frames, { scale: SCALE, dither: 0.3, quality: 50 });
});

type Point = { x: number; y: number };

/** A painted map on paper. Points count from its middle, y up. */
export const tradeMap = maker((path, { width, height }: { width: number; height: number }, roads: Point[][]) => {
  const map = new Sprite(width, height);
  // Turns map points into canvas points, where y grows downwards. On a map of 1000 by 800 the
  // point 100, 50 lands at 600, 350.
  const ways = roads.map((road) => road.map(({ x, y }) => ({ x: width / 2 + x, y: height / 2 - y })));
  // A number from 0 up to but not including 1 that depends on the seed alone, so the same map
  // comes out each time.
  const chance = (seed: number) => Math.abs(Math.sin(seed * 12.9898) * 43_758.5) % 1;
  map.fill(box(0, 0, width, height), outward(width / 2, height / 2, 200, 720, ['#f6ecc6', '#dfc48c']));
  for (let patch = 0; patch < 30; patch++) {
    const [x, y] = [chance(patch + 1) * width, chance(patch + 70) * height];
    map.fill(circle(x, y, 150), outward(x, y, 10, 150, ['#9cc98860', '#9cc98800']));
  }
  const river = 'M-20 250Q180 330 330 290T620 330T720 560T800 920';
  // The right and lower edges lie 9 outside the map, which keeps the shore's outline off the
  // border.
  const sea = `M${width + 9} 330Q980 420 1010 560T940 800T900 ${height + 9}H${width + 9}Z`;
  map.stroke(river, 34, '#5f9fb0').stroke(river, 28, '#a4d8dc').stroke(sea, 6, '#5f9fb0').fill(sea, '#a4d8dc');
  for (const way of ways) {
    const course = `M${way.map(({ x, y }) => `${x} ${y}`).join('L')}`;
    // The wide brown stroke under the narrower pale one leaves an edge of 2 on either side. Roads
    // come after the water so that they cross it.
    map.stroke(course, 17, '#b08a52').stroke(course, 13, '#f9efd0');
  }
  // Distance is measured to stations and waypoints, not to the stretches between them.
  const isFree = (x: number, y: number, room: number) =>
    ways.flat().every((point) => Math.hypot(point.x - x, point.y - y) > room);
  // A grid of 15 columns and 17 rows, each spot nudged by chance. Going row by row from the top
  // lets nearer hills overlap those behind.
  for (let spot = 0; spot < 17 * 15; spot++) {
    const [x, y] = [(spot % 15) * 66 + chance(spot) * 50, Math.floor(spot / 15) * 54 + chance(spot + 300) * 40 + 30];
    const size = 34 + chance(spot + 600) * 26;
    if (isFree(x, y - size / 2, 78) && chance(spot + 900) > 0.35) {
      // The path is left open: the fill closes it, while the outline has no line along the foot.
      const peak = `M${x - size} ${y}Q${x - size * 0.5} ${y - size * 0.5} ${x - size * 0.25} ${y - size * 1.2}Q${x} ${y - size * 1.6} ${x + size * 0.25} ${y - size * 1.1}Q${x + size * 0.5} ${y - size * 0.5} ${x + size} ${y}`;
      map
        .fill(`${peak}Z`, downward(y - size * 1.4, y, ['#2f7f86', '#7fb98f', '#e4dca8']))
        .stroke(peak, 1.6, '#2b4f48b0');
      if (chance(spot + 50) > 0.7) map.fill(cloud(x + 10, y - 8, 26, 1), '#fffdf0e0');
    } else if (isFree(x, y, 40) && chance(spot + 20) > 0.45) {
      map.stroke(`M${x} ${y}v-12`, 3, '#7a4a24');
      map.fill(
        [ellipse(x, y - 19, 12, 9), ellipse(x - 8, y - 13, 8, 6), ellipse(x + 8, y - 13, 8, 6)],
        chance(spot + 7) > 0.6 ? '#ee9db0' : '#5da56c',
      );
    }
  }
  return spriteFiles(path, map, { format: 'jpeg', quality: 76, scale: 1.25 });
});
