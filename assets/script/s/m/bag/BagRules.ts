import { Config, type Keyed } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { stringOutput } from '#m/uts/texts';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { ItemData, Sent } from '#types/proto';
import { type BagStore, isWorn } from './BagStore';
import type { HeldItem } from './ItemData_C';
import { EquipType, ItemType } from './itemKinds';
import { sourcesOf } from './itemSources';
import { meltTabOf } from './meltRules';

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

/** Of these lines each piece is made for one beast, companion or suit, its `ObjId`. */
const MADE_FOR_ONE = [EquipType.Beast, EquipType.Zorvan, EquipType.KingSuit];

/** What the bag's contents are worth and good for. Nothing here changes the bag. */
export class BagRules {
  /** Gaining one of `redSLi` is a reason to look into the bag, until the player has. */
  jlBagRedS = true;
  readonly redSLi = [2020065];

  constructor(private readonly bag: BagStore) {}

  getFvByIId(itemId: number): number {
    return AttrModel.GetAttribute(Config.I.GetCfgItem(itemId)?.AttrId ?? 0).fightValue;
  }

  /** A piece with its own refinement, which only those of the advancement lines have. */
  worthOf({ cfg_Item, itemData, BaseFightValue }: HeldItem): number {
    const refined = this.getHJCfgData(cfg_Item.ObjType, cfg_Item.EquipPart, itemData.HJLev);
    return BaseFightValue + (refined ? AttrModel.GetAttribute(refined.AttrId).fightValue : 0);
  }

  /** Above 0 when the piece is worth more than the one that is worn in its place. */
  compareFightValue2Equiped(instanceId: string): number {
    const piece = this.bag.getItemDataById(instanceId);
    if (!piece) return 0;
    const { ObjType, ObjId, EquipPart, EquipType: kind } = piece.cfg_Item;
    const isRival = ({ cfg_Item: row }: HeldItem) =>
      row.ObjType === ObjType && row.EquipPart === EquipPart && (row.ObjId === ObjId || !MADE_FOR_ONE.includes(kind));
    const worn = Object.values(this.bag.bagEquiped).findLast(isRival);
    return this.worthOf(piece) - (worn ? this.worthOf(worn) : 0);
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
    return Boolean(row && (row.UseDropId || row.OneKeyUse) && row.Level <= RoleM.I.d.Level);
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
}
