import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { type ItemData, Msg } from '#types/proto';
import { BagM, type HeldItem, ItemData_C } from './BagM';
import { BagUIM } from './BagUIM';
import { BagTab } from './ids';
import { MOST_EXTENSIONS, PLACES_PER_EXTENSION } from './rules';

const USUAL_STACK = 999;
const USUAL_CEILING = 1000;
/** Role equipment of this `EquipType` is not listed. */
const UNLISTED = 1;

/** The strongest first. */
function equipmentOrder(a: HeldItem, b: HeldItem): number {
  return (
    b.BaseFightValue - a.BaseFightValue || b.cfg_Item.Quality - a.cfg_Item.Quality || a.cfg_Item.Id - b.cfg_Item.Id
  );
}

export function itemOrder({ cfg_Item: a }: HeldItem, { cfg_Item: b }: HeldItem): number {
  return b.ItemSort - a.ItemSort || b.Quality - a.Quality || a.Id - b.Id;
}

export function recordsOf(tab: BagTab): HeldItem[] {
  const bag = BagM.I;
  if (tab === BagTab.Items) return BagUIM.I.gPropList().sort(itemOrder);
  if (tab === BagTab.Stones) return [bag.unequipedStone, bag.unequipedStone1].flatMap((shelf) => Object.values(shelf));
  const pairs: Partial<Record<BagTab, typeof bag.equipedPlayer>> = {
    [BagTab.Grade]: bag.equipedGrade,
    [BagTab.Beast]: bag.equipedBeast,
    [BagTab.Partner]: bag.equipedPetA,
    [BagTab.KingSuit]: bag.equipedWZT,
    [BagTab.Zorvan]: bag.equipedZorvan,
  };
  const unworn = Object.values((pairs[tab] ?? bag.equipedPlayer).un);
  return unworn.filter(({ cfg_Item }) => cfg_Item.EquipType !== UNLISTED).sort(equipmentOrder);
}

/** How many places the list has, and how many it can be given. */
export function capacityOf(tab: BagTab): { size: number; ceiling: number } {
  const { Size = 0, BeastSize = 0, ZorvanSize = 0 } = BagM.I.bagData ?? {};
  const setting = (name: string) => Number(Config.I.Cfg_Config_Data[name]) || USUAL_CEILING;
  if (tab === BagTab.Beast) return { size: BeastSize, ceiling: setting('BeastMaxSize') };
  if (tab === BagTab.Zorvan) return { size: ZorvanSize, ceiling: setting('ZorvanMaxSize') };
  return { size: Size, ceiling: Size + PLACES_PER_EXTENSION * (MOST_EXTENSIONS - RoleM.I.d.BagExtend) };
}

/** A record of its own for each cell: full stacks first, then the rest, then empty ones up to the capacity. */
export function cellsOf(records: readonly HeldItem[], capacity: number): ItemData_C[] {
  const cells = records.flatMap((record) => {
    const { IsPlie, PlieNum } = record.cfg_Item;
    const stack = IsPlie ? PlieNum || USUAL_STACK : 1;
    const { N } = record.itemData;
    const share = (index: number): ItemData =>
      new Msg.ItemData({ ...record.itemData, N: Math.min(stack, N - index * stack) });
    return Array.from({ length: Math.ceil(N / stack) }, (_, index) =>
      new ItemData_C().set({ ...record, itemData: share(index) }),
    );
  });
  while (cells.length < capacity) cells.push(new ItemData_C());
  return cells;
}
