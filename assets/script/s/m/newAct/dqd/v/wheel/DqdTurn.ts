import type { Label, Node, RichText, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { String2Item, String2Items } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { ActComM } from '#s/com/actCom/ActComM';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import type { RewardEntry } from '#s/com/v/Reward1';
import { ActM } from '#s/m/activy/ActM';
import { held } from '#s/m/bag/BagM';
import { canPay, ensure } from '#s/m/bag/costs';
import { OddsKind } from '#s/m/newAct/com/kinds';
import { prizesOf, withhold } from '#s/m/newAct/fndBao/drawn';
import { DRAWS, POOL_SHARE, RankChild, XBRK_TYPE } from '#s/m/newAct/fndBao/kinds';
import type { FdXBtn } from '#s/m/newAct/fndBao/v/bar/FdXBtn';
import { ScoreHunt } from '#s/m/newAct/fndBao/v/score/ScoreHunt';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import type { Turn } from '#s/m/newAct/zxsy/v/turn/Turn';
import type { WheelPrize } from '#s/m/newAct/zxsy/v/turn/XYPTNd';
import { BatRtL } from '#s/m/result/BatRtL';
import { ShowRemoteSpine } from '#s/uts/remoteSkeleton';
import type { S2CActXunBaoDraw, S2CGetScoreXunBaoData, XunBaoGear } from '#types/proto';
import { DqdTurnN } from '../../DqdTurnN';

const FIGURES = 'i/m/newAct/bjRes/';
const WITH_CURRENCY = 1;
const TEN_DRAWS = 2;
/** The inner wheel's prizes. Behind them it has one more slot, which hands over to the outer wheel. */
const INNER = 8;
const GATE = { ItemId: 0, ItemNum: 99_999, Pos: INNER + 1 };
/** Where the liquid of an empty pool lies, and how far a full one rises. */
const POOL = { empty: -195, rise: 160 };
const GATE_MS = 700;

/** Two wheels, one in the other: the inner one's ninth slot sets the outer one spinning, which has the rare prizes. */
export class DqdTurn extends ScoreHunt {
  /** The banner's figures, behind the wheels. */
  SpineNode!: Node;
  LabValue!: Label;
  NodeMask!: Node;
  wheel1!: Turn;
  wheel2!: Turn;
  /** It flares when the outer wheel takes over. */
  gateFx!: Node;
  TogOneKey!: Toggle;
  TogNode2!: Node;
  RichDesc1!: RichText;

  /** By their place. */
  private _gearItems: XunBaoGear[] = [];
  /** A draw of the outer wheel that the inner one has still to announce. */
  private pending: S2CActXunBaoDraw | null = null;
  /** They stay lit while the outer wheel spins. */
  private innerMarks: readonly Node[] = [];
  /** The server holds prizes that have not been shown. */
  private isGotRw = true;

  private get emptySlots(): XunBaoGear[] {
    return this._gearItems.filter(({ ItemId }) => ItemId < 0);
  }

  private get isSpinning(): boolean {
    return this.wheel1.resetState || this.wheel2.resetState;
  }

  override onLoad(): void {
    super.onLoad();
    this.addE(EId.On_XBSelectItem, (actId) => actId === this.actId && XBActN.I.c_xbData(actId));
    if (this.gifts) {
      this.gifts.title = '奖励';
      this.gifts.scoreName = '积分值';
    }
  }

  override Show(actId: number): void {
    if (!this.isSpinning) {
      this.wheel1.setData(actId, [], (won, marks) => this.innerStopped(won, marks));
      this.wheel2.setData(actId, [], (won, marks) => this.showPrizes(won, [...this.innerMarks, ...marks]));
    }
    const { Desc1 = '', Desc2 = '' } = ActComM.I.gActTabPageCfg(actId) ?? {};
    this.RichDesc1.string = Desc2;
    if (Desc1 && !this.SpineNode.childrenCount) ShowRemoteSpine(this.SpineNode, FIGURES, Desc1, 'animation');
    super.Show(actId);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.takePrizes();
  }

  override showOdds(): void {
    const chances = new Map(this.info?.XunBaoItem.map((prize) => [prize.Id, prize]));
    const rows = Config.I.Cfg_ActXianYuDuoBao[this.actId];
    const lines = this._gearItems.flatMap(({ Id, ItemId, ItemNum }) => {
      const { Odd = 0, OddClient = '' } = chances.get(Id) ?? {};
      const { PrizeType, PrizeParam } = rows?.[Id] ?? {};
      const Alias = PrizeType === POOL_SHARE ? `${PrizeParam}%仙池` : '';
      return ItemId > 0 ? { ItemId, count: ItemNum, odd: Odd, OddClient, Alias } : [];
    });
    Views.PrbPev.Show(this.actId, OddsKind.given, 0, lines);
  }

  showBoard(): void {
    const board = ActM.I().getChildActIdByType(this.actId, RankChild.score);
    Views.ZQXBB.Show('积分榜', board, XBRK_TYPE.Normall);
  }

  /** To where the draw item is got: no other activity has it. */
  goToSource(): void {
    if (this.info) Views.FBP.Show(this.info.OneTimeItemId);
  }

  /** Fills every empty slot with the first prize of its group. The tick only follows the slots. */
  chooseAll(): void {
    const empty = this.emptySlots;
    this.TogOneKey.setSilently(empty.length === 0);
    const choices = empty.flatMap(({ ShowPos, GroupId }) => {
      const [first] = String2Items(Config.I.Cfg_ChoosePrizeGroup[Math.abs(GroupId)]?.Items);
      return first ? { Pos: ShowPos, ItemId: first.id } : [];
    });
    if (choices.length && !this.isSpinning) DqdTurnN.I.choose(this.actId, choices);
  }

  protected override setUpBar(bar: FdXBtn): void {
    bar.ownCounter = () => this.data?.FreeTimes;
    bar.init(this.actId);
    bar.setClkTime(0);
    bar.showRedDot1ByItem = true;
    bar.view1();
    bar.draw = (kind) => this.beginRun(kind);
    bar.freeName = '免费转1次';
    bar.setBtnLabName(['转1次', '转10次']);
  }

  protected override onInfo(): void {
    this.drawSlots();
  }

  protected override onData({ Items }: S2CGetScoreXunBaoData): void {
    this._gearItems = Items.toSorted((a, b) => a.ShowPos - b.ShowPos);
    this.drawSlots();
  }

  protected override onPool(amount: number): void {
    this.LabValue.string = ConvertNum(amount);
    const full = Config.I.Cfg_ActXunBao[this.actId]?.MaxAmount ?? 0;
    const ratio = full > 0 ? Math.min(1, Math.max(0, amount / full)) : 0;
    showOnlyEffect(this.NodeMask, 'e/newAct/ui_6588');
    this.NodeMask.y = POOL.empty + POOL.rise * ratio;
  }

  protected override onDrawn(reply: S2CActXunBaoDraw): void {
    const [first, ...more] = reply.DrawPrize;
    if (reply.Tag || !first) {
      this.stopWheels();
      return;
    }
    withhold(prizesOf(reply.DrawPrize));
    const isOuter = more.length === 0 && first.Pos > INNER;
    this.pending = isOuter ? reply : null;
    const announced = { ...first, Pos: GATE.Pos, Prize: null };
    this.wheel1.turnBackNew(isOuter ? { DrawPrize: [announced] } : reply);
  }

  private drawSlots(): void {
    const rows = Config.I.Cfg_ActXianYuDuoBao[this.actId];
    const func = (actId: number, Pos: number, ItemId: number) => DqdTurnN.I.choose(actId, [{ Pos, ItemId }]);
    const slots = this._gearItems.map(({ Id, ItemId, ItemNum, GroupId, ShowPos }, at): WheelPrize => {
      const { PrizeType, PrizeParam } = rows?.[Id] ?? {};
      return { ItemId, ItemNum, GroupId, ShowPos, PrizeType, PrizeParam, Pos: at + 1, func };
    });
    if (!slots.length || this.isSpinning) return;
    this.wheel1.setPrizeData([...slots.slice(0, INNER), GATE]);
    this.wheel2.setPrizeData(slots.slice(INNER));
    this.TogNode2.active = this._gearItems.some(({ GroupId }) => GroupId < 0);
    this.TogOneKey.setSilently(this.emptySlots.length === 0);
    const { ExchangeDesc = '' } = Config.I.Cfg_ActXunBao[this.actId] ?? {};
    const { id, num } = String2Item(ExchangeDesc);
    this.bar?.setDesc([1, 10].map((times) => `购买${num * times}${Config.I.GetCfgItemName(id)}`));
  }

  private beginRun(kind: number): void {
    const { OneTimeItemId = 0, GoldType = 0, GoodsPrice = 0 } = Config.I.Cfg_ActXunBao[this.actId] ?? {};
    const need = DRAWS[kind];
    const coins = { id: GoldType, num: need * GoodsPrice };
    const isPaid = (this.data?.FreeTimes ?? 0) >= need || held(OneTimeItemId) >= need || canPay(coins);
    if (this.emptySlots.length) MsgToast.Show('请先选择全部的自选奖励后再进行后续操作');
    else if (!isPaid) ensure(coins);
    else if (this.isSpinning) MsgToast.Show('正在抽奖，请稍后...');
    else if (
      XBActN.I.xb_c_draw(this.actId, kind, WITH_CURRENCY, { refused: () => this.isValid && this.stopWheels() })
    ) {
      for (const wheel of [this.wheel1, this.wheel2]) wheel.startRun(kind === TEN_DRAWS);
      this.isGotRw = false;
    }
  }

  private innerStopped(won: RewardEntry[], highlights: readonly Node[]): void {
    const { pending } = this;
    if (!pending) {
      this.showPrizes(won, highlights);
      return;
    }
    this.pending = null;
    this.innerMarks = highlights;
    showOnlyEffect(this.gateFx, 'e/funOpn/ui_6701');
    this.gateFx.active = true;
    this.after(GATE_MS, () => {
      this.gateFx.active = false;
      this.wheel2.turnBackNew(pending);
    });
  }

  private showPrizes(won: RewardEntry[], highlights: readonly Node[]): void {
    this.stopWheels();
    this.showWon(won, () => {
      if (!this.isValid) return;
      for (const mark of highlights) mark.active = false;
      this.takePrizes();
    });
    this.drawSlots();
  }

  /** Both are free for the next draw. */
  private stopWheels(): void {
    this.wheel1.turnBackNew({});
    this.wheel2.turnBackNew({});
    this.pending = null;
  }

  private takePrizes(): void {
    if (!this.isGotRw) BatRtL.I.sBattlePrice();
    this.isGotRw = true;
  }
}
