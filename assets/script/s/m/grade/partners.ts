/** Name, unlock item, quality and head of a partner of any of the seven kinds. */

import type { Sprite } from '#engine';
import { Config, type Keyed } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { getBorderImg, gSkinR } from '#m/uts/pictures';
import { clearSprite, setSprite } from '#m/uts/sprites';
import { itemIconPath } from '#s/com/item/itemIcon';
import { HeroM } from '#s/m/hero/HeroM';
import { PetM } from '#s/m/pet/PetM';
import { SkinM } from '#s/m/skin/SkinM';
import { FuncType } from './FuncType';
import { shownSkin } from './gradeSkins';
import { mergedFairy, PLAIN_WAR_GOD } from './partnerLists';

/** A pet may also be named by the id of an owned instance. */
type Id = number | string;

/** The id that stands for the whole kind. */
const ANY = -1;
const NO_ITEM = 1;
const UNKNOWN_QUALITY = 3;
const { Pet, Fairy, Warrior, FairyBoy, YanJia, Hero, YIShow } = FuncType;

/** The function types of the kinds 1 to 7. */
export const PARTNER_TYPES = [Pet, Fairy, Warrior, FairyBoy, YanJia, Hero, YIShow];
export const partnerTypeNames = ['', '宠物', '天仙', '战神', '仙童', '偃甲', '英雄', '异兽'];
export const partnerTypeIcons = [
  '',
  'btn_chongwu',
  'btn_tianxian',
  'btn_zhanshen',
  'btn_xiantong',
  'btn_yanjia',
  'btn_yingxiong',
  'btn_yishou',
];

/** 1 for a type that is no partner kind. */
export const partnerKindOf = (type: number) => PARTNER_TYPES.indexOf(type) + 1 || 1;

const skinRow = (id: Id) => Config.I.Cfg_Skin_Data[id];
const skinItem = (id: Id) => Config.I.GetCfgItem(skinRow(id)?.UnlockItem ?? 0);
const wornFairySkin = () => SkinM.I.gSInfo(RoleM.I.d.Show_MergePetA_Skin);
const wornHeroItem = (heroId: Id) => skinItem(shownSkin(FuncType.HeroSknExt, Number(heroId)));
const iconOf = (itemId = 0) => itemIconPath(itemId) || `i/m/bag/itIcon/${itemId}`;

/** One partner, as far as the tables and its feature know it. */
interface Portrait {
  name?: string;
  quality?: number;
  item?: number;
  head?: string;
  /** The quality that the head shows, where that is another. */
  headQuality?: number;
}

function fairy(id: Id, shown: boolean): Portrait {
  const merged = Config.I.Cfg_PetAMerge_Data[id];
  if (!merged) {
    const { Name: name, Quality: quality, UnlockItem: item, AnimId } = Config.I.GetPetAInfoById(id) ?? {};
    return {
      name,
      quality,
      item,
      head: AnimId ? `i/m/fayIcn/${AnimId}` : '',
      headQuality: Config.I.GetCfgItem(item ?? 0)?.Quality,
    };
  }
  const skin = wornFairySkin();
  const look = { quality: skin?.q ?? merged.Quality, head: `i/m/fayIcn/${skin?.aId ?? merged.AnimId}` };
  if (!shown) return { ...look, name: merged.Name };
  const form = mergedFairy();
  return { ...look, name: skin?.n ?? form?.Get_Item?.N, item: skin?.i ?? form?.Cfg_Item.UnlockItem };
}

function bySkin(id: Id): Portrait {
  const item = skinRow(id)?.UnlockItem;
  return { name: skinRow(id)?.Name, item, quality: skinItem(id)?.Quality, head: item ? iconOf(item) : '' };
}

