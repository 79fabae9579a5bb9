import type { Label, Node, Toggle } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { Now, NowS } from '#m/uts/serverClock';
import { Utils } from '#m/uts/Utils';
import type { TimeDw } from '#s/com/TimeDw';
import { afterHosting } from '#s/m/match/com/v/contestants';
import { RedDot } from '#s/m/redDot/RedDot';
import { FamCptM } from '#s/m/sect/famCpt/FamCptM';
import { isBusy, isKeptFrom } from '../Fights';
import { Stage, ZSZZ_SHOP, ZszzTab } from '../ids';
import { ZszzM } from '../ZszzM';
import { ZszzN } from '../ZszzN';
import { ZSMatch } from './ZSMatch';
import type { ZSTopIt } from './ZSTopIt';
import { Zszz } from './Zszz';

const TAP_PAUSE_MS = 500;
const AUTO_SECONDS = 3;
const RED = '#ff3e40';
const GREEN = '#46ff69';
const GREY = 1;
const MATCHING = '匹配诸神之战';

/** What the countdown runs to. */
const CLOCKS = {
  [Stage.Jifen1]: ['剩余时间: ', 'Pre1End', GREEN],
  [Stage.JifenPre2]: ['即将开启: ', 'Pre2Start', RED],
  [Stage.Jifen2]: ['剩余时间: ', 'Pre2End', GREEN],
  [Stage.JifenPre3]: ['即将开启: ', 'Pre3Start', RED],
  [Stage.Jifen3]: ['剩余时间: ', 'Pre3End', GREEN],
  [Stage.TaotaiPre]: ['淘汰赛即将开启：', 'Final1Start', RED],
} as const;

/** The own page during the score race. */
export class ZSJFPan extends CmpBse {
  /** The zone's best. */
  NodeRank: ZSTopIt[] = [];
  LabMyRank!: Label;
  LabScore!: Label;
  LabMatch!: Label;
  LabLeft!: Label;
  LabLeftT!: TimeDw;
  BtnPrize!: Node;
  BtnMatch!: Node;
  TogMatch!: Toggle;
  LabAutoT!: Label;

  private _leftAutoT = AUTO_SECONDS;
  private _matchTime = 0;

  override onLoad(): void {
    this.addEach([EId.On_ScoreRaceInfo, EId.On_StateInfo], this.updateUI);
    this.addEach([EId.On_ScoreRaceMyRank], this.drawOwn);
    this.addEach([EId.On_ScoreRaceTopRank], this.updateTopRank);
    this.addE(EId.On_S2CZSScoreRaceReceiveReward, this.drawBadges);
    // The dot of the targets would tell of a win that is still to be seen.
    this.addE(EId.On_ScoreRaceMatch, this.drawMatchBadge);
    this.addEach([EId.On_StateInfo], this.askPlaces);
  }

  override start(): void {
    this.askPlaces();
    this.updateTopRank();
    this.updateUI();
  }

  /** Counts down to the next automatic match, but not while one is being found. */
  override uptPerS(): void {
    if (!ZszzM.I.race.autoMatch || ZszzM.I.fights._isFighting || ZSMatch.isShown) return;
    this.LabAutoT.string = `${this._leftAutoT}秒后匹配`;
    if (this._leftAutoT-- > 0) return;
    this._leftAutoT = AUTO_SECONDS;
    if (this.isCanMatch(true) && !isBusy()) ZSMatch.match();
  }

  match(): void {
    if (isKeptFrom(MATCHING) || NowS() - this._matchTime < TAP_PAUSE_MS || !this.isCanMatch(true)) return;
    this._matchTime = NowS();
    afterHosting(this, () => {
      this.setAutoState(false);
      ZSMatch.match();
      FamCptM.I.cancelAutoFt();
    });
  }

