import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { steadyMs } from '#m/uts/steadyClock';
import type { HeldItem } from '#s/m/bag/BagM';
import { EfcMgr } from '#s/uts/EfcMgr';
import { AmeM } from '../AmeM';
import { AmeN } from '../AmeN';
import { QuickTip } from './QuickTip';

const COUNTDOWN_MS = 5000;
const WORN_DETAIL = 2;

/** The tip that offers better equipment, and puts all of it on when its countdown ends. */
export class Ame extends QuickTip {
  declare static readonly I: Ame | null;

  static Show(): void {
    if (Ame.I) Ame.I.bringUp();
    else UIMgr.I.showPrefab('p/m/ame/AmeTips', GmMgr.I.topUI);
  }

  endTim = 0;
  showStr = '装备';

  override update(): void {
    if (!this.endTim) return;
    const seconds = Math.max(0, Math.floor((this.endTim - steadyMs()) / 1000));
    this.tUse.string = `${this.showStr}(${seconds}s)`;
    if (seconds === 0) this.wear();
  }

  wear(): void {
    this.endTim = 0;
    const pieces = AmeM.I.takePieces().map(({ itemData }) => itemData);
    if (pieces.length > 0) {
      EfcMgr.I.wear(
        GmMgr.I.tipsUI,
        pieces.map(({ IId }) => IId),
      );
      AmeN.I.C2SWearOneEqupReq(pieces.map(({ Id }) => Id));
    }
    this.colse();
  }

  protected current(): HeldItem | null {
    return AmeM.I.curEqp();
  }

  protected dropCurrent(): void {
    AmeM.I.remCur();
  }

  protected draw({ cfg_Item }: HeldItem, isNew: boolean): void {
    if (!isNew) return;
    this.showStr = cfg_Item.DetailType === WORN_DETAIL ? '装备' : '使用';
    this.endTim = steadyMs() + COUNTDOWN_MS;
  }
}
