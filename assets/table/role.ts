/*
 * Defines the two playable roles, which share one weapon and one skill list, and the portraits and
 * frame a player can show.
 */
import type { Sample } from '#m/cfg/tables/index';
import { ROLE_SKILLS } from './battle';

const Skills = ROLE_SKILLS.join('|');

export const Cfg_Job: Sample<'Cfg_Job_Data'> = [
  { RoleID: 1, Name: '青云少侠', Sex: 1, AnimID: 1001, WeaponID: 4001, Skills },
  { RoleID: 2, Name: '桃夭仙子', Sex: 2, AnimID: 1002, WeaponID: 4001, Skills },
];

const HEAD_NAMES = ['青云少侠', '桃夭仙子', '竹影公子', '竹影佳人', '沧海游侠', '沧海龙女', '赤焰战将', '赤焰女将'];

/**
 * Portrait ids follow the order of HEAD_NAMES, while the frame starts apart at 101.
 */
export const Cfg_HeadFrameSkin: Sample<'Cfg_HeadFrameSkin_Data'> = [
  ...HEAD_NAMES.map((Name, index) => ({ Id: index + 1, Name, AnimId: `head-${index + 1}` })),
  { Id: 101, Name: '鎏金头像框', AnimId: 'frame-1' },
];
