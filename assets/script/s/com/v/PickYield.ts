import type { Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import type { List } from '#m/cmp/List';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { SetGrey } from '#m/uts/sprites';
import { BtnLongTouch } from '#s/com/BtnLongTouch';
import type { HeldItem } from '#s/m/bag/BagM';
import { BgItem } from '../item/BgItem';

/** A count below 0 says that the item may drop. */
export type Yield = readonly { IId: number; N: number }[];

const HOLD_SECONDS = 0.3;
/** Enough to fill the well of the tallest phone. */
const LEAST_CELLS = 35;
const LEAST_YIELD_CELLS = 5;
const YIELD_NAME_LENGTH = 5;

const idOf = ({ itemData }: HeldItem) => itemData.Id;

/** A grid of the bag's items to pick from, and a row with what the picked would give. Its owner sends the request. */
export class PickYield extends CmpBse {
  grid!: List;
  emptyMark!: Node;
  emptyText!: Label;
  /** These two are there only with a yield row. */
  yieldRow: List | null = null;
  counter: Label | null = null;
  /** The owner's button for what is picked. It is grey while nothing is. */
  takeButton: Node | null = null;

  /** How many may be picked by taps, and how many by `pickAll` and preselection. */
  most = Number.POSITIVE_INFINITY;
  mostAtOnce = Number.POSITIVE_INFINITY;
  tooMany = '已达选定数量上限';
  /** Stands between a wish and the picking, for a question. */
  beforePick: (items: HeldItem[], pick: () => void) => void = (_, pick) => pick();
  /** Asked after every change of the choice. */
  yieldOf: (picked: HeldItem[]) => Yield = () => [];
  onChange: (picked: HeldItem[]) => void = () => {};
  /** Before a tap takes an item out of the choice. */
  onUnpick: (item: HeldItem) => void = () => {};
  /** What a long press on an item does, in place of picking it. */
  onHold?: (item: HeldItem) => void;
  /** Draws what an item's cell shows besides the item. */
  onDraw?: (cell: BgItem, item: HeldItem) => void;

  /** Empty cells fill the grid up to this. */
  leastCells = LEAST_CELLS;

  items: readonly HeldItem[] = [];

  /** By instance id. What was unpicked stays in it, so that no preselection picks it again. */
  private readonly decided = new Map<string, boolean>();
  private shownYield: Yield = [];

  /** In the order of the grid. */
  get picked(): HeldItem[] {
    return this.items.filter((item) => this.decided.get(idOf(item)));
  }

  get pickedIds(): string[] {
    return this.picked.map(idOf);
  }

  /** Call it after every change of the bag: the choice stays. `preselects` is asked only about items without a decision. */
  show(items: readonly HeldItem[], preselects: (item: HeldItem) => boolean = () => false): void {
    this.items = items;
    const open = items.filter((item) => !this.decided.has(idOf(item)));
    this.decide(this.withinReach(open.filter(preselects)), true);
    this.emptyMark.active = items.length === 0 && this.emptyText.string !== '';
    this.grid.numItems = Math.max(this.leastCells, items.length);
    this.tellChange();
  }

  /** Before a `show` that is to start afresh. */
  forget(): void {
    this.decided.clear();
    if (this.items.length > 0) this.grid.scrollTo(0, 0);
  }

  pickAll(): void {
    this.pickWhere(() => true, true);
  }

  /** Picks, or unpicks, all of one sort. */
  pickWhere(fits: (item: HeldItem) => boolean, isPicked: boolean): void {
    const items = this.items.filter(fits);
    if (isPicked) this.pick(this.withinReach(items.filter((item) => !this.decided.get(idOf(item)))));
    else this.change(items, false);
  }

  unpickAll(): void {
    this.change(this.items, false);
  }

  /** Plays a sheet on the picked cells that are in sight, and answers whether there was one. */
  flashPicked(sheet: string): boolean {
    const cells = this.items.flatMap(
      (item, at) => (this.decided.get(idOf(item)) && this.grid.getItemByListId(at)) || [],
    );
    for (const cell of cells) AiaCfg.I.showEffect(sheet, cell.need('eff'));
    return cells.length > 0;
  }

  renderItem(slot: Node, index: number): void {
    const item: HeldItem | undefined = this.items[index];
    slot.name = item ? `item${index}` : 'empty';
    const cell = BgItem.of(slot);
    cell?.fill(item?.itemData, { needLink: false });
    if (cell && item) this.onDraw?.(cell, item);
    slot.need('picked').active = !!item && !!this.decided.get(idOf(item));
    setTap(slot, item && (() => this.tap(item)));
    if (!this.onHold) return;
    const touchHoldEvent = () => item && this.onHold?.(item);
    Object.assign(slot.getOrAddComponent(BtnLongTouch), { touchInterval: HOLD_SECONDS, touchHoldEvent });
  }

  renderYield(slot: Node, index: number): void {
    const gain: Yield[number] | undefined = this.shownYield[index];
    const cell = BgItem.of(slot);
    cell?.fill(gain, { needLevel: false });
    cell?.sNamLen(YIELD_NAME_LENGTH);
    slot.need('chance').active = !!gain && gain.N < 0;
  }

  private tap(item: HeldItem): void {
    if (this.onHold && BtnLongTouch.longTouch) return;
    if (this.decided.get(idOf(item))) {
      this.onUnpick(item);
      this.change([item], false);
    } else if (this.picked.length >= this.most) MsgToast.Show(this.tooMany);
    else this.pick([item]);
  }

  private withinReach(items: HeldItem[]): HeldItem[] {
    return items.slice(0, Math.max(0, this.mostAtOnce - this.picked.length));
  }

  private pick(items: HeldItem[]): void {
    if (items.length > 0) this.beforePick(items, () => this.isValid && this.change(items, true));
  }

  private decide(items: readonly HeldItem[], isPicked: boolean): void {
    for (const item of items) this.decided.set(idOf(item), isPicked);
  }

  /** Picks or unpicks without a question. */
  change(items: readonly HeldItem[], isPicked: boolean): void {
    this.decide(items, isPicked);
    this.grid.updateAll();
    this.tellChange();
  }

  private tellChange(): void {
    const { picked } = this;
    SetGrey(this.takeButton, picked.length === 0);
    this.shownYield = this.yieldOf(picked);
    if (this.yieldRow) this.yieldRow.numItems = Math.max(LEAST_YIELD_CELLS, this.shownYield.length);
    if (this.counter) this.counter.string = `已选${picked.length}件，可获得`;
    this.onChange(picked);
  }
}
