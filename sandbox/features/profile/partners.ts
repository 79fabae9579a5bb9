/** A made-up player's pets and partners, and the ladder teams that they make. */
import { rowsOf } from '#m/cfg/Config';
import { numbersOf, String2Items } from '#m/uts/itemTexts';
import { EquipFuncId } from '#s/com/equip/kinds';
import { DRUG_CLASS, Sex } from '#s/m/fayBoy/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { CardClass, FIRST_STRENGTH } from '#s/m/hdBook/ids';
import { gAllStar, membersOf } from '#s/m/hero/rules';
import { WarUnitType } from '#s/m/player/info/ids';
import { formulas, settled } from '#sandbox/features/pet/pets';
import { type Person, tables } from '#sandbox/services';
import { Msg, type S2COtherKidsInfo, type S2COtherPetAInfo, type S2COtherYanJiaInfo, type Sent } from '#types/proto';
import { worthOf } from './role';
import { countOf, firstOf, instanceOf, isBeginner, itemsFor, piecesFor, skinsFor, upTo } from './scale';

/** The might from which a player has merged four fairies. */
const MERGES = 0.5;
const STONE = 7;
/** The types that one species can take, from its own on. */
const FORMS = 3;

const skillsIn = (cell: string | undefined, level?: number) =>
  String2Items(cell).map(({ id, num }) => ({ I: id, L: level ?? num }));

const slotsOf = (who: Person, pieces: ReturnType<typeof piecesFor>) =>
  pieces.map(({ EquipPart: Pos, IId, Id }) => ({ Pos, ItemId: IId, SItemId: Id, SL: upTo(who, 10, Pos % 2) }));

export function petsOf(who: Person) {
  const species = rowsOf(tables.Cfg_Pet2_D);
  const learnable = rowsOf(tables.Cfg_Pet2RecommenSkill_D).flatMap(({ Combination }) => numbersOf(Combination));
  const Pets = who.pets.flatMap((look, at) => {
    const row = species.find(({ AnimId }) => AnimId === look) ?? species[look % species.length];
    const Q = Math.max(row.Quality, upTo(who, 7, at));
    const PetType = row.Type + upTo(who, FORMS, at) - 1;
    const slots = tables.Cfg_Pet2_Mutation_D[PetType]?.SkillMax ?? 0;
    const S = [...new Set(learnable)].slice(at, at + slots - 1).map((I) => ({ I, L: 1, Lock: 0 }));
    const pet = formulas.perfect({ IId: row.PetId, PetType, Q, L: upTo(who, 80, at), R: 0 });
    const talent = (best: number) => Math.floor(best * (0.15 + 0.7 * who.might));
    const [ATalent, DTalent, HTalent] = [pet.ATalent, pet.DTalent, pet.HTalent].map(talent);
    return settled(new Msg.Pet2({ ...pet, ATalent, DTalent, HTalent, S, Id: `${who.UserId}:pet${at}`, B: at + 1 }));
  });
  const Equips = Pets.flatMap(({ Id: PetId }, at) =>
    piecesFor(who, FuncType.PetEquip)
      .slice(at)
      .map((piece) => ({ ...piece, Id: piece.Id + PetId, PetId })),
  );
  return { Pets, Equips };
}

export function totemsOf(who: Person) {
  const species = rowsOf(tables.Cfg_Pet2_D);
  const totems = firstOf(who, tables.Cfg_Pet_Totem).map(({ TotemId, MaxPetNum }, at) => {
    const steps = tables.Cfg_Pet_Totem_Power.filter((step) => step.TotemId === TotemId);
    const reached = steps.slice(0, upTo(who, steps.length - 1, at));
    const { PetQuality = 1, PetRarity = 0 } = reached.at(-1) ?? {};
    const fit = species.filter(({ Rarity }) => Rarity >= PetRarity);
    const pets = Array.from({ length: MaxPetNum }, (_, slot) => {
      const { PetId: IId, Type: PetType, Quality } = fit[(slot + at) % fit.length];
      return { Id: `${who.UserId}:totem${TotemId}:${slot}`, IId, PetType, Q: Math.max(Quality, PetQuality) };
    });
    const info = {
      TotemId,
      Gear: upTo(who, 3, at),
      TotemPets: pets.map(({ Id }, slot) => ({ Pos: slot + 1, PetId: Id, OwnerUserId: who.UserId })),
      TotemPowers: steps.map((step) => ({
        IsActive: Number(reached.includes(step)),
        PetNum: reached.includes(step) ? step.PetNum : 0,
      })),
    };
    return { info, pets };
  });
  return { TotemInfos: totems.map(({ info }) => info), Pets: totems.flatMap(({ pets }) => pets) };
}

