/*
 * Opens the big window frame on one of two pages, the stage panel by default, and marks the
 * matching tab when the page changes.
 */
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';

export enum StagePage {
  stage,
  idle,
}

/** The stage window: the stage panel or the idle panel. */
export class GkaPan extends PagedWindow {
  declare static readonly I: GkaPan | null;

  static Show(page = StagePage.stage): void {
    UIMgr.I.showWindowFrameBig<GkaPan>({ prefabName: UI_PH.GkaPan }, page);
  }

  /**
   * The order follows StagePage, whose values serve as indexes: stage 0, idle 1.
   */
  protected readonly pages = [{ prefabName: 'p/m/guanKa/GuanKa' }, { prefabName: UI_PH.OnHook }];

  override changeTab(page = StagePage.stage): void {
    for (const tab of this.pages.keys()) this.winframe.showTab(tab, tab === page);
    super.changeTab(page);
  }

  hide(): void {
    this.colse();
  }
}
