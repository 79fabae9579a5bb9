import type { Node } from '#engine';
import { CfgItm } from './CfgItm';
import { type BuffRecord, CfgModM } from './CfgModM';
import { ResultPage } from './ResultPage';

/** The configuration browser's list of buffs. */
export class CfgBuff extends ResultPage {
  buff_str: readonly string[] = [];
  Buff_List: BuffRecord[] = [];

  BuffId(ids?: readonly string[] | null): void {
    if (!ids?.length) return;
    this.buff_str = ids;
    this.Buff_List = CfgModM.I.getBuffInfoByBuffId(ids);
    this.showRows(this.Buff_List.length);
  }

  renderList(row: Node, index: number): void {
    row.getComponent(CfgItm)?.setData(this.Buff_List[index]);
  }
}