const PORTRAITS: Keyed<(id: Id, shown: boolean) => Portrait> = {
  [Pet](id) {
    const row = Config.I.GetPetInfoById(id);
    return { name: row?.Name, item: row?.UnlockItem, quality: row ? row.Quality : PetM.I.gPById(String(id))?.Q };
  },
  [Fairy]: fairy,
  [Warrior](id) {
    const { name, quality, item } = PLAIN_WAR_GOD;
    return Number(id) === PLAIN_WAR_GOD.id ? { ...bySkin(id), name, quality, head: iconOf(item) } : bySkin(id);
  },
  [FairyBoy](id) {
    const row = Config.I.Cfg_Partner_Data[id];
    const skin = bySkin(id);
    const quality = row?.Quality || skin.quality || UNKNOWN_QUALITY;
    return { ...skin, name: row?.Name || skin.name || '仙童', quality, head: row ? iconOf(row.UnlockItem) : skin.head };
  },
  [YanJia](id) {
    const row = Config.I.Cfg_YanJia_Data[id];
    const animId = (row ?? skinRow(id))?.AnimId;
    const quality = row?.Quality || skinItem(id)?.Quality || UNKNOWN_QUALITY;
    return {
      ...bySkin(id),
      name: skinRow(row?.SkinId ?? id)?.Name,
      quality,
      head: animId ? `i/m/pHdIcn/${animId}` : '',
    };
  },
  [Hero](id, shown) {
    const row = Config.I.Cfg_Hero[id];
    const worn = wornHeroItem(id);
    return {
      name: row && ((shown && worn?.Name) || row.Name),
      item: skinRow(id)?.UnlockItem,
      quality: HeroM.I.gHero(Number(id))?.Quality || row?.Quality,
      head: worn ? iconOf(worn.Id) : row && `i/m/kuafu/zzjz/${row.Id}`,
    };
  },
  [YIShow](id) {
    const row = Config.I.Cfg_Alien[id];
    return { name: row?.Name, quality: row?.Quality, head: row && `i/m/rahi/rahi_${row.Id}` };
  },
};

const portraitOf = (type: number, id: Id, shown = false) => PORTRAITS[type]?.(id, shown) ?? { name: '全部' };

/** `shown` asks for the name of the skin that the partner wears, where its kind has one. */
export function getPartnerName(type: number, id: Id = ANY, shown = false): string {
  return id === ANY ? partnerTypeNames[partnerKindOf(type)] : (portraitOf(type, id, shown).name ?? '');
}

export function getPartnerTypeIconPath(type: number): string {
  return `i/m/main/bottom/${partnerTypeIcons[partnerKindOf(type)]}`;
}

/** Without an id it is the path of the kind's icon; 1 where no item applies. */
export function getPartnerUnlockItemId(type: number, id: Id = ANY, shown = false): number | string {
  return id === ANY ? getPartnerTypeIconPath(type) : portraitOf(type, id, shown).item || NO_ITEM;
}

export function getPartnerQuality(type: number, id: Id): number {
  return portraitOf(type, id).quality || 1;
}

type Maybe = Sprite | null | undefined;

function setPetHead(id: number, instanceId: string, head: Sprite, frame: Maybe, badge: Maybe, kind: Maybe): void {
  const pets = PetM.I;
  const row = Config.I.GetPetInfoById(id);
  if (!row) {
    clearSprite(head);
    return;
  }
  const owned = instanceId ? pets.gPById(instanceId) : undefined;
  const petType = owned?.PetType ?? row.Type;
  setSprite(head, `i/m/pHdIcn/${pets.getAnimByRarity(id, petType, 1)}`);
  setSprite(frame, `i/com/b/${pets.qlBySK(owned?.Q ?? row.Quality, owned?.Awaken ?? 0)}`);
  if (badge) pets.XYS(row.Rarity, badge);
  setSprite(kind, `i/m/pet/${pets.gPetTypeLi()[petType]}`);
}

/** `kind` shows a pet's kind, and is emptied for any other partner. */
export function setPartnerHead(
  type: number,
  id: number,
  petInstanceId: string | null | undefined,
  head: Sprite,
  frame?: Maybe,
  badge?: Maybe,
  kind?: Maybe,
): void {
  if (!type || !id) return;
  if (type === Pet) {
    setPetHead(id, petInstanceId ?? '', head, frame, badge, kind);
    return;
  }
  const portrait = portraitOf(type, id);
  const quality = portrait.headQuality || portrait.quality || 1;
  if (portrait.head) setSprite(head, portrait.head);
  else clearSprite(head);
  setSprite(frame, getBorderImg(quality));
  setSprite(badge, gSkinR(quality));
  if (kind) clearSprite(kind);
}
