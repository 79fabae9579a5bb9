import type { Sample } from '#m/cfg/tables/index';
import { RankFn } from '#s/m/rank/ids';
import { opensAt } from './rows';

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  { Id: RankFn.rank, Name: '排行', ...opensAt(10) },
  { Id: RankFn.worship, Name: '膜拜', ...opensAt(10) },
  { Id: RankFn.crossServer, Name: '跨服排行', ...opensAt(60) },
].map((row) => ({ ...row, FuncId: row.Id, UI: row.Id }));
