import { Node } from '#engine';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { XtRed } from '#s/m/redDot/RId';
import { SkinFn } from '#s/m/skin/ids';
import { FayBoyFn, FayBoyTab, Growth } from '../ids';
import { demandAny } from '../opening';
import { FyByUg } from './FyByUg';

type Opening = [tab?: FayBoyTab, skinId?: number, seeksBadge?: boolean];

const FUNCTIONS = [FayBoyFn.level, FayBoyFn.stage, FayBoyFn.drugs, FayBoyFn.toys, SkinFn.fairyBoyPotential];
const PAGES = ['FyByUg', 'FyByUg', 'FyByMd', 'FyByTy', 'FyBPtn'];

/** The window of the fairy boys: levels, stages, drugs, toys and potential. */
export class FayBoy extends WinBig {
  static Show(tab = FayBoyTab.level, skinId = 0): void {
    UIMgr.I.showWindowFrameBig<FayBoy>({ prefabName: UI_PH.FayBoy, selectedIndex: tab }, tab, skinId);
  }

  _tabX = FayBoyTab.level;
  /** The skin that the potential page starts with. */
  dSkinExtId = 0;

  override init(args: Opening): void {
    for (const [tab, badge] of XtRed.entries()) RedDot.Add(badge, this.winframe.btns[tab]);
    this.changeTab(0, args);
  }

  /** With `args` the window is being opened, or asked for again. */
  override changeTab(pressed = 0, args?: Opening): void {
    const tab = args ? this.tabOf(args) : pressed;
    this._tabX = tab;
    this.dSkinExtId = args?.[1] ?? 0;
    const stale = this.node.getChildByName(PAGES[FayBoyTab.potential]);
    stale?.removeFromParent();
    stale?.destroy();
    for (const holder of this.node.children) holder.active = holder.name === PAGES[tab];
    if (this.node.getChildByName(PAGES[tab])) this.showMode();
    else this.load(tab);
    super.changeTab(tab);
  }

  override gateOf(tab: number): number | undefined {
    return FUNCTIONS[tab];
  }

  override checkBtnClick(tab: number): boolean {
    return super.checkBtnClick(tab) && (tab !== FayBoyTab.potential || demandAny());
  }

  private tabOf([wanted = FayBoyTab.level, , seeksBadge]: Opening): FayBoyTab {
    const tab = wanted in PAGES ? wanted : FayBoyTab.level;
    if (!seeksBadge || RDM.I.isRed(XtRed[tab])) return tab;
    const lit = XtRed.findIndex((badge, at) => this.winframe.btns[at].active && RDM.I.isRed(badge));
    return lit >= 0 ? lit : tab;
  }

  /** The holder stands at once, so that a page is asked for once, and a late one goes with its holder. */
  private load(tab: FayBoyTab): void {
    const parent = new Node(PAGES[tab]);
    this.node.addChild(parent);
    const callFunc = (page: Node) => {
      if (tab === FayBoyTab.potential) Views.FyBPtn.of(page)?.stData(this.dSkinExtId);
      else this.showMode();
    };
    UIMgr.I.createUi({ prefabName: `p/m/fayBoy/${PAGES[tab]}`, parent, callFunc });
  }

  /** The other pages keep themselves up to date. */
  private showMode(): void {
    const page = this.node.getChildByName(PAGES[FayBoyTab.level])?.children.at(0)?.getComponent(FyByUg);
    page?.stData(this._tabX === FayBoyTab.stage ? Growth.stage : Growth.level);
  }
}
