/** What the goods give that no feature takes as they are. Each holds about what the mall asks for it. */
import { ConstItem } from '#s/m/bag/itemKinds';
import { CULTIVATION_ITEM } from './cultivation';
import { LINES } from './grade';
import { ITEM } from './items';

/**
 * Taken by position, the second and fourth of `LINES`. Reordering that list would silently change
 * what pearls and phoenix feathers give.
 */
const [, wing, , precious] = LINES;

const YIELDS: [material: number, gains: [item: number, count: number][]][] = [
  [ITEM.bluePill, [[ITEM.experience, 50]]],
  [ITEM.book, [[ITEM.experience, 50]]],
  [ITEM.gourd, [[ConstItem.ExpPill1, 2]]],
  [ITEM.lingzhi, [[ITEM.pills, 1]]],
  [ITEM.goldOre, [[ITEM.forgeStone, 2]]],
  [ITEM.fang, [[ConstItem.LianQiJingHua, 1]]],
  [ITEM.purplePill, [[CULTIVATION_ITEM.shard, 3]]],
  [
    ITEM.pearl,
    [
      [precious.stone, 2],
      [ITEM.forgeStone, 1],
    ],
  ],
  [ITEM.phoenixFeather, [[wing.stone, 6]]],
  [
    ITEM.trueFire,
    [
      [ConstItem.LianQiJingHua, 50],
      [ITEM.forgeStone, 25],
    ],
  ],
  [ITEM.lotus, [...LINES.map(({ stone }): [number, number] => [stone, 12]), [ITEM.forgeStone, 4]]],
];

/**
 * The material's own id serves as the drop id, and a material with several gains becomes several
 * rows under that id: the pearl has two, the lotus one for each line plus the forge stones.
 */
export const Cfg_Drop = YIELDS.flatMap(([DropId, gains]) =>
  gains.map(([DropItemId, DropNum]) => ({ DropId, DropItemId, DropNum })),
);
