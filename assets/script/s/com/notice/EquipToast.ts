import { act, type Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showFlatName } from '#m/uts/rainbow';
import type { BgItem } from '../item/BgItem';
import { EquipToastData, type ToastRecord } from './EquipToastData';

const START_Y = -450;
const RISE_SECONDS = 0.5;
/** Twice each, so that a long row goes by ever faster. */
const RELEASE_AFTER = [0.25, 0.5];

/** One gained piece of equipment, rising from the lower middle of the screen. */
export class EquipToast extends CmpBse {
  cell!: BgItem;
  txt_name!: Label;

  SetInifo({ Id, Name, Quality }: ToastRecord): void {
    showFlatName(Name, this.txt_name, Quality);
    this.cell.fill({ IId: Id, N: 1 }, { needName: false, needLevel: false });
    this.node.setPosition(0, START_Y);
    this.doFly();
  }

  doFly(): void {
    this.rise();
    // Not tied to this node: the queue must move on even when a clear-out takes the toast away.
    for (const pause of RELEASE_AFTER) EquipToastData.I.releaseAfter(RISE_SECONDS + pause);
  }

  doFaBaoFly(): void {
    this.rise();
    this.scheduleOnce(() => EquipToastData.I.detletFaBaoList(), RISE_SECONDS + 0.5);
  }

  QuitDestory(): void {
    this.node.runAction(act.sequence(act.moveBy(1, 0, 100), act.fadeOut(0.5)));
    this.scheduleOnce(this.colse, 1.5);
  }

  private rise(): void {
    this.node.runAction(act.moveBy(RISE_SECONDS, 0, 200));
    this.scheduleOnce(this.QuitDestory, RISE_SECONDS + 0.5);
  }
}
