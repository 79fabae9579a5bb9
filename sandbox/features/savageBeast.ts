/*
 * Lets a player unlock beasts, dress them in pieces, and raise stars, piece levels and skills, and
 * turns that growth into attributes. Growth sits in `owned` per beast, while pieces are ordinary
 * items found by id and marked as worn through Pos. Requests such as wearing and strengthening go
 * through withOwned, which runs a rule and yields a tag, and tell then sends the beast's record
 * with that tag. A zero tag means success, so rules with a price pay first and change the growth
 * only on zero. shareOf feeds both the strength hook and the fight value in the record.
 */
import type { Row } from '#m/cfg/Config';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { WORN } from '#s/m/bag/itemKinds';
import { AWAKENING, BEAST_PARTS, PIECES_PER_STAR_UP, skillCost, skillSet } from '#s/m/role/beast/kinds';
import { RoleFn } from '#s/m/role/ids';
import {
  type AttrSet,
  attrs,
  feature,
  grant,
  type Held,
  isOpen,
  itemsOf,
  type Player,
  pay,
  raise,
  removeItems,
  rowsOf,
  type Share,
  setAttrs,
  slice,
  sumOf,
  TAG,
  tables,
  tellItems,
} from '#sandbox/services';
import { BEAST_ITEM, pieceId, soulId } from '#table/savageBeast';
import { type C2SStarUpBeastEquip, ProtoId } from '#types/proto';

type Beast = Row<'Cfg_Beast'>;

/** Levels are by part, from 1. */
interface Growth {
  star: number;
  levels: number[];
  skills: number[];
}

/** Only the unlocked have an entry. */
const owned = slice(() => new Map<number, Growth>());
export const ownsBeast = (player: Player, beastId: number) => owned(player).has(beastId);

/**
 * The arrays are indexed by part number, so slot 0 stays unused. Each call builds new arrays,
 * which keeps beasts from sharing levels.
 */
const newGrowth = (): Growth => ({ star: 0, levels: Array(6).fill(0), skills: Array(6).fill(0) });
/**
 * A piece without a star, or with 0, counts as one star, so its first fusion aims at star 2.
 */
const starOf = (piece: Held) => piece.Star || 1;
function piecesOf(player: Player, beast: Beast, part: number): Held[] {
  // Parts count from 1 and the id list from 0: part 1 is the first id in EquipId.
  const id = numbersOf(beast.EquipId)[part - 1];
  return itemsOf(player).filter(({ IId }) => IId === id);
}
const wornOn = (player: Player, beast: Beast, part: number) =>
  piecesOf(player, beast, part).find(({ Pos }) => Pos === WORN);
const wornParts = (player: Player, beast: Beast) => BEAST_PARTS.filter((part) => wornOn(player, beast, part));
const isAwake = (player: Player, beast: Beast) => wornParts(player, beast).length === BEAST_PARTS.length;
const skillsOf = (beast: Beast) => rowsOf(tables.Cfg_BeastSkill).filter(({ BeastId }) => BeastId === beast.Id);

/** Rounds each amount down, as the client shows it. `special` is an attribute type with a factor of its own. */
function scaled(attrId: number | undefined, factor: number, special = ''): AttrSet {
  const { id, num } = String2Item(special);
  const { FightValue, ...amounts } = sumOf(attrId);
  // The attribute named in `special` uses its own factor in place of the common one. With a common
  // factor of 1.5, 15 becomes 22; a special one of half of WHOLE turns 15 into 7. FightValue is
  // left out of the result.
  const scale = (key: string, amount = 0) => Math.floor(amount * (key === `Attr_${id}` ? num / WHOLE : factor));
  return Object.fromEntries(Object.entries(amounts).map(([key, amount]) => [key, scale(key, amount)]));
}

function shareOf(player: Player, beast: Beast): Share {
  const growth = owned(player).get(beast.Id);
  if (!growth) return undefined;
  const skillAt = (part: number) => skillsOf(beast).find(({ Part }) => Part === part);
  // A part adds its piece, level and skill together, and only while a piece is worn: levels and
  // skills stay in `growth` but count for nothing on a bare part.
  const pieces = BEAST_PARTS.map((part) => {
    const piece = wornOn(player, beast, part);
    const skill = skillAt(part);
    const star = piece && tables.Cfg_BeastEquipStar[starOf(piece)];
    if (!piece || !star) return undefined;
    return [
      scaled(tables.Cfg_Item_Data[piece.IId]?.AttrId, star.AttrInc / WHOLE, star.RepAttrInc),
      tables.Cfg_BeastEquipLevel[growth.levels[part]]?.AttrId,
      skill && skillSet(skill, growth.skills[part]),
    ];
  });
  // Without a row for this star the factor is WHOLE / WHOLE, so the base amounts count unchanged.
  const own = scaled(beast.Attr, (tables.Cfg_BeastStar[growth.star]?.AttrInc ?? WHOLE) / WHOLE);
  return [own, pieces, isAwake(player, beast) ? skillAt(AWAKENING)?.AttrId : undefined];
}

