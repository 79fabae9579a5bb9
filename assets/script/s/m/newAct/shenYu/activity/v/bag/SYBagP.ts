import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';

/** The buttons beside the bag's own lead to these functions, where they are open: refining and combining. */
const FUNCTIONS = [0, 79, 45];

/** The window of the bag that is held in the domain. */
export class SYBagP extends WinBig {
  declare static readonly I: SYBagP | null;

  static Show(): void {
    UIMgr.I.showWindowFrameBig<SYBagP>({ prefabName: 'p/m/newAct/shenYu/main/SYBagP' });
  }

  static close(): void {
    SYBagP.I?.onClose();
  }

  override BtnStrs = '神域背包,炼化,合成';

  override init(): void {
    for (const [tab, functionId] of FUNCTIONS.entries()) {
      this.winframe.showTab(tab, !functionId || (OpenLmtM.canShow(functionId) && Link.I.serves(functionId)));
    }
  }

  override checkBtnClick(tab: number): boolean {
    if (tab > 0) Link.I.To(FUNCTIONS[tab]);
    return tab === 0;
  }
}
