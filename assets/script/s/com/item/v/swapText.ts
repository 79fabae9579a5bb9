import { stringOutput } from '#m/uts/texts';
import { BagM, type ItemData_C } from '#s/m/bag/BagM';

const BETTER = '#46FF69';
export const WORSE = '#ff6b62';

/** What the role's power gains or loses when the piece from the bag takes its place. */
export function swapText({ cfg_Item: row, itemData }: ItemData_C): string {
  const { rules } = BagM.I;
  const worn = row && BagM.I.getItemDataByEquiped(row.ObjType, row.EquipPart);
  const rise = Math.round(rules.compareFightValue2Equiped(itemData?.Id ?? ''));
  const change = stringOutput(rise < 0 ? rise : `+${rise}`, rise < 0 ? WORSE : BETTER);
  return `${worn ? `替换${worn.cfg_Item.Name}` : '穿戴'}后战力 ${change}`;
}
