import type { Label, Node, ProgressBar, Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { FULL_RUN } from '../../../ids';
import { TestM } from '../../TestM';
import { TestN } from '../../TestN';
import { THmAdd } from './THmAdd';
import { goOn } from './TstRst';

/** The controls on the maps of the trial. */
export class TstBat extends CmpBse {
  wave!: Label;
  bar!: ProgressBar;
  kills!: Label;
  bonus!: Label;
  auto!: Toggle;
  /** What serves only while the run lasts. */
  controls!: Node;

  override onLoad(): void {
    this.addEach([EId.On_Test_Run, EId.On_RoleAttr_Change], this.redraw);
  }

  override onEnable(): void {
    this.redraw();
  }

  fight(): void {
    TestM.I.fightBos();
  }

  onAuto({ isChecked }: Toggle): void {
    TestN.I.C2SInstanceSLAutoFight(TestM.I.FBID, Number(isChecked));
  }

  openBonus(): void {
    THmAdd.Show();
  }

  leave(): void {
    const exit = () => TestN.I.exit(TestM.I.FBID, (hasResult) => hasResult || goOn());
    SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && exit(), true);
  }

  private redraw(): void {
    const { run } = TestM.I;
    this.controls.active = run !== null;
    if (!run) return;
    this.wave.string = `第${run.Wave}/${run.Waves}波`;
    this.bar.progress = run.Kills / FULL_RUN;
    this.kills.string = `${run.Kills}/${FULL_RUN}`;
    this.bonus.string = `伤害+${TestM.I.damageBonus()}%`;
    this.auto.setSilently(run.Auto === 1);
  }
}
