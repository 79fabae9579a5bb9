import type { Label } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { BgItem } from '#s/com/item/BgItem';
import { BHTmM } from '../BHTmM';

const CLOSES_AFTER = 10;

/** Announces the grand prize. When it closes, the other cells show what they held. */
export class BHGet extends CmpBse {
  static SHow(itemId: number, count: number, actId: number): void {
    UIMgr.I.showPrefab('p/m/newAct/bhtm/BHGet', GmMgr.I.topUI, (node) =>
      node.need('', BHGet).init(itemId, count, actId),
    );
  }

  prize!: BgItem;
  confirm!: Label;

  private actId = 0;
  private left = CLOSES_AFTER;

  override onDestroy(): void {
    if (BHTmM.I.PlayerData) BHTmM.I.showLeftGrids(this.actId);
  }

  override uptPerS(): void {
    this.left--;
    if (this.left > 0) this.confirm.string = `确定(${this.left}s)`;
    else this.colse();
  }

  private init(IId: number, N: number, actId: number): void {
    this.actId = actId;
    this.prize.fill({ IId, N }, { needLink: false });
    this.confirm.string = `确定(${this.left}s)`;
  }
}
