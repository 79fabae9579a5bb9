import { MsgToast } from '#m/ui/MsgToast';
import { Now } from '#m/uts/serverClock';
import { sayClosed } from '#s/uts/plugs';
import { ActKinds } from './ActKinds';
import { ActM } from './ActM';

/** Opens the window of an activity, or else that of its container with the activity's id as the extra argument. */
export function EntranceByType(actId: number, kind: number, extra: unknown = 0, order = 0): void {
  const store = ActM.I();
  const own = ActKinds.I.of(actId, kind);
  const hosts = store.containersOf(actId).map((id) => ({ id, ...ActKinds.I.of(id, store.gActTypeById(id)) }));
  const opener = own.open ? { id: actId, ...own } : hosts.find(({ open }) => open);
  if (!opener?.open) {
    sayClosed();
    return;
  }
  if (store.haveChild(opener.id)) store.SActId = opener.id;
  opener.open(opener.id, own.open ? extra : actId, order);
}

/** Opens it while it runs, and otherwise tells why not. */
export function openActivity(actId: number, extra: unknown = 0): void {
  const { ActId, Type, Name, StartTime, EndTime, Order } = ActM.I().getAcvitityData(actId);
  if (!ActId) MsgToast.ShowWithColor('活动暂未开启');
  else if (Now() < StartTime) MsgToast.ShowWithColor(`[${Name}]暂未开启`);
  else if (EndTime > 0 && Now() > EndTime) MsgToast.ShowWithColor(`[${Name}]活动已经结束`);
  else EntranceByType(ActId, Type, extra, Order);
}
