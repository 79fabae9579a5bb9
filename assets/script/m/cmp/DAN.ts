import { DAM } from '#m/mgr/DAM';
import { CmpBse } from '#m/ui/CmpBse';

const PER_WINDOW = 'windowFrame';

/** Marks an area whose small pictures share atlases. An empty key shields its area from a marker further up. */
export class DAN extends CmpBse {
  static override readonly settings: readonly string[] = ['key'];

  key = '';
  /** Set when a `DANPRO` added the marker, and answers for giving the key back. */
  _danState = false;

  override onLoad(): void {
    if (this.key === PER_WINDOW) {
      this.key += Date.now();
    } else if (this.key && !DAM.I().whiteList.includes(this.key)) {
      this.key = '';
      this.destroy();
      return;
    }
    this.node.atlasArea = this;
    DAM.I().AddCite(this.key);
  }

  override onDestroy(): void {
    if (!this._danState) DAM.I().DelCite(this.key);
  }
}
