import type { Label } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import type { MbBtn } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';

type Actions = { btnConfirm?: MbBtn | null; btnClose?: MbBtn | null };

/** A frameless notice about the connection, with one action for each of its two controls. */
export class ConnectTip extends CmpBse {
  static Show(text: string, actions?: Actions): void {
    UIMgr.I.showPrefab('p/com/ConnectTip', GmMgr.I.topUI, (node) => node.need('', ConnectTip).init(text, actions));
  }

  lbl_info!: Label;

  private actions: Actions = {};

  init(text: string, actions: Actions = {}): void {
    this.lbl_info.string = text;
    this.actions = actions;
  }

  btnSure(): void {
    this.leave(this.actions.btnConfirm);
  }

  btnClose(): void {
    this.leave(this.actions.btnClose);
  }

  close(): void {
    this.node.destroy();
  }

  private leave(action: MbBtn | null | undefined): void {
    action?.func?.(action.param);
    this.close();
  }
}
