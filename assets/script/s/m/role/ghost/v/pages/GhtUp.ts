import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { RoleFn } from '../../../ids';

const PAGES = [
  { prefabName: 'p/m/role/GhtSta', opensWith: RoleFn.equipment, badge: RId.Red_ZV_SX },
  { prefabName: 'p/m/role/GhtCpd', opensWith: RoleFn.skills, badge: RId.Red_ZV_HC },
];

/** The window of the companions' equipment: hosts the pages of star-up and composing. */
export class GhtUp extends WinBig {
  declare static readonly I: GhtUp | null;

  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<GhtUp>({ prefabName: 'p/m/role/GhtUp', selectedIndex: tab }, tab);
  }

  static Close(): void {
    GhtUp.I?.colse();
  }

  tabNodes: Node[] = [];

  private readonly asked = new Set<number>();

  override init([tab]: [tab?: number]): void {
    for (const [at, { badge }] of PAGES.entries()) RedDot.Add(badge, this.winframe.btns[at]);
    this.changeTab(tab);
  }

  override changeTab(tab = 0): void {
    for (const [at, holder] of this.tabNodes.entries()) holder.active = at === tab;
    super.changeTab(tab);
    if (!this.asked.has(tab)) UIMgr.I.createUi({ prefabName: PAGES[tab].prefabName, parent: this.tabNodes[tab] });
    this.asked.add(tab);
  }

  override gateOf(tab: number): number | undefined {
    return PAGES[tab].opensWith;
  }
}
