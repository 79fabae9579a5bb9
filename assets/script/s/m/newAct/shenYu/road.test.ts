import { expect, test } from 'vitest';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { BossN } from '#s/m/boss/BossN';
import { weaken } from '#sandbox/features/domain/beast';
import { frontier, landOf, typeAt } from '#sandbox/features/domain/land';
import { addReport, buffsOf, member, ownCamp, pointsOf } from '#sandbox/features/domain/member';
import { raid } from '#sandbox/features/domain/rivals';
import { attrs, countOf, grant, type Player, sceneOf, whereIs } from '#sandbox/services';
import { ITEM } from '#table/items';
import { TOWN } from '#table/map';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { enterDomain, freeAltars, own } from './domain.fixture';
import { EventInvoke } from './EventInvoke';
import { getOpers, isCanShowOper } from './gridRules';
import { isGrass } from './gridTypes';
import { DOMAIN_ITEM, DOMAIN_TAG, DomainBuff, ReportKind } from './ids';
import { blockOf, cellOf } from './main/domainMap';
import { TipsRecord } from './marks';
import { showSYRtDt } from './reportDetail';
import { ShenYM } from './ShenYM';
import { ShenYN } from './ShenYN';
import { SYBagM } from './SYBagM';
import { GridType, OperType } from './SYConfig';
import { SyMapM } from './SyMapM';
import { SYFBStage, SYStage } from './stages';

const domain = () => ShenYM.I;
const isInside = () => ShenYM.I.isShow;

/** An altar without a holder, whose neighbour is given to the player. */
function altarWithinReach(player: Player): number {
  const [altar] = freeAltars(player);
  const { x, y } = cellOf(altar);
  own(player, blockOf({ x: x + 1, y }));
  return altar;
}

test('land is taken next to the own camp, for action points and merit', async () => {
  const game = await enterDomain();
  const { player } = game;
  const land = landOf(player);
  const next = frontier(land, ownCamp(player)).find((block) => isGrass(typeAt(land, block)) && !land.camps.get(block))!;
  const before = pointsOf(player);
  expect(ShenYN.I.c_C2JSZOccupyBlock(next)).toBe(true);
  expect(ShenYN.I.c_C2JSZOccupyBlock(next), 'a second request waits for the first').toBe(false);
  await game.until('the cell', () => SyMapM.I.isMyBlock(next));
  expect([pointsOf(player) < before, domain().points.getStrength()]).toEqual([true, pointsOf(player)]);
  expect([attrs(player).Shenyu_Military > 0, SyMapM.I.isProtedTime(next)]).toEqual([true, true]);

  const far = [...land.camps.keys()].find(
    (block) => land.camps.get(block) !== ownCamp(player) && isGrass(typeAt(land, block)),
  )!;
  await game.rest();
  ShenYN.I.c_C2JSZOccupyBlock(far);
  await game.see({ text: '只能占领与本阵营相邻的地块' });
});

test('an altar is won, prayed at, emptied and lost, and the report tells of it', async () => {
  const game = await enterDomain();
  const { player } = game;
  const altar = altarWithinReach(player);
  ShenYN.I.c_C2JSZOccupyBlock(altar);
  await game.until('the altar', () => SyMapM.I.isMyBlock(altar), 120);
  ShenYN.I.c_C2JSZBuilding(altar);
  await game.until('its record', () => SyMapM.I.isHolder(altar));
  expect(getOpers(altar, typeAt(landOf(player), altar))).toEqual([
    OperType.Help,
    OperType.Share,
    OperType.Prayer,
    OperType.Forgo,
  ]);

  ShenYN.I.c_C2SSZMine(altar);
  await game.until('the prayer', () => SyMapM.I.isMiner(altar));
  expect(isCanShowOper({ index: altar, gid: typeAt(landOf(player), altar), exgid: 0 })).toBe(false);
  await game.see({ text: '正在祈祷中' });

  const held = countOf(player, DOMAIN_ITEM.essence);
  await game.pass(130);
  expect(SyMapM.I.hasAward()).toBe(true);
  ShenYN.I.c_C2JSZMineReceiveReward();
  await game.until('the income', () => countOf(player, DOMAIN_ITEM.essence) > held);
  await game.until('nothing to be left', () => !SyMapM.I.hasAward());

  raid(player, altar);
  await game.until('the loss', () => !SyMapM.I.isMyBlock(altar) && domain().reports.getUnReadReportsCount() === 1);
  expect(domain().reports.getReportsByIndex(0)).toMatchObject({
    ReportTplId: ReportKind.altar,
    RightButtonParams: [`${altar}`, `${SYStage.WY}`],
  });
});

