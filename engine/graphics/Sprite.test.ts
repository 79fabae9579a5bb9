/*
 * Checks the geometry that sprites hand to the renderer, without drawing anything: each test
 * builds a sprite on a node, calls `paint` itself and inspects the patch. The cases cover
 * nine-slice layout, trimmed animation frames, partial fills and the packing hook. The stage is
 * cleared after each test.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { hooks, type MeshPatch, Sprite, SpriteFrame, stage, Texture } from '#engine';
import { blankFrame, box } from '../testing';

/**
 * The frame is assigned last, because its arrival sizes the node by the `sizeMode` in force at
 * that moment; with 'custom' the box keeps its 200 by 100.
 */
function sprite(frame: SpriteFrame, settings: Partial<Sprite> = {}): Sprite {
  return Object.assign(box('a', 200, 100).addComponent(Sprite), settings, { spriteFrame: frame });
}

/**
 * Even entries of `positions` are x values; the set drops repeats and keeps the order of the first
 * row, left to right.
 */
const xsOf = (shown: Sprite) => [...new Set((shown.paint()[0] as MeshPatch).positions.filter((_, at) => at % 2 === 0))];

afterEach(() => stage.clear());

it('lays a dense picture out by its body, with the overhang outside and the borders unstretched', () => {
  const card = new SpriteFrame(new Texture(144, 144), undefined, {
    scale: 2,
    inset: [22, 22, 22, 22],
    overhang: [5, 5, 5, 5],
  });
  // 144 texels at scale 2 make 72 units, and 5 of overhang on either side leave 62.
  expect(sprite(card).node.getContentSize()).toEqual({ width: 62, height: 62 });
  const stretched = sprite(card, { sizeMode: 'custom' });
  // The body reaches from -100 to 100. The overhang adds 5 outside, and the 22 wide border ends at
  // -105 + 22 = -83.
  expect(xsOf(stretched)).toEqual([-105, -83, 83, 105]);
  stretched.node.width = 17;
  // The borders without their overhang need 22 + 22 - 5 - 5 = 34, so a width of 17 halves them.
  // The outer edge lies at -8.5 - 2.5 = -11, and both inner edges meet at 0, which leaves three
  // distinct values.
  expect(xsOf(stretched)).toEqual([-11, 0, 11]);
});

it('keeps a trimmed frame of an animation at its place in the untrimmed box', () => {
  const frame = SpriteFrame.fromSheet(
    new Texture(512, 512),
    { name: 'a', rect: [7, 9, 40, 60], corner: [100, 20], size: [200, 160] },
    2,
  );
  // At scale 2 the untrimmed box is 100 by 80 around the origin. The corner lies 50 from its left
  // and 10 from its top, so the picture starts at x = -50 + 50 = 0 and runs from y = 30 down to 0.
  expect(sprite(frame, { sizeMode: 'raw', trim: false }).paint()).toMatchObject([
    { box: { x: 0, y: 0, width: 20, height: 30 } },
  ]);
});

it.each([
  ['horizontal', 0, 0.3, 0.3],
  ['vertical', 1, -0.25, 0.25],
  ['radial', 0.25, -0.75, 0.75],
  ['radial', 0.1, 1, 1],
  ['radial', 0, Number.NaN, 0],
] as const)('fills %s from %d by %d', (fillType, fillStart, fillRange, share) => {
  // The node takes the frame's size of 1 by 1, so the area of the mesh is the shown share itself.
  // A range of NaN counts as 0 and leaves triangles without area.
  const filled = sprite(blankFrame('a', 1, 1), { type: 'filled', fillType, fillStart, fillRange });
  const { positions, indices } = filled.paint()[0] as MeshPatch;
  let area = 0;
  for (let at = 0; at < indices.length; at += 3) {
    // Each slice runs on to the end of `positions`, but only its first two numbers, the vertex's x
    // and y, are taken.
    const [[ax, ay], [bx, by], [cx, cy]] = indices.slice(at, at + 3).map((index) => positions.slice(index * 2));
    area += Math.abs((bx - ax) * (cy - ay) - (cx - ax) * (by - ay)) / 2;
  }
  expect(area).toBeCloseTo(share);
});

it('asks for packing once for each picture, however often it is drawn', () => {
  hooks.SURD = vi.fn();
  const shown = sprite(blankFrame('a'));
  shown.paint();
  shown.node.width = 5;
  shown.paint();
  shown.spriteFrame = blankFrame('b');
  shown.paint();
  // Three paints but two pictures: the paint after the change of width still shows the first
  // frame, which has already been announced.
  expect(hooks.SURD).toHaveBeenCalledTimes(2);
});
