import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { untilMidnight } from '#m/uts/calendar';

/** A contest's sweep uses up all challenges at once, and none of them can improve the place. */
export function askToSweep(left: () => number, sweep: () => void): void {
  const isToday = untilMidnight();
  MsgBox.ShowWithColor(
    () => isToday() && left() > 0 && `是否扫荡剩余的${left()}次挑战？\n扫荡可获得胜利奖励，排名不变`,
    {
      btnType: MsgBoxBtnType.Close_Cancel_Confirm,
      btnConfirm: { text: '确定', func: sweep },
    },
  );
}
