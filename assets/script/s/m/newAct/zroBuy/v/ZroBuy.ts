import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { isDotted } from '#m/ui/dotOf';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { ActM } from '#s/m/activy/ActM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { RushN } from '#s/m/xinFCB/RushN';
import { ZERO } from '../kinds';

const BADGE_AT = { x: 60, y: 30 };
const ZERO_TAB = 0;
const NONE = -1;

type Opening = [tab?: number, actId?: number];

/** The window of the zero-cost gifts, with a discount shop on each further tab. */
export class ZroBuy extends PagedWindow<Opening> {
  /** With the id of one of its activities. */
  static Show(actId = 0): void {
    if (actId) UIMgr.I.showWindowFrameBig<ZroBuy>({ prefabName: 'p/m/newAct/zroBuy/ZroBuy' }, 0, actId);
  }

  /** By tab; 0 for one without an activity. */
  actId: number[] = [];
  _tab = NONE;

  protected readonly pages = ['zeroGf/ZeroGf', 'prfGif/PrfGif', 'prfGif/PrfGif'].map((name) => ({
    prefabName: `p/m/newAct/zroBuy/${name}`,
  }));

  override start(): void {
    this.addE(EId.On_ActivityTimeChange, this.chActH);
  }

  override init([, actId = 0]: Opening): void {
    const store = ActM.I();
    const records = store.getChildActivitysByChild(actId).map((id) => store.getAcvitityData(id));
    const shown = records.filter(({ ActId }) => ActId && ActId !== ZERO.shop).sort((a, b) => a.Order - b.Order);
    this.actId = this.pages.map(() => 0);
    for (const { ActId, Order } of shown) this.actId[Math.max(Order - 1, 0)] = ActId;
    for (const tab of this.pages.keys()) this.winframe.showTab(tab, this.actId[tab] > 0);
    this.addRed();
    this.showFirst();
  }

  override changeTab(tab = ZERO_TAB): void {
    if (tab === this._tab || !this.actId[tab]) return;
    this._tab = tab;
    const badgeOf = tab === ZERO_TAB ? ZERO.shop : this.actId[tab];
    if (isDotted(this.winframe.btns[tab])) RushN.I.cHideRed(badgeOf);
    super.changeTab(tab);
  }

  /** When one has ended, the first that still runs is shown. */
  chActH(ended: readonly number[]): void {
    const gone = [...this.actId.keys()].filter((tab) => ended.includes(this.actId[tab]));
    for (const tab of gone) {
      this.actId[tab] = 0;
      this.hideBtn(tab);
    }
    if (gone.length) this.showFirst();
  }

  private showFirst(): void {
    const first = this.actId.findIndex(Boolean);
    if (first === NONE) this.colse();
    else this.changeTab(first);
  }

  private addRed(): void {
    for (const [tab, id] of this.actId.entries()) {
      const badge = tab === ZERO_TAB ? RId.Zero_Btn_Ye : RId.ActBase + id;
      if (id) RedDot.Add(badge, this.winframe.btns[tab], BADGE_AT);
    }
  }

  protected override fill(page: Node, tab: number): void {
    Views.ZeroGf.of(page)?.stData(this.actId[tab]);
    Views.PrfGif.of(page)?.stData(this.actId[tab]);
  }
}
