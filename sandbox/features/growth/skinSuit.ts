/*
 * Gives suits their bonuses, levels and looks, all resting on the stars of the single skins that
 * make them up. Outfit progress is text in `SkinSuitState`, one "id:two:four:level" entry per
 * suit, which `stateOf` parses and `keep` writes back. Bonuses of fashion suits are a list in the
 * user data instead. Requests pass through `withSuit`, which refuses an unknown suit id before any
 * step runs, and the strength and skills are then read from the same two stores.
 */
import type { Row } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import type { ShownAttr } from '#s/m/grade/lines';
import {
  FASHION_SLOTS,
  HD_SLOTS,
  isFashionSuit,
  isOutfit,
  type OutfitState,
  outfitState,
  SKINTYPE,
} from '#s/m/skin/kinds';
import { attrs, feature, grant, type Player, raise, rowsOf, setAttrs, TAG, tables, userData } from '#sandbox/services';
import { SKIN_ITEM, SKIN_TAG } from '#table/skin';
import { levelLook } from './grade';
import { ownedSkin } from './ownedSkins';
import { atBest } from './skinSkills';

type Suit = Row<'Cfg_SkinSuit_Data'>;

const partsOf = (suit: Suit) => numbersOf(suit.SkinRequire);
/**
 * A part that is not owned counts as star 0, which keeps it out of `ownedCount` and makes it the
 * lowest star in `raiseOutfit`.
 */
const starsOf = (player: Player, suit: Suit) => partsOf(suit).map((part) => ownedSkin(player, part)?.L ?? 0);
const ownedCount = (player: Player, suit: Suit) => starsOf(player, suit).filter(Boolean).length;
const stateOf = (player: Player, { Id }: Suit) => outfitState(attrs(player).SkinSuitState, Id);
const bonusesOf = (player: Player) => userData(player).SkinExtAttr ?? [];

function keep(player: Player, { Id }: Suit, { ActNum2, ActNum4, Level }: OutfitState): void {
  // The old entry is dropped and the new one goes to the end. The colon in the prefix matters:
  // without it suit 1 would also remove the entry of suit 12.
  const others = attrs(player)
    .SkinSuitState.split('|')
    .filter((entry) => entry && !entry.startsWith(`${Id}:`));
  setAttrs(player, { SkinSuitState: [...others, [Id, ActNum2, ActNum4, Level].join(':')].join('|') });
}

function activateOutfit(player: Player, suit: Suit, parts: number): number {
  const state = stateOf(player, suit);
  if (!isOutfit(suit.Type) || (parts !== 2 && parts !== 4) || state[`ActNum${parts}`]) return TAG.failed;
  if (ownedCount(player, suit) < parts) return SKIN_TAG.fewParts;
  state[`ActNum${parts}`] = 1;
  // The flag must be set before this test. Level 0 opens the suit for raising once both bonuses
  // are active; until then the old level stays, and `raiseOutfit` refuses one below 0.
  keep(player, suit, { ...state, Level: state.ActNum2 && state.ActNum4 ? 0 : state.Level });
  return TAG.done;
}

function raiseOutfit(player: Player, suit: Suit): number {
  const state = stateOf(player, suit);
  if (state.Level < 0) return SKIN_TAG.fewParts;
  // `state` is a parsed copy, so a raised level is lost unless `keep` writes it back afterwards.
  const tag = raise(player, state, 'Level', {
    step: (level) => tables.Cfg_SkinSuitUp_Data[level + 1],
    cost: (row) => row.Item_Id,
    // The weakest part decides: stars 3, 5, 4 and 4 do not meet a `Part_Level` of 4.
    refusal: (row) => (Math.min(...starsOf(player, suit)) < row.Part_Level ? SKIN_TAG.lowStar : TAG.done),
  });
  if (!tag) keep(player, suit, state);
  return tag;
}

function activateBonus(player: Player, suit: Suit, Num: number): number {
  const isActive = bonusesOf(player).some((bonus) => bonus.SuitId === suit.Id && bonus.Num === Num);
  // The number later picks the column `AttrId2`, `AttrId3` or `AttrId4`, so no other is accepted,
  // and each can be activated once per suit.
  if (!isFashionSuit(suit.Type) || ![2, 3, 4].includes(Num) || isActive) return TAG.failed;
  if (ownedCount(player, suit) < Num) return SKIN_TAG.fewParts;
  userData(player).SkinExtAttr = [...bonusesOf(player), { SuitId: suit.Id, Num }];
  return TAG.done;
}

