import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { BuffRecord } from './CfgModM';
import { CFG_TAB, CusCfg } from './CusCfg';

/** One buff in the configuration browser. */
export class CfgItm extends CmpBse {
  lbl_BufId!: Label;
  lal_Name!: Label;
  lbl_BufType!: Label;
  btn_Node!: Node;
  curData: BuffRecord | null = null;

  setData(record?: BuffRecord): void {
    if (!record) return;
    this.curData = record;
    this.lbl_BufId.string = record.Cfg_Buff.BuffId;
    this.lal_Name.string = record.Cfg_BuffEffect?.Name ?? '';
    this.lbl_BufType.string = record.Cfg_Buff.BuffEffect;
  }

  showDetails(): void {
    if (this.curData) CusCfg.I?.jumpTab(CFG_TAB.modify, this.curData);
  }
}
