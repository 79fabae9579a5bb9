import type { Sample } from '#m/cfg/tables/index';
import { PlayerInfoFn } from '#s/m/player/info/ids';
import { QieCuoFn } from '#s/m/qiecuo/ids';
import { opensAt } from './rows';

export const SPAR_NOTICE = 113_100;

export const Cfg_Config_QieCuo: Sample<'Cfg_Config_QieCuo'> = [
  { CfgKey: 'ShoutId', CfgValue: SPAR_NOTICE },
  { CfgKey: 'ShoutCD', CfgValue: 10 },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  { Id: PlayerInfoFn.attributeSheet, FuncId: PlayerInfoFn.attributeSheet, Name: '查看属性', ...opensAt(10) },
  { Id: QieCuoFn.sparring, FuncId: QieCuoFn.sparring, Name: '切磋', ...opensAt(20) },
];

export const Cfg_Notice: Sample<'Cfg_Notice_Data'> = [{ Id: SPAR_NOTICE, Msg: '与{B1}切磋了一场，快来观战！' }];
