import { Views } from '#m/ui/Views';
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
