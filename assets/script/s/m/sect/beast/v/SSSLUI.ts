import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapID } from '#m/cfg/mapKinds';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { toDateFormat } from '#m/uts/durations';
import { SetGrey } from '#m/uts/sprites';
import { ActComM } from '#s/com/actCom/ActComM';
import type { RHead } from '#s/com/RHead';
import { SceQut } from '#s/com/SceQut';
import { GuideM } from '#s/m/guide/GuideM';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { ViewBlock } from '#s/uts/ViewBlock';
import { SectFn } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { fullName } from '../../texts';
import { TRIAL_ACT } from '../ids';
import { FstRcd } from './FstRcd';

const HIGHEST_SHOWN = 35;

const running = () => ActComM.I.getRunningAct(TRIAL_ACT);

/** The trial's page: its times, the own layer with its first passer and prizes, and the way in. */
export class SSSLUI extends CmpBse {
  beast!: Node;
  openTimes!: Label;
  clock!: Label;
  counts!: Node;
  layer!: Label;
  passes!: Label;
  weak!: Label;
  /** The first passer and both prizes. */
  block!: Node;
  head!: RHead;
  realHead!: Node;
  holder!: Label;
  firstPrizes!: Node;
  passPrizes!: Node;
  allDone!: Node;
  btnRecords!: Node;
  btnShop!: Node;
  btnFight!: Sprite;

  private isRunning = false;

  override onLoad(): void {
    this.addE(EId.On_SS_GAPdata, this.upData);
    this.btnShop.active = !Game.I.paymentsAreOff;
    this.openTimes.string = Config.I.Cfg_Active_Data[TRIAL_ACT]?.OpenTimeDesc ?? '';
    SectM.I.trial.showSS(this.beast, 1);
  }

  override start(): void {
    if (GuideM.I.funcId === SectFn.godBeast)
      E.I.onE(EId.On_XSYD, [{ Node: this.btnFight.node, tips: '挑战', ren: 1, NCom: true }]);
  }

  override onEnable(): void {
    this.initUID();
  }

  override uptPerS(): void {
    if (this.isRunning === Boolean(running())) this.showClock();
    else this.initUID();
  }

  initUID(): void {
    this.isRunning = Boolean(running());
    const isDone = this.isRunning && RoleM.I.d.SectGodAnimalChallenge >= SectM.I.trial.getSSFreshData().length;
    this.allDone.active = isDone;
    this.block.active = this.btnRecords.active = this.btnFight.node.active = !isDone;
    this.counts.active = this.isRunning && !isDone;
    SetGrey(this.btnFight.node, !this.isRunning);
    this.showClock();
    this.showHolder();
    this.showPrize(1);
    if (!this.counts.active) return;
    if (SectM.I.trial.getGASPData().Num) this.upData();
    SectN.I.cSGAPD();
  }

  upData(): void {
    const data = SectM.I.trial.getGASPData();
    this.showPrize(data.Num);
    if (!this.isRunning) return;
    this.showHolder(data.UserId ? data : undefined);
    this.layer.string = `第${Math.min(data.Num, HIGHEST_SHOWN)}重`;
    this.passes.string = `已通过 ${data.PassNum}人`;
    const percent = SectM.I.trial.weakening(data.PassNum);
    if (percent !== undefined) this.weak.string = `神兽削弱 ${percent}%`;
  }

  showPrize(layer: number): void {
    const row = SectM.I.trial.gCfgSGAR(layer);
    ViewBlock.ShowItems(this.firstPrizes, row?.ShowFirstPrize ?? '');
    ViewBlock.ShowItems(this.passPrizes, row?.ShowPrize ?? '');
  }

  openCard(): void {
    showPlayer(SectM.I.trial.getGASPData().UserId);
  }

  openRecords(): void {
    FstRcd.show();
  }

  openShop(): void {
    Link.I.To(SectFn.shop);
  }

  enterSce(): void {
    if (running()) SceQut.Show(MapID.SSSLT, () => SectN.I.enterTrial());
    else MsgToast.Show('活动未开始');
  }

  private showHolder(first?: SectM['trial']['trialLayer']): void {
    this.holder.string = first ? fullName(first) : '虚位以待';
    this.realHead.active = Boolean(first?.RaceId);
    if (first?.RaceId) this.head.HdOtherS(first.Head, first.HeadFrame);
  }

  private showClock(): void {
    const [end, start = 0] = [running()?.OT, ActComM.I.ATime[TRIAL_ACT]?.timeS];
    if (end) this.clock.string = `距离结束：${toDateFormat(end, 'd天H时i分s秒')}`;
    else this.clock.string = `距离开启：${toDateFormat(start, 'H时i分s秒')}`;
  }
}
