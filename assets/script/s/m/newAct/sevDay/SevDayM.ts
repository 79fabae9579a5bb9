import { Config } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { TaskItem } from '#s/com/actCom/records';
import { childActCfg, figureIn } from '#s/m/newAct/opnAct/containers';
import { OpnActM } from '#s/m/newAct/opnAct/OpnActM';

/** The seven days: an activity for each day, and the big gift for all of them together. */
export class SevDayM extends ModBse {
  static get I(): SevDayM {
    return single(SevDayM);
  }

  readonly childActCfg = childActCfg;

  bigGift(actId: number): TaskItem | undefined {
    const taskId = Number.parseInt(String(Config.I.Cfg_ActCfg.SevDay_BigGift), 10);
    return OpnActM.I.taskItemList(actId).find(({ Id }) => Id === taskId);
  }

  gAnmiId(actId: number): number {
    return figureIn(this.bigGift(actId)?.Prize);
  }
}
