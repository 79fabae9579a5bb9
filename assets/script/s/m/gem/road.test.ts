import { expect, test } from 'vitest';
import { Link } from '#m/mgr/Link';
import { Views } from '#m/ui/Views';
import { DAY } from '#m/uts/timeUnits';
import { raiseLevel } from '#sandbox/features/level';
import { attrs, countOf, secondsOf } from '#sandbox/services';
import { STONES } from '#table/treasure';
import { playHeadless } from '#tests/support/headless';
import { GemM } from './GemM';
import { GemFn, OWN } from './ids';

test('the lamp is activated, takes and raises a stone, and grants a wish', async () => {
  const game = await playHeadless({ veteran: 1 });
  const role = attrs(game.player);
  const before = role.FightValue;
  await game.tap('btn_MainRole');
  await game.tap('BShenD');
  await game.tap('NdJH');
  const base = GemM.I.getLampAttrVSkil(OWN).attr.fightValue;
  await game.tap('socket2');
  await game.tap({ text: '镶嵌' });
  await game.tap({ text: '升级', within: 'stonePanel' });
  expect(countOf(game.player, STONES[1].item)).toBe(17);
  expect(GemM.I.getLampAttrVSkil(OWN).attr.fightValue).toBeCloseTo(base * 1.1);
  expect(role.FightValue).toBeGreaterThan(before + base);

  Views.AlaTip.Show(7);
  await game.tap('btnClose');
  expect(GemM.I.getLampInfo(OWN)).toMatchObject([{ Pos: 2, Level: 2 }]);

  await game.tap('btnWish');
  await game.tap('Bt_XY');
  await game.tap('Bt_XY');
  await game.see('PrizeSP', 30);
  await game.gone('PrizeSP');
  const lit = [1, 2, 3, 4, 5, 6].filter((id) => game.shows(`wish${id}/SpriteSel1`));
  expect(lit).toEqual([GemM.I.getLampWishId()]);
  expect(game.texts('Bt_2')[0]).toMatch(/11:59:\d\d/);
  game.player.setNow(game.player.now() + DAY * 1000);
  await game.tap('skTog', 90);
  await game.tap('Bt_XY');
  await game.see('PrizeSP', 4);
});

test('one key claims what the PiXiu and the amulet have ready', async () => {
  const game = await playHeadless({ veteran: 1 });
  const role = attrs(game.player);
  const before = { ...role };
  await game.tap('btn_MainRole');
  for (const [button, ready, done] of [
    ['ZCPX', '可领取', '已领取'],
    ['ZLHF', '可激活', '已激活'],
  ]) {
    await game.tap(button);
    await game.see({ text: ready });
    await game.tap('btnClaim');
    await game.see({ text: done });
    expect(game.shows({ text: ready })).toBe(false);
    await game.tap('btnClose');
  }
  expect(role.Coin4 - before.Coin4).toBe(GemM.I.getPXSkilInfo(OWN).Money);
  expect(role.Coin4).toBeGreaterThan(before.Coin4);
  expect(role.FightValue).toBeGreaterThan(before.FightValue);
});

test('the cup runs out under an open tip', async () => {
  const game = await playHeadless({ veteran: 1, cup: 'active' });
  await game.tap('btn_MainRole');
  await game.tap('Bt_Cup');
  await game.see('countdown');
  expect(game.shows('BT_act')).toBe(false);
  game.player.setNow(game.player.now() + 8 * DAY * 1000);
  await game.see('BT_act', 90);
  await game.see({ text: '已过期' });
});

test('the guard spirit is presented when its function opens', async () => {
  const game = await playHeadless();
  raiseLevel(game.player, 30);
  await game.tap('btnGuard', 90);
  await game.see({ text: '7天有效期' });
  await game.tap('btnTake');
  await game.see({ text: '恭喜激活守护精灵' });

  // Without the week card, which allows to renew it, that card is offered.
  Views.ElfTip.Show(true);
  await game.tap('btnTake');
  await game.see({ text: '逍遥周卡' });
});

test('a guard spirit that has run out is renewed from the notice bar, and again from its tip', async () => {
  const game = await playHeadless({ veteran: 1, guard: 'expired' });
  const role = attrs(game.player);
  const jade = role.Coin3;
  const now = secondsOf(game.player);
  await game.tap('btnGuard');
  await game.tap({ text: '续费精灵' });
  await game.tap('confirm');
  Link.I.To(GemFn.guard);
  await game.tap('BT_XF');
  await game.tap('confirm');
  expect([role.Coin3, Math.round((role.Guard - now) / DAY)]).toEqual([jade - 2 * 198, 60]);
  expect(game.texts('panel').join()).toMatch(/剩余时间：(59|60)天/);
});
