import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { toDateFormat } from '#m/uts/durations';
import { ActComM } from '#s/com/actCom/ActComM';
import type { GodAnimalLayer } from '#types/proto';
import { SectN } from '../../SectN';
import { TRIAL_ACT } from '../ids';
import { FstRIt } from './FstRIt';

/** Who was the first to pass each layer. */
export class FstRcd extends WinSm<WinFS1> {
  static show(): void {
    UIMgr.I.showWinFSmall1<FstRcd>({ prefabName: 'p/m/sect/FstRcd', title: '首通记录' });
  }

  Scr_list!: List;
  l_sTime!: Label;
  n_noD!: Node;
  PassRecord: GodAnimalLayer[] = [];

  override onShow(): void {
    this.addE(EId.On_SS_GAPRecord, this.draw);
    this.uptPerS();
    SectN.I.cSGAPRecord();
  }

  override uptPerS(): void {
    const end = ActComM.I.getRunningAct(TRIAL_ACT)?.OT;
    this.l_sTime.node.active = Boolean(end);
    if (end) this.l_sTime.string = `距离结束：${toDateFormat(end, 'd天H时i分s秒')}`;
  }

  renderRow(item: Node, index: number): void {
    item.need('', FstRIt).setData(this.PassRecord[index]);
  }

  private draw(records: GodAnimalLayer[]): void {
    this.PassRecord = records;
    this.Scr_list.numItems = records.length;
    this.n_noD.active = !records.length;
  }
}
