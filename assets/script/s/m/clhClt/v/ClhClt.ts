import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RId } from '#s/m/redDot/RId';

/** The collections: an outfit, groups of keepsakes, and suits. */
export class ClhClt extends PagedWindow {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<ClhClt>({ prefabName: 'p/m/clhClt/ClhClt' }, tab);
  }

  protected readonly pages = [
    { prefabName: 'p/m/clhClt/ClhXS', badge: RId.CJ_XS, isBuiltAnew: true },
    { prefabName: 'p/m/clhClt/ClhGL', badge: RId.ActBase + 202, isBuiltAnew: true },
    { prefabName: 'p/m/clhClt/ClhFX', isBuiltAnew: true },
  ];
}
