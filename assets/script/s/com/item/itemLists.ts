import { Node, Sprite, type Vec2 } from '#engine';
import { setSprite } from '#m/uts/sprites';
import { ShowSrc } from '#s/m/bag/itemKinds';
import { BgItem, CELL_SIDE, type CellItem } from './BgItem';
import type { CellOptions, FirstOptions } from './cellOptions';
import { ItemSlots } from './ItemSlots';

type OnCell = ((cell: Node, itemId: number, index: number) => void) | null;

const MARK = '_MarkSp';
const GUARANTEED = 2;
/** Under a cell, as a share of its side. */
export const NAME_ROOM = 0.3;

/** One cell for each item. Each has its slot at once, so cells that come late keep the order and are never doubled. */
export function ShowItemList(
  holder: Node,
  items: readonly CellItem[],
  options: Partial<CellOptions> = {},
  onCell?: (cell: Node, index: number) => void,
): void {
  const all = { needName: false, needLevel: false, src: ShowSrc.List, ...options };
  const look = holder.getComponent(ItemSlots);
  const side = look?.side || CELL_SIDE;
  if (look?.fits) holder.scale = Math.min(1, look.fits / items.length);
  for (const spare of holder.children.slice(items.length)) spare.destroy();
  while (holder.childrenCount < items.length) {
    holder.addChild(Object.assign(new Node('slot'), { cellSide: side, cellsOnDark: look?.onDark }));
  }
  items.forEach((item, index) => {
    const slot = holder.children[index];
    if (slot.cellSide) {
      const height = side * (all.needName ? 1 + NAME_ROOM : 1);
      slot.setContentSize(side, height);
      slot.setAnchorPoint(0.5, 1 - side / 2 / height);
    }
    BgItem.fillSlot(slot, item, all, (cell) => {
      addMark(cell, 0);
      onCell?.(cell, index);
    });
  });
}

/** From "id:count:mark|...". */
export function ShowItems(holder: Node, list: string, needNum = true, needName = false, onCell: OnCell = null): void {
  showEntries(holder, list, { needNum, needName }, onCell);
}

/** `ShowItems` with what the cells show by name. */
export function showEntries(holder: Node, list: string, look: Partial<CellOptions>, onCell: OnCell = null): void {
  const entries = String(list ?? '')
    .split('|')
    .filter(Boolean)
    .map((entry) => entry.split(':').map((field) => Number.parseInt(field, 10) || 0));
  const items = entries.map(([IId, N = 0]) => ({ IId, N }));
  ShowItemList(holder, items, look, (cell, index) => {
    addMark(cell, entries[index][2] ?? 0);
    onCell?.(cell, items[index].IId, index);
  });
}

export function ShowItemArray(
  holder: Node,
  array: readonly { ItemId: number; ItemNum: number }[],
  ...[needLink = true, needName = false, needLevel = false, needNum = true, src = ShowSrc.List]: FirstOptions
): void {
  const items = array.map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum }));
  ShowItemList(holder, items, { needLink, needName, needLevel, needNum, src });
}

/** 2 says that the item always drops, any other number above 0 that it may. */
export function addMark(cell: Node, mark: number): void {
  showMark(cell, mark > 0 ? `img_${mark === GUARANTEED ? 'bidiao' : 'gailv'}` : '');
}

/** A picture in the cell's upper left corner. Without one the corner is cleared. */
export function showMark(cell: Node, picture: string, y = 32): void {
  markCell(cell, MARK, picture && `i/com/g/${picture}`, { x: -20, y });
}

/** Puts a picture on a cell, or hides the one that is there. */
export function markCell(cell: Node, name: string, picture: string | false, { x, y }: Vec2): void {
  let mark = cell.getChildByName(name);
  if (!mark && picture) {
    mark = new Node(name);
    mark.addComponent(Sprite);
    cell.addChild(mark, 1);
  }
  if (!mark) return;
  mark.active = Boolean(picture);
  mark.setPosition(x, y);
  if (picture) setSprite(mark.$Sprite, picture);
}
