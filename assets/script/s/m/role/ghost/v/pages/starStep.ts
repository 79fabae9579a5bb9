import { Config } from '#m/cfg/Config';
import { String2Item } from '#m/uts/itemTexts';
import { CEquipN } from '#s/com/equip/CEquipN';
import type { Triad } from '#s/com/v/Triad';
import { BagInf } from '#s/m/bag/BagInf';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import { GhostM } from '../../GhostM';
import { starRow } from '../../rows';

/** Sets the triad to making a companion's piece of that star from the first three of the star below. */
export function showStarStep(
  triad: Triad,
  id: number,
  star: number,
  part: number,
  rule: (itemName: string) => string,
): void {
  const { nItems, tId } = GhostM.I.gUpSInf(id, star, part);
  const { Item = '', Quality = 0 } = starRow(id, star) ?? {};
  const name = Config.I.GetCfgItem(tId)?.Name ?? '';
  triad.onSlot = (instanceId) => {
    const piece = BagM.I.getItemDataById(instanceId);
    if (piece) BagInf.Show(piece.itemData);
  };
  triad.onCombine = ([first, second, third]) =>
    CEquipN.I.cStarUp(first, second, third, part, Quality, star, FuncType.Zorvan, id);
  triad.show({
    target: { IId: tId, Star: star },
    name,
    rule: rule(name),
    candidates: nItems,
    extra: String2Item(Item),
    fills: true,
  });
}
