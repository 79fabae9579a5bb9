import type { Row } from '#m/cfg/Config';
import { String2Items } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { inGreen } from '#m/uts/tints';
import { CoreBoost } from '#s/m/yanJia/ids';

const BOOSTED: Partial<Record<CoreBoost, string>> = { [CoreBoost.suits]: '套装', [CoreBoost.cores]: '核心' };

/** What a mecha core of that star does, as the viewed player's pages word it. */
export function coreText({ AttrPect, SuitSkillLev }: Row<'Cfg_YanJiaCore_Star_Data'>): string {
  const boosts = String2Items(AttrPect).map(
    ({ id, num }) => `${inGreen(BOOSTED[id as CoreBoost] ?? '偃甲')}基础属性增加${inGreen(`${(num - WHOLE) / 100}%`)};`,
  );
  const talent = SuitSkillLev > 0 ? `${inGreen('天赋技能')}等级${inGreen(`+${SuitSkillLev}`)};` : '';
  return `穿戴后，${boosts.join('')}${talent}`;
}
