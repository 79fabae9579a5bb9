import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { DrawResult } from '#s/com/v/DrawResult';
import type { Reward1, RewardEntry } from '#s/com/v/Reward1';
import type { RollLog } from '#s/com/v/RollLog';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { OddsKind } from '#s/m/newAct/com/kinds';
import type {
  S2CActXunBaoDraw,
  S2CGetActXunBaoInfo,
  S2CGetScoreXunBaoData,
  S2CGetXunBaoLog,
  S2CUpdateAmount,
  XunBaoLogEntry,
} from '#types/proto';
import { drawnLine, prizesOf } from '../../drawn';
import { XBActM } from '../../XBActM';
import { XBActN } from '../../XBActN';
import { FdXBtn } from '../bar/FdXBtn';
import type { FirstPrize } from './FirstPrize';
import type { ScoreGifts } from './ScoreGifts';

/**
 * Base of the pages that draw from a hunt. It asks for what they show, and hands the replies of its own activity to the
 * hooks. The pieces that a layout binds keep themselves up to date.
 */
export abstract class ScoreHunt extends BaseActivity {
  bar: FdXBtn | null = null;
  log: RollLog | null = null;
  firstPrize: FirstPrize | null = null;
  gifts: ScoreGifts | null = null;

  protected data: S2CGetScoreXunBaoData | null = null;

  protected readonly result = new DrawResult('p/m/newAct/fndBao/fndXan/com/FdXBtn', (node) => {
    const bar = node.need('', FdXBtn);
    this.setUpBar(bar);
    return bar;
  });

  protected get info(): S2CGetActXunBaoInfo | undefined {
    return XBActM.I.getXBInfo(this.actId);
  }

  override onLoad(): void {
    const own =
      <Reply extends { ActId: number }>(hook: (reply: Reply) => void) =>
      (reply: Reply) =>
        void (reply.ActId === this.actId && hook.call(this, reply));
    this.addE(EId.On_S2CGetActXunBaoInfo, own(this.onInfo));
    this.addE(EId.On_S2CGetScoreXunBaoData, own(this.takeData));
    this.addE(EId.On_S2CActXunBaoDraw, own(this.takeDraw));
    this.addE(EId.On_S2CGetXunBaoLog, own<S2CGetXunBaoLog>(this.takeLog));
    this.addE(
      EId.On_S2CUpdateAmount,
      own<S2CUpdateAmount>(({ Amount }) => this.onPool(Amount)),
    );
  }

  override Show(actId: number): void {
    super.Show(actId);
    if (this.bar) this.setUpBar(this.bar);
    this.firstPrize?.show(actId);
    if (this.info) this.onInfo(this.info);
    XBActN.I.xb_c_info(actId);
    this.askScore();
    if (!this.log) return;
    this.log.init(this.log.node.height);
    XBActN.I.xb_c_log(actId);
  }

  override onDestroy(): void {
    this.result.close();
  }

  showOdds(): void {
    Views.PrbPev.Show(this.actId, OddsKind.hunt);
  }

  // The hooks

  /** For the page's own draw bar and for that of the result. */
  protected setUpBar(bar: FdXBtn): void {
    bar.init(this.actId);
  }

  protected askScore(): void {
    XBActN.I.c_xbData(this.actId);
  }

  /** The prizes and prices; at first those that are known already. */
  protected onInfo(_info: S2CGetActXunBaoInfo): void {}

  /** The counters, which also hold the pool. */
  protected onData(_data: S2CGetScoreXunBaoData): void {}

  protected onPool(_amount: number): void {}

  /** A draw of this page, or its refusal, which has been told. */
  protected onDrawn(reply: S2CActXunBaoDraw): void {
    if (!reply.Tag) this.showResult(reply);
  }

  protected logLine(entry: XunBaoLogEntry): string {
    return drawnLine(entry);
  }

  /** Once the page's own animation is over. A draw from the popup itself fills it anew. */
  protected showResult({ DrawPrize }: S2CActXunBaoDraw, shown?: (popup: Reward1) => void): void {
    this.result.show(prizesOf(DrawPrize), shown);
    E.I.onE(EId.On_ActXunBaoDrawLog);
  }

  /** The same without draw buttons. */
  protected showWon(won: readonly RewardEntry[], dismissed: (() => void) | null = null): void {
    Views.Reward1.Show(won, true, (popup) => {
      popup.clkCallBack = dismissed;
    });
    E.I.onE(EId.On_ActXunBaoDrawLog);
  }

  private takeData(data: S2CGetScoreXunBaoData): void {
    this.data = data;
    this.gifts?.show(this.actId, data.Score, data.Reward);
    this.onData(data);
    this.onPool(data.Amount);
  }

  private takeDraw(reply: S2CActXunBaoDraw): void {
    if (!reply.Tag) {
      this.gifts?.show(this.actId, reply.Score);
      this.askScore();
    }
    this.onDrawn(reply);
  }

  private takeLog({ Type, Log }: S2CGetXunBaoLog): void {
    if (Type === 0) this.log?.setData(Log.map((entry) => this.logLine(entry)));
  }
}
