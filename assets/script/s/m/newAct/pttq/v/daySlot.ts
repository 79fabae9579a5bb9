import { Label, type Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { setItemIcon } from '#s/com/item/itemIcon';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { RedDot } from '#s/m/redDot/RedDot';

export interface DaySlot {
  itemId: number;
  isSelected: boolean;
  isClaimed: boolean;
  isDimmed: boolean;
  isDue: boolean;
}

/** Fills one of the fixed day nodes of a page. */
export function fillDaySlot(node: Node, { itemId, isSelected, isClaimed, isDimmed, isDue }: DaySlot): void {
  setItemIcon(node.need('SpriteIcon', Sprite), itemId);
  node.need('Label', Label).string = Config.I.GetCfgItemName(itemId);
  node.need('SpriteGet').active = isClaimed;
  node.need('SpriteMark').active = isDimmed;
  const frame = node.need('SpriteSel');
  frame.active = isSelected;
  if (isSelected) showOnlyEffect(frame.need('glow'), 'e/iWant/ui_6801');
  RedDot.add1(node, { x: 40, y: 40 }, isDue);
}
