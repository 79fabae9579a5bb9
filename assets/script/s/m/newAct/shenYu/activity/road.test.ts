import { expect, test, vi } from 'vitest';
import { Config } from '#m/cfg/Config';
import { NetMgr } from '#m/net/NetMgr';
import { Game } from '#m/sdk/Game';
import { page } from '#page/page';
import { WISH_ACT } from '#s/m/dragon/ids';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { ShopN } from '#s/m/shop/ShopN';
import { countDeed, Deed } from '#sandbox/features/domain/deeds';
import { heldInDomain, pointsOf } from '#sandbox/features/domain/member';
import { huntState } from '#sandbox/features/huntDraws';
import { waitingInMail } from '#sandbox/features/mail';
import { amountsOf, attrs, countOf, grant } from '#sandbox/services';
import { ITEM } from '#table/items';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { DOMAIN_ITEM } from '../ids';
import { ShenYM } from '../ShenYM';
import { SYActCfg } from './SYActCfg';
import { SYActM } from './SYActM';
import { SYActN } from './SYActN';
import { SYCptM } from './SYCptM';
import { SYShpM } from './SYShpM';

const { essence, smallOrder, chest } = DOMAIN_ITEM;

async function enterDomain(query = {}): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1, ...query });
  ShenYM.I.enterShenYu();
  await game.see('Stage', 60);
  return game;
}

/** By the lobby's second entrance. */
async function openActivities(query = {}): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('act451');
  await game.tap({ text: '前往' });
  await game.see('SYActKH', 60);
  return game;
}

test('a day is signed once, and a recharge earns its row', async () => {
  const game = await openActivities();
  const { player } = game;
  await game.tap('day1');
  await game.see({ text: '已签到' });
  expect(countOf(player, essence)).toBe(50);
  await game.tap('day2');
  await game.tap('InfItm/btnClose');

  await game.tap({ text: '累充' });
  await game.tap('SYPnTR/go');
  await game.tap('charge4');
  await game.tap('btn_back');
  for (const _row of [6, 30]) await game.tap('SYPnTR/get');
  expect(countOf(player, essence)).toBe(50 + 150 + 300);
});

test.each([
  [40, 5],
  [26, 2],
])('%i wishes are ranked, and the place has its own reward once the ranking is final', async (wishes, chests) => {
  const game = await openActivities({ now: '2025-06-21T23:00' });
  huntState(game.player, WISH_ACT).TotalTimes = wishes;
  await game.tap({ text: '许愿榜' });
  await game.tap({ text: '阵营榜' });
  await game.see({ text: '阵营排名' });
  await game.tap({ text: '个人榜' });
  await game.see({ text: `${10 * wishes}` });
  await game.tap('ranks/gain');
  await game.see('ranks/received');
  expect(countOf(game.player, chest)).toBe(chests);
});

test('whoever is too young for wishes is led from their ranking to where a dragon comes from', async () => {
  const game = await openActivities({ level: 80 });
  await game.tap({ text: '许愿榜' });
  await game.tap('KuaFWh/Btn');
  await game.see({ text: '使用【神秘的蛋蛋】来召唤神龙降临' });
  await game.tap({ text: '前往' });
  await game.see('SYSW');
});

test('tasks raise the pass; both its rows are claimed; the pass and levels are bought', async () => {
  const game = await openActivities();
  const { player } = game;
  const pass = () => SYActM.I.getActDataTrea();
  await game.tap({ text: '战令', within: 'foot' });
  await game.see('level1');
  countDeed(player, Deed.land, 5);
  countDeed(player, Deed.prayer, 1);
  await game.tap('LabelGo');
  await game.tap('Type1/gain');
  await game.tap('Type2/gain');
  await game.tap('SYTrUp');
  expect([pass().Exp, pass().Level]).toEqual([120, 1]);

  await game.tap({ text: '等级奖励' });
  await game.until('the badge', () => RDM.I.isRed(RId.SYAct_Trea_Level));
  await game.tap('level1/free');
  expect([pass().RewardGR, countOf(player, essence)]).toEqual([1, 20]);
  const orders = heldInDomain(player, smallOrder);
  await game.tap('Btn2');
  await game.tap('SYTrAt/Btn1');
  await game.gone('SYTrAt');
  await game.tap('level1/bought');
  expect([pass().RewardSR, heldInDomain(player, smallOrder)]).toEqual([1, orders + 1]);

  await game.pass(1);
  expect(RDM.I.isRed(RId.SYAct_Trea_Level)).toBe(false);

  const jade = attrs(player).Coin3;
  await game.tap('Btn3');
  await game.tap('SYTrBy/buy');
  await game.tap('SYTrUp');
  expect([pass().Level, attrs(player).Coin3]).toEqual([2, jade - 30]);
});

