import { Config, type Keyed } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import type { ItemData, Sent } from '#types/proto';
import { type HeldItem, isWhole, wrapItem } from './ItemData_C';
import { ChangeCode, EquipType, type ItemRow, ItemType, WORN } from './itemKinds';
import { CURRENCY_ATTRS } from './rules';

/** By instance id; the stacks by item id. */
export type Shelf = Record<string, HeldItem>;

/** The equipment of one kind: worn, and in the bag. */
export interface EquipPair {
  on: Shelf;
  un: Shelf;
}

const STAR_CHART_STARS = 2700001;

const newPair = (): EquipPair => ({ on: {}, un: {} });

/** The shelves of the bag: where each item is filed, and how it is found again. */
export class BagStore extends ModBse {
  /** Every held record, by item id. */
  readonly Items2: Record<string, HeldItem[]> = {};
  readonly itemNum: Keyed<number> = {};
  /** The instance ids by item id. */
  readonly itemMap: Keyed<Set<string>> = {};
  readonly bagPlieItems: Shelf = {};
  readonly bagUnPlieItems: Shelf = {};
  /** Single items that are set into something, such as a king wing's jades. */
  readonly inlaidItems: Shelf = {};
  readonly bagEquiped: Shelf = {};
  readonly bagUnEquiped: Shelf = {};
  /** The keys of `bagUnEquiped` by line. */
  readonly bagUnEquipedType: Keyed<Set<string>> = {};
  /** Gems. */
  readonly equipedStone: Shelf = {};
  readonly unequipedStone: Shelf = {};
  /** Runes. */
  readonly equipedStone1: Shelf = {};
  readonly unequipedStone1: Shelf = {};
  // These four hold the worn and the unworn alike.
  readonly equipedSwordSoul: Shelf = {};
  readonly equipedDragonSoul: Shelf = {};
  readonly equipedHuanShouDan: Shelf = {};
  readonly equipedHuanShouBook: Shelf = {};
  readonly equipedPlayer = newPair();
  readonly equipedGrade = newPair();
  readonly equipedBeast = newPair();
  readonly equipedPetA = newPair();
  readonly equipedZorvan = newPair();
  readonly equipedWZT = newPair();
  readonly equipedShengW = newPair();
  readonly equipedPet = newPair();

  private readonly byInstance = new Map<string, HeldItem>();

  private readonly unknown = new Set<number>();

  protected readonly shelvesByType: Record<number, [worn: Shelf, unworn: Shelf]> = {
    [ItemType.Equipment]: [this.bagEquiped, this.bagUnEquiped],
    [ItemType.Rune]: [this.equipedStone1, this.unequipedStone1],
    [ItemType.Gem]: [this.equipedStone, this.unequipedStone],
    [ItemType.SwordSoul]: [this.equipedSwordSoul, this.equipedSwordSoul],
    [ItemType.DragonSoul]: [this.equipedDragonSoul, this.equipedDragonSoul],
    [ItemType.BeastPill]: [this.equipedHuanShouDan, this.equipedHuanShouDan],
    [ItemType.BeastBook]: [this.equipedHuanShouBook, this.equipedHuanShouBook],
  };

  private readonly pairs: Record<number, EquipPair> = {
    0: this.equipedPlayer,
    1: this.equipedPlayer,
    2: this.equipedPlayer,
    [EquipType.Grade]: this.equipedGrade,
    [EquipType.Beast]: this.equipedBeast,
    [EquipType.Partner]: this.equipedPetA,
    [EquipType.Zorvan]: this.equipedZorvan,
    [EquipType.KingSuit]: this.equipedWZT,
    [EquipType.Relic]: this.equipedShengW,
    [EquipType.Pet]: this.equipedPet,
  };

  /** Wraps an item without filing it. */
  readonly ItemData2ItemData_C = wrapItem;

  /** Files one item, and answers its id, the effective code and the count gained. Nothing for an id without a row. */
  setItem(item: Sent<ItemData>, code: number): { iid: number; t: number; n: number } | undefined {
    const record = wrapItem(item);
    if (!isWhole(record)) {
      this.nameUnknown(record.itemData.IId);
      return undefined;
    }
    const { cfg_Item: row, itemData } = record;
    let gain: number | undefined;
    if (code === ChangeCode.Removed) this.remove(record);
    else gain = this.file(record);

    if (row.Type === ItemType.Equipment) {
      if (row.EquipType in this.pairs) this.addEquipByType(this.pairs[row.EquipType], itemData.Id);
      this.upUnEquipedType(row.ObjType, itemData.Id);
    }
    this.updateItemNum(row.Id);
    if (row.Type === ItemType.Ring) E.I.onE(EId.On_Marry_checkRing);
    return { iid: row.Id, t: gain === undefined ? ChangeCode.Removed : code, n: gain ?? 0 };
  }

  /** The player owns it, and this page can't show it. */
  private nameUnknown(itemId: number): void {
    if (this.unknown.has(itemId)) return;
    this.unknown.add(itemId);
    console.warn(`the bag holds item ${itemId}, of which Cfg_Item has no row`);
  }

  /** Currencies come from the role's data. */
  getNumByIId(itemId: number | string): number {
    if (itemId in CURRENCY_ATTRS) return RoleM.I.d[CURRENCY_ATTRS[itemId as keyof typeof CURRENCY_ATTRS]];
    if (Number(itemId) === STAR_CHART_STARS) return RoleM.I.d.His_Star_Max - RoleM.I.d.Cost_Star_Num;
    return this.itemNum[itemId] ?? 0;
  }

