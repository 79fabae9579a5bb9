/** What a player would miss. Whatever destroys, sells, feeds or refines his things asks here. */
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { getDarkNamecolor } from '#m/uts/colors';
import { stringOutput } from '#m/uts/texts';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { isWorn } from '#s/m/bag/BagStore';
import { EquipType, ItemType } from '#s/m/bag/itemKinds';
import { PetM } from '#s/m/pet/PetM';
import { HSM } from '#s/m/rahi/huanshou/HSM';
import type { HSData, Pet2 } from '#types/proto';
import { CEquipM } from './equip/CEquipM';
import { isHeldBack } from './pet/lineUps';

/** An item, a pet or an illusion beast. */
export type Belonging = HeldItem | Pet2 | HSData;

/** From this quality on a piece is the material of stars and suits, and no longer found every day. */
export const TOP_GRADE = 5;
/** Pets above this rarity are never spent by one key. */
const COMMON_RARITY = 3;
/** All other items are there to be spent. */
const LASTING = [ItemType.Equipment, ItemType.Rune, ItemType.SwordSoul, ItemType.DragonSoul, ItemType.BeastBook];
/** Their worn pieces have left the bag. */
const WORN_ELSEWHERE = [EquipType.Partner, EquipType.Mecha];
const MOST_NAMED = 12;

const isItem = (thing: Belonging): thing is HeldItem => 'cfg_Item' in thing;
const isBeast = (thing: HSData | Pet2): thing is HSData => 'SkillStudy' in thing;

/** Starred, of the top grade, raised, taught, worn, lined up, or better than what is worn. */
export function isPrecious(thing: Belonging): boolean {
  if (isItem(thing)) return isPreciousItem(thing);
  return isBeast(thing) ? isPreciousBeast(thing) : isPreciousPet(thing);
}

function isPreciousItem(item: HeldItem): boolean {
  const { cfg_Item: row, itemData } = item;
  if (isWorn(item)) return true;
  if (!LASTING.includes(row.Type)) return false;
  // The stages of a king suit are its grade, and all of them bear high qualities.
  if (row.EquipType === EquipType.KingSuit) return isBetterThanWorn(item);
  return row.Quality >= TOP_GRADE || BagM.I.rules.gStar(itemData) > 1 || isUnlikeItsKind(item);
}

/** Whether another piece of its grade and stars would not do as well: it has grown, or is better than what is worn. */
export function isUnlikeItsKind(item: HeldItem): boolean {
  const { cfg_Item: row, itemData, additionAttrEx } = item;
  const isOfRole = row.Type === ItemType.Equipment && row.EquipType <= EquipType.Grade;
  return itemData.HJLev > 0 || (isOfRole && Boolean(additionAttrEx)) || isBetterThanWorn(item);
}

/** Where several wear such a piece, it is better when it beats one of theirs. */
function isBetterThanWorn(item: HeldItem): boolean {
  const { cfg_Item: row, itemData } = item;
  const { rules, bagEquiped } = BagM.I;
  if (row.Type !== ItemType.Equipment) return false;
  if (row.EquipType <= EquipType.Grade) return rules.isBetterEquip(itemData.Id);
  if (WORN_ELSEWHERE.includes(row.EquipType))
    return CEquipM.I.isPartBetter(itemData.Id) || CEquipM.I.isKeptForLater(itemData.Id);
  return Object.values(bagEquiped).some(
    (worn) =>
      worn.cfg_Item.ObjType === row.ObjType &&
      worn.cfg_Item.ObjId === row.ObjId &&
      worn.cfg_Item.EquipPart === row.EquipPart &&
      rules.worthOf(item) > rules.worthOf(worn),
  );
}

/** Something has been put into it, or it is in use. */
export function isRaised(beast: HSData): boolean {
  const isTaught = beast.SkillStudy.some(({ ZS }) => !ZS);
  return beast === HSM.I.attached || beast.Lev > 1 || beast.ELev > 0 || isTaught;
}

const isPreciousBeast = (beast: HSData) => isRaised(beast) || HSM.I.gHSIsJp(beast);

function isPreciousPet(pet: Pet2): boolean {
  const rarity = PetM.I.petCfg(pet.IId)?.Rarity ?? 0;
  return rarity > COMMON_RARITY || pet.Awaken > 0 || pet.S.length > 0 || PetM.I.wasRaised(pet) || isHeldBack(pet);
}

function nameOf(thing: Belonging): string {
  if (!isItem(thing)) {
    const row = isBeast(thing) ? HSM.I.gHSCfg(thing.IId) : PetM.I.petCfg(thing.IId);
    return stringOutput(row?.Name ?? '', getDarkNamecolor(isBeast(thing) ? (row?.Quality ?? 0) : thing.Q));
  }
  const { Name, Quality } = thing.cfg_Item;
  const star = BagM.I.rules.gStar(thing.itemData);
  return stringOutput(star > 1 ? `${star}星${Name}` : Name, getDarkNamecolor(Quality));
}

/** Neither sold, fed nor melted by an earlier request, whose answer has come late. */
function isHeld(thing: Belonging): boolean {
  if (isItem(thing)) return BagM.I.getItemDataById(thing.itemData.Id) !== null;
  return isBeast(thing) ? HSM.I.gHSDataById(thing.Id) !== undefined : PetM.I.gPById(thing.Id) !== undefined;
}

/** The precious ones among them by name: "3星青霜剑×2、青霜靴". Empty when there are none. */
export function preciousNames(things: readonly Belonging[]): string {
  const counts = new Map<string, number>();
  for (const name of things.filter(isPrecious).map(nameOf)) counts.set(name, (counts.get(name) ?? 0) + 1);
  const names = [...counts].map(([name, count]) => (count > 1 ? `${name}×${count}` : name));
  return names.slice(0, MOST_NAMED).join('、') + (names.length > MOST_NAMED ? '等' : '');
}

/** Goes on at once, or asks first when something precious would go. `reasons` are lines that are told before the names. */
export function askBeforeTaking(
  things: readonly Belonging[],
  deed: string,
  go: () => void,
  reasons: readonly string[] = [],
): void {
  const names = preciousNames(things);
  if (!names && reasons.length === 0) {
    go();
    return;
  }
  const areEquipment = things.every((thing) => isItem(thing) && thing.cfg_Item.Type === ItemType.Equipment);
  const lines = [
    `您选定的${areEquipment ? '装备' : '物品'}中包含：`,
    ...reasons,
    names,
    `<color=#FF3E40>是否确定${deed}?</color>`,
  ];
  const question = lines.filter(Boolean).join('<br/>');
  MsgBox.ShowWithColor(() => things.every(isHeld) && question, {
    btnType: MsgBoxBtnType.Close_Cancel_Confirm,
    btnConfirm: { text: '确定', func: go },
  });
}
