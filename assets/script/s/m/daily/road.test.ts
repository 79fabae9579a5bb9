/*
 * Plays the daily window headless, from the tap to the reward: practice, retrieval, escorts,
 * interceptions, the caravan and the function preview. Apart from the check of `lootOf`, each test
 * starts its own game, and the options of `playHeadless` set the state in which the player begins.
 * The tests tap nodes by name or text, wait with `see`, `gone` or `until`, and compare item counts
 * taken before and after. Where time matters they move the player's clock with `setNow` or let
 * seconds go by with `pass`.
 */
import { expect, test } from 'vitest';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { DAY } from '#m/uts/timeUnits';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { CounterType } from '#s/m/task/TaskType';
import { count, countOf, pay, setAttrs } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { shown, textOf } from '#tools/browser/Sight';
import { ProtoId } from '#types/proto';
import { DailyFn, DailyPage, DailyTab, Interception, TradeState } from './ids';
import { PraM } from './PraM';
import { PraN } from './PraN';
import { lootOf } from './rules';
import { ShenVM } from './ShenVM';
import { TradeM } from './TradeM';
import { TradeN } from './TradeN';
import { Daily } from './v/Daily';
import { RobSN } from './v/escort/RobSN';
import { ShenNv } from './v/escort/ShenNv';
import { TradeMap } from './v/trade/TradeMap';

type Game = Awaited<ReturnType<typeof playHeadless>>;

/**
 * Limits the search to the tab bar, so that the same words elsewhere in the window are not tapped.
 */
const tab = (text: string) => ({ text, within: 'foot/tabs' });

async function openActivities(game: Game): Promise<void> {
  await game.tap('bRiCh');
  await game.tap(tab('活动'));
}

/** Taps her once she is in the open, and holds the others still and out of the way. */
async function tapWalker(game: Game, userId: number): Promise<void> {
  await game.see('ShenNv/field');
  await game.pass(0.5);
  // The wanted walker is stopped too, since a walk still running would carry her away from x 0
  // before the tap. The node name, `walker` plus the user id, is what links her to her record.
  for (const walker of Daily.I?.node.getComponentsInChildren(ShenNv)[0].field.children ?? []) {
    walker.stopAllActions();
    walker.setPosition(walker.name === `walker${userId}` ? 0 : -250, 0);
  }
  await game.tap(`walker${userId}`);
}

test('a task raises the points, tiers are claimed, and the book rises', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('bRiCh');
  await game.see({ text: 'Lv.1' });
  const power = RoleM.I.d.FightValue;
  await game.pass(5);
  expect(RDM.I.isRed(RId.Pra_MR)).toBe(true);
  await game.tap('BT_SJ');
  await game.see({ text: 'Lv.2' });
  await game.pass(2);
  // A lower bound, so any further gain in power in the meantime does not break the test.
  expect(RoleM.I.d.FightValue).toBeGreaterThanOrEqual(power + 240);
  expect(RDM.I.isRed(RId.Pra_MR)).toBe(false);
  // The same button must now refuse for want of practice experience, which agrees with the badge
  // that has just gone out.
  await game.tap('BT_SJ');
  await game.see({ text: '修炼经验不足' });

  await game.tap(tab('活动'));
  // Three complete escorts use up the day, so the next `begin` brings only a message.
  for (let escort = 0; escort < 3; escort++) {
    for (const button of ['begin', 'finish', { text: '确定' }, 'Bt_LJ']) await game.tap(button);
  }
  await game.tap('begin');
  await game.see({ text: '今日护送次数已用完' });
  await game.tap(tab('修炼'));
  // The points stand at 40 here; after the change of day further down the same reading is back at
  // 10.
  expect(PraM.I.getDExp()[0].Cur).toBe(40);
  const silver = countOf(game.player, ITEM.silver);
  const pouches = countOf(game.player, ITEM.pouch);
  await game.tap('tier0/click');
  await game.see('tier0/SpriteGain');
  await game.tap('Bt_Mz');
  await game.see({ text: '每周日0点更新' });
  await game.tap('tier0/click');
  // Both counts were taken before the first claim, so 20,000 silver and 2 pouches are the sum of
  // two tiers: `tier0` of the day and, after `Bt_Mz` has switched the list, `tier0` of the week.
  expect([countOf(game.player, ITEM.silver) - silver, countOf(game.player, ITEM.pouch) - pouches]).toEqual([20_000, 2]);

  // `DAY` is in seconds and the clock in milliseconds, hence the factor.
  game.player.setNow(game.player.now() + DAY * 1000);
  await game.until('a new day', () => PraM.I.getDExp()[0].Cur === 10, 40);
  await game.tap('XLZH');
  await game.see({ text: '通关关卡(可找回5次)' });
  // Retrieval offers what was left undone the day before. The escorts were used up, so they must
  // be missing from the list, and so must the login.
  expect(game.texts('PraFnd').join()).not.toMatch(/护送神女|登录游戏/);
});

