import { Label, type Node, type ProgressBar } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { MapData } from '#m/map/MapData';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { TimeSpanFormat3 } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { SetGrey } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { inGreen } from '#m/uts/tints';
import { ReWardType } from '#s/com/actCom/ActComM';
import { CommonNet } from '#s/com/CommonNet';
import { ShowItems } from '#s/com/item/itemLists';
import { ActM } from '#s/m/activy/ActM';
import { Enum_ActivityType } from '#s/m/activy/kinds';
import { UNRANKED, VACANT } from '#s/m/activy/rankPrizes';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { HarmRank_TYPE } from '#s/m/newAct/com/kinds';
import { XBActM } from '#s/m/newAct/fndBao/XBActM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { SSBOSSM } from '../SSBOSSM';
import { SSBOSSN } from '../SSBOSSN';

const JADE = 1;
const NO_PURCHASE_LEFT = '今日购买次数已达上限';
const TASK_TITLE = `<color=#8d4a2c>挑战噬神兽${inGreen('{0}次')}可领取</c>`;

const brown = (text: string) => `<color=#8d5d2c>${text}</c>`;

/** The page of the beast boss: it stays for a period, is fought for the best damage, flees and returns. */
export class SSBOSS extends BaseActivity {
  AimNode!: Node;
  LayoutR!: Node;
  RankNodeList: Node[] = [];
  BarHpNode!: ProgressBar;
  BarLabel!: Label;
  SHLabel!: Label;
  RLabel!: Label;
  NumLabel!: Label;
  RankTimeLabel!: Label;
  BossTimeM!: Label;
  BossTimeS!: Label;
  ShowBos!: Node;
  HideBos!: Node;
  GG_Img1!: Node;
  GG_Img2!: Node;
  SH_Img1!: Node;
  SH_Img2!: Node;
  BtnBattle!: Node;
  BtnTask!: Node;
  BtnStore!: Node;

  /** The running period. */
  rankActId = 0;
  private _isTurn = false;
  /** It stays open for the next purchase. */
  private buyBox: MsgBox | null = null;

  private get data() {
    return SSBOSSM.I.getActData(this.actId);
  }

  private get purchasesLeft(): number {
    return Math.max(0, (this.data?.BuyMaxTimes ?? 0) - (this.data?.BuyTimes ?? 0));
  }

  private get storeFunction(): number {
    return SSBOSSM.I.getJumpIds(this.actId)[0] ?? 0;
  }

  override Show(actId: number): void {
    super.Show(actId);
    SSBOSSM.I.listenerActId(actId);
    this.addE(EId.On_Act_SSBOSS_DATAUP, this.upUI);
    this.addE(EId.On_Act_SSBOSS_BuyTimes, this.upInfo);
    this.addE(EId.On_uptActRankData, this.refreshRankUI);
    this.initUI();
    this.upInfo();
    this.upUI();
    this.refreshRankUI();
  }

  override uptPerS(): void {
    this.refreshBossTime();
  }

  initUI(): void {
    RedDot.Add(RId.ActBase + this.storeFunction, this.BtnStore, { x: 30, y: 30 });
    SSBOSSM.I.showBossModel(this.actId, this.AimNode);
    ShowItems(this.LayoutR, SSBOSSM.I.getCfgRewards(this.actId));
  }

  upInfo(): void {
    this.rankActId = this.runningPeriod();
    SSBOSSN.I.sendGetSSBossData(this.actId);
    SSBOSSM.I.sendRankData(this.rankActId);
  }

  upUI(): void {
    const { LeftTimes = 0, MaxDamage = 0 } = this.data ?? {};
    this.NumLabel.string = String(LeftTimes);
    this.SHLabel.string = String(MaxDamage);
    this.SH_Img1.active = MaxDamage > 0;
    this.SH_Img2.active = MaxDamage === 0;
    this.refreshBossTime();
    RedDot.add1(this.BtnTask, { x: 32, y: 28 }, SSBOSSM.I.getTaskRwdRed(this.actId));
    this.reBattleRed();
    if (this.buyBox?.isValid) this.buyBox.label.string = this.buyText();
  }

