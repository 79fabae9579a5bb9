/*
 * Draws two round pieces: the coloured medallion that carries an icon, and the open ring that goes
 * round a portrait. Both derive their main measures from half the size, and both use a ring from
 * 0.85 of the radius outwards. In each the ring is drawn after what it must cover.
 */
import {
  ALL,
  circle,
  cloud,
  curl,
  faint,
  INK,
  type MaterialName,
  outward,
  pair,
  rays,
  ring,
  ruyi,
  Sprite,
} from '../paint';

export const MEDAL_TONES = {
  teal: ['#7fd0c4', '#2c8286', '#0f3f4c'],
  red: ['#ff9d78', '#cf3f2e', '#7a1517'],
  purple: ['#cfa6ff', '#7d46c2', '#3a1a72'],
  blue: ['#a2dcff', '#3a86cf', '#153f7e'],
  amber: ['#ffe9a4', '#efa034', '#a2540f'],
  green: ['#cdf0a0', '#5eab47', '#1f5f2b'],
  pink: ['#ffd3e0', '#e5769e', '#8f2f5c'],
};

export type MedalTone = keyof typeof MEDAL_TONES;

/** The round ground of an activity's icon. */
export function medallion(tone: MedalTone, size = 74): Sprite {
  const [light, middle, deep] = MEDAL_TONES[tone];
  const r = size / 2;
  const medal = new Sprite(size, size, 12);
  return medal
    .fill(circle(r, r, r), INK, { colour: 'rgba(14,20,26,.55)', blur: 7, drop: 4 })
    .within(circle(r, r, r - 1), () => {
      // The light sits above the middle, at three quarters of the radius, so the foot comes out
      // darker than the top.
      medal.fill(ALL, outward(r, r * 0.75, r * 0.05, r * 1.15, [light, [0.62, middle], deep]));
      medal.fill(rays(r, r, 14, r, r * 0.11), '#fffff021');
      medal.fill([cloud(r * 0.6, r * 1.56, r * 0.36, 1), cloud(r * 1.48, r * 1.56, r * 0.36, -1)], faint(light, 0.7));
    })
    .stroke(circle(r, r + 1, r * 0.84), 3, 'rgba(10,10,20,.35)')
    .solid(ring(r, r, r, r * 0.85), { material: 'gold', bevel: size * 0.037 });
}

/** The ring round a portrait; all but the wooden one have a ruyi crown and curls at the sides. */
export function headRing(material: MaterialName, size = 96): Sprite {
  const r = size / 2;
  const frame = new Sprite(size, size, Math.round(size * 0.23));
  const ornate = material !== 'wood';
  // Only the right-hand curls are given; `pair` mirrors them about the middle. At size 96 the
  // first stands at x 95 and its twin at about 1.
  const curls = [
    curl(r * 1.98, r * 1.38, size * 0.115, 2.2, 1.05, size * 0.05, size * 0.03),
    curl(r * 1.8, r * 1.72, size * 0.1, 2.7, 1.05, size * 0.048, size * 0.028),
    curl(r * 2.03, r * 1.02, size * 0.085, 1.7, 1, size * 0.042, size * 0.026),
  ];
  // Shades the rim of the portrait: at size 96 the stroke spans about 37.3 to 42.3 from the
  // middle, and the ring then covers it from 40.8 outwards.
  frame.stroke(circle(r, r, r * 0.85 - 1), 5, 'rgba(20,8,2,.55)');
  if (ornate) frame.solid(pair(curls, r), { material: 'gold', bevel: 1.5, line: 1.4, shadow: [3, 1.5] });
  frame.solid(ring(r, r, r, r * 0.85), { material, bevel: size * 0.037, line: 1.6, shadow: [5, 2] });
  // The wooden ring ends here, without crown or bead; its curls were skipped above.
  if (!ornate) return frame;
  // A red ring takes a jade bead, since a red one would not stand out on it.
  const bead = material === 'red' ? 'jade' : 'red';
  return frame
    .solid(ruyi(r, -size * 0.01, size * 0.3, size * 0.04), { material: 'gold', bevel: 1.6, shadow: [3, 1] })
    .solid(circle(r, size * 0.04, size * 0.05), { material: bead, bevel: size * 0.05, line: 1.3 });
}
