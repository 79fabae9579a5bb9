import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { SYPDIt } from '../../activity/v/rows/SYPDIt';
import { type EssenceItem, ShenYM } from '../../ShenYM';

/** The relic essence earned each minute, from the camp's city and from the altars. */
export class SYPdDt extends CmpBse {
  tipLab!: Label;
  Scr_list!: List;

  private Members: EssenceItem[] = [];

  override start(): void {
    this.addEach([EId.On_sEssenceData], this.refresh);
    this.addEach([EId.On_SYMap_Exit, EId.On_SY_LoadingBegin], this.colse);
    this.refresh();
  }

  private refresh(): void {
    const { MainCity, Mine } = ShenYM.I.gEssenceData();
    this.tipLab.string = `产出效率:${MainCity + Mine}/分钟`;
    this.Members = ShenYM.I.gEssenceInfo();
    this.Scr_list.numItems = this.Members.length;
  }

  onRenderList(row: Node, index: number): void {
    row.need('', SYPDIt).setDt(this.Members[index]);
  }
}
