import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { gtVpNl } from '#m/uts/gameTexts';
import { inGreen } from '#m/uts/tints';
import { VipM } from '#s/m/vip/VipM';

export interface TriesOffer {
  CoinType: number;
  Coin: number;
  /** The challenges of one purchase, and the purchases left today. */
  Times: number;
  LeftTimes: number;
}

function questionOf(limitId: number, levelsAhead: number, { Coin, CoinType, Times, LeftTimes }: TriesOffer): string {
  const vip = RoleM.I.d.VipLevel;
  const caps = Config.I.Cfg_LimitTimes_Data[limitId]?.VipBuyTimes.split('|');
  const cap = Number.parseInt(caps?.[Math.max(0, vip - 1)] ?? '', 10) || 0;
  const lines = [
    `是否花费${inGreen(`${Coin}${Config.I.GetCfgItemName(CoinType)}`)}购买${inGreen(Times)}次挑战次数?`,
    `${VipM.I.gVipS(vip)}今日可购买次数${inGreen(`(${LeftTimes}/${cap})`)}`,
    VipM.I.gIsMaxLv(vip) ? '' : `提升${gtVpNl(vip + levelsAhead).N}等级可增加购买次数上限`,
  ];
  return `<color=#8D4A2C>${lines.join('\n')}</color>`;
}

/** The question behind the plus of a contest's challenges. It stays open, and each purchase brings it the new counts. */
export class TriesBox {
  private box: MsgBox | null = null;

  constructor(
    private readonly limitId: number,
    private readonly buy: () => void,
    /** The hint names the tier of the own VIP level (0) or of the next one. */
    private readonly levelsAhead = 1,
  ) {}

  get isOpen(): boolean {
    return Boolean(this.box?.isValid);
  }

  show(offer: TriesOffer): void {
    const text = questionOf(this.limitId, this.levelsAhead, offer);
    if (this.box?.isValid) {
      this.box.label.string = text;
      return;
    }
    const options = {
      btnType: MsgBoxBtnType.Close_Cancel_Confirm,
      btnConfirm: { text: '确定', func: this.buy },
      confClose: false,
    };
    MsgBox.Show(text, options, '', (box) => (this.box = box));
  }
}
