import { isValid } from '#engine';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { gtVpNl } from '#m/uts/gameTexts';
import { inGreen } from '#m/uts/tints';
import { VipM } from '#s/m/vip/VipM';

const VIP_PAGE = 113;
const JADE = 1;

export const currencyName = (currency: number) => (currency === JADE ? '仙玉' : '元宝');

/** The terms of one more challenge, and today's purchases: those that are left, of how many. A higher `tier` allows more. */
export function challengeTerms(price: number, currency: string, left: number, most: number, tier?: string): string {
  const { VipLevel } = RoleM.I.d;
  const { N, L } = gtVpNl(VipLevel);
  const hasMost = left <= 0 && VipM.I.gIsMaxLv(VipLevel);
  const raised = tier ?? (hasMost ? '' : N);
  const advice = raised && `\n<color=#8d4a2c>提升${raised}等级可增加购买次数上限</c>`;
  const quota = `${N}${L}今日可购买次数</c>${inGreen(`(${left}/${most})`)}${advice}`;
  const cost = inGreen(price + currency);
  if (left <= 0) return `<color=#8d4a2c>${quota}`;
  return `<color=#8d5d2c>是否花费</c>${cost}<color=#8d5d2c>购买一次挑战次数？\n${quota}`;
}

/** The question behind the plus of the challenges. It stays open, and each purchase brings it up to date. */
export class ChallengeBox {
  private box: MsgBox | null = null;
  private buy: (() => void) | undefined;

  get isOpen(): boolean {
    return isValid(this.box);
  }

  close(): void {
    if (isValid(this.box)) this.box.colse();
  }

  /** Without `buy` there is nothing left to buy, and confirming leads to the VIP page. */
  show(text: string, buy?: () => void): void {
    this.buy = buy;
    if (isValid(this.box)) {
      this.box.label.string = text;
      return;
    }
    const toVipPage = () => {
      this.close();
      Link.I.To(VIP_PAGE);
    };
    const btnConfirm = { text: '确定', func: () => (this.buy ?? toVipPage)() };
    const options = { btnType: MsgBoxBtnType.Close_Cancel_Confirm, btnConfirm, confClose: false };
    MsgBox.Show(text, options, '', (box) => (this.box = box));
  }
}
