import type { Keyed } from '#m/cfg/Config';
import { BagM, type ItemData_C } from '#s/m/bag/BagM';
import type { WornItems } from '#s/m/bag/BagRules';
import { EqDevM } from '#s/m/eqpDev/EqDevM';
import { FuncType } from '#s/m/grade/FuncType';
import { FVDetail } from './FVDetail';

/** The divine forging of a part, and whether it is another player's. */
export interface ForgeLevel {
  lv: number;
  grade: number;
  isformOther: boolean;
}

/** The key of the gilding among the fight values that a popup's sections work out. */
export const GILDING_KEY = 1;

/** Where the fight value of a piece of equipment comes from. */
export class Detail {
  static Show(item: ItemData_C, y: number, dicFv: Keyed<number>, sdLv: ForgeLevel, worn: WornItems): void {
    FVDetail.Show(Detail.lines(item, dicFv, sdLv, worn), y);
  }

  static lines(item: ItemData_C, dicFv: Keyed<number>, { lv, grade, isformOther }: ForgeLevel, worn: WornItems) {
    const base = { title: '【基础属性】', fv: item.attr?.fightValue ?? 0 };
    if (item.cfg_Item?.ObjType === FuncType.Zorvan) return [base];
    const part = item.cfg_Item?.EquipPart ?? 0;
    const forge = EqDevM.I;
    const isDeveloped = forge.isDeveloped(item);
    const additions = Object.entries({
      '【附加属性】': item.additionAttrEx?.fightValue,
      '【装备强化】': BagM.I.gSthFV(item, worn),
      '【装备炼器】': BagM.I.gStarFV(item, worn),
      '【洗炼属性】': isDeveloped ? forge.wash.gRfnFV(part, worn) : 0,
      '【宝石属性】': isDeveloped ? BagM.I.gBSFV(part, worn) : 0,
      '【套装属性】': BagM.I.gSuitFV(item, worn),
      '【镀金属性】': dicFv[GILDING_KEY],
      '【神锻属性】': lv > 0 || grade > 0 ? forge.divine.gSDAttr(part, lv, grade, false, isformOther)?.fightValue : 0,
    });
    return [base, ...additions.map(([title, fv = 0]) => ({ title, fv })).filter(({ fv }) => fv > 0)];
  }
}