test('the report of an altar lost in the outer domain leads to no other cell of the inner one', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-15T10:00' });
  addReport(game.player, ReportKind.altar, { LeftButtonParams: ['1'], RightButtonParams: ['500', `${SYStage.WY}`] });
  domain().enterShenYu();
  await game.until('the map', () => SyMapM.SYMap?.begin.isPlaying === true);
  showSYRtDt(domain().reports.getReportsByIndex(0)?.ReportId ?? 0);
  await game.tap({ text: '查看神坛' });
  await game.see({ text: '外域已结束' });
});

test.each([
  ['2025-06-10T09:00', 0, SYFBStage.Normall, false],
  ['2025-06-10T10:00', SYStage.WY, SYFBStage.Normall, true],
  ['2025-06-13T20:05', SYStage.WY, SYFBStage.GQ_PREPARE, true],
  ['2025-06-13T21:00', SYStage.WY, SYFBStage.GQ_OVER, true],
  ['2025-06-15T10:00', SYStage.NY, SYFBStage.Normall, true],
  ['2025-06-20T20:30', SYStage.NY, SYFBStage.TG, true],
  ['2025-06-21T22:00', SYStage.SY_OVER, SYFBStage.TG_OVER, true],
  ['2025-06-22T22:30', SYStage.SY_CLOSE, SYFBStage.Normall, false],
])('at %s the season is in stage %i, dungeon %i, open: %s', async (now, stage, dungeon, isOpen) => {
  const game = await playHeadless({ veteran: 1, now });
  expect([domain().gSyStateOut(), domain().isOpenSy()]).toEqual([stage, isOpen]);
  domain().enterShenYu();
  if (isOpen) await game.until('the domain', isInside);
  else await game.see({ text: '神域暂未开启' });
  expect([isInside(), domain().getSYFBStage()]).toEqual([isOpen, isOpen ? dungeon : SYFBStage.Normall]);
});

test.each([
  ['2025-06-13T20:05', '关隘之战'],
  ['2025-06-20T20:05', '云顶天宫'],
])('whoever comes at %s is shown the entrance of the dungeon %s', async (now, name) => {
  const game = await playHeadless({ veteran: 1, now });
  domain().marks.load([TipsRecord.TERM_ID, TipsRecord.OPEN_NY]);
  domain().enterShenYu();
  await game.see({ text: name, within: 'SYGXZD' });
});

test('a reload inside returns there; the next stage is told; the close leads back to the old map', async () => {
  const game = await enterDomain({ now: '2025-06-15T09:59:50' });
  const before = game.player;
  await game.visit({});
  await game.until('the domain', isInside);
  expect([domain().getSYStage(), attrs(before).MapId]).toEqual([SYStage.WY, 3002]);
  await game.pass(15);
  await game.until('the inner domain', () => domain().getNewSyStage() === SYStage.NY);
  game.player.setNow(Date.parse('2025-06-22T22:00:05+08:00'));
  await game.until('the way back', () => !isInside());
  expect(attrs(game.player).MapId).not.toBe(3002);
});

const TURN = Date.parse('2025-06-15T10:00:01+08:00');

test.each(['while the map loads', 'while its server has forgotten the player'])(
  'the season moves on %s: the inner map comes',
  async (when) => {
    const game = await enterDomain({ now: '2025-06-15T09:59', heralds: 0 });
    const { player } = game;
    if (when !== 'while the map loads') {
      await game.pass(4);
      member(player).isInside = false;
    }
    player.setNow(TURN);
    await game.pass(2);
    if (!member(player).isInside) player.send(ProtoId.S2CReLogin_ID, {});
    await game.until('the temple, which only the inner map has', () =>
      Boolean(SyMapM.I.getBuildIndex(GridType.GentingTemple)),
    );
    expect([domain().getSYStage(), domain().isReLogin()]).toEqual([SYStage.NY, false]);
  },
);

