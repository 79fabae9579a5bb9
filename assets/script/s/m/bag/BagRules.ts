import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { stringOutput } from '#m/uts/texts';
import { AttrModel } from '#s/com/attr/AttrModel';
import { EqDevM } from '#s/m/eqpDev/EqDevM';
import { Outfits, type Piece } from '#s/m/eqpDev/Outfits';
import { FuncType } from '#s/m/grade/FuncType';
import type { ItemData, Sent } from '#types/proto';
import { type BagStore, isWorn } from './BagStore';
import type { HeldItem } from './ItemData_C';
import { ItemType } from './itemKinds';
import { sourcesOf } from './itemSources';
import { meltTabOf } from './meltRules';
import { canWear } from './rules';

/** The pieces that a role wears, by part. */
export type WornItems = Keyed<ItemData>;

const CURRENCY_NAMES: Keyed<string> = {
  1: '仙玉',
  2: '元宝',
  3: '银两',
  52: '功勋',
  55: '灵兽积分',
  56: '技能积分',
};

const isRolePiece = ({ cfg_Item }: HeldItem) => cfg_Item.ObjType === FuncType.RoleEquip;
function asPiece({ itemData, cfg_Item, BaseFightValue, attr, additionAttrEx }: HeldItem): Piece {
  const points = new Map<number, number>();
  for (const { attrType, value } of [...(attr?.attrs ?? []), ...(additionAttrEx?.attrs ?? [])]) {
    points.set(attrType, (points.get(attrType) ?? 0) + value);
  }
  return { id: itemData.Id, row: cfg_Item, worth: BaseFightValue, points };
}

/** What the bag's contents are worth and good for. Nothing here changes the bag. */
export class BagRules {
  /** Gaining one of `redSLi` is a reason to look into the bag, until the player has. */
  jlBagRedS = true;
  readonly redSLi = [2020065];

  private searched: { state: string; spares: readonly Piece[] } = { state: '', spares: [] };

  constructor(private readonly bag: BagStore) {}

  getFvByIId(itemId: number): number {
    return AttrModel.GetAttribute(Config.I.GetCfgItem(itemId)?.AttrId ?? 0).fightValue;
  }

  /** A piece with its own refinement, which only those of the advancement lines have. */
  worthOf({ cfg_Item, itemData, BaseFightValue }: HeldItem): number {
    const refined = this.getHJCfgData(cfg_Item.ObjType, cfg_Item.EquipPart, itemData.HJLev);
    return BaseFightValue + (refined ? AttrModel.GetAttribute(refined.AttrId).fightValue : 0);
  }

  /**
   * By how much the role's power changes when the piece is put on: the one question whether a piece is better.
   * Tips, popups, arrows, badges and melting all ask it, and the server's one key asks `Outfits` too.
   */
  compareFightValue2Equiped(instanceId: string): number {
    const piece = this.bag.getItemDataById(instanceId);
    if (!piece) return 0;
    if (isRolePiece(piece)) return this.outfits().gain(this.wornPieces(), asPiece(piece));
    const worn = this.bag.getItemDataByEquiped(piece.cfg_Item.ObjType, piece.cfg_Item.EquipPart);
    return this.worthOf(piece) - (worn ? this.worthOf(worn) : 0);
  }

  /** What one key would put on: also whole suits whose pieces are weaker one by one. */
  bestSpares(): readonly Piece[] {
    const level = RoleM.I.d.Level;
    const worn = this.wornPieces();
    const spares = Object.values(this.bag.equipedPlayer.un)
      .filter((record) => isRolePiece(record) && canWear(record.cfg_Item.Level, level))
      .map(asPiece);
    // Ten slots and the bag ask after every change, and a search takes a while.
    const tiers = worn.map(({ row }) => EqDevM.I.refine.gSteelLv(row.EquipPart));
    const held = [...worn, ...spares].map(({ id, worth }) => `${id}:${worth}`);
    const state = [RoleM.I.EquipJL?.CurLevel, worn.length, tiers, held].join();
    if (state !== this.searched.state) {
      const best = this.outfits().best(worn, spares);
      this.searched = { state, spares: best.filter((piece) => !worn.includes(piece)) };
    }
    return this.searched.spares;
  }

