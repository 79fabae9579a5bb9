import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { LOWER_ROUNDS } from '../../ids';
import type { RRPlayer } from '../../pairings';
import { roundName } from '../../rules';
import { ZszzM } from '../../ZszzM';
import { closeReportOnScroll, followSupport, matchesOf } from './pairs';
import { TOO_EARLY } from './ZSDZXX';
import { ZSM32I } from './ZSM32I';

/** The rounds of the lower bracket, each as a list of its matches. */
export class ZSDZX1 extends CmpBse {
  TogCon: Toggle[] = [];
  LabStage!: Label;
  /** A round that runs or is to come, and one that is over. */
  SvListI!: List;
  SvListIt!: List;
  SpriteNo!: Node;

  private _selTog = 0;
  private _playVs: RRPlayer[] = [];

  private get _selRound(): number {
    return LOWER_ROUNDS[this._selTog];
  }

  override start(): void {
    const events = [EId.On_GainstInfo, EId.On_FinStateInfo, EId.On_SupportRate, EId.On_UpZsBet, EId.On_ZsBetInfo];
    this.addEach(events, this.uptUI);
    for (const list of [this.SvListI, this.SvListIt]) closeReportOnScroll(list);
    this._selTog = Math.max(
      LOWER_ROUNDS.findLastIndex((round) => round <= ZszzM.I.finals.Round),
      0,
    );
    this.TogCon[this._selTog].setSilently(true);
    followSupport(this);
    this.uptUI();
  }

  onTog(toggle: Toggle): void {
    const chosen = this.TogCon.indexOf(toggle);
    if (chosen > 0 && LOWER_ROUNDS[chosen] > ZszzM.I.finals.Round) {
      MsgToast.Show(TOO_EARLY);
      this.TogCon[this._selTog].setSilently(true);
      return;
    }
    this._selTog = chosen;
    this.uptUI();
  }

  renderRow(row: Node, index: number): void {
    row.need('', ZSM32I).init(this._selRound, this._playVs[index]);
  }

  private uptUI(): void {
    const isOver = this._selRound < ZszzM.I.finals.Round;
    this._playVs = matchesOf(this._selRound);
    this.LabStage.string = roundName(this._selRound);
    this.SvListI.node.active = !isOver;
    this.SvListIt.node.active = isOver;
    (isOver ? this.SvListIt : this.SvListI).numItems = this._playVs.length;
    this.SpriteNo.active = this._playVs.length === 0;
  }
}
