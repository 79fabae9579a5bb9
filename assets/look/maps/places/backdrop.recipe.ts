/** The sea of clouds that drifts behind some instance maps: three by three tiles that repeat sideways. */
import { crop, type Pixels, recipe } from '#look/workshop/index';
import { mix, seededRandom } from '../geometry/math';
import { photograph, wholeOf, withStudio } from '../studio';
import { TILE_SIZE, tiles } from '../tiles';
import { HEAVEN } from '../world/moods';
import type { Plan } from '../world/Plan';
import { cloudSea } from './cloudSea';

const SIDE = 3 * TILE_SIZE;
/** The clouds repeat by themselves; over this width their shading is faded into its repeat as well. */
const OVERLAP = 256;

const clouds = cloudSea(seededRandom(9), [SIDE - 40, SIDE]);
const plan: Plan = {
  size: [SIDE + OVERLAP, SIDE],
  seed: 1,
  mood: HEAVEN,
  aloft: true,
  things: [-SIDE, 0, SIDE].flatMap((shift) =>
    clouds.map((cloud) => ({ ...cloud, at: [cloud.at[0] + shift, cloud.at[1]] })),
  ),
};

function joinEnds(wide: Pixels): Pixels {
  const { data, width } = wide;
  for (let y = 0; y < SIDE; y++) {
    for (let i = 0; i < OVERLAP * 4; i++) {
      const byte = y * width * 4 + i;
      data[byte] = mix(data[byte + SIDE * 4], data[byte], Math.floor(i / 4) / OVERLAP);
    }
  }
  return crop(wide, { x: 0, y: 0, width: SIDE, height: SIDE });
}

export default [
  recipe('i/m/fuBen/map', plan, async (_, folder) => {
    const wide = await withStudio(plan, (studio) => photograph(studio, wholeOf(plan)));
    return tiles(joinEnds(wide), (key) => `${folder}/${key}`);
  }),
];
