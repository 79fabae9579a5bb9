import type { Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { PartnerKind } from '../../ids';
import type { PtrHead } from '../PtrHead';
import { SectORM } from '../SectORM';
import { SectORN } from '../SectORN';
import { OfHpPn } from './OfHpPn';
import { OHPItm } from './OHPItm';

/** So many slots stand side by side at their full size. */
const SLOTS_ACROSS = 5;

/** Base of a dialog in which partners are picked from a list into slots. */
export abstract class PartnerBoard extends WinSm<WinFS1> {
  slots!: Node;
  taskPtrArr: OfHpPn[] = [];
  list!: List;
  nobody!: Node;

  protected kind = PartnerKind.pet;
  private listData: PtrHead[] = [];

  protected get heads(): PtrHead[] {
    return this.taskPtrArr.flatMap(({ head }) => head ?? []);
  }

  chooseKind({ node }: Toggle): void {
    this.kind = Number(node.name) + 1;
    this.showCandidates();
  }

  listRender(item: Node, index: number): void {
    const head = this.listData[index];
    const cell = item.need('', OHPItm);
    cell.lockHint = this.lockHint(head);
    cell.uptDt(
      head,
      this.heads.some((each) => each.is(head)),
      this.isLocked(head),
    );
  }

  /** Why a partner is locked, for whoever taps it. */
  protected lockHint(_head: PtrHead): string {
    return '';
  }

  protected abstract isLocked(head: PtrHead): boolean;
  protected abstract onSlotsChanged(): void;

  protected candidates(): PtrHead[] {
    return SectORM.I.getDataByType(this.kind);
  }

  /** Empties them. */
  protected showSlots(count: number): void {
    this.taskPtrArr = [];
    showEach(this.slots, Array.from({ length: count }), (node, _, at) => {
      const slot = node.need('', OfHpPn);
      node.name = `slot${at + 1}`;
      slot.reset();
      this.taskPtrArr.push(slot);
    });
    this.slots.scale = Math.min(1, SLOTS_ACROSS / Math.max(count, 1));
  }

  protected place(heads: readonly PtrHead[]): void {
    for (const [at, slot] of this.taskPtrArr.entries()) slot.uptDt1(heads[at] ?? null);
    this.changed();
  }

  protected begin(slots: number): void {
    this.showSlots(slots);
    this.addE(EId.XZXSParterSelect, this.put);
    this.addE(EId.XZXSParterCancel, this.takeOut);
    this.addEach([EId.On_S2CAllPet2, EId.On_Fairy_List, EId.UptOtherHelpPartner], this.showCandidates);
    SectORN.I.CSAllPet2();
    SectORN.I.C2SUserPetA();
    this.showCandidates();
  }

  protected showCandidates(): void {
    this.listData = this.candidates();
    this.nobody.active = this.listData.length === 0;
    this.list.numItems = this.listData.length;
  }

  protected changed(): void {
    this.list.updateAll();
    this.onSlotsChanged();
  }

  private put(head: PtrHead): void {
    this.taskPtrArr.find((slot) => !slot.head)?.uptDt1(head);
    this.changed();
  }

  private takeOut(head: PtrHead): void {
    const slot = this.taskPtrArr.find((each) => each.head?.is(head));
    if (slot?.isLock) MsgToast.Show('锁定状态');
    else slot?.reset();
    this.changed();
  }
}
