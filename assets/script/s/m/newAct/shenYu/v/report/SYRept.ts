import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShenYM } from '../../ShenYM';
import { SYRtIt } from './SYRtIt';

/** The battle reports: those unread first, each part from the newest on. */
export class SYRept extends WinSm<WinFS1> {
  scrollview!: List;
  SpriteNo!: Node;

  private ids: number[] = [];

  override onShow(): void {
    ShenYM.I.clearLockView(UI_PH.SYRept);
    const ends = [EId.On_SYMap_MoveToGridPos, EId.On_SY_LoadingBegin, EId.On_SY_CloseReptView];
    this.addEach(ends, this.colse);
    this.addE(EId.On_SYMap_DeleteReports, this.updeteItem);
    this.addE(EId.On_SYMap_ReadReports, this.onReadReports);
    this.updeteItem();
  }

  /** What is read or comes while the list is open moves no row. */
  private updeteItem(): void {
    const { reports } = ShenYM.I;
    const all = Array.from({ length: reports.getReportLength() }, (_, at) => reports.getReportsByIndex(at)!);
    this.ids = all.sort((a, b) => a.IsRead - b.IsRead || b.ReportTime - a.ReportTime).map(({ ReportId }) => ReportId);
    this.SpriteNo.active = all.length === 0;
    this.scrollview.node.active = all.length > 0;
    this.scrollview.numItems = all.length;
  }

  onRenderList(row: Node, index: number): void {
    row.need('', SYRtIt).setData(this.ids[index]);
  }

  private onReadReports(): void {
    this.scrollview.numItems = this.ids.length;
  }

  readAll(): void {
    ShenYM.I.reports.oneKeyRead();
  }

  deleteRead(): void {
    ShenYM.I.reports.oneKeyDelete();
  }
}
