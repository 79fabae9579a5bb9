/** What realm, rebirth and ascension have in common. */
import { clamp } from '#engine';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState } from '#s/m/task/TaskType';

/** Life, attack, defence and fight value. */
export interface BaseAttrs {
  SM: number;
  GJ: number;
  FY: number;
  Fv: number;
}

const FONTS = ['lvFont', 'lanFont', 'ziFont', 'chengFont', 'huangFont'];

export function baseAttrs(set: Attribute | null | undefined): BaseAttrs {
  const [SM, GJ, FY] = [1, 2, 3].map((type) => set?.attrs.find(({ attrType }) => attrType === type)?.value ?? 0);
  return { SM, GJ, FY, Fv: set?.fightValue ?? 0 };
}

export const baseAttrsOf = (setId: number) => baseAttrs(AttrModel.GetAttribute(setId));

/** Two rebirths share a look. */
export const tierOf = (rebirths: number) => clamp(Math.floor((rebirths - 1) / 2), 0, FONTS.length - 1);

export const fontOfTier = (tier: number) => `f/rebirt/${FONTS[clamp(tier, 0, FONTS.length - 1)]}`;

export function statesOf(tasks: readonly { Type: number; Id: number }[] = []): TaskState[] {
  return tasks.map(({ Type, Id }) => TaskData.I.GetTaskByIdType(Type, Id)?.State ?? TaskState.Running);
}
