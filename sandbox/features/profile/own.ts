/** The player's real records in the form that others get, for the own card. The features are asked, and overheard. */
import { EquipFuncId } from '#s/com/equip/kinds';
import { Sex } from '#s/m/fayBoy/ids';
import { LAMP_ITEM } from '#s/m/gem/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { shownAttrOf, ZORVAN_SKINS, ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { CardClass } from '#s/m/hdBook/ids';
import { SpecialKind } from '#s/m/player/info/ids';
import { itemsOf, wornGear } from '#sandbox/features/bag';
import { recordsOf } from '#sandbox/features/fairy/fairies';
import fairy from '#sandbox/features/fairy/fairy';
import fayBoy from '#sandbox/features/fayBoy';
import { soulsOf as castSouls, forgedParts, wornSuitsOf } from '#sandbox/features/forge/parts';
import ghost from '#sandbox/features/ghost';
import grade from '#sandbox/features/growth/grade';
import { ownedSkins } from '#sandbox/features/growth/ownedSkins';
import { achievementsOf, heroes } from '#sandbox/features/hero/heroes';
import kingSuit from '#sandbox/features/kingSuit';
import { couple } from '#sandbox/features/marry/couple';
import partnerEquip from '#sandbox/features/partnerEquip';
import { piecesOf } from '#sandbox/features/pet/equipment';
import { fightersOf, petsOf as ownedPets } from '#sandbox/features/pet/pets';
import { cardsIn, shareOf } from '#sandbox/features/photoBook';
import { aliens, illusions } from '#sandbox/features/rahi/beasts';
import { userData } from '#sandbox/features/role';
import savageBeast from '#sandbox/features/savageBeast';
import { soulsOf as heldSouls } from '#sandbox/features/swordSoul/souls';
import yanJia from '#sandbox/features/yanJia';
import { attrs, type Player, sumOf, tables } from '#sandbox/services';
import { TREASURE_ITEM } from '#table/treasure';
import { type MessageId, ProtoId, type Sent } from '#types/proto';
import { ringItemOf, worthOf } from './role';

type Teller<Message> = (player: Player, request: object, respond: (reply: Sent<Message>) => void) => void;

/** The messages of one kind that a member of a feature would send. None of its messages goes out. */
function overhear<Message>(player: Player, id: MessageId<Message>, tell?: Teller<Message>): Sent<Message>[] {
  const heard: Sent<Message>[] = [];
  player.send = (sentId, message) => {
    if (Number(sentId) === id) heard.push(message as Sent<Message>);
  };
  try {
    tell?.(player, {}, (reply) => heard.push(reply));
  } finally {
    Reflect.deleteProperty(player, 'send');
  }
  return heard;
}

const heldFor = (player: Player, type: number) =>
  itemsOf(player).filter(({ IId }) => tables.Cfg_Item_Data[IId]?.ObjType === type);
const extensionsOf = (player: Player, type: number) =>
  userData(player).SkinsExt?.filter(({ FuncId }) => FuncId === type);

function shownOf(player: Player, type: number, belong = 0): number {
  const name = shownAttrOf(type, belong, tables.Cfg_Partner_Data);
  return (name && attrs(player)[name]) || 0;
}

function skinsOf(player: Player, type: number) {
  return ownedSkins(player).flatMap((skin) => {
    const row = tables.Cfg_Skin_Data[skin.Id];
    return row?.Type === type ? { ...skin, W: Number(shownOf(player, type, row.BelongToId) === skin.Id) } : [];
  });
}

function equipmentOf(player: Player, funcId: number) {
  const told = overhear(player, ProtoId.S2CEquipInfo_ID, partnerEquip.answers?.C2SGetAllEquipData);
  return told.flatMap(({ Info }) => (Info?.FuncId === funcId ? Info : []));
}

