import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { RoleUIRed } from '#s/m/redDot/RId';
import { isBuilt } from '#s/uts/openBig';
import { RoleFn, RoleTab } from '../../ids';

const PAGES = [
  { opensWith: RoleFn.equipment, prefabName: 'p/m/role/TabEqp' },
  { opensWith: RoleFn.skills, prefabName: 'p/m/skill/SkillP' },
  { opensWith: RoleFn.beasts, prefabName: 'p/m/role/beast/Beast' },
  { opensWith: RoleFn.companion, prefabName: 'p/m/role/Ghost' },
];

/** The role window: hosts the pages of equipment, skills, beasts and the spirit companion. */
export class RoleUI extends WinBig {
  declare static readonly I: RoleUI | null;

  /** `subTab` is the page of the skills tab. */
  static Show(tab = RoleTab.equipment, subTab = 0): void {
    UIMgr.I.showWindowFrameBig<RoleUI>({ prefabName: 'p/m/role/RoleUI', selectedIndex: tab }, tab, subTab);
  }

  static Close(): void {
    RoleUI.I?.colse();
  }

  static isUnder(): number {
    return RoleUI.I?.isUnder ?? 0;
  }

  static addUnder(): void {
    if (RoleUI.I) RoleUI.I.isUnder++;
  }

  static decUnder(): void {
    if (RoleUI.I) RoleUI.I.isUnder--;
  }

  tabNodes: Node[] = [];
  /** How many views have said that they lie over it. */
  isUnder = 0;
  /** The page of the skills tab with which the window was opened. */
  _tabX = 0;

  private readonly asked = new Set<RoleTab>();

  override init([first, subTab = 0]: [tab?: RoleTab, subTab?: number]): void {
    this._tabX = subTab;
    for (const [tab, badge] of RoleUIRed.entries()) RedDot.Add(badge, this.winframe.btns[tab]);
    this.changeTab(first);
  }

  override changeTab(wanted = 0): void {
    const tab = wanted in PAGES ? wanted : RoleTab.equipment;
    for (const [index, holder] of this.tabNodes.entries()) holder.active = index === tab;
    super.changeTab(tab);
    const parent = this.tabNodes[tab];
    const showSubTab = (page?: Node) => Views.SkillP.of(page)?.stData(this._tabX);
    if (this.asked.has(tab)) showSubTab(parent.children[0]);
    else UIMgr.I.createUi({ prefabName: PAGES[tab].prefabName, parent, callFunc: showSubTab });
    this.asked.add(tab);
  }

  override gateOf(tab: RoleTab): number | undefined {
    return PAGES[tab].opensWith;
  }

  override checkBtnClick(tab: RoleTab): boolean {
    return super.checkBtnClick(tab) && isBuilt(PAGES[tab].prefabName);
  }
}
