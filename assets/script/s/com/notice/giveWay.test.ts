import { expect, test } from 'vitest';
import { Views } from '#m/ui/Views';
import { attrs, grant, setAttrs } from '#sandbox/services';
import { gearId, ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';

test('a reward popup is not covered: the power notice and the equipment toast come when it has gone', async () => {
  const game = await playHeadless();
  setAttrs(game.player, { FightValue: attrs(game.player).FightValue + 77 });
  await game.see('ZhanLiUp');
  Views.Reward1.Show([{ Itemid: ITEM.silver, Itemnum: 1 }]);
  await game.see('Reward1');
  grant(game.player, { IId: gearId(2, 1, 1), N: 1 });
  await game.pass(0.5);
  expect([game.shows('ZhanLiUp'), game.shows('EquipToast')]).toEqual([false, false]);
  await game.pass(3);
  await game.tap('bConf');
  await game.see({ text: '+77', within: 'ZhanLiUp' }, 2);
  await game.see('EquipToast', 2);
});
