import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Now } from '#m/uts/serverClock';
import { ActNtM } from '../../ActNtM';
import type { ActSlot, ActWeekIt } from '../../kinds';
import { ActNIt } from './ActNIt';

/** The calendar's list. */
export class ActNte extends CmpBse {
  ListV!: List;
  /** 0 today, else the week. */
  type = 0;

  private data: (ActSlot | ActWeekIt)[] = [];
  /** The countdowns of `data` count from here, however late a row is scrolled in. */
  private madeAt = 0;

  override onLoad(): void {
    this.addEach([EId.On_Activity_Refreah, EId.On_ActStartChange], () => this.upUi(this.type));
  }

  upUi(type = 0): void {
    this.type = type;
    this.data = type ? ActNtM.I.wActLst() : ActNtM.I.tActLst();
    this.madeAt = Now();
    this.ListV.numItems = this.data.length;
  }

  onListVRender(item: Node, index: number): void {
    item.need('', ActNIt).upUi(this.data[index], index, this.madeAt);
  }
}
