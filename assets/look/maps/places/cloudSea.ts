import type { Point } from '../geometry/camera';
import type { Random, Vec2 } from '../geometry/math';
import { type Thing, thing } from '../things/catalogue';
import { steps } from './sketching';

/** Clouds far below height 0, from beyond the top-left corner of the plan to this point. */
export function cloudSea(random: Random, [right, bottom]: Vec2): Thing[] {
  return steps(-200, bottom, 165).flatMap((y) =>
    steps(-40, right, 270).map((x) => {
      const size = 1.2 + random() * 1.1;
      const at: Point = [x + random() * 200, y + random() * 120];
      return thing('cloud', at, { seed: 1 + Math.floor(random() * 5), level: -150 - size * 42 + random() * 40, size });
    }),
  );
}
