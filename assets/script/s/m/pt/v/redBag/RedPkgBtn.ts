import { CmpBse } from '#m/ui/CmpBse';
import { QQRedPkg } from './QQRedPkg';

/** The lobby button of the red packets. */
export class RedPkgBtn extends CmpBse {
  /** It keeps the first place of its row, where its parent stands for it. */
  override update(): void {
    const holder = this.node.parent;
    if (holder?.getSiblingIndex()) holder.setSiblingIndex(0);
  }

  open(): void {
    QQRedPkg.Show();
  }
}
