/*
 * Lists the functions reached from the role window, with the portraits and guide hints that go
 * with them.
 */
import type { Sample } from '#m/cfg/tables/index';
import { LobbySlot } from '#s/m/main/functionIds';
import { MedalFn } from '#s/m/medal/ids';
import { RoleFn } from '#s/m/role/ids';
import { TitleFn } from '#s/m/role/title/ids';
import { SkillFn } from '#s/m/skill/ids';
import { fn } from './rows';

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  { ...fn(RoleFn.window, '角色'), Pos2: LobbySlot.role },
  fn(RoleFn.equipment, '角色装备'),
  fn(RoleFn.skills, '技能', 3),
  fn(SkillFn.skills, '技能', 3),
  fn(SkillFn.magic, '仙术', 22),
  fn(SkillFn.talents, '天赋', 26),
  fn(SkillFn.body, '炼体', 30),
  fn(TitleFn.titles, '称号', 12),
  fn(MedalFn.medals, '勋章', 32),
];

/**
 * One number serves as role id, sex and portrait, which agrees with Cfg_Job in role.ts.
 */
export const Cfg_JobMap: Sample<'Cfg_JobMap_Data'> = [1, 2].map((Id) => ({ Id, Sex: Id, HeadImg: `head-${Id}` }));

/**
 * The level 22 for magic repeats the number in its function row above, so keep the two equal.
 */
export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: RoleFn.equipment, Level: 5, Pos: LobbySlot.role, Tips: '换上更好的装备' },
  { FuncId: SkillFn.magic, Level: 22, Pos: LobbySlot.role, Tips: '参悟仙术' },
];
