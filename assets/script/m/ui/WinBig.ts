import type { SpriteFrame } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from './CmpBse';
import type { TabRecord, WinFrm } from './WinFrm';

/** Base of the view of a big tabbed window. */
export class WinBig extends CmpBse {
  static override readonly sealedAgainstLinks = true;

  /** The tab labels, separated by ",". */
  BtnStrs = '';
  /** Keeps `defultTitle` instead of showing the current tab's label. */
  dontChangeTitleByBtn = false;
  defultTitle = '';
  tempTitle = '';
  hideOnClose = false;
  /** Pictures in place of the tab labels, chosen and not chosen: as frames, or by path. */
  btnSprites: SpriteFrame[] = [];
  btnNoSprites: SpriteFrame[] = [];
  selImgList: string[] = [];
  noSelImgList: string[] = [];

  /** There from `init` on. */
  winframe!: WinFrm;
  data: TabRecord[] = [];
  prefabName = '';
  selectedIndex?: number;

  /** Runs before the tabs are built: the place to set `BtnStrs` from data. */
  OverBtns(): void {}

  /** Runs once the window stands in its frame, with the extra arguments of the opening call. */
  init(_args: unknown[]): void {}

  /** Runs when a tab is pressed, and when the open window is asked for again (then also with all arguments). */
  changeTab(index?: number, ..._rest: unknown[]): void {
    if (index !== undefined) this.winframe.setCurrentByIndex(index);
  }

  checkBtnDisplay(_index: number): boolean {
    return true;
  }

  /** The function that must be open for a tab, which shows a lock until then. */
  gateOf(_index: number): number | undefined {
    return undefined;
  }

  checkBtnClick(index: number): boolean {
    const gate = this.gateOf(index);
    return !gate || OpenLmtM.CalcLimit(gate);
  }

  /** The back button. */
  onClose(): void {
    this.colse();
  }

  override colse(): void {
    this.winframe?.colse();
    super.colse();
  }

  hideBtn(index: number): void {
    this.winframe?.showTab(index, false);
  }

  showBtn(index: number): void {
    this.winframe?.showTab(index, true);
  }

  /** Scrolls the tab bar to a tab. */
  srl2Bn(index = 0): void {
    this.winframe?.srlBtn(index);
  }

  showBG1(_shown: boolean): void {}
}
