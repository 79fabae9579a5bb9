/** The companions' table rows. `id` is a companion's, from 1. */
import { Config, rowsOf } from '#m/cfg/Config';
import { FuncType } from '#s/m/grade/FuncType';

const { Zorvan } = FuncType;

export const levelRow = (id: number, level: number) =>
  rowsOf(Config.I.Cfg_Zorvan_Level_Data).find(({ ZVld, Level }) => ZVld === id && Level === level);

export const skillRows = (id: number) => rowsOf(Config.I.Cfg_Zorvan_Skill_Data).filter(({ ObjId }) => ObjId === id);

export const weaponRow = (id: number) => rowsOf(Config.I.Cfg_Zorvan_LW_Data).find(({ ZVId }) => ZVId === id);

export const weaponLevelRow = (weaponId: number, level: number) =>
  rowsOf(Config.I.Cfg_ZV_LW_Level_Data).find(({ ZVId, Level }) => ZVId === weaponId && Level === level);

export const starRows = (id: number) => Config.I.Cfg_EquipStars_D[`${Zorvan}_${id}`] ?? [];

export const starRow = (id: number, star: number) => starRows(id).find(({ Star }) => Star === star);

/** The suit that so many worn pieces reach. */
export const suitRow = (id: number, worn: number) =>
  Config.I.Cfg_EquipSuit_D[`${Zorvan}_${id}_${Math.floor(worn / 2)}`];
