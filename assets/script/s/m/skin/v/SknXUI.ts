import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { RId } from '#s/m/redDot/RId';
import { SkinFn } from '../ids';
import { SKINTYPE } from '../kinds';
import { type Opening, WardrobeWindow } from './WardrobeWindow';

/** The window of the two lines of immortal outfits. */
export class SknXUI extends WardrobeWindow {
  static Show(...opening: Opening): void {
    UIMgr.I.showWindowFrameBig<SknXUI>({ prefabName: UI_PH.SknXUI }, ...opening);
  }

  protected readonly pages = [
    { prefabName: 'p/m/skin/SknXan', kind: SKINTYPE.XZ, badge: RId.Skin_XZ, opensWith: SkinFn.outfit },
    { prefabName: 'p/m/skin/SknRYXan', kind: SKINTYPE.RYXZ, badge: RId.Skin_RYXZ },
  ];
}
