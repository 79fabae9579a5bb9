import { ALL, begonia, downward, outward, rays, rim, Sprite } from '#look/interface/paint/index';
import { MEDAL_TONES, type MedalTone, medallion } from '#look/interface/parts/medallions';
import { drawIcon } from './drawIcon';
import type { Icon } from './icon';

/** The cream glow behind whatever lies on a coloured cell. */
export const CELL_HALO = 'rgba(255,255,235,.8)';

/** An activity's button: the icon stands a little proud of its medallion. */
export function onMedallion(icon: Icon, tone: MedalTone, size = 74): Sprite {
  return medallion(tone, size).centre(drawIcon(icon, Math.round(size * 0.76)), size / 2, size * 0.44);
}

/** A skill: the icon glows on a dark tile of its element. */
export function onTile(icon: Icon, tone: MedalTone, size = 80): Sprite {
  const [light, middle, deep] = MEDAL_TONES[tone];
  const tile = new Sprite(size, size, 2);
  const centre = size / 2;
  tile.within(begonia(size, size, 5, 1), () => {
    tile.fill(ALL, outward(centre, centre, 0, size * 0.66, [middle, deep]));
    tile.fill(
      rays(centre, centre, 16, size, size * 0.07),
      outward(centre, centre, 0, size * 0.7, ['#ffffff40', '#ffffff00']),
    );
    tile.centre(drawIcon(icon, Math.round(size * 0.78), light));
    tile.fill(ALL, downward(0, size * 0.3, ['#ffffff38', '#ffffff00']));
  });
  return tile.solid(rim(size, size, 5, 2.5, 4), { material: 'gold', bevel: 1.3, line: 1.2 });
}
