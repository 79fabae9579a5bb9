import { Decoration } from './Decoration';

/** A hint: an exclamation mark and a short text. */
export class tipIntro extends Decoration {
  aimAnchorX = 0;

  override start(): void {
    this.node.anchorX = this.aimAnchorX;
    this.lineUp(10);
    this.addPicture('img_tiShi', 'atlas/common/atlas/ui_szlb_bm_gantanhao');
    this.addText();
  }
}
