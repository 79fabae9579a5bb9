/*
 * Turns a partner's record into the name, quality, pictures and power on its card. `faceOf` picks
 * the builder for the kind from FACES, then adds a frame and a mark that follow from the quality.
 * Most builders fall back step by step, from the record to what the role has now and on to the
 * configuration, so an empty record is enough for them; `pet` needs a full one.
 */
import { powerOf } from '#s/com/attr/Attribute';
/** What the card of each kind of partner shows. Without a record it is the partner that the role has now. */

import { Config, type Keyed } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { getBorderImg, gSkinR, gtSkId } from '#m/uts/pictures';
import { itemIconPath } from '#s/com/item/itemIcon';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { gSInfo, shownSkin } from '#s/m/grade/gradeSkins';
import { PLAIN_WAR_GOD } from '#s/m/grade/partnerLists';
import { HeroM } from '#s/m/hero/HeroM';
import { PetM } from '#s/m/pet/PetM';
import { RahiM } from '#s/m/rahi/RahiM';
import { SkinM } from '#s/m/skin/SkinM';
import { YanJM } from '#s/m/yanJia/YanJM';
import type { Pet2 } from '#types/proto';
import { type Fairy, fairySkinOf, fightingFairy, shownKids } from '../partnerKinds';

/** Each feature's own record: a pet, a fairy, a skin, a hero or an alien beast. */
export type CardRecord = Partial<Omit<Pet2, 'Id'> & Fairy> & {
  Id?: number | string;
  Quality?: number;
  id?: number;
  n?: string;
  i?: number;
  q?: number;
  fv?: number;
};

/**
 * A builder leaves out what it does not know. It must not set `frame` or `mark` to undefined, as
 * that would overwrite the defaults of `faceOf`.
 */
export interface CardFace {
  name: string;
  quality: number;
  icon: string;
  frame?: string;
  /** The quality's mark. */
  mark?: string;
  /**
   * Without it the card hides its fight value.
   */
  power?: number;
  isMissing?: boolean;
}

const PLAIN_MECHA = { name: '机甲小宝', quality: 3, head: 1701 };
const MECHA_PARTS = [1, 2, 3, 4, 5, 6];

/**
 * Where `itemIconPath` gives no path, the item's id itself names the picture.
 */
const iconOf = (itemId = 0) => itemIconPath(itemId) || `i/m/bag/itIcon/${itemId}`;
const unlockItemOf = (skinId: number) => Config.I.GetCfgItem(Config.I.Cfg_Skin_Data[skinId]?.UnlockItem ?? 0);

function pet(record: CardRecord): CardFace {
  const pets = PetM.I;
  const { IId, PetType, Q, Awaken } = record as Pet2;
  // An awakened pet counts one quality higher: Q 4 with Awaken 2 gives 5, with Awaken 0 it stays
  // 4. Its frame is its own and replaces the one that `faceOf` derives.
  return {
    name: pets.petCfg(IId)?.Name ?? '',
    quality: Q + Number(Awaken > 0),
    icon: `i/m/pHdIcn/${pets.getAnimByRarity(IId, PetType, 1)}`,
    frame: `i/com/b/${pets.qlBySK(Q, Awaken)}`,
    power: pets.figPt2(record as Pet2),
  };
}

function fairy(record: CardRecord): CardFace {
  // A record without `Cfg_Item` stands for the fairy that fights now. A skin's name, quality and
  // picture go before the fairy's own.
  const { Cfg_Item, Get_Item } = (record.Cfg_Item ? record : fightingFairy()) ?? {};
  const skin = SkinM.I.gSInfo(fairySkinOf(Cfg_Item?.PetAId ?? 0));
  return {
    name: skin?.n ?? Cfg_Item?.Name ?? '',
    quality: skin?.q ?? Cfg_Item?.Quality ?? 0,
    icon: `i/m/fayIcn/${skin?.aId ?? Cfg_Item?.AnimId}`,
    isMissing: !Get_Item,
  };
}

function warGod(record: CardRecord): CardFace {
  const skin = record.id ? record : gSInfo(shownSkin(FuncType.Warrior), true);
  const { id = PLAIN_WAR_GOD.id, n = '', i = 0, q = 0 } = skin ?? {};
  // The plain war god takes its values from the constant, even when a record with its id brings
  // others. The power is the role's in either case.
  const { name, quality, item } = id === PLAIN_WAR_GOD.id ? PLAIN_WAR_GOD : { name: n, quality: q, item: i };
  return { name, quality, icon: iconOf(item), power: RoleM.I.d.WarriorFV };
}

