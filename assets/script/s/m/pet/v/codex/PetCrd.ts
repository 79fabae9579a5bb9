import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { type Page, PagedWindow } from '#s/com/v/PagedWindow';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import { CodexTab } from '../../kinds';
import { PCard } from './PCard';

type Opening = [tab?: CodexTab, speciesId?: number];

/** The codex of all species, and their fragments. */
export class PetCrd extends PagedWindow<Opening> {
  static Show(tab = CodexTab.cards, speciesId = 0): void {
    UIMgr.I.showWindowFrameBig<PetCrd>({ prefabName: 'p/m/pet/PetCrd' }, tab, speciesId);
  }

  /** The species to show first, or 0. */
  _dPetIId = 0;

  protected readonly pages: readonly Page[] = [
    { prefabName: 'p/m/pet/com/PCard', opensWith: FuncType.Pet, badge: RId.Pet_Tu_DSGL },
    { prefabName: 'p/m/pet/com/PCompd', opensWith: FuncType.Pet, badge: RId.Pet_TU_Jian },
  ];

  override changeTab(tab?: CodexTab, opening?: Opening): void {
    this._dPetIId = opening?.[1] || this._dPetIId;
    super.changeTab(tab, opening);
  }

  /** A new page asks for the species when it starts. */
  protected override fill(page: Node, _tab: CodexTab, [, speciesId]: Opening, isNew: boolean): void {
    if (speciesId && !isNew) page.getComponent(PCard)?.initIId(speciesId);
  }
}
