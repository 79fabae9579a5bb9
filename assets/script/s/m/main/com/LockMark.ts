import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';

/** Shows its child "lock" for as long as a function is closed. */
export class LockMark extends CmpBse {
  static override readonly settings: readonly string[] = ['functionId'];
  static override readonly nodeNames = ['lock'];

  functionId = 0;

  override start(): void {
    E.I.addE(EId.On_RoleAttr_Change, this.draw, this);
    this.draw();
  }

  private draw(): void {
    this.node.need('lock').active = !OpenLmtM.CalcLimit(this.functionId, false);
  }
}
