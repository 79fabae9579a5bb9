/** Inlaying, raising and decomposing dragon souls. Each answers its tag. */
import { WORN } from '#s/m/bag/itemKinds';
import { SLOTS } from '#s/m/dragon/ids';
import { decomposeYield, foodValue, isExpSoul, levelAt, topLevel } from '#s/m/dragon/rules';
import {
  amountsOf,
  between,
  countOf,
  findItems,
  grant,
  type Held,
  luck,
  type Player,
  pay,
  removeItems,
  serverAge,
  TAG,
  tables,
  tellItems,
} from '#sandbox/services';
import { DRAGON_TAG } from '#table/dragon';
import type { C2SSLSoulHeCheng } from '#types/proto';
import { dragon, soulsOf } from './dragons';

const IN_BAG = 1;
/** An attribute type, and the least of it that a roll gives. */
const ROLLS = [
  [1, 600],
  [2, 60],
  [3, 50],
  [6, 60],
  [52, 50],
];

const rowOf = ({ IId }: Held) => tables.Cfg_SL_Soul_Data[IId];
const isSkillSoul = (soul: Held) => !!rowOf(soul) && !isExpSoul(tables, soul.IId);

/** Files the souls that have just come, and answers whether a slot has opened. */
export function settleSouls(player: Player): boolean {
  const souls = soulsOf(player);
  const fresh = souls.filter(({ Pos }) => !Pos);
  for (const soul of fresh) {
    soul.Pos = IN_BAG;
    soul.Quality = tables.Cfg_Item_Data[soul.IId]?.Quality;
  }
  tellItems(player, fresh);
  const { opened } = dragon(player);
  const before = opened.size;
  for (const pos of SLOTS) {
    const { OpenDay = 0, SoulLev = 0, SoulQuality = 0 } = tables.Cfg_SL_Soulkong[pos] ?? {};
    const fits = (soul: Held) => (soul.Lev ?? 0) >= SoulLev && (soul.Quality ?? 0) >= SoulQuality && isSkillSoul(soul);
    if (serverAge(player).UnionServerOpenAge >= OpenDay && (!(SoulLev || SoulQuality) || souls.some(fits)))
      opened.add(pos);
  }
  return opened.size > before;
}

export function inlay(player: Player, pos: number, id: string): number {
  const { opened, inlaid } = dragon(player);
  const old = inlaid.get(pos);
  const soul = findItems(player, [id])?.[0];
  if (!opened.has(pos)) return DRAGON_TAG.slotClosed;
  if (id ? !soul : !old) return TAG.failed;
  if (soul && rowOf(soul)?.SoulType !== tables.Cfg_SL_Soulkong[pos]?.LimitType) return DRAGON_TAG.wrongKind;
  inlaid.delete(pos);
  if (old) old.Pos = IN_BAG;
  if (soul) inlaid.set(pos, Object.assign(soul, { Pos: WORN }));
  tellItems(player, [old ?? [], soul ?? []].flat());
  return TAG.done;
}

/** A new attribute while the soul has room for one, else more of one that it has. */
function rollAttribute(player: Player, soul: Held): void {
  const random = luck(player, 'dragonSoul');
  const held = soul.Attr ?? [];
  const most = rowOf(soul)?.MaxCount2 ?? 0;
  const choices = ROLLS.filter(([type]) => held.some(({ k }) => k === type) === held.length >= most);
  if (choices.length === 0) return;
  const [type, least] = choices[Math.floor(random() * choices.length)];
  const v = (held.find(({ k }) => k === type)?.v ?? 0) + between(random, least, 2 * least);
  soul.Attr = [...held.filter(({ k }) => k !== type), { k: type, v }];
}

export function addExperience(player: Player, soul: Held, gained: number): void {
  const TotalExp = (soul.TotalExp ?? 0) + gained;
  const { level, exp } = levelAt(tables, rowOf(soul)?.LevelUpField ?? '', TotalExp);
  for (let reached = (soul.Lev ?? 0) + 1; reached <= level; reached++)
    if (tables.Cfg_SL_Soul_LevelUp_Data[reached]?.AddAttr) rollAttribute(player, soul);
  tellItems(player, [Object.assign(soul, { TotalExp, Lev: level, Exp: exp })]);
}

/** Food is eaten piece by piece, and what is not needed for the top level stays in the bag. */
export function merge(player: Player, { ItemId, Items, SoulIds }: C2SSLSoulHeCheng): number {
  const soul = soulsOf(player).find(({ Id }) => Id === ItemId);
  const food = SoulIds.length > 0 ? findItems(player, SoulIds) : [];
  if (!soul || !isSkillSoul(soul) || !food?.every((each) => each !== soul && rowOf(each))) return TAG.failed;
  if (Items.some(({ ItemId: id, ItemNum }) => ItemNum < 1 || !isExpSoul(tables, id))) return TAG.failed;
  const units = amountsOf([
    ...Items.map(({ ItemId: IId, ItemNum: N }) => ({ IId, N })),
    ...food.filter((each) => !isSkillSoul(each)).map(({ IId, N }) => ({ IId, N })),
  ]);
  if (units.length + food.length === 0 || units.some(({ IId, N }) => countOf(player, IId) < N)) return TAG.fewItems;
  const isAtTop = () => (soul.Lev ?? 0) >= topLevel(tables, soul.IId);
  if (isAtTop()) return TAG.atTop;
  for (const whole of food.filter(isSkillSoul)) {
    if (isAtTop()) break;
    addExperience(player, soul, foodValue(tables, whole));
    removeItems(player, [whole]);
  }
  for (const { IId, N } of units) {
    const levelWith = (count: number) =>
      levelAt(tables, rowOf(soul)?.LevelUpField ?? '', (soul.TotalExp ?? 0) + foodValue(tables, { IId, N: count }))
        .level;
    let count = 0;
    while (count < N && levelWith(count) < topLevel(tables, soul.IId)) count++;
    if (count > 0 && !pay(player, { IId, N: count })) addExperience(player, soul, foodValue(tables, { IId, N: count }));
  }
  return TAG.done;
}

export function decompose(player: Player, ids: string[]): number {
  const souls = findItems(player, ids);
  if (!souls?.every(isSkillSoul)) return TAG.failed;
  const gains = decomposeYield(tables, souls);
  removeItems(player, souls);
  grant(player, gains);
  return TAG.done;
}
