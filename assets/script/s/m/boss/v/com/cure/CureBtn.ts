import type { Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { BossN } from '../../../BossN';
import { CureM } from '../../../CureM';
import { BossText } from '../../../ids';
import { CureMb } from './CureMb';

/** How far the liquid sinks until it is empty. */
const DEPTH = 73;

/** A scene's cure button: the role's health as the level of a liquid. It also heals by itself when told to. */
export class CureBtn extends CmpBse {
  /** The liquid, behind a round mask. */
  eff1Box!: Node;
  eff2Box!: Node;

  _autoCureState = false;
  /** The next try waits for new data. */
  private isRefused = false;
  onChange = (_on: boolean) => {};
  isOver = () => false;

  override onLoad(): void {
    this.addE(EId.On_AutoCState, () => (this._autoCureState = CureM.I._autoCureState));
    this.addE(EId.On_uptCurrData, this.refresh);
    this.addE(EId.On_TreatPlayerOver, this.playCA);
  }

  override onEnable(): void {
    AiaCfg.I.showEffect('e/boss/ui_6055', this.eff1Box, 'loop');
    this.refresh();
  }

  /** Once a second, since a cure may be waiting for its cool-down. */
  override uptPerS(): void {
    if (this.isRefused || this.isOver() || !CureMb.canCure(CureM.I.getData(), this._autoCureState)) return;
    BossN.I.cTreat(() => (this.isRefused = true));
  }

  tapped(): void {
    if (this.isOver()) return;
    if (RoleM.I.d.LifeState) MsgToast.Show(Config.I.getMsgC(BossText.dead));
    else if (!CureM.I.getData()) MsgToast.Show('缺少治疗数据');
    else CureMb.Show(this._autoCureState, (on) => this.setAuto(on));
  }

  private setAuto(on: boolean): void {
    this._autoCureState = CureM.I._autoCureState = on;
    this.onChange(on);
  }

  private refresh(): void {
    this.isRefused = false;
    this.eff1Box.y = (-DEPTH * (100 - CureMb.getHp(CureM.I.getData()))) / 100;
  }

  private playCA(): void {
    this.eff1Box.y = 0;
    if (this.node.activeInHierarchy) AiaCfg.I.showEffect('e/boss/ui_6027', this.eff2Box);
  }
}