/** An outfit is a figure of its own, a fashion suit only its four looks, and an `HD` suit both. */
function dress(player: Player, suit: Suit, isWorn: boolean): number {
  const parts = partsOf(suit);
  if (ownedCount(player, suit) < parts.length) return SKIN_TAG.fewParts;
  const slots = isOutfit(suit.Type) ? [] : suit.Type === SKINTYPE.HD ? HD_SLOTS : FASHION_SLOTS;
  // Parts are matched to slots by position, so the order in `SkinRequire` has to follow that of
  // the slots.
  const wanted: [string, number][] = Object.entries({
    Show_Role_Skin_Suit: isFashionSuit(suit.Type) ? 0 : suit.Id,
    // Nobody sees the skin under an outfit, so it is taken off.
    ...(isOutfit(suit.Type) && { Show_Role_Skin: 0 }),
    ...Object.fromEntries(slots.map((slot, at) => [slot, parts[at]])),
  });
  const shown: Record<string, unknown> = attrs(player);
  // Taking off resets only the slots that still show this suit's piece, so a look changed since
  // stays on. Wanted zeros are skipped, as they name no piece.
  const changes = isWorn
    ? wanted
    : wanted
        .filter(([slot, id]) => id && shown[slot] === id)
        .map(([slot]) => [slot, levelLook(player, slot as ShownAttr)]);
  if (changes.length === 0) return TAG.failed;
  setAttrs(player, Object.fromEntries(changes));
  return TAG.done;
}

function withSuit(suitId: number, step: (suit: Suit) => number): { Tag: number } {
  const suit = tables.Cfg_SkinSuit_Data[suitId];
  return { Tag: suit ? step(suit) : TAG.failed };
}

/** The suits' bonuses and levels. Their parts count among the single skins. */
export default feature({
  client: 's/m/skin',
  strength: (player) => [
    bonusesOf(player).map(({ SuitId, Num }) => tables.Cfg_SkinSuit_Data[SuitId ?? 0]?.[`AttrId${Num as 2 | 3 | 4}`]),
    tables._Cfg_SkinSuit_List.map((suit) => {
      const { ActNum2, ActNum4, Level } = stateOf(player, suit);
      return [ActNum2 && suit.AttrId2, ActNum4 && suit.AttrId4, tables.Cfg_SkinSuitUp_Data[Level]?.AttrId];
    }),
  ],
  skills: (player) =>
    atBest(
      tables._Cfg_SkinSuit_List.flatMap((suit) => {
        const { Level } = stateOf(player, suit);
        // Levels 0 and 1 both use the first row, level 3 the third. A level below 0 is also lifted
        // to the first row here, and the next line turns it away.
        const row = tables.Cfg_SkinSuitSkill_Data[suit.Id]?.at(Math.max(Level, 1) - 1);
        return row && Level >= 0 ? { id: Number(row.SkillId), level: Number(row.SkillLevel) } : [];
      }),
    ),
  onVeteran(player) {
    const parts = rowsOf(tables.Cfg_SkinSuit_Data).flatMap((suit) => (suit.SortId === 1 ? partsOf(suit) : []));
    grant(player, [parts.map((part) => `${tables.Cfg_Skin_Data[part]?.UnlockItem}:3`), `${SKIN_ITEM.suitStone}:200`]);
  },
  onVisit(player, { dressed }) {
    const suit = tables._Cfg_SkinSuit_List.find(({ Type }) => Type === SKINTYPE.RYXZ);
    // The suit is shown as fully activated without asking for its parts.
    if (dressed && suit) keep(player, suit, { ActNum2: 1, ActNum4: 1, Level: 0 });
  },
  answers: {
    C2SActiveSkinExt: (player, { SuitId, PartNum }, respond) =>
      respond(withSuit(SuitId, (suit) => activateOutfit(player, suit, PartNum))),
    C2SSkinSuitUp: (player, { SuitId }, respond) => respond(withSuit(SuitId, (suit) => raiseOutfit(player, suit))),
    C2SSkinSuitExtAttr: (player, { SuitId, Num }, respond) =>
      respond({
        SuitId,
        Num,
        ...withSuit(SuitId, (suit) => activateBonus(player, suit, Num)),
      }),
    C2SWearSkinSuit: (player, { SuitId }, respond) => respond(withSuit(SuitId, (suit) => dress(player, suit, true))),
    C2SDropSkinSuit: (player, { SuitId }, respond) => respond(withSuit(SuitId, (suit) => dress(player, suit, false))),
  },
});
