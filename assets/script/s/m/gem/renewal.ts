import { RoleM } from '#m/mgr/RoleM';
import { Game } from '#m/sdk/Game';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { TimeLimit } from '#m/uts/durations';
import { inGreen } from '#m/uts/tints';
import { openBig } from '#s/uts/openBig';
import { GemM } from './GemM';
import { GemN } from './GemN';
import { GuardState } from './ids';

/** Only a holder of the week card may renew the guard spirit. */
export const mayRenewGuard = () => RoleM.I.d.WeekCard > 0;

/** The week card brings the spirit for the first time. Where that has run out, no card helps. */
export function renewGuard(): void {
  if (mayRenewGuard()) askToRenewGuard();
  else if (Game.I.paymentsAreOff) MsgToast.ShowWithColor('活动暂未开启');
  else openBig(UI_PH.PgP, 0);
}

export function askToRenewGuard(onAgreed?: () => void): void {
  const { mNum, mName, time, rTime } = GemM.I.gGurdPrc();
  const isActive = GemM.I.guardState === GuardState.active;
  const standing = isActive ? `你的守护精灵还剩${inGreen(TimeLimit(rTime))}` : '你的守护精灵已过期,';
  const renew = () => {
    GemN.I.CGBuy();
    onAgreed?.();
  };
  const question = `${standing}是否花费${inGreen(mNum)}${mName},续费${inGreen(time)}天`;
  MsgBox.Ask(question, renew);
}
