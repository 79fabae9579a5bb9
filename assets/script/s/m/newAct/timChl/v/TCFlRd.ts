import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { getDarkNamecolor } from '#m/uts/colors';
import { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { LimitTimeFightStep } from '#types/proto';

const NEXT_QUALITY = 6;
const PLAIN = '#8d4a2c';

/** A floor in the strip of the challenge. */
export class TCFlRd extends CmpBse {
  floor!: Label;
  drop!: Node;
  passed!: Node;
  selected!: Node;

  private step: LimitTimeFightStep | null = null;
  private onPick: ((floor: number) => void) | null = null;

  setData(step: LimitTimeFightStep, passed: number, onPick: (floor: number) => void): void {
    this.step = step;
    this.onPick = onPick;
    this.floor.string = `第${step.Idx}层`;
    this.floor.node.color = passed + 1 === step.Idx ? getDarkNamecolor(NEXT_QUALITY) : PLAIN;
    const [first] = step.Prize;
    BgItem.fillSlot(this.drop, first ? { IId: first.ItemId, N: first.ItemNum } : null, { ...BARE, needLink: false });
    this.passed.active = passed >= step.Idx;
  }

  setSelect(on: boolean): void {
    this.selected.active = on;
  }

  tap(): void {
    if (this.step) this.onPick?.(this.step.Idx);
  }
}
