import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showCopies } from '#m/ui/cells';
import { ActKHType, SYActM } from '../SYActM';
import { SYSupI } from './SYSupI';

/** The season's sign-in: a reward for each day on which the player came. */
export class SYSupp extends CmpBse {
  days!: Node;
  template!: Node;
  count!: Label;

  override onLoad(): void {
    this.addEach([EId.On_SYAct_Update, EId.On_SYAct_UpdateActs], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const model = SYActM.I;
    const tasks = model.getActData(model.getActIdByType(ActKHType.Login) ?? 0);
    showCopies(this.days, this.template, tasks, (day, task, index) => {
      day.name = `day${index + 1}`;
      day.need('', SYSupI).setData(task);
    });
    this.count.string = `本赛季已登录${tasks[0]?.Count ?? 0}天`;
  }
}
