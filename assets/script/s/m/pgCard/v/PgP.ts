import type { Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { Now } from '#m/uts/serverClock';
import { RedDot } from '#s/m/redDot/RedDot';
import { PgPRed } from '#s/m/redDot/RId';
import { PgType } from '../ids';
import { PgM } from '../PgM';
import { PgN } from '../PgN';
import { CardPage } from './CardPage';

const PAGES = ['PgWeek', 'PgMont', 'PgRole'];
const CARDS = ['WeekCard', 'MonthCard', 'LifeCard'] as const;

/** The window of the three privilege cards. */
export class PgP extends WinBig {
  static Show(tab = PgType.WeekCard): void {
    UIMgr.I.showWindowFrameBig<PgP>({ prefabName: UI_PH.PgP }, tab);
  }

  tabs: Node[] = [];
  private readonly asked = new Set<number>();

  override init([tab]: [number?]): void {
    for (const [index, badge] of PgPRed.entries()) RedDot.Add(badge, this.winframe.btns[index]);
    this.addE(EId.On_RoleAttr_Change, this.upPan);
    PgN.I.CSOpenCard();
    this.changeTab(tab);
  }

  override onDestroy(): void {
    E.I.onE(EId.On_PGCard_Close);
  }

  override changeTab(wanted = 0): void {
    const tab = this.canSPage(wanted in PAGES ? wanted : 0);
    for (const [index, holder] of this.tabs.entries()) holder.active = index === tab;
    PgM.I.setIsClk(tab);
    super.changeTab(tab);
    if (this.asked.has(tab)) this.tabs[tab].children[0]?.getComponent(CardPage)?.upUi();
    else UIMgr.I.createUi({ prefabName: `p/m/pgCard/${PAGES[tab]}`, parent: this.tabs[tab] });
    this.asked.add(tab);
  }

  /** The week card is sold once, so its tab goes when it has run out. */
  canSPage(wanted: number): number {
    const end = PgM.I.getIsWCard();
    const isOver = end !== 0 && end < Now();
    this.winframe.showTab(PgType.WeekCard, !isOver);
    return isOver && wanted === PgType.WeekCard ? PgType.MonthCard : wanted;
  }

  /** A card that has just been bought comes forward. */
  upPan(changed: Partial<Record<(typeof CARDS)[number], number>>): void {
    const tab = CARDS.findLastIndex((card) => changed[card]);
    if (tab >= 0) this.changeTab(tab);
  }
}
