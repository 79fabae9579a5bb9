import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';

/** The floors of the boss home that the role may enter, lowest first. */
export const openHomes = () =>
  rowsOf(Config.I.Cfg_Boss_Home_Data).filter(({ RebornLevel }) => RebornLevel <= RoleM.I.getReborn());
