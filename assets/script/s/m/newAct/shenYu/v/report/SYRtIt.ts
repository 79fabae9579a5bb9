import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { dateFormat } from '#m/uts/calendar';
import { ReportKind } from '../../ids';
import { showSYRtDt } from '../../reportDetail';
import { ShenYM } from '../../ShenYM';
import { filled } from './filled';

/** A battle report in the list. */
export class SYRtIt extends CmpBse {
  LabelDay!: Label;
  RichDesc!: RichText;
  read!: Node;
  fresh!: Node;

  private reportId = 0;

  setData(id: number): void {
    const report = ShenYM.I.reports.getReportsById(id);
    if (!report) return;
    this.reportId = id;
    const title = Config.I.Cfg_GodMail_Data[report.ReportTplId]?.Tpl_Title ?? '';
    this.LabelDay.string = dateFormat(report.ReportTime, 'Y年m月d日 H时i分s秒');
    this.RichDesc.string = report.ReportTplId === ReportKind.altar ? filled(title, report.TitleParams[0]) : title;
    this.setReadActive(report.IsRead === 1);
  }

  setReadActive(isRead: boolean): void {
    this.read.active = isRead;
    this.fresh.active = !isRead;
  }

  open(): void {
    showSYRtDt(this.reportId);
  }
}
