import { escapeRichText, type Label, type Node, type ProgressBar, RichText } from '#engine';
import { Config, type Keyed } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { getNamecolor } from '#m/uts/colors';
import { String2Items } from '#m/uts/itemTexts';
import { WorldStrFormat } from '#m/uts/texts';
import { inGreen } from '#m/uts/tints';
import { BgItem } from '#s/com/item/BgItem';
import { ShowItems } from '#s/com/item/itemLists';
import { DrawResult } from '#s/com/v/DrawResult';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { RunningLight } from '#s/com/v/RunningLight';
import { ActM } from '#s/m/activy/ActM';
import { BagAni } from '#s/m/bag/BagAni';
import { FuncType } from '#s/m/grade/FuncType';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { LogKind, OddsKind } from '#s/m/newAct/com/kinds';
import { withhold } from '#s/m/newAct/fndBao/drawn';
import { XBActM } from '#s/m/newAct/fndBao/XBActM';
import { BatRtL } from '#s/m/result/BatRtL';
import type { S2CActTurntabDraw, S2CGetTurntabDrawLog } from '#types/proto';
import { type DrawType, GearStatus, RushKind } from '../../ids';
import { RushM } from '../../RushM';
import { RushN } from '../../RushN';
import { CBBtns } from './CBBtns';
import { CBRuSe } from './CBRuSe';

const GLOWING_SLOTS = [0, 6];
const EVERYBODY = 0;
const REST_MS = 500;
/** By the prize's `DetailType`. */
const PRIZE_POSES: Keyed<{ y?: number; scale?: number }> = {
  0: { scale: 1 },
  3: { y: -60 },
  6: { y: -60 },
  5: { y: -50 },
  10: { y: 55 },
  17: { y: -80 },
};

/** The turntable of a rush: a light runs round twelve prizes, and every draw adds to a score. */
export class CBTurn extends BaseActivity {
  selectNodeList: Node[] = [];
  buttons!: CBBtns;
  RiDesc!: RichText;
  jfBar!: ProgressBar;
  jfLab!: Label;
  gearDot!: Node;
  log!: List;
  rankBtn!: Node;
  rwdHolder!: Node;
  rwdLab!: Label;
  rwdSp!: Node;
  bigPriNode!: Node;
  bigPrizes!: Node;

  rankActId = 0;
  /** From the request of a draw until its prizes show. */
  private _resetState = false;
  private centerLog: string[] = [];
  private readonly light = new RunningLight(this);
  private readonly result = new DrawResult('p/m/xinFCB/CBBtns', (node) => node.need('', CBBtns).init(this.actId));

  override onLoad(): void {
    this.addE(EId.On_S2CActTurntabDraw, this.onDrawn);
    this.addE(EId.On_S2CTabGearPrizeState, this.drawScore);
    this.addE(EId.On_S2CGetTurntabDrawLog, this.onLog);
    this.addE(EId.On_Act_Rank, this.drawFirstPrize);
    this.result.onClosed = () => this.isValid && this.light.clear();
  }

  override Show(actId: number): void {
    super.Show(actId);
    const store = ActM.I();
    this.rankActId = store.getChildActIdByType(store.containersOf(actId)[0] ?? 0, RushKind.rank);
    this.rankBtn.active = this.rankActId > 0;
    this.light.marks = this.selectNodeList.map((slot) => slot.need('sel'));
    const slots = RushM.I.getTurntabList(actId);
    for (const [at, node] of this.selectNodeList.entries()) {
      BgItem.of(node.need('p'))?.fill(slots[at] && { IId: slots[at].ItemId, N: slots[at].ItemNum }, {
        needName: false,
      });
      if (GLOWING_SLOTS.includes(at)) showOnlyEffect(node.need('glow'), 'e/iWant/ui_6801');
    }
    this.RiDesc.string = `每次抽奖可获得${inGreen(RushM.I.getDBCfgData(actId)?.ActTurnTabGearAdd ?? 0)}积分`;
    this.buttons.init(actId).onDraw = (type) => this.begin(type);
    this.drawFirstPrize();
    this.askForNews();
    if (this.rankActId && !XBActM.I.getActRank(this.rankActId)) RushN.I.CActRank(this.rankActId);
  }

  override onDestroy(): void {
    BatRtL.I.sBattlePrice();
    this.result.close();
  }