test('the close of the season takes its windows along', async () => {
  const game = await enterDomain({ now: '2025-06-22T21:59', heralds: 0 });
  await game.pass(4);
  await game.tap('checkmap');
  await game.see({ text: '我的位置' });
  game.player.setNow(Date.parse('2025-06-22T22:00:05+08:00'));
  await game.until('the way back', () => !isInside());
  await game.gone({ text: '我的位置' });
  await game.tap('btn_pkg');
  await game.see('Bag');
});

test('a domain that does not take the player back offers the way out', async () => {
  const game = await enterDomain({ heralds: 0 });
  await game.pass(4);
  game.player.faults = { silent: true };
  domain().reLogin();
  await game.pass(0.5);
  game.player.faults = {};
  game.player.send(ProtoId.S2CEnterShenYu_ID, { Tag: DOMAIN_TAG.closed });
  await game.see({ text: '网络连接失败，退出神域再试？' });
  expect(domain().isReLogin()).toBe(false);
  await game.tap({ text: '退出神域' });
  await game.until('the lobby', () => !isInside());
});

test.each([
  ['a member of a sect', true, {}],
  ['whoever is in no sect', false, { sect: 'none' }],
])("the season's letter to %s brings the first chest that was not claimed: %s", async (_, comes, query) => {
  const game = await enterDomain({ domain: 'new', now: '2025-06-22T21:59', ...query });
  expect(member(game.player).hasChest).toBe(false);
  game.player.setNow(Date.parse('2025-06-22T22:00:05+08:00'));
  await game.until('the way back', () => !isInside());
  expect(member(game.player).hasChest).toBe(comes);
});

test('what waits for the entry runs once inside; a silent server offers the way back', async () => {
  const game = await playHeadless({ veteran: 1, domain: 'silent' });
  const runs: boolean[] = [];
  domain().enterShenYu(new EventInvoke(() => runs.push(isInside())));
  await game.until('the domain', isInside);
  E.I.onE(EId.On_SYMap_EnterCompleted);
  E.I.onE(EId.On_SYMap_EnterCompleted);
  expect(runs).toEqual([true]);
  await game.pass(33);
  expect(domain().netStatus()).toBe(false);
  await game.see({ text: '神域网络断开了' });
});

test('a line that breaks on the map leads back to it, and from there to the lobby', async () => {
  const game = await enterDomain({ heralds: 0 });
  const { player } = game;
  const logins = () => player.received(ProtoId.C2SLoginStart_ID).length;
  const before = logins();
  player.drop();
  await game.until('the domain again', () => logins() > before && isInside(), 90);
  await game.pass(4);
  domain().sureExitShenYu();
  await game.until('the lobby', () => !isInside());
  await game.tap('btn_pkg');
  await game.see('Bag');
});

test('the camp beast is hurt by each attack, its boxes open, and its fall opens the temple', async () => {
  const game = await enterDomain({ now: '2025-06-15T12:00' });
  const { player } = game;
  const { beast } = SyMapM.I;
  const building = landOf(player).map.buildings.find(({ type }) => type === GridType.Boss1 + ownCamp(player) - 1)!;
  const block = blockOf(building.cells[0]);
  ShenYN.I.c_C2JSZOccupyBlock(block);
  await game.until('the damage', () => beast.getMyBossHurt() > 0, 120);
  weaken(player, 70);
  ShenYN.I.c_C2JSZShenshouReward(block, 2);
  await game.until('the refusal', () => !ShenYN.I.isAsking(ProtoId.C2JSZShenshouReward_ID));
  ShenYN.I.c_C2JSZShenshouReward(block, 1);
  await game.until('the first box', () => beast.isRecvAward(1));
  expect([beast.isRecvAward(2), beast.isCanEnterTG()]).toEqual([false, false]);
  weaken(player, 0);
  await game.until('the temple', () => beast.isCanEnterTG());
});

test("an order of the domain's bag and a purchase bring action points, which a day limits", async () => {
  const game = await enterDomain();
  const { points } = domain();
  const full = points.getStrength();
  const order = SYBagM.I.bagPlieItems[DOMAIN_ITEM.smallOrder];
  ShenYN.I.c_C2JSZExchange({ ItemID: order.itemData.Id, Count: 2, Param1: 0 });
  await game.until('the points', () => points.getStrength() === full + 20);
  expect(SYBagM.I.getNumByIId(DOMAIN_ITEM.smallOrder)).toBe(18);
  for (let left = points.purchasesLeft(2); left > 0; left--) {
    ShenYN.I.c_C2SShenYuGodAction(2);
    await game.until('a purchase', () => points.purchasesLeft(2) === left - 1);
    await game.rest();
  }
  expect(points.getStrength()).toBe(full + 20 + 3 * points.gBuyXDZGetTiLi(2));
  ShenYN.I.c_C2SShenYuGodAction(2);
  await game.see({ text: '今日购买次数不足' });
});

