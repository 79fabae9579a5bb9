import { Node } from '#engine';
import { Config, type Keyed } from '#m/cfg/Config';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';

const SKIN_DETAIL = 4;
/** By line: what is not drawn on its feet is moved, so that it hovers above the ground. */
const HOVERS_AT: Keyed<number> = { [FuncType.Weapon]: 110, [FuncType.Precious]: 100, [FuncType.Wing]: -40 };

/** Prizes as they are displayed on activity pages. */
export const BagAni = {
  /** The item's figure, or its icon, on the origin of a new node. Empty for an unknown item. */
  GetSkinByIdWithCbPan(itemId: number): Node {
    const holder = new Node('prize');
    const item = Config.I.GetCfgItem(itemId);
    const figure = GradUI.getAniByItemId(itemId);
    if (!item || !figure) return holder;
    if (item.DetailType === SKIN_DETAIL)
      figure.y += HOVERS_AT[Config.I.Cfg_Skin_Data[item.DetailId]?.FuncType ?? 0] ?? 0;
    holder.addChild(figure);
    return holder;
  },
};
