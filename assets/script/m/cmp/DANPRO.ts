import type { Node } from '#engine';
import { DAM } from '#m/mgr/DAM';
import { CmpBse } from '#m/ui/CmpBse';
import { DAN } from './DAN';

/** Marks every child that its node gets as an atlas area, and lets the atlases go when those children have gone. */
export class DANPRO extends CmpBse {
  static override readonly settings: readonly string[] = ['key', 'childCount'];

  static addCom(node: Node, key: string, childCount = 0): DANPRO {
    return Object.assign(node.getOrAddComponent(DANPRO), { key, childCount });
  }

  key = '';
  /** How many children the node has when no view is in it. */
  childCount = 0;

  override onLoad(): void {
    this.node.on('child-added', this.mark, this);
    this.node.on('child-removed', this.releaseIfEmpty, this);
  }

  override onDestroy(): void {
    this.node.targetOff(this);
    DAM.I().releaseCite(this.key);
  }

  private mark(child: Node): void {
    const marker = child.getOrAddComponent(DAN);
    marker.key = this.key;
    marker._danState = true;
    // A marker that has loaded before will not count the key again.
    if (child.atlasArea) DAM.I().AddCite(this.key);
  }

  private releaseIfEmpty(): void {
    if (this.node.childrenCount <= this.childCount) DAM.I().releaseCite(this.key);
  }
}
