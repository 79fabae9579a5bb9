import { beforeAll, expect, test } from 'vitest';
import { BATTLE_TYPE } from '#m/cfg/BtlCfg';
import { MapType } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CtyM } from '#s/m/ctyWar/CtyM';
import { croTTiM } from '#s/m/newAct/crosTTi/croTTiM';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';

import { loadGameData } from '#tests/support/assets';
import { textsOf } from '#tests/support/screen';
import { Msg } from '#types/proto';
import { FightUIType } from './FightBoards';
import { type FightSetup, LobbyPlugs } from './LobbyPlugs';
import { LobFgt } from './LobFgt';
import { endFight, enterMap, heard, pass, showLobby, shown, startFight, tap } from './lobby.fixture';

beforeAll(loadGameData);

async function showFight(setup: Partial<FightSetup> = {}, role: Partial<RoleAttrs> = {}): Promise<LobFgt> {
  await showLobby({ role });
  LobbyPlugs.I.fights[BATTLE_TYPE.Tower] = () => setup;
  startFight({ T: BATTLE_TYPE.Tower, U: [new Msg.FightUnit({ P: 18, H: 500, MH: 500 })] });
  return LobFgt.I as LobFgt;
}

const turn = (number: number) => E.I.onE(EId.On_FIGHT_ROUND_CHANGE, number);
const offered = () => ['btn_skip', 'btn_allSkip'].filter(shown).join();

test.each([
  { setup: { canSkipRound: 2 }, byTurn: ['', 'btn_skip', 'btn_skip'] },
  { setup: { allcanSkipRound: 2 }, byTurn: ['btn_skip', 'btn_allSkip', 'btn_allSkip'] },
  { setup: { fightUIType: FightUIType.noSkip }, byTurn: ['', '', ''] },
  { setup: { allcanSkipRound: 1 }, replay: true, byTurn: ['', '', ''] },
])('$setup offers $byTurn', async ({ setup, replay = false, byTurn }) => {
  await showFight(setup);
  croTTiM.I.isReport = replay;
  for (const [index, buttons] of byTurn.entries()) {
    turn(index + 1);
    expect(offered()).toBe(buttons);
  }
});

test.each([
  { LifeCard: 1, untick: false, skips: 1 },
  { LifeCard: 1, untick: true, skips: 0 },
  { LifeCard: 0, untick: false, skips: 0 },
])('automatic skip with %o', async ({ LifeCard, untick, skips }) => {
  await showFight({}, { LifeCard, AutoJump: 1 });
  const stops = heard(EId.On_STOP_FIGHT);
  turn(2);
  if (untick) tap('check');
  for (const number of [3, 4]) {
    pass(1.2);
    turn(number);
  }
  pass(1.2);
  expect(stops).toHaveLength(skips);
  expect(RoleM.I.d.AutoJump).toBe(untick ? 0 : 1);
});

test('ticking skip-all skips the series, and no countdown outlives its fight', async () => {
  await showFight({ allcanSkipRound: 1, roundNum: 3 });
  const skips = heard(EId.On_JZJJ_ALL_SKIP);
  turn(1);
  tap('check');
  pass(3.2);
  expect(skips).toHaveLength(1);
  turn(2);
  endFight();
  pass(10);
  expect([skips.length, offered()]).toEqual([1, '']);
});

test("the boss's bar follows the hits, and a fight without a boss has none", async () => {
  const overlay = await showFight();
  expect(textsOf(overlay.HP)).toEqual(['500/500']);
  E.I.onE(EId.On_BOSS_HD_CHANGE, [0, -20, 0, 500, 0]);
  expect([textsOf(overlay.HP), overlay.Shield.active]).toEqual([['0/500'], false]);
  E.I.onE(EId.On_Fight_All_HP_Change, { enemy: { max: 2000, lastHp: 1500 } });
  E.I.onE(EId.On_BOSS_HD_CHANGE, [0, 0, 0, 500, 0]);
  expect(textsOf(overlay.HP)).toEqual(['1500/2000']);
  endFight();
  startFight();
  expect(shown('HP')).toBeUndefined();
});

test.each([
  [3, 10, ['5回合内通关可直接跳至4关']],
  [3, 3, ['5回合内通关可直接跳至3关']],
  [6, 10, ['8回合内通关可直接跳至3关']],
  [9, 10, []],
  [3, 1, []],
])('in turn %i of stage 1 of %i the hint is %j', async (number, maxStage, hint) => {
  const overlay = await showFight({ cur_Stage: 1 });
  overlay.JumpTips(number, maxStage, [
    { id: 5, num: 2 },
    { id: 8, num: 1 },
  ]);
  expect(textsOf(overlay.l_jump.node)).toEqual(hint);
});

test('the boss board cuts long nicks, adds up the own damage and folds', async () => {
  const overlay = await showFight({ fightUIType: FightUIType.bossDamage }, { WorldName: 'S1' });
  E.I.onE(EId.On_MBDCR, { Items: ['一二三四', '一二三四五'].map((Nick) => ({ Nick, Damage: 7 })) });
  for (const damage of [30, 12]) E.I.onE(EId.On_ROLE_HURT_VALUE, damage);
  expect(textsOf(overlay.rank).slice(1)).toEqual([
    'S1.一二三四',
    '7',
    'S1.一二三四...',
    '7',
    '暂无',
    '0',
    '本次伤害：42',
  ]);
  tap('left');
  expect([overlay.rank_content.active, overlay.rankUF_nde.active]).toEqual([false, true]);
});

test('the crystal board shows as many families as it has rows, of the chosen crystal only', async () => {
  const overlay = await showFight({ fightUIType: FightUIType.crystal });
  enterMap(2551, { InstanceType: 29 });
  CtyM.I.selCrysId = 2;
  const Data = ['望海潮剑阁门派', '乙', '丙', '丁'].map((FamilyName) => ({
    FamilyName,
    FamilyWorld: '',
    FamilyId: '',
    Damange: 1,
  }));
  E.I.onE(EId.On_CityWCryBat, { Id: 2, Data });
  E.I.onE(EId.On_CityWCryBat, { Id: 1, Data: [] });
  expect(textsOf(overlay.CwRank).slice(1)).toEqual(['望海潮剑阁门派', '1', '乙', '1', '丙', '1']);
});

test('the demon-gate board is folded, names the camps and leaves empty places open', async () => {
  const overlay = await showFight({ fightUIType: FightUIType.demonGate });
  enterMap(2701, { InstanceType: MapType.YJYM });
  YMBatM.I.myCamp = 1;
  YMBatM.I.doRankingChange(new Msg.J2CYJRankingChange({ Ranking: { RankKey: 2, RankValue: 90 }, RankingId: 1 }));
  tap('BtnArrow');
  expect(textsOf(overlay.YMRankF).slice(0, 4)).toEqual(['本人：青龙队', '白虎队', '总积分90', '虚位以待']);
});
