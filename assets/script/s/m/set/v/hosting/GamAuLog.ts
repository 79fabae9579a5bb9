import { type Node, RichText } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { HelperLogEntry } from '#types/proto';
import { SetM } from '../../SetM';
import { SetN } from '../../SetN';

/** What hosting has done, newest first. */
export class GamAuLog extends WinSm<WinFS1> {
  static Show(): void {
    if (!SetM.I.logPanState)
      UIMgr.I.showWinFSmall1<GamAuLog>({ prefabName: 'p/m/set/com/GamAuLog', title: '托管记录' });
  }

  noDataTip!: Node;
  sv!: List;

  private listData: HelperLogEntry[] = [];

  override onShow(): void {
    SetM.I.logPanState = true;
    this.addE(EId.On_GetHelperLog, this.showLog);
    this.addE(EId.On_GetHelperCfg, this.onChoices);
    if (SetM.I.IsOpened) SetN.I.s_getHelperLog();
    else SetN.I.s_GetHelperCfg();
  }

  override onDestroy(): void {
    SetM.I.logPanState = false;
  }

  renderEntry(item: Node, index: number): void {
    item.need('fndLog', RichText).string = SetM.I.tasks.gLogStr(this.listData[index]);
  }

  private onChoices(): void {
    if (!SetM.I.IsOpened) SetM.I.tasks.GamAstCfg();
    SetN.I.s_getHelperLog();
  }

  private showLog(log: HelperLogEntry[]): void {
    this.listData = log.toSorted((a, b) => b.Time - a.Time);
    this.noDataTip.active = log.length === 0;
    this.sv.numItems = log.length;
  }
}
