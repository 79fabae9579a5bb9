import { guarded, type Node } from '#engine';
import { DialogFrame } from './DialogFrame';
import type { MbBtn } from './MbBtn';

export { MbBtn } from './MbBtn';

/** The frame of a small dialog that brings its own buttons. */
export class WinFS1 extends DialogFrame {
  /** A second slot for the view, in front of the title plate. */
  content1!: Node;
  returnBtn!: Node;
  closeBtn: MbBtn | null = null;

  override onLoad(): void {
    super.onLoad();
    this.bindLeaving(this.returnBtn, this.onClose);
  }

  setData(title = '', closeBtn: MbBtn | null = null): void {
    this.closeBtn = closeBtn;
    this.offerTitle(title);
  }

  setBtnCancel(hide: boolean): void {
    this.returnBtn.active = !hide;
  }

  /** Draws the content over the title bar. */
  changeZIndex(): void {
    this.content.zIndex = this.titleBar.zIndex + 1;
  }

  /** Draws the title bar over the content. */
  reverZIndex(): void {
    this.titleBar.zIndex = this.content.zIndex + 1;
  }

  onClose(): void {
    this.call(this.closeBtn);
    this.colse();
  }

  onZhezhao(): void {
    guarded('veil', () => this.clickZhezhao?.());
    this.colse();
  }

  private get titleBar(): Node {
    return this.titleBg.parent as Node;
  }
}
