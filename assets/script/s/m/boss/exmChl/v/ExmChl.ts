import type { Label, Node, ProgressBar, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapID, MapType } from '#m/cfg/mapKinds';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { toDateFormat } from '#m/uts/durations';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { Tool } from '#m/uts/Tool';
import { WorldStrFormat } from '#m/uts/texts';
import { inGreen } from '#m/uts/tints';
import { ActComM } from '#s/com/actCom/ActComM';
import { showEntries } from '#s/com/item/itemLists';
import type { RHead } from '#s/com/RHead';
import { SceQut } from '#s/com/SceQut';
import { showBoss } from '#s/m/fuBen/v/showBoss';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { BossFn } from '../../ids';
import { instanceType } from '../../roleInScene';
import { BossP } from '../../v/BossP';
import { ExmChlM } from '../ExmChlM';
import { ExmChlN } from '../ExmChlN';
import { ExtremeText, HurtRank, Para } from '../ids';
import { CrSrRk } from './CrSrRk';
import { ExmCPs } from './ExmCPs';
import { SecRwd } from './SecRwd';

/** The extreme challenge's tab: the layer's boss and reward, the leader, the challenges and the way in. */
export class ExmChl extends CmpBse {
  figure!: Node;
  bossName!: Label;
  layer!: Label;
  passedMark!: Node;
  hpBar!: ProgressBar;
  hpText!: Label;
  endTime!: Label;
  openTime!: Label;
  leaderHead!: RHead;
  leaderName!: Label;
  rewardTitle!: Label;
  rewards!: Node;
  openedBox!: Node;
  closedBox!: Node;
  countLine!: Node;
  count!: Label;
  recovery!: Label;
  power!: Label;
  claimText!: RichText;
  allClaimed!: Node;
  btnClaim!: Node;
  btnFight!: Node;
  notYet!: Node;
  btnSect!: Node;

  private leaderId = 0;
  /** The end or the opening, until it has passed. */
  private turnsAt = 0;
  private recoversAt = 0;

  override onLoad(): void {
    RedDot.Add(RId.ExmGft_SectPrize, this.btnSect, { x: 22, y: 34 });
    this.addE(EId.On_S2CGetLimitFightData, this.refresh);
    this.addE(EId.On_S2CLimitFightRank, this.showLeader);
  }

  chgTab(): void {
    if (ExmChlM.I.currData) this.refresh();
    ExmChlN.I.c_getDt();
    ExmChlN.I.c_hurtRank(HurtRank.server);
  }

  override uptPerS(): void {
    const now = Now();
    const hasPassed = (time: number) => time > 0 && time <= now;
    if (hasPassed(this.turnsAt) || hasPassed(this.recoversAt)) ExmChlN.I.c_getDt();
    if (hasPassed(this.turnsAt)) this.turnsAt = 0;
    if (hasPassed(this.recoversAt)) this.recoversAt = 0;
    this.recovery.node.active = this.recoversAt > 0;
    if (this.recoversAt) this.recovery.string = `(${toDateFormat(this.recoversAt, 'H:i:s')}后恢复)`;
    if (!this.turnsAt) return;
    this.endTime.string = toDateFormat(this.turnsAt, 'd天H时i分s秒');
    this.openTime.string = toDateFormat(this.turnsAt, 'H时i分s秒');
  }

  claim(): void {
    ExmChlN.I.c_getRwd();
  }

  challenge(): void {
    if (!OpenLmtM.CalcLimit(BossFn.extreme)) return;
    if (!ActComM.I.getRunningAct(ExmChlM.I.actId)) MsgToast.ShowMsgC(ExtremeText.notRunning);
    else if (!ExmChlM.I.currData?.Count) this.buy();
    else if (instanceType() === MapType.XYCM) BossP.I?.colse();
    else SceQut.Show(MapID.ExmChl, () => ExmChlN.I.c_joinAct());
  }

  buy(): void {
    ExmChlN.I.c_buyTInfo();
  }

  showRanks(): void {
    CrSrRk.Show();
  }

  showPreview(): void {
    ExmCPs.Show();
  }

  showSectRewards(): void {
    SecRwd.Show();
  }

  showLeaderCard(): void {
    showPlayer(this.leaderId);
  }

  private refresh(): void {
    const model = ExmChlM.I;
    const data = model.currData;
    if (!data) {
      Tool.I.log('极限挑战数据异常');
      return;
    }
    const runs = data.IsStart > 0;
    const isPassed = data.IsPass > 0;
    const unclaimed = model.unclaimedLayers;
    const row = model.stageCfg(runs ? data.Layers : 1);
    const monster = Config.I.Cfg_Monster_Data[row?.BossId ?? 0];
    const health = data.BossMaxHP ? data.BossHp / data.BossMaxHP : 0;
    model.currLayer = data.Layers;
    this.turnsAt = data.ActEndTimes > Now() ? data.ActEndTimes : 0;
    this.recoversAt = data.RecoveryTimes > Now() ? data.RecoveryTimes : 0;

    showBoss(this.figure, monster?.AnimId);
    this.bossName.string = monster?.Name ?? '';
    this.layer.string = `第${data.Layers}境`;
    this.openedBox.active = runs;
    this.closedBox.active = !runs;
    this.passedMark.active = isPassed;
    this.hpBar.progress = health;
    this.hpText.string = `BOSS血量 ${Math.floor(100 * health)}%`;
    this.rewardTitle.string = runs ? '本境奖励' : '奖励预览';
    showEntries(this.rewards, model.itemNumAdd(row?.Prize ?? '', Para.layer), { needName: true });

    this.countLine.active = !isPassed;
    this.count.string = `${data.Count}/${data.MaxCount}`;
    this.power.string = ConvertNum(data.FightValue);
    this.power.node.parent!.active = !unclaimed && data.FightValue > 0;
    this.claimText.string = `领取第${inGreen(unclaimed)}境\n 未领取的奖励`;
    this.claimText.node.active = this.btnClaim.active = unclaimed !== '';
    this.btnFight.active = runs && !unclaimed && !isPassed;
    this.notYet.active = !runs && !unclaimed && !isPassed;
    this.allClaimed.active = !unclaimed && isPassed;
    this.showLeader();
    this.uptPerS();
  }

  private showLeader(): void {
    const {
      UserId = 0,
      Head = 0,
      HeadFrame = 0,
      World = '',
      Nick = '',
    } = ExmChlM.I.getHurtDt(HurtRank.server)?.RankData.at(0) ?? {};
    this.leaderId = UserId;
    this.leaderHead.HdOtherS(Head, HeadFrame);
    this.leaderName.string = UserId ? WorldStrFormat(World) + Nick : '虚位以待';
  }
}
