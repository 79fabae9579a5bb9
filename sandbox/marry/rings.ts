import { String2Item } from '#m/uts/itemTexts';
import { WedSkill } from '#s/m/marry/ids';
import { type Person, rowsOf, tables } from '#sandbox/services';

const BY_LEVEL = 1;
/** Those below it are single. */
const MARRIED_FROM = 0.3;

export function meetsUnlock(skillId: number, { Gear, Level }: { Gear: number; Level: number }): boolean {
  const { id, num } = String2Item(tables.Cfg_WeddingRingSkill_Data[skillId]?.Unlock);
  return (id === BY_LEVEL ? Level : Gear) >= num;
}

/** A ring whose unlocked skills stand at `skillLevel`. */
export function newRing(Gear: number, Level: number, GmLevel = 0, skillLevel = 0) {
  const skills = (type: WedSkill) =>
    rowsOf(tables.Cfg_WeddingRingSkill_Data)
      .filter(({ Type }) => Type === type)
      .map(({ Id }) => ({ I: Id, L: meetsUnlock(Id, { Gear, Level }) ? skillLevel : 0 }));
  const [CommonSkills, ExclusiveSkills] = [WedSkill.common, WedSkill.exclusive].map(skills);
  return { Gear, Level, Exp: 0, GmLevel, GmExp: 0, CommonSkills, ExclusiveSkills };
}

/** The wedding ring of one of the cast; its gear is 0 when they have none. */
export function ringOf({ might }: Pick<Person, 'might'>) {
  if (might < MARRIED_FROM) return newRing(0, 0);
  const share = (most: number) => Math.ceil(most * Math.min(might, 1) ** 2);
  return newRing(share(rowsOf(tables.Cfg_WeddingRingGear_Data).length), share(50), share(3), share(8));
}
