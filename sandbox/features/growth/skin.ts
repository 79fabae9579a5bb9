/*
 * Unlocks, stars, dresses and extends single skins, and adds up the attributes they give. A
 * request comes in at the answers below and goes to one function, which hands titles, and when
 * dressing also circles, to their own modules before it looks at the skin table. The owned records
 * carry the star in `L` and the worn flag in `W`, while extensions live in `SkinsExt` of the user
 * data. Functions return a tag, and a falsy one means success, so state is changed and told only
 * after the payment has gone through.
 */
import type { Row } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { FuncType } from '#s/m/grade/FuncType';
import { shownAttrOf } from '#s/m/grade/lines';
import { RId } from '#s/m/redDot/RId';
import { PortraitSkin } from '#s/m/set/PortraitSkin';
import { SkinFn } from '#s/m/skin/ids';
import { SKINTYPE, SPIRIT_PILL } from '#s/m/skin/kinds';
import { setBadge } from '#sandbox/features/badges';
import {
  attrs,
  feature,
  grant,
  isOpen,
  type Player,
  pay,
  raise,
  refreshStrength,
  rowsOf,
  type Share,
  setAttrs,
  sumOf,
  TAG,
  tables,
  userData,
} from '#sandbox/services';
import { Cfg_Skin, SKIN_ITEM, SKIN_TAG, SUIT_FIELD } from '#table/skin';
import { Msg, ProtoId, type SkinsExtData } from '#types/proto';
import { dressCircle, isCircle } from './circles';
import { hasLevelLook, levelLook } from './grade';
import { giveSkins, type Owned, ownedSkin, ownedSkins, pillCapOfSkins, setting, tellSkins } from './ownedSkins';
import { feed, pour } from './pills';
import { extensionOf } from './skinSkills';
import { refusalOfNode } from './starChange';
import { dressTitle, isTitle, raiseTitle, unlockTitle } from './titles';

type SkinRow = Row<'Cfg_Skin_Data'>;

const rowOf = (skinId: number) => tables.Cfg_Skin_Data[skinId];
const isOfRole = ({ Type }: SkinRow) => Type === SkinFn.fashion || Type === SkinFn.outfit;
/** The star at which a skin stops, whatever its extension allows. */
function topStarOf(row: SkinRow): number {
  if (row.Type in PortraitSkin) return setting('SkinLevel_HeadFram');
  return setting(isOfRole(row) || row.IsSuit > 0 ? 'SkinLevel_Role' : 'SkinLevel_Grade');
}
const priceOf = ({ UnlockItem }: SkinRow) => ({ IId: UnlockItem, N: 1 });

/**
 * The list is created on first use, and the stored array itself is returned, so a push by a caller
 * changes the user data.
 */
function extensions(player: Player): SkinsExtData[] {
  userData(player).SkinsExt ??= [];
  return userData(player).SkinsExt as SkinsExtData[];
}

function unlock(player: Player, skinId: number): number {
  if (isTitle(skinId)) return unlockTitle(player, skinId);
  const row = rowOf(skinId);
  // This must come before the payment: a skin without an unlock item has no price, and one already
  // owned would be paid for twice.
  if (!row?.UnlockItem || ownedSkin(player, skinId)) return TAG.failed;
  const tag = pay(player, priceOf(row));
  const suit = tables._Cfg_SkinSuitId[skinId];
  if (tag) return tag;
  const isWhole = suit?.Type === SKINTYPE.HD;
  // A skin that stands for an `HD` suit brings all the parts named in `SkinRequire` for the one
  // payment; any other brings itself alone.
  giveSkins(player, isWhole ? numbersOf(suit.SkinRequire) : [skinId]);
  if (isWhole) setBadge(player, RId.Skin_HDTZ_Base + suit.Id, 1);
  return tag;
}

function starUp(player: Player, skinId: number): number {
  if (isTitle(skinId)) return raiseTitle(player, skinId);
  const row = rowOf(skinId);
  const owned = ownedSkin(player, skinId);
  if (!row || !owned) return SKIN_TAG.notOwned;
  const top = topStarOf(row);
  const { rows, at } = extensionOf(player, row);
  const tag = raise(player, owned, 'L', {
    // Every star costs the same single unlock item, so the step hands back the skin's own row
    // until the top star is reached.
    step: (star) => (star < top && row.UnlockItem ? row : undefined),
    cost: priceOf,
    // Before the first extension row `at` is -1, so it is lifted to 0 and the first row sets the
    // limit. With a `LimitStar` of 5, star 4 may rise and star 5 is held. A skin without extension
    // rows falls back to its top star.
    refusal: () => (owned.L >= (rows.at(Math.max(at, 0))?.LimitStar ?? top) ? SKIN_TAG.heldByExtension : TAG.done),
  });
  if (!tag) tellSkins(player, [owned]);
  return tag;
}

