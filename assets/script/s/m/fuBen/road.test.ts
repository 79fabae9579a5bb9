import { expect, test } from 'vitest';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { Link } from '#m/mgr/Link';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { NetMgr } from '#m/net/NetMgr';
import { String2Items } from '#m/uts/itemTexts';
import { DAY } from '#m/uts/timeUnits';
import { BossFn } from '#s/m/boss/ids';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import {
  attrs,
  countOf,
  isFighting,
  type Player,
  secondsOf,
  setAttrs,
  startFight,
  tables,
  whereIs,
} from '#sandbox/services';
import { MATERIALS, SPADES } from '#table/dungeon';
import { ITEM, SOURCE } from '#table/items';
import { TOWN } from '#table/map';
import { MONSTER_IDS } from '#table/monsters';
import { dropLine } from '#tests/support/cuts';
import { playHeadless } from '#tests/support/headless';
import { type MessageId, ProtoId } from '#types/proto';
import { DungeonFn } from './ids';
import { MatM } from './material/MatM';
import { ToweN } from './paTa/ToweN';
import { TOWERTYPE } from './paTa/towers';
import { TeamM } from './team/TeamM';
import { TEAM_TABS } from './team/tabs';
import { TestM } from './test/TestM';
import { TreaM } from './treasu/TreaM';
import { TreaN } from './treasu/TreaN';

const MOUNT_PILL = 108_010;
const LQ = BATTLE_TYPE.FB_ZD_LQ;
const OK = { text: '确定' };
const BOAR = { name: '山猪', templateId: MONSTER_IDS[0], hp: 100, atk: 1, def: 1 };
/** Its leader takes the role along, wherever that is. */
const TEAM_FIGHT = { kind: BATTLE_TYPE.HJ_FB_HS, enemies: [BOAR] };

async function openPage(tab: string, query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('bFBen');
  await game.see('FuBen');
  if (tab !== '材料') await game.tap({ text: tab });
  return game;
}

const isHome = (player: Player) => whereIs(player).mapId === TOWN && MapCfg.I.currentMap?.MapId === TOWN;

test('whatever a material instance gives away names it as a source', () => {
  const wonOnly = MATERIALS.flatMap(([, , prize]) => String2Items(prize)).filter(({ id }) => id !== ITEM.silver);
  const unnamed = wonOnly.filter(({ id }) => !tables.Cfg_Item_Data[id]?.FromID.startsWith(`${SOURCE.dungeons}|`));
  expect(unnamed).toEqual([]);
});

test('a material instance is fought, gains a star, is bought singly and everywhere, and is swept', async () => {
  const game = await openPage('材料');
  const pills = countOf(game.player, MOUNT_PILL);
  await game.tap('material1/challenge');
  await game.until('the fight in sight', () => BtlCfg.I.isFight && !game.shows('FuBen'));
  await game.until('the prize', () => countOf(game.player, MOUNT_PILL) === pills + 10, 90);
  expect(MatM.I.bkDat[0]).toMatchObject({ MinStar: 1, FightN: 1 });
  expect(MatM.I.bkDat.at(-1)).toMatchObject({ IsLock: true, Cond: { c2: 55, c4: '' } });

  // The window comes back by itself.
  await game.tap('material1/buy');
  await game.tap(OK);
  await game.until('the box is up to date', () => game.texts('MsgBox').join().includes('(1/2)'));
  await game.tap({ text: '取消' });
  const ingots = attrs(game.player).Coin4;
  const { c2 } = MatM.I.oneKPay();
  await game.tap('buyAll');
  await game.tap(OK);
  expect([attrs(game.player).Coin4, MatM.I.bkDat[0].FightN]).toEqual([ingots - c2, 3]);
  // The stage fights on behind the window.
  startFight(game.player, { kind: BATTLE_TYPE.STAGE_BOSS, enemies: [BOAR], send: () => {} });
  await game.tap('sweepAll');
  await game.see('Reward1');
  expect([countOf(game.player, MOUNT_PILL), MatM.I.bkDat[0].FightN]).toEqual([pills + 10 + 3 * 12, 0]);

  await game.tap('bConf');
  await game.tap('buyAll');
  const left = attrs(game.player).Coin4;
  const asked = MatM.I.oneKPay().c2;
  game.player.setNow(game.player.now() + 1000 * DAY);
  await game.until('the new price', () => MatM.I.oneKPay().c2 !== asked);
  await game.tap(OK);
  await game.see({ text: `和${MatM.I.oneKPay().c2}元宝` });
  expect(attrs(game.player).Coin4).toBe(left);
});

