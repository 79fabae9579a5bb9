import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { WorldStrFormat } from '#m/uts/texts';
import { DragM } from '#s/m/newAct/shenYu/vein/DragM';
import type { PtrHead } from '../PtrHead';
import { SectORM } from '../SectORM';
import type { HeadBox } from './HeadBox';

const OWNER_LETTERS = 3;

function whyFull(): string {
  const { currTaskData, tskSltPtrNum, isHelpFull } = SectORM.I;
  if (currTaskData && tskSltPtrNum >= currTaskData.PartnerNum) return '上阵伙伴已到上限!';
  if (isHelpFull) return '协助伙伴已到上限!';
  return DragM.I.isPartnerCountFull() ? '协战伙伴已到上限!' : '';
}

/** A partner that can be chosen. */
export class OHPItm extends CmpBse {
  box!: HeadBox;
  owner!: Label;
  selected!: Node;
  lock!: Node;

  /** Told when a locked one is tapped. */
  lockHint = '';

  private head: PtrHead | null = null;

  uptDt(head: PtrHead, selected = false, locked = false): void {
    this.head = head;
    this.box.uptDt1(head);
    const letters = [...head.OwnName];
    const name = letters.length > OWNER_LETTERS ? `${letters.slice(0, OWNER_LETTERS).join('')}...` : head.OwnName;
    this.owner.string = head.OwnId && head.OwnId !== RoleM.I.d.UserId && name ? WorldStrFormat(head.World) + name : '';
    this.selected.active = selected && !locked;
    this.lock.active = locked;
  }

  onTap(): void {
    if (this.lock.active && this.lockHint) MsgToast.Show(this.lockHint);
    if (!this.head || this.lock.active) return;
    const wasSelected = this.selected.active;
    const refusal = wasSelected ? '' : whyFull();
    if (refusal) return void MsgToast.Show(refusal);
    this.selected.active = !wasSelected;
    E.I.onE(wasSelected ? EId.XZXSParterCancel : EId.XZXSParterSelect, this.head);
  }
}
