/*
 * Switches between four toggles that share three panels, whose pages are made on first use. The
 * two retrieval toggles follow the server's lists: a list without rows hides its toggle.
 */
import type { Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { FindKind } from '../../ids';
import { PraM } from '../../PraM';
import { PraN } from '../../PraN';
import { LazyPages, markTab } from '../pages';

/**
 * In the order of the toggle nodes. Day and week share panel 0, so a toggle's index is not its
 * panel; for these two the index is also the period that Practi expects, 0 or 1.
 */
const TOGGLES: { panel: number; badge: RId; finds?: FindKind }[] = [
  { panel: 0, badge: RId.Pra_MR },
  { panel: 0, badge: RId.Pra_MZ },
  { panel: 1, badge: RId.Daily_Res_Find, finds: FindKind.resources },
  { panel: 2, badge: RId.Daily_XL_Find, finds: FindKind.practice },
];

/** The practice tab: the day, the week, and the two retrievals while they have something. */
export class PracUI extends CmpBse {
  toggles: Node[] = [];
  panels: Node[] = [];

  private chosen = 0;
  private readonly pages = new LazyPages([
    'p/m/daily/practi/Practi',
    'p/m/daily/practi/ResFnd',
    'p/m/daily/practi/PraFnd',
  ]);

  override start(): void {
    for (const [index, toggle] of this.toggles.entries()) {
      RedDot.Add(TOGGLES[index].badge, toggle);
      UIMgr.I.clk(toggle, () => this.changeTab(index), this);
    }
    // The handlers are in place before the lists are requested, so no answer is missed.
    this.addE(EId.On_XL_RES_DAT, ({ List }) => this.offer(FindKind.resources, List.length > 0));
    this.addE(EId.On_XL_XL_DAT, ({ List }) => this.offer(FindKind.practice, List.length > 0));
    PraN.I.getResDat();
    PraN.I.getXLDat();
  }

  upUi(): void {
    this.changeTab(0);
  }

  changeTab(index: number): void {
    const { panel, badge, finds } = TOGGLES[index];
    this.chosen = index;
    markTab(this.toggles, index);
    // Reads chosen when the page has come, not the index of this call. If the player goes from day
    // to week while the page is loading, it opens on the week.
    this.pages.show(this.panels, panel, (page) => Views.Practi.of(page)?.upUI(this.chosen));
    // Only the retrievals are marked as seen when opened; the dots of day and week stay as they
    // are.
    if (!finds) return;
    PraM.I.markSeen(finds);
    RDM.I.ChgSta(badge, false);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  private offer(kind: FindKind, hasRows: boolean): void {
    const index = TOGGLES.findIndex(({ finds }) => finds === kind);
    this.toggles[index].active = hasRows;
    // The open tab must not vanish under the player, so the day takes its place.
    if (!hasRows && this.chosen === index) this.changeTab(0);
  }
}
