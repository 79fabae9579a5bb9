/*
 * Packs five frames, then pastes each packed rectangle at its corner on a blank picture of the old
 * size, which must give back the original pixels. The frames cover a blot inside, one that fills
 * the picture, a repeated blot, a different shade and an empty picture.
 */
import { expect, test } from 'vitest';
import { pack } from './pack';
import { blankPixels, copyPixels } from './pixels';

/**
 * The shade fills alpha as well as colour, so it must be above the faint limit of 2 or trimming
 * would drop the blot.
 */
function frameWithBlot(x: number, y: number, width: number, height: number, shade: number) {
  const [image, blot] = [blankPixels(60, 50), blankPixels(width, height)];
  blot.data.fill(shade);
  copyPixels(blot, { x: 0, y: 0, width, height }, image, x, y);
  return image;
}

test('every frame can be rebuilt from its sheet, and equal ones share a place', () => {
  const images = [
    frameWithBlot(3, 4, 40, 9, 90),
    frameWithBlot(0, 0, 60, 50, 120),
    frameWithBlot(17, 30, 40, 9, 90),
    frameWithBlot(5, 5, 40, 9, 200),
    blankPixels(60, 50),
  ];
  const sheet = pack(images.map((image, index) => ({ name: String(index), image })));
  for (const [index, { rect, corner, size }] of sheet.frames.entries()) {
    const rebuilt = blankPixels(...size);
    copyPixels(sheet.image, { x: rect[0], y: rect[1], width: rect[2], height: rect[3] }, rebuilt, ...corner);
    expect(rebuilt).toEqual(images[index]);
  }
  // Frames 0 and 2 hold the same blot at different spots: after trimming they are equal, and only
  // their corners differ.
  expect(sheet.frames[2].rect).toEqual(sheet.frames[0].rect);
});