export function gearOf(player: Player) {
  const parts = forgedParts(player);
  const role = attrs(player);
  const [kings] = overhear(player, ProtoId.S2CGetKingEquipData_ID, kingSuit.onLogin);
  const named = kings?.PlayerKingEquip?.flatMap(({ KingEquipData = [], KingWingData = [] }) => [
    ...KingEquipData,
    ...KingWingData,
  ]);
  const specials = [
    [SpecialKind.amulet, role.ZhanLiHuFuOpen && TREASURE_ITEM.amulet],
    [SpecialKind.pixiu, role.ZhaoCaiPiXiuOpen && TREASURE_ITEM.pixiu],
    [SpecialKind.lamp, role.AladdinLampOpen && LAMP_ITEM],
    [SpecialKind.ring, ringItemOf(couple(player).ring)],
  ];
  return {
    Items: wornGear(player).map((piece) => ({
      ...piece,
      Forge: parts[(tables.Cfg_Item_Data[piece.IId]?.EquipPart ?? 0) - 1],
    })),
    EquipDuJins: parts.map(({ gilding }) => gilding),
    EquipShenDuan: parts.map(({ divine }) => divine),
    EquipJingLians: wornSuitsOf(player),
    EquipZhuHuns: castSouls(player),
    PlayerKingEquips: kings?.PlayerKingEquip,
    KingItems: itemsOf(player).filter(({ Id }) => named?.some(({ SItemId }) => SItemId === Id)),
    Specials: specials.flatMap(([Pos, IId]) => (IId ? { Pos, IId, N: 1 } : [])),
  };
}

export function lineOf(player: Player, type: number) {
  const [told] = overhear(player, ProtoId.S2CUserGrade_ID, grade.onLogin).slice(-1);
  return {
    Grade: told?.Grades?.find(({ T }) => T === type),
    CurSkinId: shownOf(player, type),
    SkinInfo: skinsOf(player, type),
    ZSData: extensionsOf(player, type),
    Equips: heldFor(player, type),
  };
}

export const petsOf = (player: Player) => ({
  Pets: fightersOf(player),
  Equips: piecesOf(player).filter(({ PetId }) => PetId),
});

export function totemsOf(player: Player) {
  const { TotemInfos = [] } = userData(player);
  const seated = TotemInfos.flatMap(({ TotemPets = [] }) => TotemPets.map(({ PetId }) => PetId));
  return { TotemInfos, Pets: ownedPets(player).filter(({ Id }) => seated.includes(Id)) };
}

export function fairiesOf(player: Player) {
  const [merge] = overhear(player, ProtoId.S2CGetPetAMergeInfo_ID, fairy.answers?.C2SGetPetAMergeInfo);
  const [worth] = overhear(player, ProtoId.S2CGetPetAMergeFv_ID, fairy.answers?.C2SGetPetAMergeFv);
  const records = recordsOf(player);
  const EquipAllData = records.some(({ M }) => M) ? equipmentOf(player, EquipFuncId.TXHT) : [];
  const parts = EquipAllData.flatMap(({ EquipData = [] }) => EquipData);
  const worn = parts.flatMap(({ SItemId, MosaicInfo = [] }) => [SItemId, ...MosaicInfo.map(({ Id }) => Id)]);
  return {
    P: records.map((P) => ({ P })),
    PetAMerge: merge?.PetAMerge,
    Fv: worth?.Fv,
    EquipAllData,
    Equips: itemsOf(player).filter(({ Id }) => worn.includes(Id)),
    SkinInfo: skinsOf(player, FuncType.FairyCx),
    PetASXData: extensionsOf(player, FuncType.FairyCx),
    SkinId: shownOf(player, FuncType.FairyCx),
  };
}

export function kidsOf(player: Player) {
  const told = <Message>(id: MessageId<Message>) => overhear(player, id, fayBoy.onLogin)[0];
  const { Partners: P = [] } = told(ProtoId.S2CGetAllPartnerByType_ID);
  const [drugs] = overhear(player, ProtoId.S2CGetDrugBase_ID, fayBoy.answers?.C2SGetDrugBase);
  const { DrugBase = [] } = drugs;
  const { Level: ToyMasterLev = 0 } = told(ProtoId.S2CToyMaster_ID);
  const T = cardsIn(player, (cardClass) => cardClass === CardClass.toys);
  const [boy, girl] = [Sex.boy, Sex.girl].map((sex) => {
    const row = P.map(({ Id = 0 }) => tables.Cfg_Partner_Data[Id]).find((each) => each?.Sex === sex);
    return row && { id: row.Id, skinId: shownOf(player, row.Type, row.Id) || row.SkinId };
  });
  const grown = P.flatMap(({ Id = 0, T: type = 0, L, S }) => [
    tables.Cfg_PartnerLevel_Data[type]?.[Id]?.find(({ Level }) => Level === L)?.AttrId,
    tables.Cfg_PartnerStar_Data[Id]?.find(({ Star }) => Star === S)?.AttrId,
  ]);
  const eaten = DrugBase.map(
    ({ Class = 0, Type = 0, Count = 0 }) => Count * worthOf([tables.Cfg_DrugBase_Data[Class]?.[Type]?.AttrId]),
  );
  return {
    P,
    DrugBase,
    ToyMasterLev,
    T,
    Fv: worthOf(grown),
    DrugFv: eaten.reduce((sum, each) => sum + each, 0),
    ToyFv: sumOf([tables.Cfg_ToyMaster_Data[ToyMasterLev]?.Attr, T.map(shareOf)]).FightValue,
    CurKidBoy: boy?.id,
    CurKidBoySkinId: boy?.skinId,
    CurKidGirl: girl?.id,
    CurKidGirlSkinId: girl?.skinId,
    SkinInfo: skinsOf(player, FuncType.FairyBoy),
    KidsQNData: extensionsOf(player, FuncType.FairyBoy),
  };
}

