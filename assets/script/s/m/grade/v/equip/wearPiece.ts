import { MsgToast } from '#m/ui/MsgToast';
import { AmeN } from '#s/m/ameTip/AmeN';
import type { ItemData_C } from '#s/m/bag/ItemData_C';
import { GradeM } from '../../GradeM';

/** Asks to wear a piece from the bag. False when its line has not reached the piece's level. */
export function wearPiece({ cfg_Item, itemData }: ItemData_C): boolean {
  if (!cfg_Item || !itemData) return false;
  const mayWear = cfg_Item.Level <= (GradeM.I.getUserGrade(cfg_Item.ObjType)?.L ?? 0);
  if (mayWear) AmeN.I.C2SWearOneEqupReq([itemData.Id]);
  else MsgToast.ShowWithColor('没有达到穿戴等级，装备无法穿戴');
  return mayWear;
}
