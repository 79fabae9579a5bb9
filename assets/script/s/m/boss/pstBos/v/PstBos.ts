import { Label, LabelOutline, type Node, type Prefab, type RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { toDateFormat } from '#m/uts/durations';
import { String2Item } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import { BgItem } from '#s/com/item/BgItem';
import { SceQut } from '#s/com/SceQut';
import { BagM } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { ProtoId } from '#types/proto';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';
import { BossFn } from '../../ids';
import { instanceType } from '../../roleInScene';
import { BossP } from '../../v/BossP';
import { ChallengeBox, challengeTerms, currencyName } from '../../v/com/ChallengeBox';
import { showRewards } from '../../v/com/rewardCells';
import { Purchase, Refresh } from '../ids';
import { PtScRd } from './PtScRd';

const TOP = { QualityName: '传说', Quality: 5 };
/** By quality from 1: the banner's ending, and the colour and outline of the name. */
const LOOKS = [
  ['pt', '#46FF69', '#286625'],
  ['jy', '#6ce1fc', '#3131c8'],
  ['xy', '#fa72f8', '#72136a'],
  ['ss', '#ff933d', '#b12a06'],
  ['cs', '#ff4242', '#6e1919'],
];
const PLAIN_LOOK = ['', '#8d4a2c', '#000000'];
const ROLL = { fastSteps: 15, fastMs: 50, slowMs: 500 };

/** When the next free refresh comes, and when the accepted bounty ends. */
const TIMES = ['NextFreeRefreshTimesTimeStamp', 'XuanShangLimitTimeStamp'] as const;

const rowOf = (quality = 0) => Config.I.Cfg_Boss_XuanShangList[quality];

/** The bounty board: the quality is rolled or raised, the bounty accepted and gone for. */
export class PstBos extends CmpBse {
  BosList: Node[] = [];
  bosName!: Label;
  PrzQ!: Sprite;
  PrzCnt!: Node;
  cell!: Prefab;
  JF_Cot!: Label;
  TF_Cot!: Label;
  Ric_Cot!: RichText;
  lbl_Revert!: Label;
  XS_Time!: Label;
  BT_XS!: Node;
  BT_GO!: Node;
  FQ_Task!: Node;
  BT_JF!: Node;
  redDot!: Node;

  private lastQuality = 1;
  private isRolling = false;
  private readonly buyBox = new ChallengeBox();
  private readonly guided = new Set<number>();

  private get isAccepted(): boolean {
    const state = BossM.I.xs_bossInfo;
    return Boolean(state?.Status && state.XuanShangLimitTimeStamp > Now());
  }

  override onLoad(): void {
    this.BosList.forEach((icon, at) => {
      const row = rowOf(at + 1);
      icon.active = Boolean(row);
      if (!row) return;
      icon.need('name', Label).string = row.QualityName;
      setSprite(icon.need('face', Sprite), `i/m/pHdIcn/${Config.I.Cfg_Monster_Data[row.MonsterID]?.AnimId}`);
    });
    // The state of a roll comes before its reply, and must not give the result away.
    this.addE(EId.On_S2CXuanShangBossInfo, () => BossN.I.isAsking(ProtoId.C2SXuanShangBossRefresh_ID) || this.follow());
    this.addEach([EId.On_S2CXuanShangBossGiveUp, EId.On_S2CXuanShangBossScoreReward], this.follow);
    this.addE(EId.On_S2CXuanShangBossAccept, this.follow);
    this.addE(EId.On_S2CXuanShangBossRefresh, ({ RefreshType }) => (RefreshType ? this.follow() : this.roll()));
    this.addE(EId.On_S2CXuanShangBossBuyTimes, this.buy);
    if (GuideM.I.getTaskS()) this.guide(2);
  }

  init(): void {
    this.follow();
    BossN.I.xs_c_info();
  }

  Do(step: number): GA[] {
    const anchors = [
      { Node: this.BT_XS, tips: '接取悬赏', direct: 1 },
      { Node: this.BT_GO, tips: '前往讨伐', direct: 1 },
      { Node: BossP.I?.winframe.btn_back, tips: '返回', direct: 2, shape: 0, NCom: true },
    ];
    return GuideM.I.funcId === BossFn.bounty ? [anchors[step]] : [];
  }

  override uptPerS(): void {
    this.drawTimes();
    const state = BossM.I.xs_bossInfo;
    const ended = state ? TIMES.filter((field) => state[field] && state[field] <= Now()) : [];
    if (!state || !ended.length) return;
    for (const field of ended) state[field] = 0;
    this.follow();
  }

  accept(): void {
    if (!BagM.I.checkEqpFull()) BossN.I.xs_c_accept();
  }

  go(): void {
    const state = BossM.I.xs_bossInfo;
    const row = rowOf(state?.XuanShangID);
    // Leaving the scene in order to enter it would give the bounty up.
    if (instanceType() === MapType.XSBOSS) BossP.I?.colse();
    else if (state && BossM.I.checkCanEnterSce() && row) {
      SceQut.Show(row.MapID, () => {
        BossN.I.xs_c_join(state.BossID);
        GuideM.I.GuideDestroy([BossFn.bounty]);
      });
    }
  }

  refreshFree(): void {
    if (this.mayRefresh()) BossN.I.xs_c_refresh(Refresh.free);
  }

  raiseOne(): void {
    const next = rowOf(this.lastQuality + 1);
    if (this.mayRefresh() && next) this.askToRaise(Refresh.oneStep, next, BossM.I.xs_cfg('QualityUpCost'));
  }

  raiseToTop(): void {
    if (this.mayRefresh()) this.askToRaise(Refresh.toTop, TOP, BossM.I.xs_cfg('QualityMaxCost'));
  }

  giveUp(): void {
    if (this.isRolling) return;
    const btnConfirm = { func: () => BossN.I.xs_c_giveUp() };
    const options = { btnType: MsgBoxBtnType.Close_Confirm, btnConfirm };
    if (this.isAccepted) MsgBox.ShowWithColor('悬赏品质自动将至最低档，是否放弃', options);
    else MsgToast.Show('未接取悬赏');
  }

  /** Opens the question, or brings the open one up to date. */
  buy(): void {
    const { LeftBuyKillTimes = 0, BuyKillTimesItemNum = 0, BuyKillTimesItemID = 0 } = BossM.I.xs_bossInfo ?? {};
    const itemId = BossM.I.xs_cfg('ExchangeItemID');
    const held = BagM.I.getNumByIId(itemId);
    const buy = (kind: Purchase) => () => BossN.I.xs_c_buyT(kind);
    if (held) {
      const item = inGreen(` ${Config.I.GetCfgItemName(itemId)} `);
      const text = `<color=#8d4a2c>是否使用</c>${item}<color=#8d4a2c>增加1次挑战次数\n背包剩余 ${held}</c>`;
      this.buyBox.show(text, buy(Purchase.withItem));
      return;
    }
    const most = Math.max(LeftBuyKillTimes, BossM.I.getViptLimit(RoleM.I.d.VipLevel));
    const terms = challengeTerms(BuyKillTimesItemNum, currencyName(BuyKillTimesItemID), LeftBuyKillTimes, most);
    this.buyBox.show(terms, LeftBuyKillTimes ? buy(Purchase.paid) : undefined);
  }

  showScoreRewards(): void {
    PtScRd.Show();
  }

  private mayRefresh(): boolean {
    const state = BossM.I.xs_bossInfo;
    if (this.isRolling) return false;
    if (!state || this.isAccepted) MsgToast.Show('已接取悬赏，无法刷新品质');
    else if (state.XuanShangID >= BossM.I.getXSMaxQ()) MsgToast.Show('已达到最高悬赏品质');
    else return true;
    return false;
  }

  private askToRaise(kind: Refresh, target: typeof TOP, cost: string): void {
    const { id, num } = String2Item(cost);
    const func = () => ensure(cost, showSources) && BossN.I.xs_c_refresh(kind);
    const spans = [
      ['#8D5D2C', '是否花费'],
      ['#12a710', num + Config.I.GetCfgItemName(id)],
      ['#8d4a2c', ' 提升为'],
      [BgItem.getNamecolor(target.Quality), target.QualityName],
      ['#8D5D2C', '悬赏'],
    ];
    const text = spans.map(([color, words]) => `<color=${color}>${words}</c>`).join('');
    MsgBox.Ask(text, func, { cross: true });
  }

  private roll(): void {
    const slots = this.BosList.length;
    const extra = 2 + Math.floor(3 * Math.random());
    const fast = ROLL.fastSteps - this.lastQuality + extra;
    const steps = fast + (BossM.I.xs_bossInfo?.XuanShangID ?? 1) + slots - extra;
    const advance = (step: number) => {
      this.isRolling = step < steps;
      if (!this.isRolling) return this.follow();
      this.mark(((this.lastQuality + step) % slots) + 1);
      this.after(step < fast ? ROLL.fastMs : ROLL.slowMs, () => advance(step + 1));
    };
    advance(0);
  }

  private mark(quality: number): void {
    this.BosList.forEach((icon, at) => {
      icon.need('face', Sprite).grey = icon.need('cell', Sprite).grey = at + 1 !== quality;
      icon.need('chosen').active = at + 1 === quality;
    });
  }

  private follow(): void {
    this.draw();
    if (BossM.I.xs_bossInfo && !this.isRolling && !GuideM.I.getTaskS()) this.guide(Number(this.isAccepted));
  }

  private draw(): void {
    const model = BossM.I;
    const state = model.xs_bossInfo;
    const row = rowOf(state?.XuanShangID);
    this.drawButtons();
    if (!state || !row || this.isRolling) return;
    const [ending, color, outline] = LOOKS[row.Quality - 1] ?? PLAIN_LOOK;
    this.lastQuality = row.Quality;
    this.bosName.string = `${row.QualityName}.${Config.I.Cfg_Monster_Data[row.MonsterID]?.Name ?? ''}`;
    this.bosName.node.color = color;
    this.bosName.node.getOrAddComponent(LabelOutline).color = outline;
    this.PrzQ.enabled = ending !== '';
    if (ending) setSprite(this.PrzQ, `i/m/boss/pstBos/img_xuanshang_${ending}`);
    this.Ric_Cot.string = inGreen(`${state.LeftFreeRefreshTimes}/${model.xs_cfg('MaxFreeRefreshTimes')}`);
    showRewards(
      this.PrzCnt,
      this.cell,
      Config.I.Cfg_Boss_XuanShangDrop[RoleM.I.getReborn()]?.[row.Quality]?.RewardDisplay ?? '',
    );
    this.JF_Cot.string = row.RewardScore;
    this.TF_Cot.string = `${state.LeftKillTimes}/${model.xs_cfg('MaxFreeFightTimes')}`;
    this.redDot.active = state.LeftKillTimes > 0;
    this.BT_JF.need('redDot').active = model.getCanRwd();
    this.mark(row.Quality);
  }

  private drawButtons(): void {
    this.BT_GO.active = this.isAccepted;
    this.BT_XS.active = !this.isAccepted;
    SetGrey(this.FQ_Task, !this.isAccepted);
    this.drawTimes();
  }

  private guide(step: number): void {
    const anchors = this.Do(step);
    if (!anchors.length || this.guided.has(step)) return;
    this.guided.add(step);
    E.I.onE(EId.On_XSYD, anchors);
  }

  private drawTimes(): void {
    for (const [at, label] of [this.lbl_Revert, this.XS_Time].entries()) {
      const end = BossM.I.xs_bossInfo?.[TIMES[at]] ?? 0;
      label.node.parent!.active = end > Now();
      if (end > Now()) label.string = toDateFormat(end, 'i:s');
    }
  }
}
