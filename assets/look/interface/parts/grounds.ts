import { ALL, box, circle, clamp, downward, mix, move, outward, rays, rgb, SCALE, Sprite, type Stops } from '../paint';
import { paintField } from '../paint/field';
import { randomFrom, tilingNoise } from '../paint/noise';

export const LACQUER = {
  teal: ['#2d7376', '#1b5059', '#113843'],
  red: ['#c8432f', '#9c241d', '#641012'],
} satisfies Record<string, Stops>;

export type LacquerTone = keyof typeof LACQUER;

const PAPER = { plain: rgb('#f8ecd0'), dark: rgb('#eddcb4'), light: rgb('#fef8e6') };

/** A tile of warm paper: slow clouds, crossed fibres, grain and a few flecks of straw. */
export function paper(): Sprite {
  const side = 256;
  const tile = new Sprite(side, side);
  const pixels = side * SCALE;
  const ground = paintField(tile.cover(ALL), (at) => {
    const noise = (across: number, down: number, seed: number) =>
      tilingNoise((at % pixels) / pixels, Math.floor(at / pixels) / pixels, across, down, seed) - 0.5;
    const clouds = noise(4, 4, 1) * 0.6 + noise(8, 8, 2) * 0.4;
    const tone = clouds * 0.55 + (noise(20, 120, 3) + noise(120, 24, 4)) * 0.17 + noise(200, 200, 5) * 0.14;
    return mix(PAPER.plain, tone < 0 ? PAPER.dark : PAPER.light, clamp(Math.abs(tone) * 2.2));
  });
  tile.layer(ground);
  const random = randomFrom(7);
  for (let fleck = 0; fleck < 70; fleck++) {
    const place = { x: random() * side, y: random() * side, turn: random() * 6 };
    const colour = `rgba(190,140,70,${0.1 + random() * 0.16})`;
    tile.fill(move(box(0, 0, 1 + random() * 4.5, 0.5), place), colour);
  }
  return tile;
}

/** A tile of sea waves: scales of four rings, each row covering the one behind it. */
export function waves(radius: number): Sprite {
  const tile = new Sprite(2 * radius, radius);
  for (let row = -3; row <= 4; row++) {
    for (let column = -1; column <= 2; column++) {
      const [x, y] = [(2 * column + Math.abs(row % 2)) * radius, ((row + 1) * radius) / 2];
      tile.blended({ mode: 'destination-out' }, () => tile.fill(circle(x, y, radius), '#000'));
      for (const share of [1, 0.75, 0.5, 0.25]) tile.stroke(circle(x, y, radius * share), 0.9, 'rgba(170,232,218,.3)');
    }
  }
  return tile;
}

/** Covers whatever the sprite is clipped to with lacquer, light at the top of its box and dark at the foot. */
export function lacquer(sprite: Sprite, colours: Stops, waveRadius: number, waveOpacity: number): Sprite {
  const sheen: Stops = [
    [0, 'rgba(190,240,226,.28)'],
    [0.12, 'rgba(190,240,226,.06)'],
    [0.6, 'rgba(0,0,0,0)'],
    [1, 'rgba(2,14,20,.45)'],
  ];
  return sprite
    .fill(ALL, downward(0, sprite.height, colours))
    .blended({ opacity: waveOpacity }, () => sprite.fill(ALL, waves(waveRadius).tiled))
    .fill(ALL, downward(0, sprite.height, sheen));
}

export function lacquerBar(width: number, height: number): Sprite {
  return lacquer(new Sprite(width, height), LACQUER.teal, 22, 0.5);
}

export function lacquerField(width: number, height: number): Sprite {
  return lacquer(new Sprite(width, height), LACQUER.teal, 26, 0.34);
}

export function white(): Sprite {
  return new Sprite(4, 4).fill(ALL, '#fff');
}

/** A soft white disc, to be tinted. */
export function glow(size: number): Sprite {
  const stops: Stops = [
    [0, '#fffffffa'],
    [0.35, '#ffffff99'],
    [0.7, '#ffffff26'],
    [1, '#ffffff00'],
  ];
  return new Sprite(size, size).fill(ALL, outward(size / 2, size / 2, 0, size / 2, stops));
}

/** A white sunburst, to be tinted. */
export function sunburst(size: number): Sprite {
  const middle = size / 2;
  const fading = outward(middle, middle, size * 0.04, middle, ['#ffffffe0', '#ffffff00']);
  return new Sprite(size, size).fill(rays(middle, middle, 18, middle, size * 0.035), fading);
}

/** White at the top and clear at the foot, to be tinted and laid over a picture under its readings. */
export function fade(): Sprite {
  return new Sprite(4, 128).fill(ALL, downward(0, 128, ['#ffffff', '#ffffff00']));
}
