/** What the comparison sets side by side. Each pair is worked out by one rule, over the own and the viewed records. */
import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { powerOf } from '#s/com/attr/Attribute';
import { BagM } from '#s/m/bag/BagM';
import { FairyM } from '#s/m/fairy/FairyM';
import { FayBoyM } from '#s/m/fayBoy/FayBoyM';
import { DRUG_CLASS, Growth } from '#s/m/fayBoy/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { HeroM } from '#s/m/hero/HeroM';
import { PetAttrPerType, PetM } from '#s/m/pet/PetM';
import { RahiM } from '#s/m/rahi/RahiM';
import { BeastM } from '#s/m/role/beast/BeastM';
import { GhostM } from '#s/m/role/ghost/GhostM';
import { WZTZM } from '#s/m/role/WZTZ/WZTZM';
import { SwordM } from '#s/m/swordH/SwordM';
import { YanJM } from '#s/m/yanJia/YanJM';
import type { PetA } from '#types/proto';
import { detailOf } from '../../equipDetail';
import { PInfoM } from '../../PInfoM';
import { gearFightValue, kingFightValue, soulFightValue } from '../../worths';

export interface Pair {
  self: number;
  oth: number;
}

export interface Category {
  title: string;
  tleVal: Pair;
  child?: string[];
  value?: Pair[];
  /** Where the role can catch up. */
  functionId?: number;
}

const {
  Horse,
  Wing,
  Weapon,
  Precious,
  ShouLing,
  FairyClass,
  FaQi,
  Warrior,
  WarriorPet,
  GodClass,
  MarsBaby,
  YanJBW,
  FairyCx,
  YanJa,
} = FuncType;
export const COMPARED_LINES = [
  Horse,
  Wing,
  Weapon,
  Precious,
  ShouLing,
  FairyClass,
  FaQi,
  Warrior,
  WarriorPet,
  GodClass,
  MarsBaby,
  YanJBW,
];
const BEASTS = 14_101;

const total = <T>(all: readonly T[], worth: (each: T) => number) => all.reduce((sum, each) => sum + worth(each), 0);
const pair = (self: number, oth: number): Pair => ({ self: Math.floor(self), oth: Math.floor(oth) });
const both = <T>(worth: (owner: T) => number, own: T, viewed: T) => pair(worth(own), worth(viewed));

function category(title: string, functionId: number, rows: Record<string, Pair>): Category {
  const child = Object.keys(rows);
  const value = Object.values(rows);
  const tleVal = pair(
    total(value, ({ self }) => self),
    total(value, ({ oth }) => oth),
  );
  return { title, functionId, tleVal, ...(child.length > 1 && { child, value }) };
}

function lines(...types: FuncType[]): Record<string, Pair> {
  const worth = (line: GradeM) => (line.getUserGrade() ? line.gTFV() : 0);
  return Object.fromEntries(
    types.map((type) => [GradeM.I.getGradeTypeName(type), both(worth, GradeM.T(type), PInfoM.T(type))]),
  );
}

/** A partner that is worth something, with its skins. */
const withSkins = (self: number, oth: number, type: FuncType) =>
  pair(self && self + GradeM.I.skinAttr(type).fightValue, oth && oth + PInfoM.I.skinAttr(type).fightValue);

const fairyWorth = (records: readonly { P?: PetA | null }[]) =>
  total(records, ({ P }) => {
    const Cfg_Item = P && !P.M && Config.I.Cfg_PetA_ById[P.Id];
    return Cfg_Item ? FairyM.I.getFairyBattle({ Cfg_Item, Get_Item: P, State_Type: 0 }).FV : 0;
  });

const kidWorth = (kids: FayBoyM) =>
  total(kids.gAllPartner(), ({ Id }) => kids.gLvGdFv(Growth.level, Id) + kids.gLvGdFv(Growth.stage, Id));

const beastWorth = (beasts: BeastM) =>
  total(rowsOf(beasts.BeastList), (beast) =>
    beast.IsUnlock ? powerOf([beasts.ownAttr(beast), beasts.getEqpAttr(beast.id)]) : 0,
  );

