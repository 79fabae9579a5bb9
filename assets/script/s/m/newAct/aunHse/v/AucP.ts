import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { AunHseM } from '../AunHseM';
import { AunHseN } from '../AunHseN';
import { AUCTIONS } from '../ids';
import { AunHse } from './AunHse';

/** The auction house, with a tab for each auction. */
export class AucP extends WinBig {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<AucP>({ prefabName: 'p/m/newAct/aunHse/AucP' }, tab);
  }

  tabs: Node[] = [];

  private readonly asked = new Set<number>();

  override init([tab = 0]: [tab?: number]): void {
    for (const [index, { badge }] of AUCTIONS.entries()) RedDot.Add(badge, this.winframe.btns[index]);
    if (!AunHseM.I.allAuc.length) AunHseN.I.allAucInfo();
    E.I.onE(EId.On_YJYMFB_OPEN_AucP);
    this.changeTab(tab);
  }

  override checkBtnDisplay(index: number): boolean {
    return OpenLmtM.canShow(AUCTIONS[index].opensWith);
  }

  override changeTab(tab = 0): void {
    super.changeTab(tab);
    for (const [index, holder] of this.tabs.entries()) holder.active = index === tab;
    if (this.asked.has(tab)) {
      AunHse.of(this.tabs[tab])?.show();
      return;
    }
    this.asked.add(tab);
    const callFunc = (node: Node) => {
      const page = node.need('', AunHse);
      page.init(AUCTIONS[tab].aucId);
      page.show();
    };
    UIMgr.I.createUi({ prefabName: 'p/m/newAct/aunHse/AunHse', parent: this.tabs[tab], callFunc });
  }

  override onDestroy(): void {
    E.I.onE(EId.On_YJYMFB_CLOSE_AucP);
  }
}
