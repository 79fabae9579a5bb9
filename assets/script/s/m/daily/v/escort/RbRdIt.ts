/*
 * Fills one line of the robbery records and opens the revenge dialog for it. `setD` keeps the
 * record so that `avenge` can pass on the same one later.
 */
import type { Node, RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { inGreen } from '#m/uts/tints';
import type { RobbedRecord } from '#types/proto';
import { Revenge } from '../../ids';
import { ShenVM } from '../../ShenVM';
import { revengeGoods, richName, showGoods } from './looks';
import { SNRvg } from './SNRvg';

/** One robbery of the records, with what a revenge would bring. */
export class RbRdIt extends CmpBse {
  Des!: RichText;
  Bt_FC!: Node;
  FCCG!: Node;
  FCSB!: Node;
  cnt!: Node;

  private curD!: RobbedRecord;

  setD(record: RobbedRecord): void {
    this.curD = record;
    this.Bt_FC.active = record.Y === Revenge.open;
    this.FCCG.active = record.Y === Revenge.won;
    // Stands for whatever is neither open nor won, so exactly one of the three nodes is active.
    this.FCSB.active = !this.Bt_FC.active && !this.FCCG.active;
    this.Des.string =
      `<color=#b87743>战力为</c>${inGreen(record.Fv)}<color=#b87743>的</c><color=#0295e9>${richName(record)}</c>` +
      `<color=#b87743>抢夺了我的</c>${ShenVM.I.coloredName(record.I)}`;
    showGoods(this.cnt, revengeGoods(record));
  }

  avenge(): void {
    SNRvg.Show(this.curD);
  }
}
