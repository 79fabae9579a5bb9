/** The pieces of pet equipment. A piece's `PetId` says who wears it, and the pets' records follow from that. */
import { numbersOf, String2Items } from '#m/uts/itemTexts';
import { WORN } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { EquipFormulas, type Piece } from '#s/m/pet/equip/EquipFormulas';
import { SHARE_KEYS } from '#s/m/pet/equip/ids';
import { learntFrom } from '#sandbox/features/growth/skinSkills';
import {
  attrs,
  between,
  draw,
  drawApart,
  grant,
  type Held,
  isInGame,
  itemsOf,
  type Learnt,
  luck,
  type Player,
  refreshStrength,
  tables,
  tellItems,
} from '#sandbox/services';
import { type Pet2, ProtoId } from '#types/proto';
import { equipmentShares, petOf, petsOf, settled } from './pets';

export type HeldPiece = Held & Piece & { PetId: string };

export const equipFormulas = new EquipFormulas(tables);

const ORANGE = 4;
const RED = 5;
const CHANCE = { orangeSuit: 0.5, redEffect: 0.3 };
/** By key, the most of an additional attribute for each quality. The least is half of it. */
const ADDITIONS = [
  { k: 1, most: 60 },
  { k: 2, most: 6 },
  { k: 3, most: 6 },
  ...SHARE_KEYS.map((k) => ({ k, most: 30 })),
];

const isPiece = ({ IId }: Held) => tables.Cfg_Item_Data[IId]?.ObjType === FuncType.PetEquip;
const idsOf = (table: object) => Object.keys(table).map(Number);

export const piecesOf = (player: Player) =>
  itemsOf(player).filter((held): held is HeldPiece => isPiece(held) && !!held.Quality);
export const pieceOf = (player: Player, id: string) => piecesOf(player).find(({ Id }) => Id === id);
export const wornBy = (player: Player, petId: string) =>
  piecesOf(player).filter(({ PetId }) => petId && PetId === petId);
export const anyEffect = (player: Player) => draw(luck(player, 'petEquip'), idsOf(tables.Cfg_PetEquip_ExclusiveEffect));

/** Draws all that a new piece has beyond its row. */
function roll(player: Player, held: Held, fields: Partial<Piece> = {}): HeldPiece {
  const random = luck(player, 'petEquip');
  const Quality = equipFormulas.qualityOf(held);
  const count = String2Items(tables.Cfg_PetEquip_Config.RandomAttrItem?.CfgValue).find(({ id }) => id === Quality)?.num;
  const Attr = drawApart(random, ADDITIONS, count ?? 0)
    .map(({ k, most }) => ({ k, v: between(random, (most * Quality) / 2, most * Quality) }))
    .sort((a, b) => a.k - b.k);
  const hasSuit = Quality >= RED || (Quality === ORANGE && random() < CHANCE.orangeSuit);
  return Object.assign(held, {
    Quality,
    Attr,
    EquipPart: equipFormulas.partOf(held),
    Star: 0,
    PetId: '',
    PESuitId: hasSuit ? draw(random, idsOf(tables.Cfg_PetEquip_Suit)) : 0,
    PEEffectId: Quality >= RED && random() < CHANCE.redEffect ? anyEffect(player) : 0,
    ...fields,
  });
}

/** Like `grant`, where something about the piece is not left to luck. */
export function grantPiece(player: Player, IId: number, fields: Partial<Piece> = {}): HeldPiece {
  // The client first hears of it when it is whole, as it announces the piece by its suit.
  player.quietly(() => grant(player, { IId, N: 1 }));
  const piece = roll(player, itemsOf(player).findLast((held) => held.IId === IId) as Held, fields);
  tellItems(player, [piece]);
  return piece;
}

/** An empty `PetId` takes them off. What they displace goes back into the bag. */
export function dress(player: Player, PetId: string, pieces: readonly HeldPiece[]): void {
  for (const piece of pieces) {
    const displaced = wornBy(player, PetId).filter((other) => other !== piece && other.EquipPart === piece.EquipPart);
    for (const other of displaced) {
      other.PetId = '';
      other.Pos = 0;
    }
    piece.PetId = PetId;
    piece.Pos = PetId ? WORN : 0;
    tellItems(player, [...displaced, piece]);
  }
}

/** Finishes granted pieces, takes back those of pets that have left, and tells the client the pets that have changed. */
export function followEquipment(player: Player): void {
  const blanks = itemsOf(player).filter((held) => isPiece(held) && !held.Quality);
  tellItems(
    player,
    blanks.map((held) => roll(player, held)),
  );
  const worn = piecesOf(player).filter(({ PetId }) => PetId);
  dress(
    player,
    '',
    worn.filter(({ PetId }) => !petOf(player, PetId)),
  );

  const dressed = petsOf(player).filter(({ Id, Equips }) => Equips.length || worn.some(({ PetId }) => PetId === Id));
  const changed = dressed.filter((pet) => {
    const stateOf = () => [pet.H, pet.A, pet.D, pet.Equips].join();
    const before = stateOf();
    pet.Equips = wornBy(player, pet.Id).map(({ Id }) => Id);
    equipmentShares.set(pet, () => equipFormulas.worn(pet, wornBy(player, pet.Id), attrs(player)));
    settled(pet);
    return stateOf() !== before;
  });
  if (!changed.length) return;
  if (isInGame(player)) for (const Pet2 of changed) player.send(ProtoId.S2CPet2Info_ID, { Pet2 });
  refreshStrength(player);
}

/** Those that a pet was born with, in their awakened form, and that of its equipment. */
export function petSkills(player: Player, { Id, IId, Awaken }: Pet2): Learnt[] {
  const own = tables.Cfg_PetAwakenSkill[`${IId}_${Awaken}`]?.SkillIds ?? tables.Cfg_Pet2_D[IId]?.BaseSkillId;
  const worn = equipFormulas.activeEffect(wornBy(player, Id), IId)?.SkillId;
  return [...numbersOf(own).map((id) => ({ id })), ...learntFrom(worn)];
}
