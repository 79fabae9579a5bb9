import type { Label, Node, ProgressBar } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { BagM } from '#s/m/bag/BagM';
import { DrugM, type PillRow } from '#s/m/drug/DrugM';

/** One attribute pill: how many are held, and how many have been eaten. */
export class DanItm extends CmpBse {
  cell!: BgItem;
  pillName!: Label;
  held!: Label;
  bar!: ProgressBar;
  eaten!: Label;
  frame!: Node;
  dot!: Node;

  private onPick = () => {};

  show(row: PillRow, isChosen: boolean, onPick: () => void): void {
    const count = DrugM.I.countOf(row);
    const limit = DrugM.I.limitOf(row);
    this.onPick = onPick;
    this.cell.fill({ IId: row.Id }, { ...BARE, needLink: false });
    this.pillName.string = Config.I.GetCfgItem(row.Id)?.Name ?? '';
    this.held.string = `拥有：${BagM.I.getNumByIId(row.Id)}`;
    this.bar.progress = Math.min(1, count / limit);
    this.eaten.string = `${count}/${limit}`;
    this.frame.active = isChosen;
    this.dot.active = DrugM.I.canEat(row);
  }

  pick(): void {
    this.onPick();
  }
}
