import type { Node } from '#engine';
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
export class PetTrf extends PagedWindow<Opening> {
  static Show(tab = RecyclingTab.reset, petId = ''): void {
    UIMgr.I.showWindowFrameBig<PetTrf>({ prefabName: 'p/m/pet/PetTrf' }, tab, petId);
  }

  /** The pet that a page picks when it is first shown. */
  petId = '';

  protected readonly pages: readonly Page[] = [
    { prefabName: 'p/m/pet/PetRst', opensWith: PetFn.recycling },
    { prefabName: 'p/m/pet/PetBreak', opensWith: PetFn.recycling },
    { prefabName: 'p/m/pet/PetFre1', opensWith: PetFn.recycling },
    { prefabName: 'p/m/pet/PetSht', opensWith: PetFn.undoAwakening },
    { prefabName: 'p/m/pet/PetSzh', opensWith: PetFn.conversion },
  ];

  override init([tab = RecyclingTab.reset, petId]: Opening): void {
    // Which pets stand in a line-up must be known before one is given away.
    TePtN.I.gTeamUnit();
    super.init([this.checkBtnDisplay(tab) ? tab : RecyclingTab.reset, petId]);
    this.srl2Bn(tab);
  }

  override changeTab(tab?: RecyclingTab, opening?: Opening): void {
    this.petId = opening?.[1] || this.petId;
    super.changeTab(tab, opening);
  }

  /** A new page asks for the pet when it starts. */
  protected override fill(page: Node, _tab: RecyclingTab, [, petId]: Opening, isNew: boolean): void {
    if (petId && !isNew) page.getComponent(RecyclingPage)?.initSel(petId);
  }

  override checkBtnDisplay(tab: RecyclingTab): boolean {
    if (tab < RecyclingTab.undoAwakening) return true;
    return [PetFn.awakening, this.gateOf(tab) ?? 0].every((id) => OpenLmtM.canShow(id)) && PetM.I.gPetAwaLimit();
  }
}
