import { UIMgr } from '#m/ui/UIMgr';
import { type Page, PagedWindow } from '#s/com/v/PagedWindow';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import { CodexTab } from '../../kinds';
import { PCard } from './PCard';

type Opening = [tab?: CodexTab, speciesId?: number];

/** The codex of all species, and their fragments. */
export class PetCrd extends PagedWindow {
  static Show(tab = CodexTab.cards, speciesId = 0): void {
    UIMgr.I.showWindowFrameBig<PetCrd>({ prefabName: 'p/m/pet/PetCrd' }, tab, speciesId);
  }

  /** The species to show first, or 0. */
  _dPetIId = 0;

  protected readonly pages: readonly Page[] = [
    { prefabName: 'p/m/pet/com/PCard', opensWith: FuncType.Pet, badge: RId.Pet_Tu_DSGL },
    { prefabName: 'p/m/pet/com/PCompd', opensWith: FuncType.Pet, badge: RId.Pet_TU_Jian },
  ];

  override init([tab, speciesId = 0]: Opening | [tab?: number]): void {
    this._dPetIId = speciesId;
    super.init([tab]);
  }

  override changeTab(tab?: CodexTab, opening?: unknown): void {
    super.changeTab(tab);
    const speciesId = (opening as Opening | undefined)?.[1];
    if (!speciesId) return;
    this._dPetIId = speciesId;
    this.tabs[CodexTab.cards].getComponentsInChildren(PCard)[0]?.initIId(speciesId);
  }
}
