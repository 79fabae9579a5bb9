import type { Label } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { RidingLoop } from './RidingLoop';

/** Presents a new footprint of the mount, for three seconds. */
export class DeTLGet extends CmpBse {
  static Show(footprintId: number, name: string): void {
    UIMgr.I.showPrefab('p/m/grade/DeTLGet', GmMgr.I.topUI, (node) => node.need('', DeTLGet).upUi(footprintId, name));
  }

  lbl_Nme!: Label;
  time!: Label;
  ride!: RidingLoop;

  /** Seconds left. */
  t = 3;

  override start(): void {
    this.showTime();
    this.every(1000, () => (--this.t > 0 ? this.showTime() : this.colse()));
  }

  upUi(footprintId: number, name: string): void {
    this.lbl_Nme.string = name;
    this.ride.doAction(footprintId);
  }

  private showTime(): void {
    this.time.string = `点击任意区域关闭(${this.t}s)`;
  }
}
