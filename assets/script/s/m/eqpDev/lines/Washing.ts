import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import type { ItemCount } from '#m/uts/itemTexts';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { WornItems } from '#s/m/bag/BagRules';
import { canPay } from '#s/m/bag/costs';
import { ConstItem } from '#s/m/bag/itemKinds';
import type { EqDevM } from '../EqDevM';
import { ForgeFn } from '../ids';
import { SLOTS } from '../kinds';
import { setting } from './tables';

/** The attributes that are drawn for a part, and their slots. */
export class Washing {
  /** The charm for washing: 0 none, 1 or 2. */
  luckLv = 0;
  /** True: no warning before a good attribute is washed away. */
  rfnCfm = false;
  /** Once the wash page was seen, free washes no longer light its badge. */
  eqpRfnOpened = false;

  constructor(private readonly forge: EqDevM) {}

  getRfP(part: number): number {
    return Config.I.Cfg_EquipPart_Data[part]?.ForgeReborn ?? 0;
  }

  isWashOpen(part: number): boolean {
    return RoleM.I.getReborn() >= this.getRfP(part);
  }

  gRfnQ(part: number) {
    const { WashAttrs } = this.forge.posOf(part);
    return WashAttrs.length > 0 ? WashAttrs : null;
  }

  gRfnLv(part: number): number {
    return this.forge.posOf(part).WashLevel;
  }

  /** The quality that all attributes must reach before the part can advance; 0 at the last level. */
  gRfnQu(part: number): number {
    return Config.I.Cfg_EquipForgeLevel_Data[this.gRfnLv(part)]?.Quality ?? 0;
  }

  canRfnLvUp(part: number): boolean {
    const needed = this.gRfnQu(part);
    return needed > 0 && (this.gRfnQ(part)?.every(({ q }) => q >= needed) ?? false);
  }

  getRfA(slot: number): number {
    return Config.I.Cfg_EquipForgeSlot_Data[slot]?.Vip ?? 0;
  }

  gRfMV(level: number, key: number): number {
    return Config.I.Cfg_EquipForge_Data[`${level}_${key}`]?.MaxValue ?? 0;
  }

  /** The open slots. One of them must stay unlocked. */
  gRflin(vipLevel: number): number {
    return SLOTS.filter((slot) => this.getRfA(slot) <= vipLevel).length;
  }

  gLkXY(locks: number): string | undefined {
    return Config.I.Cfg_EquipForgeSlot_Data[locks]?.LockCost || undefined;
  }

  gRfnXY(): number {
    return setting('ForgeJade');
  }

  gRfnS(): number {
    return setting('ForgeStone');
  }

  gFreeT(): number {
    return setting('ForgeFree');
  }

  freeWashes(): number {
    return Math.max(0, this.gFreeT() - RoleM.I.d.EquipForegFree);
  }

  /** The item of the chosen charm; 0 for none. */
  charm(luck = this.luckLv): number {
    return [0, ConstItem.XiLianFu1, ConstItem.XiLianFu2][luck] ?? 0;
  }

  /** The stones, and the charm if one is chosen. */
  washCost(): ItemCount[] {
    const stones = { id: ConstItem.XiLianShi, num: this.gRfnS() };
    return this.luckLv ? [stones, { id: this.charm(), num: 1 }] : [stones];
  }

  canPayWash(): boolean {
    return canPay(this.washCost());
  }

  rRfn(): boolean {
    if (!OpenLmtM.isOpen(ForgeFn.wash)) return false;
    return this.canPayWash() || (this.freeWashes() > 0 && !this.eqpRfnOpened);
  }

  gRfnFV(part: number, worn?: WornItems): number {
    return AttrModel.I.calcFightValue(this.forge.posOf(part, worn).WashAttrs);
  }
}
