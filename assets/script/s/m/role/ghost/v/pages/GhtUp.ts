import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RId } from '#s/m/redDot/RId';
import { RoleFn } from '../../../ids';

/** The window of the companions' equipment: hosts the pages of star-up and composing. */
export class GhtUp extends PagedWindow {
  declare static readonly I: GhtUp | null;

  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<GhtUp>({ prefabName: 'p/m/role/GhtUp', selectedIndex: tab, showSui: true }, tab);
  }

  static Close(): void {
    GhtUp.I?.colse();
  }

  protected readonly pages = [
    { prefabName: 'p/m/role/GhtSta', opensWith: RoleFn.equipment, badge: RId.Red_ZV_SX },
    { prefabName: 'p/m/role/GhtCpd', opensWith: RoleFn.skills, badge: RId.Red_ZV_HC },
  ];
}
