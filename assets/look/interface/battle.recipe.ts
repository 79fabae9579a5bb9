/*
 * Draws the battle's formation circles and two status emblems. Each colour yields one picture per
 * side, and its place in the list sets both the number in the name and the star's points, from 5
 * to 12.
 */
import { circle, design, each, Sprite, sprites, stored } from './paint';
import { emblem } from './parts/words';

const SIZE = 320;
const MIDDLE = SIZE / 2;
const TRIGRAMS = 8;

/** A formation's circle from above: rings, and between them the eight trigrams. */
function formation(colour: string, points: number): Sprite {
  // Two hex digits are appended as alpha, 48 / 255 or about 19%, so the colour must be written as
  // #rrggbb.
  const sprite = new Sprite(SIZE, SIZE).fill(circle(MIDDLE, MIDDLE, 154), `${colour}30`);
  const pen = sprite.canvas.getContext('2d');
  pen.translate(MIDDLE, MIDDLE);
  pen.strokeStyle = pen.fillStyle = colour;
  for (const [radius, width] of [
    [154, 5],
    [144, 2],
    [100, 3],
  ]) {
    pen.lineWidth = width;
    pen.beginPath();
    pen.arc(0, 0, radius, 0, 2 * Math.PI);
    pen.stroke();
  }
  // The star keeps the last ring's line width, 3.
  pen.beginPath();
  for (let point = 0; point < points; point++) {
    const corner = (index: number) => (2 * Math.PI * index) / points;
    // Each chord starts afresh because an even count splits into two separate polygons; corners
    // past the last wrap round by themselves.
    pen.moveTo(100 * Math.cos(corner(point)), 100 * Math.sin(corner(point)));
    pen.lineTo(100 * Math.cos(corner(point + 2)), 100 * Math.sin(corner(point + 2)));
  }
  pen.stroke();
  for (let trigram = 0; trigram < TRIGRAMS; trigram++) {
    for (let line = 0; line < 3; line++) {
      const y = 109 + line * 10;
      const gap = (trigram >> line) & 1 ? 4 : 0;
      pen.fillRect(-24, y, 24 - gap, 6);
      pen.fillRect(gap, y, 24 - gap, 6);
    }
    pen.rotate((2 * Math.PI) / TRIGRAMS);
  }
  return sprite;
}

const COLOURS = ['#ffd65a', '#ff7a6a', '#7fd8ff', '#d0a0ff', '#b08cff', '#ff9a5a', '#ffb0d0', '#9be88a'];
const SIDES = [1, 3];

export default sprites('e/prefab/', {
  ...each(
    COLOURS.flatMap((colour, index) => SIDES.map((side) => ({ colour, id: index + 1, side }))),
    ({ colour, id, side }) => [
      `qimendunjia/qmdj_mesh_0${id}_${side}`,
      stored({ scale: 1 }, design(formation, colour, id + 4)),
    ],
  ),
  'zhandoupiaozi/fightbuff/fightbuff_chaofeng': design(emblem, '嘲', 'red', 32),
  'zhandoupiaozi/fightbuff/fightbuff_xiongdiqingshen': design(emblem, '义', 'blue', 32),
});
