/*
 * Keeps the state of a player's pets and answers the client's requests to list, place, lock and
 * mark them. Each request edits the pet's own record, where `B` is the battle position and 0 means
 * at rest. After a change `showFighters` copies the fighters' looks into the player's attributes,
 * while strength and companions are worked out from the same records when asked for. New pets come
 * in through `grantPets`, be it from an opening, an item or a command.
 */
import { ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { BATTLE_POSITIONS } from '#s/m/pet/ids';
import { meetsPosition } from '#s/m/pet/petRules';
import { attrs, feature, grant, levelOf, type Player, rowsOf, setAttrs, TAG, tables } from '#sandbox/services';
import { PET_MATERIALS, PET_TAG } from '#table/pet';
import { ProtoId } from '#types/proto';
import { fighterOf } from './fighter';
import { fightersOf, formulas, grantPets, petOf, petsOf } from './pets';

const FIRST_PET = 7002;
const VETERAN = { fighters: [7004, 7009], readyToAwaken: 7003, fodder: 7001, pets: 30, materials: 200 };

const sendAll = (player: Player) => player.send(ProtoId.S2CAllPet2_ID, { Pet2: [...petsOf(player)] });

function isPositionOpen(player: Player, position: number): boolean {
  const row = tables.Cfg_PosUnlock_Data[position];
  const { Reborn, VipLevel } = attrs(player);
  return !!row && meetsPosition(row.Condition, { level: levelOf(player), rebirths: Reborn, vip: VipLevel });
}

/**
 * Position 0 puts the pet to rest and needs no unlocking. Pets do not swap: with X at 1 and Y at
 * 2, placing X at 2 sends Y to rest and leaves 1 empty.
 */
function place(player: Player, Id: string, Pos: number) {
  const pet = petOf(player, Id);
  if (!pet) return { Tag: PET_TAG.notOwned };
  if (Pos && !isPositionOpen(player, Pos)) return { Tag: PET_TAG.positionClosed };
  const resting = fightersOf(player).find((other) => other.B === Pos && other !== pet);
  if (resting) resting.B = 0;
  pet.B = Pos;
  return { Id, Pos, RestId: resting?.Id };
}

/** The first of the fighters follows on the map, whichever position it holds. */
function showFighters(player: Player): void {
  const fighters = fightersOf(player);
  // The index is the place in the list, not `B`, so a lone fighter at position 2 still fills the
  // first pair. Zeros clear the pairs without a fighter.
  const looks = BATTLE_POSITIONS.flatMap((at) => [
    [`Show_PetId${at}`, fighters[at - 1]?.IId ?? 0],
    [`Show_Pet${at}_Awaken`, fighters[at - 1]?.Awaken ?? 0],
  ]);
  const changed = looks.filter(([name, value]) => attrs(player)[name as 'Show_PetId1'] !== value);
  if (changed.length) setAttrs(player, Object.fromEntries(changed));
}

export default feature({
  client: 's/m/pet',
  strength: (player) => fightersOf(player).map(({ H, A, D }) => ({ FightValue: formulas.worth([H, A, D]) })),
  onOpened(player, functionId) {
    if (functionId === FuncType.Pet && !petsOf(player).length) grantPets(player, [FIRST_PET]);
  },
  onVeteran(player) {
    const give = (ids: number[], fields = {}) => grantPets(player, ids, { fields: { IsNew: 0, ...fields } });
    for (const [at, id] of VETERAN.fighters.entries()) give([id], { B: at + 1, L: 20, Lock: 1 });
    give([VETERAN.readyToAwaken], { Q: 7, R: 1, PetType: 6 });
    give(rowsOf(tables.Cfg_Pet2_D).map(({ PetId }) => PetId));
    // Runs after the other grants, as it counts what is owned by then: with 23 pets it adds 7. The
    // floor of 0 matters because `Array` throws on a negative length.
    give(Array(Math.max(VETERAN.pets - petsOf(player).length, 0)).fill(VETERAN.fodder));
    grant(
      player,
      PET_MATERIALS.map((IId) => ({ IId, N: VETERAN.materials })),
    );
  },
  // Answers true once a pet item has become N pets of the species in `DetailId`. For other items
  // it grants nothing and answers false.
  takes(player, { IId, N }) {
    const item = tables.Cfg_Item_Data[IId];
    if (item?.Type === ItemType.Pet) grantPets(player, Array(N).fill(item.DetailId));
    return item?.Type === ItemType.Pet;
  },
  afterChange: showFighters,
  onLogin: sendAll,
  commands: {
    pet: (player, speciesId, count = 1) => grantPets(player, Array(count).fill(speciesId)),
    makepartner: (player, kind, speciesId) => kind === 1 && grantPets(player, [speciesId]),
  },
  companions: (player) => fightersOf(player).map((pet) => fighterOf(player, pet)),
  answers: {
    C2SAllPet2: sendAll,
    C2SPet2BattlePos: (player, { Id, Pos }, respond) => respond(place(player, Id, Pos)),
    C2SPet2Lock(player, { Id, Lock }, respond) {
      const pet = petOf(player, Id);
      if (pet) pet.Lock = Number(Lock > 0);
      respond({ Tag: pet ? TAG.done : PET_TAG.notOwned, Id, Lock: pet?.Lock });
    },
    C2SRemPet2Mark(player, { Id }, respond) {
      const pet = petOf(player, Id);
      if (pet) pet.IsNew = 0;
      respond({ Tag: pet ? TAG.done : PET_TAG.notOwned, Id });
    },
  },
});
