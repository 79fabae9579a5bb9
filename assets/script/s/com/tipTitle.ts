import { Decoration } from './Decoration';

const ORNAMENT = 'atlas/common/atlas/img_huawen';

/** A title between two ornaments. */
export class tipTitle extends Decoration {
  override start(): void {
    this.lineUp(12.5);
    this.addPicture('img_huawen', ORNAMENT);
    this.addText();
    this.addPicture('img_huawen', ORNAMENT).scaleX = -1;
  }
}
