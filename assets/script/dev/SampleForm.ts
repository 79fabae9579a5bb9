import type { Label } from '#engine';
import type { CombBox } from '#m/cmp/CombBox';
import { EId } from '#m/net/EId';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';

const QUALITIES = ['绿色', '蓝色', '紫色', '橙色', '红色'];

/** A sample dialog of the second form: settings, with a drop-down and a button of its own. */
export class SampleForm extends WinSm<WinFS1> {
  quality!: CombBox;
  note!: Label;

  override onShow(): void {
    this.quality.initList(QUALITIES.map((name, index) => ({ Title: `${name}及以下`, Quity: index + 1 })));
    this.addE(EId.On_Comb_Info, this.explain);
    this.explain(0);
  }

  private explain(index: number): void {
    this.note.string = `背包已满时分解${QUALITIES[index]}及以下的装备`;
  }
}
