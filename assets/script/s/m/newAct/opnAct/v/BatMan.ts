import type { Label } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ConvertNum } from '#m/uts/numbers';
import { WantFn } from '#s/m/iWant/ids';
import { TaskPage } from '#s/m/newAct/com/v/TaskPage';
import { OpnActM } from '../OpnActM';
import { onceRow } from './onceRow';

/** The prizes for fight power. A goal without a way of its own leads to the growth guide. */
export class BatMan extends TaskPage {
  power!: Label;

  override onLoad(): void {
    super.onLoad();
    this.m_scroll.source = (actId) =>
      OpnActM.I.taskItemList(actId).map((task) => ({ ...onceRow(task), funcId: task.FunId || WantFn.growthGuide }));
    E.I.addE(EId.On_RoleAttr_Change, this.drawPower, this);
    this.drawPower();
  }

  private drawPower(): void {
    this.power.string = ConvertNum(RoleM.I.d.FightValue);
  }
}
