import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { gtVpNl } from '#m/uts/gameTexts';
import { inGreen } from '#m/uts/tints';
import { ensure } from '#s/m/bag/costs';
import { VipM } from '#s/m/vip/VipM';

export interface TriesOffer {
  CoinType: number;
  Coin: number;
  /** The challenges of one purchase, and the purchases left today. */
  Times: number;
  LeftTimes: number;
}

function questionOf(limitId: number, { Coin, CoinType, Times, LeftTimes }: TriesOffer): string {
  const vip = RoleM.I.d.VipLevel;
  const caps = Config.I.Cfg_LimitTimes_Data[limitId]?.VipBuyTimes.split('|');
  const cap = Number.parseInt(caps?.[Math.max(0, vip - 1)] ?? '', 10) || 0;
  const lines = [
    `是否花费${inGreen(`${Coin}${Config.I.GetCfgItemName(CoinType)}`)}购买${inGreen(Times)}次挑战次数?`,
    `${VipM.I.gVipS(vip)}今日可购买次数${inGreen(`(${LeftTimes}/${cap})`)}`,
    VipM.I.gIsMaxLv(vip) ? '' : `提升${gtVpNl(vip + 1).N}等级可增加购买次数上限`,
  ];
  return `<color=#8D4A2C>${lines.join('\n')}</color>`;
}

/** The question behind the plus of a contest's challenges. It stays open, and each purchase brings it the new counts. */
export class TriesBox {
  /** The player has asked for it. Fresh counts that come unasked only refresh an open one. */
  isWanted = false;

  private box: MsgBox | null = null;
  private offer: TriesOffer = { CoinType: 0, Coin: 0, Times: 0, LeftTimes: 0 };

  constructor(
    private readonly limitId: number,
    private readonly buy: () => void,
  ) {}

  get isOpen(): boolean {
    return Boolean(this.box?.isValid);
  }

  show(offer: TriesOffer): void {
    this.offer = offer;
    const func = () => ensure({ id: this.offer.CoinType, num: this.offer.Coin }, sayLacking) && this.buy();
    const options = {
      btnType: MsgBoxBtnType.Close_Cancel_Confirm,
      btnConfirm: { text: '确定', func },
      confClose: false,
    };
    if (offer.LeftTimes <= 0) {
      this.box?.colse();
      if (this.isWanted) MsgToast.Show('今日购买次数已用完');
    } else if (this.box?.isValid) this.box.label.string = questionOf(this.limitId, offer);
    else if (this.isWanted) MsgBox.Show(questionOf(this.limitId, offer), options, '', (box) => (this.box = box));
    this.isWanted = false;
  }
}
