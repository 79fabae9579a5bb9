/*
 * Answers the requests on pet equipment: wearing, taking off, locking, forging, raising and
 * smelting. Each handler checks its conditions before it pays or changes anything, and answers a
 * tag that is 0 when all went well. `dress` only moves pieces between pets and bag, so wearing and
 * taking off end in `followEquipment`, which brings the pets' records and strength into line. That
 * also runs after other changes, and so finishes pieces that were granted without their rolled
 * fields.
 */
import { String2ItemsPlus } from '#m/uts/itemTexts';
import { FuncType } from '#s/m/grade/FuncType';
import { ForgeKind, MOST_IN_A_SMELT, PARTS, PetEquipFn, TOP_STAR } from '#s/m/pet/equip/ids';
import {
  amountsOf,
  draw,
  feature,
  grant,
  isOpen,
  levelOf,
  luck,
  type Player,
  pay,
  removeItems,
  rowsOf,
  TAG,
  tables,
  tellItems,
} from '#sandbox/services';
import { PET_TAG } from '#table/pet';
import { PET_EQUIP_ITEM, PET_EQUIP_TAG, petPieceId } from '#table/petEquip';
import type { C2SPetEquipBuild } from '#types/proto';
import { anyEffect, dress, equipFormulas, followEquipment, grantPiece, pieceOf, piecesOf, wornBy } from './equipment';
import { fightersOf, petOf } from './pets';

const FORGE = FuncType.PetDuanZao;

/** Undefined unless the player has every one of them, and none is named twice. */
function named(player: Player, ids: readonly string[]) {
  // Counting settles both rules: the ids a, a find one piece for two names and are refused. The
  // result is in the order of the bag, not of the ids.
  const pieces = piecesOf(player).filter(({ Id }) => ids.includes(Id));
  return ids.length > 0 && pieces.length === ids.length ? pieces : undefined;
}

function wear(player: Player, petId: string, ids: string[]): number {
  const pieces = named(player, ids);
  if (!isOpen(player, FuncType.PetEquip)) return TAG.closed;
  if (!petOf(player, petId)) return PET_TAG.notOwned;
  if (!pieces) return TAG.failed;
  const levels = pieces.map((piece) => equipFormulas.unlockLevel(equipFormulas.partOf(piece)));
  // The whole request is refused if a single part is still closed. `named` never answers an empty
  // list, so there is a highest level to compare.
  if (levelOf(player) < Math.max(...levels)) return PET_EQUIP_TAG.partClosed;
  dress(player, petId, pieces);
  followEquipment(player);
  return TAG.done;
}

function takeOff(player: Player, petId: string, onlyId?: string): number {
  // Without an id, everything the pet wears comes off. If nothing matches, the answer is a
  // failure.
  const pieces = wornBy(player, petId).filter(({ Id }) => onlyId === undefined || Id === onlyId);
  dress(player, '', pieces);
  followEquipment(player);
  return pieces.length ? TAG.done : TAG.failed;
}

function build(player: Player, { BuildId, EffectId }: C2SPetEquipBuild) {
  const row = rowsOf(tables.Cfg_PetEquip_Forge)
    .flatMap((byPart) => rowsOf(byPart))
    .find(({ Id }) => Id === BuildId);
  if (!isOpen(player, FORGE)) return { Tag: TAG.closed };
  const isChosen = row?.Kind === ForgeKind.chosenEffect;
  // `in` binds tighter than `!==`, so this compares two booleans: a known effect must be named for
  // the kind that lets the player choose, and must not be for the others.
  if (!row || isChosen !== EffectId in tables.Cfg_PetEquip_ExclusiveEffect) return { Tag: TAG.failed };
  const extras = String2ItemsPlus(tables.Cfg_PetEquip_Config.ForgeQualityStuffs?.CfgValue)
    .filter(({ type }) => type === row.Kind)
    .map(({ id, num = 1 }) => ({ IId: id, N: num }));
  const Tag = pay(player, [row.CostList, extras]);
  if (Tag) return { Tag };
  // Only one piece is granted, whatever its `N`, which here goes to `draw` and is not an amount.
  const { IId } = draw(luck(player, 'petEquip'), amountsOf(row.RandomItemList), ({ N }) => N);
  // A field given here overrides the roll. Kinds below `withEffect` give none, so that a red piece
  // may still get an effect by luck.
  const fields = row.Kind >= ForgeKind.withEffect ? { PEEffectId: isChosen ? EffectId : anyEffect(player) } : {};
  return { Tag, Id: grantPiece(player, IId, fields).Id };
}

/** What a piece would have given back for its stars, and gives no more now that it has risen without them. */
function lostYield(before: string, after: string) {
  const left = amountsOf(after);
  // Compares item by item and drops what has not shrunk: from 5 of X and 2 of Y to 3 of X and 4 of
  // Y, the answer is 2 of X.
  return amountsOf(before).flatMap(({ IId, N }) => {
    const lost = N - (left.find((each) => each.IId === IId)?.N ?? 0);
    return lost > 0 ? { IId, N: lost } : [];
  });
}