test('the trial: waves by hand and by themselves, bonuses, the pay, a purchase and a sweep', async () => {
  const game = await openPage('试炼');
  await game.tap('trial2/challenge');
  // A look costs nothing, and leads back.
  await game.tap('TstBat/leave');
  await game.tap('trial2/challenge');
  await game.tap('TstBat/fight');
  await game.see({ text: '45/270' }, 90);
  await game.see({ text: '45', within: 'SLTip' });

  await game.tap('TstBat/bonus');
  await game.tap('Coin4/buy');
  await game.tap('Coin3/buy');
  // A tick goes with the question that is closed.
  for (const target of ['RcdTip/tog', 'btn_close', 'Coin3/buy']) await game.tap(target);
  await game.tap(OK);
  await game.see({ text: '伤害+20%', within: 'THmAdd' });
  await game.tap('Coin4/auto');
  await game.tap(OK);
  await game.see({ text: '伤害+60%', within: 'THmAdd' });
  await game.tap('Coin4/auto');
  expect(attrs(game.player).SL_Gold_Coin4Auto).toBe(0);
  await game.tap('btn_close');

  const silver = countOf(game.player, 3);
  await game.tap('TstBat/auto');
  startFight(game.player, TEAM_FIGHT);
  await game.see('TstRst', 400);
  const gain = TestM.I.getBleV(attrs(game.player).SLGoldMax);
  expect(countOf(game.player, 3)).toBe(silver + gain);
  expect(TestM.I.getExpNum(2), 'a band holds a reborn role').toBeGreaterThanOrEqual(gain);
  await game.until('home', () => isHome(game.player));

  setAttrs(game.player, { Coin4: 500 });
  await game.see({ text: '最佳记录', within: 'trial2' });
  await game.tap('trial2/buy');
  await game.tap(OK);
  await game.tap({ text: '取消' });
  await game.tap('trial2/sweep');
  expect([countOf(game.player, 3), TestM.I.entryOf(2)?.L]).toEqual([silver + 2 * gain, 1]);
});

test('a trial goes on after a dropped line, and whoever enters another scene is asked first', async () => {
  const game = await openPage('试炼');
  await game.tap({ text: '挑战' });
  await game.tap('TstBat/fight');
  await game.see({ text: '第2/6波' }, 90);
  await game.visit({});
  await game.see({ text: '第2/6波' });
  Link.I.To(BossFn.home);
  await game.tap('BosHme/btn_fht');
  await game.see({ text: '是否离开当前场景？' });
});

test('hosting goes on after a line that is cut as the trial is entered, and again in its last wave, which leads home and tells its result', async () => {
  const game = await playHeadless({ level: 65, stage: 40 }, { weather: 'cut' });
  setAttrs(game.player, { Guard: secondsOf(game.player) + 86_400 });
  await game.pass(1);
  const task = (FuncId: number) => ({ Id: FuncId, FuncId, Name: '副本', CfgParam: [], Status: 1 });
  SetN.I.s_StartHelper([task(DungeonFn.trial), task(DungeonFn.team)]);
  await game.until('the last wave', () => TestM.I.run?.Wave === 5 && isFighting(game.player), 200);
  await game.visit({});
  await game.see('TstRst');
  expect(isHome(game.player)).toBe(true);
  await game.until('the next task', () => game.player.received(ProtoId.C2STeamInstanceMatching_ID).length, 300);
});

test.each(['climb', 'dig'])("a %s goes on when a team's fight has begun just before its challenge", async (run) => {
  const game = await playHeadless({ veteran: 1, digs: 4444 });
  const challenge: MessageId = run === 'dig' ? ProtoId.C2SDigTreasureFight_ID : ProtoId.C2STowerFight_ID;
  const challenges = () => game.player.received(challenge).length;
  const net = NetMgr.I;
  const { sendMessage } = net;
  net.sendMessage = (id, message) => {
    if (id === challenge && !challenges()) startFight(game.player, TEAM_FIGHT);
    sendMessage.call(net, id, message);
  };
  if (run === 'dig') {
    TreaN.I.CSTreaEnter(1);
    await game.tap('TreSce/auto');
  } else ToweN.I.CSTowerEnter(TOWERTYPE.BAOSHI);
  await game.until('the next challenge', () => challenges() === 2, 90);
  expect(isFighting(game.player)).toBe(true);
});

