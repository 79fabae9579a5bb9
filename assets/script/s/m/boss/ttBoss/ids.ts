export const SKY_ACT = 114_400;
/** The instance type. */
export const SKY_MAP = 35;

export enum SkyStage {
  closed = 0,
  damage = 1,
  hits = 2,
  best = 3,
}

interface StageWords {
  name: string;
  /** What the teams are ranked by: on the scene's bar, and in a row of the ranking. */
  measure: string;
  rowLabel: string;
  /** A client text. */
  rules: number;
}

export const SKY_STAGES: Partial<Record<number, StageWords>> = {
  [SkyStage.damage]: { name: '第一阶段', measure: '累计伤害', rowLabel: '累计伤害:', rules: 114_401 },
  [SkyStage.hits]: { name: '第二阶段', measure: '打击次数', rowLabel: '累计攻击次数:', rules: 114_402 },
  [SkyStage.best]: { name: '第三阶段', measure: '最大伤害', rowLabel: '最大伤害值:', rules: 114_403 },
};

export const SKY_RULES = 114_400;

export enum JoinType {
  invited = 1,
  usual = 2,
}
