import type { Label, Node, RichText } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { SetGrey } from '#m/uts/sprites';
import { inRed } from '#m/uts/tints';
import { UIUtils } from '#m/uts/UIUtils';
import { RewardM } from '#s/com/model/RewardM';
import { ViewBlock } from '#s/uts/ViewBlock';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';
import { BossText, GoalState } from '../../ids';

type Goal = Row<'Cfg_Act_WorldBoss_RGPrize_Data'>;

/** One goal of the world boss. */
export class TagRIt extends CmpBse {
  lbl_desc!: Label;
  lbl_pro!: RichText;
  node_rwd!: Node;
  btn_rec!: Node;
  rdNod!: Node;
  /** The mark of a claimed goal. */
  red_nde!: Node;

  private curData!: Goal;

  setD(goal: Goal): void {
    const { WldFTimes: times, WldRGP } = BossM.I;
    const { Id, FightTimes: need, Prize } = goal;
    const state = WldRGP[Id] ?? GoalState.open;
    this.curData = goal;
    this.node.name = `goal${Id}`;
    this.lbl_desc.string = `【达标奖励】 挑战首领${need}次可领取`;
    this.lbl_pro.string =
      times >= need ? `<color=#12A710>${times}/${need}</c>` : `${inRed(times)}<color=#8d4a2c>/${need}</c>`;
    this.red_nde.active = state === GoalState.claimed;
    this.btn_rec.active = !this.red_nde.active;
    this.rdNod.active = state === GoalState.reached;
    SetGrey(this.btn_rec, times < need);
    UIUtils.shwBtnEff(this.btn_rec, this.rdNod.active);
    ViewBlock.ShowItems(this.node_rwd, RewardM.I.gReward(Prize));
  }

  claim(): void {
    if (BossM.I.WldFTimes >= this.curData.FightTimes) BossN.I.cWBRGP(this.curData.Id);
    else MsgToast.Show(Config.I.getMsgC(BossText.tooFew, '挑战次数'));
  }
}
