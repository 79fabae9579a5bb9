import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { FinState, type KnockTab } from '../../ids';
import { ZszzM } from '../../ZszzM';
import { ZSWYJC } from '../bet/ZSWYJC';
import type { ZSAreaIt } from '../ZSAreaIt';

const PHASES = {
  [FinState.Ahead]: '',
  [FinState.Bet]: '竞猜阶段',
  [FinState.Fight]: '战斗阶段',
  [FinState.FShow]: '战果展示',
};

function countDown(clock: TimeDw, end: number): void {
  if (clock.edTime !== end || !clock.isTime()) clock.stTime(Now(), end);
}

/** The head of a knock-out page: the zone, the phase of the round with its end, and the way to the bets. */
export class ZSRound extends CmpBse {
  AreaIt!: ZSAreaIt;
  LabState!: Label;
  LabTime!: TimeDw;
  /** Between the two days: when the second begins. */
  NodeTaot!: Node;
  LabTaot!: TimeDw;
  BtnGuess!: Node;
  _eff!: Node;
  /** The page's own; the phase is told on the page that shows the round. */
  tab: KnockTab = 0;

  override start(): void {
    this.addEach([EId.On_FinStateInfo, EId.On_GainstInfo, EId.On_CfgInfo, EId.On_Region], this.draw);
    showOnlyEffect(this._eff, 'e/newAct/ui_6047');
    this.draw();
  }

  override uptPerS(): void {
    this.drawTimes();
  }

  openBets(): void {
    ZSWYJC.Show();
  }

  private draw(): void {
    const { finals, curRegionId, isContestant } = ZszzM.I;
    this.AreaIt.uptData(finals.Round, curRegionId);
    this.BtnGuess.active = !isContestant;
    this._eff.active = finals.getFinState() === FinState.Bet;
    this.drawTimes();
  }

  private drawTimes(): void {
    const { finals } = ZszzM.I;
    const { Final1Round = 0, Final2Start = 0 } = ZszzM.I.getStateInfo() ?? {};
    const now = Now();
    const end = finals.getEndTime();
    const state = finals.getFinState();
    const isShown = finals.getTDJS() === this.tab;
    this.LabState.node.active = isShown;
    this.LabState.string = PHASES[state];
    this.LabTime.node.active = isShown && now < end;
    if (this.LabTime.node.active) countDown(this.LabTime, end);
    const isDayOver = finals.Round === Final1Round && state === FinState.FShow && now >= end;
    this.NodeTaot.active = isDayOver && now < Final2Start;
    if (this.NodeTaot.active) countDown(this.LabTaot, Final2Start);
  }
}
