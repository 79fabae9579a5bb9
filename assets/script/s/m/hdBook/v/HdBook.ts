import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { existing } from '#m/uts/single';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { GuideM } from '#s/m/guide/GuideM';
import { MedalFn, type MedalPage } from '#s/m/medal/ids';
import { RId } from '#s/m/redDot/RId';
import { CardFn } from '../ids';

type Args = [tab?: number, page?: MedalPage];

const MEDALS = 1;
const TABS = [
  { opensWith: CardFn.handbook, badge: RId.Hb_Bk_Btn },
  { prefabName: 'p/m/medal/Medal', opensWith: MedalFn.medals, badge: RId.MEDAL_CANGET },
];

/** The handbook's window: the pictures and the medals. */
export class HdBook extends PagedWindow<Args> {
  static ShowMedals(page?: MedalPage): void {
    UIMgr.I.showWindowFrameBig<HdBook>({ prefabName: UI_PH.HdBook, selectedIndex: MEDALS }, MEDALS, page);
  }

  protected readonly pages = TABS;

  override onDestroy(): void {
    existing(GuideM)?.GuideDestroy([CardFn.handbook]);
  }

  protected override fill(page: Node, _tab: number, [, medalPage]: Args, isNew: boolean): void {
    if (isNew) Views.MedalUI.of(page)?.stData(medalPage);
  }

  override checkBtnDisplay(tab: number): boolean {
    return OpenLmtM.canShow(TABS[tab].opensWith);
  }

  /** Nothing is said about the closed pictures. */
  override checkBtnClick(tab: number): boolean {
    return tab === MEDALS ? super.checkBtnClick(tab) : OpenLmtM.isOpen(CardFn.handbook);
  }
}
