import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { AmeN } from '#s/m/ameTip/AmeN';
import type { ItemData_C } from '#s/m/bag/ItemData_C';

/** Asks to wear a piece from the bag. False when the role may not. */
export function wearPiece({ cfg_Item, itemData }: ItemData_C): boolean {
  if (!cfg_Item || !itemData) return false;
  const mayWear = cfg_Item.Level <= RoleM.I.getLevel();
  if (mayWear) AmeN.I.C2SWearOneEqupReq([itemData.Id]);
  else MsgToast.ShowWithColor('没有达到穿戴等级，装备无法穿戴');
  return mayWear;
}