test('a charm of the bag works at once, one of the shop after a question, and each ends by its time', async () => {
  const game = await enterDomain({ heralds: 0 });
  const { horn, essence } = DOMAIN_ITEM;
  grant(game.player, `${essence}:999|${ITEM.ingot}:9999`);
  const end = () => buffsOf(game.player).find(({ BuffId }) => BuffId === DomainBuff.horn)?.ExpireTime ?? 0;
  ShenYN.I.c_C2JSZExchange({ ItemID: SYBagM.I.bagPlieItems[horn].itemData.Id, Count: 1, Param1: 0 });
  await game.until('the buff', () => domain().buffs.gisHaveOneBuff(DomainBuff.horn));
  const before = end();
  await game.tap('img_btn_shangdian');
  while (!game.shows(`goods${horn}`)) {
    await game.tap('btnRefresh');
    if (game.shows('confirm')) await game.tap('confirm');
  }
  await game.tap(`goods${horn}`);
  await game.see({ text: '已获得同类型BUFF，购买将延长持续时间或叠加次数，是否购买？' });
  await game.tap('confirm');
  await game.until('more time', () => end() === before + 3600);
  expect(SYBagM.I.getNumByIId(horn)).toBe(2);
  game.player.setNow(game.player.now() + 7_300_000);
  await game.until('its end', () => !domain().buffs.gisHaveOneBuff(DomainBuff.horn));
});

test('whoever lacks action orders is led to the shop that sells them', async () => {
  const game = await enterDomain({ heralds: 0 });
  await game.pass(4);
  const order = SYBagM.I.bagPlieItems[DOMAIN_ITEM.greatOrder].itemData;
  ShenYN.I.c_C2JSZExchange({ ItemID: order.Id, Count: order.N, Param1: 0 });
  await game.until('none', () => SYBagM.I.getNumByIId(DOMAIN_ITEM.greatOrder) === 0);
  await game.tap('xdz_di');
  await game.tap({ text: '获取' });
  await game.tap({ text: '神域商店' });
  await game.tap('btnRefresh');
});

test('the window of the action points follows a purchase, and the new day', async () => {
  const game = await enterDomain({ now: '2025-06-10T23:59', heralds: 0 });
  await game.pass(4);
  await game.tap('xdz_di');
  await game.tap('btnuse1');
  await game.see({ text: '仙玉' });
  await game.tap({ text: '购买' });
  await game.see({ text: '购买成功！行动值+50' });
  await game.see({ text: '2/3' });
  game.player.setNow(Date.parse('2025-06-11T00:00:01+08:00'));
  await game.gone({ text: '2/3' });
});

test.each(['scene', 'domain'])(
  'of a boss scene and the domain, asked for at once, the later one holds: the %s first',
  async (first) => {
    const game = await playHeadless({ veteran: 1 });
    const requests = [() => BossN.I.cBHJS(1), () => domain().enterShenYu()];
    for (const request of first === 'scene' ? requests : requests.toReversed()) request();
    await game.pass(10);
    expect([isInside(), sceneOf(game.player) === undefined]).toEqual([first === 'scene', first === 'scene']);
    if (!isInside()) return;
    await game.tap('btn_exit');
    await game.tap({ text: '确定' });
    await game.until('the town again', () => whereIs(game.player).mapId === TOWN);
  },
);

test('the camps hold as much land under the eyes of the player as without him', async () => {
  const game = await enterDomain({ now: '2025-06-16T12:00' });
  const { owners } = landOf(game.player);
  const before = owners.size;
  for (let minute = 0; minute < 20; minute++) {
    game.player.setNow(game.player.now() + 60_000);
    await game.pass(0.1);
  }
  expect(owners.size - before).toBeLessThan(4);

  game.player.setNow(game.player.now() + 24 * 3_600_000);
  await game.visit({});
  await game.until('what the day has brought', () => owners.size - before > 40, 40);
});
