import { Config } from '#m/cfg/Config';
import type { ItemCount } from '#m/uts/itemTexts';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import type { ItemData_C } from '#s/m/bag/BagM';
import type { WornItems } from '#s/m/bag/BagRules';
import { canPay } from '#s/m/bag/costs';
import { ConstItem } from '#s/m/bag/itemKinds';
import type { EqDevM } from '../EqDevM';
import { PARTS } from '../kinds';
import { rebirthOf } from './tables';

/** The levels of the parts, which follow the rebirth of the worn piece. */
export class Strengthening {
  masterLevel = 0;

  constructor(private readonly forge: EqDevM) {}

  getLv(part: number): number {
    return this.forge.posOf(part).Level;
  }

  getAttr(part: number, level: number): Attribute | null {
    return level > 0
      ? AttrModel.GetAttributeTimes(Config.I.Cfg_EquipPart_Data[part]?.StrengthAttrId ?? 0, level)
      : null;
  }

  getCst(level: number): number {
    return Config.I.Cfg_EquipStrength_Data[level]?.Coin ?? 0;
  }

  getCst1(level: number): number {
    return Config.I.Cfg_EquipStrength_Data[level]?.Stone ?? 0;
  }

  getMax(reborn: number): number {
    return Config.I.Cfg_EquipReborn_Data[reborn]?.MaxStrength ?? 0;
  }

  /** How many worn parts have reached a level. */
  partsAt(level: number): number {
    return PARTS.filter((part) => this.forge.isWearPartEqp(part) && this.getLv(part) >= level).length;
  }

  isBelowCap(part: number): boolean {
    const piece = this.forge.wornOn(part);
    return piece !== null && this.getLv(part) < this.getMax(rebirthOf(piece.cfg_Item));
  }

  /** Of the part's next level. */
  costOf(part: number): ItemCount[] {
    const level = this.getLv(part);
    return [
      { id: ConstItem.Coin1, num: this.getCst(level) },
      { id: ConstItem.StroneStone, num: this.getCst1(level) },
    ];
  }

  canStrengthen(part: number): boolean {
    return this.isBelowCap(part) && canPay(this.costOf(part));
  }

  gSthFV(record: ItemData_C, worn?: WornItems): number {
    const part = record.cfg_Item?.EquipPart ?? 0;
    return this.forge.isDeveloped(record)
      ? (this.getAttr(part, this.forge.posOf(part, worn).Level)?.fightValue ?? 0)
      : 0;
  }
}