/** The best one fights, unless there is a merged fairy. */
export function fairiesOf(who: Person): Sent<S2COtherPetAInfo> {
  const rows = firstOf(who, tables.Cfg_PetA_Data);
  const form = who.might >= MERGES ? firstOf(who, rowsOf(tables.Cfg_PetAMerge_Data)).at(-1) : undefined;
  const L = upTo(who, countOf(tables.Cfg_PetALevel_Data));
  const S = upTo(who, 4);
  const recordOf = (row: (typeof rows)[number] | NonNullable<typeof form>, B: number, M = 0) => ({
    P: {
      Id: row.PetAId,
      N: row.Name,
      L,
      S,
      B,
      M,
      AS: skillsIn(row.ActiveSkillId, S),
      PS: skillsIn(row.PassiveSkills, S),
    },
  });
  const P = rows.map((row) => recordOf(row, Number(!form && row === rows.at(-1))));
  const Fv = worthOf([(form ?? rows.at(-1))?.Attr, rows.length && tables.Cfg_PetALevel_Data[L]?.AttrId]);
  if (!form) return { P, Fv };
  const pieces = piecesFor(who, EquipFuncId.TXHT);
  const allStones = itemsFor(0).filter(({ Type }) => Type === STONE);
  const stonesOf = (part: number) =>
    [1, 2].flatMap((socket) => {
      const row = allStones.findLast(({ EquipPart }) => EquipPart === socket);
      return row ? { ...instanceOf(who, row.Id, `:${part}`), Lev: 1, EquipPart: socket } : [];
    });
  const EquipData = slotsOf(who, pieces).map((slot) => ({
    ...slot,
    MosaicInfo: stonesOf(slot.Pos).map(({ Id, EquipPart }) => ({ Id, Typ: EquipPart })),
  }));
  const { skins, extensions, wornId } = skinsFor(who, FuncType.FairyCx);
  const AwakeQuality = upTo(who, tables.Cfg_PetAMergeAwake_Data.length, 2);
  return {
    P: [...P, recordOf(form, 1, 1)],
    Fv,
    SkinInfo: skins,
    PetASXData: extensions,
    SkinId: wornId,
    PetAMerge: {
      PetAMergeId: form.Id,
      PetAMergeActive: 1,
      PetAMergeAwake: 1,
      AwakeQuality,
      PetAMergeQuality: form.Quality,
    },
    EquipAllData: [{ FuncId: EquipFuncId.TXHT, EquipData }],
    Equips: [...pieces, ...pieces.flatMap(({ EquipPart }) => stonesOf(EquipPart))],
  };
}

export function kidsOf(who: Person): Sent<S2COtherKidsInfo> {
  // Each by itself: of the two together, nobody would have the second.
  const owned = rowsOf(tables.Cfg_Partner_Data).flatMap((row) => firstOf(who, [row]));
  const kids = owned.map(({ Id, Type, Sex: sex, SkinId }, at) => {
    const levels = tables.Cfg_PartnerLevel_Data[Type]?.[Id] ?? [];
    const stages = tables.Cfg_PartnerStar_Data[Id] ?? [];
    const level = levels[upTo(who, levels.length, at) - 1];
    const stage = stages[upTo(who, stages.length - 1, at) - 1];
    const { skins, extensions, wornId } = skinsFor(who, Type, Id);
    return {
      record: { Id, T: Type, L: level.Level, S: stage.Star, PS: skillsIn(level.SkillId), AS: skillsIn(stage.SkillId) },
      skins: [...skins.filter((skin) => skin.Id !== SkinId), { Id: SkinId, L: stage.Star }],
      sex,
      extensions,
      skinId: wornId || SkinId,
      worth: worthOf([level.AttrId, stage.AttrId]),
    };
  });
  if (kids.length === 0) return {};
  const [boy, girl] = [Sex.boy, Sex.girl].map((sex) => kids.find((kid) => kid.sex === sex));
  const drugs = rowsOf(tables.Cfg_DrugBase_Data[DRUG_CLASS]).map((row) => ({
    ...row,
    Count: upTo(who, row.LimitCount, row.Type),
  }));
  const toys = firstOf(
    who,
    rowsOf(tables.Cfg_PhotoBook).filter(({ Class }) => Class === CardClass.toys),
  );
  const T = toys.map(({ Id }, at) => ({ Id, L: upTo(who, 3, at), SL: FIRST_STRENGTH }));
  const stars = T.reduce((sum, { L }) => sum + L, 0);
  const master = rowsOf(tables.Cfg_ToyMaster_Data).findLast(({ Star }) => Star <= stars);
  return {
    P: kids.map(({ record }) => record),
    DrugBase: drugs,
    T,
    ToyMasterLev: master?.Level,
    Fv: kids.reduce((sum, { worth }) => sum + worth, 0),
    DrugFv: drugs.reduce((sum, { AttrId, Count }) => sum + Count * worthOf([AttrId]), 0),
    ToyFv: worthOf([master?.Attr, ...toys.map(({ Attr }) => Attr)]),
    CurKidBoy: boy?.record.Id,
    CurKidBoySkinId: boy?.skinId,
    CurKidGirl: girl?.record.Id,
    CurKidGirlSkinId: girl?.skinId,
    SkinInfo: kids.flatMap(({ skins }) => skins),
    KidsQNData: kids.flatMap(({ extensions }) => extensions),
  };
}

