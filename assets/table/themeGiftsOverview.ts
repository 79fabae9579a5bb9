/** The overview of the events beyond the own server. */
import type { Sample } from '#m/cfg/tables/index';
import { OverviewFn } from '#s/m/newAct/xjzj/ids';
import { opensAt } from './rows';

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  { Id: OverviewFn.overview, FuncId: OverviewFn.overview, UI: OverviewFn.overview, Name: '跨服总览', ...opensAt(40) },
];
