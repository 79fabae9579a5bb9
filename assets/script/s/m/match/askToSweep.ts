import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';

/**
 * A contest's sweep uses up all challenges at once, and none of them can improve the place. Whoever has no place that
 * earns something is told so: fighting for one brings him more.
 */
export function askToSweep(left: number, earns: boolean, sweep: () => void): void {
  const advice = earns ? '' : '\n您当前没有排名奖励，先提升排名更划算';
  MsgBox.ShowWithColor(`是否扫荡剩余的${left}次挑战？\n扫荡可获得胜利奖励，排名不变${advice}`, {
    btnType: MsgBoxBtnType.Close_Cancel_Confirm,
    btnConfirm: { text: '确定', func: sweep },
  });
}
