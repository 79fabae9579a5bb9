/** The units that can stand in a ladder team, in the order of the line-up's lists. */
import { Config, type Keyed } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { numbersOf } from '#m/uts/itemTexts';
import { powerOf } from '#s/com/attr/Attribute';
import { FairyM } from '#s/m/fairy/FairyM';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { gSInfo } from '#s/m/grade/gradeSkins';
import { PLAIN_WAR_GOD } from '#s/m/grade/partnerLists';
import { HeroM } from '#s/m/hero/HeroM';
import { PetM } from '#s/m/pet/PetM';
import { WarUnitType } from '#s/m/player/info/ids';
import { RahiM } from '#s/m/rahi/RahiM';
import { YanJM } from '#s/m/yanJia/YanJM';
import type { Pet2, TTBattleSet } from '#types/proto';
import { PLAIN_DRAGON_ITEM } from './ids';

export enum UnitForm {
  skin = 1,
  unit,
  pet,
}

export interface WarUnitDt {
  /** Of a skin or a unit. */
  Id: number;
  Type: UnitForm;
  UnitType: WarUnitType;
  /** Where it stands now. */
  Team: number;
  Pos: number;
  Name: string;
  Quality: number;
  Star: number;
  Level: number;
  FV: number;
  AniId: number;
  UnLockItem: number;
  PetInfo?: Pet2;
}

type Teams = readonly (readonly TTBattleSet[])[];

const KIDS = [0, 1001, 1002];

const entry = (UnitType: WarUnitType, Type: UnitForm, fields: Partial<WarUnitDt>): WarUnitDt => ({
  Id: 0,
  Type,
  UnitType,
  Team: 0,
  Pos: 0,
  Name: '',
  Quality: 0,
  Star: 0,
  Level: 0,
  FV: 0,
  AniId: 0,
  UnLockItem: 0,
  ...fields,
});

export function getSkinList(type: FuncType, belong: number, kind: WarUnitType): WarUnitDt[] {
  const owner = type === FuncType.FairyBoy ? KIDS[belong] : 0;
  return GradeM.I.gSkinList(type, false, false)
    .filter(({ act, id }) => act && (!owner || Config.I.Cfg_Skin_Data[id]?.BelongToId === owner))
    .map(({ id, i, aId, q, n, s, fv }) =>
      entry(kind, UnitForm.skin, {
        Id: id,
        UnLockItem: i,
        AniId: Number(aId),
        Quality: q,
        Name: n,
        Star: s,
        FV: fv,
        Pos: owner ? belong : 0,
      }),
    );
}

const samePet = (unit: WarUnitDt, place: TTBattleSet) => place.StrId === unit.PetInfo?.Id;
const sameUnit = (unit: WarUnitDt, place: TTBattleSet) => (place.Param1 || place.IntId) === unit.Id;

/** Whether the place holds the unit. */
export const holds = (place: TTBattleSet, unit: WarUnitDt | undefined): boolean =>
  unit !== undefined && place.UnitType === unit.UnitType && (unit.PetInfo ? samePet : sameUnit)(unit, place);

function mark(units: WarUnitDt[], teams: Teams): WarUnitDt[] {
  for (const unit of units) {
    const place = teams.flat().findLast((each) => holds(each, unit));
    if (place) {
      unit.Team = place.Team;
      unit.Pos = place.Pos;
    }
  }
  return units;
}

const placedFirst = (a: WarUnitDt, b: WarUnitDt) => Number(b.Team > 0) - Number(a.Team > 0);

function sortList(units: WarUnitDt[], teams: Teams): WarUnitDt[] {
  return mark(units, teams).sort((a, b) => placedFirst(a, b) || a.Type - b.Type || b.FV - a.FV || b.Id - a.Id);
}

function getPetList(teams: Teams): WarUnitDt[] {
  const pets = PetM.I.petLis.map((PetInfo) => entry(WarUnitType.Pet, UnitForm.pet, { PetInfo, Quality: PetInfo.Q }));
  const byWorth = (a: WarUnitDt, b: WarUnitDt) => PetM.I._baseSort(a.PetInfo as Pet2, b.PetInfo as Pet2);
  return mark(pets, teams).sort((a, b) => placedFirst(a, b) || Number(b.Pos > 0) - Number(a.Pos > 0) || byWorth(a, b));
}

function getFairyList(): WarUnitDt[] {
  const model = FairyM.I;
  if (!model.getFightFairy()) return [];
  const isMerged = OpenLmtM.CalcLimit(FuncType.FairyCx, false) && model.HTFormList;
  const single = model.getActPets().filter(({ Get_Item }) => Get_Item && !Get_Item.Use);
  return [
    ...(isMerged ? getSkinList(FuncType.FairyCx, 0, WarUnitType.Fairy) : []),
    ...single.map(({ Cfg_Item: { PetAId, AnimId, Quality, Name }, Get_Item }) =>
      entry(WarUnitType.Fairy, UnitForm.unit, {
        Id: PetAId,
        AniId: AnimId,
        Quality,
        Name,
        Level: Get_Item?.L,
        Star: Get_Item?.S,
      }),
    ),
  ];
}

