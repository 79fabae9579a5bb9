import type { Node } from '#engine';
import { Views } from '#m/ui/Views';
import { UtilsCC } from '#m/uts/UtilsCC';
import type { Attribute } from '#s/com/attr/Attribute';
import { E_ZhanLiShowType, type ZhanLiNode } from '#s/com/ZhanLiNode';
import { powerOf } from '../rahiAttrs';

/** The fight value of some attribute sets, with the button that lists them under their names. */
export function showPower(display: ZhanLiNode, sets: Record<string, Attribute | undefined>, withDetails = true): void {
  const btnCallFunc = () => Views.AttrDetail.Show(Object.values(sets), '为角色加成属性', Object.keys(sets));
  display.init({
    numFP: Math.floor(powerOf(Object.values(sets))),
    showType: withDetails ? 0 : E_ZhanLiShowType.e_hideBtn,
    btnCallFunc,
  });
}

/** One copy of the holder's first child for each entry. */
export function showEach<Entry>(
  holder: Node,
  entries: readonly Entry[],
  draw: (node: Node, entry: Entry, at: number) => void,
): void {
  UtilsCC.I.ensureListableChildren(holder, entries.length);
  holder.children[0].active = entries.length > 0;
  for (const [at, entry] of entries.entries()) draw(holder.children[at], entry, at);
}
