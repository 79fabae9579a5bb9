import { expect, test } from 'vitest';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { MapID } from '#m/cfg/mapKinds';
import { CellValue, MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { Link } from '#m/mgr/Link';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { DAY } from '#m/uts/timeUnits';
import { SceQut } from '#s/com/SceQut';
import { TEAM_SHOUT_NOTICE } from '#s/m/com/createTeam/ids';
import { EntrustN } from '#s/m/com/entrust/EntrustN';
import { MailM } from '#s/m/mail/MailM';
import { CCType } from '#s/m/newCht/kinds';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { SetM } from '#s/m/set/SetM';
import type { Boss } from '#sandbox/features/boss/bosses';
import { senderFields } from '#sandbox/features/chat/talk';
import { formOthers, freePeople, invitePlayer, teamIn } from '#sandbox/features/team/teams';
import {
  attrs,
  countOf,
  isFighting,
  NEIGHBOURS,
  sceneOf,
  secondsOf,
  setAttrs,
  storedIn,
  whereIs,
} from '#sandbox/services';
import { AREA_STORE, LAND_TAG, POWER_PILL } from '#table/bossLands';
import { BEAST_ITEM } from '#table/savageBeast';
import { say } from '#tests/support/cuts';
import { playHeadless } from '#tests/support/headless';
import { Msg, ProtoId } from '#types/proto';
import { BosAreM } from './bosAre/BosAreM';
import { BosAreN } from './bosAre/BosAreN';
import { BstLndM } from './bstLnd/BstLndM';
import { BossFn } from './ids';
import { goForMonster } from './roleInScene';

type Game = Awaited<ReturnType<typeof playHeadless>>;

const OK = { text: '确定' };
const power = (game: Game) => attrs(game.player).ZVPower;
const skip = (game: Game, seconds: number) => game.player.setNow(game.player.now() + seconds * 1000);

async function veteran(more = {}): Promise<Game> {
  const game = await playHeadless({ veteran: 1, ...more });
  // The battle scene arrives after the lobby.
  await game.pass(5);
  return game;
}

async function openPage(game: Game, subTab: number): Promise<void> {
  await game.tap('bBoss');
  await game.tap({ text: '跨服首领' });
  await game.tap(`CrSBos/subTabs/${subTab}`);
}

async function aFight(game: Game): Promise<void> {
  await game.until('a fight', () => RoleM.I.isFighting, 60);
  await game.until('its end', () => !RoleM.I.isFighting && !isFighting(game.player), 120);
}

const tapGround = () => E.I.onE(EId.On_Click_Ground, true);

/** Ends the automatic fights. What has been asked for by now is still fought. */
async function takeOver(game: Game): Promise<void> {
  const isIdle = () => game.shows('atFgt') && !MapMove.I.isMove && !RoleM.I.isFighting && !isFighting(game.player);
  await game.until('the bar', () => game.shows('atFgt'), 60);
  tapGround();
  await game.pass(2);
  await game.until('him to be idle', isIdle, 120);
}

async function leave(game: Game): Promise<void> {
  await game.tap('exitBtn');
  await game.tap(OK);
}

test('area: a chaotic layer is entered, boss and player are fought, power is refilled, the income is taken', async () => {
  const game = await veteran();
  await openPage(game, 3);
  await game.tap('type4');
  await game.see({ text: '等级需要到5级' });
  await game.tap({ text: '第二层' });
  await game.tap('btnGo');
  await game.until('a fight', () => RoleM.I.isFighting, 60);
  await game.see('exitBtn', 120);
  await game.pass(2);
  expect(RoleM.I.isFighting, 'there is time to switch it off').toBe(false);
  const { foes, role } = sceneOf(game.player)!;
  sceneOf(game.player)!.hit(role, foes[0], foes[0].fighter.hp);
  const chosen = () => game.player.received(ProtoId.C2SStartFightZVPVE_ID).map(({ Id }) => Id);
  const before = chosen().length;
  await game.tap('atFgt');
  await game.tap('atFgt');
  await game.until('a fight', () => isFighting(game.player), 30);
  expect(chosen().slice(before)).toEqual([foes[1].id]);
  await takeOver(game);
  const left = power(game);
  expect(left).toBeLessThan(60);
  await game.tap('addPwr');
  await game.tap({ text: '使用', within: 'QukUse' });
  expect([power(game), countOf(game.player, POWER_PILL)]).toEqual([left + 30, 9]);
  await game.tap({ text: sceneOf(game.player)!.members[1].who!.Nick, within: 'userList' });
  await aFight(game);
  expect(game.player.received(ProtoId.C2SStartFightZVPVP_ID)).toHaveLength(1);
  await game.tap('exitBtn');
  await game.see({ text: '本次收益还未领取' });
  await game.tap(OK);
  await game.tap('BosAre/incomeBtn');
  await game.tap({ text: '领取', within: 'CurInc' });
  expect(storedIn(game.player, AREA_STORE)).toEqual([]);
});

test('area: a role can come up to each boss', async () => {
  const game = await veteran({ map: 2554 });
  expect(game.player.received(ProtoId.C2SZVBossList_ID), 'nobody need tell them unasked').toHaveLength(1);
  const places = [...MapMgr.I.mapAllMonster.values()].map((boss) => MapMgr.I.approach.getStandCellSerial(boss));
  expect(places).toHaveLength(4);
  expect(places.map((place) => MapData.I.valueAt(place!))).not.toContain(CellValue.blocked);
});

test.each(['the line holds', 'the line is cut in the last fight'])(
  'area: out of power, the unanswered prompt leads out, when %s',
  async (line) => {
    const game = await veteran({ map: 2554, power: 10 });
    await game.until('the fight', () => isFighting(game.player), 60);
    if (line.includes('cut')) await game.visit({});
    await game.see('DLMsg', 90);
    await game.see('BosAre', 10);
    expect(sceneOf(game.player)).toBeUndefined();
  },
);

test('area: ticked, the automatic refill uses a pill when power runs out', async () => {
  const game = await veteran({ map: 2554, power: 20 });
  await game.tap('togAuto', 60);
  await game.until('a pill', () => countOf(game.player, POWER_PILL) === 9, 150);
  expect([game.shows('DLMsg'), power(game) > 0]).toEqual([false, true]);
});

test('area: an invitation leads from the lobby into the team, whose leader starts the fight', async () => {
  const game = await veteran({ areaInvite: 1 });
  await game.tap({ text: '接受' });
  await game.see({ text: '等待开始' });
  await aFight(game);
  expect([power(game), game.player.received(ProtoId.C2SStartFightZVPVE_ID)]).toEqual([50, []]);
  await leave(game);
  expect(teamIn(game.player, BossFn.area)).toBeUndefined();
});

test('area: the team, its leader and the role that follows him outlast a dropped line', async () => {
  const game = await veteran({ map: 2554, areaLayer: 12 });
  await takeOver(game);
  await game.tap('cTeamBtn');
  await game.tap('team2/join');
  await game.see({ text: '等待开始' });
  const team = teamIn(game.player, BossFn.area);
  const asked = () => game.player.received(ProtoId.C2SStartFightZVPVE_ID).length;
  const before = asked();
  await game.visit({});
  await game.see({ text: '等待开始' });
  await aFight(game);
  expect([teamIn(game.player, BossFn.area), asked()]).toEqual([team, before]);
});

test('area: an invitation to another layer leads out and in again', async () => {
  const game = await veteran({ map: 2554, areaLayer: 12, power: 60 });
  await takeOver(game);
  invitePlayer(game.player, BossFn.area, { Key1: 2, Key2: 21 });
  await game.tap({ text: '拒绝' });
  invitePlayer(game.player, BossFn.area, { Key1: 2, Key2: 21 });
  await game.tap({ text: '接受' });
  await game.tap(OK);
  await game.see({ text: '等待开始' });
  expect(teamIn(game.player, BossFn.area)?.Key2).toBe(21);
});

test('area: an invitation for which the player did not leave takes him nowhere later', async () => {
  const game = await veteran({ map: 2554, areaLayer: 12, power: 60 });
  await takeOver(game);
  invitePlayer(game.player, BossFn.area, { Key1: 2, Key2: 21 });
  await game.tap({ text: '接受' });
  await game.tap({ text: '取消' });
  // As when he goes to another scene.
  SceQut.quitMap();
  await game.until('the way out', () => !sceneOf(game.player));
  Link.I.To(BossFn.area);
  await game.see('BosAre');
  await game.pass(2);
  expect(sceneOf(game.player)?.mapId).toBeUndefined();
});

test('area: the link of a shout in the chat leads into the layer and the team', async () => {
  const game = await veteran();
  BosAreM.I.sceneType = 1;
  BosAreM.I.sceneInsId = 99;
  BosAreN.I.c_JoinFB(1, 99);
  await game.pass(1);
  expect(BosAreM.I.sceneInsId, 'a refused layer is no target any more').toBe(0);
  const Key1 = 2;
  const Key2 = 21;
  const team = formOthers(game.player, BossFn.area, { Key1, Key2 }, 1)!;
  game.player.send(ProtoId.S2CReportCommonShout_ID, {
    NoticeId: TEAM_SHOUT_NOTICE,
    ChannelType: CCType.CCT_Cross,
    Param1: 'Zorvan天界',
    ReportId: [BossFn.area, team.TeamId, Key1, Key2].join('|'),
    ...senderFields(NEIGHBOURS[5]),
  });
  await game.tap('ChatP');
  const line = await game.see({ text: '加入队伍', within: 'NewCht' });
  line.need('rtclick').name = 'joinLink';
  await game.tap('joinLink');
  await game.see({ text: '等待开始' });
  expect([teamIn(game.player, BossFn.area), game.shows('NewCht')]).toEqual([team, false]);
});

test('area: an own team fills, and its count-down starts one fight', async () => {
  const game = await veteran();
  await openPage(game, 3);
  await game.tap('btnGo');
  await takeOver(game);
  await game.tap('cTeamBtn');
  await game.tap('create');
  await game.tap(OK);
  await game.type('limit', '1500');
  await game.tap('save');
  await game.tap('CTMyTm/bonus');
  await game.tap('btn_close');
  await game.tap('CTMyTm/invite');
  const willing = freePeople(game.player, BossFn.area, NEIGHBOURS).find(({ UserId }) => UserId % 3);
  await game.tap(`player${willing?.UserId}/invite`);
  await game.tap('btn_close');
  await game.tap('shout');
  await game.tap({ text: '跨服', within: 'PrbShw' });
  await game.until('a member', () => teamIn(game.player, BossFn.area)?.members[1]);
  await game.tap('kick');
  await game.tap('CTMyTm/auto');
  await aFight(game);
  await takeOver(game);
  await game.tap('cTeamBtn');
  await game.tap('CTMyTm/exit');
  await game.tap(OK);
  await game.tap('team2/join');
  await game.see({ text: '等待开始' });
});

test('island 0: a win earns a star; sweep, purchase and commission move the challenges; the return is announced', async () => {
  const game = await veteran();
  const state = () => BstLndM.I.XLD_BossInfoById(1).info;
  await openPage(game, 2);
  await game.tap('revTog');
  await game.tap('btnFgt');
  await aFight(game);
  await game.see('BstLand', 30);
  expect(state()).toMatchObject({ S: 1, L: 2, BossState: 0 });
  skip(game, 31);
  await game.until('the return', () => state()?.BossState);
  const blood = countOf(game.player, BEAST_ITEM.blood);
  await game.tap('btnSwp');
  expect(countOf(game.player, BEAST_ITEM.blood)).toBeGreaterThan(blood);
  await game.tap('addTmsBtn');
  await game.tap(OK);
  await game.tap({ text: '取消' });
  await game.tap('btnDele');
  const [{ name }] = (await game.until('players', () => game.find('ask') && game.find('Entrust/content'))).children;
  await game.tap(`${name}/ask`);
  await game.tap(OK);
  expect([state()?.L, attrs(game.player).XldDayEntrustTimes]).toEqual([1, 2]);
  await game.tap(`${name}/end`);
  await game.tap(OK);
  expect([state()?.L, attrs(game.player).XldDayEntrustTimes]).toEqual([2, 3]);
  EntrustN.I.wt_toWall(BossFn.beastLand, 2);
  await game.pass(17);
  skip(game, 125);
  await game.until('the letter', () => MailM.I.list().some(({ Title }) => Title === '委托完成'), 130);
});

test('island 1: fatigue is bought, a herb collected, a boss and its owner fought', async () => {
  const game = await veteran();
  await openPage(game, 2);
  await game.tap('islands/1');
  await game.tap('addTmsBtn');
  await game.tap(OK);
  await game.tap({ text: '取消' });
  expect(attrs(game.player).XsdXsdDayFightTimes).toBe(4);
  await game.tap('BstLand/head5');
  await game.tap('btnFgt');
  await game.see('CltPro', 40);
  expect(game.player.received(ProtoId.C2SStartFight_ID), 'a fight on the way to the herb').toEqual([]);
  await game.tap('exitBtn');
  await game.until('the herb', () => attrs(game.player).XsdXsdDayCollectTimes === 2);
  await game.tap({ text: '取消' });
  const { foes, members } = sceneOf(game.player)!;
  // It outlasts his fights.
  for (const { fighter } of foes) fighter.hp *= 50;
  await game.until('a fight', () => RoleM.I.isFighting, 60);
  await takeOver(game);
  for (const boss of foes) (boss as Boss).ownerId = members[1].id;
  sceneOf(game.player)!.heal(members[1]);
  await game.rest();
  await game.tap('btn_pvp');
  await aFight(game);
  await game.rest();
  await game.tap('exitBtn');
  await game.see({ text: '当前拥有BOSS归属' });
  await game.tap(OK);
  await game.see('BstLand');
});

test('island 2: its boss is fought, and a blow without fatigue is refused', async () => {
  const game = await veteran();
  await openPage(game, 2);
  await game.tap('islands/2');
  await game.tap('btnFgt');
  await aFight(game);
  expect(whereIs(game.player).mapId).toBe(2566);
  await takeOver(game);
  setAttrs(game.player, { XsdXmdDayFightTimes: 0 });
  await game.rest();
  goForMonster();
  await game.see({ text: '疲劳值不足' });
});

test('a boss that returns on another island than the one in sight is chosen when that opens', async () => {
  const game = await veteran();
  await openPage(game, 2);
  for (const [island, head] of [
    [2, 1],
    [2, 2],
    [1, 1],
  ]) {
    await game.tap(`islands/${island}`);
    await game.tap(`BstLand/head${head}`);
    await game.tap('revTog');
  }
  for (const State of [0, 1]) {
    const Items = [1, 2].map((XsdId) => ({ XsdId, BossId: XsdId, State }));
    game.player.send(ProtoId.S2CXsdBossInfo_ID, { Items });
    await game.rest();
  }
  await game.tap('islands/2');
  expect(BstLndM.I.selectBossId).toBe(2);
});

test('sky tower: the ranking opens in a fight', async () => {
  const game = await veteran({ now: '2025-06-02T20:01' });
  await game.until('its badge', () => RDM.I.isRed(RId.TTBoss_Tab));
  await game.tap('bBoss');
  await game.tap({ text: '通天首领' });
  await game.tap('TTBoss/enter');
  await game.until('a fight', () => BtlCfg.I.isFight, 60);
  await game.tap('RankBtn');
  await game.see('TTBosR');
  game.player.send(ProtoId.S2CTtBossFightBoss_ID, { Tag: LAND_TAG.bossAway });
  await game.see({ text: '首领尚未刷新' });
  await game.tap('btn_close');
  await game.see('TTBOvr', 90);
  await game.gone('TTBOvr');
  await game.pass(1);
  await leave(game);
  await game.until('the way out', () => !sceneOf(game.player));
});

test('sky tower: the fall of the last boss is told at the end', async () => {
  const game = await veteran({ now: '2025-06-02T20:29:45', map: MapID.TTBoss, skyWon: 1 });
  await game.see({ text: '最终BOSS被击败' }, 60);
});

test('sky tower: whoever is cut off in the last fight and comes back the next evening is paid for his place', async () => {
  const game = await veteran({ now: '2025-06-02T20:29:45', map: MapID.TTBoss });
  const scene = sceneOf(game.player)!;
  const isPaid = () => MailM.I.list().some(({ Title }) => Title === '通天首领排名奖励');
  scene.attack(scene.role, scene.foes[0], true);
  await game.pass(20);
  expect([isFighting(game.player), isPaid()]).toEqual([true, false]);
  game.player.drop();
  skip(game, DAY);
  await game.visit({});
  await game.inGame();
  await game.until('the letter', isPaid);
});

test('sky tower: a team fights in three stages, is ranked, and hears of the end', async () => {
  const game = await veteran({ now: '2025-06-02T20:01' });
  await game.tap('bBoss');
  await game.tap({ text: '通天首领' });
  await game.tap('TTBoss/enter');
  await game.tap('atFgt');
  await game.tap('teamInspire');
  await game.tap(OK);
  await game.see({ text: '攻击+10%' });
  await game.tap('cTeamBtn');
  await game.tap('create');
  await game.tap(OK);
  await game.tap('CTMyTm/auto');
  for (const measure of ['累计伤害', '打击次数', '最大伤害']) {
    await game.see({ text: '您的队伍当前排名' }, 150);
    await game.tap('TTBOvr/close');
    await game.see({ text: `我的队伍造成${measure}` }, 150);
    await game.until('a fight', () => RoleM.I.isFighting, 60);
    skip(game, 600);
  }
  await game.see({ text: '最终BOSS未被击败' }, 120);
  expect([sceneOf(game.player), teamIn(game.player, BossFn.skyTower)]).toEqual([undefined, undefined]);
});

test.each([
  [110, BossFn.beastLand, [0, 1]],
  [110, BossFn.beastLand, [1, 1]],
  [111, BossFn.area, [1, 2, 1]],
])('hosting task %i of function %i fights with %j and moves on', async (Id, FuncId, CfgParam) => {
  const game = await veteran({ power: 10 });
  setAttrs(game.player, { Guard: secondsOf(game.player) + 3600, XsdXsdDayFightTimes: 1, XsdXsdDayCollectTimes: 0 });
  SetM.I.tasks.setSevGamAstcfg([new Msg.GamAstTask({ Id, FuncId, CfgParam })]);
  await game.tap('Top1/headArea/head');
  await game.tap('GamAstBtn');
  await game.tap('openBtn');
  await aFight(game);
  await game.until('the next task', () => game.player.received(ProtoId.C2SGetHelperNext_ID).length, 200);
  expect(sceneOf(game.player)).toBeUndefined();
});

const hostBeasts = async (game: Game, CfgParam: number[]) => {
  setAttrs(game.player, { Guard: secondsOf(game.player) + DAY });
  say(ProtoId.C2SStartHelper_ID, { Cfg: [{ Id: 110, FuncId: BossFn.beastLand, Status: 1, CfgParam }] });
  await game.until('hosting', () => SetM.I.AutoHelperState);
  await game.until('its end', () => !SetM.I.AutoHelperState, 900);
};

test('hosting waits for the bosses of an island until its fatigue is spent', async () => {
  const game = await playHeadless({ veteran: 1, level: 110 });
  await hostBeasts(game, [1, 1]);
  expect(attrs(game.player).XsdXsdDayFightTimes).toBe(0);
});

test('hosting loses no challenge to a spirit that could be swept', async () => {
  const game = await playHeadless({ level: 75, stage: 45 });
  await hostBeasts(game, [0, 1]);
  expect(countOf(game.player, BEAST_ITEM.blood)).toBe(12);
});
