/** The requests that make new items: star-up, building and combining. */
import { WHOLE } from '#m/uts/numbers';
import { getB, getR } from '#m/uts/packedNumbers';
import { ForgeFn } from '#s/m/eqpDev/ids';
import { PARTS, PIECES_PER_RISE } from '#s/m/eqpDev/kinds';
import { FuncType } from '#s/m/grade/FuncType';
import type { Player } from '#sandbox/feature';
import { isBagFull } from '#sandbox/features/bag';
import { gradeLevelOf } from '#sandbox/features/growth/grade';
import { attrs } from '#sandbox/features/role';
import {
  between,
  draw,
  findItems,
  grant,
  isOpen,
  luck,
  pay,
  removeItems,
  rowsOf,
  TAG,
  tables,
  tellItems,
} from '#sandbox/services';
import { risenId } from '#table/eqpDev';
import type { C2SEquipBuild, C2SEquipRise, C2SItemStick } from '#types/proto';

/** The chances of a built piece's stars. */
const STAR_WEIGHTS: Record<number, number> = { 2: 70, 3: 20, 4: 8, 5: 2 };
/**
 * The key of the excellent attribute and its least value for each level of the recipe. A piece of
 * level 3 draws between 60 and 120.
 */
const EXCELLENT = { attribute: 2, perRebirth: 20 };

/**
 * Trades pieces that are one star lower for one new piece of the wanted part. Of the pieces given
 * up, only kind, rebirth and star are compared, not the part they belong to.
 */
export function riseStar(player: Player, { Ids, Part, Reborn, Star }: C2SEquipRise) {
  if (!isOpen(player, ForgeFn.starUp)) return { Tag: TAG.closed };
  const row = tables.Cfg_EquipRise_Data[Reborn]?.[Star];
  const pieces = findItems(player, Ids) ?? [];
  const fitting = pieces.filter(({ IId }) => {
    const piece = tables.Cfg_Item_Data[IId];
    return piece?.ObjType === FuncType.RoleEquip && piece.Reborn === Reborn && piece.Star === Star - 1;
  });
  // A single piece that is not found or does not fit refuses the whole request, and it does so
  // before anything is paid.
  if (!row || !PARTS.includes(Part) || Ids.length !== PIECES_PER_RISE || fitting.length !== Ids.length) {
    return { Tag: TAG.failed };
  }
  const { Level } = attrs(player);
  // A rebirth the player has passed sets no limit on stars. At the current one the star may go up
  // to getB of the level, but star 2 is allowed even where that gives 0 or 1.
  if (Reborn > getR(Level) || (Reborn === getR(Level) && Star > Math.max(getB(Level), 2))) return { Tag: TAG.lowLevel };
  const Tag = pay(player, row.NeedItem);
  if (Tag) return { Tag };
  removeItems(player, pieces);
  return { Tag, Ids: grant(player, { IId: risenId(Reborn, Star, Part), N: 1 }).map(({ Id }) => Id) };
}

export function build(player: Player, { EquipSys, EquipLevel, EquipPart, ExcBuild }: C2SEquipBuild) {
  if (!isOpen(player, ForgeFn.build)) return { Tag: TAG.closed };
  // Parts count from 1, the recipes of a level from 0.
  const recipe = tables.Cfg_EquipBuild_Data[EquipSys]?.[EquipLevel]?.[EquipPart - 1];
  if (!recipe) return { Tag: TAG.failed };
  const isRole = EquipSys === FuncType.RoleEquip;
  // Role gear is measured by the rebirth of the role, other gear by the grade level of its own
  // system.
  if (EquipLevel > (isRole ? getR(attrs(player).Level) : gradeLevelOf(player, EquipSys))) return { Tag: TAG.lowLevel };
  if (isRole && isBagFull(player)) return { Tag: TAG.bagFull };
  const excellence = ExcBuild ? recipe.ExcAttrStone : '';
  // All costs go into one payment, so a refusal for any of them comes before the piece is drawn.
  const Tag = pay(player, [recipe.NeedItem1, recipe.NeedItem2, recipe.PrefBuildStone, recipe.CostMoney, excellence]);
  if (Tag) return { Tag };
  const random = luck(player, 'build');
  const star = draw(random, Object.keys(STAR_WEIGHTS).map(Number), (stars) => STAR_WEIGHTS[stars]);
  const [piece] = grant(player, { IId: isRole ? risenId(EquipLevel, star, EquipPart) : recipe.ShowItemId, N: 1 });
  // The attribute is added after the grant, so the piece has to be sent again to show it.
  if (excellence) {
    const least = EXCELLENT.perRebirth * EquipLevel;
    piece.Attr = [{ k: EXCELLENT.attribute, v: between(random, least, 2 * least) }];
    tellItems(player, [piece]);
  }
  return { Tag, Id: piece.Id };
}

export function combine(player: Player, { ItemId, Num }: C2SItemStick) {
  const recipe = tables.Cfg_Stick_Data[ItemId];
  const cost = (recipe ?? rowsOf(tables.Cfg_PetEquip_Stick_Data).find((row) => row.ItemId === ItemId))?.NeedItem;
  const Tag = cost ? pay(player, cost, { times: Num }) : TAG.failed;
  if (Tag) return { Tag };
  const random = luck(player, 'combine');
  // The cost covers all tries, but only the lucky ones yield an item. With a rate of half of
  // WHOLE, rolls of 0.2, 0.7 and 0.4 make N 2. A rate that is absent or 0 counts as certain, which
  // holds for all pet gear, as its table is not asked for one.
  const N = Array.from({ length: Num }, random).filter((roll) => roll * WHOLE < (recipe?.RateShow || WHOLE)).length;
  grant(player, { IId: ItemId, N });
  return { Tag, ItemId, Num: N };
}
