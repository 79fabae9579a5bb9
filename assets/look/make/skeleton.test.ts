/*
 * Runs a small rig through the whole path: the recipe is drawn to files, the engine reads the
 * atlas and JSON back, and the posed corners are compared with positions worked out by hand.
 */
import { expect, test } from 'vitest';
import type { Texture } from '#engine';
import { poseSkeleton } from '#engine/skeleton/poseSkeleton';
import { SkeletonData } from '#engine/skeleton/SkeletonData';
import { box, design, Sprite } from '#look/interface/paint/index';
import { collect } from '#look/workshop/recipe';
import { skeleton } from './skeleton';
import { art } from './Work';

/** Only its top-right quarter is painted, so packing trims it. */
const quarter = design(() => new Sprite(40, 40).fill(box(20, 0, 20, 20), '#f00'));

test('the engine shows the parts where the list puts them, and turns a child about the pivot of its parent', async () => {
  const [rig] = art({
    rig: skeleton(
      {
        arm: { is: quarter, size: 40, at: [100, 0], pivot: [-20, 0], moves: ['unspin'] },
        hand: { is: quarter, size: 40, at: [50, 0], on: 'arm' },
      },
      { turn: { seconds: 4 }, rest: { seconds: 1, moves: { arm: [], hand: ['vanish'] } } },
    ),
  });
  const files = Object.fromEntries((await collect(rig.draw())).map(({ file, data }) => [file, String(data)]));
  const data = new SkeletonData({} as Texture, files['rig.atlas'], JSON.parse(files['rig.skeleton.json']));
  const pose = (name: string, time: number) => poseSkeleton(data, data.json.animations[name], time);
  // Takes two opposite corners, whose average is the middle however the part is turned.
  const middles = (name: string, time: number) =>
    pose(name, time).map(({ positions: [left, top, , , right, foot] }) =>
      [(left + right) / 2, (top + foot) / 2].map(Math.round),
    );

  // The painted quarter lies 10 right of and 10 above each picture's middle, hence 110 rather than
  // 100.
  expect(middles('turn', 0)).toEqual([
    [110, 10],
    [160, 10],
  ]);
  // A quarter turn about the pivot at (80, 0): the arm's offset (30, 10) becomes (-10, 30), the
  // hand's (80, 10) becomes (-10, 80).
  expect(middles('turn', 1)).toEqual([
    [70, 30],
    [70, 80],
  ]);
  expect(middles('rest', 0.25)).toEqual(middles('turn', 0));
  expect(pose('rest', 1)[1].color?.a).toBe(0);
  expect(data.durationOf(data.json.animations.turn)).toBe(4);
});
