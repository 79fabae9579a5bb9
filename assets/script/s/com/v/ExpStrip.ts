import { Label, type TouchEvent } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showSources } from '#m/ui/showSources';
import { ConvertNum } from '#m/uts/numbers';
import { UtilsCC } from '#m/uts/UtilsCC';
import { held } from '#s/m/bag/BagM';
import { BgItem } from '../item/BgItem';
import { BARE } from '../item/cellOptions';
import { isToldToChoose } from '../item/usedUp';

export interface ExpItem {
  Id: number;
  Exp: number;
}

/** The items that give experience, of which the player chooses one. It follows the bag by itself. */
export class ExpStrip extends CmpBse {
  /** An item id: the first item held until the player chooses. It stays when that runs out, or his next tap would feed another. */
  chosenId = 0;
  onChoose?: (itemId: number) => void;

  private items: readonly ExpItem[] = [];

  get chosenCount(): number {
    return held(this.chosenId);
  }

  /** Whether the chosen item can be fed. If not, the player is told of the others, or where more of it comes from. */
  ensure(offer = showSources): boolean {
    const isHeld = this.chosenCount > 0;
    const kinds = this.items.map(({ Id }) => Id);
    if (!isHeld && !isToldToChoose(this.chosenId, kinds)) offer(this.chosenId);
    return isHeld;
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
    this.draw();
    this.onChoose?.(this.chosenId);
  }

  private draw(): void {
    if (!this.items.some(({ Id }) => Id === this.chosenId)) {
      const first = this.items.find(({ Id }) => held(Id) > 0) ?? this.items[0];
      this.chosenId = first?.Id ?? 0;
    }
    for (const [at, { Id }] of this.items.entries()) {
      const cell = this.node.children[at];
      cell.need('nSelect').active = Id === this.chosenId;
      cell.need('tOwn', Label).string = ConvertNum(held(Id));
      cell.need('tOwn').color = held(Id) > 0 ? '#ffffff' : '#ff6b62';
    }
  }
}