test('the pass is sold once, and money that comes for a second one brings jade by mail', async () => {
  const game = await openActivities({ gm: 1 });
  const Gid = SYActCfg.pass!.GoodsId;
  const pay = vi.spyOn(Game.I, 'pay').mockReturnValue();
  ShopN.I.cOrder(Gid);
  await game.pass(1);
  NetMgr.I.sendMessage(ProtoId.C2SGM_ID, { Data: `buy@${Gid}` });
  await game.pass(1);
  page.SDK?.pay(pay.mock.calls[0][0].data);
  await game.pass(1);
  ShopN.I.cOrder(Gid);
  await game.pass(1);
  expect([pay.mock.calls.length, SYActM.I.getActDataTrea().BuyTimes]).toEqual([1, 1]);
  expect(amountsOf(waitingInMail(game.player))).toContainEqual({ IId: ITEM.jade, N: 680 });
});

test('levels of the pass that are asked for too late cost nothing', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-22T22:00:01' });
  const { player } = game;
  const jade = attrs(player).Coin3;
  SYActN.I.c_C2JSZPassCheckBuyLevel(1, () => {});
  await game.pass(1);
  expect(attrs(player).Coin3).toBe(jade);
});

test.each([
  ['2025-06-11T12:00', '外域', [Deed.land, Deed.prayer], 300],
  ['2025-06-15T12:00', '内域', [Deed.land, Deed.beast], 500],
  // Each camp has its beast by now, which cannot be attacked any more.
  ['2025-06-21T12:00', '内域', [Deed.land], 500],
])('at %s the tasks of the stage %s are done and claimed', async (now, tab, deeds, prize) => {
  const game = await enterDomain({ now });
  await game.tap('img_btn_saiji');
  await game.see('SYCpt');
  if (tab === '外域') {
    await game.tap({ text: '内域' });
    await game.see({ text: '第二阶段未开启' });
  }
  await game.tap('lab_goto');
  await game.gone('SYCpt');
  await game.tap('img_btn_saiji');
  const stage = tab === '外域' ? 1 : 2;
  expect(game.shows('btnGain')).toBe(false);
  for (const deed of deeds) countDeed(game.player, deed, 40);
  await game.tap('btnGain');
  await game.see('SYCpt/received');
  expect([countOf(game.player, essence), SYCptM.I.gSZTask(stage).every(({ S }) => S)]).toEqual([prize, true]);
});

test("the domain's shop sells each place once, and is refreshed", async () => {
  const game = await enterDomain();
  const { player } = game;
  grant(player, `${essence}:9999|${chest}:99`);
  await game.tap('img_btn_shangdian');
  const order = SYShpM.I.gShopList().find(({ Id }) =>
    Config.I.Cfg_ShenyuShopGood_Data[Id]?.Item.startsWith(`${smallOrder}:`),
  );
  expect(order).toBeDefined();
  await game.tap(`goods${smallOrder}`);
  await game.tap('confirm');
  await game.see({ text: '获得 行动令' });
  await game.see('SyShop/soldOut');
  expect(SYShpM.I.gShopList().filter(({ Bought }) => Bought)).toHaveLength(1);
  await game.tap('btnRefresh');
  await game.gone('SyShop/soldOut');
  expect(attrs(player).ShenyuShop_RefreshCount).toBe(1);
});

test("the domain's bag shows its stacks, and uses them", async () => {
  const game = await enterDomain();
  const { player } = game;
  const points = pointsOf(player);
  const orders = heldInDomain(player, smallOrder);
  await game.tap({ text: '背包' });
  await game.tap(`SYBag/item${smallOrder}`);
  await game.tap('InfItm/min');
  await game.tap({ text: '使用' });
  await game.until('the points', () => pointsOf(player) === points + 10);
  expect(heldInDomain(player, smallOrder)).toBe(orders - 1);
  await game.see({ text: String(orders - 1), within: 'SYBag' });
});