function kidList(belong: 1 | 2): WarUnitDt[] {
  const row = Config.I.Cfg_Partner_Data[KIDS[belong]];
  const { Show_Kid_Boy, Show_Kid_Girl } = RoleM.I.d;
  if (!row || !(belong === 1 ? Show_Kid_Boy : Show_Kid_Girl)) return [];
  const { aId = 0, n = row.Name, s = 0 } = gSInfo(row.SkinId, true) ?? {};
  const { Id, UnlockItem: UnLockItem, Quality } = row;
  const plain = { Id, UnLockItem, Quality, AniId: Number(aId), Name: n, Star: s, Pos: belong };
  const skins = getSkinList(FuncType.FairyBoy, belong, WarUnitType.FyBoy).filter((skin) => skin.Id !== row.SkinId);
  return [...skins, entry(WarUnitType.FyBoy, UnitForm.unit, plain)];
}
const getFyBoyList = () => kidList(1);
const getFyGirlList = () => kidList(2);

function getHeroList(): WarUnitDt[] {
  if (!RoleM.I.d.Show_HeroId) return [];
  const heroes = HeroM.I.gFightList().map((Id) => {
    const { Name, Quality, UnLockItem, AnimId: AniId } = Config.I.Cfg_Hero[Id] ?? {};
    const hero = HeroM.I.gHero(Id);
    const Level = hero?.Lev;
    const FV = HeroM.I.gHeroFv(Id);
    return entry(WarUnitType.Hero, UnitForm.unit, { Id, Name, Quality, UnLockItem, AniId, Level, FV });
  });
  const hasSkins = OpenLmtM.CalcLimit(FuncType.HeroSknExt, false);
  return [...heroes, ...(hasSkins ? getSkinList(FuncType.HeroSknExt, 0, WarUnitType.Hero) : [])];
}

function getRahiList(): WarUnitDt[] {
  if (!RoleM.I.d.Show_Alien_Id) return [];
  return RahiM.I.gFightList().map((Id) => {
    const { Name, Quality, AnimId } = Config.I.Cfg_Alien[Id] ?? {};
    const FV = powerOf(RahiM.I.rahiAttr(Id));
    return entry(WarUnitType.Rchi, UnitForm.unit, { Id, Name, Quality, AniId: numbersOf(AnimId)[0], FV });
  });
}

function getMarsList(): WarUnitDt[] {
  if (!RoleM.I.d.Show_WarriorId) return [];
  const { id: Id, name: Name, quality: Quality, item: UnLockItem } = PLAIN_WAR_GOD;
  const skins = getSkinList(FuncType.Warrior, 0, WarUnitType.Mars).filter((skin) => skin.Id !== Id);
  return [...skins, entry(WarUnitType.Mars, UnitForm.unit, { Id, Name, Quality, UnLockItem })];
}

function getYanJiaList(): WarUnitDt[] {
  const row = Config.I.Cfg_YanJia_Data[RoleM.I.d.Show_YanJiaId];
  if (!row || !YanJM.I.gYJActState()) return [];
  const { Id, Name, Quality, AnimId } = row;
  const mecha = entry(WarUnitType.YanJia, UnitForm.unit, { Id, Name, Quality, AniId: AnimId });
  return [...getSkinList(FuncType.YanJa, 0, WarUnitType.YanJia).filter((skin) => skin.Id !== row.SkinId), mecha];
}

function getSLongList(): WarUnitDt[] {
  if (!RoleM.I.d.SL_Open) return [];
  const dragon = { Id: 1, Name: '神龙', Quality: 4, UnLockItem: PLAIN_DRAGON_ITEM };
  return [...getSkinList(FuncType.DrgTrain, 0, WarUnitType.Drgon), entry(WarUnitType.Drgon, UnitForm.unit, dragon)];
}

const LISTS: Keyed<(belong: number) => WarUnitDt[]> = {
  [FuncType.Fairy]: getFairyList,
  [FuncType.Warrior]: getMarsList,
  [FuncType.YanJia]: getYanJiaList,
  [FuncType.FairyBoy]: (belong) => (belong === 1 ? getFyBoyList() : getFyGirlList()),
  [FuncType.YIShow]: getRahiList,
  [FuncType.Hero]: getHeroList,
  [FuncType.DrgTrain]: getSLongList,
};

/** Empty while the player has none of the kind. */
export function candidates(type: FuncType, belong: number, teams: Teams): WarUnitDt[] {
  return type === FuncType.Pet ? getPetList(teams) : sortList(LISTS[type]?.(belong) ?? [], teams);
}
