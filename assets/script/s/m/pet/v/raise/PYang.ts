import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { type Page, PagedWindow } from '#s/com/v/PagedWindow';
import { FuncType } from '#s/m/grade/FuncType';
import { PetFn } from '../../ids';
import { RaisingTab } from '../../kinds';
import { PetM } from '../../PetM';
import { badgesAt } from '../../raisingBadges';

const PAGES = [
  { prefabName: 'p/m/pet/PetLvPg', opensWith: FuncType.Pet },
  { prefabName: 'p/m/pet/PetCln', opensWith: PetFn.wash },
  { prefabName: 'p/m/pet/PetRbn', opensWith: PetFn.rebirth },
];

/** The cultivation window. Its pages work on the viewed pet. */
export class PYang extends PagedWindow {
  declare static readonly I: PYang | null;

  static Show(tab = RaisingTab.level): void {
    UIMgr.I.showWindowFrameBig<PYang>({ prefabName: UI_PH.PetPYang }, tab);
  }

  /** It may lie under the pet window, where the last pet is released. */
  override onLoad(): void {
    this.addE(EId.On_PetAttrChg, () => PetM.I.viewed || this.colse());
  }

  override onDestroy(): void {
    if (!Views.Pet.I) PetM.I.viewedId = '';
  }

  protected get pages(): readonly Page[] {
    const { tabs } = badgesAt(PetM.I.viewed?.B ?? 0);
    return PAGES.map((page, tab) => ({ ...page, badge: tabs[tab] }));
  }

  /** The open window may be asked for again with another pet. */
  override changeTab(tab?: RaisingTab): void {
    super.changeTab(tab);
    this.markTabs();
  }
}
