import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { YJFXM } from '../../YJFXM';
import { YJFXN } from '../../YJFXN';

/** What a prop does, how many are held, and whether all go at once. */
export class PropPopup extends CmpBse {
  itemName!: Label;
  numLab!: Label;
  descLab!: RichText;
  togCheck!: Node;

  protected itemId = 0;
  private itemNum = 0;

  override onLoad(): void {
    this.addE(EId.On_YJFX_uptBag, this.uptNum);
  }

  setData(itemId: number): void {
    this.itemId = itemId;
    const row = Config.I.Cfg_YJFX_ItemUse[itemId];
    this.itemName.string = row?.Name ?? '';
    this.descLab.string = row?.Explain ?? '';
    this.togCheck.active = Boolean(YJFXM.I.itemUseAllMap[itemId]);
    this.uptNum();
  }

  uptNum(): void {
    this.itemNum = YJFXM.I.itemMap[this.itemId]?.N ?? 0;
    this.numLab.string = this.itemNum;
  }

  flipAll(): void {
    this.togCheck.active = !this.togCheck.active;
    YJFXM.I.itemUseAllMap[this.itemId] = this.togCheck.active;
  }

  protected useOn(sectId: number): void {
    if (this.itemNum > 0) YJFXN.I.useItem(this.itemId, this.togCheck.active ? 0 : 1, sectId);
    else MsgToast.Show('道具数量不足');
  }
}
