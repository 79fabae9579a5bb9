/** Sword formations: unlocking, cultivating and breaking through. */
import { WHOLE } from '#m/uts/numbers';
import { FuncType } from '#s/m/grade/FuncType';
import { EXP_PER_USE, ZhenCondition } from '#s/m/swordH/ids';
import { attrs, feature, grant, isOpen, levelOf, type Player, pay, slice, sumOf, TAG, tables } from '#sandbox/services';
import { SWORD_ITEM, SWORD_TAG } from '#table/swordSoul';
import { ProtoId, type SwordZhen } from '#types/proto';

const formations = slice(() => new Map<number, SwordZhen>());

/**
 * The key joins the quality from the formation table with grade and star, so formations of one
 * quality share their rows. Quality 4 at grade 2, star 3 reads `4_2_3`. An unknown Id makes a key
 * that starts with `undefined`, which is why callers read the row with `?.`.
 */
const levelAt = ({ Id, Grade, Star }: SwordZhen) =>
  tables.Cfg_SwordZhenLevel_Data[`${tables.Cfg_SwordZhen_Data[Id]?.Quality}_${Grade}_${Star}`];

function unlock(player: Player, Id: number): number {
  const condition = tables.Cfg_LimitCondition_Data[tables.Cfg_SwordZhen_Data[Id]?.ActCond ?? 0];
  if (!isOpen(player, FuncType.SwrdJZ)) return TAG.closed;
  if (!condition || formations(player).has(Id)) return TAG.failed;
  const { ConditionFunc, Param1, Param2 } = condition;
  const reached: Record<number, number> = {
    [ZhenCondition.level]: levelOf(player),
    [ZhenCondition.stage]: attrs(player).CurrStage,
    [ZhenCondition.vip]: attrs(player).VipLevel,
  };
  // A kind of condition that `reached` does not list gives undefined, and undefined >= Param1 is
  // false, so it counts as unmet.
  const unmet = reached[ConditionFunc] >= Param1 ? TAG.done : SWORD_TAG.zhenLocked;
  // The other kinds take nothing from the player; with an item, Param1 is the item and Param2 the
  // number to pay.
  const tag = ConditionFunc === ZhenCondition.item ? pay(player, { IId: Param1, N: Param2 }) : unmet;
  if (!tag) formations(player).set(Id, { Id, Grade: 1, Star: 1, Exp: 0 });
  return tag;
}

function cultivate(player: Player, zhen: SwordZhen, count: number): number {
  const row = levelAt(zhen);
  // A level row without Exp is the last star of its grade, where `breakThrough` has to take over.
  if (!row?.Exp) return TAG.atTop;
  // Uses beyond those that fill the star are not paid for. With 25 Exp missing and an EXP_PER_USE
  // of 10, a count of 50 is cut to 3.
  const times = Math.min(count, Math.ceil((row.Exp - zhen.Exp) / EXP_PER_USE));
  const tag = pay(player, row.Cost, { times });
  const Exp = zhen.Exp + times * EXP_PER_USE;
  // What exceeds the star's Exp is dropped, so one request gains at most one star.
  if (!tag) Object.assign(zhen, Exp < row.Exp ? { Exp } : { Star: zhen.Star + 1, Exp: 0 });
  return tag;
}

function breakThrough(player: Player, zhen: SwordZhen): number {
  const row = tables.Cfg_SwordZhenGrade_Data[`${zhen.Id}_${zhen.Grade}`];
  if (!row) return TAG.atTop;
  // A star that still asks for Exp refuses the breakthrough before anything is paid.
  const tag = levelAt(zhen)?.Exp ? TAG.failed : pay(player, row.Cost);
  if (!tag) {
    zhen.Grade = zhen.Grade + 1;
    zhen.Star = 1;
  }
  return tag;
}

/**
 * `change` writes to the object held in the map, so the returned Zhen already shows the new star
 * or grade.
 */
function changing(player: Player, id: number, change: (zhen: SwordZhen) => number) {
  const Zhen = formations(player).get(id);
  return { Tag: Zhen ? change(Zhen) : SWORD_TAG.zhenLocked, Zhen };
}

export default feature({
  client: 's/m/swordH',
  // AttrId2 scales the row's attributes in parts of WHOLE; zero or absent counts as a factor of 1.
  strength: (player) =>
    [...formations(player).values()].map(levelAt).map((row) => sumOf(row?.AttrId, (row?.AttrId2 || WHOLE) / WHOLE)),
  onVeteran: (player) => grant(player, `${SWORD_ITEM.intent}:500|${SWORD_ITEM.seal}:50|${SWORD_ITEM.chart}:1`),
  onVisit(player, { swords }) {
    if (swords && formations(player).size === 0) formations(player).set(1, { Id: 1, Grade: 2, Star: 3, Exp: 50 });
  },
  onLogin(player) {
    if (formations(player).size) player.send(ProtoId.S2CSwordZhenData_ID, { Zhens: [...formations(player).values()] });
  },
  answers: {
    // Tag is evaluated before Zhen, so a formation that has just been unlocked is in the reply.
    C2SSwordZhenActive: (player, { Id }, respond) =>
      respond({ Tag: unlock(player, Id), Zhen: formations(player).get(Id) }),
    C2SSwordZhenStar: (player, { Id, Count }, respond) =>
      respond(changing(player, Id, (zhen) => cultivate(player, zhen, Count))),
    C2SSwordZhenGradeUp: (player, { Id }, respond) =>
      respond(changing(player, Id, (zhen) => breakThrough(player, zhen))),
  },
});