/** A kind that no role attribute shows is known to be worn by its flag alone. */
function dress(player: Player, skinId: number, isWorn: boolean): number {
  if (isTitle(skinId)) return dressTitle(player, skinId, isWorn);
  if (isCircle(skinId)) return dressCircle(player, skinId, isWorn);
  const row = rowOf(skinId);
  if (!row || !(ownedSkin(player, skinId) || hasLevelLook(player, skinId))) return SKIN_TAG.notOwned;
  if (row.Type === SkinFn.outfit) return TAG.failed;
  const slot = isOfRole(row) ? 'Show_Role_Skin' : shownAttrOf(row.FuncType, row.BelongToId, tables.Cfg_Partner_Data);
  if (!slot) {
    // Wearing touches all owned skins of the type, since only one may carry the flag; taking off
    // touches only the skin itself. If 5 is worn and 7 is put on, 5 gets 0 and 7 gets 1.
    const rivals = ownedSkins(player).filter(({ Id }) => rowOf(Id)?.Type === row.Type && (isWorn || Id === skinId));
    for (const rival of rivals) rival.W = Number(isWorn && rival.Id === skinId);
    tellSkins(player, rivals);
    return TAG.done;
  }
  if (!isWorn && attrs(player)[slot] !== skinId) return TAG.failed;
  // Taking a skin off falls back to the look earned by level. A skin that is itself such a look
  // leaves 0 instead, or it could be put straight back on.
  const below = hasLevelLook(player, skinId) ? 0 : levelLook(player, slot);
  // A role skin that is put on also clears the suit figure, while taking one off leaves the suit
  // attribute as it is.
  setAttrs(player, { [slot]: isWorn ? skinId : below, ...(isOfRole(row) && isWorn && { Show_Role_Skin_Suit: 0 }) });
  return TAG.done;
}

function extend(player: Player, skinId: number, isUnlocking: boolean, materials = ''): number {
  const row = rowOf(skinId);
  const owned = ownedSkin(player, skinId);
  if (!row || !owned) return SKIN_TAG.notOwned;
  const { kind, rows, record, at } = extensionOf(player, row);
  if (!isOpen(player, kind?.opensWith ?? FuncType.GoldChange)) return TAG.closed;
  // Unlocking an extension that has already begun succeeds without a change, so the request can be
  // repeated.
  if (isUnlocking && record) return TAG.done;
  if (rows.length === 0 || !(isUnlocking || record)) return TAG.failed;
  // With no row reached `at` is -1 and this is the first row; after the last row it is undefined,
  // which means the top.
  const next = rows.at(at + 1);
  if (!next) return TAG.atTop;
  if (owned.L < next.CondStar) return SKIN_TAG.lowStar;
  if (!record) {
    // Beginning an extension asks for the star of the first row but costs nothing; payment starts
    // with the next step.
    extensions(player).push(new Msg.SkinsExtData({ Id: skinId, FuncId: row.Type, Status: 1, Grade: 1 }));
    return TAG.done;
  }
  // The node's own rules are checked first, and `pay` runs only if they raise no refusal, so wrong
  // materials are never taken.
  const tag = refusalOfNode(player, next, materials) || pay(player, [next.CostItem, materials]);
  if (!tag)
    player.send(ProtoId.S2CSkinsExtChange_ID, {
      Ext: Object.assign(record, { Grade: next.GCGrade, Level: next.GCLevel }),
    });
  return tag;
}

function shareOf(player: Player, { Id, L }: Owned): Share {
  const row = rowOf(Id);
  if (!row) return undefined;
  if (row.Type in PortraitSkin) return sumOf(row.AttrId, L);
  const { rows, at } = extensionOf(player, row);
  // Role skins outside `HD` suits count every star, the others only those after the first. With a
  // multiplier of 1000, star 3 gives 1 + 3 * 0.1 = 1.3 times the base for the former and 1.2 for
  // the latter.
  const stars = isOfRole(row) && tables._Cfg_SkinSuitId[Id]?.Type !== SKINTYPE.HD ? L : L - 1;
  const increase = tables.Cfg_SkinSkill_Data[Id]?.[L - 1];
  // Each skill group gives only its last row whose `Limit` the star meets: with limits 1, 3 and 5,
  // star 4 takes the row of 3. The extension is read by plain index, so an `at` of -1 gives
  // nothing.
  return [
    sumOf(row.AttrId, 1 + (stars * setting('SkinUpAttrMulti')) / 10_000),
    rowsOf(tables.Cfg_SkinGradeSkill_Data[Id]).map(
      (grade) => rowsOf(grade).findLast(({ Limit }) => Limit <= L)?.AttrId,
    ),
    increase && tables.Cfg_Increase_Data[increase.IncreaseId]?.[increase.IncreaseLevel]?.AttrId,
    rows[at]?.AttrId,
  ];
}

/** What the owned skins of a type give, with their stars and extensions; those of one hero with `owner`. */
export const skinsShare = (player: Player, type: number, owner = 0): Share =>
  ownedSkins(player)
    .filter(({ Id }) => rowOf(Id)?.Type === type && (!owner || rowOf(Id)?.BelongToId === owner))
    .map((owned) => shareOf(player, owned));

