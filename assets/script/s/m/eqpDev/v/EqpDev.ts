import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { tabBadge } from '../badges';
import { FORGE_TABS, ForgeTab } from '../kinds';
import { ForgePage } from './ForgePage';

type Opening = [tab?: ForgeTab, unused?: number, part?: number];

/** The forge window: ten tabs, whose pages are made when they are first shown. */
export class EqpDev extends PagedWindow<Opening> {
  declare static readonly I: EqpDev | null;

  static Show(tab = ForgeTab.strengthen, unused = 0, part = 0): void {
    UIMgr.I.showWindowFrameBig<EqpDev>({ prefabName: 'p/m/eqpDev/EqpDev' }, tab, unused, part);
  }

  protected readonly pages = FORGE_TABS.map(({ page, fn }, tab) => ({
    prefabName: page,
    opensWith: fn,
    badge: tabBadge(tab),
  }));

  override changeTab(wanted: number = ForgeTab.strengthen, opening?: Opening): void {
    const tab = FORGE_TABS[wanted] && this.checkBtnClick(wanted) ? wanted : ForgeTab.strengthen;
    super.changeTab(tab, opening);
    if (opening) this.srl2Bn(tab);
  }

  protected override fill(page: Node, _tab: number, [, , part]: Opening): void {
    if (part) page.getComponent(ForgePage)?.select(part);
  }
}
