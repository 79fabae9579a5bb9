import { CmpBse } from '#m/ui/CmpBse';
import { PARTS } from '#s/com/equip/kinds';
import type { MergedPage } from '../../ids';
import type { FCEqIt } from './FCEqIt';

/** The six parts, on both sides of a page's picture. */
export class FyCxTp extends CmpBse {
  cells: FCEqIt[] = [];

  /** Part 0 marks none. */
  upUi(page: MergedPage, selectPart = 0): void {
    for (const part of PARTS) {
      this.cells[part - 1].upUi(part, page);
      this.cells[part - 1].nSelected.active = part === selectPart;
    }
  }
}
