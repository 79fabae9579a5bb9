import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { existing } from '#m/uts/single';
import { GuideM } from '#s/m/guide/GuideM';
import { MedalFn, type MedalPage } from '#s/m/medal/ids';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { CardFn } from '../ids';

type Args = [tab?: number, page?: MedalPage];

const MEDALS = 1;
const TABS = [
  { opensWith: CardFn.handbook, badge: RId.Hb_Bk_Btn },
  { opensWith: MedalFn.medals, badge: RId.MEDAL_CANGET },
];

/** The handbook's window: the pictures and the medals. */
export class HdBook extends WinBig {
  static ShowMedals(page?: MedalPage): void {
    UIMgr.I.showWindowFrameBig<HdBook>({ prefabName: UI_PH.HdBook, selectedIndex: MEDALS }, MEDALS, page);
  }

  tabs: Node[] = [];

  private hasMedals = false;

  override init(args: Args): void {
    this.changeTab(args[0], args);
    for (const [tab, { opensWith, badge }] of TABS.entries()) {
      this.winframe.showTab(tab, OpenLmtM.canShow(opensWith));
      RedDot.Add(badge, this.winframe.btns[tab]);
    }
  }

  override onDestroy(): void {
    existing(GuideM)?.GuideDestroy([CardFn.handbook]);
  }

  override changeTab(wanted = 0, [, page]: Args = []): void {
    const tab = wanted in TABS ? wanted : 0;
    for (const [at, holder] of this.tabs.entries()) holder.active = at === tab;
    super.changeTab(tab);
    if (tab !== MEDALS || this.hasMedals) return;
    this.hasMedals = true;
    const callFunc = (node: Node) => Views.MedalUI.of(node)?.stData(page);
    UIMgr.I.createUi({ prefabName: 'p/m/medal/Medal', parent: this.tabs[MEDALS], callFunc });
  }

  /** Nothing is said about the closed pictures. */
  override checkBtnClick(tab: number): boolean {
    return tab === MEDALS ? super.checkBtnClick(tab) : OpenLmtM.isOpen(CardFn.handbook);
  }

  override gateOf(tab: number): number | undefined {
    return TABS[tab].opensWith;
  }
}
