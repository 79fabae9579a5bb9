import { isValid } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { sayLacking } from '#m/ui/showSources';
import { gtVpNl } from '#m/uts/gameTexts';
import { numbersOf } from '#m/uts/itemTexts';
import { stringOutput } from '#m/uts/texts';
import { ensure } from '#s/m/bag/costs';
import { VipM } from '#s/m/vip/VipM';

const VIP_PAGE = 113;
const ATTEMPTS = '挑战次数';
const BROWN = '#8d4a2c';
const TAN = '#8D5D2C';
const GREEN = '#12a710';

/** The box that sells extra daily attempts. It stays open: call `Show` again after a purchase to bring it up to date. */
export class BuyTmsTip {
  private static box: MsgBox | null = null;
  private static limitId = 0;

  /** Whether the box is open for that row of the limits: only then may a purchase reply show it again. */
  static isOpenFor(limitId: number): boolean {
    return isValid(BuyTmsTip.box) && BuyTmsTip.limitId === limitId;
  }

  /** The purchases of a day. VIP 0 takes the row's first entry, and a level beyond the list its last. */
  static allowed(limitId: number, vipLevel = RoleM.I.d.VipLevel): number {
    const byLevel = numbersOf(Config.I.Cfg_LimitTimes_Data[limitId]?.VipBuyTimes);
    return byLevel[Math.min(Math.max(1, vipLevel), byLevel.length) - 1] ?? 0;
  }

  static Show(
    limitId: number,
    currency: number,
    price: number,
    left: number,
    onConfirm: () => void,
    count = 1,
    label = ATTEMPTS,
    most = BuyTmsTip.allowed(limitId),
    holdsWhile?: () => boolean,
  ): void {
    const level = RoleM.I.d.VipLevel;
    const { N, L } = gtVpNl(level);
    BuyTmsTip.limitId = limitId;
    const cost = stringOutput(price + Config.I.GetCfgItemName(currency), GREEN);
    const goods = stringOutput(`购买${count}${label === ATTEMPTS ? '次' : ''}${label}?`, BROWN);
    const lines =
      left > 0
        ? [
            stringOutput('是否花费', TAN) + cost + goods,
            stringOutput(`${VipM.I.gVipS(level)}今日可购买${label}`, TAN) + stringOutput(`(${left}/${most})`, GREEN),
          ]
        : [stringOutput(`${N}${L}今日可购买${label}`, BROWN) + stringOutput(`(0/${most})`, GREEN)];
    if (!VipM.I.gIsMaxLv(level)) lines.push(stringOutput(`提升${N}等级可增加购买${label}上限`, BROWN));

    const toVipPage = () => {
      BuyTmsTip.box?.colse();
      Link.I.To(VIP_PAGE);
    };
    const buy = () => ensure({ id: currency, num: price }, sayLacking) && onConfirm();
    const btnConfirm = { text: '确定', func: left > 0 ? buy : toVipPage };
    if (isValid(BuyTmsTip.box) && BuyTmsTip.box.WFS.isValid) {
      BuyTmsTip.box.askNext(lines.join('\n'), btnConfirm);
      return;
    }
    const options = { btnType: MsgBoxBtnType.Close_Cancel_Confirm, btnConfirm, confClose: false, holdsWhile };
    MsgBox.Show(lines.join('\n'), options, '', (box) => (BuyTmsTip.box = box));
  }
}
