import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { ShenYN } from './ShenYN';

/** An altar that is given up is lost for good, so the player is asked. */
export function askToGiveUp(block: number, name: string, sent?: () => void): void {
  MsgBox.Show(`<color=#8D5D2C>是否放弃${name}？放弃后将不再产出收益</color>`, {
    btnType: MsgBoxBtnType.Close_Cancel_Confirm,
    btnConfirm: {
      func() {
        ShenYN.I.c_C2JSZGiveUpBlock(block, () => MsgToast.Show('已放弃'));
        sent?.();
      },
    },
  });
}
