import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { single } from '#m/uts/single';
import { BagM } from '#s/m/bag/BagM';
import { BagStore, type Shelf } from '#s/m/bag/BagStore';
import type { IdSet } from '#s/m/bag/events';
import { ChangeCode, ItemType } from '#s/m/bag/itemKinds';
import type { BagChange, J2CSZBag } from '#types/proto';

const USUAL_SIZE = 200;

/** The bag that is held inside the divine domain. */
export class SYBagM extends BagStore {
  static get I(): SYBagM {
    return single(SYBagM);
  }

  Size = USUAL_SIZE;
  Auto = 0;
  private readonly newInstances = new Set<string>();
  /** Gems, souls and books lie among everything else here. */
  protected override readonly shelvesByType: Record<number, [worn: Shelf, unworn: Shelf]> = {
    [ItemType.Equipment]: [this.bagEquiped, this.bagUnEquiped],
  };

  setRoleBag({ Size, Auto, Items }: Partial<J2CSZBag>): void {
    this.Size = Size || USUAL_SIZE;
    this.Auto = Auto ?? 0;
    this.empty();
    if (!Items) return;
    const itemIds: IdSet = {};
    for (const item of Items) {
      const filed = this.setItem(item, ChangeCode.New);
      if (filed) itemIds[filed.iid] = true;
    }
    E.I.onE(EId.On_SYBag_Item_Change, itemIds);
  }

  /** Applies changes, and rewrites each: `T` becomes the effective code and `N` the count gained. */
  setBagChange(changes: readonly BagChange[]): void {
    const [itemIds, added]: IdSet[] = [{}, {}];
    for (const change of changes) {
      const { Item } = change;
      const type = Item && this.getItemDataById(Item.Id)?.cfg_Item.Type;
      const filed = Item && this.setItem(Item, change.T);
      if (!Item || !filed) continue;
      itemIds[filed.iid] = true;
      change.T = filed.t;
      Item.N = filed.n;
      if (filed.t === ChangeCode.New) this.addNew(Item.Id);
      const countsOnce = type === ItemType.Gem || type === ItemType.Rune;
      if (filed.t === ChangeCode.New || (filed.t !== ChangeCode.Removed && !countsOnce)) added[Item.Id] = true;
    }
    E.I.onE(EId.On_SYBag_Item_Change, itemIds);
    E.I.onE(EId.On_SYBag_Item_Add_Id, added);
  }

  BagSkip(): void {
    BagM.I.BagSkip();
  }

  addNew(instanceId: string): void {
    this.newInstances.add(instanceId);
  }

  isNew(instanceId: string): boolean {
    return this.newInstances.has(instanceId);
  }

  clearAllNew(): void {
    this.newInstances.clear();
  }
}
