import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import type { BuffRecord } from '../../BuffM';
import { BufLIt } from './BufLIt';

type Buffs = readonly BuffRecord[] | null | undefined;

/** The buffs of the running fight. */
export class BufLst extends CmpBse {
  static Show(buffs: Buffs): void {
    UIMgr.I.showPrefab(UI_PH.BufLst, GmMgr.I.topUI, (node) => node.need('', BufLst).stData(buffs));
  }

  list!: List;

  private _cfg: readonly BuffRecord[] = [];

  stData(buffs: Buffs): void {
    if (!buffs) {
      this.colse();
      return;
    }
    this._cfg = buffs;
    this.list.numItems = buffs.length;
    this.list.scrollTo(0, 0);
  }

  onRenderList(item: Node, index: number): void {
    item.need('', BufLIt).stData(this._cfg[index]);
  }
}