const companionWorth = (ghosts: GhostM) =>
  total([...ghosts.zvNetData.ZorvanList.entries()], ([at, { Zorvan }]) =>
    Zorvan.Unlock ? ghosts.getAllFightValue(at)[1] : 0,
  );

/** Each is worked out when it is called, so that the page can spread them over frames. */
export function categories(): (() => Category)[] {
  const other = PInfoM.I;
  const { d } = other.userInfo;
  const detail = other.infoEqp && detailOf(other.infoEqp);
  const ownGear = rowsOf(BagM.I.getEquipedDataByType(FuncType.RoleEquip)).map(({ itemData }) => itemData);
  const { Pets = [], Equips = [] } = other.pets ?? {};
  const heroWorth = (heroes: Pick<HeroM, 'gHeroFv'>) =>
    total(rowsOf(Config.I.Cfg_Hero), ({ Id }) => heroes.gHeroFv(Id));
  const alienWorth = (aliens: Pick<RahiM, 'getData' | 'rahiAttr'>) =>
    total(rowsOf(Config.I.Cfg_Alien), ({ Id }) => (aliens.getData(Id)?.Active ? powerOf(aliens.rahiAttr(Id)) : 0));
  return [
    () => category('总战力', 0, { 总战力: pair(RoleM.I.d.FightValue, d.FightValue) }),
    () =>
      category('装备', FuncType.RoleEquip, {
        角色装备: pair(gearFightValue(ownGear, null), detail ? gearFightValue(rowsOf(detail.eqpPos), detail) : 0),
        剑魂: both(soulFightValue, SwordM.I.owner, other.soulOwner),
        王者套装: both(kingFightValue, WZTZM.I, other.kings),
      }),
    () => category('进阶', Horse, lines(Horse, Wing, Weapon, Precious)),
    () =>
      category('宠物', FuncType.Pet, {
        出战宠物: pair(
          total(PetM.I.FgPet, (pet) => PetM.I.figPt2(pet)),
          total(Pets, (pet) =>
            PetM.I.figPt2(
              pet,
              PetAttrPerType.All,
              Equips.filter(({ PetId }) => PetId === pet.Id),
              d,
            ),
          ),
        ),
        ...lines(ShouLing),
      }),
    () =>
      category('天仙', FuncType.Fairy, {
        天仙: both(fairyWorth, FairyM.I.Ser_FairActive_Arr, other.getPetAInfo.P),
        合体天仙: withSkins(FairyM.I.getMergePetFv(FairyM.I.merge.PetAMergeId), other.getPetAInfo.Fv, FairyCx),
        ...lines(FairyClass, FaQi),
      }),
    () => category('战神', FuncType.Warrior, lines(Warrior, WarriorPet, GodClass, MarsBaby)),
    () =>
      category('仙童', FuncType.FairyBoy, {
        仙童: both(kidWorth, FayBoyM.I, other.kids),
        仙药: both((kids) => kids.DrugAllAttr(DRUG_CLASS).fightValue, FayBoyM.I, other.kids),
      }),
    () =>
      category('偃甲', FuncType.YanJia, {
        偃甲: withSkins(
          YanJM.I.gYJActState() ? YanJM.I.gYJAttr().FV : 0,
          other.getYJId() ? other.gYJAttr().FV : 0,
          YanJa,
        ),
        兵魂: pair(YanJM.I.gBHAnyData().totleFV, other.gBHAnyData().totleFV),
        ...lines(YanJBW),
      }),
    () => category('英雄', FuncType.Hero, { 英雄: both(heroWorth, HeroM.I, other) }),
    () => category('异兽', FuncType.YIShow, { 异兽: both(alienWorth, RahiM.I, other) }),
    () => category('凶兽', BEASTS, { 凶兽: both(beastWorth, BeastM.I, other.beasts) }),
    () => category('Zorvan', FuncType.Zorvan, { Zorvan: both(companionWorth, GhostM.I, other.ghosts) }),
  ];
}
