/*
 * Draws a picture of a heap from one subject repeated in centred, overlapping rows, with a glow
 * behind and, if asked, a container.
 */
import { Sprite, spriteFiles } from '#look/interface/paint/index';
import { radiance } from '#look/make/air';
import { drawSubject, type Subject } from '#look/make/subject';
import { maker } from '#look/make/Work';

const [WIDTH, HEIGHT] = [180, 140];

/** A heap of one thing: `rows` are the counts from the top down. `behind` is what it spills from. */
export const pile = maker(async (path, piece: Subject, rows: number[], behind?: Subject) => {
  const sprite = new Sprite(WIDTH, HEIGHT, 4);
  // The widest row decides the size: rows [1, 2, 3] give 230 / 4.3, about 53. The limit of 92
  // takes effect only when no row has more than one piece.
  const size = behind ? 46 : Math.min(92, 230 / (Math.max(...rows) + 1.3));
  // Works back from the bottom edge to the centre of the top row, so more rows push the start
  // upwards.
  const top = HEIGHT - size * 0.55 - (rows.length - 1) * size * 0.4 - (behind ? 0 : 14);
  radiance(sprite, WIDTH / 2, HEIGHT / 2, 43);
  if (behind) sprite.centre(await drawSubject(behind, 116), WIDTH / 2, 60);
  // Drawn once and stamped for every piece.
  const drawn = await drawSubject(piece, size);
  for (const [row, count] of rows.entries()) {
    for (let at = 0; at < count; at++) {
      // Offsets are counted from the middle of the row: three pieces stand at -1, 0 and 1 steps.
      // Later rows are painted over earlier ones, so the lower pieces lie in front.
      sprite.centre(drawn, WIDTH / 2 + (at - (count - 1) / 2) * size * 0.7, top + row * size * 0.4);
    }
  }
  return spriteFiles(path, sprite);
});
