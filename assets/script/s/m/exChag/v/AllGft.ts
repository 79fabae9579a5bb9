import type { Node } from '#engine';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { giftPages } from '../giftPages';
import { GiftTab } from '../ids';

/** The recharge window. Its tabs are the entries of `giftPages`. */
export class AllGft extends WinBig {
  static Show(tab: number = GiftTab.recharge): void {
    UIMgr.I.showWindowFrameBig<AllGft>({ prefabName: UI_PH.AllGft }, tab);
  }

  tabNodes: Node[] = [];
  private readonly asked = new Set<number>();

  override init([tab]: [number?]): void {
    for (const index of this.tabNodes.keys()) {
      const page = giftPages[index];
      if (!page?.isOpen()) this.hideBtn(index);
      else if (page.badge) RedDot.Add(page.badge(), this.winframe.btns[index]);
    }
    this.changeTab(tab);
  }

  override changeTab(wanted: number = GiftTab.recharge): void {
    const tab = giftPages[wanted]?.isOpen() ? wanted : GiftTab.recharge;
    const { prefabName, onloadCall } = giftPages[tab]!;
    this.tabNodes.forEach((holder, index) => {
      holder.active = index === tab;
    });
    super.changeTab(tab);
    if (this.asked.has(tab)) return;
    this.asked.add(tab);
    UIMgr.I.createUi({ prefabName, parent: this.tabNodes[tab], onloadCall });
  }
}
