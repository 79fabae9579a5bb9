/*
 * Draws attribute sets as rows under a holder node. Both exported functions settle which lines to
 * show, then give `fillRows` a callback; it fits the number of rows to the lines and runs the
 * callback on the holder's children. That happens once the prefab is at hand, so the rows may be
 * written after the call has returned.
 */
import { instantiate, Label, type Node, Sprite } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { gAttrIcon } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import type { Attr } from './Attribute';
import { inUnits } from './attrKinds';

type Lines = { attrs: readonly Pick<Attr, 'key' | 'name' | 'value'>[] } | null | undefined;

function fillRows(path: string, holder: Node, count: number, fill: (row: Node, index: number) => void): void {
  ResMgr.I.getPrefab(
    path,
    (prefab) => {
      // Rows from an earlier call are kept and only the difference is made up: with three rows
      // present and five lines, two are added.
      for (const spare of holder.children.slice(count)) spare.destroy();
      while (holder.childrenCount < count) holder.addChild(instantiate(prefab));
      holder.children.forEach(fill);
    },
    holder,
  );
}

function writeRow(row: Node, icon: string, text: string, color: string): void {
  row.active = true;
  row.need('icon').active = icon !== '';
  if (icon) setSprite(row.need('icon', Sprite), icon);
  row.need('txtAttr', Label).string = text;
  if (color) row.need('txtAttr').color = color;
}

/** Rows of the present values and of what the next level adds. Without `next` the top is reached. */
export function showAttrAdd(current: Lines, next: Lines, holder: Node, color = '', prefix = '', showIcon = true): void {
  // Without present values the names come from `next`, the value shown is 0 and the increase is
  // the whole next value.
  const lines = (current?.attrs.length ? current : next)?.attrs ?? [];
  fillRows('p/com/widget/AttrAdd', holder, lines.length, (row, index) => {
    const { key, name } = lines[index];
    const value = current?.attrs[index]?.value ?? 0;
    // Lines are paired by position, so both sets must list their attributes in the same order; 100
    // now and 120 next gives 20.
    const increase = (next?.attrs[index]?.value ?? 0) - value;
    writeRow(row, showIcon ? gAttrIcon(key) : '', `${name}：${inUnits(key, value)}`, color);
    row.need('imgUp').active = increase > 0;
    row.need('txtAdd').active = increase > 0;
    row.need('txtAdd', Label).string = prefix + inUnits(key, increase);
    row.need('man').active = !next;
  });
}

export function showIconAttr(set: Lines, holder: Node, color = '#12a710', separator = ': '): void {
  const lines = set?.attrs ?? [];
  fillRows('p/com/widget/AttrIcon', holder, lines.length, (row, index) => {
    const { key, name, value } = lines[index];
    writeRow(row, gAttrIcon(key), name + separator + inUnits(key, value), color);
  });
}
