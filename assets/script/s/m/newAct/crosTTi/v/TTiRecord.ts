import type { Node } from '#engine';
import type { ScrollViewSingle } from '#m/com/ScrollViewSingle';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { TTFightRecord } from '#types/proto';
import { croTTiN } from '../croTTiN';
import { TTiRecItm } from './TTiRecItm';

/** The player's latest challenges. */
export class TTiRecord extends WinSm<WinFS1> {
  static Show(): void {
    const size = { width: 650, height: 758 };
    UIMgr.I.showWinFSmall1<TTiRecord>({ prefabName: 'p/m/newAct/crosTTi/TTiRecord', size, title: '挑战记录' });
  }

  n_NoList!: Node;
  src_View!: ScrollViewSingle;

  FtRecordList: readonly TTFightRecord[] = [];

  override onShow(): void {
    this.addE(EId.On_TianTi_RecordList, this.take);
    this.addE(EId.On_Tip_close, this.colse);
    croTTiN.I.CSTTFightRecordList();
  }

  renderRow(row: Node, index: number): void {
    row.need('', TTiRecItm).setData(this.FtRecordList[index]);
  }

  private take(records: readonly TTFightRecord[]): void {
    this.FtRecordList = records;
    this.n_NoList.active = records.length === 0;
    this.src_View.numItems = records.length;
  }
}
