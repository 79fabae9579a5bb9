import { Component, DESIGN_SIZE, stage } from '#engine';
import { DialogFrame } from './DialogFrame';
import { growPath } from './TallPage';

/** Above and below a dialog, for the title plate and for what is behind. */
const MARGIN = 90;

/** The root of a dialog whose list would be cut although a tall screen has room: both get higher by what there is. */
export class TallDialog extends Component {
  static override readonly settings: readonly string[] = ['grows'];

  /** The path below the page's column; with blanks between, those of pages that show in turn. */
  grows = '';

  private isDone = false;

  override onEnable(): void {
    let frame: DialogFrame | null = null;
    for (let node = this.node.parent; node && !frame; node = node.parent) frame = node.getComponent(DialogFrame);
    const room = stage.size.height - 2 * MARGIN - this.node.height;
    const extra = Math.min(stage.size.height - DESIGN_SIZE.height, room);
    if (!frame || this.isDone || extra <= 0) return;
    this.isDone = true;
    const page = this.node.need('page');
    frame.content.height += extra;
    this.node.height += extra;
    page.height += extra;
    for (const path of this.grows.split(' ')) growPath(page, path, extra);
  }
}
