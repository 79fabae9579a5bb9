import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UIMgr } from '#m/ui/UIMgr';
import { type Page, PagedWindow } from '#s/com/v/PagedWindow';
import { TePtN } from '#s/m/temPrt/TePtN';
import { PetFn } from '../../ids';
import { RecyclingTab } from '../../kinds';
import { PetM } from '../../PetM';
import { RecyclingPage } from './RecyclingPage';

type Opening = [tab?: RecyclingTab, petId?: string];

/** The recycling window. */
export class PetTrf extends PagedWindow {
  static Show(tab = RecyclingTab.reset, petId = ''): void {
    UIMgr.I.showWindowFrameBig<PetTrf>({ prefabName: 'p/m/pet/PetTrf' }, tab, petId);
  }

  /** The pet that a page picks when it is first shown. */
  petId = '';

  protected readonly pages: readonly Page[] = [
    { prefabName: 'p/m/pet/PetRst', opensWith: PetFn.recycling, badge: 0 },
    { prefabName: 'p/m/pet/PetBreak', opensWith: PetFn.recycling, badge: 0 },
    { prefabName: 'p/m/pet/PetFre1', opensWith: PetFn.recycling, badge: 0 },
    { prefabName: 'p/m/pet/PetSht', opensWith: PetFn.undoAwakening, badge: 0 },
    { prefabName: 'p/m/pet/PetSzh', opensWith: PetFn.conversion, badge: 0 },
  ];

  override init([tab = RecyclingTab.reset, petId = '']: Opening | [tab?: number]): void {
    // Which pets stand in a line-up must be known before one is given away.
    TePtN.I.gTeamUnit();
    this.petId = petId;
    super.init([this.checkBtnDisplay(tab) ? tab : RecyclingTab.reset]);
    this.srl2Bn(tab);
  }

  override changeTab(tab: RecyclingTab = RecyclingTab.reset, opening?: unknown): void {
    super.changeTab(tab);
    const petId = (opening as Opening | undefined)?.[1];
    if (!petId) return;
    this.petId = petId;
    this.tabs[tab].children[0]?.getComponent(RecyclingPage)?.initSel(petId);
  }

  override checkBtnDisplay(tab: RecyclingTab): boolean {
    if (tab < RecyclingTab.undoAwakening) return true;
    return [PetFn.awakening, this.pages[tab].opensWith].every((id) => OpenLmtM.canShow(id)) && PetM.I.gPetAwaLimit();
  }
}
