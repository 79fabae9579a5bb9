import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import type { ItemCount } from '#m/uts/itemTexts';
import { getB, getR } from '#m/uts/packedNumbers';
import { CEquipM } from '#s/com/equip/CEquipM';
import { EquipFuncId } from '#s/com/equip/kinds';
import { CirclM } from '#s/m/circle/CirclM';
import { DragonM } from '#s/m/dragon/DragonM';
import { OwnedFairies } from '#s/m/fairy/OwnedFairies';
import { FayBoyM } from '#s/m/fayBoy/FayBoyM';
import { DRUG_CLASS } from '#s/m/fayBoy/ids';
import { GemM } from '#s/m/gem/GemM';
import { Treasure } from '#s/m/gem/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { HdBoM } from '#s/m/hdBook/HdBoM';
import { HeroM } from '#s/m/hero/HeroM';
import { gAllStar } from '#s/m/hero/rules';
import { MarryM } from '#s/m/marry/MarryM';
import { PetM } from '#s/m/pet/PetM';
import { QMDJM } from '#s/m/qmdj/QMDJM';
import { RahiM } from '#s/m/rahi/RahiM';
import { BeastM } from '#s/m/role/beast/BeastM';
import { SectM } from '#s/m/sect/SectM';
import { functionOfSkin } from '#s/m/skin/functionOfSkin';
import { SwordM } from '#s/m/swordH/SwordM';
import { pillsIn } from '#s/m/yanJia/soulPills';
import { YanJM } from '#s/m/yanJia/YanJM';
import { BagM } from './BagM';
import { isWorn } from './BagStore';
import { ConstItem, ItemType } from './itemKinds';
import * as uses from './uses';

const skinStar = (id: number) => RoleM.I.gSkin(id)?.L ?? 0;

