import type { Node } from '#engine';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';

export enum StagePage {
  stage,
  idle,
}

const PAGES = ['p/m/guanKa/GuanKa', UI_PH.OnHook];

/** The stage window: the stage panel or the idle panel. */
export class GkaPan extends WinBig {
  declare static readonly I: GkaPan | null;

  static Show(page = StagePage.stage): void {
    UIMgr.I.showWindowFrameBig<GkaPan>({ prefabName: UI_PH.GkaPan }, page);
  }

  /** The holders of the pages. */
  tabs: Node[] = [];
  private readonly asked = new Set<StagePage>();

  override init([page]: [StagePage?]): void {
    this.changeTab(page);
  }

  override changeTab(wanted?: number): void {
    const page = wanted === StagePage.idle ? StagePage.idle : StagePage.stage;
    this.tabs.forEach((holder, index) => {
      holder.active = index === page;
      this.winframe.showTab(index, index === page);
    });
    super.changeTab(page);
    if (this.asked.has(page)) return;
    this.asked.add(page);
    UIMgr.I.createUi({ prefabName: PAGES[page], parent: this.tabs[page] });
  }

  hide(): void {
    this.colse();
  }
}
