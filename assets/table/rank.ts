/*
 * Lists the menu entries for ranking, worship and the ranking across servers.
 */
import type { Sample } from '#m/cfg/tables/index';
import { RankFn } from '#s/m/rank/ids';
import { fn } from './rows';

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(RankFn.rank, '排行', 10),
  fn(RankFn.worship, '膜拜', 10),
  fn(RankFn.crossServer, '跨服排行', 60),
];