  getItemDataById(instanceId: string): HeldItem | null {
    return this.byInstance.get(instanceId) ?? null;
  }

  /** Worn equipment comes first. Whatever else has shelves of its own is not answered. */
  getItemDataByIId(itemId: number | string): HeldItem[] {
    const row = Config.I.GetCfgItem(itemId);
    const held = this.Items2[itemId] ?? [];
    if (!row) return [];
    if (row.Type === ItemType.Equipment) return held.toSorted((a, b) => Number(isWorn(b)) - Number(isWorn(a)));
    if (row.Type in this.shelvesByType) return [];
    return row.IsPlie === 1 ? held.filter((record) => record === this.bagPlieItems[itemId]) : [...held];
  }

  gItemMap(itemId: number | string): ReadonlySet<string> | undefined {
    return this.itemMap[itemId];
  }

  /** The worn equipment of a line, by part. */
  getEquipedDataByType(line: number): Keyed<HeldItem> {
    const worn = Object.values(this.bagEquiped).filter(({ cfg_Item }) => cfg_Item.ObjType === line);
    return Object.fromEntries(worn.map((record) => [record.cfg_Item.EquipPart, record]));
  }

  getItemDataByEquiped(line: number, part: number): HeldItem | null {
    return this.getEquipedDataByType(line)[part] ?? null;
  }

  getItemDataByUnequiped(line: number, part: number): HeldItem[] {
    const unworn = [...(this.bagUnEquipedType[line] ?? [])].map((id) => this.bagUnEquiped[id]);
    return unworn.filter(({ cfg_Item }) => cfg_Item.EquipPart === part);
  }

  gEquipedDataByIId(itemId: number | string): HeldItem | null {
    return this.Items2[itemId]?.find(isWorn) ?? null;
  }

  getEquipedDragonSoul(): Shelf {
    return this.equipedDragonSoul;
  }

  getEquipedSwordSoul(): Shelf {
    return this.equipedSwordSoul;
  }

  /** In place, because features keep hold of the shelves. */
  protected empty(): void {
    const all: object[] = [
      this.Items2,
      this.itemNum,
      this.itemMap,
      this.bagPlieItems,
      this.bagUnPlieItems,
      this.bagUnEquipedType,
      this.inlaidItems,
      ...Object.values(this.shelvesByType).flat(),
      ...Object.values(this.pairs).flatMap(({ on, un }) => [on, un]),
    ];
    for (const shelf of all) for (const key of Object.keys(shelf)) Reflect.deleteProperty(shelf, key);
    this.byInstance.clear();
  }

  private placeOf(row: ItemRow, instanceId: string): [worn: Shelf, unworn: Shelf, key: string] {
    if (row.Type in this.shelvesByType) return [...this.shelvesByType[row.Type], instanceId];
    if (row.IsPlie === 1) return [this.bagPlieItems, this.bagPlieItems, String(row.Id)];
    return [this.inlaidItems, this.bagUnPlieItems, instanceId];
  }

  /** Answers the count gained; nothing when its place already held as many. */
  private file(arrived: HeldItem): number | undefined {
    const { cfg_Item: row, itemData } = arrived;
    const [worn, unworn, key] = this.placeOf(row, itemData.Id);
    const [target, opposite] = isWorn(arrived) ? [worn, unworn] : [unworn, worn];
    const before = target[key]?.itemData.N;

    // An instance keeps its record, so that views that hold it see the change.
    const known = this.byInstance.get(itemData.Id);
    if (known && known.cfg_Item.Id !== row.Id) this.setItem(known.itemData, ChangeCode.Removed);
    const record = this.byInstance.get(itemData.Id)?.set(arrived) ?? arrived;
    if (record === arrived) {
      this.byInstance.set(itemData.Id, record);
      this.Items2[row.Id] = [...(this.Items2[row.Id] ?? []), record];
    }
    delete opposite[key];
    target[key] = record;
    if (before === undefined) return itemData.N;
    return itemData.N > before ? itemData.N - before : undefined;
  }

  /** From both sides: the `Pos` of a removal need not be the one that was filed. */
  private remove({ cfg_Item: row, itemData: { Id } }: HeldItem): void {
    const [worn, unworn, key] = this.placeOf(row, Id);
    const left = (this.Items2[row.Id] ?? []).filter(({ itemData }) => itemData.Id !== Id);
    this.Items2[row.Id] = left;
    this.byInstance.delete(Id);
    for (const shelf of [worn, unworn]) if (shelf[key]?.itemData.Id === Id) delete shelf[key];
    if (worn === this.bagPlieItems && left.length > 0) worn[key] ??= left[0];
  }

  private updateItemNum(itemId: number): void {
    const held = this.Items2[itemId] ?? [];
    this.itemNum[itemId] = held.reduce((sum, { itemData }) => sum + itemData.N, 0);
    this.itemMap[itemId] = new Set(held.map(({ itemData }) => itemData.Id));
    if (held.length === 0) delete this.itemMap[itemId];
  }

  private addEquipByType({ on, un }: EquipPair, instanceId: string): void {
    delete on[instanceId];
    delete un[instanceId];
    const record = this.byInstance.get(instanceId);
    if (record) (isWorn(record) ? on : un)[instanceId] = record;
  }

  private upUnEquipedType(line: number, instanceId: string): void {
    this.bagUnEquipedType[line] ??= new Set();
    if (instanceId in this.bagUnEquiped) this.bagUnEquipedType[line].add(instanceId);
    else this.bagUnEquipedType[line].delete(instanceId);
  }
}

export function isWorn({ itemData }: HeldItem): boolean {
  return itemData.Pos === WORN;
}
