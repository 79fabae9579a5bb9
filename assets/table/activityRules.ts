/** What the "?" of an activity tells. Kinds without words of their own take the general ones. */
import type { Sample } from '#m/cfg/tables/index';
import { GENERAL_RULES } from '#s/m/activy/kinds';
import { CelebrationKind } from '#s/m/newAct/pttq/kinds';
import { SmallKind } from '#s/m/newAct/small/kinds';
import { SSBOSS_KIND } from '#s/m/newAct/ssBoss/ids';

const CELEBRATION = [
  '每天可领取当日的礼包。',
  '错过的礼包可花费仙玉补领。',
  '累计领取天数达标，另有奖励。',
  '每轮七天，新一轮重新计算。',
];

const RULES: [kinds: number[], lines: string[]][] = [
  [
    [SSBOSS_KIND],
    [
      '每日四轮，分别从0:00、6:00、12:00、18:00开始；每轮最后30分钟凶兽逃离，不再接受挑战。',
      '每轮按单次挑战的最高伤害排名，奖励在本轮结束后通过邮件发放。',
      '挑战次数每日重置，挑战次数达标另有奖励。',
    ],
  ],
  [[CelebrationKind.list, CelebrationKind.slots], CELEBRATION],
  [
    [SmallKind.dice],
    [
      '花费仙玉掷骰前进，停在哪一格，即得那一格的奖励。',
      '所得奖励先存入行囊，可随时领取。',
      '行囊中的奖励不会随本轮活动结束而消失。',
    ],
  ],
  [[SmallKind.yearShop], ['货架每日更新，也可花费仙玉立即更新。', '每件商品数量有限，售完为止。']],
];

const FIRST_ID = 119_950;
export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = RULES.map(([, lines], at) => ({
  Id: FIRST_ID + at,
  MSG: lines.map((line, number) => `${number + 1}.${line}`).join('\n'),
}));

const idByKind = new Map(RULES.flatMap(([kinds], at) => kinds.map((kind) => [kind, FIRST_ID + at])));
export const rulesOf = (kind: number): number => idByKind.get(kind) ?? GENERAL_RULES;
