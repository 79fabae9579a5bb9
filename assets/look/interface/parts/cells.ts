/*
 * Draws the square cell behind an item and the wide band for its popup, both coloured from the
 * `QUALITIES` row of the quality. A cell is built from back to front: outer glow, clipped ground,
 * metal rim, then corner brackets with beads. Later layers hide the raw edges of earlier ones, so
 * the order of the calls matters. Higher qualities add layers, and the seven-coloured one also
 * lays a rainbow over ground, rim and band.
 */
import {
  ALL,
  begonia,
  box,
  circle,
  cloud,
  cut,
  downward,
  faint,
  inCorners,
  type MaterialName,
  outward,
  rays,
  rim,
  Sprite,
  sideways,
  wheel,
} from '../paint';
import { QUALITIES, RAINBOW, SEVEN_COLOURED } from './qualities';

const FIRST_WITH_BRACKETS = 4;
/**
 * Also the number compared for the outer glow alone; beams and brackets go by
 * `FIRST_WITH_BRACKETS`.
 */
const FIRST_THAT_GLOWS = 6;
/**
 * Brackets of a quality not listed here get red beads, as 4, 5 and 6 do.
 */
const BEADS: Record<number, MaterialName> = { 7: 'jade', 8: 'pink' };

/** The cell of an item; quality 0 is the empty one. */
export function cell(quality: number, side = 112): Sprite {
  // There is no fallback row, so a quality must be a whole number from 0 to 8; any other throws
  // here.
  const { metal, ground } = QUALITIES[quality];
  // Measures are set for a side of 104 and scaled: at the default 112 a unit is about 1.08, so
  // `wide` is about 5.4.
  const unit = side / 104;
  const [corner, wide] = [7 * unit, 5 * unit];
  const sprite = new Sprite(side, side, 8);
  const edge = (inset: number, scoop = corner) => begonia(side, side, scoop, inset);

  if (quality >= FIRST_THAT_GLOWS) {
    sprite.fill(edge(1), ground[1], { colour: quality === SEVEN_COLOURED ? '#ff9be0' : ground[1], blur: 7 });
  }
  // Clipped at 0.6 of the rim's width, so that the ground ends beneath the rim and leaves no gap
  // inside it.
  sprite.within(edge(wide * 0.6), () => {
    paintGround(sprite, quality);
    sprite.stroke(edge(1), 4 * unit, faint(ground[3], 0.9), { colour: faint(ground[3], 0.95), blur: 9 * unit });
    sprite.fill(ALL, downward(0, side * 0.3, ['#ffffff6b', '#ffffff00']));
  });
  const frame = rim(side, side, corner, wide, corner - 1);
  sprite.solid(frame, { material: metal, bevel: wide / 2, line: 1.5 * unit, ink: '#2a1509', shadow: [3, 2] });
  if (quality === SEVEN_COLOURED) {
    // Centred at half the rim's width and just as wide, the stroke tints the rim alone;
    // multiplying keeps the light and dark of its bevel.
    sprite.blended({ mode: 'multiply' }, () => sprite.stroke(edge(wide / 2), wide, wheel(side / 2, side / 2, RAINBOW)));
  }
  if (quality < FIRST_WITH_BRACKETS) return sprite;

  const arm = 24 * unit;
  // The two boxes form a cross that is cut from the bracket outline, leaving four corners of 24
  // units. They overrun the cell by 9 because the outline itself reaches 1.5 units outside it.
  const between = [box(arm, -9, side - 2 * arm, side + 18), box(-9, arm, side + 18, side - 2 * arm)];
  return sprite
    .solid(cut(edge(-1.5 * unit), [edge(wide + 3 * unit, corner + 2 * unit), between]), {
      material: quality === 8 ? 'white' : 'gold',
      bevel: 3.2 * unit,
      line: 1.3 * unit,
      ink: '#4a230c',
      shadow: [2, 1],
      glow: [0.12, -0.06],
    })
    .solid(inCorners(circle(11.5 * unit, 11.5 * unit, 3.1 * unit), side, side), {
      material: BEADS[quality] ?? 'red',
      bevel: 3 * unit,
      line: 1.1 * unit,
      ink: '#4a230c',
      glow: [0.2, 0],
    });
}

function paintGround(sprite: Sprite, quality: number): void {
  const [light, upper, lower, deep] = QUALITIES[quality].ground;
  const side = sprite.width;
  const [x, y] = [side / 2, side * 0.46];
  sprite.fill(ALL, outward(x, y, side * 0.04, side * 0.74, [light, [0.38, upper], [0.78, lower], deep]));
  if (quality === SEVEN_COLOURED) {
    sprite.blended({ opacity: 0.85 }, () => sprite.fill(ALL, wheel(x, y, RAINBOW)));
    // Nearly solid white in the middle covers the point where the colours of the wheel meet.
    sprite.fill(ALL, outward(x, y, 0, side * 0.6, ['#fffffff2', [0.45, '#ffffff73'], '#3c145a40']));
  }
  if (quality > 0) {
    // The empty cell has no beams, qualities 1 to 3 have 12, and those from 4 up have 16.
    const beams = rays(x, y, quality >= FIRST_WITH_BRACKETS ? 16 : 12, side * 0.8, side * 0.055);
    sprite.fill(beams, outward(x, y, side * 0.1, side * 0.72, ['#fffff04d', '#fffff000']));
  }
  const clouds = [cloud(side * 0.24, side * 0.8, side * 0.17, 1), cloud(side * 0.78, side * 0.8, side * 0.17, -1)];
  sprite.fill(clouds, faint(light, 0.65));
}

/** The band in an item's quality across the top of its popup. */
export function qualityBand(quality: number, width = 520, height = 150): Sprite {
  const [light, upper, lower, deep] = QUALITIES[quality].ground;
  const band = new Sprite(width, height);
  const edge = begonia(width, height, 7, 1);
  band.within(edge, () => {
    band.fill(ALL, sideways(0, width, [upper, [0.3, lower], deep]));
    if (quality === SEVEN_COLOURED) band.blended({ opacity: 0.45 }, () => band.fill(ALL, sideways(0, width, RAINBOW)));
    band.fill(
      rays(76, height / 2, 20, width, 26),
      outward(76, height / 2, 20, 300, [faint(light, 0.4), faint(light, 0)]),
    );
    // At the default width the shade starts at 78 and is full from 260.
    band.fill(ALL, sideways(width * 0.15, width * 0.5, ['#10081400', '#10081459']));
    band.fill([cloud(width - 54, height - 34, 54, -1), cloud(width - 170, height - 18, 32, -1)], faint(light, 0.22));
    band.fill(ALL, downward(0, height, ['#ffffff40', [0.2, '#ffffff00'], [0.7, '#00000000'], '#00000033']));
  });
  return band.solid(rim(width, height, 7, 2.5), { material: 'gold', bevel: 1.3, line: 1 });
}
