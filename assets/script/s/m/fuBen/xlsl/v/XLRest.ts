import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { inGreen } from '#m/uts/tints';
import { VipM } from '#s/m/vip/VipM';
import { VIP_FUNCTION } from '../ids';
import { XLSLM } from '../XLSLM';
import { XLSLN } from '../XLSLN';

function terms() {
  const { JungleHunt_AlreadyResetTimes: used, JungleHunt_LeftResetTimes: left, VipLevel } = RoleM.I.d;
  const cost = XLSLM.I.getResetCost(used);
  return { ...cost, used, left, wantsVip: left <= 0 && cost.itemId > 0 && VipLevel < cost.vipLimit };
}

/** The question before the forest's chain is reset. */
export class XLRest extends WinSm {
  static Show(): void {
    const reset = () => (terms().left > 0 ? XLSLN.I.resetGK() : MsgToast.ShowWithColor('重置次数已用完'));
    const buttons = terms().wantsVip
      ? { btnType: MsgBoxBtnType.Close_Confirm, btnConfirm: { text: '提升VIP', func: () => Link.I.To(VIP_FUNCTION) } }
      : { btnType: MsgBoxBtnType.Close_Cancel_Confirm, btnConfirm: { text: '重 置', func: reset } };
    UIMgr.I.showWindowFrameSmall<XLRest>({ prefabName: 'p/m/fuBen/xlsl/XLRest', title: '重置关卡', ...buttons });
  }

  leftTms!: Label;
  richTxtIip!: RichText;
  passTip!: Node;
  richTxtVip!: RichText;

  override onShow(): void {
    const { itemId, itemNum, vipLimit, used, left, wantsVip } = terms();
    const more = Math.max(0, (Config.I.getLimitTms(XLSLM.I.resetLimitId, vipLimit).vipBuyT ?? 0) - used);
    this.leftTms.string = `今日剩余重置次数：${left}`;
    this.richTxtIip.node.active = left > 0 && itemId > 0;
    this.richTxtIip.string = `<color=#8D4A2C>是否花费${inGreen(`${itemNum}${Config.I.GetCfgItemName(itemId)}`)}重置关卡？</c>`;
    this.passTip.active = itemId > 0 && !XLSLM.I.passState;
    this.richTxtVip.node.active = wantsVip;
    this.richTxtVip.string = `<color=#8D4A2C>（达到${inGreen(VipM.I.gVipS(vipLimit))}可增加${inGreen(more)}次重置次数）</c>`;
  }
}