  gStar({ IId = 0, Star }: Sent<ItemData>): number {
    return Star || Config.I.GetCfgItem(IId)?.Star || 0;
  }

  /** Whether that tab of the melt window offers the piece. */
  isSel2RongLian(tab: number, { cfg_Item, itemData }: HeldItem): boolean {
    return meltTabOf(cfg_Item) === tab && itemData.N > 0 && this.compareFightValue2Equiped(itemData.Id) <= 0;
  }

  isBetterEquip(instanceId: string): boolean {
    return instanceId in this.bag.bagUnEquiped && this.compareFightValue2Equiped(instanceId) > 0;
  }

  /** The row of a refinement level of a line's piece. */
  getHJCfgData(line: number, part: number, level: number) {
    return level ? Config.I.Cfg_GradeEquipHJ_Data[`${line}_${part}_${level}`] : undefined;
  }

  canUse(itemId: number): boolean {
    const row = Config.I.GetCfgItem(itemId);
    return Boolean(row && (row.UseDropId || row.OneKeyUse) && row.Level <= RoleM.I.getLevel());
  }

  /** Whether one-key use has something to do: 0 among the goods, else among the items of that type. */
  canOneKey(kind: number): boolean {
    const isOneKey = ({ cfg_Item }: HeldItem) => cfg_Item.OneKeyUse === 1;
    if (kind === ItemType.Equipment) return Object.values(this.bag.bagUnEquiped).some(isOneKey);
    if (kind === ItemType.Gem) return Object.values(this.bag.unequipedStone).some(isOneKey);
    const isNews = ({ cfg_Item }: HeldItem) => this.jlBagRedS && this.redSLi.includes(cfg_Item.Id);
    return kind === 0 && this.goods().some((record) => isOneKey(record) || isNews(record));
  }

  /** What the items tab lists: the stacks, then the single things. */
  goods(): HeldItem[] {
    const stacks = Object.values(this.bag.bagPlieItems).flatMap(({ cfg_Item }) => this.bag.Items2[cfg_Item.Id]);
    const singles = Object.values(this.bag.bagUnPlieItems);
    return [
      ...stacks.filter((record) => !isWorn(record)),
      ...singles.filter((record) => !(isWorn(record) && record.cfg_Item.Type === ItemType.Emblem)),
    ].filter(({ cfg_Item }) => !cfg_Item.IsHide);
  }

  getItemNumStateByIID(itemId: number, need: number): { isEnable: boolean; strTip: string } {
    const currency = CURRENCY_NAMES[itemId];
    const [record] = this.bag.getItemDataByIId(itemId);
    const held = currency ? this.bag.getNumByIId(itemId) : (record?.itemData.N ?? 0);
    const isEnable = held >= need;
    return { isEnable, strTip: (currency ?? record?.cfg_Item.Name ?? '') + (isEnable ? '足够' : '不足') };
  }

  getDescByIID(itemId: number, color: string): string {
    return stringOutput(Config.I.GetCfgItem(itemId)?.Description ?? '', color);
  }

  /** Never empty. */
  getItemSourceInfo(itemId: number | string) {
    return sourcesOf(Config.I.GetCfgItem(itemId)?.FromID ?? '');
  }

  getItemSourceInfoByFromid(sourceIds: string) {
    return sourceIds ? sourcesOf(sourceIds) : undefined;
  }

  private outfits(): Outfits {
    return new Outfits(Config.I, (part) => EqDevM.I.refine.gSteelLv(part), RoleM.I.EquipJL?.CurLevel ?? 0);
  }

  private wornPieces(): Piece[] {
    return rowsOf(this.bag.getEquipedDataByType(FuncType.RoleEquip)).map(asPiece);
  }
}
