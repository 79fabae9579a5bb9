/** The overview of the events beyond the own server. */
import type { Sample } from '#m/cfg/tables/index';
import { OverviewFn } from '#s/m/newAct/xjzj/ids';
import { fn } from './rows';

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(OverviewFn.overview, '跨服总览', 40)];
