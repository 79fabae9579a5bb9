import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { ShenYN } from '../../ShenYN';

/** The map or the domain's server cannot be had: the only way is out. */
export function showNetFailBox(): void {
  MsgBox.Show('<color=#8D5D2C>网络连接失败，退出神域再试？</color>', {
    // A login that leads back into the domain covers the other layers until its map is there.
    parent: GmMgr.I.loginUI,
    btnType: MsgBoxBtnType.Click_Confirm,
    btnConfirm: {
      text: '退出神域',
      func: () => {
        ShenYN.I.c_C2SLeaveShenYu();
        E.I.onE(EId.On_SY_ReloginFail);
      },
    },
  });
}
