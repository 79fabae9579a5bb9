/** The next step of everything that a couple raises: what the pages show and the badges ask. */
import { type ItemCount, String2Item } from '#m/uts/itemTexts';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import type { Skill } from '#types/proto';
import { TokenAct, TokenView, WedItem, WedSkill } from './ids';
import { MarryM, type TokenEntry } from './MarryM';
import { ringValues, roomValues, setOrZero, UnlockType, wedItem } from './rules';

/** A line that is fed. `cost` is that of one press, and absent at the top. */
export interface FeedStep {
  level: number;
  exp: number;
  /**
   * What `exp` is measured against: experience for most lines, but the number of levels for a
   * house. It is 0 when the line has no row to read it from, and `FeedPanel` then draws an empty
   * bar.
   */
  need: number;
  cost?: ItemCount;
  /** The items held are worth a badge. */
  isReady: boolean;
}

/**
 * `ringSkillStep` and `tokenSkillStep` both produce this shape, so `MSkill` and `MarSkillCell` can
 * draw a skill without knowing which tables it came from.
 */
export interface SkillStep {
  name: string;
  icon: string;
  level: number;
  isTop: boolean;
  /** The effect now, or that of the first level. */
  effect: string;
  /** The next level's effect, or what activates it. */
  next: string;
  /** Why it cannot be activated; empty when it can, or is. */
  refusal: string;
  /** The next level's condition holds. */
  isMet: boolean;
  /**
   * Absent at the top. A token skill also has none before activation, whereas a ring skill may
   * already have one at level 0.
   */
  cost?: ItemCount;
  isReady: boolean;
}

/** One press gives all flowers. */
export function intimacyStep(): FeedStep {
  const { Level = 0, Exp = 0 } = MarryM.I.getMIntimacy() ?? {};
  const { maxLevel, levD } = MarryM.I.getIntimacyInfo(Level);
  const id = wedItem(WedItem.intimacy).ItemId;
  // The price is the whole stock, but at least 1: holding 37 asks for 37, and holding none asks
  // for 1, so an empty bag still shows a price that cannot be paid.
  const cost = Level < maxLevel ? { id, num: Math.max(1, held(id)) } : undefined;
  return { level: Level, exp: Exp, need: levD?.Exp ?? 0, cost, isReady: canPay(cost) };
}

/** `toNext` items complete the level. */
export function ringStep(): FeedStep & { toNext: number } {
  const ring = MarryM.I.getMRingInfo() ?? { Gear: 0, Level: 0, GmLevel: 0, Exp: 0 };
  const { maxNum, Lev_Cfg, Item_Cfg } = ringValues(ring);
  // Two limits apply: the table must have a next row, and the level must be under `maxNum`, which
  // the GM level can raise.
  const cost = Lev_Cfg && ring.Level < maxNum ? { id: Item_Cfg.ItemId, num: Lev_Cfg.Num } : undefined;
  const need = Lev_Cfg?.Exp ?? 0;
  // With `need` 100, `Exp` 35 and 10 per item, 6.5 rounds up to 7. The floor of 1 covers
  // experience that already reaches `need`. The badge needs both one press and this number to be
  // affordable, so a press of 10 asks for 10 here.
  const toNext = Math.max(1, Math.ceil((need - ring.Exp) / Item_Cfg.Exp));
  return {
    level: ring.Level,
    exp: ring.Exp,
    need,
    cost,
    toNext,
    isReady: canPay(cost) && canPay(cost && { ...cost, num: toNext }),
  };
}

/** A house's levels are bought whole, so its bar shows the way to the top. */
export function roomStep(): FeedStep & { gearCost?: ItemCount } {
  const room = MarryM.I.M_Room_Info ?? { Gear: 0, Level: 0 };
  const { Intimacy, need_Num, LevMax, GerMax, ItemId, gearNum } = roomValues(room);
  // The item id arrives as text, and an empty one means that there is no next level.
  const cost = Intimacy ? { id: Number(Intimacy), num: need_Num } : undefined;
  // The price of the next gear is separate from that of a level, and `isReady` does not take it
  // into account.
  const gearCost = ItemId && room.Gear < GerMax ? { id: ItemId, num: gearNum } : undefined;
  return { level: room.Level, exp: room.Level, need: LevMax, cost, gearCost, isReady: canPay(cost) };
}

export function tokenStep(tokenId: number): FeedStep {
  const { Level = 0, Exp = 0 } = MarryM.I.tokenOf(tokenId) ?? {};
  // The list counts from 0, so index `Level` is the first row at level 0, and it runs off the end
  // once every row has been passed.
  const row = MarryM.I.getTokenLevelByID(tokenId).at(Level);
  if (!row) return { level: Level, exp: Exp, need: 0, isReady: false };
  // The badge asks for no less than one press, even when little experience is left. The returned
  // `cost` stays that of a single press.
  const toNext = Math.max(row.ItemNum, Math.floor((row.Exp - Exp) / wedItem(WedItem.token).Exp));
  const isReady = canPay({ id: row.ItemId, num: toNext });
  return { level: Level, exp: Exp, need: row.Exp, cost: { id: row.ItemId, num: row.ItemNum }, isReady };
}

