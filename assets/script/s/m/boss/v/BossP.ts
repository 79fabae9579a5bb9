import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { GuideM } from '#s/m/guide/GuideM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { BossM } from '../BossM';
import { BossN } from '../BossN';
import { BOSS_PAGES, BossFn } from '../ids';
import { PageHolders } from './PageHolders';
import { SubTabs } from './SubTabs';

type Opening = [tab?: unknown, subTab?: unknown, param?: unknown, opened?: () => void];

const TABS = [
  { gate: BossFn.personal, page: 'CSBoss', badge: RId.Boss_CurLabel },
  { gate: BossFn.home, page: 'CrSBos', badge: RId.Boss_CrLabel, usual: 1 },
  { gate: BossFn.extreme, page: 'exmChl/ExmChl', badge: RId.ExmGft_tab },
  { gate: BossFn.skyTower, page: 'ttBoss/TTBoss', badge: RId.TTBoss_Tab },
  { gate: BossFn.rankChallenge, page: 'rnkCpt/RnkCpt', badge: RId.BDJJ_Tab },
  { gate: BossFn.drops, page: 'ItmDrp' },
];
const GUIDED = [BossFn.personal, BossFn.vip, BossFn.multi, BossFn.home, BossFn.bounty, BossFn.extreme];

const numberOr = (value: unknown, usual: number) => (typeof value === 'number' ? value : usual);

/** The boss window: one tab for each group of boss kinds. */
export class BossP extends WinBig {
  declare static readonly I: BossP | null;

  static Show(tab = 0, subTab?: number, param = 0, opened?: () => void): void {
    UIMgr.I.showWindowFrameBig<BossP>({ prefabName: UI_PH.BossP }, tab, subTab, param, opened);
  }

  tabs: Node[] = [];

  private readonly pages = new PageHolders();

  override init(args: Opening): void {
    if (OpenLmtM.isOpen(BossFn.multi) && !BossM.I.mBosArr.length) BossN.I.C2SMBI();
    TABS.forEach(({ gate, badge }, index) => {
      if (badge) RedDot.Add(badge, this.winframe.btns[index]);
      if (!OpenLmtM.canShow(gate)) this.hideBtn(index);
    });
    this.changeTab(numberOr(args[0], 0), args);
  }

  override changeTab(wanted = 0, args?: Opening): void {
    const [, subTab, param, opened] = Array.isArray(args) ? args : [];
    const tab = wanted in TABS ? wanted : 0;
    const { page, usual = 0 } = TABS[tab];
    this.pages.show(this.tabs, tab, `p/m/boss/${page}`, (shown) => {
      shown.chgTab?.(numberOr(subTab, usual), numberOr(param, 0));
      this.guideOn(tab);
    });
    super.changeTab(tab);
    opened?.();
  }

  override gateOf(tab: number): number | undefined {
    return TABS[tab].gate;
  }

  override onClose(): void {
    this.colse();
    GuideM.I.GuideDestroy(GUIDED);
  }

  /** Whether this kind's page is in front. */
  shows(kind: BossFn): boolean {
    const [tab, subTab] = BOSS_PAGES[kind];
    return this.tabs[tab].active && (this.rowOf(tab)?.curIdx ?? 0) === subTab;
  }

  private rowOf(tab: number): SubTabs | null | undefined {
    return this.tabs[tab].children[0]?.getComponent(SubTabs);
  }

  /** The window opens at its first page. A guide that teaches another one points at the tabs that lead there. */
  private guideOn(shown: number): void {
    const kind = GuideM.I.funcId;
    if (!GUIDED.includes(kind) || GuideM.I.getTaskS() || this.shows(kind)) return;
    const [tab, subTab] = BOSS_PAGES[kind as BossFn];
    GuideM.I.secondOpen([{ Node: tab === shown ? this.rowOf(tab)?.btn_tab[subTab].node : this.winframe.btns[tab] }]);
  }
}