export function mechaOf(player: Player) {
  const tellSouls = yanJia.answers?.C2SGetYanJiaSoldierSoulData;
  const YanJiaId = attrs(player).Show_YanJiaId;
  return {
    YanJiaId,
    YanJiaSkinId: shownOf(player, FuncType.YanJa) || tables.Cfg_YanJia_Data[YanJiaId]?.SkinId,
    YanJiaSkinInfo: skinsOf(player, FuncType.YanJa),
    ZJData: extensionsOf(player, FuncType.YanJa),
    Equips: heldFor(player, FuncType.YanJa),
    EquipAllData: equipmentOf(player, EquipFuncId.YJXT),
    SoldierSouls: overhear(player, ProtoId.S2CGetYanJiaSoldierSoulData_ID, tellSouls)[0],
  };
}

export function heroesOf(player: Player) {
  const { owned, bonds } = heroes(player);
  const role = attrs(player);
  const HeroWSData = extensionsOf(player, FuncType.HeroSknExt);
  return {
    PlayerHeroDevelop: [...owned.values()],
    PlayerHeroBond: [...bonds].map(([BondId, { Lev, LevExp, special, group }]) => ({
      BondId,
      Lev,
      LevExp,
      GroupSkillLev: group,
      SpeSkill: special ? { I: tables.Cfg_BondSkilLevelUp[`${BondId}_${special}`]?.SkillId, L: special } : null,
    })),
    PlayerHeroAchi: achievementsOf(player).map(({ Id, Count }) => ({ AchiId: Id, Count, Receive: true })),
    HeroWSData,
    MaxSkinId: role.Show_GodSkill_Skin,
    SkinInfo: skinsOf(player, FuncType.HeroSknExt),
    WSGodSkillId: role.Hero_WS_GodSkillId,
    WSGodCount: role.Hero_WS_GodCount,
    Equips: heldFor(player, FuncType.Hero),
    EquipAllData: equipmentOf(player, FuncType.Hero),
  };
}

export function aliensOf(player: Player) {
  const { Show_Alien_Id: AlienId, Show_HS } = attrs(player);
  return { PlayerAlien: [...aliens(player).values()], AlienId, HSData: illusions(player).owned.get(Show_HS) };
}

export function beastsOf(player: Player) {
  return {
    Beasts: overhear(player, ProtoId.S2CBeasts_ID, savageBeast.answers?.C2SBeasts)[0]?.Beasts,
  };
}

export function companionsOf(player: Player) {
  const [told] = overhear(player, ProtoId.S2CZVInfo_ID, ghost.onLogin);
  const looks = Object.entries({ ZV: ZORVAN_SKINS, LW: ZORVAN_WEAPONS }).flatMap(([kind, types]) =>
    types.flatMap((type, at) => [
      [`${kind}${at + 1}_Skin`, shownOf(player, type)],
      [`${kind}${at + 1}_SkinInfo`, skinsOf(player, type)],
    ]),
  );
  return {
    ...Object.fromEntries(looks),
    ZorvanList: told?.ZorvanList,
    Equips: heldFor(player, FuncType.Zorvan),
    ZVHSData: ZORVAN_SKINS.flatMap((type) => extensionsOf(player, type) ?? []),
    ActiveSkills: userData(player).ActiveSkills?.map(({ k, v }) => ({ I: k, L: v })),
  };
}

export const soulsOf = (player: Player) => ({ SwordSouls: userData(player).SwordSouls, Equips: heldSouls(player) });
