import { BATTLE_TYPE, CLIENT_SHOW_TYPE as K } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import type { AudioEffectUri } from '#m/mgr/sounds';

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  { Id: 1, FBType: `${BATTLE_TYPE.STAGE_MONSTER}`, KillFight: 1 },
  { Id: 2, FBType: `${BATTLE_TYPE.STAGE_BOSS}`, IsBoss: 1, RankId: 1027, FightReportWin: 1, FightReportFail: 11 },
  { Id: 3, FBType: `${BATTLE_TYPE.QieCuo}`, KillFight: 1, FightReportWin: 1, FightReportFail: 11 },
];

/** Five seats on a line that rises to the right. */
function row(firstSeat: number, x: number, y: number) {
  return [-2, -1, 0, 1, 2].map((step) => ({ Id: firstSeat + step + 2, Pos_x: x + step * 88, Pos_y: y + step * 46 }));
}

export const Cfg_FightPosition: Sample<'Cfg_FightPosition_Data'> = [
  ...row(1, 112, -340),
  ...row(6, -12, -266),
  ...row(11, 12, -84),
  ...row(16, -100, -15),
  { Id: 23, Pos_x: 265, Pos_y: -430 },
  { Id: 28, Pos_x: -265, Pos_y: 80 },
];

const HARM = [
  K.SKILL_ATTACK,
  K.DEFAULT_ATTACK,
  K.CRIT,
  K.DOUBLE_HIT,
  K.ADD_ATTACK,
  K.REVENGE,
  K.GOD_HIT,
  K.SOUL_BLOW,
  K.KILL,
  K.TogeterAtk,
  K.ReduceBlood,
  K.ForceKill,
  K.ContinueDropHp,
  K.ZhongQuan,
  K.BaoZhouHurt,
  K.DeathHit,
  K.TianFa,
  K.FanTan,
  K.StarDamage1,
  K.StarLinkDamage,
  K.Broken_Thunder_Bomb,
];
const HEALING = [K.REVIVE, K.BACK_BLOOD, K.JS_BACK_BLOOD, K.LianHuaFH, K.EXEUNT_REVIVE, K.HuanHunRelive];
const OVER_THE_ACTOR = [
  K.PETA_GRAD,
  K.PetAST,
  K.WarriorST,
  K.JiLi,
  K.DragonFly,
  K.DragonField,
  K.DarkWord,
  K.Storm,
  K.GrewEver,
  K.ForAnything,
];

function roleOf(kind: K) {
  if (kind === K.SHOW_BOOLD) return { ForObj: 0 };
  if (OVER_THE_ACTOR.includes(kind)) return { ForObj: 1 };
  if (HARM.includes(kind)) return { ForObj: 2, Result: -1 };
  return { ForObj: 2, Result: HEALING.includes(kind) ? 1 : 0 };
}

export const Cfg_ClientSkill: Sample<'Cfg_ClientSkill_Data'> = [...new Set(Object.values(K))]
  .filter((kind) => typeof kind === 'number')
  .map((Id) => ({ Id, BeginY: 120, ...roleOf(Id) }));

/** The skills that the sandbox's fighters use. */
export const SKILL = {
  strike: 1,
  claw: 2,
  slash: 3,
  bite: 4,
  pounce: 7,
  catch: 25,
  thunder: 101,
  flame: 102,
  spring: 103,
  frost: 104,
  swordRain: 105,
  whirlwind: 106,
  poison: 107,
  bloodBlade: 108,
  shield: 109,
  summon: 110,
  revive: 111,
  doubles: 112,
  flurry: 113,
  judgement: 14091,
} as const;

/** The skills of both jobs, in the order in which they open. */
export const ROLE_SKILLS: number[] = [
  SKILL.slash,
  SKILL.thunder,
  SKILL.flame,
  SKILL.frost,
  SKILL.whirlwind,
  SKILL.swordRain,
];

const ROLE_SKILL_ICONS = [1, 5, 3, 4, 6, 2];

type SkillRow = Sample<'Cfg_Skill_Data'>[number];

/** What is heard with each effect. */
const SOUNDS: Record<number, keyof typeof AudioEffectUri> = {
  5001: 'effect14',
  5002: 'effect18',
  5003: 'effect17',
  5004: 'effect32',
  5005: 'effect1',
  5006: 'effect15',
  5007: 'effect14',
  5008: 'effect57',
  5009: 'effect13',
  5010: 'effect12',
  5011: 'effect34',
  5012: 'effect25',
};

/** What a skill shows on its targets, and how it sounds. Effects are drawn on an enemy, and mirrored on the own side. */
export const showing = (AnimId: number) => ({ AnimId, SkillSound: SOUNDS[AnimId], Transform: 3 });