function recordOf(player: Player, beast: Beast) {
  // A locked beast is shown with a blank growth that is not stored, so showing it does not unlock
  // it.
  const { star, levels, skills } = owned(player).get(beast.Id) ?? newGrowth();
  return {
    BeastId: beast.Id,
    IsUnlock: Number(owned(player).has(beast.Id)),
    IsAwaken: Number(isAwake(player, beast)),
    IsWear: Number(attrs(player).Show_Beast1 === beast.Id),
    BeastStar: star,
    Fv: sumOf(shareOf(player, beast)).FightValue,
    Skills: skillsOf(beast).map(({ SkillId, Part }) => ({ SkillId, Level: skills[Part] })),
    BeastEquips: BEAST_PARTS.flatMap((Pos) => {
      const piece = wornOn(player, beast, Pos);
      return piece ? [{ Pos, ItemId: piece.IId, Star: starOf(piece), Level: levels[Pos] }] : [];
    }),
  };
}

/**
 * An id without a table row still gets its tag answered, just with no record.
 */
function tell(player: Player, beastId: number, Tag: number = TAG.done): void {
  const beast = tables.Cfg_Beast[beastId];
  player.send(ProtoId.S2CSavageBeast_ID, { Tag, SavageBeast: beast && recordOf(player, beast) });
}

/** Runs a rule on an unlocked beast, and answers the tag. */
function withOwned(player: Player, beastId: number, rule: (beast: Beast, growth: Growth) => number): number {
  const beast = tables.Cfg_Beast[beastId];
  const growth = owned(player).get(beastId);
  return beast && growth ? rule(beast, growth) : TAG.closed;
}

function unlock(player: Player, beast: Beast | undefined): number {
  if (!beast || !isOpen(player, RoleFn.beasts)) return TAG.closed;
  if (owned(player).has(beast.Id)) return TAG.failed;
  if (attrs(player).Level < beast.Condition) return TAG.lowLevel;
  // Paid after the checks that could refuse, and the entry is made only if the payment went
  // through. A beast without an unlock item is free.
  const tag = beast.UnlockItem ? pay(player, `${beast.UnlockItem}:1`) : TAG.done;
  if (!tag) owned(player).set(beast.Id, newGrowth());
  return tag;
}

function wearBest(player: Player, beast: Beast, parts: number[]): number {
  const changed = parts.flatMap((part) => {
    const worn = wornOn(player, beast, part);
    // piecesOf returns a new list, so sorting it leaves the player's items in their order.
    const [best] = piecesOf(player, beast, part).sort((a, b) => starOf(b) - starOf(a));
    // An equal star keeps the worn piece: with star 2 worn, another 2 changes nothing, while a 3
    // takes its place and the old one goes to Pos 0.
    if (!best || (worn && starOf(worn) >= starOf(best))) return [];
    best.Pos = WORN;
    return worn ? [Object.assign(worn, { Pos: 0 }), best] : [best];
  });
  tellItems(player, changed);
  return changed.length > 0 ? TAG.done : TAG.fewItems;
}

/** One level for each of the lowest pieces, for the one price that the page shows. */
function strengthen(player: Player, beast: Beast, { levels }: Growth): number {
  const parts = wornParts(player, beast);
  const lowest = Math.min(...parts.map((part) => levels[part]));
  // Without worn parts Math.min gives Infinity, hence the length test. With no row for the next
  // level there is nothing to buy, and the rule fails before paying.
  const next = parts.length > 0 && tables.Cfg_BeastEquipLevel[lowest + 1];
  if (!next) return TAG.failed;
  const tag = pay(player, next.NeedItem);
  // With worn levels 3, 3 and 4, one payment brings both 3s to 4; the next raises all three to 5.
  if (!tag) for (const part of parts) if (levels[part] === lowest) levels[part] = lowest + 1;
  return tag;
}

function raiseSkill(player: Player, beast: Beast, { skills }: Growth, skillId: number): number {
  const skill = skillsOf(beast).find(({ SkillId }) => SkillId === skillId);
  if (!skill || !wornOn(player, beast, skill.Part)) return TAG.failed;
  return raise(player, skills, skill.Part, {
    // The step is the price itself, so `cost` passes it on; at MaxLevel there is no step.
    step: (level) => (level < skill.MaxLevel ? { IId: skill.NeedItem, N: skillCost(skill, level) } : undefined),
    cost: (amount) => amount,
  });
}