function raisePiece(player: Player, id: string, toNextQuality: boolean): number {
  const piece = pieceOf(player, id);
  if (!isOpen(player, PetEquipFn.petStarUp)) return TAG.closed;
  // The comparison of stars comes first, and its result must equal `toNextQuality`: below the top
  // star only a star can be added, and at the top only the quality can rise.
  if (!piece || piece.Star >= TOP_STAR !== toNextQuality) return TAG.failed;
  const step = equipFormulas.nextStep(piece);
  const tag = step ? pay(player, step.cost) : TAG.atTop;
  if (!step || tag) return tag;
  // Must be read before the next line, which changes the piece in place. Afterwards both yields
  // would be the same and nothing would be given back.
  const before = equipFormulas.smeltAwards(piece);
  tellItems(player, [Object.assign(piece, step.changes, { Quality: equipFormulas.qualityOf(step.changes) })]);
  grant(player, lostYield(before, equipFormulas.smeltAwards(piece)));
  followEquipment(player);
  return TAG.done;
}

function smelt(player: Player, ids: string[]): number {
  const pieces = named(player, ids);
  if (!isOpen(player, PetEquipFn.petResolve)) return TAG.closed;
  // Worn pieces are refused, so no pet loses equipment here and `followEquipment` need not be
  // called.
  if (!pieces || ids.length > MOST_IN_A_SMELT || pieces.some(({ PetId }) => PetId)) return TAG.failed;
  if (pieces.some(({ Lock }) => Lock)) return PET_EQUIP_TAG.locked;
  removeItems(player, pieces);
  grant(
    player,
    pieces.map((piece) => equipFormulas.smeltAwards(piece)),
  );
  return TAG.done;
}

/** Of every part: a red piece with a suit and an effect, an orange one of all stars, and three poor ones. */
function supplyVeteran(player: Player): void {
  // Five pieces for each part. Suits and effects are fixed where a visit or a test page relies on
  // them, and the rest is rolled.
  for (const part of PARTS) {
    grantPiece(player, petPieceId(5, part), { PESuitId: 2, PEEffectId: 1 });
    grantPiece(player, petPieceId(4, part), { PESuitId: 3, Star: TOP_STAR });
    for (const quality of [1, 2, 3]) grantPiece(player, petPieceId(quality, part));
  }
  grant(
    player,
    Object.values(PET_EQUIP_ITEM).map((IId) => ({ IId, N: 300 })),
  );
}

export default feature({
  client: 's/m/pet/equip',
  // Some attributes of a piece are shares of the role's, which must be summed first.
  step: 'last',
  visits: [
    { title: 'Pet equipment: just opened', query: { level: 30 } },
    { title: 'Pet equipment: a whole suit is worn', query: { veteran: 1, petGear: 1 } },
  ],
  onVeteran: supplyVeteran,
  onOpened(player, functionId) {
    if (functionId === FORGE) grant(player, `${PET_EQUIP_ITEM.iron}:20|${PET_EQUIP_ITEM.hide}:4`);
  },
  onVisit(player, query) {
    // Dresses the first fighter, and only while it wears nothing, so a repeated visit leaves its
    // equipment alone. Of the veteran's supply only the red pieces have an effect, which makes one
    // for each part. `dress` is called directly, without the checks of `wear`.
    const [pet] = fightersOf(player);
    if (query.petGear !== '1' || !pet || pet.Equips.length) return;
    player.quietly(() =>
      dress(
        player,
        pet.Id,
        piecesOf(player).filter(({ PEEffectId }) => PEEffectId),
      ),
    );
  },
  afterChange: followEquipment,
  answers: {
    C2SPetEquipWear: (player, { PetId, Id }, respond) => respond({ Tag: wear(player, PetId, [Id]), PetId, Id }),
    C2SPetEquipOneKeyWear: (player, { PetId, Ids }, respond) => respond({ Tag: wear(player, PetId, Ids), PetId }),
    C2SPetEquipTakeOff: (player, { PetId, Id }, respond) => respond({ Tag: takeOff(player, PetId, Id), PetId }),
    C2SPetEquipOneKeyTakeOff: (player, { PetId }, respond) => respond({ Tag: takeOff(player, PetId), PetId }),
    C2SPetEquipLock(player, { Id, Lock }, respond) {
      const piece = pieceOf(player, Id);
      if (piece) tellItems(player, [Object.assign(piece, { Lock: Number(Lock > 0) })]);
      respond({ Tag: piece ? TAG.done : TAG.failed, Id });
    },
    C2SPetEquipBuild: (player, request, respond) => respond(build(player, request)),
    C2SPetEquipStarUp: (player, { Id }, respond) => respond({ Tag: raisePiece(player, Id, false), Id }),
    C2SPetEquipQualityUp: (player, { Id }, respond) => respond({ Tag: raisePiece(player, Id, true), Id }),
    C2SPetEquipSmelt: (player, { Ids }, respond) => respond({ Tag: smelt(player, Ids) }),
  },
});
