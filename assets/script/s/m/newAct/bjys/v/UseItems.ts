import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { BagM } from '#s/m/bag/BagM';
import { getWorshipCount } from '../useSettings';
import { type CostRow, isPayable, neededFor } from './BJCostItem';
import { BJYSST } from './BJYSST';
import { CostItems } from './CostItems';

const PAUSE_MS = 150;

/** What an activity does with its items. */
export interface ItemUses {
  /** What a use raises, as in "热度+10". */
  adds: string;
  /** Sends one use. Its success must lead to `used`. */
  send(itemId: number, isAuto: number, refused: () => void): void;
  /** The item is lacking. */
  offer(row: CostRow): void;
  /** Why no item can be used now; empty if they can. */
  refusal?(): string;
  isOver?(): boolean;
  /** Opening the settings leaves a run going. */
  runsOn?: boolean;
}

/** Items of which a tap uses as many as the settings say, one request at a time. */
export class UseItems extends CostItems {
  btnStop!: Node;
  btnSet!: Node;

  /** The item that was used last, the uses left in its run, and whether that has more than one. */
  currBJItemId = 0;
  worshipNum = 0;
  isAutoUse = 0;

  private actId = 0;
  private uses: ItemUses | null = null;
  private next: TimerHandle | null = null;
  private wasOver = false;

  /** Leaving the page ends the run. */
  override onDisable(): void {
    this.stop();
  }

  override uptPerS(): void {
    if (this.isOver !== this.wasOver) this.draw();
  }

  show(actId: number, uses: ItemUses): void {
    this.actId = actId;
    this.uses = uses;
    this.stop();
    this.fill(actId, uses.adds, (row) => this.begin(row));
  }

  /** A use has been accepted: its run goes on after a pause. `gain` words what it raised. */
  used(itemId: number, gain: string): void {
    const row = this.rows.find((other) => other.ItemId === itemId);
    if (!row?.addScore || !this.node.activeInHierarchy) return;
    MsgToast.Show(`您使用了${Config.I.GetCfgItemName(itemId)},${gain}${row.addScore}`);
    if (itemId !== this.currBJItemId) return;
    this.cancel(this.next);
    if (this.worshipNum > 0) this.next = this.after(PAUSE_MS, () => this.goOn(row));
    else this.stop();
  }

  stop(): void {
    this.cancel(this.next);
    this.worshipNum = 0;
    this.isAutoUse = 0;
    this.btnStop.active = false;
  }

  openSettings(): void {
    if (!this.uses?.runsOn) this.stop();
    BJYSST.Show(this.actId);
  }

  protected override get isOver(): boolean {
    return this.uses?.isOver?.() ?? false;
  }

  protected override draw(): void {
    this.wasOver = this.isOver;
    super.draw();
  }

  private begin(row: CostRow): void {
    const refusal = this.uses?.refusal?.();
    if (refusal) {
      MsgToast.Show(refusal);
      return;
    }
    this.stop();
    if (!isPayable(row)) {
      this.uses?.offer(row);
      return;
    }
    const count = getWorshipCount(this.actId);
    this.currBJItemId = row.ItemId;
    this.worshipNum = count < 0 ? Math.floor(BagM.I.getNumByIId(row.ItemId) / neededFor(row)) : count;
    this.isAutoUse = Number(this.worshipNum > 1);
    this.btnStop.active = this.isAutoUse > 0;
    this.useOnce();
  }

  private goOn(row: CostRow): void {
    if (isPayable(row)) this.useOnce();
    else this.stop();
  }

  private useOnce(): void {
    this.worshipNum--;
    this.uses?.send(this.currBJItemId, this.isAutoUse, () => this.stop());
  }
}
