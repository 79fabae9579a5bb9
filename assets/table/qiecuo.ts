/*
 * Supplies the settings, menu entries and broadcast text for sparring; SPAR_NOTICE ties the
 * ShoutId setting to the notice row, so both must use the same id.
 */
import type { Sample } from '#m/cfg/tables/index';
import { PlayerInfoFn } from '#s/m/player/info/ids';
import { QieCuoFn } from '#s/m/qiecuo/ids';
import { fn, settings } from './rows';

export const SPAR_NOTICE = 113_100;

export const Cfg_Config_QieCuo: Sample<'Cfg_Config_QieCuo'> = settings({ ShoutId: SPAR_NOTICE, ShoutCD: 10 });

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(PlayerInfoFn.attributeSheet, '查看属性', 10, { UI: 0 }),
  fn(QieCuoFn.sparring, '切磋', 20, { UI: 0 }),
];

export const Cfg_Notice: Sample<'Cfg_Notice_Data'> = [{ Id: SPAR_NOTICE, Msg: '与{B1}切磋了一场，快来观战！' }];