function mechaPower(): number {
  const worn = MECHA_PARTS.flatMap((part) => BagM.I.getItemDataByEquiped(FuncType.YanJa, part) ?? []);
  const suits = worn.flatMap(({ itemData }) => YanJM.I.gSuitId(itemData.IId)?.Quality ?? []);
  // The weakest suit counts: pieces with suits of quality 5, 4 and 6 give 4. Pieces without a suit
  // are passed over. The result is 0 when none has one, or when `Show_YanJiaId` is set.
  const quality = RoleM.I.d.Show_YanJiaId || !suits.length ? 0 : Math.min(...suits);
  return YanJM.I.gYJAttr(quality, true).FV + GradeM.I.skinAttr(FuncType.YanJa).fightValue;
}

function mecha({ id, q }: CardRecord): CardFace {
  const { Show_YanJia_Skin, Show_YanJiaId } = RoleM.I.d;
  // The number may be a row of `Cfg_YanJia_Data` or already a skin's id. A row leads to its
  // `SkinId`; without a row the number itself is used as the skin.
  const shown = id || Show_YanJia_Skin || Show_YanJiaId;
  const row = Config.I.Cfg_YanJia_Data[shown];
  const skin = Config.I.Cfg_Skin_Data[row?.SkinId ?? shown];
  const item = unlockItemOf(row?.SkinId ?? shown);
  // The fallbacks use `||`, so an empty name or a quality of 0 also moves on to the next source.
  return {
    name: skin?.Name || PLAIN_MECHA.name,
    quality: item?.Quality || q || row?.Quality || PLAIN_MECHA.quality,
    icon: `i/m/pHdIcn/${skin ? gtSkId(skin.AnimId) : PLAIN_MECHA.head}`,
    power: mechaPower(),
  };
}

function hero({ Id, Quality }: CardRecord): CardFace {
  // A missing `Id` becomes NaN and 0 stays 0; both fall through to the hero now shown.
  const id = Number(Id) || RoleM.I.d.Show_HeroId;
  const row = Config.I.Cfg_Hero[id];
  const item = unlockItemOf(shownSkin(FuncType.HeroSknExt, id));
  const quality = Quality || HeroM.I.gHero(id)?.Quality || row?.Quality || 0;
  // The item that unlocks the shown skin gives the picture, and below also the name; without one
  // the hero's own are used.
  const icon = item ? iconOf(item.Id) : `i/m/kuafu/zzjz/${id}`;
  return { name: item?.Name ?? row?.Name ?? '', quality, icon, power: HeroM.I.gHeroFv(id) };
}

function alienBeast({ Id }: CardRecord): CardFace {
  const id = Number(Id) || RoleM.I.d.Show_Alien_Id;
  const { Name = '', Quality = 0 } = Config.I.Cfg_Alien[id] ?? {};
  const power = powerOf(RahiM.I.rahiAttr(id));
  return { name: Name, quality: Quality, icon: `i/m/rahi/rahi_${id}`, power };
}

/** `id` is a partner's; without one it is the boy, or the girl where she is alone. */
function kid({ id = shownKids().at(0)?.id ?? 0, n, i, q, fv }: CardRecord): CardFace {
  const { Name = '', Quality = 0, UnlockItem = 0 } = Config.I.Cfg_Partner_Data[id] ?? {};
  // The record's values go before the configured ones, but an empty name or a 0 counts as missing.
  // Power comes from the record alone.
  return { name: n || Name, quality: q || Quality, icon: iconOf(i || UnlockItem), power: fv };
}

const FACES: Keyed<(record: CardRecord) => CardFace> = {
  [FuncType.Pet]: pet,
  [FuncType.Fairy]: fairy,
  [FuncType.Warrior]: warGod,
  [FuncType.YanJia]: mecha,
  [FuncType.Hero]: hero,
  [FuncType.YIShow]: alienBeast,
  [FuncType.FairyBoy]: kid,
};

export function faceOf(kind: number, record: CardRecord): (CardFace & { frame: string; mark: string }) | undefined {
  // A kind without a builder gives undefined, and callers must expect that. The spread stands last
  // so that a pet's own `frame` wins.
  const face = FACES[kind]?.(record);
  return face && { frame: getBorderImg(face.quality), mark: gSkinR(face.quality), ...face };
}
