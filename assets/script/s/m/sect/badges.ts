import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { canPay } from '#s/m/bag/costs';
import { FUNCTION } from '#s/m/main/functionIds';
import type { Badge } from '#s/m/redDot/RedLgc';
import { RId } from '#s/m/redDot/RId';
import { BountyState, ContestStage, PrizeState, SectFn } from './ids';
import { SectORM } from './offRwd/SectORM';
import { SectM } from './SectM';

/** It can be learned, or the bag holds its next level. */
export function skillCalls(skillId: number): boolean {
  const model = SectM.I;
  const row = model.getSCD(skillId);
  const level = model.getSSD(skillId);
  if (!row || level >= row.Max_Level) return false;
  if (!level) return skillId <= (model.SectInfo?.Level ?? Infinity);
  const { Id, num } = model.getSSLC(level + 1);
  return canPay({ id: Id, num });
}

export const masterCalls = () =>
  SectM.I.getSML() >= (Config.I.Cfg_SectMasterLevel_Data[RoleM.I.d.SectSkillMaster + 1]?.Sect_Min_level ?? Infinity);

function contestCalls(): boolean {
  const { contest, isMaster } = SectM.I;
  return contest.mayPayRespects || contest.mayDuel || (contest.stage === ContestStage.first && !isMaster);
}

export const BOX_BADGES = [464_002, 464_003, 464_004];
/** No control shows these two: they light the tabs of the skills and of the prestige. */
const ANY_SKILL = 464_000;
const ANY_PRESTIGE = 464_001;

const CHAINS = [
  [RId.Sect_SignHall, RId.Sect_SceneHall, RId.Sect_SectIcon],
  [RId.Sect_SignSkill, RId.Sect_SceneSkill, RId.Sect_SectIcon],
  [ANY_PRESTIGE, RId.Sect_Reputa_Label, RId.Sect_Reputa_Btn, RId.Sect_SignHall],
  [RId.Sect_HallFigt, RId.Sect_SignHall],
  [RId.Sect_HallShop, RId.Sect_SignHall],
  [RId.Sect_SceneZZ, RId.Sect_SectIcon],
  [RId.Sect_SceneFam, RId.Sect_SectIcon],
  [RId.Sect_SceneSS, RId.Sect_SectIcon],
  [RId.SceneMC, RId.Sect_SectIcon],
];

function leaf(id: number, parent: number, functionId: number, when: () => unknown, on: string[]): Badge {
  const isDue = () => SectM.I.isMember && OpenLmtM.isOpen(functionId) && when();
  return { id, parent, when: isDue, on: [EId.On_SectInfo, EId.On_Role_LevelUp, ...on] };
}

export function sectBadges(): Badge[] {
  const model = SectM.I;
  const hasLevelPrize = () => model.getSectLevPSort()[0]?.get === PrizeState.ready;
  const hasSkill = () => rowsOf(Config.I.Cfg_SectSkill_Data).some(({ Id }) => skillCalls(Id));
  const hasBounty = () => SectORM.I.tasks.some(({ TaskState }) => TaskState === BountyState.done);
  const contestNews = [EId.On_Sect_TimeSam, EId.On_Sect_StateChange, EId.On_Sect_FReports, EId.On_Sect_WorSOrTrib];
  const newDay = [RoleM.I.getAttrEId('SectWorship'), RoleM.I.getAttrEId('SectTribute')];
  return [
    ...CHAINS.flatMap((chain) => chain.slice(1).map((parent, at) => ({ id: chain[at], parent }))),
    leaf(RId.Sect_HallGra, RId.Sect_SignHall, FUNCTION.sect, hasLevelPrize, [EId.On_Sect_LevelPrize]),
    leaf(ANY_SKILL, RId.Sect_SignSkill, SectFn.skills, hasSkill, [EId.On_LevelSectSkill, EId.On_Bag_Item_Change]),
    leaf(RId.Sect_Skil_DS, RId.Sect_SignSkill, SectFn.skills, masterCalls, [
      EId.On_LevelSectSkill,
      EId.On_LevelSectSkillMaster,
    ]),
    leaf(RId.Sect_Sign_Fight, RId.Sect_HallFigt, SectFn.contest, contestCalls, [...contestNews, ...newDay]),
    leaf(RId.Sect_Sign_Montn, RId.Sect_SceneZZ, SectFn.mountains, () => !model.mountains.MyMonPos, [EId.On_Sect_Seats]),
    leaf(RId.Sect_Tab_XuanShan, RId.Sect_SignHall, SectFn.bounty, hasBounty, [EId.S2CPlayerXZXS]),
    ...BOX_BADGES.map((id, at) =>
      leaf(id, ANY_PRESTIGE, SectFn.reputation, () => model.prestigeState(at + 1) === PrizeState.ready, [
        EId.On_Sect_Prestige,
      ]),
    ),
  ];
}