export function canRaiseBuff(tokenId: number): boolean {
  const { Gear = 0, PartnerGear = 0, BuffLevel = 0 } = MarryM.I.tokenOf(tokenId) ?? {};
  // The partner who is behind sets the limit: gears 5 and 3 allow a buff at level 2 to rise, but
  // not one at level 3 until the lower gear moves.
  return BuffLevel < MarryM.I.getTokenGearByID(tokenId).length && Math.min(Gear, PartnerGear) > BuffLevel;
}

export function hasTokenWork({ Id, act, cfg_D, sev_D }: TokenEntry, view: TokenView): boolean {
  // A token without a gear is not active yet. Its only work is activation, which is badged on the
  // level view alone.
  if (!sev_D?.Gear) return act === TokenAct.ready && view === TokenView.level;
  if (view === TokenView.level) return tokenStep(Id).isReady;
  // A gear costs one `UnlockItem`, and the number of gear rows is the highest gear.
  const canGradeUp = sev_D.Gear < MarryM.I.getTokenGearByID(Id).length && canPay({ id: cfg_D.UnlockItem, num: 1 });
  return canGradeUp || canRaiseBuff(Id) || sev_D.Skills.some((skill) => tokenSkillStep(Id, skill).isReady);
}

export function skillsOf(type: WedSkill): Skill[] {
  const model = MarryM.I;
  // Token skills depend on the token chosen in the model, so `Token_Id` must be set before this is
  // called with that type.
  if (type === WedSkill.token) return model.getSevSkillInfo(model.Token_Id);
  return model.getMRingInfo()?.[type === WedSkill.common ? 'CommonSkills' : 'ExclusiveSkills'] ?? [];
}

export const skillStep = (type: WedSkill, skill: Skill): SkillStep =>
  type === WedSkill.token ? tokenSkillStep(MarryM.I.Token_Id, skill) : ringSkillStep(skill);

function ringSkillStep({ I, L }: Skill): SkillStep {
  const model = MarryM.I;
  const { Gear = 0, Level = 0 } = model.getMRingInfo() ?? {};
  const { Name, Desc, SkilLV_Max, unlockType, limit_D, SkilAct } = model.getRingSkilInfo(L, I);
  // The price of a rise is read from the level being reached, not from the current one.
  const coming = model.getRingSkilInfo(L + 1, I);
  const isByGear = unlockType === UnlockType.gear;
  // An active skill counts as met whatever its condition says. At level 0 with a limit of 50, a
  // ring at level 49 is refused and one at 50 passes.
  const isMet = L > 0 || (isByGear ? Gear : Level) >= limit_D;
  const isTop = L >= SkilLV_Max;
  const cost = isTop || !coming.skill_Up ? undefined : String2Item(coming.skill_Up);
  const unmet = isByGear ? `需仙缘系统激活${SkilAct}` : `缘戒等级达到${limit_D}级可激活`;
  return {
    name: Name,
    icon: model.getSkillIcon(I),
    level: L,
    effect: Desc,
    isTop,
    isMet,
    cost,
    next: L ? coming.Desc : SkilAct,
    refusal: isMet ? '' : unmet,
    isReady: isMet && canPay(cost),
  };
}

export function tokenSkillStep(tokenId: number, { I, L }: Skill): SkillStep {
  const model = MarryM.I;
  const rows = model.getTokenSkillsByID(tokenId, I);
  // Row `L - 1` is the current level and row `L` the next. With five rows, `L` 0 gives the first
  // row for both, `L` 2 gives the second and third, and `L` 5 gives the fifth and nothing, which
  // marks the top.
  const now = rows.at(Math.max(L - 1, 0));
  const coming = rows.at(L);
  // The default also works at the top: passing an undefined `coming` falls back to `now`, so the
  // last level's text is repeated. Attributes of value 0 are left out.
  const textOf = (row = now) =>
    setOrZero(row)
      .attrs.filter(({ value }) => value)
      .map(({ name, value }) => `角色${name}增加${value}`)
      .join('   ');
  const isMet = (model.tokenOf(tokenId)?.Gear ?? 0) >= (coming?.Gear ?? 0);
  const condition = `信物[${model.tokenName(tokenId)}]达到${coming?.Gear}阶`;
  // Activation has no item cost. It rests on the token's gear alone, which is why `isReady` asks
  // `canPay` only once `L` is above 0.
  const cost = coming && L ? { id: coming.ItemId, num: coming.ItemNum } : undefined;
  return {
    name: (coming ?? now)?.Name ?? '',
    icon: model.getTokenSkillIcon(tokenId, I),
    level: L,
    isMet,
    cost,
    isTop: !coming,
    effect: textOf(now),
    next: L ? textOf(coming) : condition,
    refusal: L || isMet ? '' : `需${condition}`,
    isReady: L ? canPay(cost) : coming !== undefined && isMet,
  };
}
