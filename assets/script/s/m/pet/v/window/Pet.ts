import type { Node } from '#engine';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { type Page, PagedWindow } from '#s/com/v/PagedWindow';
import { FuncType } from '#s/m/grade/FuncType';
import { PetBadge, PetFn } from '../../ids';
import { PetTab } from '../../kinds';
import { PetM } from '../../PetM';

type Opening = [tab?: PetTab, totemId?: number];

/** The pet window. */
export class Pet extends PagedWindow<Opening> {
  static Show(tab = PetTab.main, totemId = 0): void {
    UIMgr.I.showWindowFrameBig<Pet>({ prefabName: UI_PH.Pet }, tab, totemId);
  }

  protected readonly pages: readonly Page[] = [
    { prefabName: 'p/m/pet/PetLnS', opensWith: FuncType.Pet, badge: PetBadge.Pet_Main },
    { prefabName: 'p/m/pet/PetSkPg', opensWith: PetFn.skills },
    { prefabName: 'p/m/pet/PetTun', opensWith: PetFn.devour },
    { prefabName: 'p/m/pet/PetAwk', opensWith: PetFn.awakening, badge: PetBadge.Pet_Awakening },
    { prefabName: 'p/m/pet/TotePan', opensWith: PetFn.totems, badge: PetBadge.Pet_Totems },
  ];

  /** The next opening starts with the first pet. The cultivation window, which may lie below, goes on with its own. */
  override onDestroy(): void {
    if (!Views.PYang.I) PetM.I.viewedId = '';
  }

  override changeTab(tab?: PetTab, opening?: Opening): void {
    super.changeTab(tab, opening);
    if (opening) this.srl2Bn(tab);
  }

  protected override fill(page: Node, _tab: PetTab, [, totemId]: Opening): void {
    if (totemId) Views.TotePan.of(page)?.select(totemId);
  }

  override checkBtnClick(tab: PetTab): boolean {
    return super.checkBtnClick(tab) && (tab !== PetTab.awakening || PetM.I.gPetAwaLimit(true));
  }
}
