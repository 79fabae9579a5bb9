import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { PetM } from '../../PetM';
import { DSGL } from './DSGL';

type Opening = [tab?: number, unused?: number, speciesOrItem?: number];

function gPetIdFromParam(id = 0): number | undefined {
  return PetM.I.chargePetEvo(id) ? id : PetM.I.chargeEvo(id)[0];
}

/** The evolution window. */
export class DSGLBig extends WinBig {
  declare static readonly I: DSGLBig | null;

  /** For a species that can evolve, or an item that an evolution costs. */
  static Show(tab = 0, speciesOrItem = 0): void {
    UIMgr.I.showWindowFrameBig<DSGLBig>({ prefabName: 'p/m/pet/DSGLBig', selectedIndex: tab }, tab, 0, speciesOrItem);
  }

  static Hide(): void {
    DSGLBig.I?.colse();
  }

  holder!: Node;

  override init(opening: Opening): void {
    this.changeTab(opening[0], opening);
  }

  override changeTab(tab = 0, opening?: unknown): void {
    super.changeTab(tab);
    const speciesId = gPetIdFromParam((opening as Opening | undefined)?.[2]);
    if (!speciesId) return;
    this.ChangeTitle(Config.I.getPetEvolution(speciesId)?.TitleName ?? '');
    const callFunc = (page: Node) => {
      for (const other of this.holder.children.filter((child) => child !== page)) other.destroy();
      page.need('', DSGL).show(speciesId);
    };
    UIMgr.I.createUi({ prefabName: 'p/m/pet/DSGL', parent: this.holder, callFunc });
  }

  ChangeTitle(text: string): void {
    this.winframe.setTitle(text);
  }
}
