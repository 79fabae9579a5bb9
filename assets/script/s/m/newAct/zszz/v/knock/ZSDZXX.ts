import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { KnockTab, LOWER_ROUNDS } from '../../ids';
import { ZszzM } from '../../ZszzM';

const FOLDER = 'p/m/newAct/zszz/';
const PAGES = { [KnockTab.upper]: 'com/ZSDZX2', [KnockTab.lower]: 'com/ZSDZX1', [KnockTab.finals]: 'ZSJS' };
export const TOO_EARLY = '前面的比赛还没打完呢';

/** The knock-out of a zone: the upper bracket, the rounds of the lower one, and the finals. */
export class ZSDZXX extends WinBig {
  declare static readonly I: ZSDZXX | null;

  /** An open window keeps its zone. */
  static Show(tab: KnockTab = KnockTab.upper, zone = 0): void {
    if (ZSDZXX.I) {
      UIMgr.I.bringToFront(ZSDZXX.I);
      ZSDZXX.I.changeTab(tab);
      return;
    }
    const options = { prefabName: `${FOLDER}ZSDZXX`, selectedIndex: tab };
    UIMgr.I.showWindowFrameBig<ZSDZXX>(options, tab, zone);
  }

  /** The pages' holders, by tab. */
  tabNodes: Node[] = [];

  override onLoad(): void {
    this.addEach([EId.On_FIGHT_STAR, EId.On_ZszzClose], this.colse);
  }

  override init([tab, zone]: [tab: KnockTab, zone: number]): void {
    if (zone) ZszzM.I.curRegionId = zone;
    ZszzM.I.curRegionId ||= ZszzM.I.getOpenRegions()[0]?.RegionId ?? 0;
    ZszzM.I.finals.sendAgainstInfo();
    this.changeTab(tab);
  }

  override changeTab(wanted: KnockTab = KnockTab.upper): void {
    const tab = isReached(wanted) ? wanted : KnockTab.upper;
    super.changeTab(tab);
    ZszzM.I.setZsdzTab(tab);
    for (const [index, holder] of this.tabNodes.entries()) holder.active = index === tab;
    const parent = this.tabNodes[tab];
    if (!parent.childrenCount) UIMgr.I.createUi({ prefabName: FOLDER + PAGES[tab], parent });
  }

  override checkBtnClick(tab: KnockTab): boolean {
    if (!isReached(tab)) MsgToast.Show(TOO_EARLY);
    return isReached(tab);
  }
}

const isReached = (tab: KnockTab) => tab !== KnockTab.lower || ZszzM.I.finals.Round >= LOWER_ROUNDS[0];
