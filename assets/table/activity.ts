import type { Sample } from '#m/cfg/tables/index';
import { ActFn } from '#s/m/activy/ids';
import { ACTIVITY_ROUTE, CONTAINER_KIND, GENERAL_RULES } from '#s/m/activy/kinds';
import { fn } from './rows';

/** The opening days' own activities begin on the first. */
const ACTIVITIES_FROM = 12;

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: GENERAL_RULES,
    MSG: '1.活动期间达成条件，即可领取对应奖励。\n2.活动结束后进度清空，请及时领取。\n3.活动时间以北京时间为准。',
  },
];

/** A function row that opens an activity. */
export function leadsTo(Id: number, Name: string, actId: number, LimitLv = ACTIVITIES_FROM) {
  return fn(Id, Name, LimitLv, { UI: ACTIVITY_ROUTE, Param1: actId });
}

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(ActFn.activities, '活动', ACTIVITIES_FROM, { UI: 0, ShowLv: -1 }),
];

/** The festival's entrance wears a ring until it is tapped. */
export const Cfg_Activity: Sample<'Cfg_Activity_Data'> = [
  { Id: 119_002, ActType: CONTAINER_KIND, Name: '仙缘盛典', PosCircle: 1, OnceCircle: 1 },
];