  onTogMatch({ isChecked }: Toggle): void {
    if (isKeptFrom(MATCHING)) return void this.setAutoState(false);
    const start = () => {
      if (!isChecked) return this.setAutoState(false);
      if (!this.isCanMatch(true)) return;
      this.setAutoState(true);
      FamCptM.I.cancelAutoFt();
    };
    afterHosting(this, start, () => this.setAutoState(false));
  }

  openZones(): void {
    Zszz.Show(ZszzTab.zones);
  }

  openRanking(): void {
    Views.ZSJFRk.Show(ZszzM.I.myRegionId);
  }

  openTargets(): void {
    const size = { width: 650, height: 788 };
    UIMgr.I.showWinFSmall1({ prefabName: 'p/m/newAct/zszz/com/ZSCYRd', size, title: '参与奖励' });
  }

  openPrizes(): void {
    ZszzM.I.openPrize();
  }

  openReports(): void {
    if (ZszzM.I.isSignUp) Zszz.Show(ZszzTab.records);
    else MsgToast.Show('暂无战报');
  }

  openShop(): void {
    Views.ShopP.Show(ZSZZ_SHOP.window, ZSZZ_SHOP.type);
  }

  private askPlaces(): void {
    ZszzN.I.sendScoreMySort();
    ZszzN.I.sendScoreRaceTopRank();
  }

  /** Whatever is in the way also ends the automatic matching. */
  private isCanMatch(tell = false): boolean {
    const { isSignUp, isRaceDay, race } = ZszzM.I;
    const refusal =
      (!isSignUp && '未报名无法匹配') ||
      (!isRaceDay && '请在活动开启时参与') ||
      (race.revivesLeft <= 0 && '复活次数不足') ||
      (race.matchesLeft <= 0 && '今日匹配次数不足');
    if (!refusal) return true;
    if (tell) MsgToast.Show(refusal);
    this.setAutoState(false);
    return false;
  }

  private setAutoState(on: boolean): void {
    ZszzM.I.race.autoMatch = on;
    this._leftAutoT = AUTO_SECONDS;
    this.TogMatch.setSilently(on);
    this.LabAutoT.node.active = on;
    this.LabAutoT.string = '';
    // No stage fight begins before the match.
    if (on) E.I.onE(EId.On_CancelYemailAutoFight, false);
  }

  private updateUI(): void {
    const { stage, race, isRaceDay } = ZszzM.I;
    const info = ZszzM.I.getStateInfo();
    const clock = CLOCKS[stage as keyof typeof CLOCKS];
    this.LabLeft.string = clock?.[0] ?? '';
    this.LabLeftT.node.active = Boolean(clock && info);
    if (clock && info) {
      this.LabLeftT.node.color = clock[2];
      this.LabLeftT.stTime(Now(), info[clock[1]]);
    }
    this.LabMatch.string = race.matchesLeft === Infinity ? '不限' : String(Math.max(race.matchesLeft, 0));
    this.LabMatch.node.color = race.matchesLeft > 0 ? GREEN : RED;
    Utils.I.setState(this.BtnMatch.$Sprite!, isRaceDay ? 0 : GREY);
    this.drawOwn();
    this.drawBadges();
    if (race.autoMatch && this.isCanMatch()) this.setAutoState(true);
  }

  private drawOwn(): void {
    const { _scoreRaceMyRank, _MyScore } = ZszzM.I.race;
    this.LabMyRank.string = _scoreRaceMyRank > 0 ? `第${_scoreRaceMyRank}名` : '未上榜';
    this.LabScore.string = String(_MyScore);
  }

  private drawBadges(): void {
    RedDot.add1(this.BtnPrize, null, ZszzM.I.race.gCYRed());
    this.drawMatchBadge();
  }

  private drawMatchBadge(): void {
    RedDot.add1(this.BtnMatch, null, ZszzM.I.gJFFightRed());
  }

  private updateTopRank(): void {
    const { scoreRaceTopRank } = ZszzM.I.race;
    for (const [at, slot] of this.NodeRank.entries())
      slot.show(scoreRaceTopRank[at]?.UserId, scoreRaceTopRank[at]?.Show);
  }
}
