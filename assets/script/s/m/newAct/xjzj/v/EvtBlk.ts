import { Color, type Label, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { UIUtils } from '#m/uts/UIUtils';
import type { EventBlock } from '../XJZJM';

const ON = '#46ff69';
const OFF = '#fef4df';

/** One event of the overview. */
export class EvtBlk extends CmpBse {
  status!: Label;
  when!: Label;
  goBtn!: Node;
  note!: Node;

  private read: (() => EventBlock) | null = null;
  private go: (() => void) | null = null;
  private block: EventBlock | null = null;

  init(read: () => EventBlock, go: () => void): void {
    this.read = read;
    this.go = go;
    this.draw();
  }

  draw(): void {
    if (!this.read) return;
    this.block = this.read();
    const { status, isOn, when, canGo, rules } = this.block;
    this.status.string = status;
    this.status.node.color = Color.from(isOn ? ON : OFF);
    this.when.string = when;
    this.goBtn.active = canGo;
    this.note.active = rules !== '';
    UIUtils.shwBtnEff(this.goBtn, canGo);
    this.uptPerS();
  }

  /** It closes with its countdown. */
  override uptPerS(): void {
    const { end = 0 } = this.block ?? {};
    if (!end) return;
    if (end > Now()) this.when.string = toDateFormat(end, 'H:i:s');
    else this.draw();
  }

  onGo(): void {
    this.go?.();
  }

  showRules(): void {
    if (this.block) Views.Resume.Show(this.block.rules);
  }
}
