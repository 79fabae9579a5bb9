/** How a ladder team shows each kind of unit. Nothing here reads what the viewer owns or wears. */
import { Config, type Keyed } from '#m/cfg/Config';
import { getBorderImg, gHeroQ, gSkinR } from '#m/uts/pictures';
import { itemIconPath } from '#s/com/item/itemIcon';
import { PLAIN_WAR_GOD } from '#s/m/grade/partnerLists';
import { PetM } from '#s/m/pet/PetM';
import type { TTBattleSet } from '#types/proto';
import { WarUnitType } from '../../ids';

export interface UnitLook {
  head: string;
  name: string;
  quality: number;
  /** The picture of the quality, and a border that is not the quality's plain one. */
  badge?: string;
  border?: string;
  /** A hero's head is a card. */
  isCard?: boolean;
  /** The quality's own card, on which a hero's lies. */
  ground?: string;
  /** A pet's. */
  rarity?: number;
  petType?: string;
}

const HERO_CARDS = 'i/m/hero/yx_';
/** Of a skin without an item. The head is a war god's. */
const WITHOUT_ITEM = { head: 'i/m/bag/itIcon/2030100', quality: 6 };
const PLAIN_DRAGON = { head: 'i/m/bag/itIcon/2600040', quality: 4 };

export const KIND_MARKS: Keyed<string> = {
  [WarUnitType.Pet]: 'chong',
  [WarUnitType.Fairy]: 'xian',
  [WarUnitType.Mars]: 'zhan',
  [WarUnitType.FyBoy]: 'tong',
  [WarUnitType.YanJia]: 'yan',
  [WarUnitType.Rchi]: 'yi',
  [WarUnitType.Hero]: 'ying',
  [WarUnitType.Drgon]: 'long',
};

/** Its head is the icon of its item, or with a `folder` its figure's. */
function skinLook(id: number, folder = ''): UnitLook | undefined {
  const skin = Config.I.Cfg_Skin_Data[id];
  const item = skin && Config.I.GetCfgItem(skin.UnlockItem);
  if (!skin) return undefined;
  return {
    head: folder ? folder + skin.AnimId : itemIconPath(skin.UnlockItem),
    name: skin.Name,
    quality: item?.Quality ?? WITHOUT_ITEM.quality,
    badge: item && gSkinR(item.Quality),
  };
}

const plain = ({ Name, Quality }: { Name: string; Quality: number }, head: string, badge?: string) => ({
  head,
  badge,
  name: Name,
  quality: Quality,
});

const LOOKS: Keyed<(id: number, slot: TTBattleSet) => UnitLook | undefined> = {
  [WarUnitType.Pet](_, { IntId, Param1, Param2, Param3 }) {
    const row = Config.I.Cfg_Pet2_D[IntId];
    const pets = PetM.I;
    if (!row) return undefined;
    return {
      head: `i/m/pHdIcn/${pets.getAnimByRarity(IntId, Param1, 1)}`,
      name: row.Name,
      quality: Param2,
      border: `i/com/b/${pets.qlBySK(Param2, Param3)}`,
      rarity: row.Rarity,
      petType: pets.gPetTypeLi()[Param1],
    };
  },
  [WarUnitType.Fairy](id) {
    const row = Config.I.Cfg_PetA_ById[id] ?? Config.I.Cfg_PetAMerge_Data[id];
    return row ? plain(row, `i/m/fayIcn/${row.AnimId}`, gSkinR(row.Quality)) : skinLook(id, 'i/m/fayIcn/');
  },
  [WarUnitType.Mars](id) {
    const { id: plainId, name } = PLAIN_WAR_GOD;
    const look = skinLook(id) ?? (id === plainId ? { ...WITHOUT_ITEM, name } : undefined);
    return look && { ...look, head: look.head || WITHOUT_ITEM.head };
  },
  [WarUnitType.FyBoy](id) {
    const row = Config.I.Cfg_Partner_Data[id];
    return row ? plain(row, itemIconPath(row.UnlockItem)) : skinLook(id);
  },
  [WarUnitType.YanJia](id) {
    const row = Config.I.Cfg_YanJia_Data[id];
    return row ? plain(row, `i/m/pHdIcn/${row.AnimId}`) : skinLook(id, 'i/m/pHdIcn/');
  },
  [WarUnitType.Hero](id) {
    const row = Config.I.Cfg_Hero[id];
    const look = row
      ? { ...plain(row, HERO_CARDS + row.AnimId), ground: gHeroQ(row.Quality) }
      : skinLook(id, HERO_CARDS);
    return look && { ...look, isCard: true };
  },
  [WarUnitType.Rchi](_, { IntId }) {
    const row = Config.I.Cfg_Alien[IntId];
    return row && plain(row, `i/m/rahi/rahi_${IntId}`, gSkinR(row.Quality));
  },
  [WarUnitType.Drgon]: (id) =>
    Config.I.Cfg_SL_Data[id] ? plain({ Name: '神龙', Quality: PLAIN_DRAGON.quality }, PLAIN_DRAGON.head) : skinLook(id),
};

/** None for an empty slot. */
export function lookOfUnit(slot: TTBattleSet): UnitLook | undefined {
  const isFilled = slot.UnitType === WarUnitType.Pet ? slot.StrId : slot.IntId;
  const look = isFilled ? LOOKS[slot.UnitType]?.(slot.Param1 || slot.IntId, slot) : undefined;
  return look && { border: getBorderImg(look.quality), ...look };
}
