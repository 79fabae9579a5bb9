import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { TimeSpanFormat } from '#m/uts/durations';
import { SetGrey } from '#m/uts/sprites';
import { stringOutput } from '#m/uts/texts';
import { inGreen } from '#m/uts/tints';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { VipM } from '#s/m/vip/VipM';
import { loopOn } from '#s/uts/loopingSheet';
import { DungeonFn } from '../../ids';
import { VIP_FUNCTION } from '../ids';
import { XLSLM } from '../XLSLM';
import { XLSLN } from '../XLSLN';
import { XLElf } from './XLElf';
import { XLPoint } from './XLPoint';
import { XLRest } from './XLRest';
import { XLTeam } from './XLTeam';
import { XLWish } from './XLWish';

const AUTO_SECONDS = 3;
const POINTS_ABOVE = 2;

const bright = (text: string) => stringOutput(text, '#46ff69');

/** The page of the forest trial: the chain of checkpoints, from the last at the top down to the first. */
export class XLSL extends CmpBse {
  list!: List;
  tmsLab!: Label;
  getAllBox!: Node;
  timeDesc!: RichText;
  autoText!: Label;
  atFgt2!: Node;
  resetButton!: Node;
  sweepButton!: Node;
  autoButton!: Node;

  private isOpen: boolean | undefined;
  private leftTime = AUTO_SECONDS;
  private shownPoint = 0;

  override start(): void {
    const model = XLSLM.I;
    if (model.passState) model.autoFgt = false;
    // No stage fight begins before the next of the trial.
    if (model.autoFgt) E.I.onE(EId.On_CancelYemailAutoFight, false);
    loopOn(this.atFgt2, 'e/boss/ui_6121');
    this.addE(EId.On_XL_Data, this.uptGK);
    this.addE(EId.On_RoleAttr_Change, this.showTimes);
    this.followPeriod();
    this.uptGK();
    this.showTimes();
    if (model.showPassAni) Views.TGOver.Show('', '确 定');
    model.showPassAni = false;
  }

  override uptPerS(): void {
    this.followPeriod();
    this.delTime();
  }

  renderPoint(item: Node, index: number): void {
    const { checkpoints } = XLSLM.I;
    item.need('', XLPoint).setDt(checkpoints[checkpoints.length - 1 - index], index === 0);
  }

  openBlessings(): void {
    if (XLSLM.I.XLData) XLWish.Show(XLSLM.I.XLData.UseBuffIds);
  }

  openTeam(): void {
    XLTeam.Show();
  }

  openReset(): void {
    XLRest.Show();
  }

  openShop(): void {
    Link.I.To(DungeonFn.forestShop);
  }

  cure(): void {
    XLSLM.I.cureTip();
  }

  openAllBoxes(): void {
    XLSLN.I.openBox(0);
  }

  sweep(): void {
    const vip = Config.I.Cfg_JungleHuntCfg.JungleSweepVip;
    if (RoleM.I.d.VipLevel >= vip) XLSLN.I.sweep();
    else
      MsgBox.Ask(
        `${inGreen(VipM.I.gVipS(vip))}<color=#8d5d2c>开启此功能，是否前往提升VIP等级?</c>`,
        () => Link.I.To(VIP_FUNCTION),
        { cross: true },
      );
  }

  toggleAuto(): void {
    SetM.I.stopAutoHelper((answer) => {
      if (answer === HostingAnswer.Declined || !this.isValid) return;
      if (XLSLM.I.passState) MsgToast.ShowWithColor('已通关所有关卡');
      else if (!isKeptByFight('战斗中，请稍后')) XLSLM.I.autoFgt = !XLSLM.I.autoFgt;
      this.leftTime = AUTO_SECONDS;
      this.showAuto();
    });
  }

  private delTime(): void {
    const model = XLSLM.I;
    if (!model.autoFgt || !model.getFgtId()) return;
    this.leftTime = Math.max(0, this.leftTime - 1);
    this.showAuto();
    if (this.leftTime === 0 && !RoleM.I.isRealFighting) XLSLN.I.fight(model.getFgtId());
  }

  private showAuto(): void {
    SetGrey(this.resetButton, !this.isOpen);
    for (const button of [this.sweepButton, this.autoButton]) SetGrey(button, !this.isOpen || XLSLM.I.passState);
    this.atFgt2.active = XLSLM.I.autoFgt;
    this.autoText.string = XLSLM.I.autoFgt ? `停止(${this.leftTime}s)` : '自动挑战';
  }

  private showTimes(): void {
    this.tmsLab.string = `今日剩余重置：${RoleM.I.d.JungleHunt_LeftResetTimes}次`;
  }

  private followPeriod(): void {
    const isOpen = XLSLM.I.getRestTimeInfo().closeStartS > 0;
    if (isOpen !== this.isOpen) {
      XLSLN.I.xlData();
      // A new hunt has healed it.
      XLSLN.I.getBatArr();
    }
    this.isOpen = isOpen;
    if (!isOpen) XLSLM.I.autoFgt = false;
    this.drawPeriod();
    this.showAuto();
  }

  private drawPeriod(): void {
    const { period, closeStartS, openStartS } = XLSLM.I.getRestTimeInfo();
    const left = bright(TimeSpanFormat(closeStartS || openStartS, 'H时i分s秒'));
    const rest = closeStartS > 0 ? '距离休猎开始还有' : '休猎结束将开启新一轮仙林狩猎\n距离新一轮仙林狩猎开启还有';
    this.timeDesc.string = `每日${bright(period)}点休猎，${rest} ${left}`;
  }

  private uptGK(): void {
    this.drawPoints();
    this.offerBlessings();
  }

  private drawPoints(): void {
    const model = XLSLM.I;
    const { checkpoints } = model;
    const current = model.placeOf(model.getFgtId()) || checkpoints.length;
    this.getAllBox.active = model.CanOpenBoxNum > 0;
    this.list.numItems = checkpoints.length;
    if (current !== this.shownPoint) this.list.scrollTo(Math.max(0, checkpoints.length - current - POINTS_ABOVE), 0);
    this.shownPoint = current;
    this.showAuto();
  }

  /** Once, to a player who has just won them. The automatic fight takes the first. */
  private offerBlessings(): void {
    const model = XLSLM.I;
    const won = model.checkpoints.find(({ CpId }) => CpId === model.fgtSucId);
    model.fgtSucId = 0;
    if (!won?.BuffIds.length) return;
    if (model.autoFgt) XLSLN.I.sltBuff(won.CpId, won.BuffIds[0]);
    else if (this.isOpen && !won.PickedBuffId) XLElf.Show(won.BuffIds, 0, won.CpId);
  }
}
