/** The built pieces of the towers, the grid and the guide game. */
import { begonia, box, circle, ellipse, type MaterialName, polygon, Sprite } from '#look/interface/paint/index';

export function eaves(tiles: MaterialName): Sprite {
  const roof = new Sprite(340, 62, 6);
  const shape = 'M70 4L270 4Q290 36 338 30Q326 56 290 56L50 56Q14 56 2 30Q50 36 70 4Z';
  roof.solid(shape, { material: tiles, bevel: 8, shadow: [4, 3] });
  // The seams fan out from 11 apart at the ridge to 17 apart at the rim: the outermost goes from x
  // = 269 to 323. They run on to y = 58, just past the roof's lower edge at 56, and are cut off by
  // its outline.
  roof.within(shape, () => {
    for (let x = -9; x <= 9; x++) roof.stroke(`M${170 + 11 * x} 4L${170 + 17 * x} 58`, 2, '#0a202855');
  });
  return roof
    .solid('M2 30Q14 50 50 50L290 50Q326 50 338 30Q330 60 290 60L50 60Q10 60 2 30Z', { material: 'gold', bevel: 2 })
    .solid(box(64, 0, 212, 8, 4), { material: 'gold', bevel: 3 });
}

/**
 * Posts stand in mirrored places about x = 130, and each round window sits midway between two of
 * them: 55 lies between 30 and 80. The beam comes last, to cover the feet of the posts.
 */
export function wall(): Sprite {
  const storey = new Sprite(260, 112, 4).solid(box(20, 0, 220, 112), { material: 'paper', bevel: 3 });
  for (const x of [16, 80, 166, 230]) storey.solid(box(x, 0, 14, 112, 2), { material: 'red', bevel: 5 });
  for (const x of [55, 205]) storey.solid(circle(x, 48, 15), { material: 'amber', bevel: 3 });
  return storey.solid(box(0, 92, 260, 14, 3), { material: 'red', bevel: 4, shadow: [2, 2] });
}

/**
 * The lower step starts at y = 13 and the upper one ends at 14, so they overlap by a pixel and
 * leave no seam.
 */
export const steps = () =>
  new Sprite(330, 28, 4)
    .solid(box(20, 0, 290, 14, 3), { material: 'white', bevel: 3 })
    .solid(box(0, 13, 330, 15, 3), { material: 'white', bevel: 3, shadow: [2, 2] });

/**
 * The inset counts double sideways because the tiles are about twice as wide as high, which keeps
 * the inner edges nearly parallel to the outer ones. For 170 by 90 with an inset of 14 the corners
 * are (85, 14), (142, 45), (85, 76) and (28, 45).
 */
const rhombus = (width: number, height: number, inset = 0) =>
  polygon([
    [width / 2, inset],
    [width - 2 * inset, height / 2],
    [width / 2, height - inset],
    [2 * inset, height / 2],
  ]);

/**
 * The wooden block is laid down first and the jade top over it. Its sides start at y = 45, where
 * the top is widest, and at x = 4 and 166, which are the top's own corners with an inset of 2.
 * Below the top's lowest point, 88, the wood shows down to 112.
 */
export const tile = () =>
  new Sprite(170, 114, 2)
    .solid(
      polygon([
        [4, 45],
        [166, 45],
        [166, 66],
        [85, 112],
        [4, 66],
      ]),
      { material: 'wood', bevel: 4 },
    )
    .solid(rhombus(170, 90, 2), { material: 'jade', bevel: 4 })
    .stroke(rhombus(170, 90, 14), 1.5, '#ffffff55');

export const miniTile = (colour: string) => new Sprite(68, 36).fill(rhombus(68, 36, 1.5), colour);

export const steppingStone = () =>
  new Sprite(44, 24, 3).solid(ellipse(22, 12, 21, 11), { material: 'paper', bevel: 4, shadow: [2, 2] });

/** A room of the guide game's tower, open to the front. */
export function room(frame: MaterialName): Sprite {
  // The dark backdrop is slightly see-through and starts 10 pixels in. The posts are 18 wide and
  // the beams 16 high, and both are painted later, so its edges stay hidden beneath them.
  const sprite = new Sprite(300, 256, 4)
    .fill(box(10, 10, 280, 236), '#16323cdd')
    .fill(circle(150, 104, 66), '#ffe6a033')
    .solid(
      polygon([
        [40, 196],
        [260, 196],
        [292, 240],
        [8, 240],
      ]),
      { material: 'paper', bevel: 2 },
    );
  for (const x of [0, 282]) sprite.solid(box(x, 0, 18, 256, 3), { material: frame, bevel: 6 });
  for (const y of [0, 240]) sprite.solid(box(0, y, 300, 16, 3), { material: 'gold', bevel: 4 });
  return sprite;
}

export function speech(words: string): Sprite {
  // Each character gets 24 pixels, the size of the type, which suits full-width Chinese, and 44 is
  // left for the margins: nine characters make 260. Narrow letters would leave the bubble too
  // wide. The tail starts at y = 56, inside the 60 of the body, so the two join.
  const width = 24 * words.length + 44;
  return new Sprite(width, 78, 4)
    .solid(
      [
        begonia(width, 60, 10),
        polygon([
          [width / 2 - 12, 56],
          [width / 2 + 12, 56],
          [width / 2, 78],
        ]),
      ],
      {
        material: 'paper',
        bevel: 3,
        shadow: [3, 2],
      },
    )
    .text(words, width / 2, 31, { face: 'serif', size: 24, colour: '#8d4a2c', align: 'center' });
}
