import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { ActM } from '#s/m/activy/ActM';
import { HUNT_GUIDE } from '#s/m/activy/kinds';
import { GuideM } from '#s/m/guide/GuideM';
import { RId } from '#s/m/redDot/RId';
import { HuntKind } from '../../kinds';
import { XBActM } from '../../XBActM';
import { TreStg } from './TreStg';
import { XBExch } from './XBExch';
import { XBView } from './XBView';

type Wish = [tab?: number, actId?: number];

const VIEWS = [XBView, TreStg, XBExch];
const WAREHOUSE = 1;

/** The treasure hunts: the draws, the warehouse where their prizes wait, and the exchange of their score. */
export class XBActP extends PagedWindow<Wish> {
  static Show(actId: number, tab = 0): void {
    UIMgr.I.showWindowFrameBig<XBActP>({ prefabName: 'p/m/newAct/fndBao/XBActP' }, tab, actId);
  }

  showActId = 0;

  protected readonly pages = [
    { prefabName: 'p/m/newAct/fndBao/com/XBView', badge: RId.ActXBTab, isBuiltAnew: true },
    {
      prefabName: 'p/m/newAct/fndBao/fndXan/TreStg',
      badge: Config.I.Cfg_WareHouse_Data[XBActM.I.XBWhFunId]?.RedId,
      isBuiltAnew: true,
    },
    { prefabName: 'p/m/newAct/fndBao/com/XBExch', badge: RId.ActXBExchageTab, isBuiltAnew: true },
  ];

  override init(wish: Wish): void {
    XBActM.I.UIOpen = true;
    super.init(wish);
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
  }

  protected override fill(page: Node, tab: number): void {
    page.need<TreStg | XBExch | XBView>('', VIEWS[tab]).init(this.showActId);
  }
}
