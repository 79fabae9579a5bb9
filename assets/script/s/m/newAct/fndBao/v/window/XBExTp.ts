import type { Label } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import type { BgItem } from '#s/com/item/BgItem';
import type { NumSel } from '#s/com/NumSel';

type ExchangeRow = Row<'Cfg_ActXunExchange'>;

/** Asks how often a row of the hunts' exchange is wanted. */
export class XBExTp extends WinSm {
  static Show(row: ExchangeRow, most: number): void {
    const prefabName = 'p/m/newAct/fndBao/fndXan/com/XBExTp';
    UIMgr.I.showWindowFrameSmall<XBExTp>(
      { prefabName, title: '积分兑换', btnType: MsgBoxBtnType.Close_Cancel_Confirm },
      row,
      most,
    );
  }

  prize!: BgItem;
  itemName!: Label;
  price!: Label;
  amount!: NumSel;

  private row: ExchangeRow | undefined;

  override onShow([row, most]: [ExchangeRow, number]): void {
    this.row = row;
    this.prize.fill({ IId: row.ItemId, N: row.ItemNum }, { needName: false });
    this.itemName.string = Config.I.GetCfgItemName(row.ItemId);
    this.price.string = `单价：${row.Score}积分`;
    this.amount.upTo(most);
  }

  override onConfirm(): void {
    if (this.row) E.I.onE(EId.On_XBExchTipSubmit, this.row, this.amount.count);
  }
}
