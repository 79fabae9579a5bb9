import { instantiate, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { BagM } from '#s/m/bag/BagM';
import { getWorshipCount } from '../useSettings';
import { BJCostItem, type CostRow, isPayable, neededFor } from './BJCostItem';
import { BJYSST } from './BJYSST';

const PAUSE_MS = 150;

/** What an activity does with its items. */
export interface ItemUses {
  /** What a use raises, as in "热度+10". */
  adds: string;
  /** Sends one use; false while another is on its way. Its success must lead to `used`. */
  send(itemId: number, isAuto: number, refused: () => void): boolean;
  /** Why no item can be used now; empty if they can. */
  refusal?(): string;
  /** Past the last use: the items show neither count nor badge. */
  isOver?(): boolean;
}

/** The items that an activity takes. A tap uses as many as the settings say, one request at a time. */
export class UseItems extends CmpBse {
  cells!: Node;
  cell!: Node;
  btnStop!: Node;
  btnSet!: Node;

  onStop: (() => void) | null = null;

  /** The item of the run that goes on, the uses left in it, and whether it has more than one. */
  currBJItemId = 0;
  worshipNum = 0;
  isAutoUse = 0;

  private actId = 0;
  private uses: ItemUses | null = null;
  private next: TimerHandle | null = null;
  private wasOver = false;

  override onLoad(): void {
    E.I.addE(EId.On_Bag_Item_Change, this.draw, this);
  }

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
    const rows = Config.I.Cfg_Worship_Cost[actId] ?? [];
    for (const [at, row] of rows.entries()) {
      const cell = this.cellAt(at);
      cell.init(row, uses.adds);
      cell.onTap = (tapped) => this.begin(tapped);
    }
    for (const spare of this.cells.children.slice(rows.length)) spare.destroy();
    this.draw();
  }

  /** A use has been accepted: the run goes on after a pause. `gain` words what it raised, unless that has been told. */
  used(itemId: number, gain = ''): void {
    const row = Config.I.Cfg_Worship_Cost[this.actId]?.find((other) => other.ItemId === itemId);
    if (!row?.addScore || !this.node.activeInHierarchy) return;
    if (gain) MsgToast.Show(`您使用了${Config.I.GetCfgItemName(itemId)},${gain}${row.addScore}`);
    this.cancel(this.next);
    if (this.worshipNum > 0) this.next = this.after(PAUSE_MS, this.useOnce);
    else this.stop();
  }

  stop(): void {
    this.cancel(this.next);
    this.next = null;
    this.currBJItemId = 0;
    this.worshipNum = 0;
    this.isAutoUse = 0;
    this.btnStop.active = false;
    this.onStop?.();
  }

  openSettings(): void {
    this.stop();
    BJYSST.Show(this.actId);
  }

  private get isOver(): boolean {
    return this.uses?.isOver?.() ?? false;
  }

  private begin(row: CostRow): void {
    const refusal = this.uses?.refusal?.() || (this.isAutoUse ? '自动中...' : '');
    if (refusal) {
      MsgToast.Show(refusal);
      return;
    }
    const payable = Math.floor(BagM.I.getNumByIId(row.ItemId) / neededFor(row));
    const count = getWorshipCount(this.actId);
    this.currBJItemId = row.ItemId;
    this.worshipNum = count < 0 ? Math.max(payable, 1) : count;
    this.isAutoUse = Number(this.worshipNum > 1);
    this.btnStop.active = this.isAutoUse > 0;
    this.useOnce();
  }

  private useOnce(): void {
    const row = Config.I.Cfg_Worship_Cost[this.actId]?.find(({ ItemId }) => ItemId === this.currBJItemId);
    if (!row || !this.uses || !this.node.activeInHierarchy || this.uses.refusal?.()) {
      this.stop();
    } else if (!isPayable(row)) {
      // What is left of a run ends quietly.
      const isFirst = this.next === null;
      this.stop();
      if (isFirst) this.offer(row);
    } else if (this.uses.send(row.ItemId, this.isAutoUse, () => this.stop())) {
      this.worshipNum--;
    }
    this.next = null;
  }

  /** An item that is lacking: it is sold, a function gives it, or its sources are listed. */
  private offer(row: CostRow): void {
    const shortfall = neededFor(row) - BagM.I.getNumByIId(row.ItemId);
    if (row.GoldType && row.GoodsPrice) Views.FBP.Show(row.ItemId, shortfall);
    else if (row.FunId) Link.I.To(row.FunId);
    else Views.ItemSourcePanel.Show(row.ItemId);
  }

  private cellAt(index: number): BJCostItem {
    const node = this.cells.children[index] ?? instantiate(this.cell);
    if (!node.parent) {
      node.active = true;
      this.cells.addChild(node, 0, `use${index}`);
    }
    return node.need('', BJCostItem);
  }

  private draw(): void {
    this.wasOver = this.isOver;
    for (const node of this.cells.children) node.need('', BJCostItem).draw(this.wasOver);
  }
}
