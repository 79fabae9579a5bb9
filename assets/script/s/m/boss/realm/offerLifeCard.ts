import { Link } from '#m/mgr/Link';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { CardFn } from '#s/m/pgCard/ids';

/** The realm's automatic fight is for holders of the life card. */
export function offerLifeCard(): void {
  MsgBox.ShowWithColor('你未激活至尊特权,不可自动挑战,是否前往激活?', {
    btnType: MsgBoxBtnType.Close_Cancel_Confirm,
    btnConfirm: { text: '确定', func: () => Link.I.To(CardFn.life) },
  });
}
