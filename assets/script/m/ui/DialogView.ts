import type { Size } from '#engine';
import { CmpBse } from './CmpBse';

export const DEFAULT_TITLE = '提示';

/** What the views of middle windows, small dialogs and result dialogs share. */
export abstract class DialogView extends CmpBse {
  static override readonly sealedAgainstLinks = true;

  title = DEFAULT_TITLE;
  hideOnClose = false;
  prefabName = '';

  protected abstract readonly defaultSize: Size;
  private askedSize: Size | undefined;

  /** Of the whole dialog: as the opening call asks, else that of the layout's root, else the default of its kind. */
  get size(): Size {
    return this.askedSize ?? (this.node.width > 0 ? this.node.getContentSize() : this.defaultSize);
  }

  set size(size: Size | undefined) {
    this.askedSize = size;
  }

  protected abstract get ownFrame(): CmpBse | undefined;

  /** Closes the frame, and with it the view. */
  override colse(): void {
    if (this.ownFrame) this.ownFrame.colse();
    else super.colse();
  }
}
