import { Config } from '#m/cfg/Config';
import { String2Item } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { Attribute } from '#s/com/attr/Attribute';
import { AttrModel } from '#s/com/attr/AttrModel';

/** The base attributes of a beast's piece at a star. Apart from the model, because the bag needs it while it loads. */
export function attrsAtStar(attrId: number, star: number): Attribute {
  const { AttrInc = WHOLE, RepAttrInc = '' } = Config.I.Cfg_BeastEquipStar[star || 1] ?? {};
  const { id: type, num: factor } = String2Item(RepAttrInc);
  return new Attribute().copy(AttrModel.GetAttribute(attrId)).mulSp(AttrInc / WHOLE, { [type]: factor / WHOLE });
}
