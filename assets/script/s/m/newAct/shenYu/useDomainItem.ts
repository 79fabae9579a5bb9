import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { TimeSpanFormat2 } from '#m/uts/durations';
import { MINUTE } from '#m/uts/timeUnits';
import type { C2JSZExchange, Sent } from '#types/proto';
import { DOMAIN_ITEM } from './ids';
import { ShenYM } from './ShenYM';
import { ShenYN } from './ShenYN';
import { SYBagM } from './SYBagM';

/** So long before the truce there is still time to use action points up. */
const TIME_FOR_POINTS = 10 * MINUTE;
const ORDERS: readonly (number | undefined)[] = [DOMAIN_ITEM.smallOrder, DOMAIN_ITEM.greatOrder];

const untilTruce = () => ShenYM.I.times.ms('NyEnd') / 1000 - ShenYM.I.getSYServerTime();

/** A line for the question before action points are bought or restored; empty while there is time to use them. */
export function warnOfPoints(): string {
  const left = untilTruce();
  return left > 0 && left < TIME_FOR_POINTS ? `休战期开始后行动值不再有用，剩余${TimeSpanFormat2(left, 'i:s')}\n` : '';
}

/**
 * Uses some of a stack while the player is in the domain. Where a buff of the kind is held, or the truce leaves little time for
 * it, the player is asked first.
 */
export function useDomainItem(request: Sent<C2JSZExchange>, done?: () => void): void {
  const use = () => void ShenYN.I.c_C2JSZExchange(request, done);
  const itemId = SYBagM.I.getItemDataById(request.ItemID ?? '')?.itemData.IId;
  const buff = rowsOf(Config.I.Cfg_GodBuff_Data).find(({ Itmid }) => Itmid && Itmid === itemId);
  const domain = ShenYM.I;
  // The wording is that of a purchase.
  const aboutHeld = buff && domain.buffs.gisHaveBuff(buff.BuffId).replaceAll('购买', '使用');
  const left = untilTruce();
  const isCutShort = buff && left > 0 && left < buff.Round * (request.Count ?? 1);
  // In the truce the server says why not.
  const aboutPoints = ORDERS.includes(itemId) ? warnOfPoints() : '';
  if (domain.isEndSJ() || (!aboutHeld && !isCutShort && !aboutPoints)) {
    use();
    return;
  }
  const aboutTruce = isCutShort ? `休战期开始后BUFF失效，剩余${TimeSpanFormat2(left, 'i:s')}\n` : aboutPoints;
  MsgBox.Show(`<color=#8D5D2C>${aboutTruce}${aboutHeld || '是否使用？'}</color>`, {
    btnType: MsgBoxBtnType.Close_Cancel_Confirm,
    btnCancel: { text: '取消' },
    btnConfirm: { text: '使用', func: use },
  });
}
