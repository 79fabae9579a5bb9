import { Config } from '#m/cfg/Config';
import { String2Item, String2Items } from '#m/uts/itemTexts';
import type { BgItem } from '#s/com/item/BgItem';
import { BagInf } from '#s/m/bag/BagInf';

/** Opens the information of "id:count"; false for an item that the table lacks. */
export function showPrizeInfo(prize: string | undefined): boolean {
  const [{ id, num } = { id: 0, num: 0 }] = String2Items(prize);
  const row = Config.I.GetCfgItem(id);
  if (row) BagInf.ShowCfg(row, num);
  return Boolean(row);
}

export const isKnownPrize = (prize: string) => Boolean(Config.I.GetCfgItem(String2Item(prize).id));

/** Puts the first item of a list into a cell that lies on a button. */
export function fillPlain(cell: BgItem, prize: string): void {
  const [{ id, num } = { id: 0, num: 0 }] = String2Items(prize);
  cell.fill({ IId: id, N: num }, { needLink: false, needName: false, needLevel: false });
}
