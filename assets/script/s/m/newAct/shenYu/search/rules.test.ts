import { beforeAll, expect, test, vi } from 'vitest';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { loadGameData } from '#tests/support/assets';
import { Msg } from '#types/proto';
import { SearchTaskType } from '../SYConfig';
import { ExploreRewardState } from './kinds';
import { SYSearchConfig } from './SYSearchConfig';
import { SYSearchM } from './SYSearchM';

const { Boss, SoulWell, Collect } = SearchTaskType;

beforeAll(loadGameData);

const site = (Block: number, Progress: number) => new Msg.ExploreTaskMapInfo({ Block, ModelId: 1, Progress });
const kindOf = (TaskType: SearchTaskType, sites: ReturnType<typeof site>[]) =>
  new Msg.ExploreTaskBaseInfo({ TaskType, ExploreTaskMapInfo: sites });

function lineup(Block: number, partners: number) {
  const fightEnlistInfo = Array.from(
    { length: partners },
    (_, at) => new Msg.ExploreEnlist({ Pos: at + 1, PartnerType: 6, PartnerId: 10 * Block + at }),
  );
  return new Msg.ExploreLineup({ Block, fightEnlistInfo });
}

test('levels, figures and hits follow their thresholds', () => {
  vi.spyOn(Config, 'I', 'get').mockReturnValue({
    Cfg_SYExploreLv: [50, 100, 300].map((ExploreExp, at) => ({ ID: at + 1, ExploreExp })),
    Cfg_SYExploreBOSSBat: [0, 100, 200].map((least, at) => ({ CombatNumSection: `[${least},0]`, Dmg: at + 1 })),
    Cfg_SYExplore: { 3: { StringValue: '[[1,1],[2,5],[3,10]]' }, 12: { IntValue: 0 } },
  } as unknown as Config);
  const config = new SYSearchConfig();
  expect([10, 50, 99, 100, 5000].map((exp) => config.getLevelByExp(exp))).toEqual([0, 1, 1, 2, 3]);
  expect([0, 1, 3, 5, 40].map((count) => config.getFightBossShowModelNum(count))).toEqual([0, 1, 2, 2, 3]);
  const hits = [0, 50, 100, 150, 300].map((power) => config.getFightBossOneDmg(10_000 * power));
  expect(hits).toEqual([1, 2, 2, 3, 3]);
  expect([config.getFightBossCD(), config.getLimitSoulWellPartnerCount()]).toEqual([10, 1]);
  expect([config.getTaskViewBtnGoActive(), config.getCfgLevelRewardByLevel(9)?.ID]).toEqual([true, 3]);
  vi.restoreAllMocks();
});

test('the player is led to a boss that has room, and a fallen one gives its partners back', () => {
  const model = SYSearchM.I;
  model.updateBaseInfo(kindOf(Boss, [site(1, 9), site(2, 9), site(3, 9), site(4, 0)]));
  model.updateBattleTaskInfo(lineup(1, 5));
  model.updateBattleTaskInfo(lineup(3, 1));
  expect(model.getShowTaskMapInfo(Boss)?.Block).toBe(3);
  model.updateBattleTaskInfo(lineup(3, 5));
  expect(model.getShowTaskMapInfo(Boss)?.Block).toBe(1);

  const removed: number[] = [];
  E.I.addE(EId.On_SYMap_DelBuild, (_, block) => removed.push(block));
  const fall = new Msg.J2CSZExploreProgress({ TaskType: Boss, Block: 1, Progress: 0 });
  model.progressed(fall);
  expect(model.getRewardStatus(Boss), 'of a server that tells it of the sites alone').toBe(ExploreRewardState.Join);
  expect([removed, model.getBattleTaskInfo(1), model.getTaskMapInfoByBlock(Boss, 1)?.Progress]).toEqual([
    [1],
    undefined,
    -1,
  ]);
  expect(model.getAlreadyInBattleIdsByTaskType(3)).toEqual({ 6: [30, 31, 32, 33, 34] });
  // New bosses come while some still stand.
  model.updateBaseInfo(kindOf(Boss, [site(3, 9)]));
  expect(model.getAlreadyInBattleIdsByTaskType(3)).toEqual({});
});

test('partners who have sealed are read from their texts', () => {
  SYSearchM.I.updateSoulWellBattlePartners(['12_3', '1_ab_cd', '1_pet7']);
  expect(SYSearchM.I.getAlreadyInBattleIdsByTaskType(SoulWell)).toEqual({ 3: [12], 1: ['ab_cd', 'pet7'] });
});

test('a kind that is laid out anew has one marker for each site; one without sites cannot be opened', () => {
  const calls: string[] = [];
  E.I.addE(EId.On_SYMap_AddBuild, (_, block) => calls.push(`+${block}`));
  E.I.addE(EId.On_SYMap_DelBuild, (_, block) => calls.push(`-${block}`));
  for (const sites of [[site(5, 0)], [site(5, 0), site(6, 0)], []]) SYSearchM.I.updateBaseInfo(kindOf(Collect, sites));
  expect(calls.join(' ')).toBe('+5 -5 +5 +6 -5 -6');
  expect(SYSearchM.I.canShowTaskView(Collect, false)).toBe(false);
});
