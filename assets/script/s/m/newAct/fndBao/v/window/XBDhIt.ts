import type { Label, Node, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { SetGrey } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import type { XunBaoExchange } from '#types/proto';
import { XBExTp } from './XBExTp';

type ExchangeRow = Row<'Cfg_ActXunExchange'>;

const MOST_AT_ONCE = 99;

/** One row of the hunts' exchange. */
export class XBDhIt extends CmpBse {
  prize!: BgItem;
  itemName!: Label;
  price!: Label;
  left!: Label;
  button!: Sprite;
  soldOut!: Node;

  private row: ExchangeRow | undefined;
  private most = 0;
  private isLeft = true;

  init({ Times }: XunBaoExchange, row: ExchangeRow, score: number): void {
    const left = row.Limit ? Math.max(row.Limit - Times, 0) : MOST_AT_ONCE;
    this.row = row;
    this.isLeft = left > 0;
    this.most = Math.min(left, Math.floor(score / row.Score));
    this.prize.fill({ IId: row.ItemId, N: row.ItemNum }, { needName: false });
    this.itemName.string = Config.I.GetCfgItemName(row.ItemId);
    this.price.string = `${row.Score}积分`;
    this.price.node.color = score >= row.Score ? '#17741a' : '#ff3e40';
    this.left.string = row.Limit ? `剩余${left}次` : '不限次数';
    this.button.node.active = this.isLeft;
    this.soldOut.active = !this.isLeft;
    SetGrey(this.button.node, this.most < 1);
  }

  exchange(): void {
    const { row, most } = this;
    if (!row) return;
    if (most < 1) MsgToast.Show('积分不足');
    else if (most === 1) E.I.onE(EId.On_XBExchTipSubmit, row, 1);
    else XBExTp.Show(row, most);
  }
}
