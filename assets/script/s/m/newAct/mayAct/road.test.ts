import { expect, test } from 'vitest';
import { Config } from '#m/cfg/Config';
import { String2Items } from '#m/uts/itemTexts';
import { MarryM } from '#s/m/marry/MarryM';
import { RushN } from '#s/m/xinFCB/RushN';
import { countOf, GROUP, grant } from '#sandbox/services';
import { ITEM } from '#table/items';
import { RING_TASK } from '#table/marriageSeason';
import { WED_ITEM } from '#table/marry';
import { titleItem } from '#table/title';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { MarriageAct } from './ids';

test('two rings are bought and one is earned; goods that arrive lead back to the first', async () => {
  const game = await playHeadless({ veteran: 1, day: 71 });
  const ring = (at: number) => countOf(game.player, WED_ITEM.ring + at);
  const before = [2, 3].map(ring);
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${MarriageAct.season}`);
  await game.tap(`task${10 * MarriageAct.recharges}/go`);
  await game.tap('charge9');
  await game.pass(1);
  await game.tap('btn_back');
  const jade = countOf(game.player, ITEM.jade);
  await game.tap(`task${10 * MarriageAct.recharges}/get`);
  await game.until('the first prize', () => countOf(game.player, ITEM.jade) === jade + 60);

  await game.tap('WinFrm/1');
  for (const at of [0, 1]) {
    await game.tap(`ring${at}`);
    await game.tap('buy');
    await game.see({ text: '已卖完' });
  }
  expect([2, 3].map(ring)).toEqual(before.map((count) => count + 1));

  await game.tap('ring2');
  RushN.I.CActShop(MarriageAct.firstRing);
  await game.see({ text: '已卖完' });
  await game.tap('ring2');
  await game.tap('buy');
  await game.see({ text: '已领取' });
  expect(game.player.received(ProtoId.C2SActShopBuy_ID)).toHaveLength(2);
});

test('the gift for recharges opens in the bag, and holds what its page shows', async () => {
  const game = await playHeadless();
  const [{ Prize }] = RING_TASK;
  const [box] = String2Items(Prize);
  const shown = String2Items(Config.I.GetCfgItem(box.id)?.Contain);
  const held = () => shown.map(({ id }) => countOf(game.player, id));
  const before = held();
  grant(game.player, Prize);
  await game.tap('btn_pkg');
  await game.tap('btnItm');
  await game.tap(`item${box.id}`);
  await game.tap('btn_use');
  await game.until('the box to open', () => countOf(game.player, box.id) === 0);
  expect(held()).toEqual(shown.map(({ num }, at) => before[at] + num));
});

test('whoever marries during the season may claim its title', async () => {
  const game = await playHeadless({ veteran: 1, day: 71, marry: 'single' });
  const title = titleItem(300_105);
  const held = countOf(game.player, title);
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${MarriageAct.season}`);
  await game.tap('WinFrm/2');
  await game.tap('GdMary/go');
  await game.tap('seek');
  await game.type('FndPtn/field', MarryM.I.M_WedTie_Data.flat()[0].Nick);
  await game.tap('find');
  await game.tap('propose');
  await game.tap('spares/choose');
  await game.tap('send');
  await game.see({ text: '结缘天数:0天' });
  await game.tap('btn_back');
  await game.tap('GdMary/get');
  await game.see('GdMary/taken');
  expect(countOf(game.player, title)).toBe(held + 1);
});
