import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { RId } from '#s/m/redDot/RId';
import { SectWindow } from '#s/m/sect/v/SectWindow';
import { SectFn } from '../../ids';

/** The sect's window: hall, skills and members. Each page redraws itself when its tab is chosen. */
export class SectPan extends SectWindow {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<SectPan>({ prefabName: UI_PH.SectPan }, tab);
  }

  protected readonly pages = [
    { prefabName: 'p/m/sect/SHall', badge: RId.Sect_SignHall },
    { prefabName: 'p/m/sect/SXianS', opensWith: SectFn.skills, badge: RId.Sect_SignSkill },
    { prefabName: 'p/m/sect/SMembe' },
  ];
}
