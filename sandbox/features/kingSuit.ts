/*
 * Stores only a star count and a number of lit positions for each suit, and derives suit level,
 * wing, skills and strength from these and the worn items. Requests that change a suit go through
 * `act`, which checks that the function is open and the suit unlocked, runs the work, and after a
 * falsy tag sends the whole state and refreshes strength. Forging starts from an item and not from
 * a suit, so it runs outside `act` and does that sending itself.
 */
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { WORN } from '#s/m/bag/itemKinds';
import { EQUIPMENT_PARTS } from '#s/m/role/ids';
import { JADE_SOCKETS, KingFn, LIFE_POSITIONS } from '#s/m/role/WZTZ/ids';
import { isWorn, itemRow, partOf, piecesOf, wearBest } from '#sandbox/features/growth/wornPieces';
import {
  attrs,
  feature,
  grant,
  type Held,
  isOpen,
  itemsOf,
  type Player,
  pay,
  raise,
  refreshStrength,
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
import { GHOST_TAG } from '#table/ghost';
import { KING_ITEM, KING_TAG, kingJade, kingPiece } from '#table/kingSuit';
import { type C2SKingEquipCompose, ProtoId } from '#types/proto';

/** `lit` counts the life grid's positions over all tiers. */
type Suit = { id: number; star: number; lit: number };

const suits = slice((): Suit[] => rowsOf(tables.Cfg_King_Suit_Data).map(({ Id }) => ({ id: Id, star: 0, lit: 0 })));

const tierOf = (piece: Held) => itemRow(piece)?.Level ?? 0;
const wornOf = (player: Player, id: number) => piecesOf(player, KingFn.suit, id).filter(isWorn);
/**
 * The order of the ids matters: `tell` sends a jade's index plus one as its position.
 */
const jadeIds = (id: number) => numbersOf(tables.Cfg_King_Suit_Data[id]?.Jades ?? '');
const jadesOf = (player: Player, id: number) =>
  itemsOf(player).filter((held) => isWorn(held) && jadeIds(id).includes(held.IId));
/**
 * This is a plain count, so it relies on no jade being worn twice; `inlay` keeps to that by adding
 * only the missing ones.
 */
const hasWing = (player: Player, id: number) => jadesOf(player, id).length === JADE_SOCKETS.length;
/**
 * Only full rounds of the grid count. With 10 positions, 23 lit would be tier 2, with 3 positions
 * lit towards tier 3.
 */
const lifeTier = (lit: number) => Math.floor(lit / LIFE_POSITIONS.length);
const lifeRow = (id: number, tier: number) => tables.Cfg_King_Life_Lev_Data[`${id}_${tier}`];

/**
 * The weakest piece decides: one piece of tier 2 among pieces of tier 3 makes level 2. With a part
 * missing the level is 0, which the callers read as incomplete.
 */
function suitLevel(player: Player, id: number): number {
  const worn = wornOf(player, id);
  return worn.length === EQUIPMENT_PARTS.length ? Math.min(...worn.map(tierOf)) : 0;
}

function tell(player: Player): void {
  const PlayerKingEquip = suits(player).map(({ id, star, lit }) => ({
    Id: id,
    KingEquipData: wornOf(player, id).map((piece) => ({ Pos: partOf(piece), SItemId: piece.Id })),
    KingWingData: jadesOf(player, id).map(({ Id, IId }) => ({ Pos: jadeIds(id).indexOf(IId) + 1, SItemId: Id })),
    WingStar: star,
    SuitLev: suitLevel(player, id),
    LifeLev: lifeTier(lit),
    LifePos: lit % LIFE_POSITIONS.length,
  }));
  player.send(ProtoId.S2CGetKingEquipData_ID, { PlayerKingEquip });
}

/** Does the work for a suit that is open, and sends what it changed. */
function act(player: Player, Id: number, opensWith: KingFn, work: (suit: Suit) => number) {
  const suit = suits(player).find(({ id }) => id === Id);
  if (!suit || !isOpen(player, opensWith)) return { Id, Tag: TAG.closed };
  // A missing attribute or requirement counts as 0, so a suit that names none is not locked.
  const isLocked = (attrs(player).FeiShengId ?? 0) < (tables.Cfg_King_Suit_Data[Id]?.FeiShengId ?? 0);
  const Tag = isLocked ? KING_TAG.locked : work(suit);
  if (!Tag) {
    tell(player);
    refreshStrength(player);
  }
  return { Id, Tag };
}

function wear(player: Player, id: number, part?: number): number {
  const pieces = piecesOf(player, KingFn.suit, id).filter((piece) => part === undefined || partOf(piece) === part);
  return wearBest(player, pieces, tierOf) ? TAG.done : GHOST_TAG.nothingBetter;
}

/**
 * Sets whichever missing jades the player holds, so success doesn't mean that the wing is
 * complete. `fewItems` also comes back when every socket was filled before.
 */
function inlay(player: Player, id: number): number {
  const missing = jadeIds(id).filter((jade) => !jadesOf(player, id).some(({ IId }) => IId === jade));
  const found = missing.flatMap((jade) => itemsOf(player).find(({ IId }) => IId === jade) ?? []);
  for (const jade of found) jade.Pos = WORN;
  tellItems(player, found);
  return found.length ? TAG.done : TAG.fewItems;
}

function lightLife(player: Player, suit: Suit): number {
  return raise(player, suit, 'lit', {
    // The cost comes from the tier being filled, not the one reached: with nothing lit, that is
    // tier 1.
    step: (lit) => lifeRow(suit.id, lifeTier(lit) + 1),
    cost: (row) => row.CostItem,
    refusal: () => (suitLevel(player, suit.id) ? TAG.done : KING_TAG.incomplete),
  });
}

function starWing(player: Player, suit: Suit): number {
  if (!hasWing(player, suit.id)) return KING_TAG.noWing;
  return raise(player, suit, 'star', {
    step: (star) => tables.Cfg_King_Wing_Star_Data[`${suit.id}_${star + 1}`],
    cost: (row) => row.CostItem,
    // The row of the next star names the life tier it needs, and a tier only partly lit doesn't
    // count.
    refusal: (row) => (lifeTier(suit.lit) < row.LifeLev ? KING_TAG.lowLife : TAG.done),
  });
}

/** The new piece takes the place of a worn one that went into it. Suits that can't be worn yet are forged ahead. */
function forge(player: Player, { ItemId, ItemIds1, ItemIds2, ItemIds3 }: C2SKingEquipCompose) {
  if (!isOpen(player, KingFn.suit)) return { Tag: TAG.closed, SItemId: '' };
  const row = tables.Cfg_KingEquipCompose_D[ItemId];
  const { id, num } = String2Item(row?.CostItem);
  // Filtering the held items makes an id that was sent twice count once, and drops pieces of
  // another kind. What remains must then match `num` exactly.
  const spent = itemsOf(player).filter(({ Id, IId }) => IId === id && [ItemIds1, ItemIds2, ItemIds3].includes(Id));
  // The extra cost is paid before the pieces are removed, so a failed payment leaves them where
  // they are.
  const Tag = row && spent.length === num ? pay(player, row.ExtraCostItem) : TAG.fewItems;
  if (Tag) return { Tag, SItemId: '' };
  removeItems(player, spent);
  const [made] = grant(player, `${ItemId}:1`);
  // Otherwise forging with a worn piece would leave its part bare and drop the suit level to 0. It
  // has to happen before `tell` and `refreshStrength`, which read what is worn.
  if (spent.some(isWorn)) tellItems(player, [Object.assign(made, { Pos: WORN })]);
  tell(player);
  refreshStrength(player);
  return { Tag, SItemId: made.Id };
}

function shareOf(player: Player, { id, star, lit }: Suit): Share {
  const worn = wornOf(player, id);
  const level = suitLevel(player, id);
  // Counts towards at most one tier above the suit's level. At level 1, two worn pieces of tier 2
  // meet a row with `Level` 2 and `Count` 2, while a row with `Level` 3 fails whatever is worn.
  // `findLast` takes the last row that is met, so the better rows have to stand later in the
  // table.
  const isCollected = ({ Level, Count }: { Level: number; Count: number }) =>
    Level <= level + 1 && worn.filter((piece) => tierOf(piece) >= Level).length >= Count;
  // Positions already lit in the current round are one tier ahead of the others. With positions 1
  // to 10 and 23 lit, position 3 gives floor(30 / 10) = 3 and position 4 gives floor(29 / 10) = 2.
  // `AttrPect` is in ten-thousandths, so 2500 gives a quarter of the position's attributes.
  const life = LIFE_POSITIONS.map((position) => {
    const tier = lifeRow(id, lifeTier(lit + LIFE_POSITIONS.length - position));
    return tier && sumOf(tables.Cfg_King_Life_Data[`${id}_${position}`]?.BaseAttr, tier.AttrPect / 10_000);
  });
  // Worn pieces and jades count singly, even in an incomplete suit, but stars count only while the
  // wing is whole.
  return [
    [...worn, ...jadesOf(player, id)].map((held) => itemRow(held)?.AttrId),
    tables.Cfg_King_Suit_Lev_Data[`${id}_${level}`]?.BaseAttr,
    tables.Cfg_King_Collect_Data[id]?.findLast(isCollected)?.BaseAttr,
    life,
    hasWing(player, id) ? tables.Cfg_King_Wing_Star_Data[`${id}_${star}`]?.BaseAttr : undefined,
  ];
}

function show(player: Player, look: Parameters<typeof setAttrs>[1]): number {
  setAttrs(player, look);
  return TAG.done;
}

/** The king suits: pieces, looks, life grids and wings. */
export default feature({
  client: 's/m/role/WZTZ',
  strength: (player) => suits(player).map((suit) => shareOf(player, suit)),
  skills: (player) =>
    suits(player).flatMap(({ id }) => {
      // An incomplete suit has level 0 and so gives no skill.
      const level = suitLevel(player, id);
      const row = tables.Cfg_King_Suit_Data[id];
      return level && row ? { id: row.SuitSkillId, level } : [];
    }),
  onVeteran(player) {
    grant(player, [
      EQUIPMENT_PARTS.map((part) => `${kingPiece(1, 1, part)}:${part === 1 ? 4 : 1}`),
      `${kingPiece(1, 2, 2)}:3`,
      JADE_SOCKETS.map((socket) => `${kingJade(1, socket)}:1`),
      Object.values(KING_ITEM).map((id) => `${id}:999`),
    ]);
  },
  visits: [{ title: 'King suit: the first is worn, with its wing', query: { veteran: 1, king: 1 } }],
  onVisit(player, { king }) {
    // Without this check, another visit would set stars and lit positions back to the values
    // below.
    if (!king || hasWing(player, 1)) return;
    wear(player, 1);
    inlay(player, 1);
    // Written directly, without cost or refusal. Index 0 has to be the suit with id 1, the one
    // dressed above.
    Object.assign(suits(player)[0], { star: 6, lit: 11 });
  },
  onLogin: tell,
  answers: {
    C2SGetKingEquipData: tell,
    C2SOneKeyKingEquipWear: (player, { Id }, respond) => respond(act(player, Id, KingFn.suit, () => wear(player, Id))),
    C2SKingEquipWear: (player, { Id, Pos }, respond) =>
      respond({ Pos, ...act(player, Id, KingFn.suit, () => wear(player, Id, Pos)) }),
    C2SKingSuitHuanHua(player, { Id }, respond) {
      // Any level above 0 will do, so the look needs a piece in every part but no particular tier.
      const dress = () => (suitLevel(player, Id) ? show(player, { Show_kingSuit: Id }) : KING_TAG.incomplete);
      respond(act(player, Id, KingFn.suit, dress));
    },
    C2SKingWingHuanHua(player, { Id }, respond) {
      const dress = () => (hasWing(player, Id) ? show(player, { Show_KingSuit_Wing: Id }) : KING_TAG.noWing);
      respond(act(player, Id, KingFn.wing, dress));
    },
    C2SKingLifeLev: (player, { Id }, respond) =>
      respond(act(player, Id, KingFn.life, (suit) => lightLife(player, suit))),
    C2SOneKeyJadeWear: (player, { Id }, respond) => respond(act(player, Id, KingFn.wing, () => inlay(player, Id))),
    C2SKingWingStar: (player, { Id }, respond) =>
      respond(act(player, Id, KingFn.wing, (suit) => starWing(player, suit))),
    C2SKingEquipCompose: (player, request, respond) => respond(forge(player, request)),
  },
});
