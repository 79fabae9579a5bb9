import { expect, test } from 'vitest';
import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { Turn } from './Turn';

test('the light stops on what was won, and on nothing for a prize that the wheel does not have', async () => {
  const game = await playHeadless({ veteran: 1 });
  const ended: [won: number, lit: number][] = [];
  const prizes = [ITEM.pearl, ITEM.lotus, ITEM.peach, ITEM.trueFire].map((ItemId) => ({ ItemId, ItemNum: 1 }));
  let wheel: Turn | undefined;
  const callFunc = (node: Node) => {
    wheel = node.need('', Turn);
    wheel.setData(0, prizes, (won, marks) => ended.push([won[0].Itemid, marks.findIndex(({ active }) => active)]), 200);
  };
  UIMgr.I.createUi({ prefabName: 'p/m/newAct/zxsy/com/Turn2', parent: GmMgr.I.defaultUI, callFunc });
  await game.until('the wheel', () => wheel !== undefined);
  const draw = async (ItemId: number) => {
    wheel?.startRun();
    wheel?.turnBack({ DrawPrize: [{ Prize: { ItemId, ItemNum: 1 } as never }] });
    await game.until('the wheel stops', () => !wheel?.resetState);
  };
  await draw(ITEM.peach);
  await draw(ITEM.shard);
  expect(ended).toEqual([
    [ITEM.peach, 2],
    [ITEM.shard, -1],
  ]);
});