/** The first skin of each type at three stars, the first suit of each kind, and the extended skins at their second level. */
function dressUp(player: Player): void {
  const firsts = Cfg_Skin.filter(
    (row, at) => !row.IsSuit && Cfg_Skin.findIndex(({ Type }) => Type === row.Type) === at,
  );
  const parts = tables._Cfg_SkinSuit_List.flatMap((suit) => (suit.SortId === 1 ? numbersOf(suit.SkinRequire) : []));
  const extended = Cfg_Skin.filter(({ SpeFuncType }) => SpeFuncType);
  const stars = [
    ...firsts.map(({ Id }) => [Id, 3]),
    ...parts.map((Id) => [Id, 1]),
    ...extended.map(({ Id }) => [Id, 9]),
  ];
  // Ownership is asked for each entry, so a skin that the player already has keeps its star.
  for (const [Id, L] of stars) if (!ownedSkin(player, Id)) ownedSkins(player).push({ Id, L, W: 0 });
  for (const { Id, Type } of extended.filter(({ Id }) => !extensions(player).some((each) => each.Id === Id)))
    extensions(player).push(new Msg.SkinsExtData({ Id, FuncId: Type, Status: 1, Grade: 1, Level: 2 }));
}

/** The new fight value goes out before the reply, on which the pages redraw. */
function settled(player: Player, tag: number): number {
  refreshStrength(player);
  return tag;
}

/** Single skins of every type, their extension lines, and the pills of the role skins. */
export default feature({
  client: 's/m/skin',
  strength: (player) => [
    ownedSkins(player).map((owned) => shareOf(player, owned)),
    sumOf(tables.Cfg_Item_Data[SPIRIT_PILL]?.AttrId, attrs(player).SkinSpirit),
    tables.Cfg_GradeSoul_Data[attrs(player).SkinReikiLev]?.AttrId,
  ],
  onVeteran(player) {
    // Two of each type and those with an extension: enough for every road, and a bag that can still be read.
    const singles = Cfg_Skin.filter(({ IsSuit, FieldId }) => !IsSuit && FieldId !== SUIT_FIELD);
    // Looking two places back keeps the first two of a run, so rows of one type must stand
    // together. In A, A, A, B the third A is dropped and B stays.
    const some = singles.filter((row, at) => row.SpeFuncType || singles[at - 2]?.Type !== row.Type);
    grant(player, [
      some.map(({ UnlockItem }) => `${UnlockItem}:30`),
      `${SPIRIT_PILL}:200|${SKIN_ITEM.extensionStone}:999`,
    ]);
  },
  visits: [{ title: 'Skins: some owned, suits complete, extensions begun', query: { veteran: 1, dressed: 1 } }],
  onVisit: (player, { dressed }) => dressed && dressUp(player),
  answers: {
    C2SUnlockSkin: (player, { SkinId }, respond) => respond({ Tag: settled(player, unlock(player, SkinId)), SkinId }),
    C2SSkinUp: (player, { SkinId }, respond) => respond({ Tag: settled(player, starUp(player, SkinId)), SkinId }),
    C2SWearSkin: (player, { SkinId }, respond) => respond({ Tag: dress(player, SkinId, true), SkinId }),
    C2SDropSkin: (player, { SkinId }, respond) => respond({ Tag: dress(player, SkinId, false), SkinId }),
    C2SSkinsExtUnlock: (player, request, respond) => respond({ ...request, Tag: extend(player, request.SkinId, true) }),
    C2SSkinsExtLev: (player, { SkinId, Materials }, respond) =>
      respond({ Tag: extend(player, SkinId, false, Materials) }),
    C2SSkinSpiritUp(player, { ItemId, ItemNum }, respond) {
      const eaten = attrs(player).SkinSpirit;
      // The cap counts pills over the role's whole life, so what was eaten before is taken off: a
      // cap of 50 with 20 eaten leaves room for 30.
      const room = pillCapOfSkins(player, SkinFn.fashion) - eaten;
      const eat = (count: number) => setAttrs(player, { SkinSpirit: eaten + count });
      respond({
        Tag: ItemId === SPIRIT_PILL ? feed(player, ItemId, ItemNum, room, eat) : TAG.failed,
      });
    },
    C2SSkinReikiUp(player, { ItemId, ItemNum }, respond) {
      const { SoulPill, SoulPillAdd: worth } = tables.Cfg_GradePill_Data[SkinFn.fashion] ?? {};
      // `pour` works on this copy, and the attributes are written from it only on success, so a
      // refused pour leaves level and experience as they were.
      const pool = { level: attrs(player).SkinReikiLev, exp: attrs(player).SkinReikiExp };
      const full = tables.Cfg_GradeSoul_Data[pool.level + 1]?.Exp;
      const Tag = ItemId === SoulPill ? pour(player, pool, full, { id: ItemId, worth, offered: ItemNum }) : TAG.failed;
      if (!Tag) setAttrs(player, { SkinReikiLev: pool.level, SkinReikiExp: pool.exp });
      respond({ Tag });
    },
  },
});
