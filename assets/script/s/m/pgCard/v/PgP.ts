import type { Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { PgPRed } from '#s/m/redDot/RId';
import { PgType } from '../ids';
import { PgM } from '../PgM';
import { PgN } from '../PgN';
import { CardPage } from './CardPage';

const CARDS = ['WeekCard', 'MonthCard', 'LifeCard'] as const;

/** The window of the three privilege cards. */
export class PgP extends PagedWindow {
  static Show(tab = PgType.WeekCard): void {
    UIMgr.I.showWindowFrameBig<PgP>({ prefabName: UI_PH.PgP }, tab);
  }

  protected readonly pages = ['PgWeek', 'PgMont', 'PgRole'].map((name, tab) => ({
    prefabName: `p/m/pgCard/${name}`,
    badge: PgPRed[tab],
  }));

  override init(opening: [tab?: number]): void {
    this.addE(EId.On_RoleAttr_Change, this.upPan);
    PgN.I.CSOpenCard();
    super.init(opening);
  }

  override onDestroy(): void {
    E.I.onE(EId.On_PGCard_Close);
  }

  override changeTab(wanted = 0): void {
    const tab = this.canSPage(wanted in this.pages ? wanted : 0);
    PgM.I.setIsClk(tab);
    super.changeTab(tab);
  }

  protected override fill(page: Node, _tab: number, _opening: unknown, isNew: boolean): void {
    if (!isNew) page.getComponent(CardPage)?.upUi();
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
