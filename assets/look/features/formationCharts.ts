/** The diagrams of the formations, and the small picture of each for its item. */
import {
  box,
  circle,
  faint,
  line,
  move,
  outward,
  type Point,
  polygon,
  Sprite,
  star,
} from '#look/interface/paint/index';
import { MEDAL_TONES, type MedalTone } from '#look/interface/parts/medallions';

const SIDE = 460;

/** The lines from the centre position to every other, and round the outer ones. `places` count from the middle, y up. */
function web(places: readonly Point[], middle: number, scale: number) {
  const [centre, ...outer] = places.map(([x, y]): Point => [middle + x * scale, middle - y * scale]);
  const bearing = ([x, y]: Point) => Math.atan2(y - centre[1], x - centre[0]);
  const spokes = outer.map((point) => `M${centre.join(' ')}L${point.join(' ')}`).join('');
  return { points: [centre, ...outer], spokes, rim: polygon(outer.toSorted((a, b) => bearing(a) - bearing(b))) };
}

/** With `half` only the left side, which the game mirrors. `first` is the trigram at the top. */
export function formationChart(places: readonly Point[], tone: MedalTone, first: number, half: boolean): Sprite {
  const [light, , deep] = MEDAL_TONES[tone];
  const middle = SIDE / 2;
  const sprite = new Sprite(half ? middle : SIDE, SIDE, 0);
  const { points, spokes, rim } = web(places, middle, 1);
  const shine = { colour: light, blur: 5 };
  sprite.fill(circle(middle, middle, 224), faint(deep, 0.72));
  for (const [radius, width] of [
    [224, 3],
    [217, 1],
    [186, 2],
    [74, 1.5],
  ])
    sprite.stroke(circle(middle, middle, radius), width, light);
  for (let at = 0; at < 8; at++) {
    const bars = [0, 1, 2].flatMap((bar) => {
      const y = -212 + bar * 8;
      return ((first + at) >> bar) & 1 ? [box(-22, y, 44, 5, 1)] : [box(-22, y, 18, 5, 1), box(4, y, 18, 5, 1)];
    });
    const turned = (eighths: number) => ({ x: middle, y: middle, turn: (eighths * Math.PI) / 4 });
    sprite.fill(move(bars, turned(at)), '#ffe2a0').fill(move(star(0, -201, 9, 3, 4), turned(at + 0.5)), light);
  }
  sprite.fill(rim, faint(light, 0.16)).stroke(rim, 3, light, shine).stroke(spokes, 2, '#ffe2a0');
  for (const [x, y] of points)
    sprite
      .fill(circle(x, y, 20), deep)
      .stroke(circle(x, y, 20), 2, light)
      .fill(star(x, y, 14, 4, 4), '#fff6d8');
  return sprite;
}

export function formationToken(places: readonly Point[], tone: MedalTone): Sprite {
  const [, bright, deep] = MEDAL_TONES[tone];
  const { points, spokes, rim } = web(places, 40, 0.145);
  return new Sprite(80, 80, 4)
    .solid(circle(40, 40, 38), { material: 'gold', bevel: 4, shadow: [2, 1] })
    .fill(circle(40, 40, 32), outward(40, 34, 4, 36, [bright, deep]))
    .fill([line(spokes, 1.2), line(rim, 1.6)], '#ffe9b0')
    .fill(
      points.map(([x, y]) => circle(x, y, 3.6)),
      '#ffffff',
    );
}
