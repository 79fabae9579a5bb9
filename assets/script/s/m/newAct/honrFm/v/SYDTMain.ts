import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { SYDT_SHOW_TYPE } from '../ids';
import { type HallRecord, SYDTM } from '../SYDTM';
import { SYDT } from './SYDT';

const open = (...args: [SYDT_SHOW_TYPE, HallRecord?]) => {
  if (!SYDTMain.I) UIMgr.I.showWindowFrameBig({ prefabName: 'p/m/newAct/honrFm/SYDTMain' }, ...args);
};

/** The window of the hall of champions. */
export class SYDTMain extends WinBig {
  declare static readonly I: SYDTMain | null;

  static Show(): void {
    open(SYDT_SHOW_TYPE.DT);
  }

  static ShowMobai(record?: HallRecord): void {
    open(SYDT_SHOW_TYPE.MB, record);
  }

  Node1!: Node;

  override init([mode, record]: [SYDT_SHOW_TYPE, HallRecord?]): void {
    if (!record) SYDTM.I.sendSYDTPlayerInfo();
    const fill = (node: Node) => {
      const page = node.need('', SYDT);
      page.setShowType(mode);
      if (record) page.setViewInfo(record);
      page.refresh();
    };
    UIMgr.I.createUi({ prefabName: 'p/m/newAct/honrFm/SYDT', parent: this.Node1, callFunc: fill });
  }
}
