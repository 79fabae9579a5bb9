import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { ActM } from '#s/m/activy/ActM';
import { HUNT_GUIDE } from '#s/m/activy/kinds';
import { GuideM } from '#s/m/guide/GuideM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { HuntKind } from '../../kinds';
import { XBActM } from '../../XBActM';
import { showOnly } from './showOnly';
import { TreStg } from './TreStg';
import { XBExch } from './XBExch';
import { XBView } from './XBView';

type Wish = [tab?: number, actId?: number];

const TABS = [
  { prefabName: 'p/m/newAct/fndBao/com/XBView', view: XBView },
  { prefabName: 'p/m/newAct/fndBao/fndXan/TreStg', view: TreStg },
  { prefabName: 'p/m/newAct/fndBao/com/XBExch', view: XBExch },
];
const WAREHOUSE = 1;

/** The treasure hunts: the draws, the warehouse where their prizes wait, and the exchange of their score. */
export class XBActP extends WinBig {
  static Show(actId: number, tab = 0): void {
    UIMgr.I.showWindowFrameBig<XBActP>({ prefabName: 'p/m/newAct/fndBao/XBActP' }, tab, actId);
  }

  nodeUI!: Node;

  showActId = 0;

  override init(wish: Wish): void {
    const badges = [RId.ActXBTab, Config.I.Cfg_WareHouse_Data[XBActM.I.XBWhFunId]?.RedId, RId.ActXBExchageTab];
    for (const [tab, badge] of badges.entries()) if (badge) RedDot.Add(badge, this.winframe.btns[tab]);
    XBActM.I.UIOpen = true;
    this.changeTab(wish[0], wish);
  }

  override onDestroy(): void {
    XBActM.I.UIOpen = false;
    GuideM.I.GuideDestroy([HUNT_GUIDE]);
  }

  override changeTab(tab = 0, wish?: Wish): void {
    if (wish?.[1] && tab !== WAREHOUSE) this.showActId = wish[1];
    const store = ActM.I();
    if (store.gActTypeById(this.showActId) === HuntKind.treasure || !this.showActId) {
      const [first = 0] = store.getChildActivitys(this.showActId || HuntKind.treasure).sort((a, b) => a - b);
      this.showActId = first;
    }
    super.changeTab(tab);
    const { prefabName, view } = TABS[tab] ?? TABS[0];
    showOnly(this.nodeUI, prefabName, (page) => page.need<TreStg | XBExch | XBView>('', view).init(this.showActId));
  }
}
