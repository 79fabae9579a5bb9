import { String2Item } from '#m/uts/itemTexts';
import { WedSkill } from '#s/m/marry/ids';
import { CAST, type Person, rowsOf, tables } from '#sandbox/services';

const BY_LEVEL = 1;
const WALL_SIZE = 30;
/** The single ones. */
export const SEEKERS = CAST.slice(-WALL_SIZE);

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

/** Whom one of the cast is married to: the strongest are couples, next to each other on their server. */
export function mateOf(who: Person): Person | undefined {
  const place = CAST.indexOf(who);
  const mate = place < 0 ? undefined : CAST[place ^ 2];
  return mate && [who, mate].some((one) => SEEKERS.includes(one)) ? undefined : mate;
}

/** The wedding ring of a made-up player; its gear is 0 when they have none. */
export function ringOf(who: Person) {
  const mate = mateOf(who);
  if (!mate) return newRing(0, 0);
  const share = (most: number) => Math.ceil(most * Math.max(who.might, mate.might) ** 2);
  return newRing(share(rowsOf(tables.Cfg_WeddingRingGear_Data).length), share(50), share(3), share(8));
}
