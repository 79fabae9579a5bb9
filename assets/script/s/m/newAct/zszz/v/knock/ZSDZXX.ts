import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { KnockTab, LOWER_ROUNDS } from '../../ids';
import { ZszzM } from '../../ZszzM';

const FOLDER = 'p/m/newAct/zszz/';
export const TOO_EARLY = '前面的比赛还没打完呢';

type Opening = [tab?: KnockTab, zone?: number];

/** The knock-out of a zone: the upper bracket, the rounds of the lower one, and the finals. */
export class ZSDZXX extends PagedWindow<Opening> {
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

  protected readonly pages = ['com/ZSDZX2', 'com/ZSDZX1', 'ZSJS'].map((name) => ({ prefabName: FOLDER + name }));

  override onLoad(): void {
    this.addEach([EId.On_FIGHT_STAR, EId.On_ZszzClose], this.colse);
  }

  override init([tab, zone]: Opening): void {
    if (zone) ZszzM.I.curRegionId = zone;
    ZszzM.I.curRegionId ||= ZszzM.I.getOpenRegions()[0]?.RegionId ?? 0;
    ZszzM.I.finals.sendAgainstInfo();
    super.init([tab]);
  }

  override changeTab(wanted: KnockTab = KnockTab.upper): void {
    const tab = isReached(wanted) ? wanted : KnockTab.upper;
    ZszzM.I.setZsdzTab(tab);
    super.changeTab(tab);
  }

  override checkBtnClick(tab: KnockTab): boolean {
    if (!isReached(tab)) MsgToast.Show(TOO_EARLY);
    return isReached(tab);
  }
}

const isReached = (tab: KnockTab) => tab !== KnockTab.lower || ZszzM.I.finals.Round >= LOWER_ROUNDS[0];
