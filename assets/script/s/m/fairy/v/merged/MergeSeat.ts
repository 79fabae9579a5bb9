import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { getQualityColorString } from '#m/uts/colors';
import { FairyM } from '../../FairyM';
import { AWAKE_POSITIONS } from '../../ids';
import type { FayItm } from '../tips/FayItm';
import { formRows } from './MergedLook';

export const isLocked = (position: number) => AWAKE_POSITIONS.includes(position) && !FairyM.I.merge.PetAMergeAwake;

/** The name of the quality that unlocks the awakening positions. */
export const awakeColour = () => getQualityColorString(formRows().find(({ AwakePos }) => AwakePos > 0)?.Quality ?? 0);

/** One of the merged fairy's six positions. */
export class MergeSeat extends CmpBse {
  head!: FayItm;
  plus!: Node;
  lock!: Node;
  chosen!: Node;
  red!: Node;
  caption!: Label;

  show(position: number, isChosen = false): void {
    const model = FairyM.I;
    const entry = model.getFairyCfgById(model.fairyAt(position));
    this.head.node.active = !!entry;
    if (entry) this.head.upUi(entry, 0, 1);
    this.lock.active = isLocked(position);
    this.plus.active = !entry && !this.lock.active;
    this.chosen.active = isChosen;
    this.red.active = model.canFill(position);
    this.caption.string = AWAKE_POSITIONS.includes(position) ? '觉醒' : '合体';
  }
}
