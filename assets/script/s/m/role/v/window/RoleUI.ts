import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RoleUIRed } from '#s/m/redDot/RId';
import { isBuilt } from '#s/uts/openBig';
import { RoleFn, RoleTab } from '../../ids';

const PAGES = [
  { prefabName: 'p/m/role/TabEqp', opensWith: RoleFn.equipment },
  { prefabName: 'p/m/skill/SkillP', opensWith: RoleFn.skills },
  { prefabName: 'p/m/role/beast/Beast', opensWith: RoleFn.beasts },
  { prefabName: 'p/m/role/Ghost', opensWith: RoleFn.companion },
];

type Opening = [tab?: RoleTab, subTab?: number];

/** The role window: hosts the pages of equipment, skills, beasts and the spirit companion. */
export class RoleUI extends PagedWindow<Opening> {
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

  /** How many views have said that they lie over it. */
  isUnder = 0;
  /** The page of the skills tab with which the window was opened. */
  _tabX = 0;

  protected readonly pages = PAGES.map((page, tab) => ({ ...page, badge: RoleUIRed[tab] }));

  override init(opening: Opening): void {
    this._tabX = opening[1] ?? 0;
    super.init(opening);
  }

  protected override fill(page: Node): void {
    Views.SkillP.of(page)?.stData(this._tabX);
  }

  override checkBtnClick(tab: RoleTab): boolean {
    return super.checkBtnClick(tab) && isBuilt(PAGES[tab].prefabName);
  }
}