// `one` is the ingot price of the tapped row and `all` that of the whole list with this row in it.
// `gained` is the least that must have come in after both purchases.
test.each([
  {
    vip: 3,
    toggle: 'ZIZH',
    row: 2,
    one: 40,
    all: 220,
    // A function, because the same test reads it before and after, as silver in one case and as
    // practice experience in the other.
    gain: (game: Game) => countOf(game.player, ITEM.silver),
    gained: 112_000,
  },
  { vip: 4, toggle: 'XLZH', row: 1, one: 5, all: 75, gain: () => PraM.I.exp, gained: 150 },
])('VIP $vip buys back one row of $toggle, then all', async ({ vip, toggle, row, one, all, gain, gained }) => {
  const game = await playHeadless({ veteran: 1, vip });
  await game.tap('bRiCh');
  await game.tap(toggle);
  const ingots = countOf(game.player, ITEM.ingot);
  const before = gain(game);
  await game.tap(`offer${row}/Bt_ZH`);
  await game.tap('Bt_Find');
  await game.gone('FindUI');
  expect(ingots - countOf(game.player, ITEM.ingot)).toBe(one);
  await game.tap('findAll');
  // The row already bought must have left the total: 220 - 40 asks for 180 ingots, and 75 - 5 for
  // 70.
  await game.see({ text: `是否花费${all - one}` });
  await game.tap('Bt_Find');
  // With nothing left to buy back, the list closes by itself and the practice page returns.
  await game.gone(toggle);
  await game.see('Practi');
  expect(ingots - countOf(game.player, ITEM.ingot)).toBe(all);
  expect(gain(game) - before).toBeGreaterThanOrEqual(gained);
});

test('a refreshed and blessed escort pays its raised reward', async () => {
  const game = await playHeadless({ veteran: 1 });
  await openActivities(game);
  await game.tap('refresh');
  await game.see({ text: '免费1次' });
  for (const button of ['best', { text: '确定' }, 'bless', 'blessing2/BtnPrey', 'blessing1/BtnPrey'])
    await game.tap(button);
  // After the second blessing the first is refused, while the step up to the third stays open.
  await game.see({ text: '已祈福更高的档位' });
  for (const button of ['blessing3/BtnPrey', { text: '确定' }]) await game.tap(button);
  await game.see('blessing3/SpritePrey');
  await game.tap('btn_close');
  await game.tap('begin');
  await tapWalker(game, RoleM.I.d.UserId);
  // The player's own escort walks in the field like the others, but a tap on it must not lead to a
  // fight.
  await game.see({ text: '您不可以拦截自己' });
  const feathers = countOf(game.player, ITEM.feather);
  for (const button of ['finish', { text: '确定' }, 'Bt_LJ']) await game.tap(button);
  await game.see('begin');
  // The raised reward is half as much again: 36 * 1.5 makes exactly 54 feathers.
  expect(countOf(game.player, ITEM.feather) - feathers).toBe(36 * 1.5);
  expect(game.shows(`walker${RoleM.I.d.UserId}`)).toBe(false);
});

test('the robbed player takes revenge, and intercepts another', async () => {
  const game = await playHeadless({ veteran: 1, escort: 'robbed' });
  // The robber is an even match otherwise.
  setAttrs(game.player, { Hp: 10_000_000, Atk: 1_000_000 });
  const feathers = countOf(game.player, ITEM.feather);
  await game.see('Bt_BJ', 30);
  for (const button of ['Bt_BJ', 'Bt_FC', 'attack']) await game.tap(button);
  // The window gives way to the fight; the long wait that follows leaves time for the fight to
  // end.
  await game.gone('Daily');
  await game.see('RobRcd', 120);
  // A record whose revenge is no longer open loses its button.
  await game.gone('Bt_FC');
  expect(countOf(game.player, ITEM.feather) - feathers).toBe(4);

  await game.tap('btn_close');
  // The map is keyed by user id, so this takes the first escort in the field.
  const [victim] = ShenVM.I.CyPIfMp.keys();
  await tapWalker(game, victim);
  await game.tap('attack');
  await game.gone('Daily');
  // The next test reads the same 3/4 after a single interception, so the revenge fought before
  // this one has used none up.
  await game.see({ text: '拦截次数：3/4' }, 120);
  // A second attempt on the same player is refused, and the record keeps `Interception.done`.
  await tapWalker(game, victim);
  await game.see({ text: '已拦截过该玩家' });
  expect(ShenVM.I.CyPIfMp.get(victim)?.C).toBe(Interception.done);
});

