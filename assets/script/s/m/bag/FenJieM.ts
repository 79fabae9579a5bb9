import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { ModBse } from '#m/ui/ModBse';
import { MsgBox } from '#m/ui/MsgBox';
import { getQualityColorString } from '#m/uts/colors';
import { String2Items } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { BagM, type HeldItem } from './BagM';
import { BagFn } from './ids';
import { EquipType, type ItemRow, ItemType } from './itemKinds';
import { starFactor, summed } from './meltRules';

export type BreakKind = EquipType.Beast | EquipType.Zorvan | EquipType.KingSuit;

/** A choice of a filter. `Type` 0 is "all". */
export interface FilterEntry {
  Title: string;
  Quity: number;
  Type: number;
  objId: number;
}

/** The quality that stands for no quality's colour. */
const PLAIN = -2;
const ALL: FilterEntry = { Title: '全部', Quity: PLAIN, Type: 0, objId: 0 };
const LIMITS = { BreakMaxSel: 100, BreakOneKeySel: 50, BreakWarnStar: 3, BreakWarnQuality: 5 };
const FULL_BAGS = { 1: ['凶兽', BagFn.breakBeast], 2: ['Zorvan', BagFn.breakZorvan] } as const;

const limit = (name: keyof typeof LIMITS) => Number(Config.I.Cfg_Config_Data[name]) || LIMITS[name];
const rising = (values: number[]) => [...new Set(values)].filter(Boolean).sort((a, b) => a - b);

/** Decomposing the equipment of beasts, the spirit companion and the king suit; and the room in their bags. */
export class FenJieM extends ModBse {
  static get I(): FenJieM {
    return single(FenJieM);
  }

  /** The player wants no more warnings about king pieces that forging could use. */
  dazaoHightLevIsCheck = false;

  private readonly rowsByKind: Keyed<ItemRow[]> = {};

  getEqpNameA(kind: BreakKind): FilterEntry[] {
    const rows = this.rowsOfKind(kind);
    const { Cfg_Beast, Cfg_Zorvan_Data, Cfg_King_Suit_Data } = Config.I;
    const owners =
      kind === EquipType.Beast ? Cfg_Beast : kind === EquipType.Zorvan ? Cfg_Zorvan_Data : Cfg_King_Suit_Data;
    const entries = rising(rows.map(({ ObjId }) => ObjId)).map((objId, at) => {
      const { Name, Quality = 0 } = rows.find(({ ObjId }) => ObjId === objId) ?? {};
      return { Title: owners[objId]?.Name ?? Name ?? '', Quity: Quality, Type: at + 1, objId };
    });
    return [ALL, ...entries];
  }

  /** Stars; for the king suit, stages. */
  getStarLvB(kind: BreakKind): FilterEntry[] {
    const isKing = kind === EquipType.KingSuit;
    const listed = this.rowsOfKind(kind).map((row) => (isKing ? row.Level : row.Star));
    const raised = kind === EquipType.Beast ? rowsOf(Config.I.Cfg_BeastEquipStar).map(({ Star }) => Star) : [];
    const ranks = rising([...listed, ...raised, ...this.spares(kind).map(rankOf)]);
    return [ALL, ...ranks.map((Type) => ({ ...ALL, Type, Title: `${Type}${isKing ? '阶' : '星'}` }))];
  }

  getQuityLvB(kind: BreakKind): FilterEntry[] {
    const qualities = rising(this.rowsOfKind(kind).map(({ Quality }) => Quality));
    return [ALL, ...qualities.map((Quity) => ({ ...ALL, Type: Quity, Quity, Title: getQualityColorString(Quity) }))];
  }

  /** The unworn pieces, the least first. 0 means any. */
  gEquipByTypeStar(kind: BreakKind, objId = 0, star = 0, quality = 0): HeldItem[] {
    return this.spares(kind)
      .filter(({ cfg_Item }) => (!objId || cfg_Item.ObjId === objId) && (!quality || cfg_Item.Quality === quality))
      .filter((piece) => !star || rankOf(piece) === star)
      .sort(
        (a, b) => rankOf(a) - rankOf(b) || a.cfg_Item.Quality - b.cfg_Item.Quality || a.cfg_Item.Id - b.cfg_Item.Id,
      );
  }

  gNRewd(pieces: readonly HeldItem[], kind: BreakKind): { IId: number; N: number }[] {
    const gain = ({ cfg_Item }: HeldItem) => Config.I.Cfg_BagEquipBreak[`${kind}_${cfg_Item.Quality}`]?.Gain;
    const sums = summed(
      pieces.map((piece) => [String2Items(gain(piece)), starFactor(BagM.I.rules.gStar(piece.itemData))]),
    );
    return [...sums].map(([IId, N]) => ({ IId, N }));
  }

  gMaxSelNum(): number {
    return limit('BreakMaxSel');
  }

  gMaxOneKeySelNum(): number {
    return limit('BreakOneKeySel');
  }

  gSelHaveStarLv(): number {
    return limit('BreakWarnStar');
  }

  gSelHaveQualityLv(): number {
    return limit('BreakWarnQuality');
  }

  /** Only a worn piece counts: one in the bag would otherwise select itself for decomposing. */
  hasWZTZMaxLevEquip(objId: number, part: number): boolean {
    const fits = (row: ItemRow) => row.ObjId === objId && row.EquipPart === part;
    const worn = Object.values(BagM.I.equipedWZT.on).find(({ cfg_Item }) => fits(cfg_Item));
    return !!worn && !this.rowsOfKind(EquipType.KingSuit).some((row) => fits(row) && row.Level > worn.cfg_Item.Level);
  }

  gBeastSizeIsFull(): boolean {
    return this.fills(EquipType.Beast, BagM.I.bagData?.BeastSize);
  }

  gZorvanIsFull(): boolean {
    return this.fills(EquipType.Zorvan, BagM.I.bagData?.ZorvanSize);
  }

  /** The box that leads from a full bag to decomposing: 1 the beasts', 2 the spirit companion's. */
  gTTP(bag: keyof typeof FULL_BAGS): void {
    const [name, functionId] = FULL_BAGS[bag];
    MsgBox.Ask(`${name}背包已满，是否前往分解？`, () => Link.I.To(functionId), { cross: true });
  }

  private fills(kind: BreakKind, size = 0): boolean {
    return size > 0 && this.spares(kind).length >= size;
  }

  private spares(kind: BreakKind): HeldItem[] {
    const { equipedBeast, equipedZorvan, equipedWZT } = BagM.I;
    const pairs = {
      [EquipType.Beast]: equipedBeast,
      [EquipType.Zorvan]: equipedZorvan,
      [EquipType.KingSuit]: equipedWZT,
    };
    return Object.values(pairs[kind].un);
  }

  private rowsOfKind(kind: BreakKind): ItemRow[] {
    const isOfKind = (row: ItemRow) => row.Type === ItemType.Equipment && row.EquipType === kind;
    this.rowsByKind[kind] ??= rowsOf(Config.I.Cfg_Item_Data).filter(isOfKind);
    return this.rowsByKind[kind];
  }
}

function rankOf({ cfg_Item, itemData }: HeldItem): number {
  return cfg_Item.EquipType === EquipType.KingSuit ? cfg_Item.Level : BagM.I.rules.gStar(itemData);
}
