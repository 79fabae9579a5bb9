import type { Label, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { inGreen } from '#m/uts/tints';
import type { BgItem } from '#s/com/item/BgItem';
import { LogKind } from '#s/m/newAct/com/kinds';
import type { S2CGetActXunBaoInfo, XunBaoLogEntry } from '#types/proto';
import { inQuality, winner } from '../../drawn';
import { POOL_SHARE, XBRK_TYPE } from '../../kinds';
import { XBActM } from '../../XBActM';
import { ScoreHunt } from './ScoreHunt';
import type { XYDBSlot } from './XYDBSlot';

/** The jade snatch: every draw puts a share into the pool, and some prizes pay a part of it. */
export class XYDBPan extends ScoreHunt {
  itemArr: XYDBSlot[] = [];
  ccItemSp!: BgItem;
  ccDescLab!: Label;
  ccValueLab!: Label;
  ccPerLab!: Label;
  richText!: RichText;

  override Show(actId: number): void {
    if (this.firstPrize) {
      this.firstPrize.title = '夺宝排名';
      this.firstPrize.board = XBRK_TYPE.DuoBao;
    }
    super.Show(actId);
  }

  showOwnLog(): void {
    Views.FndLog.Show('我的记录', this.actId, LogKind.ownHunt);
  }

  protected override onInfo({ XunBaoItem, OneTimeItemId, Score }: S2CGetActXunBaoInfo): void {
    const rows = Config.I.Cfg_ActXianYuDuoBao[this.actId];
    const isShown = (type = 0) => !type || type === POOL_SHARE;
    const prizes = XunBaoItem.toSorted((a, b) => a.SortId - b.SortId)
      .map((prize) => ({ ...prize, row: rows?.[prize.Id] }))
      .filter(({ PrizeType, row }) => isShown(PrizeType) && row && isShown(row.PrizeType));
    const shares = prizes.map(({ row }) => (row?.PrizeType === POOL_SHARE ? row.PrizeParam : 0));
    for (const [at, slot] of this.itemArr.entries()) {
      slot.node.active = at < prizes.length;
      if (!prizes[at]) continue;
      slot.addItem(prizes[at].ItemId, prizes[at].ItemCount);
      if (shares[at]) slot.showNum(shares[at], OneTimeItemId);
    }
    this.ccPerLab.string = `${Math.max(0, ...shares)}%`;
    this.ccItemSp.fill({ IId: OneTimeItemId, N: 1 }, { needName: false });
    this.ccDescLab.string = `抽奖1次放入${Config.I.Cfg_ActXunBao[this.actId]?.OncePercent ?? 0}%`;
    this.richText.string = `每次${XBActM.I.getFndBtnN(this.actId)}可获得${inGreen(Score)}积分`;
  }

  protected override onPool(amount: number): void {
    this.ccValueLab.string = ConvertNum(amount);
  }

  protected override logLine(entry: XunBaoLogEntry): string {
    const item = inQuality(entry, (text) => `[${text}]`);
    return `<color=#ffffff>天赐洪福[${winner(entry)}]获得了</c>${item}`;
  }
}