/** One of the three rises, the worn one if it is among them, so that the beast stays dressed. */
function fuse(player: Player, { BeastId, Pos, id1, id2, id3, star }: C2SStarUpBeastEquip) {
  const beast = tables.Cfg_Beast[BeastId];
  const target = tables.Cfg_BeastEquipStar[star];
  // `star` is the star to reach, so the pieces must stand one below it. The filter runs over the
  // held pieces, so an id given twice still counts once.
  const fits = (piece: Held) => [id1, id2, id3].includes(piece.Id) && starOf(piece) === star - 1;
  const pieces = beast ? piecesOf(player, beast, Pos).filter(fits) : [];
  if (!target || pieces.length !== PIECES_PER_STAR_UP) return { Tag: TAG.failed };
  const Tag = pay(player, target.NeedItem);
  // A failed payment returns before any piece is used up or raised.
  if (Tag) return { Tag };
  // Descending Pos puts a worn piece first, and the first is the one that is kept.
  const [risen, ...spent] = pieces.sort((a, b) => b.Pos - a.Pos);
  removeItems(player, spent);
  risen.Star = star;
  tellItems(player, [risen]);
  tell(player, BeastId);
  return { EquipId: risen.Id };
}

function takeLook(player: Player, beast: Beast): number {
  if (!isAwake(player, beast)) return TAG.failed;
  // Read before setAttrs overwrites it. Both beasts need a new IsWear; the Set merges the ids when
  // the look stays the same, and an id of 0 is skipped.
  const before = attrs(player).Show_Beast1;
  setAttrs(player, { Show_Beast1: beast.Id });
  for (const id of new Set([before, beast.Id])) if (id) tell(player, id);
  return TAG.done;
}

/** The first beast's soul and pieces to spare, some of the second's, and all materials. */
function supplyVeteran(player: Player): void {
  grant(player, [
    { IId: soulId(1), N: 1 },
    BEAST_PARTS.map((part) => [
      { IId: pieceId(1, part), N: part === 1 ? 5 : 3 },
      { IId: pieceId(2, part), N: 1 },
    ]),
    { IId: pieceId(4, 1), N: 1 },
    Object.values(BEAST_ITEM).map((IId) => ({
      IId,
      N: IId === BEAST_ITEM.choice ? 5 : IId === BEAST_ITEM.shard ? 50 : 999,
    })),
  ]);
}

/** The role's beasts. */
export default feature({
  client: 's/m/role/beast',
  strength: (player) => rowsOf(tables.Cfg_Beast).map((beast) => shareOf(player, beast)),
  onVeteran: supplyVeteran,
  visits: [{ title: 'Beasts: the first is awake', query: { veteran: 1, beast: 'awake' } }],
  onVisit(player, query) {
    const [first] = rowsOf(tables.Cfg_Beast);
    // unlock yields zero on success, so the pieces go on only then. It takes its price from the
    // player's items, which must be there beforehand.
    if (query.beast === 'awake' && !unlock(player, first)) wearBest(player, first, BEAST_PARTS);
  },
  answers: {
    C2SBeasts: (player, _, respond) =>
      respond({ Beasts: rowsOf(tables.Cfg_Beast).map((beast) => recordOf(player, beast)) }),
    // unlock runs as an argument, before tell starts, so the record sent already shows the change.
    // The tell calls that wrap withOwned rely on the same order.
    C2SUnlockBeast: (player, { BeastId }) => tell(player, BeastId, unlock(player, tables.Cfg_Beast[BeastId])),
    C2SWearBeastEquip: (player, { BeastId, Pos }) =>
      tell(
        player,
        BeastId,
        withOwned(player, BeastId, (beast) => wearBest(player, beast, [Pos])),
      ),
    C2SOneKeyWearBeastEquip: (player, { BeastId }) =>
      tell(
        player,
        BeastId,
        withOwned(player, BeastId, (beast) => wearBest(player, beast, BEAST_PARTS)),
      ),
    C2SOneKeyStrengthenBeastEquip: (player, { BeastId }) =>
      tell(
        player,
        BeastId,
        withOwned(player, BeastId, (beast, growth) => strengthen(player, beast, growth)),
      ),
    C2SSkillLevelUp: (player, { BeastId, SkillId }) =>
      tell(
        player,
        BeastId,
        withOwned(player, BeastId, (beast, growth) => raiseSkill(player, beast, growth, SkillId)),
      ),
    C2SStarUpBeastEquip: (player, request, respond) => respond(fuse(player, request)),
    C2SWearBeast: (player, { BeastId }, respond) =>
      respond({
        BeastId,
        Tag: withOwned(player, BeastId, (beast) => takeLook(player, beast)),
      }),
    C2SBeastStar(player, { BeastId }, respond) {
      const Tag = withOwned(player, BeastId, ({ StarItemId }, growth) =>
        raise(player, growth, 'star', {
          // The step is the row of the next star, which carries the cost of reaching it; past the
          // last row there is no step.
          step: (star) => tables.Cfg_BeastStar[star + 1],
          cost: ({ Cost }) => ({ IId: StarItemId, N: Cost }),
        }),
      );
      if (!Tag) tell(player, BeastId);
      respond({ Tag, BeastId });
    },
  },
});
