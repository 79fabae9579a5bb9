import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ShowItems } from '#s/com/item/itemLists';
import { ShenYN } from '../../../ShenYN';
import { SYCptM } from '../../SYCptM';
import { SYCptIt } from './SYCptIt';

const CLAIMED = 1;
const DONE = 2;
/** The moments between which a stage lies, as `syTimeStr` knows them. */
const SPANS = [
  [6, 7],
  [7, 8],
];

/** The tasks of one stage of a season, and its prize. */
export class SYCpt extends CmpBse {
  span!: Label;
  list!: List;
  prizes!: Node;
  btnGain!: Node;
  waiting!: Node;
  received!: Node;

  private stage = 1;

  override onLoad(): void {
    this.addEach([EId.On_sState_TaskChange, EId.On_sStateGetTaskPrize], this.refresh);
  }

  upUi(stage: number): void {
    this.stage = stage;
    const model = SYCptM.I;
    this.span.string = SPANS[stage - 1].map((kind) => model.syTimeStr(kind)).join(' 至 ');
    ShowItems(this.prizes, Config.I.Cfg_GodSeason_Data[stage]?.Prize ?? '');
    this.refresh();
  }

  /** The task to begin with, by its id. */
  init(taskId = 0): void {
    const index = SYCptM.I.gtTaskInfo(this.stage).findIndex(({ Id }) => Id === taskId);
    if (index > 0) this.list.scrollTo(index, 0);
  }

  renderTask(item: Node, index: number): void {
    item.need('', SYCptIt).setDt(SYCptM.I.gtTaskInfo(this.stage)[index]);
  }

  claim(): void {
    ShenYN.I.c_C2JSZGetStateTaskPrize(this.stage);
  }

  private refresh(): void {
    const tasks = SYCptM.I.gtTaskInfo(this.stage);
    const areAll = (state: number) => tasks.length > 0 && tasks.every(({ State }) => State === state);
    this.list.numItems = tasks.length;
    this.btnGain.active = areAll(DONE);
    this.received.active = areAll(CLAIMED);
    this.waiting.active = !this.btnGain.active && !this.received.active;
  }
}
