import type { Sample } from '#m/cfg/tables/index';
import { ROLE_SKILLS } from './battle';
import { range } from './rows';
import { HOMECOMING_PERCENT, IDLE } from './stage';

const OPENS_AT = [1, 5, 12, 20, 30, 45];
/** Attack, health and defence in turn: the attribute's type, and what a level gives. */
const GAINS = [
  [2, 6],
  [1, 60],
  [3, 7],
];

export const Cfg_RoleSkillAttr: Sample<'Cfg_RoleSkillAttr'> = ROLE_SKILLS.map((SkillId, at) => {
  const [AttrType, AttrPerLevel] = GAINS[at % GAINS.length];
  return { SkillId, AttrType, AttrPerLevel, OpenLevel: OPENS_AT[at] };
});

export const BUFF = { vip: 106_001, nectar: 106_002 };

const VIP_LEVELS = range(13);
const vipSet = (level: number) => 10_600_000 + level;

export const Cfg_Increase: Sample<'Cfg_Increase_Data'> = [
  ...VIP_LEVELS.map((Level) => ({
    Id: BUFF.vip,
    Level,
    Name: '仙尊庇佑',
    Icon: 11,
    Quality: 5,
    Desc: '生命提升{0}%',
    Value: Level,
    AttrId: vipSet(Level),
  })),
  {
    Id: BUFF.nectar,
    Level: 1,
    Name: '瑶池仙酿',
    Icon: 10,
    Quality: 3,
    IsShowLv: 1,
    Desc: '攻击提升{0}%',
    Value: 5,
    AttrId: BUFF.nectar,
  },
  {
    Id: IDLE.AFKBackIncreaseId,
    Level: 1,
    Name: '故人归来',
    Icon: 12,
    Quality: 3,
    Desc: '挂机收益提升{0}%',
    Value: HOMECOMING_PERCENT,
  },
];

export const Cfg_Attribute = [
  ...VIP_LEVELS.map((level) => ({ Id: vipSet(level), Attr_51: 100 * level })),
  { Id: BUFF.nectar, Attr_52: 500 },
];
