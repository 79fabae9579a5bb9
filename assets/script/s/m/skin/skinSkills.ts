/** The skills that role skins have per star, and outfit suits per level. */
import { Config } from '#m/cfg/Config';
import { Attribute } from '#s/com/attr/AttrModel';
import { BuffM } from '#s/m/skill/BuffM';
import { type SkillCell, SkillM } from '#s/m/skill/SkillM';
import { isOutfit, type SKINTYPE } from './kinds';
import { attrOf } from './skinRows';

/** `state` is true for an active skill, false for an increase. A `skid` of 0 stands for none. */
interface SkillEntry {
  skid: number;
  sklv: number;
  state: boolean;
}

/** Entry k belongs to star k + 1. */
export const getIncListById = (skinId: number) => Config.I.Cfg_SkinSkill_Data[skinId] ?? [];
export const getSuitIncById = (suitId: number) => Config.I.Cfg_SkinSuitSkill_Data[suitId] ?? [];

export function getSkillInfo(id: number, star: number, active: boolean, suit = false): SkillEntry[] | undefined {
  const row = (suit ? getSuitIncById(id) : getIncListById(id)).at(Math.max(star, 1) - 1);
  if (!row) return undefined;
  const [ids, levels] = (active ? [row.SkillId, row.SkillLevel] : [row.IncreaseId, row.IncreaseLevel]).map((list) =>
    list.split('|').map(Number),
  );
  return ids.map((skid, at) => ({ skid, sklv: levels[at] ?? 0, state: active }));
}

function entriesOf(id: number, star: number, suit: boolean): SkillEntry[] {
  return [true, false].flatMap((active) => getSkillInfo(id, star, active, suit) ?? []).filter(({ skid }) => skid);
}

function cellOf({ skid, sklv, state }: SkillEntry): SkillCell {
  const source = state ? SkillM.I.describe(skid, sklv) : BuffM.I.describe(skid, sklv);
  const { Id = skid, Quality = 0, Name = '', Icon = 0, Circle = 0 } = source ?? {};
  return { Id, Quality, Name, Icon, Circle, Level: String(sklv), TypeS: state };
}

/** The texts of the active skills, then of the increases. */
export function GInfoTheSkillInfo(id: number, star: number, kind: SKINTYPE, nonEmpty = false): string[] {
  return entriesOf(id, star, isOutfit(kind))
    .map(({ skid, sklv, state }) => (state ? SkillM.I.gDesc(skid, sklv) : BuffM.I.incDesc(skid, sklv)))
    .filter((text) => text || !nonEmpty);
}

/** The star at which a skin's skill reaches its next level; 0 for none. */
export function nextSkillStar(skinId: number, star: number, { Id, Level, TypeS }: SkillCell): number {
  const isNext = (at: number) =>
    getSkillInfo(skinId, at, TypeS)?.some(({ skid, sklv }) => skid === Id && sklv === Number(Level) + 1);
  return getIncListById(skinId).findIndex((_, row) => row + 1 >= star && isNext(row + 1)) + 1;
}

/** What a role skin or a suit's part gives at a star. */
export function attrAtStar(skinId: number, star: number): Attribute {
  const row = Config.I.Cfg_Skin_Data[skinId];
  return row ? attrOf(row, star) : new Attribute();
}

/** The active skills alone. */
export function gSkillInfo(id: number, star: number, kind: SKINTYPE): SkillCell[] {
  return entriesOf(id, star, isOutfit(kind))
    .filter(({ state }) => state)
    .map(cellOf);
}

export function gSkillList(skinId: number, star: number): SkillCell[] {
  return entriesOf(skinId, star, false).map(cellOf);
}
