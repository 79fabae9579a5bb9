import { drawIcon } from '#look/icons/drawIcon';
import type { Icon, Thing } from '#look/icons/icon';
import { onMedallion } from '#look/icons/mounts';
import {
  ALL,
  begonia,
  circle,
  cloud,
  downward,
  faint,
  inCorners,
  line,
  outward,
  pair,
  rays,
  rim,
  ring,
  Sprite,
} from '../paint';
import { pictureFrame } from './frames';
import { LACQUER, lacquer } from './grounds';
import { medallion } from './medallions';
import { QUALITIES } from './qualities';
import { pedestal } from './scenery';
import { inked } from './words';

/** The great button of the main screen: two swords crossed behind a glowing red medallion. */
export function stageEmblem(text: string, blade: Thing): Sprite {
  const size = 128;
  const emblem = new Sprite(size, size, 44).fill(circle(64, 64, 59), '#ffd66e', { colour: '#ffd66ef2', blur: 30 });
  for (const turn of [0.8, -0.8]) emblem.centre(drawIcon({ ...blade, turn }, 158), 64, 60);
  return emblem.centre(medallion('red', size)).text(text, 64, 60, inked('gold', 'brush', 58));
}

/** The sign of a sex, on a medallion. */
export function sexSign(sex: 'male' | 'female'): Sprite {
  const sign = {
    male: [ring(45, 59, 20, 12), line('M58 46L73 31M59 30H74V45', 7.5)],
    female: [ring(52, 42, 20, 12), line('M52 61V83M41 73H63', 7.5)],
  }[sex];
  const finish = { material: 'paper', bevel: 3.5, shadow: [3, 2] } as const;
  return medallion(sex === 'male' ? 'blue' : 'pink', 104).solid(sign, finish);
}

/** The upright ground of a card that shows a companion. */
export function portraitCard(quality: number, width = 150, height = 210): Sprite {
  const { metal, ground } = QUALITIES[quality];
  const card = new Sprite(width, height, 6).sliced(30);
  const [x, y] = [width / 2, height * 0.42];
  card.within(begonia(width, height, 8, 2), () => {
    card.fill(ALL, outward(x, y, 6, height * 0.66, ground));
    card.fill(rays(x, y, 16, height, 14), outward(x, y, 10, height * 0.6, ['#fffff04d', '#fffff000']));
    card.fill([cloud(34, height - 56, 26, 1), cloud(width - 34, height - 56, 26, -1)], faint(ground[0], 0.5));
    card.fill(ALL, downward(height - 50, height, [faint(ground[3], 0), ground[3]]));
  });
  return card
    .solid(rim(width, height, 8, 5), { material: metal, bevel: 2.5, shadow: [3, 2] })
    .solid(inCorners(circle(13, 13, 3.2), width, height), { material: 'gold', bevel: 3, line: 1.1 });
}

/** The rim of a skill's icon in the metal of a quality; the middle is clear. */
export function skillRim(quality: number): Sprite {
  return new Sprite(88, 88, 5).solid(rim(88, 88, 6, 6, 5), {
    material: QUALITIES[quality].metal,
    bevel: 3,
    shadow: [3, 2],
  });
}

/** A picture button: an icon with its name across its foot. */
export function captioned(icon: Icon, text: string, width: number, height: number): Sprite {
  return new Sprite(width, height, 10)
    .centre(onMedallion(icon, 'amber'), width / 2, 37)
    .text(text, width / 2, height - 13, inked('white', 'serif', 20));
}

/** Treasures heaped in a burst of light, for the head of a welcome or an offer. */
export function hoard(heap: [icon: Icon, x: number, y: number, size: number][], width = 560, height = 320): Sprite {
  const [x, y] = [width / 2, height * 0.56];
  const picture = new Sprite(width, height, 6);
  picture.within(begonia(width, height, 8, 1), () => {
    lacquer(picture, LACQUER.red, 22, 0.4);
    picture.fill(rays(x, y, 20, width, 42), outward(x, y, 20, width * 0.6, ['#ffe9a480', '#ffe9a400']));
    picture.fill(ALL, outward(x, y, 0, height * 0.62, ['#fff6c8f0', '#ffc85a80', '#ffc85a00']));
    picture.fill(pair(cloud(76, 70, 52, 1), x), '#ffd87766').centre(pedestal(), x, height - 54);
    for (const [icon, left, top, size] of heap) picture.centre(drawIcon(icon, size), left, top);
  });
  return picture.put(pictureFrame(), 0, 0, width, height);
}
