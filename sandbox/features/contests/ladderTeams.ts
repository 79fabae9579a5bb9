/** The two teams with which a player climbs the cross-server ladder. */
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { PLAIN_WAR_GOD } from '#s/m/grade/partnerLists';
import { emptyTeam, isVacant } from '#s/m/newAct/crosTTi/teams';
import { WarUnitType } from '#s/m/player/info/ids';
import { partnersOf } from '#sandbox/features/dungeon/forestTeam';
import { presentFairyId } from '#sandbox/features/fairy/fairies';
import { ownedSkin } from '#sandbox/features/growth/ownedSkins';
import { petOf } from '#sandbox/features/pet/pets';
import { isDragon } from '#sandbox/fight/Bout';
import {
  attrs,
  type Combatant,
  companionsOf,
  type Learnt,
  ownTeam,
  type Player,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { LADDER_TAG } from '#table/ladder';
import { type C2STTPartnerIntoBattle, Msg, type Pet2, type TTBattleSet } from '#types/proto';

interface Unit {
  name?: string;
  look?: number | string;
  strength?(): Pick<Combatant, 'hp' | 'atk' | 'def'>;
  skills?(): Learnt[];
}

const placed = slice(() => [emptyTeam(1), emptyTeam(2)]);

/** What others see of a pet in its place, or of an empty one. */
const shownPet = (pet?: Pet2) => ({
  IntId: pet?.IId ?? 0,
  StrId: pet?.Id ?? '',
  Param1: pet?.PetType ?? 0,
  Param2: pet?.Q ?? 0,
  Param3: pet?.Awaken ?? 0,
});

/**
 * The merged fairy and the mecha have another id in each form, and keep their places in all of them. The place of a pet
 * that has left the player is free.
 */
export function teams(player: Player): TTBattleSet[][] {
  for (const place of placed(player).flat()) {
    if (place.UnitType === WarUnitType.Pet) Object.assign(place, shownPet(petOf(player, place.StrId)));
    if (place.UnitType === WarUnitType.Fairy) place.IntId = presentFairyId(player, place.IntId);
    if (place.UnitType === WarUnitType.YanJia && place.IntId) place.IntId = attrs(player).Show_YanJiaId;
  }
  return placed(player);
}

const skinOf = (id: number): Unit | undefined => {
  const row = tables.Cfg_Skin_Data[id];
  return row && { name: row.Name, look: row.AnimId.split('|')[0] };
};
const kidOf = (player: Player, id: number) => {
  const { Show_Kid_Boy, Show_Kid_Girl } = attrs(player);
  const row = [Show_Kid_Boy, Show_Kid_Girl].includes(id) ? tables.Cfg_Partner_Data[id] : undefined;
  return row && skinOf(row.SkinId);
};

/** By kind, the unit without a skin; none that the player does not have. */
const UNITS: Record<number, (player: Player, place: TTBattleSet) => Unit | undefined> = {
  [WarUnitType.Pet]: (player, { StrId }) => partnersOf(player, UNIT_TYPE.Pet).find(({ IdStr }) => IdStr === StrId),
  [WarUnitType.Fairy]: (player, { IntId }) => partnersOf(player, UNIT_TYPE.PetA).find(({ Id }) => Id === IntId),
  [WarUnitType.Hero]: (player, { IntId }) => partnersOf(player, UNIT_TYPE.Hero).find(({ Id }) => Id === IntId),
  [WarUnitType.Rchi]: (player, { IntId }) => partnersOf(player, UNIT_TYPE.Alien).find(({ Id }) => Id === IntId),
  [WarUnitType.Mars]: (player, { IntId }) =>
    IntId === PLAIN_WAR_GOD.id || ownedSkin(player, IntId) ? skinOf(IntId) : undefined,
  [WarUnitType.FyBoy]: (player, { IntId }) => kidOf(player, IntId),
  [WarUnitType.YanJia](player, { IntId }) {
    const row = attrs(player).Show_YanJiaId === IntId ? tables.Cfg_YanJia_Data[IntId] : undefined;
    return row && { name: row.Name, look: row.AnimId };
  },
  [WarUnitType.Drgon]: (player) => (attrs(player).SL_Open ? {} : undefined),
};

function unitAt(player: Player, place: TTBattleSet): Unit | undefined {
  const unit = isVacant(place) ? undefined : UNITS[place.UnitType]?.(player, place);
  const skinId = place.UnitType === WarUnitType.Pet ? 0 : place.Param1;
  if (!unit || !skinId) return unit;
  return ownedSkin(player, skinId) ? { ...unit, ...skinOf(skinId) } : undefined;
}

function fighterAt(player: Player, place: TTBattleSet): Combatant[] {
  const unit = unitAt(player, place);
  if (!unit) return [];
  if (place.UnitType === WarUnitType.Drgon) {
    return ownTeam(player)
      .filter(isDragon)
      .map((dragon) => ({
        ...dragon,
        ...(place.Param1 && { look: Number(unit.look), templateId: place.Param1 }),
      }));
  }
  const kind: UNIT_TYPE = place.UnitType;
  const fighter = { name: unit.name ?? '', kind, look: Number(unit.look) };
  if (unit.strength) return [{ ...fighter, ...unit.strength(), skills: unit.skills?.() }];
  // The kids, the war god and the mecha are as strong as they stand by the role.
  const usual = companionsOf(player).find((who) => who.kind === kind);
  return usual ? [{ ...fighter, hp: usual.hp, atk: usual.atk, def: usual.def, skills: usual.skills }] : [];
}

/** The role and the units of one team. There are ten seats, so the girl waits behind the boy. */
export function fightersOf(player: Player, team: number): Combatant[] {
  const places = teams(player)[team - 1];
  const kids = places.filter(({ UnitType }) => UnitType === WarUnitType.FyBoy);
  const others = places.filter((place) => !kids.includes(place));
  const [kid, reserve] = kids.flatMap((place) => fighterAt(player, place));
  const pair = kid ? [{ ...kid, ...(reserve && { reserve }) }] : [];
  return [ownTeam(player)[0], ...pair, ...others.flatMap((place) => fighterAt(player, place))];
}

const isSamePlace = (a: TTBattleSet, b: TTBattleSet) => a.UnitType === b.UnitType && a.Pos === b.Pos;
const isSameUnit = (a: TTBattleSet, b: TTBattleSet) =>
  a.UnitType === b.UnitType &&
  (a.StrId || b.StrId ? a.StrId === b.StrId : (a.Param1 || a.IntId) === (b.Param1 || b.IntId));

/** The first team from those who fight beside the role. */
export function fillFirstTeam(player: Player): void {
  const { Show_Kid_Boy, Show_Kid_Girl, Show_YanJiaId, SL_Open } = attrs(player);
  const beside = (type: UNIT_TYPE) => partnersOf(player, type).filter(({ fights }) => fights);
  const ids: Record<number, (number | undefined)[]> = {
    [WarUnitType.FyBoy]: [Show_Kid_Boy, Show_Kid_Girl],
    [WarUnitType.Fairy]: [beside(UNIT_TYPE.PetA)[0]?.Id],
    [WarUnitType.Mars]: [PLAIN_WAR_GOD.id],
    [WarUnitType.YanJia]: [Show_YanJiaId],
    [WarUnitType.Rchi]: [beside(UNIT_TYPE.Alien)[0]?.Id],
    [WarUnitType.Hero]: [beside(UNIT_TYPE.Hero)[0]?.Id],
    [WarUnitType.Drgon]: [SL_Open],
  };
  const pets = partnersOf(player, UNIT_TYPE.Pet);
  for (const place of teams(player)[0]) {
    const at = Math.max(place.Pos, 1) - 1;
    const unit = place.UnitType === WarUnitType.Pet ? { StrId: pets[at]?.IdStr } : { IntId: ids[place.UnitType]?.[at] };
    placeUnit(player, { Set: new Msg.TTBattleSet({ ...place, ...unit }), Pos: 0, Team: 0 });
  }
}

/** Within a team two units change places; from the other team the unit is taken away. */
export function placeUnit(player: Player, { Set: wanted }: C2STTPartnerIntoBattle): number {
  const own = teams(player);
  const team = own[(wanted?.Team ?? 0) - 1];
  const at = wanted && team ? team.findIndex((place) => isSamePlace(place, wanted)) : -1;
  if (!wanted || at < 0) return TAG.failed;
  if (!isVacant(wanted) && !unitAt(player, wanted)) return LADDER_TAG.noUnit;
  const held = team[at];
  for (const other of isVacant(wanted) ? [] : own) {
    const from = other.findIndex((place) => !isVacant(place) && isSameUnit(place, wanted));
    if (from < 0) continue;
    const { Team, UnitType, Pos } = other[from];
    other[from] = new Msg.TTBattleSet({ ...(other === team ? held : {}), Team, UnitType, Pos });
  }
  team[at] = new Msg.TTBattleSet(wanted);
  return TAG.done;
}
