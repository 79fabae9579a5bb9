/*
 * Paints the name plate of a beast and cuts it into tiles, and separately draws the framed ground
 * for a plate. The whole plate is composed first, and each tile is then a window onto that one
 * sprite, so the tiles fit together.
 */
import { begonia, box, type MaterialName, rays, ring, Sprite, spriteFiles } from '#look/interface/paint/index';
import { drawSubject } from '#look/make/subject';
import { maker } from '#look/make/Work';

/**
 * Size of one tile. The plate is derived from it and from the grid below, 224 by 304 in all.
 */
const [WIDTH, HEIGHT] = [112, 76];
const [COLUMNS, ROWS] = [2, 4];

/** A beast's name plate, cut into eight pieces, each lit and unlit. */
export const platePieces = maker(async (_, path: string, figure: number, material: MaterialName) => {
  // The maker's own path is ignored, and the files are named after the `path` argument.
  const [width, height] = [WIDTH * COLUMNS, HEIGHT * ROWS];
  const [x, y] = [width / 2, height / 2];
  const plate = new Sprite(width, height)
    .solid(box(0, 0, width, height), { material, bevel: 6 })
    .fill(box(0, 0, width, height), 'rgba(10,16,40,.35)')
    .fill(rays(x, y, 16, 220, 14), 'rgba(255,240,190,.16)')
    .solid(ring(x, y, 100, 95), { material: 'gold', bevel: 2 })
    .centre(await drawSubject(figure, width * 0.96, height * 0.8));
  const pieces = Array.from({ length: COLUMNS * ROWS }, (_, at) =>
    Object.entries({ '': 'none', _n: 'grayscale(1) brightness(.5)' }).map(([suffix, filter]) => {
      // Tiles count along the rows from the top left. The plate is shifted back by the tile's
      // corner: at = 5 is column 1, row 2, so it is put at -112, -152 and only that part falls
      // inside.
      const piece = new Sprite(WIDTH, HEIGHT);
      piece.blended({ filter }, () => piece.put(plate, -WIDTH * (at % COLUMNS), -HEIGHT * Math.floor(at / COLUMNS)));
      // Stroked outside the filtered block, so lit and unlit tiles have the same edge.
      piece.stroke(box(0, 0, WIDTH, HEIGHT), 1.5, 'rgba(20,8,4,.55)');
      // The empty suffix marks the lit tile, which gets the higher quality and scale; `_n` is the
      // grey one.
      return spriteFiles(`${path}_${at + 1}${suffix}`, piece, {
        format: 'jpeg',
        quality: suffix ? 50 : 74,
        scale: suffix ? 1 : 1.4,
      });
    }),
  );
  return pieces.flat();
});

export function plateGround(material: MaterialName): Sprite {
  return new Sprite(136, 196, 4)
    .solid(begonia(136, 196, 8), { material: 'gold', bevel: 2, shadow: [3, 2] })
    .solid(begonia(136, 196, 8, 3), { material, bevel: 3 });
}
