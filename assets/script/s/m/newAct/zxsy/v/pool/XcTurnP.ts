import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { inGreen } from '#m/uts/tints';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { ActM } from '#s/m/activy/ActM';
import { held } from '#s/m/bag/BagM';
import { canPay, ensure } from '#s/m/bag/costs';
import { prizesOf, withhold } from '#s/m/newAct/fndBao/drawn';
import { DRAWS, RankChild, XBRK_TYPE } from '#s/m/newAct/fndBao/kinds';
import type { FdXBtn } from '#s/m/newAct/fndBao/v/bar/FdXBtn';
import { ScoreHunt } from '#s/m/newAct/fndBao/v/score/ScoreHunt';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import type { S2CActXunBaoDraw, S2CGetActXunBaoInfo } from '#types/proto';
import type { Turn } from '../turn/Turn';

const RADIUS = 225;
const TEN_TURNS = 2;
const WITH_CURRENCY = 1;
/** Prize types; a prize without a row has none. */
const NOT_ON_WHEEL: (number | undefined)[] = [undefined, 1, 3];
/** How far the liquid of a full pool has risen. */
const DEPTH = 220;

/** The wheel round the immortals' pool. Every turn fills the pool, and some slots pay a share of it. */
export class XcTurnP extends ScoreHunt {
  wheel!: Turn;
  LabPool!: Label;
  NodeMask!: Node;
  LabDesc!: RichText;
  LabGo!: Label;

  /** The result that the wheel is running to. */
  private awaited: S2CActXunBaoDraw | null = null;

  override Show(actId: number): void {
    if (!this.wheel.resetState) this.wheel.setData(actId, [], () => this.stopped(), RADIUS);
    super.Show(actId);
  }

  showBoard(): void {
    const board = ActM.I().getChildActIdByType(this.actId, RankChild.score);
    Views.ZQXBB.Show('仙池榜', board, XBRK_TYPE.Normall);
  }

  /** To the item with which the turns are sold. */
  goToShop(): void {
    Views.FBP.Show(this.sold.id);
  }

  protected override setUpBar(bar: FdXBtn): void {
    bar.ownCounter = () => this.data?.FreeTimes;
    bar.init(this.actId);
    bar.setClkTime(0);
    bar.view1();
    bar.showRedDot1ByItem = true;
    bar.draw = (kind) => this.turn(kind);
    const { id, num } = this.sold;
    bar.setDesc([1, 10].map((times) => `购买${num * times}${Config.I.GetCfgItemName(id)}`));
    bar.freeName = '免费转1次';
    bar.setBtnLabName(['转1次', '转10次']);
  }

  protected override onInfo({ XunBaoItem, Score }: S2CGetActXunBaoInfo): void {
    const rows = Config.I.Cfg_ActXianYuDuoBao[this.actId];
    const isShown = ({ Id }: { Id: number }) => !NOT_ON_WHEEL.includes(rows?.[Id]?.PrizeType);
    const prizes = XunBaoItem.filter(isShown).sort((a, b) => a.SortId - b.SortId);
    const slots = prizes.map(({ Id, ItemId, ItemCount, PrizeType }) => ({
      ItemId,
      ItemNum: ItemCount,
      PrizeType,
      PrizeParam: rows?.[Id]?.PrizeParam,
    }));
    if (!this.wheel.resetState) this.wheel.setPrizeData(slots);
    this.LabDesc.string = `每转1次可获得${inGreen(Score)}积分`;
    this.LabGo.string = `购买${Config.I.GetCfgItemName(this.sold.id)}`;
  }

  protected override onPool(amount: number): void {
    this.LabPool.string = ConvertNum(amount);
    const full = Config.I.Cfg_ActXunBao[this.actId]?.MaxAmount ?? 0;
    const ratio = full > 0 ? Math.max(0, Math.min(1, amount / full)) : 0;
    showOnlyEffect(this.NodeMask, 'e/newAct/ui_6588');
    this.NodeMask.y = DEPTH * (ratio - 1);
  }

  protected override onDrawn(reply: S2CActXunBaoDraw): void {
    this.awaited = reply.Tag ? null : reply;
    withhold(prizesOf(reply.DrawPrize));
    this.wheel.turnBack(reply);
  }

  private get sold() {
    return String2Item(Config.I.Cfg_ActXunBao[this.actId]?.ExchangeDesc);
  }

  /** Free turns pay first, then the draw item, then the coin. */
  private turn(kind: number): void {
    const { OneTimeItemId = 0, GoldType = 0, GoodsPrice = 0 } = Config.I.Cfg_ActXunBao[this.actId] ?? {};
    const need = DRAWS[kind];
    const coins = { id: GoldType, num: need * GoodsPrice };
    const isPaid = (this.data?.FreeTimes ?? 0) >= need || held(OneTimeItemId) >= need || canPay(coins);
    if (!isPaid) ensure(coins);
    else if (this.wheel.resetState) MsgToast.Show('正在抽奖，请稍后...');
    else {
      const refused = () => this.isValid && this.wheel.turnBack({});
      if (!XBActN.I.xb_c_draw(this.actId, kind, WITH_CURRENCY, { refused })) return;
      // A turn from the popup of the last result is seen on the wheel.
      this.result.close();
      this.wheel.startRun(kind === TEN_TURNS);
    }
  }

  private stopped(): void {
    if (this.awaited) this.showResult(this.awaited);
    this.awaited = null;
  }
}
