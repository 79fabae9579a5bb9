import type { Label } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { HeldItem } from '#s/m/bag/BagM';
import { BagN } from '#s/m/bag/BagN';
import { AmeM, HAS_OWN_PANEL } from '../AmeM';
import { QuickTip } from './QuickTip';

/** The tip that offers to use an item which has just arrived. */
export class AmeItm extends QuickTip {
  declare static readonly I: AmeItm | null;

  static Show(): void {
    if (RoleM.I.isFighting) AmeItm.I?.colse();
    else if (AmeItm.I) AmeItm.I.bringUp();
    else UIMgr.I.showPrefab('p/m/ame/AmeItm', GmMgr.I.topUI);
  }

  tNum!: Label;

  /** The whole stack until the player chooses. */
  private chosen: number | null = null;

  fewer(): void {
    this.choose(this.count - 1);
  }

  more(): void {
    this.choose(this.count + 1);
  }

  use(): void {
    if (!this.item) return;
    const { itemData, cfg_Item } = this.item;
    if (cfg_Item.Type === HAS_OWN_PANEL) Views.ItOpen.Show(itemData.IId, itemData.Id);
    else BagN.I.C2SExchange({ ItemID: itemData.Id, Count: this.count, Param1: 0 });
    this.skip();
  }

  protected current(): HeldItem | null {
    return AmeM.I.curItm();
  }

  protected dropCurrent(): void {
    AmeM.I.remCurItem();
  }

  protected draw(_item: HeldItem, isNew: boolean): void {
    if (isNew) this.chosen = null;
    this.tNum.string = String(this.count);
  }

  private get count(): number {
    const held = this.item?.itemData.N ?? 0;
    return Math.max(1, Math.min(this.chosen ?? held, held));
  }

  private choose(count: number): void {
    this.chosen = count;
    this.chosen = this.count;
    this.tNum.string = String(this.chosen);
  }
}
