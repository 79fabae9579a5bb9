import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showCopies } from '#m/ui/cells';
import { ActM } from '#s/m/activy/ActM';
import { XBTog } from './XBTog';

/** The tabs of the treasure hunts that run beside each other. */
export class XBTogC extends CmpBse {
  btnBox!: Node;
  togTpl!: Node;

  readonly actMap = new Map<number, XBTog>();

  /** Chooses `actId`, which calls `onChoose` as every tap does. */
  init(actId: number, onChoose: (actId: number) => void): void {
    const store = ActM.I();
    const open = store.getChildActivitysByChild(actId).filter((id) => store.isOpenById(id));
    open.sort((a, b) => a - b);
    showCopies(this.btnBox, this.togTpl, open, (tab, id) => {
      const toggle = tab.need('', XBTog);
      toggle.init(id, store.getAcvitityData(id).Name, onChoose);
      this.actMap.set(id, toggle);
    });
    this.actMap.get(actId)?.check();
  }
}
