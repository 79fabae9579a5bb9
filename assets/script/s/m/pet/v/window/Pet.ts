import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { type Page, PagedWindow } from '#s/com/v/PagedWindow';
import { FuncType } from '#s/m/grade/FuncType';
import { PetBadge, PetFn } from '../../ids';
import { PetTab } from '../../kinds';
import { PetM } from '../../PetM';

type Opening = [tab?: PetTab, totemId?: number];

/** The pet window. */
export class Pet extends PagedWindow {
  static Show(tab = PetTab.main, totemId = 0): void {
    UIMgr.I.showWindowFrameBig<Pet>({ prefabName: UI_PH.Pet }, tab, totemId);
  }

  /** The totem that the last opening has asked for, or 0. A page that stands already hears `On_PetTotemAsked`. */
  totemId = 0;

  protected readonly pages: readonly Page[] = [
    { prefabName: 'p/m/pet/PetLnS', opensWith: FuncType.Pet, badge: PetBadge.Pet_Main },
    { prefabName: 'p/m/pet/PetSkPg', opensWith: PetFn.skills, badge: 0 },
    { prefabName: 'p/m/pet/PetTun', opensWith: PetFn.devour, badge: 0 },
    { prefabName: 'p/m/pet/PetAwk', opensWith: PetFn.awakening, badge: PetBadge.Pet_Awakening },
    { prefabName: 'p/m/pet/TotePan', opensWith: PetFn.totems, badge: PetBadge.Pet_Totems },
  ];

  override init([tab, totemId = 0]: Opening | [tab?: number]): void {
    this.totemId = totemId;
    super.init([tab]);
    this.srl2Bn(tab);
  }

  /** The next opening starts with the first pet. */
  override onDestroy(): void {
    PetM.I.viewedId = '';
  }

  override changeTab(tab?: PetTab, opening?: unknown): void {
    super.changeTab(tab);
    if (!opening) return;
    this.srl2Bn(tab);
    this.totemId = (opening as Opening)[1] ?? 0;
    if (this.totemId) E.I.onE(EId.On_PetTotemAsked, this.totemId);
  }

  override checkBtnClick(tab: PetTab): boolean {
    return super.checkBtnClick(tab) && (tab !== PetTab.awakening || PetM.I.gPetAwaLimit(true));
  }
}
