import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { GuideM } from '#s/m/guide/GuideM';
import { RId } from '#s/m/redDot/RId';
import { BossM } from '../BossM';
import { BossN } from '../BossN';
import { BOSS_PAGES, BossFn } from '../ids';
import { pageOn, SubTabs } from './SubTabs';

type Opening = [tab?: number, subTab?: number, param?: number, opened?: () => void];

const TABS = [
  { prefabName: 'p/m/boss/CSBoss', opensWith: BossFn.personal, badge: RId.Boss_CurLabel },
  { prefabName: 'p/m/boss/CrSBos', opensWith: BossFn.home, badge: RId.Boss_CrLabel, usual: 1 },
  { prefabName: 'p/m/boss/exmChl/ExmChl', opensWith: BossFn.extreme, badge: RId.ExmGft_tab },
  { prefabName: 'p/m/boss/ttBoss/TTBoss', opensWith: BossFn.skyTower, badge: RId.TTBoss_Tab },
  { prefabName: 'p/m/boss/rnkCpt/RnkCpt', opensWith: BossFn.rankChallenge, badge: RId.BDJJ_Tab },
  { prefabName: 'p/m/boss/ItmDrp', opensWith: BossFn.drops },
];
const GUIDED = [BossFn.personal, BossFn.vip, BossFn.multi, BossFn.home, BossFn.bounty, BossFn.extreme];

/** The boss window: one tab for each group of boss kinds. */
export class BossP extends PagedWindow<Opening> {
  declare static readonly I: BossP | null;

  static Show(tab = 0, subTab?: number, param = 0, opened?: () => void): void {
    UIMgr.I.showWindowFrameBig<BossP>({ prefabName: UI_PH.BossP }, tab, subTab, param, opened);
  }

  protected readonly pages = TABS;

  override init(opening: Opening): void {
    if (OpenLmtM.isOpen(BossFn.multi) && !BossM.I.mBosArr.length) BossN.I.C2SMBI();
    super.init(opening);
  }

  override checkBtnDisplay(tab: number): boolean {
    return OpenLmtM.canShow(TABS[tab].opensWith);
  }

  override changeTab(tab?: number, opening?: Opening): void {
    super.changeTab(tab, opening);
    opening?.[3]?.();
  }

  protected override fill(page: Node, tab: number, [, subTab, param = 0]: Opening): void {
    pageOn(page).chgTab?.(subTab ?? TABS[tab].usual ?? 0, param);
    this.guideOn(tab);
  }

  override onClose(): void {
    this.colse();
    GuideM.I.GuideDestroy(GUIDED);
  }

  /** Whether this kind's page is in front. */
  shows(kind: BossFn): boolean {
    const [tab, subTab] = BOSS_PAGES[kind];
    return Boolean(this.tabs[tab]?.active) && (this.rowOf(tab)?.curIdx ?? 0) === subTab;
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