const own: uses.Owner = {
  held: (itemId) => (itemId === ConstItem.Exp ? RoleM.I.d.Exp : BagM.I.getNumByIId(itemId)),
  beast: (id) => Number(BeastM.I.gInfo(id)?.IsUnlock ?? 0),
  card: (id) => HdBoM.I.gtBookLv(id),
  circle: (id) => CirclM.I.getFzLvById(id),
  core: (id) => CEquipM.I.gEquip(EquipFuncId.YJXT)?.CoreList.find(({ Id }) => Id === id)?.Star ?? 0,
  dragonGrade: () => DragonM.I.record?.Grade ?? 0,
  dragonLevel() {
    const { Grade = 0, Lev = 0 } = DragonM.I.record ?? {};
    return uses.placeOf(Grade, Lev);
  },
  dragonStar() {
    const { Star = 0, Node = 0 } = DragonM.I.record ?? {};
    return uses.placeOf(Star, Node);
  },
  fairy: (id) => Number(OwnedFairies.I.hadAct(id)),
  fairyStar: (id) => OwnedFairies.I.records.find(({ Id, M }) => Id === id && !M)?.S ?? 0,
  formation(id) {
    const formation = QMDJM.I.qmdjData?.PlayerZhenFa.find(({ Id }) => Id === id);
    return formation?.Active ? formation.Star + 1 : 0;
  },
  hero(id) {
    const hero = HeroM.I.gHero(id);
    return hero ? gAllStar(hero.Quality, hero.Star) : 0;
  },
  house: () => MarryM.I.M_Room_Info?.Level ?? 0,
  houseGear: () => MarryM.I.getRoomGear(),
  intimacy: () => MarryM.I.getMIntimacy()?.Level ?? 0,
  level: () => RoleM.I.getLevel(),
  kid: (id) => Number(Boolean(FayBoyM.I.owned(id))),
  kidDrug: (type) => FayBoyM.I.gDrugBsD(DRUG_CLASS, type),
  lampStone: (socket) => GemM.I.LampStoneInfo.find(({ Pos }) => Pos === socket)?.Level ?? 0,
  mechaPiece: (itemId) => Math.max(0, ...(BagM.I.Items2[itemId] ?? []).map(({ itemData }) => itemData.Lev)),
  pet: (speciesId) => PetM.I.ptByid(speciesId).length,
  platePart: (itemId) => Number(RahiM.I.isPartWorn(itemId)),
  rebirth: () => uses.placeOf(getR(RoleM.I.d.Level), getB(RoleM.I.d.Level)),
  sectSkill: (id) => SectM.I.getSSD(id),
  skin: skinStar,
  soldierSoul(id) {
    const soul = YanJM.I.BHGetData?.SoldierSoulDrug.find(({ Id }) => Id === id);
    return soul ? pillsIn(Config.I, soul) : 0;
  },
  spareRing(gear) {
    const ring = MarryM.I.getMRingInfo();
    return Number(ring !== null && uses.needsNoRing(Config.I, ring, gear));
  },
  starChange(skinId) {
    const { Grade = 0, Level = 0 } = RoleM.I.gUserSkinExtD(skinId, FuncType.Warrior) ?? {};
    return uses.placeOf(Grade, Level);
  },
  swordFormation: (id) => Number(SwordM.I.jz.getJZActiveById(id)),
  title: skinStar,
  totem: (id) => Number(RoleM.I.gTotemInfos.some(({ TotemId }) => TotemId === id)),
  treasure(id) {
    const { AladdinLampOpen, ZhaoCaiPiXiuOpen, ZhanLiHuFuOpen } = RoleM.I.d;
    const owned: Partial<Record<number, number>> = {
      [Treasure.lamp]: AladdinLampOpen,
      [Treasure.pixiu]: ZhaoCaiPiXiuOpen,
      [Treasure.amulet]: ZhanLiHuFuOpen,
    };
    return owned[id] ?? 0;
  },
  weddingRing: () => MarryM.I.getMRingInfo()?.Level ?? 0,
  weddingRingSkill(id) {
    const { CommonSkills = [], ExclusiveSkills = [] } = MarryM.I.getMRingInfo() ?? {};
    return [...CommonSkills, ...ExclusiveSkills].find(({ I }) => I === id)?.L ?? 0;
  },
  weddingToken: (id) => MarryM.I.tokenOf(id)?.Gear ?? 0,
  weddingTokenLevel: (id) => MarryM.I.tokenOf(id)?.Level ?? 0,
  weddingTokenSkill(place) {
    const skills = MarryM.I.TokenInfo.flatMap(({ Id, Skills }) =>
      Skills.map(({ I, L }) => ({ at: uses.placeOf(Id, I), L })),
    );
    return skills.find(({ at }) => at === place)?.L ?? 0;
  },
  worn: (itemId) => BagM.I.Items2[itemId]?.filter(isWorn).length ?? 0,
};

/** How many more of the item the player could use than he has. */
export const usesLeft = (itemId: number) => uses.usesLeft(Config.I, itemId, own);
/** How often he can buy goods before all that they hold is of no use. */
export const purchasesLeft = (goods: readonly ItemCount[]) => uses.purchasesLeft(Config.I, goods, own);
/** Tells him when the goods can do nothing more for him. Asked before their price is. */
export function ensureUse(goods: readonly ItemCount[]): boolean {
  const isOfUse = purchasesLeft(goods) > 0;
  if (!isOfUse) MsgToast.ShowWithColor('已拥有或已够用，再多也用不上');
  return isOfUse;
}
/**
 * When he can use the item, if not yet: a skin waits for the function that activates it, a piece is worn by those of its
 * function, a chest is worth what it holds.
 */
export function opensWhen(itemId: number): string {
  const { Type, ClientFunc = 0, ObjType = 0, UseDropId = 0 } = Config.I.GetCfgItem(itemId) ?? {};
  const contents = (UseDropId && Config.I.Cfg_Drop_Data[UseDropId]) || [];
  const waits = contents.map(({ DropItemId }) => opensWhen(DropItemId));
  if (waits.length > 0) return waits.every(Boolean) ? waits[0] : '';
  const skin = Config.I.Cfg_Skin_ByItem[itemId];
  const wornBy = Type === ItemType.Equipment ? ObjType : 0;
  return OpenLmtM.getLimitMsg(skin ? functionOfSkin(skin) : ClientFunc || wornBy);
}
/** Of what the item unlocks, how much he owns. */
export const ownedOf = (itemId: number) => uses.ownedOf(Config.I, itemId, own);