  refreshBossTime(): void {
    if (!this.actId) return;
    const model = SSBOSSM.I;
    const next = model.getBossTime(this.rankActId).time ? 0 : this.runningPeriod();
    if (next && next !== this.rankActId) this.upInfo();
    const { actId, rankActId } = this;
    const isThere = model.isCanBattleTime(actId, rankActId);
    this.ShowBos.active = isThere;
    this.HideBos.active = !isThere;
    this.BarHpNode.progress = model.getBossHpBarVal(actId, rankActId);
    this.BarLabel.string = `${Math.round(100 * this.BarHpNode.progress)}%`;
    this.RankTimeLabel.string = `${TimeSpanFormat3(Math.max(0, model.fleesAt(actId, rankActId) - Now()), 'H:i:s')} 后逃跑`;
    this.GG_Img2.active = model.isEndRankAct(actId, rankActId);
    this.GG_Img1.active = rankActId > 0 && !this.GG_Img2.active;
    ({ m_str: this.BossTimeM.string, s_str: this.BossTimeS.string } = model.getBossTime(rankActId));
    SetGrey(this.BtnBattle, !isThere);
    if (isThere === this._isTurn) return;
    this._isTurn = isThere;
    this.reBattleRed();
  }

  refreshRankUI(): void {
    const { MyData, SimpleDataRank = [] } = XBActM.I.getActRank(this.rankActId) ?? {};
    this.RLabel.string = MyData && MyData.R > 0 ? String(MyData.R) : UNRANKED;
    const best = SimpleDataRank.filter(({ R }) => R <= this.RankNodeList.length);
    for (const [at, node] of this.RankNodeList.entries())
      node.need('label', Label).string = best[at] ? WorldStrFormat(best[at].World) + best[at].Name : VACANT;
  }

  showRanking(): void {
    Views.HarmRank.Show('单次伤害排行榜', this.rankActId, HarmRank_TYPE.DamageRank);
  }

  showTasks(): void {
    const { UseTimes = 0, Rewards = [] } = this.data ?? {};
    Views.ActJFJL.Show('挑战任务', this.actId, UseTimes, Rewards, '', '', ReWardType.Ty_Self, TASK_TITLE);
  }

  showStore(): void {
    Link.I.To(this.storeFunction);
  }

  doAddBuyTs(): void {
    const func = () =>
      this.purchasesLeft ? SSBOSSN.I.sendSSBossBuyTimes(this.actId) : MsgToast.Show(NO_PURCHASE_LEFT);
    const options = {
      btnType: MsgBoxBtnType.Close_Cancel_Confirm,
      btnConfirm: { text: '确定', func },
      confClose: false,
    };
    if (this.purchasesLeft) MsgBox.Show(this.buyText(), options, '', (box) => (this.buyBox = box));
    else MsgToast.Show(NO_PURCHASE_LEFT);
  }

  doBattle(): void {
    const { actId } = this;
    const refusal = this.refusal();
    const fight = (answer: HostingAnswer) => {
      if (answer === HostingAnswer.Declined) return;
      CommonNet.I.lastActid = actId;
      SSBOSSN.I.sendSSBossFight(actId);
    };
    if (refusal) MsgToast.Show(refusal);
    else CTeamM.I.checkInSceTeam((mayGo) => mayGo && SetM.I.stopAutoHelper(fight));
  }

  private refusal(): string {
    if ((this.data?.LeftTimes ?? 0) <= 0) return '挑战次数不足';
    if (!SSBOSSM.I.isCanBattleTime(this.actId, this.rankActId)) return '噬神兽已逃跑';
    if (BtlCfg.I.isFight) return '正在战斗中...';
    return (MapData.I.currentMap?.InstanceType ?? 0) > 0 ? '当前处于活动副本，无法挑战' : '';
  }

  private buyText(): string {
    const { BuyTimes = 0, BuyMaxTimes = 0 } = this.data ?? {};
    const { itemType, itemNum } = Config.I.getBuyTmsCfg(SSBOSSM.I.getCfgData(this.actId)?.LimitId ?? 0, BuyTimes + 1);
    const price = inGreen(itemNum + (itemType === JADE ? '仙玉' : '元宝'));
    const question = this.purchasesLeft ? `${brown('是否花费')}${price}${brown('购买一次挑战次数？')}\n` : '';
    return question + brown('今日可购买次数') + inGreen(`(${this.purchasesLeft}/${BuyMaxTimes})`);
  }

  private runningPeriod(): number {
    return ActM.I().getChildActIdByType(this.actId, Enum_ActivityType.XiangFuMoShou);
  }

  private reBattleRed(): void {
    RedDot.add1(this.BtnBattle, { x: 106, y: 28 }, this._isTurn && (this.data?.LeftTimes ?? 0) > 0);
  }
}
