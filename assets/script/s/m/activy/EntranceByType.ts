import { Config } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { MapData } from '#m/map/MapData';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import type { ActTabData } from '#s/com/actCom/records';
import { DragonM } from '#s/m/dragon/DragonM';
import { sayClosed } from '#s/uts/sayClosed';
import type { Activity } from '#types/proto';
import { ActKinds } from './ActKinds';
import { ActM } from './ActM';
import { DRAGON_COUNTDOWN, Enum_ActivityType } from './kinds';
import { ShowActNode } from './ShowActNode';

/**
 * Opens the window of an activity; else that of its container, with the activity's id as the extra argument; else a
 * window with its page as the only tab.
 */
export function EntranceByType(actId: number, kind: number, extra: unknown = 0, order = 0): void {
  const store = ActM.I();
  const own = ActKinds.I.of(actId, kind);
  const hosts = store
    .containersOf(actId)
    .filter((id) => store.gActTypeById(id) !== Enum_ActivityType.ActMore)
    .map((id) => ({ id, ...ActKinds.I.of(id, store.gActTypeById(id)) }));
  const opener = own.open ? { id: actId, ...own } : hosts.find(({ open }) => open);
  if (opener?.open) {
    if (store.haveChild(opener.id)) store.SActId = opener.id;
    opener.open(opener.id, own.open ? extra : actId, order);
  } else if (own.page) {
    const onFunc: ActTabData['onFunc'] = (tab, window) => ShowActNode(actId, tab, window, false, extra);
    Views.WinBB.Show(actId, [{ ActId: actId, title: store.getAcvitityData(actId).Name, onFunc }]);
  } else sayClosed();
}

/** Opens it while it runs, and otherwise tells why not. */
export function EntranceShow({ ActId, Type, Name, StartTime, EndTime, Order }: Activity, extra: unknown = 0): void {
  const isOver = EndTime > 0 && Now() > EndTime;
  if (ActId === DRAGON_COUNTDOWN) {
    if (isOver) offerDragon();
  } else if (isOver || Now() < StartTime) {
    MsgToast.ShowWithColor(Now() < StartTime ? `[${Name}]暂未开启` : `[${Name}]活动已经结束`);
    return;
  }
  if (Type !== Enum_ActivityType.ActMore) Views.ActMore.I?.close();
  EntranceByType(ActId, Type, extra, Order);
}

export function openActivity(actId: number, extra: unknown = 0): void {
  const record = ActM.I().getAcvitityData(actId);
  if (record.ActId) EntranceShow(record, extra);
  else MsgToast.ShowWithColor('活动暂未开启');
}

/** Opens the running activity that has the kind and the name of a row of `Cfg_Activity_Data`. It says nothing if none does. */
export function EntranceShowById(configId: number, extra: unknown = 0): boolean {
  const row = Config.I.Cfg_Activity_Data[configId];
  if (!row) return false;
  const store = ActM.I();
  const actId = store.getTypeActivitys(row.ActType).find((id) => store.getAcvitityData(id).Name === row.Name);
  if (!actId || !store.isOpenById(actId)) return false;
  EntranceShow(store.getAcvitityData(actId), extra);
  return true;
}

/** The dragon announces itself once, on an ordinary map, to a role that does not have it yet. */
export function offerDragon(anywhere = false): void {
  const isDue = anywhere || (MapData.I.currentMap?.InstanceType === MapType.Default && !RoleM.I.d.SL_Open);
  if (isDue) DragonM.I.showAdvent();
}
