import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { WinSm } from '#m/ui/WinSm';
import { String2Item } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { TopCpN } from '../TopCpN';

/** Hands the week's peak contest over to the server. */
export class TCAuto extends WinSm {
  icon!: Sprite;
  cost!: Label;
  override confClose = false;

  override start(): void {
    const { id, num } = String2Item(Config.I.Cfg_Config_NBA_Data.AutoCost);
    setItemIcon(this.icon, id, true);
    PriceTag.Show(this.cost, id, num);
  }

  override onConfirm(): void {
    TopCpN.I.entrust(() => this.isValid && this.colse());
  }
}
