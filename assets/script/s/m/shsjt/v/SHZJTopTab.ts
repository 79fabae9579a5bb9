import { act, type Label, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { PhotoInfo } from '#types/proto';
import { type Entry, SHSJTM } from '../SHSJTM';
import { showBatUnitHead } from './units';

const PULSE = { seconds: 0.4, scale: 1.2 };

/** The tab of one entry: its head, level and badge. */
export class SHZJTopTab extends CmpBse {
  headBox!: Node;
  lvLab!: Label;
  sltMk!: Node;
  RedDotNd!: Node;

  private index = 0;
  private sltCall!: (index: number) => void;

  setData(entry: Entry, record: PhotoInfo | undefined, index: number, onChoose: (index: number) => void): void {
    [this.index, this.sltCall] = [index, onChoose];
    this.node.name = `entry${entry.Id}`;
    showBatUnitHead(entry, this.headBox);
    this.uptData(record);
  }

  uptData(record: PhotoInfo | undefined): void {
    this.lvLab.string = record?.Lev ? `Lv${record.Lev}` : '';
    this.RedDotNd.active = SHSJTM.I.hasWork(record);
  }

  isShowRedDot(): boolean {
    return this.RedDotNd.active;
  }

  setSlt(isSelected: boolean): void {
    const { seconds, scale } = PULSE;
    this.sltMk.stopAllActions();
    this.sltMk.active = isSelected;
    this.sltMk.scale = 1;
    if (isSelected)
      this.sltMk.runAction(act.repeatForever(act.sequence(act.scaleTo(seconds, scale), act.scaleTo(seconds, 1))));
  }

  onTap(): void {
    this.sltCall(this.index);
  }
}