  showOdds(): void {
    const slots = RushM.I.getTurntabList(this.actId).sort((a, b) => a.Odd - b.Odd);
    const total = slots.reduce((sum, { Odd }) => sum + Odd, 0);
    const lines = slots.map(({ ItemId, ItemNum, Odd }) => ({
      ItemId,
      count: ItemNum,
      OddClient: total ? `${Math.round((10_000 * Odd) / total) / 100}%` : '',
    }));
    Views.PrbPev.Show(this.actId, OddsKind.given, 0, lines);
  }

  openRecord(): void {
    Views.FndLog.Show('我的记录', this.actId, LogKind.rushWheel);
  }

  showGears(): void {
    CBRuSe.Show(this.actId);
  }

  showRanking(): void {
    Views.WinBB.ShowAct(this.rankActId);
  }

  toggleBigPrize(): void {
    this.bigPriNode.active = RushM.I.bigPriceOpen = !this.bigPriNode.active;
  }

  renderLog(item: Node, index: number): void {
    item.need('line', RichText).string = this.centerLog[index];
  }

  private begin(type: DrawType): void {
    if (this._resetState) MsgToast.Show('正在抽奖，请稍后...');
    else if (this.buttons.ensure(type))
      this._resetState = RushN.I.draw(this.actId, type, { refused: () => (this._resetState = false) });
  }

  private onDrawn({ ActId, Prize, SortId }: S2CActTurntabDraw): void {
    if (ActId !== this.actId) return;
    this._resetState = Prize.length > 0;
    if (!Prize.length) return;
    const slot = RushM.I.getTurntabList(ActId).findIndex((entry) => entry.SortId === SortId);
    const prizes = Prize.map(({ ItemId, ItemNum }) => ({ Itemid: ItemId, Itemnum: ItemNum }));
    withhold(prizes);
    const show = () => this.result.show(prizes);
    const stop = (delay: number) => {
      this._resetState = false;
      BatRtL.I.sBattlePrice();
      this.light.stopAt(this.result.isOpen ? -1 : slot);
      this.askForNews();
      this.after(delay, show);
    };
    if (RushM.I.jumpAniState || this.result.isOpen || slot < 0) stop(0);
    else this.light.run(slot, () => stop(REST_MS));
  }

  private askForNews(): void {
    RushN.I.gTabGeN(this.actId);
    RushN.I.gLog(this.actId, EVERYBODY);
  }

  private drawScore(): void {
    const gears = RushM.I.getTabIntegralList(this.actId);
    const score = RushM.I.getSelfIntegral(this.actId);
    const goal = (gears.find(({ Integral }) => Integral > score) ?? gears.at(-1))?.Integral ?? 0;
    this.jfBar.progress = goal && Math.min(1, score / goal);
    this.jfLab.string = `${score}/${goal}`;
    this.gearDot.active = gears.some(({ status }) => status === GearStatus.claimable);
  }

  private onLog({ ActId, IsSelf, DrawLogs }: S2CGetTurntabDrawLog): void {
    if (ActId !== this.actId || IsSelf !== EVERYBODY) return;
    const server = WorldStrFormat(RoleM.I.d.WorldName);
    this.centerLog = DrawLogs.toSorted((a, b) => b.Timestamp - a.Timestamp).flatMap(({ DataId, Nick }) => {
      const slot = RushM.I.getPriceNumb(DataId);
      const item = slot && Config.I.GetCfgItem(slot.ItemId);
      if (!slot || !item) return [];
      const prize = `<color=${getNamecolor(item.Quality)}>${item.Name}${slot.ItemNum > 1 ? `x${slot.ItemNum}` : ''}</c>`;
      return `<color=#04C5FD>${escapeRichText(server + Nick)}</c>获得${prize}`;
    });
    this.log.numItems = this.centerLog.length;
  }

  private drawFirstPrize(): void {
    const prizes = XBActM.I.getRkData(this.rankActId)[0]?.rwdCfg ?? '';
    const item = Config.I.GetCfgItem(String2Items(prizes)[0]?.id ?? 0);
    this.rwdHolder.active = Boolean(item);
    if (!item || item.Name === this.rwdLab.string) return;
    this.rwdLab.string = item.Name;
    ShowItems(this.bigPrizes, prizes);
    const isBoy = item.ObjType === FuncType.FairyBoy && [3, 6].includes(item.DetailType);
    const pose = { scale: isBoy ? 0.8 : 0.6, ...PRIZE_POSES[item.DetailType] };
    this.rwdSp.clearChildren();
    this.rwdSp.addChild(Object.assign(BagAni.GetSkinByIdWithCbPan(item.Id), pose));
  }
}
