import { expect, test } from 'vitest';
import { loader } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { countOf, grant } from '#sandbox/features/bag';
import { attrs } from '#sandbox/features/role';
import { gearId, ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';

test('the player opens the bag, wears a sword, opens a pouch, sells and extends', async () => {
  const game = await playHeadless();
  const role = attrs(game.player);
  const before = { ...role };
  const sword = `item${gearId(0, 1, 3)}`;
  await game.tap('btn_pkg');
  await game.tap(sword);
  await game.tap('bEquip');
  await game.gone(sword);
  expect(role.FightValue).toBe(before.FightValue + 130);

  await game.tap('btnItm');
  expect(game.shows('foot/volume')).toBe(false);
  await game.tap(`item${ITEM.pouch}`);
  await game.see({ text: '拥有：3' });
  await game.tap('NumSel/steps/minus');
  await game.tap('NumSel/buttons/submit');
  await game.until('the pouches to open', () => countOf(game.player, ITEM.pouch) === 1);
  expect(role.Coin1).toBe(before.Coin1 + 4000);

  await game.tap('foot/buttons/sellBtn');
  await game.tap(`BagSell/page/list/view/content/item${ITEM.gourd}`);
  await game.see({ text: '可获得 300银两' });
  await game.tap('sell');
  await game.gone(`item${ITEM.gourd}`);
  expect(role.Coin1).toBe(before.Coin1 + 4300);

  grant(game.player, [{ IId: ITEM.ingot, N: 20 }]);
  await game.tap('btnEqp');
  await game.tap('bAddVol');
  await game.tap('confirm');
  await game.see({ text: '6/205' });
  expect(role.Coin4).toBe(before.Coin4);

  await game.tap('WinFrm/btn_back');
  ResMgr.I.sweep.purge();
  const kit = ['frame-window-paper', 'lacquer-field', 'round-close', 'cell-8'].map((name) => `i/com/kit/${name}`);
  const worn = [...kit, 'i/m/com/settle/bg_jiesuan2'];
  expect(worn.filter((path) => !loader.get('spriteFrame', path))).toEqual([]);
});
