import type { Sample } from '#m/cfg/tables/index';
import { TEAM_SHOUT_NOTICE, TeamFn } from '#s/m/com/createTeam/ids';
import { fn, settings } from './rows';

export const TEAM_TAG = { gone: 115_000, full: 115_001, weak: 115_002, inTeam: 115_003, notLeader: 115_004 };

/** What two and three members of one family add to the team's attack. */
export const FAMILY_BONUS = [
  { SkillId: 115_000, members: 2, percent: 5 },
  { SkillId: 115_001, members: 3, percent: 10 },
];

export const Cfg_IllusionCfg = settings({
  HJ_FgtCD: 5,
  HJ_ShoutCD: 30,
  HJ_Buff1: FAMILY_BONUS[0].SkillId,
  HJ_Buff2: FAMILY_BONUS[1].SkillId,
});

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = FAMILY_BONUS.map(({ SkillId, members, percent }) => ({
  SkillId,
  SkillName: '同气连枝',
  SkillDesc: `${members}名家族成员同队，全队攻击提升${percent}%`,
  SkillType: 2,
}));

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(TeamFn.joinShouted, '加入队伍')];

const JOIN = `<color=#c0eefb click='|${TeamFn.joinShouted},{R0},{R1},{R2},{R3},{R4}|'><u>加入队伍</u></c>`;

export const Cfg_Notice: Sample<'Cfg_Notice_Data'> = [
  { Id: TEAM_SHOUT_NOTICE, Msg: `我正在组队挑战<color=#ffdc66>{A0}</c>，诚邀道友同行！${JOIN}` },
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: TEAM_TAG.gone, MSG: '队伍已解散' },
  { Id: TEAM_TAG.full, MSG: '队伍已满员' },
  { Id: TEAM_TAG.weak, MSG: '战力不足!' },
  { Id: TEAM_TAG.inTeam, MSG: '离队后可加入' },
  { Id: TEAM_TAG.notLeader, MSG: '只有队长可以操作' },
];
