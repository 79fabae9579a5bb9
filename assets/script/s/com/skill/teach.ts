import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';

/** Without room a new skill takes the place of another, which is lost for good. */
export function teach(hasRoom: boolean, go: () => void): void {
  if (hasRoom) {
    go();
    return;
  }
  MsgBox.ShowWithColor('技能已满，将随机替换一个未锁定的技能，是否继续？', {
    btnType: MsgBoxBtnType.Close_Cancel_Confirm,
    btnConfirm: { text: '确定', func: go },
  });
}
