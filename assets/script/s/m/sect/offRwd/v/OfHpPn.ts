import type { Label, Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import type { XZXSHelpSlot } from '#types/proto';
import type { PtrHead } from '../PtrHead';
import { headOf } from '../pools';
import type { HeadBox } from './HeadBox';

/** A slot for one partner. A lent one is locked for a while. */
export class OfHpPn extends CmpBse {
  empty!: Node;
  box!: HeadBox;
  lock!: Node;
  countdown!: Label;
  head: PtrHead | null = null;

  private lockedUntil = 0;

  get isLock(): boolean {
    return this.lockedUntil > Now();
  }

  uptDt({ Id, Partner, LockedTimestamp }: XZXSHelpSlot): void {
    if (Id && Partner) this.uptDt1(headOf(Partner), LockedTimestamp);
    else this.reset();
  }

  uptDt1(head: PtrHead | null, lockedUntil = 0): void {
    this.head = head;
    this.lockedUntil = lockedUntil;
    this.empty.active = !head;
    this.box.node.active = Boolean(head);
    this.box.uptDt1(head);
    this.uptPerS();
  }

  reset(): void {
    this.uptDt1(null);
  }

  override uptPerS(): void {
    this.lock.active = this.isLock;
    if (this.isLock) this.countdown.string = toDateFormat(this.lockedUntil, 'H:i:s');
  }

  onTap(): void {
    if (this.isLock) MsgToast.Show('锁定状态');
    else if (this.head) E.I.onE(EId.XZXSParterCancel, this.head);
  }
}
