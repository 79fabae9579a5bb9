import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { LHBM } from '#s/m/pt/LHBM';
import type { CpsRPRecord } from '#types/proto';
import { LhbDRI } from './LhbDRI';

/** The account's exchange records. */
export class LhbDRd extends CmpBse {
  static show(): void {
    UIMgr.I.showPrefab('p/m/pt/lhb/LhbDRd', GmMgr.I.tipsUI);
  }

  list!: List;
  empty!: Node;
  private records: readonly CpsRPRecord[] = [];

  override start(): void {
    this.records = LHBM.I.playerData?.AccountData?.ExchangeData ?? [];
    this.list.numItems = this.records.length;
    this.empty.active = this.records.length === 0;
  }

  renderRecord(item: Node, index: number): void {
    item.need('', LhbDRI).setData(this.records[index]);
  }
}
