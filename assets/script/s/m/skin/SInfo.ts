import { Config, type Row } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { gtSkId } from '#m/uts/pictures';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { BagM } from '#s/m/bag/BagM';
import type { SkinsExtData } from '#types/proto';
import type { ExtUnlock } from './extensions';
import { ExtState } from './kinds';

export const isHeld = (itemId: number) => itemId > 0 && BagM.I.getNumByIId(itemId) > 0;

/** One skin as the player sees it. The skin model and the grade model each add what their kind of skin has. */
export class SInfo {
  id = 0;
  /** The quality of the unlock item. */
  q = 0;
  n = '';
  /** The picture of the name. */
  nPic = '';
  /** The star; 0 while not owned. */
  s = 0;
  a = new Attribute();
  /** For a skin with an extension: its attributes at the next star. */
  na: Attribute | null = null;
  fv = 0;
  /** The item that stands for the skin. */
  i = 0;
  /** Where it is obtained. */
  src = '';
  /** Owned. */
  act = false;
  cAct = false;
  cUp = false;
  /** The animation id. */
  aId = '';
  isCur = false;
  isMax = false;
  /** The tab that lists it. */
  FieldId = 0;
  /** The extension record. */
  goldCInfo?: SkinsExtData;
  /** Not 0 for a skin that has an extension. */
  cGoldUp = 0;
  GoldUpCfg: ExtUnlock = { state: ExtState.Idle };
  skAttr = new Attribute();
  sknExtAttr = new Attribute();

  /** Fills in what every kind reads in the same way, with the attributes unscaled. */
  constructor(row?: Row<'Cfg_Skin_Data'>, owned?: { L: number } | null, held = false, item?: Row<'Cfg_Item_Data'>) {
    if (!row) return;
    this.id = row.Id;
    this.q = item?.Quality ?? 0;
    this.n = row.Name;
    this.nPic = row.NamePic;
    this.s = owned?.L ?? 0;
    this.a = AttrModel.GetAttribute(row.AttrId);
    this.fv = this.a.fightValue;
    this.i = row.SpecialSuit ? Number(gtSkId(row.SpecialSuit)) : (item?.Id ?? 0);
    this.src = Config.I.Cfg_ItemSource_Data[numbersOf(item?.FromID)[0]]?.Desc ?? '';
    this.act = Boolean(owned);
    this.cAct = held && !this.act;
    this.cUp = held && this.act;
    this.aId = gtSkId(row.AnimId);
    this.FieldId = row.FieldId;
  }
}
