import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { binary_search } from '#m/uts/sortedLists';
import type { SZReport } from '#types/proto';
import { ShenYN } from './ShenYN';
import { SYConfig } from './SYConfig';

const MOST = 50;

/** The battle reports, by rising number. */
export class Reports {
  private readonly ids: number[] = [];
  private readonly list: SZReport[] = [];

  getReportLength = () => this.list.length;
  getReportsByIndex = (index: number): SZReport | undefined => this.list[index];
  getReportsById = (id: number): SZReport | undefined => this.list[binary_search(this.ids, id)];
  getUnReadReportsCount = () => this.list.filter(isUnread).length;

  /** The oldest make room for what is new; of those that were unread the server hears. */
  updateReports(arrived: readonly SZReport[]): void {
    for (const report of arrived) {
      const place = binary_search(this.ids, report.ReportId);
      if (place >= 0) this.list[place] = report;
      else {
        this.ids.splice(~place, 0, report.ReportId);
        this.list.splice(~place, 0, report);
      }
    }
    const surplus = Math.max(0, this.list.length - (Config.I.Cfg_GodAttribute_Data[SYConfig.key28]?.IntValue || MOST));
    this.ids.splice(0, surplus);
    const unread = this.list.splice(0, surplus).filter(isUnread);
    if (unread.length) ShenYN.I.c_C2JSZReadReport(unread.map(({ ReportId }) => ReportId));
    if (arrived.length) E.I.onE(EId.On_SYMap_UpdateReports);
  }

  readReports(id: number): void {
    const report = this.getReportsById(id);
    if (report && isUnread(report)) this.markRead([report]);
  }

  oneKeyRead(): void {
    const unread = this.list.filter(isUnread);
    if (unread.length) this.markRead(unread);
    else MsgToast.Show('当前没有可读战报');
  }

  oneKeyDelete(): void {
    const read = this.list.filter((report) => !isUnread(report));
    if (!read.length) {
      MsgToast.Show('当前没有已读战报');
      return;
    }
    const unread = this.list.filter(isUnread);
    this.list.splice(0, Infinity, ...unread);
    this.ids.splice(0, Infinity, ...unread.map(({ ReportId }) => ReportId));
    ShenYN.I.c_C2JSZDeleteReport(read.map(({ ReportId }) => ReportId));
    E.I.onE(EId.On_SYMap_DeleteReports);
  }

  private markRead(reports: readonly SZReport[]): void {
    for (const report of reports) report.IsRead = 1;
    const ids = reports.map(({ ReportId }) => ReportId);
    ShenYN.I.c_C2JSZReadReport(ids);
    E.I.onE(EId.On_SYMap_ReadReports, ids);
  }
}

const isUnread = ({ IsRead }: SZReport) => IsRead !== 1;
