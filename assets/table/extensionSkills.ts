import type { Sample } from '#m/cfg/tables/index';
import { SKILL } from './battle';

/** The ascension of a merged fairy strengthens this skill, and its tip tells how. */
export const Cfg_FairySkinExt_zdjn: Sample<'Cfg_FairySkinExt_zdjn'> = [
  { Id: SKILL.frost, ShowSkillId: SKILL.swordRain },
];

const CAST = 1;

/** What a mecha's armour teaches is cast, and so described at the level of its cast skills. */
export const Cfg_YanJia_jineng: Sample<'Cfg_YanJia_jineng'> = [{ Id: SKILL.swordRain, SkillType: CAST }];
