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

  /** What it has taken so far. */
  private extra = 0;

  override onEnable(): void {
    stage.on('resize', this.fit, this);
    this.fit();
  }

  override onDisable(): void {
    stage.off('resize', this.fit, this);
  }

  private fit(): void {
    let frame: DialogFrame | null = null;
    for (let node = this.node.parent; node && !frame; node = node.parent) frame = node.getComponent(DialogFrame);
    const room = stage.size.height - 2 * MARGIN - this.node.height + this.extra;
    const extra = Math.max(0, Math.min(stage.size.height - DESIGN_SIZE.height, room));
    const by = extra - this.extra;
    if (!frame || by === 0) return;
    this.extra = extra;
    const page = this.node.need('page');
    for (const node of [frame.content, this.node, page]) node.height += by;
    for (const path of this.grows.split(' ')) growPath(page, path, by);
  }
}
