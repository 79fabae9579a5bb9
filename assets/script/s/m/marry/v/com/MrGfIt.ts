import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { Views } from '#m/ui/Views';
import type { BgItem } from '#s/com/item/BgItem';
import { MarryM } from '../../MarryM';

const LAST_GM_TYPE = 2;
const WITH_COUNT = 1;

/** A ring to tick: as a gift with a proposal, or to be consumed for the GM level. */
export class MrGfIt extends CmpBse {
  item!: BgItem;
  tick!: Node;
  used!: Node;

  private index = 0;
  private type = 0;
  private itemId = 0;
  private state = 0;

  setData(index: number, type: number, id: number, ticked: boolean, state: number, count = 0): void {
    this.index = index;
    this.type = type;
    this.itemId = id;
    this.state = state;
    this.tick.active = ticked;
    this.used.active = state !== 0;
    this.item.fill({ IId: id, N: count }, { needName: false, needLevel: false, needNum: type === WITH_COUNT });
  }

  choose(): void {
    if (!this.itemId) return;
    if (this.type > LAST_GM_TYPE) Views.MarGft.I?.upSlt(this.itemId, this.tick.active);
    else if (this.state || this.tick.active || MarryM.I.gMState) Views.MRGM.I?.upSlt(this.index);
    else this.askFirst();
  }

  private askFirst(): void {
    const func = Views.MRGM.I?.tickerOf(this.index);
    MsgBox.Ask('目标缘戒还可用于结缘，是否确认将其勾选消耗', () => func?.(), {
      hasCheck: ({ isChecked }) => {
        MarryM.I.gMState = isChecked;
      },
    });
  }
}