test('an interception pays what its dialog promises, also when the double hours end on the way', async () => {
  const game = await playHeadless({ veteran: 1, escort: 'running', now: '2025-06-11T21:59' });
  // Two minutes carry the clock from 21:59 to 22:01, across the end of the double hours. What the
  // dialog promises and what is paid must still follow the same reckoning.
  game.player.setNow(game.player.now() + 120_000);
  await openActivities(game);
  const [victim] = ShenVM.I.CyPIfMp.keys();
  await tapWalker(game, victim);
  await game.see('attack');
  const [dialog] = GmMgr.I.defaultUI.getComponentsInChildren(RobSN);
  // A text that is no number becomes NaN and an empty one 0; the filter drops both, which leaves
  // the first real amount. It is compared with silver below, so silver has to come first in the
  // loot.
  const [promised] = shown(dialog.loot)
    .map((node) => Number(textOf(node)))
    .filter(Boolean);
  const silver = countOf(game.player, ITEM.silver);
  await game.tap('attack');
  await game.gone('Daily');
  await game.see({ text: '拦截次数：3/4' }, 120);
  expect(countOf(game.player, ITEM.silver) - silver).toBe(promised);
});

// The percentage is 20. Without protection 10 pieces lose 2, doubled 4. Protection 5000 leaves
// half of that, 1. At 6000 the result is 0.8, which is rounded down to 0 and filtered out, so the
// list is empty and the amount undefined. At 10,000 nothing would be left to take, and `lootOf`
// then reckons as if there were no protection: 2 again.
test.each([
  [0, false, 2],
  [0, true, 4],
  [5000, false, 1],
  [6000, false, undefined],
  [10_000, false, 2],
])('of ten pieces under protection %i, doubled %s, an interception takes %s', (protect, isDouble, taken) => {
  expect(lootOf([{ id: 3, num: 10 }], 20, protect, isDouble)[0]?.num).toBe(taken);
});

test('the caravan travels, trades and returns, and its notice opens the trade page of an open window', async () => {
  const game = await playHeadless({ veteran: 1 });
  await openActivities(game);
  await game.tap('tradeTab');
  const ore = countOf(game.player, ITEM.goldOre);
  await game.tap('ticket2/buy');
  // The test watches the position of the map node `mSelf`: while the caravan travels, this node
  // has to shift.
  const map = Daily.I?.node.getComponentsInChildren(TradeMap)[0].mSelf;
  const start = [map?.x, map?.y];
  await game.pass(4);
  expect([map?.x, map?.y]).not.toEqual(start);
  await game.see({ text: '交易中' }, 30);
  // Leaves the trade page before the caravan is back, so that its return happens while another
  // page is in front.
  await game.tap('escortTab');
  game.player.setNow(game.player.now() + 600_000);
  await game.until('its return', () => TradeM.I.gState() === TradeState.UnGetPrize);
  // The return alone must not fetch the prize; that waits until the trade page is shown.
  expect(game.player.received(ProtoId.C2SGetBusinessPrize_ID)).toHaveLength(0);

  // The window is open already, so this call has to switch the page inside it.
  Daily.Show(DailyTab.activities, DailyPage.trade);
  await game.see({ text: '本次跑商使用白银商票，跑商完成！' });
  await game.see({ text: '意外收获' });
  await game.gone('Reward1');
  expect([countOf(game.player, ITEM.goldOre) - ore, TradeM.I._isGetR]).toEqual([3, false]);
});

test('a caravan travels on over a short cut of the line, rests over a long one, and is finished from there', async () => {
  const game = await playHeadless({ veteran: 1, trade: 'move' });
  const openTrade = async () => {
    await openActivities(game);
    await game.tap('tradeTab');
  };
  // A new visit without changes is the short cut of the line: the caravan must still be travelling
  // afterwards.
  await game.visit({});
  await game.inGame();
  await openTrade();
  await game.until('it travels', () => TradeM.I.isTravelling());

  // The long cut: the line drops and ten minutes go by, after which the run is found in state
  // `Offline`.
  game.player.drop();
  game.player.setNow(game.player.now() + 600_000);
  await game.until('the line is back', () => TradeM.I.gState() === TradeState.Offline);
  await openTrade();
  for (const button of ['BtnOneKey', { text: '确定' }]) await game.tap(button);
  await game.see({ text: '跑商完成', within: 'Reward1' });
});

