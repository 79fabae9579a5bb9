import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { PagedWindow } from '#s/com/v/PagedWindow';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { RId } from '#s/m/redDot/RId';
import { CultivationFn, CultivationTab } from '../ids';

/** The cultivation window: realm, rebirth and ascension. */
export class XXPan extends PagedWindow {
  declare static readonly I: XXPan | null;

  static Show(tab = CultivationTab.realm): void {
    UIMgr.I.showWindowFrameBig<XXPan>({ prefabName: UI_PH.XXPan, selectedIndex: tab }, tab);
  }

  static Close(): void {
    XXPan.I?.hide();
  }

  /** The last step of every guide in this window. */
  static wayBack(): GA {
    return { Node: XXPan.I?.winframe.btn_back, type: 1, tips: '返回', direct: 2, shape: 0, NCom: true };
  }

  protected readonly pages = [
    { prefabName: 'p/m/xiuXan/realm/RealmU', opensWith: CultivationFn.realm, badge: RId.XX_Sign_Rm },
    { prefabName: 'p/m/xiuXan/rebirt/Rebirt', opensWith: CultivationFn.rebirth, badge: RId.XX_Sign_Rb },
    { prefabName: 'p/m/xiuXan/flyUp/FlyUp', opensWith: CultivationFn.ascension, badge: RId.XX_FlyUp },
  ];

  override onDestroy(): void {
    GuideM.I.GuideDestroy([CultivationFn.door, CultivationFn.realm, CultivationFn.rebirth]);
  }

  protected override fill(page: Node, _tab: number, _opening: unknown, isNew: boolean): void {
    if (!isNew) Views.RealmU.of(page)?.refreshUI();
  }

  override checkBtnClick(tab: CultivationTab): boolean {
    return tab === CultivationTab.realm ? OpenLmtM.isOpen(CultivationFn.realm) : super.checkBtnClick(tab);
  }

  hide(): void {
    this.colse();
  }
}
