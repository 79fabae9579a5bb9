import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { FUNCTION } from '#s/m/main/functionIds';
import { RId } from '#s/m/redDot/RId';
import { SectFn } from '../../ids';
import { SectN } from '../../SectN';
import { YJFXM } from '../../yjfx/YJFXM';
import { MontnP } from './MontnP';

const GUARD = 0;
const WAR = 1;

/** The mountain window: the guard, the sect war and the sword race. */
export class MthPan extends PagedWindow {
  declare static readonly I: MthPan | null;

  protected readonly pages = [
    { prefabName: 'p/m/sect/montan/MontnP', badge: RId.Sect_Sign_Montn },
    { prefabName: 'p/m/sect/sctWar/SctWar', opensWith: SectFn.war, badge: RId.Sect_SectWar },
    { prefabName: 'p/m/sect/yjfx/YjfxMn', badge: RId.Sect_YJFX_Tab },
  ];

  /** The pages need the sect's record. Each new one leads back to the tab that the window was opened with. */
  override init([tab]: [tab?: number]): void {
    this.markTabs();
    this.addE(EId.On_SectInfo, () => this.changeTab(tab));
    SectN.I.CInfo();
  }

  protected override fill(page: Node, tab: number): void {
    if (tab === GUARD) page.need('', MontnP).refreshUI();
  }

  override checkBtnDisplay(tab: number): boolean {
    if (tab === GUARD) return true;
    return tab === WAR ? OpenLmtM.canShow(SectFn.war) : OpenLmtM.canShow(FUNCTION.swordRace) && YJFXM.I.getActId() > 0;
  }
}
