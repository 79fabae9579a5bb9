import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import type { C2JSZExchange, Sent } from '#types/proto';
import { ShenYM } from './ShenYM';
import { ShenYN } from './ShenYN';
import { SYBagM } from './SYBagM';

/** Uses some of a stack while the player is in the domain. Where a buff of the kind is held, the player is asked first. */
export function useDomainItem(request: Sent<C2JSZExchange>, done?: () => void): void {
  const use = () => void ShenYN.I.c_C2JSZExchange(request, done);
  const itemId = SYBagM.I.getItemDataById(request.ItemID ?? '')?.itemData.IId;
  const buff = rowsOf(Config.I.Cfg_GodBuff_Data).find(({ Itmid }) => Itmid && Itmid === itemId);
  // The wording is that of a purchase.
  const question = buff && ShenYM.I.buffs.gisHaveBuff(buff.BuffId).replaceAll('购买', '使用');
  if (!question) {
    use();
    return;
  }
  MsgBox.Show(`<color=#8D5D2C>${question}</color>`, {
    btnType: MsgBoxBtnType.Close_Cancel_Confirm,
    btnCancel: { text: '取消' },
    btnConfirm: { text: '使用', func: use },
  });
}
