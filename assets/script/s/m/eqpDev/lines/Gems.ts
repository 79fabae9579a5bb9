import { Config, rowsOf } from '#m/cfg/Config';
import { type ItemCount, String2Item } from '#m/uts/itemTexts';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { BagM, held } from '#s/m/bag/BagM';
import type { WornItems } from '#s/m/bag/BagRules';
import type { EqDevM } from '../EqDevM';
import { SLOTS } from '../kinds';

/** The sockets of the parts, and how gems are combined. */
export class Gems {
  constructor(private readonly forge: EqDevM) {}

  /** Without the empty sockets between them. */
  gStos(part: number, worn?: WornItems): number[] {
    return this.forge.posOf(part, worn).Stones.filter(Boolean);
  }

  getStP(reborn: number): number {
    return Config.I.Cfg_EquipReborn_Data[reborn]?.Sockets ?? 0;
  }

  getSP2(socket: number): number {
    return Config.I.Cfg_EquipSocket_Data[socket]?.Reborn ?? 0;
  }

  gemTypeOf(part: number): number {
    return Config.I.Cfg_EquipPosStone_Data[part]?.Stone ?? 0;
  }

  gemLevelOf(gemId: number | undefined): number {
    return Config.I.Cfg_EquipStone_Data[gemId ?? 0]?.Level ?? 0;
  }

  getSId(type: number, level: number): number {
    return Config.I.Cfg_EquipStone_Level_Data[type]?.[level]?.Id ?? 0;
  }

  gemAttr(gemId: number): Attribute {
    return AttrModel.GetAttribute(Config.I.GetCfgItem(gemId)?.AttrId ?? 0);
  }

  gStoV(gemId: number): number {
    return this.gemAttr(gemId).attrs[0]?.value ?? 0;
  }

  gBtSt2(type: number, level: number): boolean {
    return rowsOf(Config.I.Cfg_EquipStone_Level_Data[type]).some((gem) => gem.Level > level && held(gem.Id) > 0);
  }

  isSocketOpen(part: number, socket: number): boolean {
    const piece = this.forge.wornOn(part);
    return piece !== null && piece.cfg_Item.Reborn >= this.getSP2(socket);
  }

  canInlay(part: number): boolean {
    const gems = this.gStos(part);
    return SLOTS.some(
      (socket) =>
        this.isSocketOpen(part, socket) && this.gBtSt2(this.gemTypeOf(part), this.gemLevelOf(gems[socket - 1])),
    );
  }

  /** Whether gems are set, all of the last level. */
  areTop(part: number): boolean {
    const gems = this.gStos(part);
    return gems.length > 0 && gems.every((gem) => !this.getSId(this.gemTypeOf(part), this.gemLevelOf(gem) + 1));
  }

  /** Whether, besides, no open socket is empty. */
  isComplete(part: number): boolean {
    const gems = this.gStos(part);
    return this.areTop(part) && SLOTS.every((socket) => gems[socket - 1] || !this.isSocketOpen(part, socket));
  }

  /** What one gem of the next level takes; a count of 0 at the last level. */
  gemRecipe(type: number, level: number): ItemCount {
    return String2Item(Config.I.Cfg_Stick_Data[this.getSId(type, level + 1)]?.NeedItem);
  }

  /** How often the gems of that level in the bag can be combined. */
  gemCombines(type: number, level: number): number {
    const { id, num } = this.gemRecipe(type, level);
    return num > 0 ? Math.floor(held(id) / num) : 0;
  }

  gBSFV(part: number, worn?: WornItems): number {
    return this.gStos(part, worn).reduce((sum, gemId) => sum + BagM.I.rules.getFvByIId(gemId), 0);
  }
}
