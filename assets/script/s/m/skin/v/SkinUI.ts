import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { RId } from '#s/m/redDot/RId';
import { SkinFn } from '../ids';
import { SKINTYPE } from '../kinds';
import { type Opening, WardrobeWindow } from './WardrobeWindow';

const opensWith = SkinFn.fashion;

/** The fashion window: single skins and three kinds of suits. */
export class SkinUI extends WardrobeWindow {
  static Show(...opening: Opening): void {
    UIMgr.I.showWindowFrameBig<SkinUI>({ prefabName: UI_PH.Skin }, ...opening);
  }

  protected readonly pages = [
    { prefabName: 'p/m/skin/Skin', kind: SKINTYPE.SZ, badge: RId.SKin_SZ_Bt, opensWith },
    { prefabName: 'p/m/skin/SknSZT', kind: SKINTYPE.SZT, badge: RId.Skin_SZTZ, opensWith },
    { prefabName: 'p/m/skin/SknXan', kind: SKINTYPE.HD, badge: RId.Skin_HDTZ, opensWith },
    { prefabName: 'p/m/skin/SknYYT', kind: SKINTYPE.YYT, badge: RId.Skin_YYTZ },
  ];
}
