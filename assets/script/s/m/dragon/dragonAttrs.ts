/** The attributes and skills of any player's dragon and souls, as pages show them. */
import { Config } from '#m/cfg/Config';
import { WHOLE } from '#m/uts/numbers';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import type { HeldItem } from '#s/m/bag/BagM';
import { SkillCellKind } from '#s/m/fayBoy/ids';
import { NONE, SkillFayBoy } from '#s/m/fayBoy/SkillFayBoy';
import { SkillM } from '#s/m/skill/SkillM';
import { currentStep, type DragonRecord, type GradeRow, levelFactor, litNodes, type Step, starSkills } from './rules';

export interface StepData {
  dat: GradeRow;
  attrs: Attribute;
  exp: number;
}

export type DragonAttr = [fightValue: number, cultivation: Attribute | undefined, stars: Attribute, skins: Attribute];

const MOST_SKILL_LEVELS = 10;
const USUAL_SKILL_QUALITY = 4;

export function getPyAttrData(level: number, grade: number, gradePercent: number): Attribute {
  const { AttrId = 0, LevAttrId = 0 } = Config.I.Cfg_SL_Data[grade] ?? {};
  const set = AttrModel.GetAttribute(AttrId).add(AttrModel.GetAttributeTimes(LevAttrId, level));
  return set.mul(1 + gradePercent / WHOLE);
}

export const stepData = (step: Step | null): StepData | null =>
  step && { dat: { ...step.dat }, exp: step.exp, attrs: getPyAttrData(step.level, step.grade, step.dat.GradePercent) };

export const getSLAttr = (star: number, node: number) =>
  litNodes(Config.I, star, node).reduce((sum, { AttrId }) => sum.add(AttrModel.GetAttribute(AttrId)), new Attribute());

/** `skins` are those that the dragon's owner has activated. */
export function dragonAttr(record: DragonRecord, skins: readonly { a: Attribute; fv: number }[]): DragonAttr {
  const cultivation = stepData(currentStep(Config.I, record))?.attrs;
  const stars = getSLAttr(record.Star, record.Node);
  const worth = skins.reduce((sum, { fv }) => sum + fv, (cultivation?.fightValue ?? 0) + stars.fightValue);
  return [worth, cultivation, stars, Attribute.Sum(skins.map(({ a }) => a))];
}

export const getSkillUpTerm = (star: number, node: number, index: number) =>
  starSkills(Config.I, star, node)[index]?.next ?? null;

export function getSkillBySL(id: number, lv: number, star: number, node: number, index: number): SkillFayBoy {
  const { Cfg_Skill_Data, Cfg_SkillData2_Data: levels } = Config.I;
  const term = levels[`${id}_${lv + 1}`] ? getSkillUpTerm(star, node, index) : null;
  return new SkillFayBoy({
    id,
    lv,
    icon: Cfg_Skill_Data[id]?.SkillIconID ?? 0,
    name: Cfg_Skill_Data[id]?.SkillName ?? '',
    bOpen: lv > 0,
    maxLv: MOST_SKILL_LEVELS,
    skType: SkillCellKind.starNode,
    q: levels[`${id}_${lv}`]?.Quality ?? USUAL_SKILL_QUALITY,
    Desc: lv > 0 ? SkillM.I.gDesc(id, lv) : NONE,
    NDesc: term ? SkillM.I.gDesc(id, lv + 1) : NONE,
    nLimtDesc: term ? `达到${term.Star}星${term.Node}节点` : '已满级',
    ...(term && lv === 0 && { openLv: term.Star, lv2: term.Node }),
  });
}

/** A soul's base attributes at a level. */
export const soulBase = ({ cfg_Item }: HeldItem, level: number) =>
  AttrModel.GetAttribute(cfg_Item.AttrId).mul(levelFactor(Config.I, level));

export const soulExtras = ({ itemData }: HeldItem) => AttrModel.I.SetAttribute(itemData.Attr);

export function soulFightValue(soul: HeldItem): number {
  const base = (soul.attr?.fightValue ?? 0) * levelFactor(Config.I, soul.itemData.Lev);
  const extras = soulExtras(soul);
  const rates = extras.attrs.filter(({ attrType }) => Attribute.checkIsPercent(attrType));
  const raised = rates.reduce((sum, { attrType, value }) => sum + Attribute.gPercentFv(attrType, value / 100), 0);
  return Math.floor(base + raised + extras.fightValue);
}
