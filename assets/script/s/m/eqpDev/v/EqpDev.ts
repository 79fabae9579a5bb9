import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { tabBadge } from '../badges';
import { FORGE_TABS, ForgeTab } from '../kinds';
import { ForgePage } from './ForgePage';

type Opening = [tab?: ForgeTab, unused?: number, part?: number];

/** The forge window: ten tabs, whose pages are made when they are first shown. */
export class EqpDev extends WinBig {
  declare static readonly I: EqpDev | null;

  static Show(tab = ForgeTab.strengthen, unused = 0, part = 0): void {
    UIMgr.I.showWindowFrameBig<EqpDev>({ prefabName: 'p/m/eqpDev/EqpDev' }, tab, unused, part);
  }

  /** The holders of the pages. */
  tabNodes: Node[] = [];
  private readonly asked = new Set<ForgeTab>();

  override init(opening: Opening): void {
    for (const [tab, button] of this.winframe.btns.entries()) RedDot.Add(tabBadge(tab), button);
    this.changeTab(opening[0], opening);
  }

  override gateOf(tab: number): number | undefined {
    return FORGE_TABS[tab].fn;
  }

  override changeTab(wanted: number = ForgeTab.strengthen, opening?: unknown): void {
    const tab = FORGE_TABS[wanted] && this.checkBtnClick(wanted) ? wanted : ForgeTab.strengthen;
    for (const [index, holder] of this.tabNodes.entries()) holder.active = index === tab;
    super.changeTab(tab);
    if (opening) this.srl2Bn(tab);
    const part = (opening as Opening | undefined)?.[2];
    const select = (page?: Node) => part && page?.getComponent(ForgePage)?.select(part);
    const parent = this.tabNodes[tab];
    if (this.asked.has(tab)) select(parent.children[0]);
    else UIMgr.I.createUi({ prefabName: FORGE_TABS[tab].page, parent, callFunc: select });
    this.asked.add(tab);
  }
}
