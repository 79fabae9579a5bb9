import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { BuffRecord } from './CfgModM';

/** The configuration browser's page of one buff: every field of its row. It only reads, as the server decides fights. */
export class CfgModify extends CmpBse {
  title!: Label;
  fields!: Label;

  BuffInfo({ Cfg_Buff, Cfg_BuffEffect }: BuffRecord): void {
    this.title.string = Cfg_BuffEffect?.Name ?? '状态';
    this.fields.string = Object.entries(Cfg_Buff)
      .map(([field, value]) => `${field}：${value}`)
      .join('\n');
  }
}