/** Id, name, description, strength in percent of the attack, and the rest of the row. */
const ACTIVE: [id: number, name: string, description: string, percent: number, rest: SkillRow][] = [
  [SKILL.strike, '重击', '对单个敌人造成{1}%伤害', 100, showing(5010)],
  [SKILL.claw, '利爪', '对单个敌人造成{1}%伤害', 100, showing(5009)],
  [SKILL.slash, '剑气斩', '对单个敌人造成{1}%伤害', 100, showing(5001)],
  [SKILL.bite, '撕咬', '对单个敌人造成{1}%伤害', 100, showing(5009)],
  [SKILL.pounce, '猛扑', '对单个敌人造成{1}%伤害', 100, showing(5010)],
  [SKILL.catch, '收服', '收服一只灵宠', 0, showing(5007)],
  [SKILL.thunder, '天雷击', '对2个敌人造成{1}%伤害，可能使其眩晕', 120, { ...showing(5002), TargetNum: 2, IsShake: 1 }],
  [SKILL.flame, '烈焰爆', '对3个敌人造成{1}%伤害，并灼烧2回合', 90, { ...showing(5003), TargetNum: 3, IsShake: 1 }],
  [SKILL.spring, '回春术', '为3个友方恢复攻击{1}%的生命', 110, { ...showing(5004), TargetNum: 3, AnimPId: 5012 }],
  [SKILL.frost, '寒冰刺', '对2个敌人造成{1}%伤害，并减速2回合', 110, { ...showing(5005), TargetNum: 2 }],
  [
    SKILL.swordRain,
    '万剑诀',
    '对5个敌人造成{1}%伤害',
    135,
    { ...showing(5006), TargetNum: 5, IsShake: 1, AnimPId: 5012 },
  ],
  [SKILL.whirlwind, '旋风破', '对3个敌人造成{1}%伤害', 100, { ...showing(5007), TargetNum: 3 }],
  [SKILL.poison, '毒雾', '对3个敌人造成{1}%伤害，并使其中毒2回合', 70, { ...showing(5008), TargetNum: 3 }],
  [SKILL.bloodBlade, '赤焰斩', '对单个敌人造成{1}%伤害并吸血', 170, { ...showing(5011), IsShake: 1, AnimEnlarge: 120 }],
  [SKILL.shield, '灵气盾', '为2个友方加上可吸收攻击{1}%伤害的护盾', 120, { ...showing(5012), TargetNum: 2 }],
  [SKILL.summon, '唤灵', '召唤一名帮手', 0, { AnimPId: 5012, SkillSound: 'effect25' }],
  [SKILL.revive, '还魂咒', '复活一名友方，恢复其{1}%的生命', 40, { AnimPId: 5012, SkillSound: 'effect32' }],
  [
    SKILL.doubles,
    '分身斩',
    '化出分身，对3个敌人造成{1}%伤害',
    110,
    { ...showing(5001), TargetNum: 3, AttackFenShen: 1 },
  ],
  [SKILL.flurry, '连环击', '连续两次攻击，各造成{1}%伤害', 75, showing(5009)],
  [
    SKILL.judgement,
    '阎罗问罪',
    '对5个敌人造成{1}%伤害',
    150,
    { ...showing(5002), SkillSound: 'effect37', TargetNum: 5, IsShake: 1, AnimEnlarge: 130 },
  ],
];

const PASSIVE = [
  { SkillId: 201, SkillName: '荆棘之体', SkillDesc: '受到攻击时反弹部分伤害', Param1: '1' },
  { SkillId: 202, SkillName: '莲花化身', SkillDesc: '第一次倒下时立即复活', Param1: '2' },
];

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = [
  ...ACTIVE.map(([SkillId, SkillName, SkillDesc, , rest]) => ({
    SkillId,
    SkillName,
    SkillDesc: ROLE_SKILLS.includes(SkillId) ? `${SkillDesc}，附加{2}点伤害` : SkillDesc,
    SkillType: 1,
    TargetNum: 1,
    ...rest,
  })),
  ...PASSIVE.map(({ Param1: _buffs, ...skill }) => ({ ...skill, SkillType: 2 })),
].map((skill, index) => ({
  SkillIconID: ROLE_SKILL_ICONS[ROLE_SKILLS.indexOf(skill.SkillId)] ?? (index % 16) + 1,
  ClientSkillName: Number(skill.SkillId > SKILL.catch),
  ...skill,
}));

export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = [
  ...ACTIVE.map(([SkillId, , , percent]) => ({
    SkillId,
    SkillLevel: 1,
    Effect_Type: 1,
    Quality: 2,
    Param1: SkillId === SKILL.doubles ? `1:1:${percent}|2:2:${percent + 15}|3:999:${percent + 30}` : `1:999:${percent}`,
    Param2: ROLE_SKILLS.includes(SkillId) ? '1:999:20:10' : '',
  })),
  ...PASSIVE.map(({ SkillId, Param1 }) => ({ SkillId, SkillLevel: 1, Effect_Type: 2, Param1 })),
];

export const Cfg_Buff: Sample<'Cfg_Buff_Data'> = [
  { BuffId: 1, BuffEffect: 1, Param1: 20 },
  { BuffId: 2, BuffEffect: 2, Param1: 30 },
];

export const Cfg_BuffEffect: Sample<'Cfg_BuffEffect_Data'> = [
  { Id: 1, Name: '反弹伤害' },
  { Id: 2, Name: '复活' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  { Id: 20303, MSG: '本赛事中，双方均不受境界压制的影响。' },
  { Id: 20607, MSG: '天梯对决中，双方均不受境界压制的影响。' },
];
