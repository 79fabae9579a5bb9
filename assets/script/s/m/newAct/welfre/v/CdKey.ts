import { Button, type EditBox, type Node } from '#engine';
import { Report, ReportEnum } from '#m/net/Report';
import { MsgToast } from '#m/ui/MsgToast';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { CdKeyN } from './CdKeyN';

/** The page of the gift code. */
export class CdKey extends BaseActivity {
  btn!: Node;
  label!: EditBox;

  override start(): void {
    // It hears the touch itself, and answers it with neither sound nor motion.
    this.btn.need('', Button).interactable = false;
    this.btn.on('touchend', this.redeem, this);
    showOnlyEffect(this.btn.need('glow'), 'e/com/ui_8072');
    Report.I.SendDelay(ReportEnum.CDKey_Start);
  }

  redeem(): void {
    const code = this.label.string;
    if (!code) {
      MsgToast.Show('请先输入激活码');
      return;
    }
    CdKeyN.I.C2SRedeemCode(code, this.actId);
    Report.I.SendDelay(ReportEnum.CDKey_RedeemCode);
  }
}
