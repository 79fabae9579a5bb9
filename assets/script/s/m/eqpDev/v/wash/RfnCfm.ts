import type { Toggle } from '#engine';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { EqDevM } from '../../EqDevM';

/** Warns before an orange or better attribute is washed away. */
export class RfnCfm extends WinSm {
  static Show(wash: () => void): void {
    UIMgr.I.showWindowFrameSmall<RfnCfm>({
      prefabName: 'p/m/eqpDev/RfnCfm',
      title: '提示',
      btnType: MsgBoxBtnType.Close_Cancel_Confirm,
      btnConfirm: { text: '确定', func: wash },
    });
  }

  toggle!: Toggle;

  override onShow(): void {
    this.toggle.node.on('toggle', ({ isChecked }: Toggle) => (EqDevM.I.wash.rfnCfm = isChecked));
  }
}