test('the dig: all four finds, another scene, leaving in mid-dig, records and ten at once', async () => {
  const game = await openPage('挖宝', { digs: 1234 });
  const spades = () => countOf(game.player, SPADES[0]);
  await game.tap('scene1/enter');
  await game.tap('TreSce/dig');
  await game.until('one dig', () => spades() === 29 && !TreaM.I.IsTrea);
  await game.tap('TreSce/auto');
  await dropLine(game);
  await game.until('the guardian', () => MapMgr.I.mapAllMonster.size, 60);
  startFight(game.player, TEAM_FIGHT);
  await game.until('digging goes on after the fight', () => spades() === 25, 90);
  expect(TreaM.I.getAllPrize().length).toBeGreaterThan(1);
  await game.tap('TreSce/auto', 60);
  await game.until('idle', () => !TreaM.I.IsTrea, 90);

  await game.tap('TreSce/scenes');
  await game.tap({ text: '聚灵幽谷·中级' });
  await game.until('the second scene', () => MapCfg.I.currentMap?.MapId === 2302 && MapCfg.I.isLoadMapComplete);
  await game.tap('TreSce/dig');
  await game.see({ text: '挖宝中' });
  await game.tap('TreSce/leave');
  await game.tap(OK);
  await game.until('home', () => isHome(game.player));
  expect(countOf(game.player, SPADES[1])).toBe(30);

  await game.tap('bFBen');
  await game.tap({ text: '挖宝' });
  await game.tap('records');
  await game.see('TreRcd/line');
  await game.tap({ text: '全服记录' });
  await game.tap('btn_close');
  await game.tap('tenFold');
  await game.tap('QukTre/scene3/dig');
  expect(countOf(game.player, SPADES[2])).toBe(20);
});

test('the team instance: matching, stage after stage, a skip, the record, the ranking, buying and sweeping', async () => {
  const game = await openPage('组队');
  await game.see('match/red');
  expect(game.shows('sweep/red'), 'nothing is cleared yet').toBe(false);
  await game.tap('match');
  await game.see({ text: '第1关' }, 30);
  const asked = () => game.player.received(ProtoId.C2STeamInstanceGetReport_ID).length;
  await game.until('the third stage', () => asked() === 3, 120);
  await game.tap('btn_skip');
  await game.until('the record', () => Boolean(TeamM.I.getTeamInstanceData(LQ)?.MaxStage));
  expect(BtlCfg.I.isFight).toBe(false);
  expect(game.player.received(ProtoId.C2STeamInstanceStartFight_ID)).toHaveLength(1);

  Link.I.To(DungeonFn.team);
  await game.tap('TeamUI/ranking');
  await game.until('the own place', () => /第\d+名/.test(game.texts('TRank').join()));
  expect(game.texts('TRank').join()).toMatch(/\d+回合 \d+关/);
  await game.tap('btn_close');
  await game.tap('TeamUI/buy');
  await game.tap(OK);
  await game.tap({ text: '取消' });
  expect(TeamM.I.timesLeft(LQ)).toBe(2);
  await game.see('sweep/red');
  await game.tap('TeamUI/sweep');
  await game.until('the sweep is counted', () => TeamM.I.timesLeft(LQ) === 1);
});

test('a matched team sets out although stage fights begin by themselves', async () => {
  const game = await playHeadless({ veteran: 1, map: '' });
  await game.tap('btnAtF');
  const stages = () => game.player.received(ProtoId.C2SStageFight_ID).length;
  await game.until('a stage fight', () => stages() && !RoleM.I.isRealFighting, 60);
  await game.tap('bFBen');
  await game.tap({ text: '组队' });
  await game.until('the matching', async () => {
    await game.tap('TeamUI/match');
    return game.shows('TMatch');
  });
  const before = stages();
  await game.until('the start', () => game.player.received(ProtoId.C2STeamInstanceStartFight_ID).length, 15);
  expect([stages(), attrs(game.player).AutoStage]).toEqual([before, 1]);
});

test('the experience trial pays experience', async () => {
  const game = await openPage('试炼');
  const progress = () => [attrs(game.player).Level, attrs(game.player).Exp];
  const before = progress();
  await game.tap('trial1/challenge');
  await game.tap('TstBat/auto');
  await game.see('TstRst', 500);
  expect(progress()).not.toEqual(before);
});

test.each(TEAM_TABS.slice(1))(
  'the team instance $name keeps a record of its own',
  async ({ name, kind }) => {
    const game = await openPage('组队');
    await game.tap({ text: name });
    await game.tap('match');
    await game.see({ text: '第1关' }, 30);
    await game.tap('btn_skip');
    await game.until('the record', () => TeamM.I.getTeamInstanceData(kind)?.MaxStage);
    expect(TeamM.I.getTeamInstanceData(LQ)?.MaxStage ?? 0).toBe(0);
  },
  60_000,
);

test('hosting comes back to the trial and the team instance until no kind of them has a try left', async () => {
  const game = await playHeadless({ veteran: 1 });
  setAttrs(game.player, { Guard: secondsOf(game.player) + 86_400 });
  await game.pass(1);
  const task = (FuncId: number) => ({ Id: FuncId, FuncId, Name: '副本', CfgParam: [], Status: 1 });
  SetN.I.s_StartHelper([task(DungeonFn.trial), task(DungeonFn.team)]);
  await game.until('hosting', () => SetM.I.AutoHelperState);
  await game.until('its end', () => !SetM.I.AutoHelperState, 3000);
  expect([1, 2].map((kind) => TestM.I.entryOf(kind)?.L)).toEqual([0, 0]);
  expect(TEAM_TABS.map(({ kind }) => TeamM.I.timesLeft(kind))).toEqual([0, 0, 0, 0]);
});
