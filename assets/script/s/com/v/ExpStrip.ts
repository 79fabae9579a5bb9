import { Label, type TouchEvent } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { showSources } from '#m/ui/showSources';
import { ConvertNum } from '#m/uts/numbers';
import { held } from '#s/m/bag/BagM';
import { BgItem } from '../item/BgItem';
import { BARE } from '../item/cellOptions';

export interface ExpItem {
  Id: number;
  Exp: number;
}

/** The items that give experience, of which the player may choose one. It follows the bag by itself. */
export class ExpStrip extends CmpBse {
  /** An item id. It moves on to the first item held when the chosen one runs out. */
  chosenId = 0;
  /** Whether it goes back to that item with every change of the bag. */
  startsAnew = false;
  /** Else a tapped item tells where it comes from. */
  hasChoice = true;
  onChoose?: (itemId: number) => void;

  private items: readonly ExpItem[] = [];
  private wasHeld = false;

  get chosenCount(): number {
    return held(this.chosenId);
  }

  private get firstHeld(): number | undefined {
    return this.items.find(({ Id }) => held(Id) > 0)?.Id;
  }

  /** Whether the chosen item can be fed. If not, the player learns where more of it comes from. */
  ensure(offer = showSources): boolean {
    const isHeld = this.chosenCount > 0;
    if (!isHeld) offer(this.chosenId);
    return isHeld;
  }

  override onLoad(): void {
    this.addE(EId.On_Bag_Item_Change, this.follow);
  }

  show(items: readonly ExpItem[]): void {
    this.items = items;
    showEach(this.node, items, (cell, { Id, Exp }, at) => {
      cell.name = `node${at}`;
      cell.need('nItem/BgItem', BgItem).fill({ IId: Id }, { ...BARE, needLink: false });
      cell.need('tAddExp', Label).string = `经验*${Exp}`;
    });
    if (!items.some(({ Id }) => Id === this.chosenId)) this.chosenId = this.firstHeld ?? items[0]?.Id ?? 0;
    this.draw();
  }

  onCell({ currentTarget }: TouchEvent): void {
    const { Id } = this.items[this.node.children.indexOf(currentTarget)];
    if (!this.hasChoice) {
      showSources(Id);
      return;
    }
    this.chosenId = Id;
    this.draw();
    this.onChoose?.(this.chosenId);
  }

  private follow(): void {
    const hasRunOut = this.wasHeld && !this.chosenCount;
    if (this.startsAnew || hasRunOut) this.chosenId = this.firstHeld ?? this.chosenId;
    this.draw();
  }

  private draw(): void {
    this.wasHeld = this.chosenCount > 0;
    for (const [at, { Id }] of this.items.entries()) {
      const cell = this.node.children[at];
      cell.need('nSelect').active = this.hasChoice && Id === this.chosenId;
      cell.need('tOwn', Label).string = ConvertNum(held(Id));
      cell.need('tOwn').color = held(Id) > 0 ? '#ffffff' : '#ff6b62';
    }
  }
}