/** The best suit is worn, and the plainer ones are kept. */
export function mechaOf(who: Person): Sent<S2COtherYanJiaInfo> {
  const suits = firstOf(who, rowsOf(tables.Cfg_YanJiaSuit_Data));
  const worn = suits.at(-1);
  if (!worn) return {};
  const Lev = upTo(who, countOf(tables.Cfg_YanJia_Lev_Data));
  const cores = firstOf(who, rowsOf(tables.Cfg_YanJiaCore_Data));
  const CoreList = cores.map(({ Id }, at) => ({
    Id,
    Lev: upTo(who, 5),
    Star: upTo(who, 3),
    Wear: Number(at === cores.length - 1),
  }));
  const souls = tables.Cfg_YanJia_SoldierSoul_Data.filter((row) => row.Lev === upTo(who, 6));
  const { skins, extensions, wornId } = skinsFor(who, FuncType.YanJa);
  return {
    YanJiaId: worn.Quality,
    YanJiaSkinId: wornId || tables.Cfg_YanJia_Data[worn.Quality]?.SkinId,
    YanJiaSkinInfo: skins,
    ZJData: extensions,
    Equips: suits.flatMap((suit) =>
      numbersOf(suit.SuitItemId).map((id) => ({
        ...instanceOf(who, id),
        ...(suit === worn ? { Lev } : { Lev: 1, Pos: 1 }),
      })),
    ),
    EquipAllData: [{ FuncId: EquipFuncId.YJXT, Lev_YanJia: Lev, SuitType: worn.Typ, CoreList }],
    SoldierSouls: { SoldierSoulDrug: souls.map(({ Id, Lev }) => ({ Id, Lev, Count: Id })), SoldierSoulSkillLev: 1 },
  };
}

export const heroRowsOf = (who: Person) => firstOf(who, rowsOf(tables.Cfg_Hero));

export function heroesOf(who: Person) {
  const heroes = heroRowsOf(who).map(({ Id, Quality }) => {
    const Lev = upTo(who, countOf(tables.Cfg_HeroLevel), Id % 3);
    const Skills = rowsOf(tables.Cfg_HeroSkill[Id])
      .filter(({ NeedHeroLevel }) => NeedHeroLevel <= Lev)
      .map(({ SkillId, MaxLevel, Part }) => ({ I: SkillId, L: upTo(who, MaxLevel, Part) }));
    const GradeLev = rowsOf(tables.Cfg_HeroGrade).findLast(({ NeedLevel }) => NeedLevel <= Lev)?.Grade;
    return { Id, Lev, GradeLev, Quality, Star: upTo(who, 4, Id % 3), Skills };
  });
  const starsOf = (id: number) => {
    const hero = heroes.find(({ Id }) => Id === id);
    return hero ? gAllStar(hero.Quality, hero.Star) : 0;
  };
  const bonds = rowsOf(tables.Cfg_HeroBond).filter(({ BondId }) => membersOf(tables, BondId).every(starsOf));
  const bondStars = (bondId: number) => membersOf(tables, bondId).reduce((sum, id) => sum + starsOf(id), 0);
  const achieved = rowsOf(tables.Cfg_HeroBondAchieve).filter(
    ({ BondId, Count }) => bonds.some((bond) => bond.BondId === BondId) && bondStars(BondId) >= Count,
  );
  const looks = heroes.map(({ Id }) => skinsFor(who, FuncType.HeroSknExt, Id));
  const HeroWSData = looks.flatMap(({ extensions }) => extensions);
  const worn = heroes.map(({ Id }) => piecesFor(who, FuncType.Hero, Id).slice(0, upTo(who, 5, Id % 3)));
  return {
    PlayerHeroDevelop: heroes,
    HeroWSData,
    MaxSkinId: HeroWSData.at(-1)?.Id,
    Equips: worn.flat(),
    PlayerHeroBond: bonds.map(({ BondId }) => ({
      BondId,
      Lev: upTo(who, 8, BondId),
      SpeSkill: { I: tables.Cfg_BondSkilLevelUp[`${BondId}_1`]?.SkillId, L: 1 },
      GroupSkillLev: 1,
    })),
    PlayerHeroAchi: achieved.map(({ Id, Count }) => ({ AchiId: Id, Count, Receive: true })),
    SkinInfo: looks.flatMap(({ skins }) => skins),
    EquipAllData: heroes.map(({ Id }, at) => ({
      FuncId: FuncType.Hero,
      ObjId: Id,
      EquipData: slotsOf(who, worn[at]).map((slot) => ({ ...slot, RL: 1 })),
    })),
  };
}