test('a caravan that comes home after midnight counts for the day on which it left', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-11T23:59:50' });
  const counted = () => PraM.I.getTasks(false).find(({ LinkTo }) => LinkTo === DailyFn.trade)?.Num;
  // Sent straight through the packet handler, so none of the ten seconds left before midnight go
  // into taps.
  TradeN.I.CStart(1);
  await game.until('it travels', () => TradeM.I.isTravelling());
  // The run counts from its start, not from its return.
  expect(counted()).toBe('1/3');
  game.player.setNow(game.player.now() + 600_000);
  await game.until('its return', () => TradeM.I.gState() === TradeState.UnGetPrize);
  // The caravan came home on the new day, yet that day must begin at 0/3.
  await game.until('a new day', () => counted() === '0/3');
});

test('a run that rested offline goes on, and is finished with one key', async () => {
  const game = await playHeadless({ veteran: 1, trade: 'offline' });
  await openActivities(game);
  const jade = countOf(game.player, ITEM.jade);
  for (const button of ['tradeTab', 'goOn', 'BtnOneKey', { text: '确定' }, 'bConf']) await game.tap(button);
  await game.see({ text: '今日次数：2/3' });
  // The 15 jade are the whole cost, for `goOn` and `BtnOneKey` together.
  await game.see('ticket1');
  expect(jade - countOf(game.player, ITEM.jade)).toBe(15);
});

// The last column is the number of requests that reach the server: none for a ticket without
// silver, one for the early finish without jade. Both cases must end at the panel that names the
// sources.
test.each([
  ['a run', '', ITEM.silver, ['ticket1/buy'], 0],
  ['its end', 'offline', ITEM.jade, ['BtnOneKey', { text: '确定' }], 1],
])('whoever cannot pay for %s reads where the money comes from', async (_, trade, IId, buttons, sent) => {
  const game = await playHeadless({ veteran: 1, trade });
  await openActivities(game);
  await game.tap('tradeTab');
  // Empties the purse by paying out exactly what is in it.
  pay(game.player, { IId, N: countOf(game.player, IId) });
  await game.rest();
  for (const button of buttons) await game.tap(button);
  await game.see('ItemSourcePanel');
  const requests = [ProtoId.C2SStartBusiness_ID, ProtoId.C2SFastBusiness_ID];
  expect(requests.flatMap((id) => game.player.received<unknown>(id))).toHaveLength(sent);
});

test('the lobby tip opens the preview, and a gift is claimed once', async () => {
  const game = await playHeadless({ level: 3 });
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('nodeTm');
  await game.tap('FunOpen/claim');
  await game.see({ text: '角色达到6级开启' });
  expect(countOf(game.player, ITEM.ingot) - ingots).toBe(10);
  // A fresh visit shows that the claim is remembered beyond the session in which it was made.
  await game.visit({});
  await game.tap('nodeTm');
  await game.see({ text: '已领取' });
});

test('what has not opened yet is no practice, and its tab wears a lock until then', async () => {
  const game = await playHeadless({ level: 37 });
  await game.tap('bRiCh');
  await game.see({ text: '护送神女' });
  // At level 37 the escort is listed as practice and the caravan is not; level 38 brings it.
  expect(game.shows({ text: '派出商队' })).toBe(false);
  await game.tap(tab('活动'));
  await game.see('tradeTab/lock');
  // The level rises while the window is open, so the lock has to go without reopening it.
  setAttrs(game.player, { Level: 38 });
  await game.gone('tradeTab/lock');
  await game.tap(tab('修炼'));
  await game.see({ text: '派出商队' });
});

test('practice points are not sold to a full book', async () => {
  const game = await playHeadless({ veteran: 1, book: 'full' });
  const ingots = countOf(game.player, ITEM.ingot);
  // Calls the request directly, past the buttons of the page, so the refusal cannot rest on a
  // hidden button.
  PraN.I.findXL();
  await game.see({ text: '已达到最高等级' });
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots);
});

test('the price of a whole list is not paid for the list of the next day', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-11T23:59:40' });
  const ingots = countOf(game.player, ITEM.ingot);
  // One deed less is left over from this day than from the one before.
  count(game.player, CounterType.QuickGains);
  await game.tap('bRiCh');
  await game.tap('ZIZH');
  await game.tap({ text: '一键找回' });
  await game.see('PraOFd');
  // These 20 seconds lead from 23:59:40 to midnight with the dialog open. It must close unasked,
  // because its price belongs to the list of the day that has ended.
  await game.pass(20);
  await game.gone('PraOFd');
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots);
});
