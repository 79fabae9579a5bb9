import { Label, type TouchEvent } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { UtilsCC } from '#m/uts/UtilsCC';
import { held } from '#s/m/bag/BagM';
import { BgItem } from '../item/BgItem';
import { BARE } from '../item/cellOptions';

export interface ExpItem {
  Id: number;
  Exp: number;
}

/** The items that give experience, of which the player chooses one. It follows the bag by itself. */
export class ExpStrip extends CmpBse {
  /** An item id. It moves on to the first item held when the chosen one runs out, and at no other bag change. */
  chosenId = 0;
  onChoose?: (itemId: number) => void;

  private items: readonly ExpItem[] = [];
  private wasHeld = false;

  get chosenCount(): number {
    return held(this.chosenId);
  }

  override onLoad(): void {
    E.I.addE(EId.On_Bag_Item_Change, () => this.items.length > 0 && this.draw(), this);
  }

  show(items: readonly ExpItem[]): void {
    this.items = items;
    UtilsCC.I.ensureListableChildren(this.node, items.length);
    for (const [at, { Id, Exp }] of items.entries()) {
      const cell = this.node.children[at];
      cell.name = `node${at}`;
      cell.need('nItem/BgItem', BgItem).fill({ IId: Id }, { ...BARE, needLink: false });
      cell.need('tAddExp', Label).string = `经验*${Exp}`;
    }
    this.draw();
  }

  onCell({ currentTarget }: TouchEvent): void {
    this.chosenId = this.items[this.node.children.indexOf(currentTarget)].Id;
    this.wasHeld = false;
    this.draw();
    this.onChoose?.(this.chosenId);
  }

  private draw(): void {
    const firstHeld = this.items.find(({ Id }) => held(Id) > 0);
    if (!this.items.some(({ Id }) => Id === this.chosenId)) this.chosenId = (firstHeld ?? this.items[0])?.Id ?? 0;
    else if (this.wasHeld && !this.chosenCount && firstHeld) this.chosenId = firstHeld.Id;
    this.wasHeld ||= this.chosenCount > 0;
    for (const [at, { Id }] of this.items.entries()) {
      const cell = this.node.children[at];
      cell.need('nSelect').active = Id === this.chosenId;
      cell.need('tOwn', Label).string = ConvertNum(held(Id));
      cell.need('tOwn').color = held(Id) > 0 ? '#ffffff' : '#ff6b62';
    }
  }
}
