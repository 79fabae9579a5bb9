import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { gtVpNl } from '#m/uts/gameTexts';
import { numbersOf } from '#m/uts/itemTexts';
import { stringOutput } from '#m/uts/texts';
import { VipM } from '#s/m/vip/VipM';

const VIP_PAGE = 113;
const ATTEMPTS = '挑战次数';
const BROWN = '#8d4a2c';
const TAN = '#8D5D2C';
const GREEN = '#12a710';

export interface TriesForSale {
  id: number;
  num: number;
  /** The purchases left today, and of how many. */
  left: number;
  most?: number;
  label?: string;
}

const LOOK_EVERY_MS = 200;

/** The box that sells extra daily attempts. It stays open, and each purchase brings it the new offer. */
export class BuyTmsTip {
  /** The purchases of a day. VIP 0 takes the row's first entry, and a level beyond the list its last. */
  static allowed(limitId: number, vipLevel = RoleM.I.d.VipLevel): number {
    const byLevel = numbersOf(Config.I.Cfg_LimitTimes_Data[limitId]?.VipBuyTimes);
    return byLevel[Math.min(Math.max(1, vipLevel), byLevel.length) - 1] ?? 0;
  }

  static Show(limitId: number, read: () => TriesForSale | undefined, buy: () => void): void {
    const toVipPage = () => {
      MsgBox.I?.colse();
      Link.I.To(VIP_PAGE);
    };
    const func = () => {
      if (read()?.left) buy();
      else toVipPage();
    };
    const options = {
      btnType: MsgBoxBtnType.Close_Cancel_Confirm,
      btnConfirm: { text: '确定', func },
      confClose: false,
    };
    MsgBox.Show(wordsFor(limitId, read()), options, '', (box) => {
      box.every(LOOK_EVERY_MS, () => (box.label.string = wordsFor(limitId, read())));
    });
  }
}

function wordsFor(limitId: number, offer: TriesForSale | undefined): string {
  if (!offer) return '';
  const { id, num, left, most = BuyTmsTip.allowed(limitId), label = ATTEMPTS } = offer;
  const level = RoleM.I.d.VipLevel;
  const { N, L } = gtVpNl(level);
  const cost = stringOutput(num + Config.I.GetCfgItemName(id), GREEN);
  const goods = stringOutput(`购买1${label === ATTEMPTS ? '次' : ''}${label}?`, BROWN);
  const lines =
    left > 0
      ? [
          stringOutput('是否花费', TAN) + cost + goods,
          stringOutput(`${VipM.I.gVipS(level)}今日可购买${label}`, TAN) + stringOutput(`(${left}/${most})`, GREEN),
        ]
      : [stringOutput(`${N}${L}今日可购买${label}`, BROWN) + stringOutput(`(0/${most})`, GREEN)];
  if (!VipM.I.gIsMaxLv(level)) lines.push(stringOutput(`提升${N}等级可增加购买${label}上限`, BROWN));
  return lines.join('\n');
}
