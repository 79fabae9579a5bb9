import { instantiate, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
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
    for (const id of store.getChildActivitysByChild(actId).sort((a, b) => a - b)) {
      if (!store.isOpenById(id)) continue;
      const tab = instantiate(this.togTpl);
      tab.active = true;
      this.btnBox.addChild(tab);
      const toggle = tab.need('', XBTog);
      toggle.init(id, store.getAcvitityData(id).Name, onChoose);
      this.actMap.set(id, toggle);
    }
    this.actMap.get(actId)?.check();
  }
}
