import { EId } from '#m/net/EId';
import { BagM } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import type { Badge } from '#s/m/redDot/RedLgc';
import { hasSkinWork } from '#s/m/skin/chances';
import { TaskState } from '#s/m/task/TaskType';
import { FuncType } from './FuncType';
import { GradeM } from './GradeM';
import { PROGRESS_PER_USE, SKILL_SLOTS } from './lines';
import type { GradeUpData, PoolInfo, SkillData } from './records';

const canFill = ({ item, max, exp }: PoolInfo) =>
  canPay({ id: item, num: Math.max(1, Math.ceil((max - exp) / PROGRESS_PER_USE)) });

/** The lines of the war god's page, which go on from level 0, too. */
const FROM_ZERO = [FuncType.Warrior, FuncType.WarriorPet, FuncType.GodClass, FuncType.FairyClass];
const hasBegunAt = (type: number, level: number) => level > 0 || FROM_ZERO.includes(type);

export function stageOf({ type, level, star, curr, max }: GradeUpData) {
  const model = GradeM.T(type);
  const hasBegun = hasBegunAt(type, level);
  const isLastLevel = model.gMaxLv() <= level;
  const hasAllStars = model.gMaxSubStr() <= star;
  const canBreak = hasBegun && hasAllStars && max <= curr && !model.gCLIsOpen();
  return {
    hasAllStars,
    canBreak,
    isFinal: canBreak && isLastLevel,
    canAdvance: hasBegun && !canBreak && !(isLastLevel && hasAllStars),
  };
}

/** Its activation takes the line's level alone. */
export function canRaiseSkill({ lv, maxLv, openLv, nItem, nNum }: SkillData, lineLevel: number): boolean {
  return lineLevel >= openLv && lv < maxLv && (lv === 0 || canPay({ id: nItem, num: nNum }));
}

type Hint = (model: GradeM, line: GradeUpData) => unknown;

const HINTS = {
  once: (_, line) =>
    stageOf(line).canAdvance &&
    canPay({ id: line.nItem, num: Math.ceil(((line.max - line.curr) / PROGRESS_PER_USE) * line.nNum) }),
  auto: (model, line) => stageOf(line).canAdvance && canPay({ id: line.nItem, num: model.gNextLvNeed() }),
  breaking: (_, line) => stageOf(line).canBreak,
  forge: (model) => model.gCLIsOpen() && model.gCLLv() < model.gCLMax() && canFill(model.gCLInfo()),
  soul: (model) => model.gZLLv() < model.gZLMax() && canFill(model.gZLInfo()),
  pills(model) {
    const [eaten, cap] = model.gLSPgs();
    return eaten < cap && model.gLSInfo()?.own;
  },
  psychic: (model, { type }) => type === FuncType.Horse && model.gTLRedDotActive(),
  award: (model, { type }) => model.gAwadList(type).some(({ state }) => state === TaskState.Done),
  skills: (model, { level }) => model.gSkilInf().some((skill) => canRaiseSkill(skill, level)),
  pieces: (_, { type }) => SKILL_SLOTS.some((part) => BagM.I.betterEquip(type, part)),
  skins: (_, { type }) => hasSkinWork(type),
} satisfies Record<string, Hint>;

export type LineHint = keyof typeof HINTS;

export function hasHint(type: number, hint: LineHint): boolean {
  const model = GradeM.T(type);
  const line = model.gGUpData();
  return Boolean(line && hasBegunAt(type, line.level) && HINTS[hint](model, line));
}

/** The badge of a line's tab, for a `feature.ts`. */
export function lineBadge(type: number, id: number, parent: number): Badge {
  return {
    id,
    parent,
    when: () => (Object.keys(HINTS) as LineHint[]).some((hint) => hasHint(type, hint)),
    on: [
      EId.On_UserGrade,
      EId.On_Bag_Item_Change,
      EId.On_Bag_Equip_Change,
      EId.On_Task_Change,
      EId.On_Skin_SkinUnlock,
      EId.On_Skin_SkinUp,
      EId.On_Role_LevelUp,
    ],
  };
}
