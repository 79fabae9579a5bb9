import type { Node, Skeleton } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { showEntries } from '#s/com/item/itemLists';
import { SetM } from '#s/m/set/SetM';
import { MJTXM } from '../../MJTXM';

const HOSTED_MS = 2000;

/** The end of a stage, with its prize. */
export class MJOver extends CmpBse {
  static Show(prize = ''): void {
    MJTXM.I.mjOver = true;
    const onloadCall = (node: Node) => Object.assign(node.need('', MJOver), { prize });
    UIMgr.I.createUi({ prefabName: 'p/m/fuBen/mjtx/MJOver', parent: GmMgr.I.topUI, onloadCall });
  }

  bAnim!: Skeleton;
  prizeArea!: Node;
  nPrize!: Node;
  prize = '';

  override start(): void {
    this.bAnim.setAnimation('animation', false);
    this.bAnim.addAnimation('animation2', true);
    this.prizeArea.active = this.prize !== '';
    showEntries(this.nPrize, this.prize, { needName: true });
    if (SetM.I.AutoHelperState) this.after(HOSTED_MS, this.colse);
  }

  confirm(): void {
    this.colse();
    Views.MJMap.I?.close();
  }
}