export const alienRowsOf = (who: Person) => firstOf(who, rowsOf(tables.Cfg_Alien));

function illusionOf(who: Person) {
  const row = firstOf(who, rowsOf(tables.Cfg_HS_Tab)).at(-1);
  if (!row || who.might < MERGES) return null;
  const roll = (Id: number, least: number, most: number) => ({ Id, Val: least + upTo(who, most - least) });
  return {
    Id: 1,
    IId: row.Id,
    Lev: upTo(who, 20),
    Quatify: (tables.Cfg_HS_Qualify[row.Rarity] ?? []).map(({ QualifyId, Min, Max }) => roll(QualifyId, Min, Max)),
    Ability: (tables.Cfg_HS_Ability[row.AbilityType]?.[row.Rarity] ?? []).map(({ AbilityId, Min, Max }) =>
      roll(AbilityId, Min, Max),
    ),
  };
}

export function aliensOf(who: Person) {
  const rows = alienRowsOf(who);
  const PlayerAlien = rows.map(({ Id, MPId }, at) => {
    const Lev = upTo(who, countOf(tables.Cfg_AlienLevel), at);
    const Star = upTo(who, 3, at);
    const PosData = rowsOf(tables.Cfg_MP_Part[MPId]).map(({ Pos }) => ({ Pos, Wear: 1, SL: upTo(who, 10, at), Star }));
    return { Id, MPId, Active: 1, Lev, Star, PosData };
  });
  const sets = [
    ...rows.map(({ ActiveAttr }) => ActiveAttr),
    ...PlayerAlien.map(({ Lev }) => tables.Cfg_AlienLevel[Lev]?.AttrId),
  ];
  return { PlayerAlien, AlienId: rows.at(-1)?.Id, HSData: illusionOf(who), Fv: worthOf(sets) };
}

/** The first team has the best of each kind. The second has the next fairy, hero and alien beast, and places left open. */
export function teamsOf(who: Person) {
  if (isBeginner(who)) return [];
  const { Pet, Fairy, Mars, FyBoy, YanJia, Rchi, Hero, Drgon } = WarUnitType;
  const pets = petsOf(who).Pets;
  const kids = kidsOf(who);
  const mecha = mechaOf(who);
  return [1, 2].flatMap((Team) => {
    const slot = (UnitType: WarUnitType, IntId = 0, more = {}) => ({ Team, UnitType, IntId, ...more });
    const first = <T>(value: T) => (Team === 1 ? value : undefined);
    const petSlots = [1, 2, 3].map((Pos) => {
      const pet = first(pets[Pos - 1]);
      return slot(Pet, pet?.IId, { Pos, StrId: pet?.Id, Param1: pet?.PetType, Param2: pet?.Q });
    });
    return [
      ...petSlots,
      slot(Fairy, fairiesOf(who).P?.at(-Team)?.P?.Id),
      slot(Mars, first(skinsFor(who, FuncType.Warrior).wornId)),
      slot(FyBoy, first(kids.CurKidBoy), { Pos: 1 }),
      slot(FyBoy, Team === 2 ? kids.CurKidGirl : 0, { Pos: 2, Param1: Team === 2 ? kids.CurKidGirlSkinId : 0 }),
      slot(YanJia, first(mecha.YanJiaId)),
      slot(Rchi, alienRowsOf(who).at(-Team)?.Id),
      slot(Hero, heroRowsOf(who).at(-Team)?.Id),
      slot(Drgon, first(Number(who.might >= MERGES))),
    ];
  });
}
