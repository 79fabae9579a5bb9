import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { PetM } from '../../PetM';
import { DSGL } from './DSGL';

type Opening = [tab?: number, unused?: number, speciesOrItem?: number];

function gPetIdFromParam(id = 0): number | undefined {
  return PetM.I.chargePetEvo(id) ? id : PetM.I.chargeEvo(id)[0];
}

/** The evolution window. */
export class DSGLBig extends PagedWindow<Opening> {
  declare static readonly I: DSGLBig | null;

  /** For a species that can evolve, or an item that an evolution costs. */
  static Show(tab = 0, speciesOrItem = 0): void {
    const options = { prefabName: 'p/m/pet/DSGLBig', selectedIndex: tab, showSui: true };
    UIMgr.I.showWindowFrameBig<DSGLBig>(options, tab, 0, speciesOrItem);
  }

  static Hide(): void {
    DSGLBig.I?.colse();
  }

  protected readonly pages = [{ prefabName: 'p/m/pet/DSGL', isBuiltAnew: true }];

  override changeTab(tab?: number, opening: Opening = []): void {
    const speciesId = gPetIdFromParam(opening[2]);
    if (!speciesId) return;
    this.winframe.setTitle(Config.I.getPetEvolution(speciesId)?.TitleName ?? '');
    super.changeTab(tab, [tab, 0, speciesId]);
  }

  protected override fill(page: Node, _tab: number, [, , speciesId = 0]: Opening): void {
    page.need('', DSGL).show(speciesId);
  }
}
